namespace Grimlet.Game;

/// <summary>Keeps a second game from writing over the saves of a running one. The system frees it however the process ends.</summary>
public sealed class DataFolderLock : IDisposable
{
    private readonly FileStream m_File;

    /// <exception cref="DataFolderInUseException">Another game holds the folder.</exception>
    public DataFolderLock(string folder)
    {
        Directory.CreateDirectory(folder);
        string path = Path.Combine(folder, "running.lock");
        try
        {
            m_File = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (File.Exists(path))
        {
            throw new DataFolderInUseException(folder, error);
        }
    }

    public void Dispose() => m_File.Dispose();
}

/// <summary>Its message is meant for the player.</summary>
public sealed class DataFolderInUseException(string folder, Exception cause)
    : IOException($"Grimlet is already running with the saves in {folder}. Close it first, or pick another folder with --data.", cause);
