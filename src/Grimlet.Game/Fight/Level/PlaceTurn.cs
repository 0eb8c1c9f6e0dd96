namespace Grimlet.Game;

/// <summary>Turns a level's place about its centre, so that levels which share the place do not look alike.</summary>
public sealed class PlaceTurn : Component
{
    /// <summary>Quarter turns to the left, in degrees.</summary>
    [Tunable] public int Degrees;

    // The place is loaded at the end of the frame in which its level is made.
    protected override void OnCreate() => World.SceneLoaded += Turn;

    protected override void OnDestroy() => World.SceneLoaded -= Turn;

    private void Turn(string scene)
    {
        if (World.Scene is { } place)
            place.Angle = Degrees;
    }
}
