namespace Grimlet.Game;

/// <summary>The circle that warns of something about to come down.</summary>
internal static class DangerCircle
{
    private const string Path = "Prefabs/Effect/common/harmrange";

    /// <summary>The radius of the broadest body that the circle covers at scale 1, with room for the hero's own.</summary>
    private const float CoveredRadius = 1.15f;

    /// <summary>The scale for a circle on which the monster itself arrives, since its touch hurts too.</summary>
    public static float ScaleFor(Monster monster) => Math.Max(1f, monster.Radius / CoveredRadius);

    /// <summary>
    /// Lays a circle that is full after <paramref name="windUp"/> seconds: on an act's clock, or with none on the fight's.
    /// </summary>
    public static void Show(Vector3 position, float windUp, float liveTime, AiBase? aiBase, float scale = 1f)
    {
        var marker = Arena.Spawn(Path, position.WithZ(0f));
        marker.LocalScale = new Vector3(scale, scale, 1f);
        WarningFill.On(marker, windUp, aiBase);
        if (aiBase is null)
            marker.GetOrAdd<DelayDestroy>().SetLiveTime(liveTime);
        else
            DelayDestroyUpByAct.On(marker, liveTime, aiBase);
    }
}
