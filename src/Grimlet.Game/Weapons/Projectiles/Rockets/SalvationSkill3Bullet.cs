namespace Grimlet.Game;

/// <summary>The salvation pet's bursting bullet. Nobody gives it a chance of a head shot.</summary>
public sealed class SalvationSkill3Bullet : DeadByFutureBulletNew;
