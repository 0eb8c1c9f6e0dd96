/*
 * Turns total experience into the part gained within one level, using the thresholds in the hero
 * table.
 */
namespace Grimlet.Game;

/// <summary>How far the player has come within a level.</summary>
public readonly record struct LevelProgress(int Level, double Gained, double Span)
{
    public static LevelProgress Current => Of(Managers.GetBaseAttrMgr().GetExp(), Managers.GetBaseAttrMgr().GetLevel());

    public float Share => Span > 0 ? (float)Math.Clamp(Gained / Span, 0, 1) : 1f;

    /// <summary>
    /// With thresholds of 100 for level 1 and 250 for level 2, 160 experience at level 2 gives 60
    /// of 150, a Share of 0.4.
    /// </summary>
    public static LevelProgress Of(double exp, int level)
    {
        double start = level <= 1 ? 0 : Tables.HeroDataConfig[level - 1].expRequire;
        return new LevelProgress(level, exp - start, Tables.HeroDataConfig[level].expRequire - start);
    }
}
