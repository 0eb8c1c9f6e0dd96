namespace Grimlet.Game;

/// <summary>The tips that several of the fight's panels share.</summary>
internal static class ResultTips
{
    public const int TipVideoUnfinished = 3040;
    public const int TipTimes = 10178;
}
