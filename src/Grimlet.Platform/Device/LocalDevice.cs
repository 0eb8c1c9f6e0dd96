using System.Security.Cryptography;
using System.Text;

namespace Grimlet.Platform;

/// <summary>Answers the game's questions about the phone.</summary>
internal sealed class LocalDevice(LocalPlatform platform, IUrlOpener links) : IDeviceUtil, IPermissionSdk
{
    private const int Wifi = 1;
    private const string MachineIdFile = "/etc/machine-id";
    private const string IdSetting = "device_id";

    /// <summary>Whether somebody has played here before. A new player agrees only later.</summary>
    private readonly bool _hasPlayed = Settings.GetInt(PlatformOptions.ConsentSetting) == 1;

    /// <summary>
    /// It alone opens the account, so nobody else may be able to work it out. Whoever played before ids were random keeps the one that he
    /// had, and with it his account.
    /// </summary>
    public string getAndroidId()
    {
        if (platform.Options.DeviceId is { } given)
            return given;
        if (Settings.GetText(IdSetting) is "")
            Settings.Set(IdSetting, _hasPlayed ? DeriveEarlierId() : RandomNumberGenerator.GetHexString(32, lowercase: true));
        return Settings.GetText(IdSetting);
    }

    public string getOSVersion() => platform.Options.OsVersion;

    public int getCurrentNetStatue() => platform.Options.Offline ? OrbisNativeUtil.NoNetwork : Wifi;

    public string getLanguage() => platform.Options.Locale;

    public string getCountry() => platform.Options.Locale.Split('-')[^1];

    public void doRateUsAtGP() => links.Open(null);

    public void requestPermisson(string receiver) =>
        platform.Answer(receiver, "onPermissonCallBack", platform.Options.PermissionGranted ? "true" : "false");

    private static string DeriveEarlierId()
    {
        string machine = File.Exists(MachineIdFile) ? File.ReadAllText(MachineIdFile).Trim() : "";
        string identity = $"grimlet/{machine}/{Environment.MachineName}/{Environment.UserName}";
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(identity)), 0, 16);
    }
}
