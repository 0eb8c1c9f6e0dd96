namespace Grimlet.Game;

/// <summary>What every manager of a save file can do, whatever its record.</summary>
public interface IDataMgr
{
    /// <summary>Reads the file, and makes the default record when there is none.</summary>
    void OnInit();

    /// <summary>The name of the save file.</summary>
    string FileName { get; }

    void SaveData();

    /// <summary>Deletes the file and starts again from the default record.</summary>
    void ClearData();

    /// <summary>The record as plain JSON.</summary>
    string GetDataStr();
}
