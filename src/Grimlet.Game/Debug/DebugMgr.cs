namespace Grimlet.Game;

/// <summary>A tester's choices. They last until the game closes.</summary>
public sealed class DebugMgr
{
    private static readonly PerGame<DebugMgr> s_instance = new(() => new DebugMgr());

    /// <summary>Above 0: every wave built from now on spawns only this kind of monster.</summary>
    public int MonsterId { get; set; }

    /// <summary>The milliseconds that a tester has asked to skip. No clock applies them.</summary>
    public double OffsetTime { get; set; }

    public static DebugMgr GetInstance() => s_instance.Value;
}
