namespace Grimlet.Game;

/// <summary>The tips that screens all over the game share.</summary>
public static class CommonTips
{
    public const int TipCannotPay = 1002;

    /// <summary>Takes the name of what is lacking.</summary>
    public const int TipShortOf = 1008;

    public const int TipDoneForToday = 3044;

    public const int TipMail = 129036;

    /// <summary>The caption of a button that pays several times over. Takes the factor.</summary>
    public const int TipClaimTimes = 5854;

    /// <summary>A multiplication sign and a number.</summary>
    public const int TipTimes = 10178;
}
