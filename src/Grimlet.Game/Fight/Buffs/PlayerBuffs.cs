namespace Grimlet.Game;

/// <summary>Faster fire.</summary>
public sealed class FireSpeedBuff : StrongestBuff;

/// <summary>Faster fire, stacking.</summary>
public sealed class FireSpeedXBuff : StackingBuff;

/// <summary>More bullets side by side.</summary>
public sealed class FireCountTimesBuff : StrongestBuff;

/// <summary>More bullets side by side, stacking.</summary>
public sealed class FireCountTimesXBuff : StackingBuff;

/// <summary>More lines in the fan.</summary>
public sealed class FireCurveInc : StrongestBuff;

/// <summary>More lines in the fan, stacking.</summary>
public sealed class FireCurveIncX : StackingBuff;

/// <summary>More attack.</summary>
public sealed class FireAtk : StrongestBuff;

/// <summary>More attack, stacking.</summary>
public sealed class FireAtkX : StackingBuff;

/// <summary>More move speed, or with a negative value less.</summary>
public sealed class MoveSpeedBuff : StrongestBuff;

/// <summary>More move speed, stacking.</summary>
public sealed class MoveSpeedXBuff : StackingBuff;

/// <summary>Move speed from <see cref="MoveSpeedSkill"/>.</summary>
public sealed class MoveSpeedSkillBuff : StackingBuff;

/// <summary>Move speed from the wind lord pet.</summary>
public sealed class WindLordMoveSpeed : StackingBuff;

/// <summary>Move speed, fire speed and attack at once: the nano boost pickup and the frenzy skill.</summary>
public sealed class NaNoboostBuff : StrongestBuff;

/// <summary>A share of extra gold.</summary>
public sealed class LuckCatAddGoldBuff : BaseBuff;

/// <summary>More attack for the whole fight.</summary>
public sealed class FightBuffAtkBuff : BaseBuff;

/// <summary>The share of its health below which a boss is executed.</summary>
public sealed class FightBuffBossBuff : BaseBuff;

/// <summary>More bullets side by side for the whole fight.</summary>
public sealed class FightBuffFirePowerBuff : BaseBuff;

/// <summary>Hits slow monsters by a negative share, for the second value's seconds.</summary>
public sealed class FightBuffDeceleration : BaseBuff;
