namespace Grimlet.Game;

/// <summary>More bullets side by side.</summary>
public sealed class MGFireCountTimesBuff : StrongestBuff;

/// <summary>More lines in the fan.</summary>
public sealed class ScatteFireCurveInc : StrongestBuff;

/// <summary>Faster fire.</summary>
public sealed class CrossbowFireSpeedBuff : StrongestBuff;

/// <summary>More attack.</summary>
public sealed class LasserFireAtkBuff : StrongestBuff;

/// <summary>More critical hits.</summary>
public sealed class RpgCritIncBuff : StrongestBuff;

/// <summary>Harder critical hits.</summary>
public sealed class ShotCritIncDamageBuff : StrongestBuff;

/// <summary>Monsters burn for longer.</summary>
public sealed class FireCrossbowIncFireBuffTimeBuff : StrongestBuff;

/// <summary>Monsters burn hotter.</summary>
public sealed class BoomCrossbowIncFireBuffDamageBuff : StrongestBuff;

/// <summary>More damage to bosses.</summary>
public sealed class PatriotBossDamageIncBuff : StrongestBuff;

/// <summary>A chance, in percent, to kill with the first hit.</summary>
public sealed class AwpKillBRateIncBuff : StrongestBuff;

/// <summary>Critical hits freeze for this many seconds.</summary>
public sealed class IceCrossbowCritFrozenBuff : StrongestBuff;

/// <summary>Hits slow monsters by a negative share, for the second value's seconds.</summary>
public sealed class EleCrossbowAtkReduceMoveSpeedBuff : StrongestBuff;

/// <summary>More dodges.</summary>
public sealed class BounceIncDodgeBuff : StrongestBuff;

/// <summary>Buffs from pickups last longer.</summary>
public sealed class BubbleIncPropBuffTimeBuff : StrongestBuff;

/// <summary>More move speed.</summary>
public sealed class TornadoIncSpeedBuff : StrongestBuff;
