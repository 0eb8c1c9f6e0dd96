namespace Grimlet.Game;

/// <summary>More gold for each coin.</summary>
public sealed class PlayerSkillGold : PlayerSkill;

/// <summary>Buffs last longer.</summary>
public sealed class PlayerSkillBuffTime : PlayerSkill;

/// <summary>More damage to monsters that are not bosses.</summary>
public sealed class PlayerSkillNonBossHarm : PlayerSkill;

/// <summary>More damage to bosses.</summary>
public sealed class PlayerSkillBossHarm : PlayerSkill;

/// <summary>More camp resources drop.</summary>
public sealed class PlayerSkillSource : PlayerSkill;

/// <summary>More step-up chips drop.</summary>
public sealed class PlayerSkillStepSource : PlayerSkill;

/// <summary>More attack for guns and pets.</summary>
public sealed class PlayerSkillAtk : PlayerSkill;
