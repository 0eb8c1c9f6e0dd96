namespace Grimlet.Game;

/// <summary>A spray of venom. Its monster may go back to its walking animation before the act is over.</summary>
public abstract class SprayAct() : AimedAct(delayTime: 2f, animTime: 1f)
{
    /// <summary>One gob of venom.</summary>
    [Tunable] public Template BulletPrefab = null!;

    /// <summary>Where the venom comes from.</summary>
    [Tunable] public Node FirePoint = null!;

    /// <summary>When the walking animation resumes.</summary>
    [Tunable] public float m_ResetAnimTime = 2.1f;

    private bool m_ResetAnim;

    protected override void Begin()
    {
        base.Begin();
        m_ResetAnim = true;
    }

    protected override void Run()
    {
        if (HasFired && m_ResetAnim && m_CurTime > m_ResetAnimTime)
        {
            m_ResetAnim = false;
            m_Monster.PlayAnim(MonsterAnim.Run);
        }

        base.Run();
    }
}
