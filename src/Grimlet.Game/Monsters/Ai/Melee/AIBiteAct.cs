namespace Grimlet.Game;

/// <summary>Lunges with open jaws.</summary>
public sealed class AIBiteAct : LungeAct
{
    /// <summary>Lunges at the target rather than straight ahead.</summary>
    [Tunable] public bool m_LockPlayer = true;

    /// <summary>The jaws' hit area.</summary>
    [Tunable] public Node? m_BiteBullet;

    protected override Node? Part => m_BiteBullet;

    protected override Vector2 Aim => m_LockPlayer ? ToTarget : m_Monster.Node.AxisY.XY();
}
