namespace Grimlet.Game;

/// <summary>Tells a tap on its widget from a long press.</summary>
public sealed class BubbleAcitveCtrl : Widget, IPressHandler, ITapHandler
{
    private const float PressSeconds = 0.2f;

    private Action? m_ClickCallBack;
    private Action? m_PressCallBack;
    private bool m_Down;
    private bool m_HasRespondPress;
    private float m_CurTime;

    public void Init(Action? pressCallBack, Action? clickCallBack)
    {
        m_PressCallBack = pressCallBack;
        m_ClickCallBack = clickCallBack;
    }

    public void EndTouch() => (m_Down, m_HasRespondPress, m_CurTime) = (false, false, 0f);

    void IPressHandler.OnPointerDown(in PointerEvent pointer) => (m_Down, m_HasRespondPress, m_CurTime) = (true, false, 0f);

    /// <summary>A finger that is lifted beside the widget is no tap, and must not turn into a long press either.</summary>
    void IPressHandler.OnPointerUp(in PointerEvent pointer) => m_Down = false;

    void ITapHandler.OnTap(in PointerEvent pointer)
    {
        if (!m_HasRespondPress)
            m_ClickCallBack?.Invoke();
        EndTouch();
    }

    protected override void OnUpdate()
    {
        if (!m_Down || m_HasRespondPress)
            return;

        m_CurTime += Time.Delta;
        m_HasRespondPress = m_CurTime > PressSeconds;
        if (m_HasRespondPress)
            m_PressCallBack?.Invoke();
    }
}
