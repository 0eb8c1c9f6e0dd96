namespace Grimlet.Game;

/// <summary>Spikes that hit whoever stands on the plate each time that they rise.</summary>
public abstract class PrickPitfall : MovingPitfall
{
    /// <summary>Spikes lower than this are harmless.</summary>
    private const float StartHeight = -0.25f;

    protected override string ItemName => GameConstVal.WOfficePick;

    protected bool AreSpikesUp => Vector3.Dot(Node.Parent!.LocalPosition, Maths.Up) > StartHeight;

    protected override void OnStart()
    {
        base.OnStart();
        Step();
    }

    protected override void Step() => SetHome(AreSpikesUp);
}
