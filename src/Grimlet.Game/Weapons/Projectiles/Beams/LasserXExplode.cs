namespace Grimlet.Game;

/// <summary>The explosion of the cutting laser's surge.</summary>
public sealed class LasserXExplode : AreaBullet;
