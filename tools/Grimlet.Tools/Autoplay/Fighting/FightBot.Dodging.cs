/*
 * Prices each push and picks the cheapest: the way left to the goal after a first step, plus the
 * danger met while holding that course for five moments, 0.85 s in all. BestPush has Cost price
 * each push, and Cost asks Danger once a moment and WayLeft once. The threats are those
 * NoticeThreats last released, so it has to run before.
 */
namespace Grimlet.Tools;

// Weighing the nine ways to go.
public sealed partial class FightBot
{
    private const float HeroRadius = 0.65f;
    private const float Moment = 0.17f;
    private const int MomentsAhead = 5;

    /// <summary>How much less each moment counts than the one before, since there will be time to think again.</summary>
    private const float Fading = 0.7f;

    // Costs, in metres of walking towards the goal.
    private const float TouchCost = 40f;
    private const float CloseCost = 5f;
    private const float WallCost = 1.5f;

    private const float CloseEnough = 0.6f;
    private const float RoomToRun = 3.5f;

    /// <summary>
    /// Kept from one decision to the next, and built anew only when the goal has moved more than 2
    /// m.
    /// </summary>
    private WalkingDistances? _distances;

    private Vector2 BestPush(Vector2 goal)
    {
        // The keys are turned with the camera.
        float turn = Camera.Main?.Node.AxisX.XY().Angle() ?? 0f;
        float stride = game.Hero.GetSpeed() * Moment;
        var from = Ground.IsWalkable(Here) ? Here : Ground.NearestWalkable(Here);
        float caution = StandsStill || game.Hero.HasCarrier() ? 0f : CannotDie ? 0.02f : 1f;
        // The push is turned only for the reckoning and returned unturned, as Press compares it
        // with the keys. On a tie the first wins, which is standing still.
        return s_pushes.MinBy(push => Cost(from, push.Rotated(turn) * stride, goal, caution));
    }

    private bool CanWalk(Vector2 from, Vector2 to) => Ground.IsClear(from, to) && game.Fight.IsInsideBorder(to.WithZ());

    private float Cost(Vector2 from, Vector2 stride, Vector2 goal, float caution)
    {
        // A way blocked at the first step is out. Standing still is exempt, so one choice always
        // remains.
        if (stride != Vector2.Zero && !CanWalk(from, from + stride * 0.6f))
            return float.MaxValue;

        var spot = from;
        float danger = 0f;
        float weight = 1f;
        for (int moment = 1; moment <= MomentsAhead; moment++, weight *= Fading)
        {
            if (CanWalk(spot, spot + stride))
                spot += stride;
            danger += weight * Danger(spot, moment * Moment);
        }

        // Walls matter only under threat, and fully from 20 threats on. Three blocked ways and 10
        // threats add 1.5 * 3 * 0.5 = 2.25.
        if (_threats.Length > 0)
            danger += WallCost * s_pushes.Count(way => !CanWalk(spot, spot + way * RoomToRun)) * Math.Min(1f, _threats.Length / 20f);
        return Math.Max(WayLeft(from + stride * 0.6f, goal), CloseEnough) / 0.6f + caution * danger;
    }

    private float Danger(Vector2 spot, float seconds)
    {
        float danger = 0f;
        foreach (var threat in _threats)
        {
            float gap = threat.Gap(spot, seconds) - HeroRadius;
            if (gap < threat.Comfort)
            {
                // Rises with the square of the closeness: half the comfort left costs 1.25, none
                // 5. Touching adds 40 and more the deeper the overlap, so that the way out of a
                // threat is still the cheaper one.
                danger += CloseCost * MathF.Pow(1f - Math.Max(gap, 0f) / threat.Comfort, 2)
                    + (gap < 0.15f ? TouchCost * (1f - gap / 2) : 0f);
            }
        }

        return danger;
    }

    private float WayLeft(Vector2 spot, Vector2 goal)
    {
        float straight = Vector2.Distance(spot, goal);
        // Judged from where the hero stands and not from the spot, so that all pushes are measured
        // the same way.
        if (Vector2.Distance(Here, goal) < 2f || Ground.IsClear(Here, goal))
            return straight;

        if (_distances is null || Vector2.Distance(_distances.Goal, goal) > 2f)
            _distances = new WalkingDistances(Ground, game.Fight, goal);
        float round = _distances.From(spot);
        // Spots without a route are ranked by straight distance, 1000 m behind the others.
        return float.IsFinite(round) ? round : 1000f + straight;
    }
}
