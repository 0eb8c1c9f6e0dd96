/*
 * Lets one touch lead to one callback at most. A touch arms m_Down; whichever comes first, a tap
 * or more than 0.2 seconds of holding, disarms it through End and reports, so the tap after a long
 * press is ignored.
 */
namespace Grimlet.Game;

/// <summary>Tells a short tap on an icon from a long press, which it reports once.</summary>
public class GemBuyAcitveItemCtrl : Widget, IPressHandler, ITapHandler
{
    private const float PressSeconds = 0.2f;

    private Action? m_ClickCallBack;
    private Action? m_PressCallBack;
    private bool m_Down;
    private float m_CurTime;

    public void Init(Action? pressCallBack, Action? clickCallBack) => (m_PressCallBack, m_ClickCallBack) = (pressCallBack, clickCallBack);

    /// <summary>
    /// Drops the current touch without calling either callback.
    /// </summary>
    public void EndTouch() => m_Down = false;

    void IPressHandler.OnPointerDown(in PointerEvent pointer) => (m_Down, m_CurTime) = (true, 0f);

    void IPressHandler.OnPointerUp(in PointerEvent pointer)
    {
    }

    void IPressHandler.OnPressCancelled(in PointerEvent pointer) => EndTouch();

    void ITapHandler.OnTap(in PointerEvent pointer) => End(m_ClickCallBack);

    protected override void OnUpdate()
    {
        m_CurTime += Time.Delta;
        if (m_CurTime > PressSeconds)
            End(m_PressCallBack);
    }

    private void End(Action? report)
    {
        if (!m_Down)
            return;
        // Disarmed before the call, so the next frame cannot report again even if the callback
        // throws.
        m_Down = false;
        report?.Invoke();
    }
}
