namespace Grimlet.Game;

/// <summary>Flings a pickup that was just dropped to a point, or after a moving node, and then removes itself.</summary>
public sealed class PropMoveAct : Component
{
    private Vector3 m_StartPos;
    private Vector3 m_EndPos;
    private Node? m_Target;
    private float m_Time = 0.1f;
    private float m_CurTime;

    public void SetMoveInfo(Vector2 startPos, Node target, float time)
    {
        SetMoveInfo(startPos, target.Position, time);
        m_Target = target;
    }

    public void SetMoveInfo(Vector2 startPos, Vector3 endPos, float time)
    {
        m_StartPos = startPos.WithZ();
        m_EndPos = endPos;
        m_Time = time;
    }

    protected override void OnUpdate()
    {
        m_CurTime += BaseScene.GetDtTime();
        if (m_Target.IsAlive())
            m_EndPos = m_Target.Position;

        Node.Position = Maths.Lerp(m_StartPos, m_EndPos, MathF.Min(m_CurTime / m_Time, 1));
        if (m_CurTime >= m_Time)
            Destroy();
    }
}
