namespace Grimlet.Engine;

/// <summary>Answers path requests in turn, a bounded amount each frame, on a grid that follows the scene's static colliders.</summary>
public sealed class NavigationSystem : WorldSystem
{
    private const int CellsPerFrame = 12_000;

    /// <summary>What a request costs besides the cells it searches.</summary>
    private const int CellsPerRequest = 100;

    /// <summary>An obstacle that keeps moving causes no more than one bake in this time.</summary>
    private const float SecondsBetweenBakes = 1;

    private readonly Queue<(PathFollower Follower, int Frame)> _requests = new();
    private PathFinder? _finder;
    private int _bakedVersion;
    private double _bakedAt;

    internal Crowd Crowd { get; } = new();

    private PathFinder Finder
    {
        get
        {
            var physics = World.Get<PhysicsSystem>();
            physics.CatchUp();
            if (_finder is null || (physics.Obstacles.Version != _bakedVersion && Time.ElapsedExact >= _bakedAt + SecondsBetweenBakes))
            {
                _finder = new PathFinder(new NavGrid(physics.Obstacles.Footprints()));
                _bakedVersion = physics.Obstacles.Version;
                _bakedAt = Time.ElapsedExact;
            }

            return _finder;
        }
    }

    public bool IsWalkable(Vector2 point) => Finder.Grid.IsOpen(point);

    /// <summary>The point itself when it can be walked, else the nearest that can.</summary>
    public Vector2 NearestWalkable(Vector2 point) => Finder.Grid.NearestOpen(point);

    /// <summary>The nearest point to the goal that a walker can get to from where he is.</summary>
    public Vector2 NearestReachable(Vector2 goal, Vector2 from) => Finder.Grid.NearestReachable(goal, NearestWalkable(from));

    /// <summary>Whether a walker can go straight from one point to the other.</summary>
    public bool IsClear(Vector2 from, Vector2 to) => Finder.Grid.IsClear(from, to);

    /// <summary>Whether a walker can get from one point to the other. One that is wedged between obstacles cannot.</summary>
    public bool HasWay(Vector2 from, Vector2 to)
    {
        var start = NearestWalkable(from);
        return Finder.Grid.AreJoined(start, NearestWalkable(to))
            && !Physics.Raycast(from, start - from, Vector2.Distance(from, start), World.Get<PhysicsSystem>().Matrix.ObstacleMask, out _);
    }

    internal void Request(PathFollower follower) => _requests.Enqueue((follower, Time.Frame));

    protected internal override void OnUpdate()
    {
        int budget = CellsPerFrame;
        while (budget > 0 && _requests.TryPeek(out var request)
            && request.Frame < Time.Frame && request.Follower.TryAnswer(Finder, ref budget))
        {
            _requests.Dequeue();
            budget -= CellsPerRequest;
        }
    }
}
