namespace Grimlet.Tools;

/// <summary>Temporary folders for saves: in memory where the system offers that, since the game saves after every change.</summary>
public static class ScratchFolder
{
    private const string Memory = "/dev/shm";
    private const string Prefix = "grimlet-of-";

    private static readonly Lazy<bool> s_inMemory = new(TidyMemory);

    public static string Make() => s_inMemory.Value
        ? Directory.CreateDirectory($"{Memory}/{Prefix}{Environment.ProcessId}-{Guid.NewGuid():N}").FullName
        : Directory.CreateTempSubdirectory("grimlet-").FullName;

    /// <summary>A run that was killed could not remove its folder, so the next run does. False where there is no such memory.</summary>
    private static bool TidyMemory()
    {
        if (!Directory.Exists(Memory))
            return false;

        foreach (var folder in new DirectoryInfo(Memory).GetDirectories(Prefix + "*"))
        {
            string owner = folder.Name[Prefix.Length..].Split('-')[0];
            try
            {
                if (!Directory.Exists($"/proc/{owner}"))
                    folder.Delete(recursive: true);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // It is another user's, or another run is removing it.
            }
        }

        return true;
    }
}
