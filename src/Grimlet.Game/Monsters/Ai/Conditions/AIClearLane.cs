namespace Grimlet.Game;

/// <summary>
/// No scenery stands between the monster and its target that its body would catch on.
/// Without it a charger would run at a wall, a corner or a post instead of round it.
/// </summary>
public sealed class AIClearLane : AIBaseCondition
{
    /// <summary>A body slides past what it overlaps by no more: a corner that brushes it, a wall that a crowd presses it against.</summary>
    private const float Give = 0.1f;

    private readonly List<Collider> m_InTheWay = [];

    public override bool CheckOK()
    {
        // One that has squeezed itself through a gap is as broad as ever once it charges.
        float radius = MathF.Max(Give, m_Monster.Radius * m_Monster.Node.LocalScale.X - Give);
        var start = m_Monster.Node.Position.XY();
        var way = m_Monster.GetTargetNode().Position.XY() - start;
        var step = way.Normalized() * radius;
        for (float left = way.Length() - radius; left > 0f; left -= radius, start += step)
        {
            if (!IsClear(start, radius))
                return false;
        }

        return true;
    }

    private bool IsClear(Vector2 spot, float radius)
    {
        m_InTheWay.Clear();
        Physics.OverlapCircle(spot, radius, GameConstVal.SceneryMask, m_InTheWay);
        foreach (var thing in m_InTheWay)
        {
            // A crystal is scenery itself.
            if (!thing.Node.IsWithin(m_Monster.GetTargetNode()))
                return false;
        }

        return true;
    }
}
