namespace Grimlet.Game;

/// <summary>One stretch of an endless road: it slides down its local z axis, and jumps back to the far end.</summary>
public sealed class LoopRoll : Component
{
    private const float StretchesPerLoop = 4f;

    private static readonly Vector3 MinPos = new(0f, 0f, -30f);
    private static readonly Vector3 MaxPos = new(0f, 0f, 50f);

    /// <summary>Seconds in which it covers <see cref="SpeedDis"/>.</summary>
    [Tunable] public float SpeedTime = 1.6f;

    /// <summary>The length of a stretch.</summary>
    [Tunable] public float SpeedDis = 20f;

    private Vector3 m_StartPos;
    private float m_CurTime;
    private float m_MaxTime;

    public void SetSpeedScale(float scale)
    {
        SpeedTime /= scale;
        m_MaxTime = SpeedTime * (m_StartPos.Z - MinPos.Z) / SpeedDis;
    }

    protected override void OnCreate()
    {
        m_StartPos = Node.LocalPosition;
        SetSpeedScale(1f);
    }

    protected override void OnUpdate()
    {
        if (BaseScene.GetDtTime() <= 0f)
            return;

        m_CurTime += Global.gApp.gGameCtrl.FrameDtTime;
        if (m_CurTime >= m_MaxTime)
        {
            m_CurTime -= m_MaxTime;
            m_MaxTime = StretchesPerLoop * SpeedTime;
            m_StartPos = MaxPos;
        }
        Node.LocalPosition = Maths.Lerp(m_StartPos, MinPos, m_CurTime / m_MaxTime);
    }
}
