namespace Grimlet.Game;

/// <summary>One cell of a track; its child "Cube" is set sideways at random.</summary>
public sealed class Curve : Component
{
    private const float Scatter = 4f;

    [Bind] private Node m_Cube = null!;

    private float m_CellSize = 1f;
    private float m_Offset;
    private float m_DtAngle;
    private Vector3 m_CenterPoint;

    public void InitOnce(float radio, float cellSize, float offset, float dtAngle)
    {
        m_CellSize = cellSize;
        m_Offset = offset;
        m_DtAngle = dtAngle;
        m_CenterPoint = new Vector3(0f, -radio, offset);
        m_Cube.LocalPosition = new Vector3(Rng.Range(-Scatter, Scatter), 0f, 0f);
    }

    /// <summary>Lays this cell after the previous one and returns its own position.</summary>
    public Vector3 UpdateCell(Vector3 prePos)
    {
        var position = m_Offset >= prePos.Z + m_CellSize
            ? prePos + Vector3.UnitZ * m_CellSize
            : m_CenterPoint + Vector3.Transform(prePos - m_CenterPoint, Maths.Euler(m_DtAngle, 0f, 0f));
        var heading = position - prePos;
        Node.LocalEuler = new Vector3(MathF.Atan2(-heading.Y, heading.Z) * Maths.ToDegrees, 0f, 0f);
        Node.LocalPosition = position;
        return position;
    }
}
