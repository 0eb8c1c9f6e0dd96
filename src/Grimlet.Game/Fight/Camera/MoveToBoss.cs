namespace Grimlet.Game;

/// <summary>The camera's scripted acts: pans, and the close-ups of a boss and of the hero's fall. They run in real time.</summary>
public sealed class MoveToBoss : Component
{
    private const float CloseInSeconds = 0.67f;
    private const float PullBackSeconds = 0.5f;
    private const float RebornSeconds = 0.67f;

    [Bind("AnimNode")] private Animator m_Animator = null!;
    [Bind(".")] private AutoCam m_AutoAcam = null!;

    private static BaseScene Scene => Global.gApp.CurScene;

    /// <summary>Pans to where a node is now. The camera stays there until <see cref="Ended"/>.</summary>
    public void StartAct(Node dstTsf, Action? callBack, float endTime)
    {
        LeaveHero();
        StartRoutine(Pan(Node.LocalPosition, dstTsf.Position.WithZ(Node.LocalPosition.Z), endTime, callBack));
    }

    public void StartRoleDead()
    {
        LeaveHero();
        Play(Scene.GetRoleDeadAnimatorName());
        Events.Broadcast(MsgIds.ChangeShadeModeState, false);
    }

    public void StartReborn()
    {
        LeaveHero();
        Global.gApp.gGameCtrl.AddGlobalTouchMask(this);
        Play(Scene.GetRoleRebornAnimatorName());
        StartRoutine(After(RebornSeconds, () =>
        {
            Ended();
            Global.gApp.gGameCtrl.RemoveGlobalTouchMask(this);
            Events.Broadcast(MsgIds.ChangeShadeModeState, true);
        }));
    }

    public void StartShowBossAnim(Action? callBack)
    {
        Play(Scene.GetShowBossStartName());
        StartRoutine(After(CloseInSeconds, callBack));
    }

    public void StartShowBossEndAnim(Action? callBack)
    {
        Play(Scene.GetShowBossEndName());
        StartRoutine(After(PullBackSeconds, callBack));
    }

    /// <summary>Hands the camera back to the hero, where it follows one at all.</summary>
    public void Ended()
    {
        m_Animator.Enabled = false;
        Enabled = false;
        m_AutoAcam.Enabled = Scene.IsNormalHandlePass();
    }

    /// <summary>Drops whatever act is under way, and puts the rig at rest.</summary>
    public void Reset()
    {
        StopRoutines();
        Global.gApp.gGameCtrl.RemoveGlobalTouchMask(this);
        m_Animator.Enabled = false;
        Enabled = false;
        m_Animator.Node.LocalPosition = Vector3.Zero;
        m_Animator.Node.LocalRotation = Quaternion.Identity;
        m_Animator.Node.LocalScale = Vector3.One;
    }

    protected override void OnCreate() => m_Animator.Enabled = false;

    private static IEnumerable<Wait> After(float seconds, Action? action)
    {
        yield return Wait.Seconds(seconds);
        action?.Invoke();
    }

    private IEnumerable<Wait> Pan(Vector3 from, Vector3 to, float seconds, Action? arrived)
    {
        float time = 0f;
        do
        {
            yield return Wait.NextFrame;
            time += Time.Delta;
            Node.LocalPosition = Maths.Lerp(from, to, time / seconds);
        }
        while (time < seconds);
        arrived?.Invoke();
    }

    private void LeaveHero()
    {
        Enabled = true;
        m_AutoAcam.Enabled = false;
    }

    private void Play(string state)
    {
        Enabled = true;
        m_Animator.Enabled = true;
        m_Animator.Speed = 1f;
        m_Animator.Play(state);
    }
}
