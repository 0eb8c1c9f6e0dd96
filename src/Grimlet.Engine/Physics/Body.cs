namespace Grimlet.Engine;

/// <summary>What moves a <see cref="Body"/>.</summary>
public enum BodyType
{
    /// <summary>Its velocity moves it; it pushes and is pushed.</summary>
    Dynamic,

    /// <summary>Its velocity moves it; it pushes dynamic bodies and nothing stops it.</summary>
    Kinematic,

    /// <summary>It stays where it is put.</summary>
    Static,
}

/// <summary>
/// Moves its node over the ground by a velocity, and owns the colliders on that node and below it. Setting the node's position
/// teleports it. Physics never turns it. Disabling the body takes it and all its colliders out of the simulation.
/// </summary>
public sealed class Body : PhysicsPart
{
    private const float LongestSlowStep = 0.25f;

    /// <summary>How far a body may be pushed in a step, on top of its own move.</summary>
    private const float Push = 1f;

    private readonly List<Collider> _colliders = [];
    private Vector2 _position;
    private Vector2 _previous;
    private Vector2 _shown;
    private bool _isCheap;

    // Whether turning changes nothing that is solid. The library works much faster on a body that is not turned.
    private bool _isRound = true;

    /// <summary>Raised when one of the body's solid colliders bumps into another, for listeners that sit on other nodes.</summary>
    public event Action<Collider>? Collided;

    /// <summary>What moves the body. Making it static stops it.</summary>
    [Tunable]
    public BodyType Type
    {
        get;
        set
        {
            // Paths go round the colliders of static bodies only.
            if ((field == BodyType.Static) != (value == BodyType.Static))
                _colliders.ForEach(static collider => collider.MarkStale());

            Change(ref field, value);
            Velocity = value == BodyType.Static ? Vector2.Zero : Velocity;
        }
    }

    /// <summary>The heavier of two dynamic bodies gives way less.</summary>
    [Tunable]
    public float Mass { get; set => Change(ref field, value); } = 1;

    /// <summary>How quickly the velocity dies away: the share lost in a second, roughly.</summary>
    [Tunable]
    public float Drag { get; set; }

    /// <summary>
    /// Makes it cheap while it is too slow to skip a wall: walls stop it only at the end of a step, and its node follows it once a frame
    /// instead of after each step.
    /// </summary>
    [Tunable]
    public bool OneOfACrowd { get; set; }

    /// <summary>Units a second. A static body has none, and a value that is not a number counts as none.</summary>
    public Vector2 Velocity { get; set => field = Type != BodyType.Static && float.IsFinite(value.X + value.Y) ? value : default; }

    /// <summary>Holds the body where it is, whatever pushes it; its type and velocity are kept for afterwards.</summary>
    public bool Frozen { get; set => Change(ref field, value); }

    internal bool InPlay { get; private set; }

    internal SolidFrame Frame => field ??= new SolidFrame(Simulation.Solver);

    internal bool IsListenedTo => Collided is not null;

    internal void Attach(Collider collider) => _colliders.Add(collider);

    internal void Detach(Collider collider) => _colliders.Remove(collider);

    /// <summary>Solids are built in the frame's axes, so the frame has to take up its turn before the next of them is.</summary>
    internal void NoteReshaped() =>
        Change(ref _isRound, _colliders.TrueForAll(static collider => collider.IsTrigger || collider.IsCentredCircle));

    internal void RaiseCollided(Collider other) => Collided?.Invoke(other);

    internal void BeginStep(float seconds)
    {
        if (Drag > 0 && Type == BodyType.Dynamic)
            Velocity /= 1 + Drag * seconds;

        Frame.Velocity = Velocity;
        float distance = Velocity.Length() * seconds;
        _isCheap = OneOfACrowd && distance <= LongestSlowStep;
        if (_isCheap || Type != BodyType.Dynamic || !Frame.HasSolids)
            return;

        foreach (var collider in _colliders)
        {
            if (collider is { InPlay: true, IsTrigger: false })
                Simulation.Sweeps.AddAround(collider, distance + (OneOfACrowd ? LongestSlowStep : Push));
        }
    }

    internal void EndStep(float seconds)
    {
        _previous = _position;
        if (Frozen)
            return;

        if (Frame.HasSolids)
        {
            _position = Frame.Position;
            Velocity = Frame.Velocity;
        }
        else
        {
            _position += Velocity * seconds;
            Frame.Position = _position;
        }
    }

    /// <summary>Puts the node between the last two steps, so that it moves evenly whatever the frame rate.</summary>
    internal void Show(float share)
    {
        bool anotherStepFollows = share >= 1;
        if (anotherStepFollows && _isCheap)
            return;

        var place = _previous + (_position - _previous) * share;
        if (place != _shown)
        {
            Node.Position = new Vector3(place, Node.Position.Z);
            _shown = Node.Position.XY();
        }
    }

    internal override void LeavePlay()
    {
        if (!InPlay)
            return;

        InPlay = false;
        Simulation.Bodies.Remove(this);
        foreach (var collider in _colliders)
        {
            collider.LeavePlay();
            collider.MarkStale();
        }
    }

    protected override void OnCreate() => Node.GetAllInChildren<Collider>().ForEach(collider => collider.MarkStale());

    protected override void OnDestroy() => _colliders.ForEach(collider => collider.MarkStale());

    private protected override void Refresh(bool onlyMoved)
    {
        var place = Node.Position.XY();
        if (Physics.IsParked(place))
        {
            LeavePlay();
            return;
        }

        if (onlyMoved && InPlay && place == _shown && _isRound)
            return;

        if (place != _shown || !InPlay)
            _position = _previous = _shown = place;

        if (!InPlay)
        {
            InPlay = true;
            Simulation.Bodies.Add(this);
            _colliders.ForEach(collider => collider.MarkStale());
        }

        Frame.Configure(Frozen ? BodyType.Static : Type, Mass);
        Frame.MoveTo(_position, _isRound ? Matrix4x4.Identity : Node.ToWorld);
    }
}
