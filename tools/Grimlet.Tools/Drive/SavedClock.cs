using System.Globalization;
using System.Text;

namespace Grimlet.Tools;

/// <summary>The game's time beside its saves, for the next run on them to go on from.</summary>
internal static class SavedClock
{
    public static void Write(string folder, DateTimeOffset now) =>
        SafeFile.Replace(FileIn(folder), Encoding.UTF8.GetBytes(now.ToString("s", CultureInfo.InvariantCulture)), flush: false);

    /// <summary>When to launch. The saves of a real player are no newer than their files.</summary>
    public static DateTime StartIn(string folder, DateTime earliest)
    {
        if (File.Exists(FileIn(folder)) && DateTime.TryParse(File.ReadAllText(FileIn(folder)), CultureInfo.InvariantCulture, out var left))
            return left;

        var played = Directory.GetLastWriteTime(Path.Combine(folder, "gamedata"));
        return played > earliest ? played : earliest;
    }

    private static string FileIn(string folder) => Path.Combine(folder, "drive-clock");
}
