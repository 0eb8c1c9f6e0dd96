using System.IO.Compression;
using System.Security.Cryptography;
using System.Text.Json;

namespace Grimlet.Game;

/// <summary>
/// A bundle of tables as the content server hands it out: one byte that is skipped, then, scrambled, a SHA-256 digest and the gzipped
/// JSON map from table name to CSV text. The digest tells a damaged or cut file from a whole one.
/// </summary>
public sealed class AssetBundleContainer
{
    private const byte LeadByte = 0x47;
    private const int MaxUnpackedBytes = 64 << 20;

    private readonly Dictionary<string, string> m_Tables;
    private int m_Ref = 1;

    private AssetBundleContainer(Dictionary<string, string> tables) => m_Tables = tables;

    /// <summary>The version that this bundle says it is, or none.</summary>
    public GameVersionItem? Version => LoadAsset<GameVersion>(nameof(GameVersion))?.items.FirstOrDefault();

    /// <summary>The bundle in a file; none when the file is missing or damaged.</summary>
    public static AssetBundleContainer? LoadFromFile(string path)
    {
        try
        {
            return File.Exists(path) ? new AssetBundleContainer(LoadData(path)) : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException or JsonException)
        {
            Log.Warning($"The bundle {path} is unreadable: {fault.Message}");
            return null;
        }
    }

    /// <summary>Writes a bundle that holds these tables' CSV texts.</summary>
    public static void Pack(string path, IReadOnlyDictionary<string, string> tables)
    {
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
            JsonSerializer.Serialize(gzip, tables);

        byte[] payload = packed.ToArray();
        using var file = new MyStream(path, FileMode.Create, FileAccess.Write);
        file.WriteByte(LeadByte);
        file.Write([.. SHA256.HashData(payload), .. payload]);
    }

    public void Retain() => m_Ref++;

    /// <summary>Gives up one hold; true when it was the last, which unloads the bundle.</summary>
    public bool Release()
    {
        if (--m_Ref > 0)
            return false;

        Unload();
        return true;
    }

    /// <summary>Empties the bundle. The tables already loaded from it stay valid.</summary>
    public void Unload() => m_Tables.Clear();

    /// <summary>A table of the bundle; none when it lacks the table or the table cannot be read.</summary>
    public T? LoadAsset<T>(string name) where T : Table, new()
    {
        try
        {
            return m_Tables.GetValueOrDefault(name) is { } text ? TableCsv.Read<T>($"bundle/{name}", text) : null;
        }
        catch (ContentException fault)
        {
            Log.Warning(fault.Message);
            return null;
        }
    }

    private static Dictionary<string, string> LoadData(string path)
    {
        using var file = new MyStream(path, FileMode.Open, FileAccess.Read);
        if (file.Length is <= 1 + SHA256.HashSizeInBytes or > MaxUnpackedBytes)
            throw new InvalidDataException("it is too short or too long");

        file.ReadByte();
        byte[] digest = new byte[SHA256.HashSizeInBytes];
        file.ReadExactly(digest);
        byte[] payload = new byte[file.Length - file.Position];
        file.ReadExactly(payload);
        if (!SHA256.HashData(payload).AsSpan().SequenceEqual(digest))
            throw new InvalidDataException("its digest does not match");

        using var gzip = new GZipStream(new MemoryStream(payload), CompressionMode.Decompress);
        var json = new MemoryStream();
        byte[] block = new byte[1 << 16];
        for (int read; (read = gzip.Read(block)) > 0;)
        {
            json.Write(block, 0, read);
            if (json.Length > MaxUnpackedBytes)
                throw new InvalidDataException("it unpacks to too much");
        }
        return JsonSerializer.Deserialize<Dictionary<string, string>>(json.ToArray()) ?? [];
    }
}
