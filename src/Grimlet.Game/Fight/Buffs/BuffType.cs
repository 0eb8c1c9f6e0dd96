namespace Grimlet.Game;

/// <summary>The ids of the hero's buffs. Tables name them by their text.</summary>
public enum BuffType
{
    // From pickups, the shop, skills and pets. An X form stacks with itself; the plain form keeps its strongest value.
    ShieldBuff,
    FireSpeed,
    FireSpeedX,
    FireCountTimes,
    FireCountTimesX,
    FireCurveInc,
    FireCurveIncX,
    Atk,
    AtkX,
    MoveSpeed,
    MoveSpeedX,
    PlayerEnergy,
    NaNoboostBuff,
    CritBuff,
    CritBuffX,
    DodgeBuff,
    DodgeBuffX,
    OneKillBuff,
    MaxHpBuff,
    FireSpeedTornado,
    MoveSpeedSkill,
    LuckCatAddGold,
    WindLordMoveSpeed,
    NaNoboostBuff4PlayerSkill,

    // Bought at the camp. These are values, read once for each fight.
    buff_atkNpc = 1001,
    buff_atk,
    buff_fireSpeed,
    buff_Beheading,
    buff_second,
    buff_robot,
    buff_seckill,
    buff_critBoom,
    buff_critIgnition,

    // Chosen at the start of a fight.
    fightBuff_atk = 1010,
    fightBuff_boss,
    fightBuff_firePower,
    fightBuff_deceleration,
    fightBuff_goldDrop,
    fightBuff_vexDrop,

    // From the gems in the main gun.
    MGFireCountTimes = 2001,
    ScatteFireCurveInc,
    CrossbowFireSpeedInc,
    LasserIncAtk,
    RpgIncCrit,
    ShotIncCritDamage,
    FireCrossbowIncFireBuffTime,
    BoomCrossbowIncFireDamage,
    PatriotBossDamageInc,
    AwpKillBRateInc,
    IceCrossbowCritFrozen,
    EleCrossbowReduceMoveSpeed,
    BounceIncDodge,
    BubbleIncPropBuffTime,
    TornadoIncSpeed,
}
