namespace Grimlet.Engine;

/// <summary>Writes files so that a crash or a full disk leaves either the old content or the new, never a mixture.</summary>
public static class SafeFile
{
    /// <summary>Writes aside and renames. A failure is logged, keeps the old file and returns false.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> bytes)
    {
        string aside = path + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            File.WriteAllBytes(aside, bytes);
            File.Move(aside, path, overwrite: true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not write {path}: {fault.Message}");
            return false;
        }
    }
}
