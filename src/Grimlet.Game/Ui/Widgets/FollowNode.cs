namespace Grimlet.Game;

/// <summary>Keeps a widget over an object of the scene.</summary>
public sealed class FollowNode : Widget
{
    private Node? m_FollwNode;

    public void SetFloowNode(Node? tsf)
    {
        m_FollwNode = tsf;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        if (m_FollwNode.IsAlive())
            Node.Position = UiTools.WorldToUiWorld(m_FollwNode.Position);
    }
}
