namespace Grimlet.Game;

/// <summary>Keeps a pet beside the others that follow the hero, who all come the same way and would stand inside each other.</summary>
public sealed class PetElbowRoom : Component
{
    private const float Room = 1.5f;

    /// <summary>Units a second away from one that is right on top of it: too slow to lose the hero by.</summary>
    private const float Speed = 4f;

    private readonly List<Collider> m_Near = [];

    [Bind(".")] private Body m_Body = null!;

    /// <summary>Comes after the path follower, which was added earlier and has just set the velocity.</summary>
    protected override void OnFixedStep()
    {
        if (BaseScene.GetDtTime() <= 0f)
            return;

        var place = Node.Position.XY();
        Physics.OverlapCircle(place, Room, 1 << GameConstVal.PetLayer, m_Near);
        foreach (var other in m_Near)
        {
            var gap = place - other.Node.Position.XY();
            m_Body.Velocity += gap.Normalized() * Math.Max(0f, 1f - gap.Length() / Room) * Speed;
        }
    }
}
