using System.IO.Compression;
using System.Text;

namespace Grimlet.Game;

/// <summary>Packs and unpacks the texts exchanged with the game server.</summary>
public static class GZipUtils
{
    /// <summary>Far above any real save; keeps a hostile reply from filling the memory.</summary>
    private const int MaxUnpackedBytes = 32 << 20;

    /// <summary>Base64 of the gzip stream of the text's UTF-8 bytes.</summary>
    public static string Compress(string text) => Compress(Encoding.UTF8.GetBytes(text));

    public static string Compress(byte[] bytes)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
        {
            gzip.Write(bytes);
        }
        return Convert.ToBase64String(packed.ToArray());
    }

    public static string Decompress(string base64) => Decompress(Convert.FromBase64String(base64));

    public static string Decompress(byte[] packed)
    {
        using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        using var unpacked = new MemoryStream();
        byte[] buffer = new byte[16 << 10];
        while (gzip.Read(buffer) is > 0 and var count)
        {
            if (unpacked.Length + count > MaxUnpackedBytes)
                throw new InvalidDataException("The packed text is too large.");
            unpacked.Write(buffer, 0, count);
        }
        return Encoding.UTF8.GetString(unpacked.ToArray());
    }
}
