namespace Grimlet.Game;

/// <summary>The gate guard's rifle: one unhurried shot for each stray.</summary>
public sealed class CampGuardGun : Gun
{
    /// <summary>Seconds between two shots.</summary>
    [Tunable] private float m_Interval = 1f;

    public override void Init(FightWeaponMgr? mgr)
    {
        base.Init(mgr);
        InitDamage();
    }

    protected override void InitDamage()
    {
        m_DtTime = m_Interval;
        m_Damage = GeneralSetting.Double(GeneralConfigConstVal.CAMP_GUARDAK_PARAM);
    }

    protected override void Fire() => InstanceNormalBullet();
}
