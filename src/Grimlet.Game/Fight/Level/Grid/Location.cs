namespace Grimlet.Game;

/// <summary>A cell on a route: <see cref="X"/> is its row and <see cref="Y"/> its column.</summary>
public sealed class Location
{
    public int X { get; init; }

    public int Y { get; init; }

    /// <summary>Steps from where the search began.</summary>
    public int G { get; set; }

    /// <summary>The estimated steps to where it ends.</summary>
    public int H { get; init; }

    public int F => G + H;

    /// <summary>The next cell of the route.</summary>
    public Location? Parent { get; set; }
}
