namespace Grimlet.Game;

/// <summary>Beside a monster's model: tells the monster whether a camera sees it.</summary>
public sealed class MonsterVisibleListener : Component, IVisibilityListener
{
    private Monster? m_Monster;

    public void OnBecameVisible() => m_Monster?.InCameraView = true;

    public void OnBecameInvisible() => m_Monster?.InCameraView = false;

    protected override void OnCreate() => m_Monster = Node.GetInParents<Monster>();
}
