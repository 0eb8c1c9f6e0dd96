using System.Globalization;

namespace Grimlet.Game;

/// <summary>Saved maps are keyed by ids written as decimal text.</summary>
public static class SaveKey
{
    public static string Of(int id) => id.ToString(CultureInfo.InvariantCulture);

    public static int ToId(string key) => int.Parse(key, CultureInfo.InvariantCulture);

    /// <summary>The entry of an id, made and added when missing.</summary>
    public static TValue GetOrAdd<TValue>(this IDictionary<string, TValue> map, int id, Func<int, TValue> create)
    {
        string key = Of(id);
        return map.TryGetValue(key, out var value) ? value : map[key] = create(id);
    }
}
