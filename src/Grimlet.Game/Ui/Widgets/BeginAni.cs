namespace Grimlet.Game;

/// <summary>Starts an animator that its template leaves switched off.</summary>
public sealed class BeginAni : Component
{
    [Bind(".")] private Animator m_Animator = null!;

    public void SetAniActive() => m_Animator.Enabled = true;
}
