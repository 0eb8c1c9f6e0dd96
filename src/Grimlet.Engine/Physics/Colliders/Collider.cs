using nkast.Aether.Physics2D.Collision;

namespace Grimlet.Engine;

/// <summary>
/// An area on the ground that follows its node's world position, rotation and scale. It is solid or a trigger, and belongs to the
/// nearest <see cref="Engine.Body"/> at or above its node; without one it is static. Its node's layer says what it meets.
/// </summary>
public abstract class Collider : PhysicsPart
{
    private float _solidRadius;

    /// <summary>A trigger reports what overlaps it and stops nothing.</summary>
    [Tunable]
    public bool IsTrigger { get; set => Change(ref field, value); }

    /// <summary>The shape's centre in the node's own space.</summary>
    [Tunable]
    public Vector2 Offset { get; set => Change(ref field, value); }

    /// <summary>How far it reaches up from its node; only <see cref="Physics.Pick"/> looks at this.</summary>
    [Tunable]
    public float Height { get; set; } = 2;

    /// <summary>The body it belonged to at the last step or query.</summary>
    public Body? Body { get; private set; }

    internal Solid? Solid { get; private set; }

    internal Footprint Footprint { get; } = new();

    /// <summary>Counts up each time any collider comes into play; 0 while this one is out of it.</summary>
    internal int Ticket { get; set; }

    /// <summary>The layer in whose tree it has its <see cref="Proxy"/>.</summary>
    internal int TreeLayer { get; set; }

    internal int Proxy { get; set; }

    /// <summary>The box by which the tree knows it: its footprint's and some leeway.</summary>
    internal AABB Room { get; set; }

    /// <summary>For a trigger, what it may touch without leaving its <see cref="Room"/>.</summary>
    internal List<Collider> Neighbours => field ??= [];

    /// <summary>The state of the trees when <see cref="Neighbours"/> was filled, or 0.</summary>
    internal int NeighboursAsOf { get; set; }

    internal bool ListedAsTrigger { get; set; }

    internal bool IsObstacle { get; set; }

    internal bool InPlay => Ticket != 0;

    /// <summary>Whether it is a circle round its body's own origin, which no turn of the body changes.</summary>
    internal bool IsCentredCircle => this is CircleCollider && Offset == Vector2.Zero && Body?.Node == Node;

    internal override void LeavePlay()
    {
        Simulation.Tree.Remove(this);
        Simulation.Obstacles.Update(this, isFixedSolid: false);
        Solid?.Remove();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Body?.Detach(this);
        Body = null;
    }

    private protected abstract void Outline(Footprint footprint, in Matrix4x4 toWorld);

    private protected override void Refresh(bool onlyMoved)
    {
        if (!onlyMoved)
        {
            FindBody();
            Body?.NoteReshaped();
        }

        Body?.RefreshIfStale();
        ref readonly var toWorld = ref Node.ToWorld;
        if (Body is { InPlay: false } || Physics.IsParked(toWorld.Translation.XY()))
        {
            LeavePlay();
            return;
        }

        (bool wasInPlay, var oldCentre) = (InPlay, Footprint.Centre);
        Outline(Footprint, toWorld);
        if (onlyMoved && wasInPlay && RidesAlong())
        {
            if (Footprint.Centre != oldCentre)
                Simulation.Tree.Place(this);

            return;
        }

        _solidRadius = Footprint.Radius;
        Simulation.Tree.Place(this);
        Simulation.Obstacles.Update(this, isFixedSolid: !IsTrigger && Body is null or { Type: BodyType.Static });
        if (IsTrigger)
        {
            Solid?.Remove();
            return;
        }

        Solid ??= new Solid(this, Simulation);
        Solid.Update();
    }

    /// <summary>Whether its body's move has taken care of all but its place in the tree.</summary>
    private bool RidesAlong() =>
        IsCentredCircle && !IsObstacle && Body!.Type != BodyType.Static && Math.Abs(Footprint.Radius - _solidRadius) < Solid.Tolerance;

    private void FindBody()
    {
        if (Body.IsAlive() && Body.Node == Node)
            return;

        var nearest = Node.GetInParents<Body>();
        if (nearest != Body)
        {
            Body?.Detach(this);
            Body = nearest;
            Body?.Attach(this);
        }
    }
}
