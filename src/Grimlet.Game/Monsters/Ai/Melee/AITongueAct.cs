namespace Grimlet.Game;

/// <summary>Lashes out with its tongue.</summary>
public sealed class AITongueAct : ReachAct
{
    /// <summary>The tongue's tip, which the animation carries.</summary>
    [Tunable] public SpitTongueBullet m_TongueBullet = null!;

    /// <summary>When the tongue is back in.</summary>
    [Tunable] public float m_ExitTime = 0.5f;

    protected override float CooldownStep => GetDtTime();

    protected override float TimelineStep => GetActDtTime();

    protected override string Anim => MonsterAnim.Skill02;

    protected override float AnimRate => SkillSpeed;

    protected override void Run()
    {
        base.Run();
        if (m_CurTime >= m_ExitTime)
            Restore();
    }

    protected override void Shoot()
    {
        m_TongueBullet.Node.Active = true;
        m_TongueBullet.Init(1, Node, 0f, 0f, 0f);
        m_TongueBullet.SetCollisionMapAct(PlayBackAnim);
    }

    protected override void Restore() => m_TongueBullet.Node.Active = false;
}
