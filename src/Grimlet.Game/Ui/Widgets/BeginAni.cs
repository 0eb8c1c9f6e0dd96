namespace Grimlet.Game;

/// <summary>Holds the animator of its node in the first moment of its first state until it is told to start.</summary>
public sealed class BeginAni : Component
{
    [Bind(".")] private Animator m_Animator = null!;

    /// <summary>The entrance at whose end the animator starts.</summary>
    [Tunable] private Tweener? m_After;

    public void SetAniActive() => m_Animator.Enabled = true;

    protected override void OnCreate()
    {
        if (m_Animator.DefaultState is { } first)
            m_Animator.Play(first);
        m_Animator.Enabled = false;
        m_After?.Completed += SetAniActive;
    }
}
