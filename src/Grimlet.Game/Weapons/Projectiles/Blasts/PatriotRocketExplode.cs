namespace Grimlet.Game;

/// <summary>A missile's blast, which adds <c>Param1</c> to the lasting injury of each monster.</summary>
public sealed class PatriotRocketExplode : Blast
{
    protected override void Hurt(Monster monster)
    {
        base.Hurt(monster);
        if (Param1 > 0)
            monster.AddBuff(AiBuffType.PatrotInjury, WeaponPatriotGunSkillCfg.PatrotUnjuryTime, Param1);
    }
}
