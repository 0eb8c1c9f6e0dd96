namespace Grimlet.Engine;

/// <summary>
/// Decides which solids the library looks for along a body's step and not only at its end. Each such meeting makes it search all contacts
/// again, so a crowd that leans on a wall would cost the square of its size: only the solids near a body that needs it are swept.
/// </summary>
internal sealed class Sweeps(ColliderTree tree, LayerMatrix matrix)
{
    private readonly List<Collider> _nearby = [];
    private readonly List<Solid> _swept = [];

    /// <summary>Whether anything is swept; if not, the library need not look through its contacts for it.</summary>
    public bool Any => _swept.Count > 0;

    public void Clear()
    {
        _swept.ForEach(static solid => solid.IsSwept = false);
        _swept.Clear();
    }

    /// <summary>Sweeps whatever could stop the collider within so long a move.</summary>
    public void AddAround(Collider mover, float distance)
    {
        var reach = new Vector2(distance);
        var own = mover.Footprint;
        float ownRadius = own.IsCircle ? own.Radius : Vector2.Distance(own.Centre, own.Max);
        tree.Near(own.Min - reach, own.Max + reach, matrix.BlockedBy(mover.Node.Layer), _nearby);
        foreach (var other in _nearby)
        {
            // The library never sweeps two dynamic bodies against each other.
            if (other is { Solid: { } solid, Body: null or { Frozen: true } or { Type: not BodyType.Dynamic } }
                && other.Footprint.DistanceTo(own.Centre) <= ownRadius + distance)
            {
                solid.IsSwept = true;
                _swept.Add(solid);
            }
        }

        _nearby.Clear();
    }
}
