namespace Grimlet.Game;

/// <summary>A mine whose blast is an <see cref="EleMineExplode"/>.</summary>
public sealed class EleMineBullet : BaseMine;
