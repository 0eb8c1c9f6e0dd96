/*
 * Turns the names of native classes into typed bridges. The named getters pair a constant with an
 * interface and call LoadJavaClass, which, like LoadExpected, goes through Find to the current
 * world's IPublisherSdk service. The three loaders differ in what a miss logs: a warning, an error
 * or nothing. Each hands the null on, so callers use "?." or a default. Nothing is cached here, so
 * every call is a new lookup, and a component that needs a bridge often keeps it in a field.
 */
namespace Grimlet.Game;

/// <summary>The paths of the SDK's native classes. Any of them may be missing from a build.</summary>
public static class LoadJavaClassHelper
{
    /// <summary>
    /// These names reach the lookup as plain text, so the compiler cannot catch a changed letter.
    /// Keep odd spellings such as "Permisson" and "Hepler" as they stand.
    /// </summary>
    public const string ConsentClass = "com.orbis.policy.gdpr.GDPRController";
    public const string PermissionClass = "com.orbis.permission.OrbisPermissonSDK";
    public const string PayClass = "com.orbis.gppay.PaySdk";
    public const string ReportUtilsClass = "com.orbis.internalpush.OrbisReportUtils";
    public const string DataReportClass = "com.orbis.internalpush.OrbisDataReport";
    public const string CJavaBridgeClass = "com.orbis.CJavaBridge";
    public const string SystemPropertyClass = "com.orbis.base.util.SystemProperty";
    public const string AdUtilsClass = "com.orbis.ad.AdUtils";
    public const string BaseNativeUtilClass = "com.orbis.base.util.OrbisNativeUtil";
    public const string BitmapUtilClass = "com.orbis.base.util.BitmapUtil";
    public const string CommonsClass = "com.orbis.base.util.Commons";
    public const string AdTestViewClass = "com.orbis.OrbisAdTestView";
    public const string NativeUtilClass = "com.orbis.internalpush.OrbisNativeUtil";
    public const string PromotionUtilsClass = "com.orbis.internalpush.OrbisPromotionUtils";
    public const string CloudHeplerProxyClass = "com.orbis.internalpush.CloudHeplerProxy";
    public const string GameActivityClass = "com.Tarnquill.gp.Hollowrun.GameActivity";
    public const string AttributionSdkClass = "com.orbis.analytics.Attribution";
    public const string UsageSdkClass = "com.orbis.analytics.Usage";
    public const string AnalyticsKeysClass = "com.orbis.analytics.MainConfig";
    public const string AdxAdsClass = "com.orbis.ad.Interstitial.AdxAds";
    public const string AdxAdsNewClass = "com.orbis.ad.Interstitial.AdxAdsNew";
    public const string PartnerICustomEventInterstitialVideoNativeClass = "com.partneri.adapter.InterstitialVideoCustomEvent";
    public const string PartnerIToAdnetRewardVideoAdapterClass = "com.partneri.adapter.RewardVideoAdapter";

    /// <summary>
    /// The name of a report table, not a class path, so it is no argument for the loaders below.
    /// </summary>
    public const string AndroidReportTableName = "orbis_ads";

    public static IReportUtils? getReportUtilsClass() => LoadJavaClass<IReportUtils>(ReportUtilsClass);

    public static IAdConsentBridge? getCJavaBridgeClass() => LoadJavaClass<IAdConsentBridge>(CJavaBridgeClass);

    public static ISystemProperty? getSystemPropertyClass() => LoadJavaClass<ISystemProperty>(SystemPropertyClass);

    public static IAdUtils? getAdUtilsClass() => LoadJavaClass<IAdUtils>(AdUtilsClass);

    /// <summary>
    /// Shares its interface with getNativeUtilClass but names another native class, so the two are
    /// found or missed independently. OrbisNativeUtil works on this one,
    /// OrbisUtils.getNetworkStatus on the other.
    /// </summary>
    public static IDeviceUtil? getBaseNativeUtilClass() => LoadJavaClass<IDeviceUtil>(BaseNativeUtilClass);

    /// <summary>
    /// Typed as object, so without a cast a caller learns only whether the class was found.
    /// </summary>
    public static object? getBitmapUtilClass() => LoadJavaClass<object>(BitmapUtilClass);

    public static object? getCommonsClass() => LoadJavaClass<object>(CommonsClass);

    public static IAdTestView? getAdTestViewClass() => LoadJavaClass<IAdTestView>(AdTestViewClass);

    public static IDeviceUtil? getNativeUtilClass() => LoadJavaClass<IDeviceUtil>(NativeUtilClass);

    public static IPromotionUtils? getPromotionUtilsClass() => LoadJavaClass<IPromotionUtils>(PromotionUtilsClass);

    public static ICloudProxy? getCloudHeplerProxyClass() => LoadJavaClass<ICloudProxy>(CloudHeplerProxyClass);

    /// <summary>A class that the game can do without; a missing one is a warning.</summary>
    public static T? LoadJavaClass<T>(string name) where T : class
    {
        // The miss is logged on every call, not once per name, because no result is remembered.
        var found = Find<T>(name);
        if (found == null)
            SdkIntegrateManager.LogWarning("LoadJavaClass not found " + name);
        return found;
    }

    /// <summary>A class that every build should have; a missing one is an error.</summary>
    public static T? LoadExpected<T>(string name) where T : class
    {
        var found = Find<T>(name);
        // An error here is a log line, not an exception. Start-up goes on with null: without
        // ReportUtilsClass, for instance, OrbisUtils.ReportData does nothing.
        if (found == null)
            SdkIntegrateManager.LogError("ORBIS not found " + name);
        return found;
    }

    /// <summary>A class that a build has only by choice.</summary>
    public static T? Find<T>(string name) where T : class => World.Current.Service<IPublisherSdk>().FindClass<T>(name);
}
