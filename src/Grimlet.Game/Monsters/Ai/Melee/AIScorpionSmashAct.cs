namespace Grimlet.Game;

/// <summary>Lunges, and brings its claws down on the way.</summary>
public sealed class AIScorpionSmashAct : LungeAct
{
    private const float SmashTime = 0.45f;

    /// <summary>The claws' hit area.</summary>
    [Tunable] public Node SmashBullet = null!;

    protected override Node Weapon => SmashBullet;

    protected override void Run()
    {
        SmashBullet.Active = m_CurTime >= SmashTime;
        base.Run();
    }

    protected override void Restore() => SmashBullet.Active = false;
}
