namespace Grimlet.Game;

/// <summary>Lunges, and brings its claws down on the way.</summary>
public sealed class AIScorpionSmashAct : LungeAct
{
    /// <summary>The claws' hit area.</summary>
    [Tunable] public Node SmashBullet = null!;

    public AIScorpionSmashAct() => DelayTime = 0.45f;

    protected override Node Part => SmashBullet;
}
