namespace Grimlet.Game;

/// <summary>Keeps a boss apart from the rings in which somebody waits for the hero. Whoever comes second makes room for the other.</summary>
public static class BossRoom
{
    /// <summary>From the middle of the one to the middle of the other.</summary>
    public const float Distance = 5f;

    private const int Directions = 12;

    /// <summary>The nearest place for a boss that is off every ring, and not on the hero either.</summary>
    public static Vector3 Near(Vector3 spot)
    {
        if (!IsOnRing(spot))
            return spot;

        var hero = FightScene.Current.GetMainPlayerComp().Node.Position;
        for (float away = 1f; away <= Distance * 2f; away++)
        {
            for (int direction = 0; direction < Directions; direction++)
            {
                var step = Maths.Direction(direction * 360f / Directions) * away;
                var other = FightScene.Current.NearestFreeGround(spot + step.WithZ());
                if (!IsOnRing(other) && Vector3.Distance(other, hero) >= Distance)
                    return other;
            }
        }

        return spot;
    }

    private static bool IsOnRing(Vector3 spot)
    {
        List<Collider> near = [];
        Physics.OverlapCircle(spot.XY(), Distance, 1 << GameConstVal.PropLayer, near);
        return near.Exists(prop => prop.Node.Get<CircleProp>() is not null && Vector3.Distance(prop.Node.Position, spot) < Distance);
    }
}
