namespace Grimlet.Game;

/// <summary>Casts a hook, and reels in a hero that it catches.</summary>
public sealed class AIThrowHookAct() : AITriggerSkill(cooldown: 2f)
{
    /// <summary>Seconds between a catch and the reeling in.</summary>
    private const float HoldTime = 0.5f;

    /// <summary>The hero arrives this long before the hook is back.</summary>
    private const float PullLead = 0.35f;

    /// <summary>Seconds for which it keeps turning after the target.</summary>
    [Tunable] public float m_FaceTime = 0.7f;

    /// <summary>When the hook is fully out.</summary>
    [Tunable] public float m_PauseStartTime = 1.3f;

    /// <summary>When it starts back by itself.</summary>
    [Tunable] public float m_PauseEndTime = 1.8f;

    /// <summary>The length of a cast that catches nothing.</summary>
    [Tunable] public float m_SkillTime = 3f;

    [Bind(".")] private AIHookPosition m_HookPos = null!;
    [Bind(".")] private AIHook m_HookTool = null!;

    private Phase m_Phase;
    private float m_BackTime;
    private bool m_HookPlayer;

    private enum Phase
    {
        Casting,
        Holding,
        Reeling,
    }

    private Player? Hero => m_Player.OrNull()?.Get<Player>();

    /// <summary>The hook has caught the hero, or else a wall.</summary>
    public void StartBackAct(bool hookPlayer)
    {
        if (!m_StartAct)
            return;

        if (m_Phase != Phase.Casting)
        {
            if (hookPlayer && !m_HookPlayer)
                PullHero();
            return;
        }

        if (hookPlayer && m_HookPos.CanUseSkill())
            Hero?.LockMove(HoldTime);
        SetSpeedSymbol(0f);
        m_Phase = Phase.Holding;
        m_HookPlayer = hookPlayer;
        m_BackTime = m_CurTime;
        m_CurTime = -HoldTime;
    }

    protected override bool TryTrigger() => m_HookPos.CanUseSkill() && base.TryTrigger();

    protected override void Begin()
    {
        m_Phase = Phase.Casting;
        Root();
        PlaySkillAnim(MonsterAnim.Skill01);
        m_HookTool.Node.Active = true;
    }

    protected override void Run()
    {
        if (m_Phase == Phase.Casting)
        {
            if (m_CurTime < m_FaceTime)
                FacePlayer();
            SetSpeedSymbol(m_CurTime > m_PauseStartTime && m_CurTime < m_PauseEndTime ? 0f : 1f);
            StandUntil(m_SkillTime);
            return;
        }

        if (m_Phase == Phase.Holding && m_CurTime > 0f)
        {
            m_Phase = Phase.Reeling;
            SetSpeedSymbol(-1f);
            if (m_HookPlayer)
                PullHero();
        }

        StandUntil(m_BackTime);
    }

    protected override void Restore() => m_HookTool.Node.Active = false;

    private void PullHero() => Hero?.StartBackActToPos(m_HookPos.Node.Position, m_BackTime - PullLead);
}
