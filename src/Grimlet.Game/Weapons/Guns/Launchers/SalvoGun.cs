namespace Grimlet.Game;

/// <summary>
/// Releases each volley a few at a time, on a half circle about the aim. Buffs enlarge the groups rather than adding more.
/// </summary>
public abstract class SalvoGun : HeavyGun
{
    private const float HalfTurn = 180f;

    private int m_FireCount;
    private int m_CurFireCount;
    private int m_CreateCount = 1;
    private float m_FireCurTime;

    /// <summary>Seconds from one group to the next.</summary>
    protected abstract float GroupGap { get; }

    protected override void OnUpdate()
    {
        RealFire();
        base.OnUpdate();
    }

    protected override void FireVolley()
    {
        int unbuffed = m_BaseCount * m_BaseCurve;
        m_FireCount = CurrentFan.Size;
        m_CreateCount = unbuffed == 0 ? 0 : m_FireCount / unbuffed;
        m_CurFireCount = 0;
        m_FireCurTime = 0f;
        m_FireTimes = 0;
        InstanceNewBullet();
    }

    private void InstanceNewBullet()
    {
        // Groups leave too fast for a flash each.
        if (m_FireTimes++ % 2 == 0 && m_CurFireCount < m_FireCount)
            FlashMuzzle();

        // A homing shot reads the last two arguments as its start radius and its roll.
        for (int i = 0; i < m_CreateCount && m_CurFireCount < m_FireCount; i++, m_CurFireCount++)
            InitNormalBullet(GetBullet(), GetDamage(), Muzzle, m_Offset, -HalfTurn * m_CurFireCount / m_FireCount);
    }

    private void RealFire()
    {
        m_FireCurTime += BaseScene.GetDtTime();
        if (m_FireCurTime <= GroupGap)
            return;

        m_FireCurTime -= GroupGap;
        InstanceNewBullet();
    }
}
