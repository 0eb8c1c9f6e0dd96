namespace Grimlet.Game;

/// <summary>Keeps one record of the player's state in one save file. A manager's constructor calls <see cref="OnInit"/>.</summary>
public abstract class BaseDataMgr<T> : IDataMgr
    where T : class
{
    /// <summary>More than anybody gathers of what is counted one by one. A record with billions would hold the game up for ever.</summary>
    protected const int MostOfAKind = 10_000;

    /// <summary>Null only inside <see cref="OnInit"/>, when no file could be read.</summary>
    protected T m_Data = null!;

    private readonly SaveKeeper m_Keeper = World.Current.Get<SaveKeeper>();

    /// <summary>The name of the save file.</summary>
    public string FileName { get; private set; } = "";

    public virtual void Init(string filePath)
    {
        FileName = filePath;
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
        m_Keeper.Delete(FileName);
        m_Data = null!;
        OnInit();
    }

    /// <summary>Replaces the record by what was last saved. Without a usable save it stays as it is.</summary>
    public void ReadData()
    {
        m_Data = m_Keeper.Read<T>(FileName) ?? m_Data;
        if (m_Data != null)
            Log.Guard(Repair, this);
    }

    /// <summary>Has the record written at the end of the frame, together with all others that change in it.</summary>
    public void SaveData() => m_Keeper.Save(FileName, this);

    /// <summary>
    /// Brings a record that was just read in line with the tables, which may have changed. So nobody who uses it has to doubt it. Another
    /// manager may not be there yet.
    /// </summary>
    protected virtual void Repair()
    {
    }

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
}
