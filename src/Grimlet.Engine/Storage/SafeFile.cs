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
        using (var file = new FileStream(aside, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            file.Write(bytes);
            file.Flush(flush);
        }

        File.Move(aside, path, overwrite: true);
    }
}
