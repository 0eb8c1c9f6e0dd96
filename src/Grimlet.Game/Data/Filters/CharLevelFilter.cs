/*
 * Feeds the current level to RisingFilter, so a new quest starts at the level the player already
 * has.
 */
namespace Grimlet.Game;

/// <summary>The player's level.</summary>
public sealed class CharLevelFilter : RisingFilter
{
    private const int TipReachLevel = 3021;

    public override double GetDefault(float[] condition) => Managers.GetBaseAttrMgr().GetLevel();

    public override string GetUnfinishTips(float[] condition) => Tip.Text(TipReachLevel, condition[1]);
}
