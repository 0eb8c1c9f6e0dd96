namespace Grimlet.Game;

/// <summary>No scenery stands between the monster and its target. Without it a charger would run at a wall instead of round it.</summary>
public sealed class AIClearLane : AIBaseCondition
{
    public override bool CheckOK()
    {
        var target = m_Monster.GetTargetNode();
        var from = m_Monster.Node.Position.XY();
        var way = target.Position.XY() - from;

        // A crystal is scenery itself.
        return !Physics.Raycast(from, way, way.Length(), GameConstVal.SceneryMask, out var hit) || hit.Collider.Node.IsWithin(target);
    }
}
