namespace Grimlet.Game;

/// <summary>The burning that the explosive crossbow's bolts and blasts share.</summary>
internal static class BoomBurn
{
    /// <summary>Seconds of burning, by the step of the gun that the hero holds now.</summary>
    public static float Time => WeaponBoomcrossbowGunSkillCfg.FireBuffTime[
        MainGun.ClampStep(Global.gApp.CurScene.GetMainPlayerComp()?.GetCurWpnQuality() ?? 0)];

    /// <summary>Deals a projectile's plain damage and the kind of burning that its <c>Param1</c> names.</summary>
    public static void Hit(Monster monster, BaseBullet source)
    {
        double damage = source.BulletDamage;
        if (source.Param1 is WeaponBoomcrossbowGunSkillCfg.NormalFireBuff)
        {
            Hurt(monster, source);
            monster.AddBuff(
                AiBuffType.FireBuff,
                Time,
                WeaponBoomcrossbowGunSkillCfg.NormalFireBuffDamageParam * damage,
                WeaponBoomcrossbowGunSkillCfg.NormalFireBuffDamageDtTime);
        }
        else if (source.Param1 is WeaponBoomcrossbowGunSkillCfg.SuperFireBuff)
        {
            // The burning comes first, so that a monster killed by this very hit still explodes.
            Prime(monster, WeaponBoomcrossbowGunSkillCfg.SuperFireBuffDamageParam * damage);
            Hurt(monster, source);
        }
    }

    /// <summary>Lights the burning that makes a monster explode when it dies.</summary>
    public static void Prime(Monster monster, double tickDamage) =>
        monster.AddBuff(AiBuffType.FireBuffC, Time, tickDamage, WeaponBoomcrossbowGunSkillCfg.SuperFireBuffDamageDtTime);

    private static void Hurt(Monster monster, BaseBullet source)
    {
        if (source is Blast)
            monster.OnHit_Pos(source.BulletDamage, source.Node, ingnoreEffect: true);
        else
            monster.OnHit_Vec(source.BulletDamage, source.Node);
    }
}
