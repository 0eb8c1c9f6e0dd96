using System.Text.Json;

namespace Grimlet.Game;

/// <summary>Keeps one record of the player's state in one save file. A manager's constructor calls <see cref="OnInit"/>.</summary>
public abstract class BaseDataMgr<T> : IDataMgr
    where T : class
{
    /// <summary>Null only inside <see cref="OnInit"/>, when no file could be read.</summary>
    protected T m_Data = null!;

    private SaveFile m_file = null!;

    public virtual void Init(string filePath)
    {
        m_file = new SaveFile(IoUtils.GetDocumentPath(), filePath);
        ReadData();
    }

    public virtual void OnInit()
    {
    }

    public T GetData() => m_Data;

    public string GetDataStr() => GameJson.ToJson(m_Data);

    public virtual void SetData(T dto)
    {
        m_Data = dto;
        SaveData();
    }

    public void ClearData()
    {
        m_file.Delete();
        m_Data = null!;
        OnInit();
    }

    /// <summary>Replaces the record by the file's. A missing or damaged file leaves the record as it is.</summary>
    public void ReadData()
    {
        try
        {
            if (m_file.Read() is { } json)
                m_Data = GameJson.ToObject<T>(json);
        }
        catch (Exception error) when (error is JsonException || IsDiskError(error))
        {
            Log.Error($"The save file {m_file.FullPath} cannot be read: {error.Message}");
            KeepDamagedFile();
        }
    }

    /// <summary>A failed write is logged; the old file stays and the next save tries again.</summary>
    public void SaveData() => m_file.Write(GameJson.Unescape(GetDataStr()));

    /// <summary>Reads the file; without one, makes the default record and writes it at once.</summary>
    protected void InitOrCreate(string filePath, Func<T> createDefault)
    {
        Init(filePath);
        if (m_Data != null)
            return;

        m_Data = createDefault();
        SaveData();
    }

    /// <summary>Stores a member of the record and saves, along with whatever else was changed in place.</summary>
    protected void Store<TValue>(ref TValue member, TValue value)
    {
        member = value;
        SaveData();
    }

    /// <summary>Stores a member of the record, and saves when that changed it.</summary>
    protected bool SaveIfChanged<TValue>(ref TValue member, TValue value)
    {
        if (EqualityComparer<TValue>.Default.Equals(member, value))
            return false;

        member = value;
        SaveData();
        return true;
    }

    private static bool IsDiskError(Exception error) => error is IOException or UnauthorizedAccessException;

    private void KeepDamagedFile()
    {
        try
        {
            Log.Info($"The damaged save is kept as {m_file.SetAside()}");
        }
        catch (Exception error) when (IsDiskError(error))
        {
            Log.Error($"The damaged save {m_file.FullPath} cannot be moved aside: {error.Message}");
        }
    }
}
