namespace Grimlet.Game;

/// <summary>Normal passes entered, won or not.</summary>
public sealed class TryPassIdFilter : RisingFilter
{
    public override double GetDefault(float[] condition)
    {
        var passes = Passes;
        return passes.GetCurEnterTimes() != 0 ? passes.GetPassSerial() : passes.GetPassSerial() - 1;
    }

    public override string GetUnfinishTips(float[] condition) => Tip.Text(PassIdFilter.TipClearPass, condition[1]);
}
