using System.Text.Json;

namespace Grimlet.Game;

/// <summary>
/// Keeps the managers' records on disk. All that changes within a frame lands together, so a price and what it bought are never parted.
/// A record whose file is damaged or missing comes back from the newest copy on this device.
/// </summary>
public sealed class SaveKeeper : WorldSystem
{
    public const string AccountFile = "remoteSave";

    private const string JobName = "saves";

    /// <summary>Written by the very first start; every other file appears with its first change.</summary>
    private static readonly string[] s_alwaysThere = ["attr", "pass", "misc", AccountFile];

    private readonly SaveFolder m_Folder;
    private readonly DiskWorker m_Disk = World.Current.Get<DiskWorker>();
    private readonly Dictionary<string, string> m_Texts = [];
    private readonly HashSet<string> m_Loaded = [];
    private readonly Dictionary<string, IDataMgr> m_Changed = [];
    private readonly Lazy<RemoteSaveDTO?> m_LastUpload;

    /// <summary>A start always renews the copy, which may be missing or damaged.</summary>
    private bool m_Unwritten = true;

    public SaveKeeper()
    {
        m_Folder = new SaveFolder(IoUtils.GetDocumentPath(), World.Options.RealTime);
        m_LastUpload = new Lazy<RemoteSaveDTO?>(ReadLastUpload);
    }

    /// <summary>The files that this start found damaged or missing, and could make good.</summary>
    public List<string> Restored { get; } = [];

    /// <summary>The files of which no copy was left on this device.</summary>
    public List<string> Lost { get; } = [];

    /// <summary>Whether the last attempt to save failed. It is repeated until it succeeds.</summary>
    public bool IsFailing => m_Disk.IsFailing(JobName);

    /// <summary>Whether changes of earlier frames are still on their way to the disk.</summary>
    public bool IsWriting => m_Disk.IsWriting(JobName);

    protected override int Order => int.MaxValue - 1;

    /// <summary>The saved record as a new object, or null when there is none.</summary>
    public T? Read<T>(string name) where T : class
    {
        if (m_Loaded.Add(name))
            return Load<T>(name);

        Collect();
        return m_Texts.TryGetValue(name, out string? text) ? GameJson.ToRecord<T>(text) : null;
    }

    /// <summary>Saves a manager's record at the end of the frame.</summary>
    public void Save(string name, IDataMgr manager) => m_Changed[name] = manager;

    public void Delete(string name)
    {
        m_Changed.Remove(name);
        m_Unwritten |= m_Texts.Remove(name);
    }

    protected override void OnEndFrame() => Commit();

    protected override void OnFocusLost() => Commit();

    protected override void OnShutdown() => Commit();

    private void Commit()
    {
        Collect();
        if (!m_Unwritten)
            return;

        m_Unwritten = false;
        Dictionary<string, string> texts = new(m_Texts);
        m_Disk.Write(JobName, () => m_Folder.Write(texts));
    }

    private void Collect()
    {
        if (m_Changed.Count == 0)
            return;

        // A record that cannot be written down must not hold up the others.
        foreach (var (name, manager) in m_Changed)
            Log.Guard(() => Take(name, GameJson.Unescape(manager.GetDataStr())), manager);
        m_Changed.Clear();
    }

    private void Take(string name, string text)
    {
        if (m_Texts.GetValueOrDefault(name) == text)
            return;

        m_Texts[name] = text;
        m_Unwritten = true;
    }

    private T? Load<T>(string name) where T : class
    {
        if (m_Folder.CopyIsNewer)
        {
            m_Folder.Found(name, null);
            return FromCopy<T>(name);
        }

        var file = m_Folder.FileOf(name);
        bool isMissing = !file.Exists;
        if (!isMissing && FromFile<T>(file, name) is { } healthy)
            return healthy;

        var record = FromCopy<T>(name) ?? (m_Folder.Copy is null ? FromLastUpload<T>(name) : null);
        if (isMissing && !HasExisted(name))
            return record;

        Log.Warning($"The save {name} {(record is null ? "is lost" : "was restored from a copy")}");
        (record is null ? Lost : Restored).Add(name);
        return record;
    }

    /// <summary>Whether a file that is missing was there before. When nothing is left to tell, it counts as lost.</summary>
    private bool HasExisted(string name) =>
        m_Folder.Copy?.ContainsKey(name) ?? (m_Folder.HasFiles && (s_alwaysThere.Contains(name) || m_LastUpload.Value is null));

    private T? FromFile<T>(SaveFile file, string name) where T : class
    {
        try
        {
            string text = file.Read() ?? "";
            var record = GameJson.ToRecord<T>(text);
            if (m_Folder.HasDecayed(file, name, text))
                throw new JsonException("It is not what was last saved.");

            m_Texts[name] = text;
            m_Folder.Found(name, text);
            return record;
        }
        catch (Exception error) when (error is JsonException || IsDiskError(error))
        {
            Log.Error($"The save file {file.FullPath} cannot be read: {error.Message}");
            m_Folder.Found(name, null);
            KeepDamaged(file);
            return null;
        }
    }

    private T? FromCopy<T>(string name) where T : class
    {
        if (m_Folder.Copy?.GetValueOrDefault(name) is not { } text)
            return null;

        try
        {
            var record = GameJson.ToRecord<T>(text);
            m_Texts[name] = text;
            return record;
        }
        catch (JsonException error)
        {
            Log.Error($"The copy of the save file {name} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>The account's file holds every record as of the last upload.</summary>
    private T? FromLastUpload<T>(string name) where T : class
    {
        if (name == AccountFile || m_LastUpload.Value?.PartOf<T>() is not { } record)
            return null;

        m_Texts[name] = GameJson.Unescape(GameJson.ToJson(record));
        return record;
    }

    private RemoteSaveDTO? ReadLastUpload()
    {
        try
        {
            return m_Folder.FileOf(AccountFile).Read() is { } text ? GameJson.ToRecord<RemoteSaveDTO>(text) : null;
        }
        catch (Exception error) when (error is JsonException || IsDiskError(error))
        {
            // The account's own manager reports it.
            return null;
        }
    }

    private static bool IsDiskError(Exception error) => error is IOException or UnauthorizedAccessException;

    private static void KeepDamaged(SaveFile file)
    {
        try
        {
            Log.Info($"The damaged save is kept as {file.SetAside()}");
        }
        catch (Exception error) when (IsDiskError(error))
        {
            Log.Error($"The damaged save {file.FullPath} cannot be moved aside: {error.Message}");
        }
    }
}
