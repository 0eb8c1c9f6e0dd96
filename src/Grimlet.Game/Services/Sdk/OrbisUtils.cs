/*
 * Passes report rows and the game's lifecycle to the native report classes. OnCreate loads four
 * bridges and runs the start-up sequence. After that, ReportData sends rows through IReportUtils,
 * and DataEvent sends named events through IDataReport, among them those for focus changes and
 * quitting. Any bridge may be null, and calls to it are then skipped.
 */
using static Grimlet.Game.LoadJavaClassHelper;

namespace Grimlet.Game;

/// <summary>The SDK's report layer: takes report rows, and tells the SDK when the game pauses, resumes and quits.</summary>
public sealed class OrbisUtils : SdkComponent
{
    private IPromotionUtils? m_Promotion;
    private IDataReport? m_DataReport;
    private IReportUtils? m_Reports;
    private IAttributionSdk? m_Attribution;

    /// <summary>None until the SDK layer has started.</summary>
    public static OrbisUtils? Instance => Registered<OrbisUtils>();

    public static OrbisUtils Initialize() => Ensure<OrbisUtils>("Nativeutil");

    public void setAttributionDeviceId()
    {
        // Without the attribution class the id is null, and the event still goes out with that
        // null as its argument.
        string? uid = m_Attribution?.DeviceUid;
        SdkIntegrateManager.Log("setAttributionDeviceId " + uid);
        DataEvent("setAttributionDeviceId", [uid]);
    }

    public void ReportData(string tableName, string data) => m_Reports?.reportData(tableName, data);

    /// <summary>
    /// Without the native class the answer is NoNetwork, so the device counts as offline.
    /// </summary>
    public int getNetworkStatus() => getNativeUtilClass()?.getCurrentNetStatue() ?? OrbisNativeUtil.NoNetwork;

    public void DataEvent(string eventName, object?[] args)
    {
        SdkIntegrateManager.Log("data______ " + eventName);
        m_DataReport?.Call(eventName, args);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SdkIntegrateManager.Log("OrbisUtils.Init()  start");
        m_Promotion = getPromotionUtilsClass();
        m_DataReport = LoadExpected<IDataReport>(DataReportClass);
        m_Reports = LoadExpected<IReportUtils>(ReportUtilsClass);
        // Find logs nothing on a miss, as a build may leave attribution out.
        m_Attribution = Find<IAttributionSdk>(AttributionSdkClass);
        m_DataReport?.setExtralPublicValues("");
        m_Promotion?.initPromotionSdk();
        // Needs both the attribution and the data report bridge, so it has to come after their
        // lookups; before them the event would be lost silently.
        setAttributionDeviceId();
        m_Promotion?.setEngineInitialized(true);
        DataEvent("onResume", []);
        SdkIntegrateManager.Log("OrbisUtils.Init()  finish");
    }

    protected override void OnFocusChanged(bool focused)
    {
        SdkIntegrateManager.Log("data______ OnApplicationPause " + !focused);
        // Driven by focus: losing it sends "onPause", regaining it "onResume". OnCreate sends the
        // first "onResume" itself.
        DataEvent(focused ? "onResume" : "onPause", []);
    }

    protected override void OnQuit()
    {
        SdkIntegrateManager.Log("data______ OnApplicationQuit ");
        DataEvent("onGameExit", []);
        m_Promotion?.unInitPromotionSdk();
    }
}
