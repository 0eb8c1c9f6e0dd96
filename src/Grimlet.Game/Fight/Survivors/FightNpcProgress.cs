/*
 * Follows a node, shows progress as the fill of an image, and plays a closing animation before it
 * destroys itself.
 */
namespace Grimlet.Game;

/// <summary>The rescue bar that floats over a trapped survivor.</summary>
public sealed class FightNpcProgress : Widget
{
    private const float LingerTime = 3;
    private const string FinishState = "finish";

    [Bind(".")] private FollowNode m_FollowNode = null!;
    [Bind(".")] private Animator m_Animator = null!;
    [Bind] private Image m_Received = null!;
    [Bind] private Node m_Light = null!;

    public void Follow(Node target) => m_FollowNode.SetFloowNode(target);

    public void Show(float progress)
    {
        m_Received.Fill = progress;
        m_Light.Active = progress > 0;
    }

    public void Finish()
    {
        m_Animator.Play(FinishState);
        // The 3 seconds ignore the scene's time scale, so the bar goes even while the fight is
        // slowed.
        DelayCallBack.On(Node, LingerTime, Node.Destroy, ignoreSceneTimeScale: true);
    }
}
