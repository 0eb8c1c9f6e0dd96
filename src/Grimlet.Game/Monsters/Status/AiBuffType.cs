namespace Grimlet.Game;

/// <summary>The kinds of status effect that a monster can carry, one of each at a time.</summary>
public enum AiBuffType
{
    None = 0,
    FireBuff = 1,
    MoveSpeed = 2,
    FrozenA = 3,
    FrozenB = 4,
    Dizzy = 5,
    FireBuffB = 6,
    FireBuffC = 7,

    /// <summary>Has no effect behind it.</summary>
    FireBuffD = 8,

    FrozenC = 9,
    PatrotInjury = 10,
    FrozenD = 11,
    MoveSpeedB = 12,
    WinterFireBuff = 13,
}
