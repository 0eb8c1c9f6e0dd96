/*
 * Sends analytics events to the game's native activity, each as a group id and a JSON text of its
 * fields.
 */
namespace Grimlet.Game;

/// <summary>Hands analytics events to the game's own native activity.</summary>
public sealed class SDKMetricsMgr : SdkComponent
{
    private IGameActivity? m_Activity;

    public static SDKMetricsMgr Instance => Ensure<SDKMetricsMgr>("SDKMetricsMgrOBJ");

    public static void Initialize() => _ = Instance;

    public void RepotMetricsEevent(string groupid, Dictionary<string, string> eventInfo)
    {
        // A failed lookup leaves the field null, so that event is dropped and the next one
        // searches again.
        m_Activity ??= LoadJavaClassHelper.LoadJavaClass<IGameActivity>(LoadJavaClassHelper.GameActivityClass);
        m_Activity?.repotMetricsEevent(groupid, GameJson.ToJson(eventInfo));
    }
}
