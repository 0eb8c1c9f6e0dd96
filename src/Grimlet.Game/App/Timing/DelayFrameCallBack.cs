namespace Grimlet.Game;

/// <summary>A delay counted in frames; paused frames do not count unless it is told otherwise.</summary>
public sealed class DelayFrameCallBack : RepeatingDelay
{
    private bool m_IgnoreSceneTimeScale;

    protected override float DtTime => m_IgnoreSceneTimeScale || BaseScene.GetDtTime() > 0f ? 1f : 0f;

    public void SetAction(Action? action, int callFrame, bool ignoreSceneTimeScale = false)
    {
        Arm(action, callFrame);
        m_IgnoreSceneTimeScale = ignoreSceneTimeScale;
    }

    public void SetCallFrame(int callFrame) => SetLiveTime(callFrame);

    public void SetIgnoreSceneTimeScale(bool ignore) => m_IgnoreSceneTimeScale = ignore;
}
