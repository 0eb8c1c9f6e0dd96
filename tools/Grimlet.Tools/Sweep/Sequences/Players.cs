namespace Grimlet.Tools;

/// <summary>The players with whom sequences begin, as lines of their setups.</summary>
internal static class Players
{
    /// <summary>Logged in, with no panel open and the tutorial behind him.</summary>
    public const string New = "server Up\nskip logo\nskip tutorial\n";

    /// <summary>At the hub in the middle of the game, with some money.</summary>
    public const string Established = New + "reach 25\ngrant 7003 5000\nown 7005 500\nown 7001 100000\nhub\nhome\n";
}
