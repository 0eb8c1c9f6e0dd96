/*
 * Counts the current pass as soon as it has been entered: serial 5 gives 5, or 4 before the first
 * try.
 */
namespace Grimlet.Game;

/// <summary>Normal passes entered, won or not.</summary>
public sealed class TryPassIdFilter : RisingFilter
{
    public override double GetDefault(float[] condition) =>
        Passes.GetCurEnterTimes() != 0 ? Passes.GetPassSerial() : Passes.GetPassSerial() - 1;

    public override string GetUnfinishTips(float[] condition) => Tip.Text(PassIdFilter.TipClearPass, condition[1]);
}
