namespace Grimlet.Game;

/// <summary>The fight's time is within a range.</summary>
public sealed class AIBornTimeToWorld : AIBaseCondition
{
    /// <summary>The earliest time in seconds.</summary>
    [Tunable] public float MinTime;

    /// <summary>The latest time.</summary>
    [Tunable] public float MaxTime;

    public override bool CheckOK() => Arena.Scene?.GetCurTime() is { } time && time >= MinTime && time <= MaxTime;
}
