namespace Grimlet.Game;

/// <summary>A delay that belongs to a node: it waits while the node is inactive and goes with it.</summary>
public sealed class DelayCallBack : RepeatingDelay
{
    private bool m_IgnoreSceneTimeScale;

    protected override float DtTime => m_IgnoreSceneTimeScale ? Time.Delta : BaseScene.GetDtTime();

    /// <summary>Adds an armed delay to a node. It counts scene time unless told to run through pauses.</summary>
    public static DelayCallBack On(Node node, float time, Action action, bool ignoreSceneTimeScale = false, int callTimes = 1)
    {
        var delay = node.Add<DelayCallBack>();
        delay.SetAction(action, time, ignoreSceneTimeScale);
        delay.SetCallTimes(callTimes);
        return delay;
    }

    public void SetAction(Action? action, float time, bool ignoreSceneTimeScale = false)
    {
        Arm(action, time);
        m_IgnoreSceneTimeScale = ignoreSceneTimeScale;
    }

    public void SetIgnoreSceneTimeScale(bool ignore) => m_IgnoreSceneTimeScale = ignore;
}
