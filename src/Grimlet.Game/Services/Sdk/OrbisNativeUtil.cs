namespace Grimlet.Game;

/// <summary>Questions about the device. Without the native class it answers as a current phone that is offline.</summary>
public sealed class OrbisNativeUtil : SdkComponent
{
    /// <summary>The network state of a device without a network.</summary>
    public const int NoNetwork = 4;

    private IDeviceUtil? m_Device;

    public static OrbisNativeUtil Instance => Ensure<OrbisNativeUtil>("OrbisNativeUtil");

    public bool HasNetwork => GetCurrentNetStatue() != NoNetwork;

    public string GetDeviceId() => m_Device?.getAndroidId() ?? "";

    public string GetOSVersion() => m_Device?.getOSVersion() ?? "99";

    public int GetCurrentNetStatue() => m_Device?.getCurrentNetStatue() ?? NoNetwork;

    public string GetLanguage() => m_Device?.getLanguage() ?? "";

    public string GetCountry() => m_Device?.getCountry() ?? "";

    /// <summary>Whether this device has a store with a page for the game.</summary>
    public bool CanRate => m_Device?.canRateUs() == true;

    /// <summary>Opens the store's rating page.</summary>
    public void pullupAppReview() => m_Device?.doRateUsAtGP();

    protected override void OnCreate()
    {
        base.OnCreate();
        m_Device = LoadJavaClassHelper.LoadExpected<IDeviceUtil>(LoadJavaClassHelper.BaseNativeUtilClass);
    }
}
