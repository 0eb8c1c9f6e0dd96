namespace Grimlet.Game;

/// <summary>How far an objective has come.</summary>
public enum TaskState
{
    Wait,
    Begin,
    Ended,
}

/// <summary>The icon that the HUD shows for an objective and on its guide arrow.</summary>
public enum FightTaskUiType
{
    Empty,
    KillApointMonster,
    ArrivePoint,
    ActiveTurret,
    CollectProp,
    ArriveHelicopter,
    CountDownGuardCrystalMode,
    KillMonstersGuardCrystal,
}
