namespace Grimlet.Game;

/// <summary>The layout of a volley: lines spread about the aim, each of several bullets side by side. Places count line by line.</summary>
public readonly record struct Fan(int Count, int Curves, float Gap, float AngleStep)
{
    public int Size => Count > 0 && Curves > 0 ? Count * Curves : 0;

    public float AngleOf(int place) => Projectile.Spread(place / Count, Curves, AngleStep);

    public float OffsetOf(int place) => Projectile.Spread(place % Count, Count, Gap);
}
