namespace Grimlet.Game;

/// <summary>A run along a locked direction. A monster that a wall stops stands still for the rest of it.</summary>
public abstract class RunAct() : AITriggerSkill(cooldown: 2f)
{
    /// <summary>Seconds after which it gives up. A corner that it brushes holds it for less.</summary>
    private const float Patience = 0.1f;

    /// <summary>The widest gap between it and a wall that it leans on.</summary>
    private const float Gap = 0.15f;

    private readonly List<Collider> m_Walls = [];
    private Vector2 m_Wanted;
    private float m_HeldTime;

    protected override void Begin() => (m_Wanted, m_HeldTime) = (Vector2.Zero, 0f);

    /// <summary>Runs on, unless a wall has stopped it.</summary>
    protected void RunOn(Vector2 velocity)
    {
        if (m_HeldTime > Patience)
        {
            Stop();
            return;
        }

        m_HeldTime = IsHeld() ? m_HeldTime + GetDtTime() : 0f;
        if (m_HeldTime > Patience)
            m_Monster.PlayAnim(MonsterAnim.Idle);
        Move(velocity);
        m_Wanted = m_Monster.Body.Velocity;
    }

    protected virtual void Move(Vector2 velocity) => m_Monster.SetAbsSpeed(velocity);

    /// <summary>The last step took it less than a quarter as far ahead as it wanted, and it touches a wall.</summary>
    private bool IsHeld()
    {
        if (Vector2.Dot(m_Monster.Body.Velocity, m_Wanted) >= m_Wanted.LengthSquared() / 4f)
            return false;

        m_Walls.Clear();
        Physics.OverlapCircle(MonsterPosition.XY(), Aiming.RadiusOf(m_Monster) + Gap, GameConstVal.SceneryMask, m_Walls);
        return m_Walls.Count > 0;
    }
}
