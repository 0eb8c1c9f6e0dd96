namespace Grimlet.Game;

/// <summary>A plain mine, or a mushroom with a cloud of venom.</summary>
public sealed class MineBullet : BaseMine;
