namespace Grimlet.Game;

/// <summary>The blast of the salvation pet's bullets.</summary>
public sealed class SalvationSkill3BulletExplode : Blast;
