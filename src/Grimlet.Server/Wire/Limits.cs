namespace Grimlet.Server;

/// <summary>The sizes beyond which input is refused.</summary>
internal static class Limits
{
    public const int BodyBytes = 2 << 20;
    public const int UnpackedSaveBytes = 8 << 20;
    public const int DeviceIdLength = 128;
    public const int NameLength = 64;
    public const int MailsPerCollection = 50;
    public const long Score = 100_000;
}
