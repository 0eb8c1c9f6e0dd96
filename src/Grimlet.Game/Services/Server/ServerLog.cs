using System.Text.RegularExpressions;

namespace Grimlet.Game;

/// <summary>Makes replies fit for the log.</summary>
public static partial class ServerLog
{
    private const int MaxLength = 600;

    /// <summary>The text with its login tokens masked, cut to a readable length.</summary>
    public static string Safe(string text)
    {
        var masked = Token().Replace(text, "$1***");
        return masked.Length > MaxLength ? masked[..MaxLength] + "..." : masked;
    }

    [GeneratedRegex("""("token"\s*:\s*")[^"]*""", RegexOptions.IgnoreCase)]
    private static partial Regex Token();
}
