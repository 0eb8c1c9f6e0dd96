using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Grimlet.Game;

/// <summary>
/// The JSON form of saved and wire records: public fields under their declared names. A record needs a constructor without arguments.
/// </summary>
public static partial class GameJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    /// <summary>The record as printable ASCII; every other character is escaped.</summary>
    public static string ToJson<T>(T record)
    {
        string json = JsonSerializer.Serialize(record, Options);
        return Ascii.IsValid(json) ? json : BeyondAscii().Replace(json, match => $"\\u{(int)match.Value[0]:X4}");
    }

    /// <exception cref="JsonException">The text is not a record of this type.</exception>
    public static T ToObject<T>(string json) =>
        JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException($"Expected a {typeof(T).Name}, found null.");

    /// <summary>Reads a stored record. A null inside, which no manager expects, counts as absent and so as the default.</summary>
    /// <exception cref="JsonException">The text is not a record of this type.</exception>
    public static T ToRecord<T>(string json)
    {
        if (!json.Contains("null", StringComparison.Ordinal))
            return ToObject<T>(json);

        var root = JsonNode.Parse(json, documentOptions: new JsonDocumentOptions { AllowDuplicateProperties = false });
        DropNulls(root);
        return root.Deserialize<T>(Options) ?? throw new JsonException($"Expected a {typeof(T).Name}, found null.");
    }

    /// <summary>Turns escapes back into characters, except those that JSON cannot hold bare.</summary>
    public static string Unescape(string json) => Escape().Replace(json, match =>
    {
        if (!match.Groups[1].Success)
            return match.Value;

        char character = (char)int.Parse(match.Groups[1].ValueSpan, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return character is < ' ' or '"' or '\\' ? match.Value : character.ToString();
    });

    private static void DropNulls(JsonNode? node)
    {
        if (node is JsonObject members)
        {
            foreach (var (name, value) in members.ToList())
            {
                if (value is null)
                    members.Remove(name);
                DropNulls(value);
            }
        }
        else if (node is JsonArray entries)
        {
            for (int i = entries.Count - 1; i >= 0; i--)
            {
                if (entries[i] is null)
                    entries.RemoveAt(i);
                else
                    DropNulls(entries[i]);
            }
        }
    }

    [GeneratedRegex(@"[^\x00-\x7E]")]
    private static partial Regex BeyondAscii();

    // An escaped backslash is matched too, so that a "u" after it is not taken for an escape.
    [GeneratedRegex(@"\\\\|\\[uU]([0-9a-fA-F]{4})")]
    private static partial Regex Escape();
}
