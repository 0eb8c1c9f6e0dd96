namespace Grimlet.Game;

/// <summary>Takes aim, then breathes fire straight ahead.</summary>
public sealed class AIFireAct() : AITriggerSkill(cooldown: 2f)
{
    /// <summary>The flame and its hit area.</summary>
    [Tunable] public Node m_Bullet = null!;

    /// <summary>Heard as the flame starts.</summary>
    [Tunable] public Sound? FireClip;

    /// <summary>When it stops turning after its target.</summary>
    [Tunable] public float m_DelayTime = 0.8f;

    /// <summary>When the flame starts.</summary>
    [Tunable] public float m_ShowFireDelay = 1f;

    /// <summary>When the flame and the act end.</summary>
    [Tunable] public float m_AnimTime = 0.2f;

    protected override float CooldownStep => GetDtTime();

    protected override float TimelineStep => GetActDtTime();

    public override void Init(Node player, Wave wave, Monster monster)
    {
        base.Init(player, wave, monster);
        FacePlayer();
    }

    protected override void Begin()
    {
        Root();
        SetSpeedSymbol(SkillSpeed);
        PlaySkillAnim(MonsterAnim.Skill01);
    }

    protected override void Run()
    {
        if (m_CurTime < m_DelayTime)
        {
            FacePlayer();
            return;
        }

        if (!m_Bullet.Active && m_CurTime >= m_ShowFireDelay)
        {
            m_Bullet.Active = true;
            Global.gApp.gAudioSource.SetMainGunAudioVolum(1f);
            Global.gApp.gAudioSource.PlayOneShot(FireClip, AudioConfig.MainWpnFireAudioScale);
        }

        StandUntil(m_AnimTime);
    }

    protected override void Restore() => m_Bullet.Active = false;
}
