namespace Grimlet.Game;

/// <summary>
/// On a button that is used often, and whose price hurts only who did not mean it, since he was tapping on to hurry what lay over it. After
/// a popup or a show it is dear, until the taps have stopped for a moment.
/// </summary>
public sealed class CoveredPrice : Component, IPrice
{
    private const float DoubtSeconds = 1f;

    private double m_DoubtedAt = double.NegativeInfinity;

    public bool IsDear => Time.UnscaledElapsed - m_DoubtedAt < DoubtSeconds;

    protected override void OnUpdate()
    {
        bool isCovered = Panels.TopPopup is not null || Global.gApp.gGameCtrl.GetHasGlobalTouchMask();
        if (isCovered || (IsDear && Input.PointerReleased))
            m_DoubtedAt = Time.UnscaledElapsed;
    }
}
