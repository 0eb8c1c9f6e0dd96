using System.Security.Cryptography;

namespace Grimlet.Platform;

/// <summary>Answers the game's questions about the phone.</summary>
internal sealed class LocalDevice(LocalPlatform platform, IUrlOpener links) : IDeviceUtil, IPermissionSdk
{
    private const int Wifi = 1;
    private const string IdSetting = "device_id";

    /// <summary>It opens the account, so it is drawn at random: nobody else may be able to work it out.</summary>
    public string getAndroidId()
    {
        if (platform.Options.DeviceId is { } given)
            return given;
        if (Settings.GetText(IdSetting) is "")
            Settings.Set(IdSetting, RandomNumberGenerator.GetHexString(32, lowercase: true));
        return Settings.GetText(IdSetting);
    }

    public string getOSVersion() => platform.Options.OsVersion;

    public int getCurrentNetStatue() => platform.Options.Offline ? OrbisNativeUtil.NoNetwork : Wifi;

    public string getLanguage() => platform.Options.Locale;

    public string getCountry() => platform.Options.Locale.Split('-')[^1];

    public bool canRateUs() => platform.Options.HasStorePage;

    public void doRateUsAtGP() => links.Open(null);

    public void requestPermisson(string receiver) =>
        platform.Answer(receiver, "onPermissonCallBack", platform.Options.PermissionGranted ? "true" : "false");
}
