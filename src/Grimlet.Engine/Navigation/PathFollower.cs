namespace Grimlet.Engine;

/// <summary>
/// Walks its node to a <see cref="Destination"/> round obstacles and other followers, by the velocity of its <see cref="Body"/> when
/// it has one. It asks for a new path every <see cref="RepathSeconds"/>, and stands until the first has come.
/// </summary>
public sealed class PathFollower : Component
{
    /// <summary>Nearer to a corner than this, the follower goes on to the next even when it cannot see it.</summary>
    private const float AtCorner = 0.25f;

    private readonly List<Vector2> _path = [];
    private Body? _body;
    private int _corner;
    private double _nextSearch;

    /// <summary>Raised with each new path, whose first point is the walkable place nearest to the follower.</summary>
    public event Action<IReadOnlyList<Vector2>>? PathFound;

    /// <summary>Units a second; 0 stands still.</summary>
    [Tunable]
    public float MaxSpeed { get; set; } = 1;

    /// <summary>The most that the velocity changes in a second, as a multiple of the speed.</summary>
    [Tunable]
    public float Agility { get; set; } = 10;

    /// <summary>Whether the node's +y is turned the way it walks.</summary>
    [Tunable]
    public bool Turns { get; set; } = true;

    /// <summary>Degrees a second.</summary>
    [Tunable]
    public float TurnSpeed { get; set; } = 360;

    /// <summary>It stops this near to the destination.</summary>
    [Tunable]
    public float StopDistance { get; set; }

    /// <summary>It heads for the next corner from this near to the present one, when the way is clear.</summary>
    [Tunable]
    public float CornerDistance { get; set; } = 1;

    /// <summary>Time between path requests.</summary>
    [Tunable]
    public float RepathSeconds { get; set; } = 0.5f;

    /// <summary>The room that other followers leave it.</summary>
    [Tunable]
    public float Radius { get; set; } = 0.5f;

    /// <summary>How many of the nearest followers it steps aside for; with 0 it neither avoids nor is avoided.</summary>
    [Tunable]
    public int AvoidNeighbours { get; set; } = 2;

    /// <summary>How far ahead it looks for meetings with them.</summary>
    [Tunable]
    public float AvoidSeconds { get; set; } = 0.4f;

    /// <summary>
    /// Without this it makes at most one physics step's move a frame, so below 50 frames a second it is slower than its speed.
    /// </summary>
    [Tunable]
    public bool MovesEveryStep { get; set; }

    /// <summary>Where to go; none stands still.</summary>
    public Vector2? Destination { get; set; }

    /// <summary>Whether a path request is still unanswered.</summary>
    public bool IsSearching { get; private set; }

    /// <summary>The velocity it walks at; set it to start a follower on the move.</summary>
    public Vector2 Velocity { get; set; }

    private NavigationSystem Navigation => field ??= World.Get<NavigationSystem>();

    /// <summary>The one move of a frame is spread over the whole frame, which looks even where moving in fits would judder.</summary>
    private float Pace => MovesEveryStep ? 1 : Math.Min(1, Time.FixedDelta / (Time.UnscaledDelta * Time.Scale));

    /// <summary>Sets the destination and asks for a path to it now.</summary>
    public void GoTo(Vector2 destination)
    {
        Destination = destination;
        _nextSearch = Time.ElapsedExact + RepathSeconds;
        if (!IsSearching)
        {
            IsSearching = true;
            Navigation.Request(this);
        }
    }

    /// <summary>Finds the requested path; false when the frame's budget ran out first.</summary>
    internal bool TryAnswer(PathFinder finder, ref int budget)
    {
        if (!IsRunning || Destination is not { } destination)
        {
            IsSearching = false;
            return true;
        }

        if (!finder.TryFind(Node.Position.XY(), destination, _path, ref budget))
            return false;

        IsSearching = false;
        _corner = 1;
        PathFound?.Invoke(_path);
        return true;
    }

    protected override void OnEnable()
    {
        _body = Node.Get<Body>();
        _nextSearch = 0;
        Navigation.Crowd.Join(this);
    }

    protected override void OnDisable()
    {
        Navigation.Crowd.Leave(this);
        _path.Clear();
        Velocity = Vector2.Zero;
        _body?.Velocity = Vector2.Zero;
    }

    protected override void OnFixedStep()
    {
        var place = Node.Position.XY();
        var wanted = WantedVelocity(place);
        if (wanted != Vector2.Zero && AvoidNeighbours > 0)
            wanted = Navigation.Crowd.Steer(this, place, wanted);

        var change = wanted - Velocity;
        float most = Agility * MaxSpeed * Time.FixedDelta;
        Velocity = wanted == Vector2.Zero || change.Length() <= most ? wanted : Velocity + change.Normalized() * most;
        _body?.Velocity = Velocity * Pace;
    }

    protected override void OnUpdate()
    {
        if (Destination is { } destination && !IsSearching && Time.ElapsedExact >= _nextSearch)
            GoTo(destination);

        if (Velocity == Vector2.Zero)
            return;

        if (_body is not { IsRunning: true })
            Node.Position += (Velocity * Pace * Time.Delta).WithZ();

        if (Turns)
            Node.Angle = Maths.TurnTowards(Node.Angle, Velocity.Angle() - 90, TurnSpeed * Time.Delta);
    }

    private Vector2 WantedVelocity(Vector2 place)
    {
        if (MaxSpeed <= 0 || Destination is not { } destination || Vector2.Distance(place, destination) <= StopDistance)
            return Vector2.Zero;

        if (_path.Count == 0)
            return Velocity;

        while (_corner < _path.Count - 1 && CanPassCorner(place))
            _corner++;

        // A goal that has moved a little, or stands closer to a wall than paths go, is walked to directly.
        bool lastLeg = _corner == _path.Count - 1;
        var offset = (lastLeg && Vector2.Distance(_path[^1], destination) < CornerDistance ? destination : _path[_corner]) - place;
        float arriving = lastLeg ? offset.Length() / (3 * Time.FixedDelta) : MaxSpeed;
        return offset.Length() < 0.01f ? Vector2.Zero : offset.Normalized() * Math.Min(MaxSpeed, arriving);
    }

    private bool CanPassCorner(Vector2 place)
    {
        float distance = Vector2.Distance(place, _path[_corner]);

        // A wide follower cannot get right up to a corner that hugs a wall.
        return distance < Math.Max(AtCorner, Radius * Node.Scale.X)
            || (distance < CornerDistance && Navigation.IsClear(place, _path[_corner + 1]));
    }
}
