namespace Grimlet.Game;

/// <summary>A frenzy: more attack, move speed and fire speed for a while.</summary>
public sealed class PlayerSkillHormone : ActivePlayerSkill
{
    private const float EffectTime = 10;

    public override void Start()
    {
        base.Start();
        var effect = Global.gApp.gResMgr.LoadPrefab(EffectConfig.PlayerSkillHormone);
        m_Player.GetBuffMgr().AddBuff(BuffType.NaNoboostBuff4PlayerSkill, EffectTime, Params[1], Params[2], Params[0], effect);
    }
}
