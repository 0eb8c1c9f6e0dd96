namespace Grimlet.Game;

// The kinds that differ from their base only in what their templates give them.

/// <summary>The rank and file.</summary>
public sealed class NormalMonster : SkillMonster;

/// <summary>The Spitter.</summary>
public sealed class Monster2001 : VenomMonster;

/// <summary>The Lobber.</summary>
public sealed class Monster2002 : SkillMonster;

/// <summary>The Pouncer.</summary>
public sealed class Monster2003 : SkillMonster;

/// <summary>The Brute.</summary>
public sealed class Monster2004 : SkillMonster;

/// <summary>The Longarm.</summary>
public sealed class Monster2005 : SkillMonster;

/// <summary>The Licker.</summary>
public sealed class Monster2006 : SkillMonster;

/// <summary>The oozes.</summary>
public sealed class Monster2007 : FissionMonster;

/// <summary>The Burrower.</summary>
public sealed class Monster2012 : SkillMonster;

/// <summary>The Rammer.</summary>
public sealed class Monster2013 : SkillMonster;

/// <summary>The Bulwark.</summary>
public sealed class Monster2016 : SkillMonster;

/// <summary>The Broodmother.</summary>
public sealed class Monster2017 : FissionMonster;

/// <summary>The Mender.</summary>
public sealed class Monster2018 : SkillMonster;

/// <summary>The Gunslinger.</summary>
public sealed class Monster2020 : SkillMonster;

/// <summary>The Drummer.</summary>
public sealed class Monster2021 : SkillMonster;

/// <summary>The Frostling.</summary>
public sealed class Monster2023 : SkillMonster;

/// <summary>The Hive.</summary>
public sealed class Monster2024 : FissionMonster;

/// <summary>The Deadeye.</summary>
public sealed class Monster2025 : SkillMonster;

/// <summary>The Torcher.</summary>
public sealed class Monster2026 : SkillMonster;

/// <summary>The Angler.</summary>
public sealed class Monster2027 : SkillMonster;

/// <summary>The Slicer.</summary>
public sealed class Monster2028 : SkillMonster;

/// <summary>The boss Gridlock.</summary>
public sealed class Monster3001 : SkillMonster;

/// <summary>The boss Widow.</summary>
public sealed class Monster3003 : SkillMonster;

/// <summary>The boss Railworm.</summary>
public sealed class Monster3006 : SkillMonster;

/// <summary>The boss Stingtail.</summary>
public sealed class Monster3007 : VenomMonster;

/// <summary>The boss called the Marshal.</summary>
public sealed class Monster3009 : SkillMonster;
