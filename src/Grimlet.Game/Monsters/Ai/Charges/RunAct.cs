namespace Grimlet.Game;

/// <summary>A run along a locked direction. A monster that a wall stops stands still for the rest of it.</summary>
public abstract class RunAct() : AITriggerSkill(cooldown: 2f)
{
    /// <summary>Seconds from one look at how far it has come to the next. A corner that it brushes holds it for less.</summary>
    private const float StrideTime = 0.1f;

    /// <summary>The widest gap between it and a wall that it leans on.</summary>
    private const float Gap = 0.15f;

    private readonly List<Collider> m_Walls = [];
    private Vector3 m_StrideStart;
    private float m_StrideTime;
    private bool m_IsHeld;

    protected override void Begin() => (m_StrideStart, m_StrideTime, m_IsHeld) = (MonsterPosition, 0f, false);

    /// <summary>Runs on, unless a wall has stopped it. The speed is that on the fight's clock.</summary>
    protected void RunOn(Vector2 velocity)
    {
        if (m_StrideTime >= StrideTime)
            EndStride(velocity);
        if (m_IsHeld)
        {
            Stop();
            return;
        }

        Move(velocity * BaseScene.TimeScale);
        m_StrideTime += GetDtTime();
    }

    protected virtual void Move(Vector2 velocity) => m_Monster.SetAbsSpeed(velocity);

    /// <summary>It stands still for the rest of the run.</summary>
    protected void Halt()
    {
        m_IsHeld = true;
        m_Monster.PlayAnim(MonsterAnim.Idle);
    }

    private void EndStride(Vector2 velocity)
    {
        if (IsHeld(velocity))
            Halt();
        (m_StrideStart, m_StrideTime) = (MonsterPosition, 0f);
    }

    /// <summary>The last stride took it less than a quarter as far ahead as it should have, and it touches a wall.</summary>
    private bool IsHeld(Vector2 velocity)
    {
        if (Vector2.Dot((MonsterPosition - m_StrideStart).XY(), velocity) >= velocity.LengthSquared() * m_StrideTime / 4f)
            return false;

        m_Walls.Clear();
        Physics.OverlapCircle(MonsterPosition.XY(), Aiming.RadiusOf(m_Monster) + Gap, GameConstVal.SceneryMask, m_Walls);
        return m_Walls.Count > 0;
    }
}
