namespace Grimlet.Game;

/// <summary>Drives an endless track of cells towards -z; beyond <see cref="Offset"/> it bends down out of sight. Here y is up.</summary>
public sealed class CurveCtrol : Component
{
    /// <summary>Units a second.</summary>
    [Tunable] public int Speed = 5;

    /// <summary>The z at which the bend begins.</summary>
    [Tunable] public int Offset;

    /// <summary>The radius of the bend.</summary>
    [Tunable] public int Radio = 10;

    /// <summary>The length of one cell.</summary>
    [Tunable] public float CellSize = 1f;

    /// <summary>The z from which the first cell is laid.</summary>
    [Tunable] public float StartZ = 1f;

    /// <summary>The z below which the first cell moves to the far end.</summary>
    [Tunable] public float Border = -12f;

    [Bind(".")] private CurveGroup m_CurveGroups = null!;

    /// <summary>The first cell beyond a z.</summary>
    public Node GetForward(float posZ) => m_CurveGroups.GetForward(posZ);

    protected override void OnStart()
    {
        float dtAngle = 2f * MathF.Asin(CellSize * 0.5f / Radio) * Maths.ToDegrees;
        m_CurveGroups.InitOnce(new Vector3(0f, 0f, StartZ), Radio, CellSize, Offset, dtAngle);
    }

    protected override void OnUpdate()
    {
        StartZ -= Time.Delta * Speed;
        m_CurveGroups.Lay(new Vector3(0f, 0f, StartZ));
        if (StartZ < Border)
            StartZ = m_CurveGroups.CalcNewPos() - CellSize;
    }
}
