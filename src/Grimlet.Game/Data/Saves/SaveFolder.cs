using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Grimlet.Game;

/// <summary>
/// The save files, with a copy of all of them in one more. A change of several files is first written whole into the journal and then
/// into the files, after which the journal becomes the copy. So it happens completely or not at all, whenever the game is killed.
/// </summary>
public sealed class SaveFolder
{
    public const string JournalName = "journal";
    public const string CopyName = "copy";

    private const int HashLength = 2 * SHA256.HashSizeInBytes;

    private readonly string m_Folder;
    private readonly bool m_Flush;
    private readonly SaveFile m_Journal;
    private readonly SaveFile m_Copy;

    /// <summary>The text of each file that is there; an empty one for a text that is to be replaced.</summary>
    private readonly Dictionary<string, string> m_Written = [];

    /// <param name="flush">Whether to wait for the disk, so that a power cut does no harm either.</param>
    public SaveFolder(string folder, bool flush)
    {
        m_Folder = folder;
        m_Flush = flush;
        m_Journal = new SaveFile(folder, JournalName, laterName: CopyName);
        m_Copy = new SaveFile(folder, CopyName);
        HasFiles = Directory.EnumerateFiles(folder).Any();
        Copy = ReadCopy(m_Journal);
        CopyIsNewer = Copy != null;
        Copy ??= ReadCopy(m_Copy);
    }

    /// <summary>False for a new player.</summary>
    public bool HasFiles { get; }

    /// <summary>All files as of the last change; null when that is damaged or missing.</summary>
    public IReadOnlyDictionary<string, string>? Copy { get; }

    /// <summary>The game was killed before the last change had reached every file.</summary>
    public bool CopyIsNewer { get; }

    public SaveFile FileOf(string name) => new(m_Folder, name);

    /// <summary>Tells what a file was found to hold; null for something that is to be replaced.</summary>
    public void Found(string name, string? text) => m_Written[name] = text ?? "";

    /// <summary>
    /// Whether a file differs from its copy by one character, as after a flipped bit, though nobody has written it since. One that differs
    /// by more was put there, from a backup or another computer. An earlier build leaves the copy older than its files.
    /// </summary>
    public bool HasDecayed(SaveFile file, string name, string text) =>
        Copy?.GetValueOrDefault(name) is { } copied && copied.Length == text.Length
        && copied.Zip(text).Count(pair => pair.First != pair.Second) == 1
        && file.WrittenAt <= m_Copy.WrittenAt;

    /// <summary>Makes the files hold exactly these texts. After a failure it can be called again.</summary>
    public void Write(IReadOnlyDictionary<string, string> texts)
    {
        string all = JsonSerializer.Serialize(texts, GameJson.Options);
        m_Journal.Write(HashOf(all) + all, m_Flush);
        var lastWrite = m_Journal.WrittenAt;
        foreach (var (name, text) in texts)
        {
            if (m_Written.GetValueOrDefault(name) == text)
                continue;

            var file = FileOf(name);
            file.Write(text, m_Flush);
            lastWrite = file.WrittenAt;
            m_Written[name] = text;
        }

        foreach (string name in m_Written.Keys.Where(name => !texts.ContainsKey(name)).ToList())
        {
            FileOf(name).Delete();
            m_Written.Remove(name);
        }

        m_Journal.TryDate(lastWrite);
        File.Move(m_Journal.FullPath, m_Copy.FullPath, overwrite: true);
    }

    private static string HashOf(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private static Dictionary<string, string>? ReadCopy(SaveFile file)
    {
        try
        {
            return file.Read() is { Length: > HashLength } text && HashOf(text[HashLength..]) == text[..HashLength]
                ? GameJson.ToObject<Dictionary<string, string>>(text[HashLength..])
                : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"The copy {file.FullPath} cannot be read: {error.Message}");
            return null;
        }
    }
}
