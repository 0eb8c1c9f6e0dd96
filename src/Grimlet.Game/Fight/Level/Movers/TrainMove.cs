namespace Grimlet.Game;

/// <summary>Sends a train past every now and then.</summary>
public sealed class TrainMove : Component
{
    private const string PassClip = "huoche";

    /// <summary>The shortest gap between two trains, in seconds.</summary>
    [Tunable] private float m_MinDtTime;

    /// <summary>The longest gap.</summary>
    [Tunable] private float m_MaxDtTime;

    [Bind(".")] private Animator m_Animator = null!;

    private float m_DtTime;
    private float m_CurTime;

    protected override void OnStart() => m_DtTime = Rng.Range(m_MinDtTime, m_MaxDtTime);

    protected override void OnUpdate()
    {
        m_Animator.Speed = BaseScene.TimeScale;
        m_CurTime += BaseScene.GetDtTime();
        if (m_CurTime <= m_DtTime)
            return;

        m_Animator.Play(PassClip);
        m_CurTime = 0f;
        m_DtTime = Rng.Range(m_MinDtTime, m_MaxDtTime) + (m_Animator.ClipLength(PassClip) ?? 1f);
    }
}
