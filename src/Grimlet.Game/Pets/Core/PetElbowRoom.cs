namespace Grimlet.Game;

/// <summary>
/// Keeps a pet that is on its way beside the others, who all follow the same hero and would stand inside each other, and beside the
/// hero, whom it would hide from the player.
/// </summary>
public sealed class PetElbowRoom : Component
{
    private const float Room = 1.9f;

    /// <summary>Units a second away from one that is right on top of it: too slow to lose the hero by.</summary>
    private const float Speed = 6f;

    /// <summary>How far to either side of the hero a pet that is level with him or in front of him makes way.</summary>
    private const float HeroRoom = 2f;

    /// <summary>Faster than the hero walks into it.</summary>
    private const float HeroSpeed = 10f;

    private readonly List<Collider> m_Near = [];

    [Bind(".")] private Body m_Body = null!;
    [Bind(".")] private SeeThroughAlly m_Figure = null!;
    [Bind(".")] private PathFollower m_Follower = null!;

    /// <summary>Comes after the path follower, which was added earlier and has just set the velocity.</summary>
    protected override void OnFixedStep()
    {
        if (BaseScene.GetDtTime() <= 0f || !m_Follower.IsRunning)
            return;

        var place = Node.Position.XY();
        Physics.OverlapCircle(place, Room, 1 << GameConstVal.PetLayer, m_Near);
        foreach (var other in m_Near)
        {
            var gap = place - other.Node.Position.XY();
            m_Body.Velocity += gap.Normalized() * Math.Max(0f, 1f - gap.Length() / Room) * Speed;
        }

        if (m_Figure.SideInFrontOfHero is { } side)
            m_Body.Velocity += Vector2.UnitX * MathF.CopySign(Math.Max(0f, 1f - Math.Abs(side) / HeroRoom) * HeroSpeed, side);
    }
}
