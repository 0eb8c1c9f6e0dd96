/*
 * Compares the total of days played with the target and words the shorter tips by that target.
 */
namespace Grimlet.Game;

/// <summary>Days played in all. The second day is called tomorrow.</summary>
public sealed class SumLoginDayFilter : RisingFilter
{
    /// <summary>
    /// Compared with the target day, not with the days left: a target of 3 gets the ordinary text
    /// even on day two.
    /// </summary>
    private const int Tomorrow = 2;
    private const int TipFull = 3023;
    private const int TipTiny = 3049;
    private const int TipMiddle = 3062;
    private const int TipLeft = 3064;
    private const int TipTinyTomorrow = 3065;
    private const int TipMiddleTomorrow = 3066;

    public override double GetDefault(float[] condition) => Misc.GetSumLoginDayNum();

    public override string GetUnfinishTips(float[] condition) => Tip.Text(TipFull, condition[1]);

    /// <summary>
    /// Target 2 picks text 3065, any other target 3049. The full text has no such variant.
    /// </summary>
    public override string GetTinyUnfinishTips(float[] condition) =>
        Tip.Text(condition[1] == Tomorrow ? TipTinyTomorrow : TipTiny, condition[1]);

    public override string GetMiddleUnfinishTips(float[] condition) =>
        Tip.Text(condition[1] == Tomorrow ? TipMiddleTomorrow : TipMiddle, condition[1]);

    /// <summary>"Tomorrow" says it all.</summary>
    public override string GetLeftTips(float[] condition) =>
        condition[1] == Tomorrow ? "" : Tip.Text(TipLeft, condition[1] - GetDefault(condition));
}
