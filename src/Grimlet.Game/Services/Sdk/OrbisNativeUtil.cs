namespace Grimlet.Game;

/// <summary>Questions about the device. Without the native class it answers as a current phone that is offline.</summary>
public sealed class OrbisNativeUtil : SdkComponent
{
    /// <summary>The network state of a device without a network.</summary>
    public const int NoNetwork = 4;

    private IDeviceUtil? m_device;

    public static OrbisNativeUtil Instance => Ensure<OrbisNativeUtil>("OrbisNativeUtil");

    public bool HasNetwork => GetCurrentNetStatue() != NoNetwork;

    public string GetDeviceId() => m_device?.getAndroidId() ?? "";

    public string GetOSVersion() => m_device?.getOSVersion() ?? "99";

    public int GetCurrentNetStatue() => m_device?.getCurrentNetStatue() ?? NoNetwork;

    public string GetLanguage() => m_device?.getLanguage() ?? "";

    public string GetCountry() => m_device?.getCountry() ?? "";

    /// <summary>Opens the store's rating page.</summary>
    public void pullupAppReview() => m_device?.doRateUsAtGP();

    protected override void OnCreate()
    {
        base.OnCreate();
        m_device = LoadJavaClassHelper.LoadExpected<IDeviceUtil>(LoadJavaClassHelper.BaseNativeUtilClass);
    }
}
