namespace Grimlet.Game;

// An objective's one countdown: a limit for most, and the goal itself for those that ask to hold out.
public abstract partial class BaseTaskMode
{
    private const string CountDownClipName = "countdown";
    private const float TextInterval = 0.067f;
    private const float TickingSeconds = 11f;

    /// <summary>A time limit warns for this long before it loses the fight.</summary>
    private const float PressingSeconds = 15f;

    private const int TipTimeRunsOut = 126042;

    /// <summary>Its seconds; 0 for none.</summary>
    [Tunable] protected float m_CountDownTime;

    /// <summary>The words in front of the time.</summary>
    protected string m_Tips = "";

    private float m_OriCountDownTime;
    private float m_SinceText = 0.33f;
    private float m_SinceTick;

    /// <summary>The fight is about to be lost by the clock.</summary>
    private bool m_IsPressing;

    public void ResetTime()
    {
        m_CountDownTime = m_OriCountDownTime;
        ShowCountDown();
    }

    protected static void ClearCountDownTips() => Events.Broadcast(MsgIds.FightUiModeCountDownTips, "", "");

    /// <summary>Starts the waves that wait for this countdown.</summary>
    protected void StartCountDown() => Events.Broadcast(MsgIds.TaskModeCountDown, m_Index);

    /// <summary>One step of the countdown; true, with the line cleared, once it has run out.</summary>
    protected bool BroadCoolDown()
    {
        float dt = BaseScene.GetDtTime();
        m_CountDownTime -= dt;
        m_SinceText += dt;
        if (m_SinceText > TextInterval && m_CountDownTime > 0f)
        {
            m_SinceText = 0f;
            ShowCountDown();
        }

        if ((m_IsPressing || m_CountDownTime <= TickingSeconds) && (m_SinceTick += dt) >= 1f)
        {
            m_SinceTick -= 1f;
            Global.gApp.gAudioSource.PlayOneShot(CountDownClipName);
        }

        if (m_CountDownTime > 0f)
            return false;
        ClearCountDownTips();
        return true;
    }

    /// <summary>One step of the time limit, if there is one. Running out loses the fight.</summary>
    protected void TimeLimitUp()
    {
        if (m_CountDownTime <= 0f)
            return;

        bool wasPressing = m_IsPressing;
        m_IsPressing = m_CountDownTime <= PressingSeconds;
        if (m_IsPressing && !wasPressing)
            Events.Broadcast(MsgIds.ShowFightPlotByID, TipTimeRunsOut);
        if (BroadCoolDown())
            m_TaskModeMgr.TimeOver();
    }

    private void ShowCountDown() => Events.Broadcast(MsgIds.FightUiModeCountDownTips, m_Tips,
        m_IsPressing ? PressingTime(m_CountDownTime) : UiTools.FormatTime(m_CountDownTime));

    /// <summary>Whole seconds, which are large and red, and throb.</summary>
    private static string PressingTime(float left)
    {
        int size = left % 1f > 0.5f ? 58 : 46;
        return $"<size={size}><color=ui_danger>{WJMath.FormateTime((int)MathF.Ceiling(left))}</color></size>";
    }
}
