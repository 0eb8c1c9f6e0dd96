namespace Grimlet.Game;

/// <summary>What starts a wave: the first number of its trigMode.</summary>
public enum TriggerType
{
    TriggerByTime = 1,
    TriggerByWaveEnd,
    TriggerByActiveProps,
    TriggerByCollider,
    TriggerByTaskModeBegin,
    TriggerByTaskModeEnd,
    TriggerByTaskModeCountDown,
}

/// <summary>How a wave's kinds and counts are read.</summary>
public enum RandomType
{
    /// <summary>A count for each kind.</summary>
    RandCreateInfo,

    /// <summary>One count; each monster is of a kind drawn for it.</summary>
    RandMonster,

    /// <summary>Fewer counts than kinds; each count goes to another drawn kind.</summary>
    RandType,
}

/// <summary>Where a wave's monsters appear.</summary>
public enum BornNodeType
{
    /// <summary>At named points of the level.</summary>
    Scene = 1,

    /// <summary>On a ring around the hero.</summary>
    MainRole,

    /// <summary>Anywhere in named boxes of the level.</summary>
    Area,
}
