using System.Security.Cryptography;
using System.Text;

namespace Grimlet.Platform;

/// <summary>Answers the game's questions about the phone.</summary>
internal sealed class LocalDevice(LocalPlatform platform, IUrlOpener links) : IDeviceUtil, IPermissionSdk
{
    private const int Wifi = 1;
    private const string MachineIdFile = "/etc/machine-id";

    private string? _deviceId;

    public string getAndroidId() => _deviceId ??= platform.Options.DeviceId ?? DeriveId();

    public string getOSVersion() => platform.Options.OsVersion;

    public int getCurrentNetStatue() => platform.Options.Offline ? OrbisNativeUtil.NoNetwork : Wifi;

    public string getLanguage() => platform.Options.Locale;

    public string getCountry() => platform.Options.Locale.Split('-')[^1];

    public void doRateUsAtGP() => links.Open(null);

    public void requestPermisson(string receiver) =>
        platform.Answer(receiver, "onPermissonCallBack", platform.Options.PermissionGranted ? "true" : "false");

    /// <summary>Like a phone's id it outlasts the game's data, and it tells nothing about the machine.</summary>
    private static string DeriveId()
    {
        string machine = File.Exists(MachineIdFile) ? File.ReadAllText(MachineIdFile).Trim() : "";
        string identity = $"grimlet/{machine}/{Environment.MachineName}/{Environment.UserName}";
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(identity)), 0, 16);
    }
}
