namespace Grimlet.Game;

/// <summary>More bullets side by side, each weaker.</summary>
public sealed class Gem901() : VolleyGem(BuffType.MGFireCountTimes);

/// <summary>More lines in the fan, each weaker.</summary>
public sealed class Gem902() : VolleyGem(BuffType.ScatteFireCurveInc);

/// <summary>Attack.</summary>
public sealed class Gem903() : BuffGem(BuffType.LasserIncAtk);

/// <summary>Fire speed.</summary>
public sealed class Gem904() : BuffGem(BuffType.CrossbowFireSpeedInc);

/// <summary>Move speed.</summary>
public sealed class Gem905() : BuffGem(BuffType.TornadoIncSpeed);

/// <summary>The chance to dodge.</summary>
public sealed class Gem906() : BuffGem(BuffType.BounceIncDodge);

/// <summary>The chance of a critical hit.</summary>
public sealed class Gem907() : BuffGem(BuffType.RpgIncCrit);

/// <summary>The damage of a critical hit.</summary>
public sealed class Gem908() : BuffGem(BuffType.ShotIncCritDamage);

/// <summary>Drops the first kind of support turret.</summary>
public sealed class Gem909() : TurretGem("Prefabs/Support/S_FireTurret", Rng.Range(0, 3));

/// <summary>Drops the second kind of support turret.</summary>
public sealed class Gem910() : TurretGem("Prefabs/Support/S_Turret005", Rng.Range(0f, 3f));

/// <summary>Drops the third kind of support turret.</summary>
public sealed class Gem911() : TurretGem("Prefabs/Support/S_Turret003", Rng.Range(0f, 3f));

/// <summary>Drops the fourth kind of support turret.</summary>
public sealed class Gem912() : TurretGem("Prefabs/Support/S_Turret006", Rng.Range(0f, 3f));

/// <summary>The length of buffs that are picked up.</summary>
public sealed class Gem913() : BuffGem(BuffType.BubbleIncPropBuffTime);

/// <summary>The chance of an instant kill.</summary>
public sealed class Gem914() : BuffGem(BuffType.AwpKillBRateInc, divisor: 1);

/// <summary>Critical hits freeze.</summary>
public sealed class Gem915() : BuffGem(BuffType.IceCrossbowCritFrozen, divisor: 1);

/// <summary>Hits slow monsters: for the first number's seconds, by the second in percent.</summary>
public sealed class Gem916() : BuffGem(BuffType.EleCrossbowReduceMoveSpeed)
{
    protected override (float First, float Second) Values => (Params[1] / -100, Params[0]);
}

/// <summary>The length of burning.</summary>
public sealed class Gem917() : BuffGem(BuffType.FireCrossbowIncFireBuffTime);

/// <summary>The damage of burning.</summary>
public sealed class Gem918() : BuffGem(BuffType.BoomCrossbowIncFireDamage);

/// <summary>The damage to bosses.</summary>
public sealed class Gem919() : BuffGem(BuffType.PatriotBossDamageInc);
