/*
 * Keeps one dictionary of texts per game, which the typed getters parse and the typed setters
 * format in the invariant culture. Load fills it from a JSON file, and a setter that changes
 * something hands the whole dictionary, as bytes, to DiskWorker.
 */
using System.Globalization;
using System.Text.Json;

namespace Grimlet.Engine;

/// <summary>Small values that belong to the device rather than to the save, such as volumes. Each change is stored at once.</summary>
public static class Settings
{
    private static readonly PerGame<Dictionary<string, string>> s_values = new(Load);

    private static string? FilePath => World.Current.DataFolder is { Length: > 0 } folder ? Path.Combine(folder, "settings.json") : null;

    public static string GetText(string key, string fallback = "") => s_values.Value.GetValueOrDefault(key) ?? fallback;

    /// <summary>
    /// A missing key reads as empty text, which does not parse and so gives the fallback, as does a
    /// stored "0.5".
    /// </summary>
    public static int GetInt(string key, int fallback = 0) =>
        int.TryParse(GetText(key), CultureInfo.InvariantCulture, out int value) ? value : fallback;

    public static float GetFloat(string key, float fallback = 0f) =>
        float.TryParse(GetText(key), CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value : fallback;

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, string value)
    {
        // An unchanged value causes no write.
        if (s_values.Value.GetValueOrDefault(key) == value)
            return;
        s_values.Value[key] = value;
        Store();
    }

    private static void Store()
    {
        if (FilePath is not { } path)
            return;

        // Serialized before the job is queued, since the disk thread may run it while the
        // dictionary changes. A newer job may replace a waiting one because each holds all values.
        byte[] bytes = JsonSerializer.SerializeToUtf8Bytes(s_values.Value);
        bool flush = World.Current.Options.RealTime;
        World.Current.Get<DiskWorker>().Write("settings", () => SafeFile.Replace(path, bytes, flush));
    }

    private static Dictionary<string, string> Load()
    {
        try
        {
            // Without a data folder the path is null, File.Exists returns false and the settings
            // start empty.
            return File.Exists(FilePath) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(FilePath)) ?? [] : [];
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The settings are unreadable and start afresh: {fault.Message}");
            return [];
        }
    }
}
