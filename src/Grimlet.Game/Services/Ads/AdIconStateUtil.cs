namespace Grimlet.Game;

/// <summary>When an ad marker shows.</summary>
public enum AdState { AdCardDisable = 1, AdCardVisable = 2 }

/// <summary>
/// Hides or shows a node by whether the player owns the ad month card: the mark of a video, or the claim of what a video would raise, which
/// beside a free raise could only be tapped by mistake.
/// </summary>
public sealed class AdIconStateUtil : Component
{
    /// <summary>Whether the node shows without the card or with it.</summary>
    [Tunable] public AdState m_AdState = AdState.AdCardDisable;

    /// <summary>Brings the markers of all open panels up to date, once the card has been bought.</summary>
    public static void FreshAll()
    {
        foreach (var panel in Panels.OpenPanels)
            panel.Node.GetAllInChildren<AdIconStateUtil>(includeInactive: true).ForEach(icon => icon.Fresh());
    }

    public void Fresh()
    {
        // A sample screen stands without a player.
        if (Global.gApp.IsRunning && m_AdState is AdState.AdCardDisable or AdState.AdCardVisable)
            Node.Active = Misc.HasAdMonthCard() == (m_AdState == AdState.AdCardVisable);
    }

    protected override void OnEnable() => Fresh();
}
