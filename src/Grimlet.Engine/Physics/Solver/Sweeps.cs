namespace Grimlet.Engine;

/// <summary>
/// Decides which solids the library looks for along a body's step and not only at its end. Each such meeting makes it search all contacts
/// again, so a crowd that leans on a wall would cost the square of its size: only the solids near a body that needs it are swept.
/// </summary>
internal sealed class Sweeps(ColliderTree tree, LayerMatrix matrix)
{
    /// <summary>How far a body may be pushed in a step, on top of its own move.</summary>
    private const float Push = 1f;

    private readonly List<Collider> _nearby = [];
    private readonly List<Solid> _swept = [];

    public void Clear()
    {
        _swept.ForEach(static solid => solid.IsSwept = false);
        _swept.Clear();
    }

    /// <summary>Sweeps whatever could stop the collider within so long a move.</summary>
    public void AddAround(Collider mover, float distance)
    {
        var reach = new Vector2(distance + Push);
        tree.Near(mover.Footprint.Min - reach, mover.Footprint.Max + reach, matrix.BlockedBy(mover.Node.Layer), _nearby);
        foreach (Collider other in _nearby)
        {
            if (other.Solid is { } solid)
            {
                solid.IsSwept = true;
                _swept.Add(solid);
            }
        }
    }
}
