namespace Grimlet.Game;

/// <summary>Days played in a row.</summary>
public sealed class ContinuousLoginFilter : RisingFilter
{
    public override double GetDefault(float[] condition) => Misc.GetContinousLoginDayNum();
}
