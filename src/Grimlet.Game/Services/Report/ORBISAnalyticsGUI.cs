namespace Grimlet.Game;

/// <summary>Sends a sample event and a sample purchase to the analytics services when it is created.</summary>
public sealed class ORBISAnalyticsGUI : Component
{
    protected override void OnCreate()
    {
        ORBISAnalyticsManager.setDebug(true);
        ORBISAnalyticsManager.Initialize();
        ORBISAnalyticsManager.track();
        ORBISAnalyticsManager.trackEvent("event1", new() { ["key1"] = "value1", ["key2"] = "value2" });
        ORBISAnalyticsManager.trackEventPurchase("product1", 1, 100, "CNY");
    }
}
