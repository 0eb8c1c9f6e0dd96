namespace Grimlet.Game;

/// <summary>Lunges with open jaws.</summary>
public sealed class AIBiteAct : LungeAct
{
    /// <summary>Lunges at the target rather than straight ahead.</summary>
    [Tunable] public bool m_LockPlayer = true;

    /// <summary>What hurts during the lunge, beside the body.</summary>
    [Tunable] public Node? m_BiteBullet;

    protected override Node? Weapon => m_BiteBullet;

    protected override Vector2 Aim => m_LockPlayer ? ToTarget : m_Monster.Node.AxisY.XY();

    protected override void Begin()
    {
        base.Begin();
        m_BiteBullet?.Active = true;
    }

    protected override void Restore() => m_BiteBullet?.Active = false;
}
