namespace Grimlet.Engine;

/// <summary>Lets path followers step aside for their nearest neighbours before they touch.</summary>
internal sealed class Crowd
{
    /// <summary>Neighbours are looked for this far; followers are sorted into squares of this size.</summary>
    private const float Sight = 2.5f;

    /// <summary>The quickest that a follower tries to make room, in seconds.</summary>
    private const float Reaction = 0.15f;

    private readonly List<PathFollower> _members = [];
    private readonly List<Walker> _walkers = [];
    private readonly Dictionary<(int X, int Y), int> _lastInSquare = [];
    private readonly List<(float DistanceSquared, int Index)> _nearest = [];
    private int _surveyedInFrame = -1;

    public void Join(PathFollower follower) => _members.Add(follower);

    public void Leave(PathFollower follower)
    {
        _members.Remove(follower);
        if (_members.Count == 0)
        {
            // The last survey would keep a scene that has ended from being collected.
            _walkers.Clear();
            _lastInSquare.Clear();
        }
    }

    /// <summary>The wanted velocity, bent away from the neighbours that it would run into.</summary>
    public Vector2 Steer(PathFollower follower, Vector2 place, Vector2 wanted)
    {
        FindNearest(follower, place);
        var steered = wanted;
        foreach ((_, int index) in _nearest)
            steered += SideStep(follower, place, wanted, _walkers[index]);

        return steered.Normalized() * Math.Min(steered.Length(), wanted.Length());
    }

    private static Vector2 SideStep(PathFollower follower, Vector2 place, Vector2 wanted, Walker other)
    {
        var offset = other.Place - place;
        var closing = wanted - other.Velocity;
        float seconds = Math.Clamp(Vector2.Dot(offset, closing) / Math.Max(closing.LengthSquared(), 1e-6f), 0, follower.AvoidSeconds);
        var gap = offset - closing * seconds;
        float missing = follower.Radius + other.Follower.Radius - gap.Length();
        if (missing <= 0)
            return Vector2.Zero;

        // Head on there is no better side, so everybody keeps right.
        bool headOn = Math.Abs(Vector2.Cross(offset.Normalized(), closing.Normalized())) < 0.02f;
        var away = headOn ? new Vector2(wanted.Y, -wanted.X) : -gap;
        return away.Normalized() * missing / Math.Max(seconds, Reaction);
    }

    private static (int X, int Y) SquareOf(Vector2 place) => ((int)MathF.Floor(place.X / Sight), (int)MathF.Floor(place.Y / Sight));

    private void FindNearest(PathFollower follower, Vector2 place)
    {
        Survey();
        _nearest.Clear();
        (int x, int y) = SquareOf(place);
        for (int square = 0; square < 9; square++)
        {
            for (int i = _lastInSquare.GetValueOrDefault((x + square % 3 - 1, y + square / 3 - 1), -1); i >= 0; i = _walkers[i].Next)
            {
                if (_walkers[i].Follower != follower)
                    KeepIfNear(Vector2.DistanceSquared(place, _walkers[i].Place), i, follower.AvoidNeighbours);
            }
        }
    }

    private void KeepIfNear(float distanceSquared, int index, int most)
    {
        int rank = _nearest.Count;
        while (rank > 0 && _nearest[rank - 1].DistanceSquared > distanceSquared)
            rank--;

        if (rank < most)
            _nearest.Insert(rank, (distanceSquared, index));

        if (_nearest.Count > most)
            _nearest.RemoveAt(most);
    }

    private void Survey()
    {
        if (_surveyedInFrame == Time.Frame)
            return;

        _surveyedInFrame = Time.Frame;
        _walkers.Clear();
        _lastInSquare.Clear();
        foreach (var member in _members)
        {
            if (member.AvoidNeighbours > 0)
            {
                var place = member.Node.Position.XY();
                _walkers.Add(new Walker(member, place, member.Velocity, _lastInSquare.GetValueOrDefault(SquareOf(place), -1)));
                _lastInSquare[SquareOf(place)] = _walkers.Count - 1;
            }
        }
    }

    /// <summary>A follower as it was at the start of the frame, linked to the next one in its square.</summary>
    private readonly record struct Walker(PathFollower Follower, Vector2 Place, Vector2 Velocity, int Next);
}
