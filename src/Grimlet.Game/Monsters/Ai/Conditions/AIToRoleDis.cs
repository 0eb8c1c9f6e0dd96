namespace Grimlet.Game;

/// <summary>The hero is within a range of distances.</summary>
public sealed class AIToRoleDis : AIBaseCondition
{
    /// <summary>The least distance.</summary>
    [Tunable] public float MinDis;

    /// <summary>The greatest distance.</summary>
    [Tunable] public float MaxDis = 100f;

    public override bool CheckOK()
    {
        if (!m_Player.IsAlive())
            return false;

        float distance = Vector3.Distance(m_Player.Node.Position, m_Monster.Node.Position);
        return distance >= MinDis && distance <= MaxDis;
    }
}
