namespace Grimlet.Game;

/// <summary>The achievement steps that give a costume or a building, by task id. A step's chain is its id divided by 100.</summary>
public enum SpecialAchievement
{
    ACHIEVEMENT_CLOTH = 1001,
    ACHIEVEMENT_SLIDER = 1101,
    ACHIEVEMENT_MOVIE = 1102,
    ACHIEVEMENT_ROBORTARM = 1103,
}
