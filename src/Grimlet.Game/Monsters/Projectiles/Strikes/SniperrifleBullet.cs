namespace Grimlet.Game;

/// <summary>A monster's sniper mark: a spot near the hero that turns harmful after a delay.</summary>
public sealed class SniperrifleBullet : HostileBullet
{
    private const float ShortestHarm = 0.01f;
    private const float MarkScale = 0.5f;
    private const float MarkHeight = 0.15f;
    private const float RemovalDelay = 0.1f;

    private float m_StartDamageTime = 1.8f;
    private bool m_Enable;
    private AiBase? m_BaseAi;
    private FightClockAnimator? m_Fall;

    /// <summary>Lays the mark at a random distance from a point, in a direction given in radians.</summary>
    public void Init(AiBase baseAi, Vector3 centre, float minRadio, float maxRadio, float angle, float liveTime, float delayTime)
    {
        m_StartDamageTime = MathF.Min(delayTime, liveTime - ShortestHarm);
        m_LiveTime = liveTime;
        m_BaseAi = baseAi;
        JoinBullets();
        Node.Position = centre + (Maths.Direction(angle * Maths.ToDegrees) * Rng.Range(minRadio, maxRadio)).WithZ();
        InitBulletEffect(Node, true);
        if (m_BulletEffect is null)
            return;

        // As a child, the effect goes with the mark. Warning and mark run on the act's clock, or a frozen marksman's would strike unseen.
        m_BulletEffect.Get<DelayDestroy>()?.Enabled = false;
        WarningFill.On(m_BulletEffect, m_StartDamageTime, baseAi).Linger = liveTime - m_StartDamageTime;
        m_Fall = m_BulletEffect.GetInChildren<FightClockAnimator>();
        m_BulletEffect.LocalScale = new Vector3(MarkScale);
        m_BulletEffect.LocalPosition = Maths.Up * MarkHeight;
    }

    public void OnHitted()
    {
        Finish();
        Node.Destroy(RemovalDelay);
    }

    protected override void OnHeroHurt(Player hero, Node damageRange)
    {
        hero.StartBackActOnVec(Node);
        PlayHitClip();
        Global.gApp.gResMgr.InstantiateObj(EffectConfig.Skill_Hit, damageRange);
        OnHitted();
    }

    protected override void OnUpdate()
    {
        if (m_IsInDelayDestroy)
            return;

        float step = m_BaseAi.IsAlive() ? m_BaseAi.GetDtTime() : BaseScene.GetDtTime();
        m_CurTime += step;
        m_Fall?.Speed = step > 0f ? 1f : 0f;
        if (m_CurTime >= m_LiveTime)
        {
            Global.gApp.gResMgr.InstantiateObj(EffectConfig.Skill_Miss, BulletNode).Position = Node.Position;
            Recycle();
        }
        else if (m_CurTime >= m_StartDamageTime && !m_Enable)
        {
            m_Enable = true;
            Node.Get<Collider>()?.Enabled = true;
            Node.Get<Body>()?.Enabled = true;
        }
    }
}
