namespace Grimlet.Game;

/// <summary>
/// Knows whether the hero is near. He has to go farther to leave than he came to enter, so it does not flicker at the edge.
/// </summary>
public sealed class AIActiveRange : Component, ITriggerEnter, ITriggerExit
{
    /// <summary>The distance at which he enters.</summary>
    [Tunable] public float m_ActiveRange = 3f;

    /// <summary>The distance at which he leaves.</summary>
    [Tunable] public float m_CloseRange = 4f;

    [Bind(".")] private CircleCollider m_Collision2d = null!;

    public bool IsActive { get; private set; }

    public void OnTriggerEnter(Collider other)
    {
        if (Arena.IsHero(other))
            SetActive(true);
    }

    public void OnTriggerExit(Collider other)
    {
        if (Arena.IsHero(other))
            SetActive(false);
    }

    protected override void OnCreate() => SetActive(false);

    private void SetActive(bool active)
    {
        IsActive = active;
        m_Collision2d.Radius = active ? m_CloseRange : m_ActiveRange;
    }
}
