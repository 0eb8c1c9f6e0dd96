namespace Grimlet.Server;

/// <summary>The sizes beyond which input is refused.</summary>
internal static class Limits
{
    public const int BodyBytes = 256 << 10;

    /// <summary>For a save as it comes out of its package, and again as it is stored: many times that of a long life's player.</summary>
    public const int SaveBytes = 512 << 10;

    /// <summary>How deep a record may nest. A reply wraps what was accepted, and must not be too deep for its reader.</summary>
    public const int Depth = 32;

    /// <summary>Far beyond any count of uploads, so that there is always a higher one.</summary>
    public const long SaveIndex = 1L << 50;

    public const int DeviceIdLength = 128;
    public const int NameLength = 64;
    public const int MailsPerCollection = 50;
    public const long Score = 100_000;
}
