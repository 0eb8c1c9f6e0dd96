namespace Grimlet.Game;

/// <summary>
/// Beside a probe somewhat larger than the monster: tells it when it is near enough to the view to be animated and solid.
/// </summary>
public sealed class ShadowOptimize : Component, IVisibilityListener
{
    private Monster? m_Monster;

    public void OnBecameVisible() => m_Monster?.InShadowView = true;

    public void OnBecameInvisible() => m_Monster?.InShadowView = false;

    protected override void OnCreate() => m_Monster = Node.GetInParents<Monster>();
}
