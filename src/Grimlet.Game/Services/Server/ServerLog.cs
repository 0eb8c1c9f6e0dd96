using System.Text.RegularExpressions;

namespace Grimlet.Game;

/// <summary>Makes replies and records fit for the log.</summary>
public static partial class ServerLog
{
    private const int MaxLength = 600;

    /// <summary>The JSON without its login tokens and device ids, either of which opens an account.</summary>
    public static string Masked(string text) => Secret().Replace(text, "$1***");

    /// <summary>The text masked, and cut to a readable length.</summary>
    public static string Safe(string text)
    {
        string masked = Masked(text);
        return masked.Length > MaxLength ? masked[..MaxLength] + "..." : masked;
    }

    [GeneratedRegex("""("(?:token|hardId)"\s*:\s*")[^"]*""", RegexOptions.IgnoreCase)]
    private static partial Regex Secret();
}
