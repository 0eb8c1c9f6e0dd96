namespace Grimlet.Game;

/// <summary>Moves its node out of sight after a time, leaving it alive.</summary>
public sealed class DelayFarAway : RepeatingDelay
{
    private static readonly Vector3 s_farAway = new(1000f, 1000f, 10000f);

    protected override float DtTime => Time.Delta;

    protected override void OnCreate() => Arm(() => Node.Position = s_farAway, LiveTime);
}
