namespace Grimlet.Game;

/// <summary>Releases each volley a few at a time, on a half circle about the aim. Buffs enlarge the groups rather than adding more.</summary>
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
        m_FireCurTime += BaseScene.GetDtTime();
        if (m_FireCurTime > GroupGap)
        {
            m_FireCurTime -= GroupGap;
            InstanceNewBullet();
        }

        base.OnUpdate();
    }

    protected override void FireVolley()
    {
        int unbuffed = m_BaseCount * m_BaseCurve;
        m_FireCount = CurrentFan.Size;
        m_CreateCount = unbuffed == 0 ? 0 : m_FireCount / unbuffed;
        m_CurFireCount = 0;
        m_FireCurTime = 0f;
        InstanceNewBullet();
    }

    private void InstanceNewBullet()
    {
        for (int i = 0; i < m_CreateCount && m_CurFireCount < m_FireCount; i++, m_CurFireCount++)
        {
            // A homing shot reads the two as its start radius and its roll.
            InitNormalBullet(GetBullet(), GetDamage(), Muzzle, m_Offset, -HalfTurn * m_CurFireCount / m_FireCount);
            FlashMuzzle();
        }
    }
}
