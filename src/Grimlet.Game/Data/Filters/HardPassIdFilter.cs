/*
 * Derives the count from the hard pass id's remainder by LineSize: remainder 8 means 7 cleared, or
 * 8 once the last is won.
 */
namespace Grimlet.Game;

/// <summary>Hard passes cleared.</summary>
public sealed class HardPassIdFilter : RisingFilter
{
    private const int TipHardLevel = 129094;

    public override double GetDefault(float[] condition) =>
        Passes.GetCurHardPassId() % PassMgr.LineSize - (Passes.GetHasPassedHardMaxPass() ? 0 : 1);

    public override string GetUnfinishTips(float[] condition) => Tip.Text(TipHardLevel, condition[1]);
}
