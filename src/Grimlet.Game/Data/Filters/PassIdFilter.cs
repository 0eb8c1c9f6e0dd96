/*
 * Derives the passes cleared from the serial of the current one: at serial 5, 4 are cleared.
 */
namespace Grimlet.Game;

/// <summary>Normal passes cleared.</summary>
public sealed class PassIdFilter : RisingFilter
{
    /// <summary>
    /// Shared with TryPassIdFilter.
    /// </summary>
    internal const int TipClearPass = 3022;
    private const int TipTiny = 3048;
    private const int TipMiddle = 3061;
    private const int TipLeft = 3063;

    public override double GetDefault(float[] condition) => Passes.GetPassSerial() - 1;

    public override string GetUnfinishTips(float[] condition) => PassSerials.OfNormalLine(TipClearPass, condition[1]);

    public override string GetTinyUnfinishTips(float[] condition) => PassSerials.OfNormalLine(TipTiny, condition[1]);

    public override string GetMiddleUnfinishTips(float[] condition) => PassSerials.OfNormalLine(TipMiddle, condition[1]);

    /// <summary>
    /// A count, not a pass, so it skips PassSerials: target 10 with 4 cleared leaves 6.
    /// </summary>
    public override string GetLeftTips(float[] condition) => Tip.Text(TipLeft, condition[1] - GetDefault(condition));
}
