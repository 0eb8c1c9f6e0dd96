namespace Grimlet.Game;

/// <summary>The cells of a track, nearest first. Positions are local to this node, so that a track can stand anywhere.</summary>
public sealed class CurveGroup : Component
{
    private readonly Queue<Curve> m_Cells = new();

    public void InitOnce(Vector3 start, float radio, float cellSize, float offset, float dtAngle)
    {
        foreach (var cell in Node.GetAllInChildren<Curve>())
        {
            cell.InitOnce(radio, cellSize, offset, dtAngle);
            m_Cells.Enqueue(cell);
        }
        Lay(start);
    }

    public void Lay(Vector3 start)
    {
        foreach (var cell in m_Cells)
            start = cell.UpdateCell(start);
    }

    /// <summary>Sends the first cell to the far end and returns the z of the new first.</summary>
    public float CalcNewPos()
    {
        m_Cells.Enqueue(m_Cells.Dequeue());
        return m_Cells.Peek().Node.LocalPosition.Z;
    }

    public Node GetForward(float posZ)
    {
        foreach (var cell in m_Cells)
        {
            if (cell.Node.LocalPosition.Z > posZ)
                return cell.Node;
        }
        return Node;
    }
}
