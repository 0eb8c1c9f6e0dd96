namespace Grimlet.Game;

/// <summary>The animation states that every monster's model answers to.</summary>
public static class MonsterAnim
{
    public const string Run = "run";
    public const string Idle = "idle";
    public const string Wait = "wait";
    public const string Show = "show";
    public const string Death = "death";
    public const string Skill01 = "skill01";
    public const string Skill02 = "skill02";
    public const string Skill03 = "skill03";

    /// <summary>The parameter that steers a one-shot clip: 1 plays it, 0 holds it, -1 plays it backwards.</summary>
    public const string SpeedSymbol = "SpeedSymbol";
}
