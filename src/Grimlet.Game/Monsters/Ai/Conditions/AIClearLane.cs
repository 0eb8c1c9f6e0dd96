namespace Grimlet.Game;

/// <summary>
/// No scenery stands between the monster and its target, in the middle of the lane or at its sides.
/// Without it a charger would run at a wall or a corner instead of round it.
/// </summary>
public sealed class AIClearLane : AIBaseCondition
{
    /// <summary>A body slides past a corner that only brushes it.</summary>
    private const float Breadth = 0.8f;

    public override bool CheckOK()
    {
        var way = (m_Monster.GetTargetNode().Position - m_Monster.Node.Position).XY();
        // One that has squeezed itself through a gap is as broad as ever once it charges.
        var side = way.Normalized().Rotated(90f) * (m_Monster.Radius * m_Monster.Node.LocalScale.X * Breadth);
        return IsClear(Vector2.Zero, way) && IsClear(side, way) && IsClear(-side, way);
    }

    private bool IsClear(Vector2 offset, Vector2 way) =>
        !Physics.Raycast(m_Monster.Node.Position.XY() + offset, way, way.Length(), GameConstVal.SceneryMask, out var hit)
        // A crystal is scenery itself.
        || hit.Collider.Node.IsWithin(m_Monster.GetTargetNode());
}
