namespace Grimlet.Game;

/// <summary>
/// On a button that is used often, and whose price hurts only who did not mean it, since he was tapping on to hurry what lay over it. After
/// such taps it is dear, until they have stopped for a moment or go on for so long that they are meant. The tap that closes a popup hurries
/// nothing, and the next may be meant.
/// </summary>
public sealed class CoveredPrice : Component, IPrice, ITapHandler
{
    private const float DoubtSeconds = 1f;

    private const float LongestDoubt = 2f;

    private double m_DoubtedAt = double.NegativeInfinity;
    private double m_CoveredAt;

    public bool IsDear => Time.UnscaledElapsed - m_DoubtedAt < DoubtSeconds && Time.UnscaledElapsed - m_CoveredAt < LongestDoubt;

    /// <summary>Who has paused and then tapped it may go on at any pace.</summary>
    void ITapHandler.OnTap(in PointerEvent pointer) => m_DoubtedAt = double.NegativeInfinity;

    protected override void OnUpdate()
    {
        bool isCovered = Panels.TopPopup is not null || Global.gApp.gGameCtrl.GetHasGlobalTouchMask();
        if (isCovered)
            m_CoveredAt = Time.UnscaledElapsed;
        if (Input.PointerReleased && (isCovered || IsDear))
            m_DoubtedAt = Time.UnscaledElapsed;
    }
}
