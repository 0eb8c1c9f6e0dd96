namespace Grimlet.Game;

/// <summary>A crescent of light that slows all that it passes through.</summary>
public sealed class SalvationSkill2Act() : SingleShotAct<SalvationSkill2Bullet>(GameConstVal.Skill02, releaseDelay: 0.3f, animTime: 1.5f)
{
    public override void StartSkill()
    {
        base.StartSkill();
        ShowEffect(EffectConfig.SalvationJineng2, Node);
    }
}
