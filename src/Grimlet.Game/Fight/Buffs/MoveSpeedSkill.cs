namespace Grimlet.Game;

/// <summary>Speeds the hero up at the health line.</summary>
public sealed class MoveSpeedSkill : HealthLineSkill
{
    /// <summary>Whether the speed goes again when the health leaves the line.</summary>
    [Tunable] public bool NeedRemove;

    /// <summary>The share of speed gained.</summary>
    [Tunable] public float BuffVal = 0.5f;

    /// <summary>Seconds that it lasts.</summary>
    [Tunable] public float BuffTime = 1000;

    public MoveSpeedSkill() => TriggerTimes = 9999999;

    protected override void OnLineReached() => Buffs.AddBuff(BuffType.MoveSpeedSkill, BuffTime, BuffVal);

    protected override void OnAwayFromLine()
    {
        if (NeedRemove)
            Buffs.RemoveBuff(BuffType.MoveSpeedSkill);
    }
}
