namespace Grimlet.Game;

/// <summary>The circle that warns of something about to come down.</summary>
internal static class DangerCircle
{
    private const string Path = "Prefabs/Effect/common/harmrange";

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
