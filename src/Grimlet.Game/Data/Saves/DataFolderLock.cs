using System.Runtime.Versioning;

namespace Grimlet.Game;

/// <summary>
/// Keeps a second game from writing over the saves of a running one, and the computer's other users from reading them. The system frees it
/// however the process ends.
/// </summary>
public sealed class DataFolderLock : IDisposable
{
    private const string LockFile = "running.lock";
    private const UnixFileMode OwnersRights = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    private static readonly string[] s_privateFolders = ["gamedata", "server", "logs"];

    /// <summary>Whoever can read the lock can hold it too, and so keep the player out.</summary>
    private static readonly string[] s_privateFiles = ["settings.json", LockFile];

    private readonly FileStream m_File;

    /// <exception cref="DataFolderInUseException">Another game holds the folder.</exception>
    /// <exception cref="IOException">The folder cannot be used. The message is meant for the player.</exception>
    public DataFolderLock(string folder)
    {
        string path = Path.Combine(folder, LockFile);
        try
        {
            Directory.CreateDirectory(folder);
            m_File = Hold(path, FileAccess.ReadWrite);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!File.Exists(path))
                throw new IOException($"The saves cannot be kept in {folder}. Pick another folder with --data. {error.Message}", error);

            // Either another game holds the file or it is write-protected. That stops nobody from playing, so reading has to do.
            m_File = HoldToRead(folder, path);
        }

        if (!OperatingSystem.IsWindows())
            ShutOutOthers(folder);
    }

    public void Dispose() => m_File.Dispose();

    /// <summary>The folder itself stays as it is: the player may have picked one that holds other things.</summary>
    [UnsupportedOSPlatform("windows")]
    private static void ShutOutOthers(string folder)
    {
        try
        {
            foreach (string path in s_privateFolders.Concat(s_privateFiles).Select(name => Path.Combine(folder, name)).Where(Path.Exists))
                File.SetUnixFileMode(path, File.GetUnixFileMode(path) & OwnersRights);
            foreach (string name in s_privateFolders)
                Directory.CreateDirectory(Path.Combine(folder, name), OwnersRights);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Other users of this computer may be able to read the saves in {folder}: {error.Message}");
        }
    }

    private static FileStream HoldToRead(string folder, string path)
    {
        try
        {
            return Hold(path, FileAccess.Read);
        }
        catch (IOException error)
        {
            throw new DataFolderInUseException(folder, error);
        }
    }

    private static FileStream Hold(string path, FileAccess access) =>
        new(path, access == FileAccess.Read ? FileMode.Open : FileMode.OpenOrCreate, access, FileShare.None);
}

/// <summary>Its message is meant for the player.</summary>
public sealed class DataFolderInUseException(string folder, Exception cause)
    : IOException($"Grimlet is already running with the saves in {folder}. Close it first, or pick another folder with --data.", cause);
