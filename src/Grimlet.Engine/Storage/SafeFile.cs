namespace Grimlet.Engine;

/// <summary>Writes files so that a crash, a power cut or a full disk leaves either the old content or the new, never a mixture.</summary>
public static class SafeFile
{
    /// <summary>Writes aside and renames. A failure is logged, keeps the old file and returns false.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> bytes)
    {
        try
        {
            Replace(path, bytes);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not write {path}: {fault.Message}");
            return false;
        }
    }

    /// <summary>Writes aside and renames; a failure keeps the old file.</summary>
    /// <param name="flush">Waits for the disk, so that a power cut cannot leave an empty file. It may take a tenth of a second.</param>
    public static void Replace(string path, ReadOnlySpan<byte> bytes, bool flush = true)
    {
        string aside = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var file = Create(aside))
        {
            file.Write(bytes);
            file.Flush(flush);
        }

        File.Move(aside, path, overwrite: true);
    }

    /// <summary>Only its owner may read the file: saves are his own business, and the settings hold the key to his account.</summary>
    private static FileStream Create(string path)
    {
        // A crash may have left one that others can read.
        File.Delete(path);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
    }
}
