namespace Grimlet.Game;

/// <summary>The way off the screen for a survivor or a soldier: to a clear spawn point out of sight.</summary>
public sealed class EscapeRoute
{
    private const float ReachDistance = 0.2f;

    private BornNode? m_CurBornNode;

    public bool HasTarget => m_CurBornNode != null;

    public void Forget() => m_CurBornNode = null;

    /// <summary>Keeps the target while it is clear, and otherwise sets off for the first one that is. With none, nothing changes.</summary>
    public void Follow(Node runner, float speed, Action<bool>? onReach = null)
    {
        if (m_CurBornNode?.GetIsOutMap() == true)
            return;
        if (BornNode.FirstUsable(FightScene.Current.GetOutCameraBornNodes()) is not { } clear)
            return;

        m_CurBornNode = clear;
        runner.GetOrAdd<PetAutoPath>().SetAutoPathEnable(true, ReachDistance, speed, clear.Node, onReach);
    }
}
