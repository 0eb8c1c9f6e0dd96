namespace Grimlet.Game;

/// <summary>A place from which to watch an activity. It flies the camera to its own node and back, without turning it.</summary>
public abstract class BaseEyeAct : Component
{
    public const int TowardsNode = 1;
    public const int TowardsHome = -1;

    /// <summary>Seconds for one flight.</summary>
    [Tunable] public float ActTime = 3f;

    /// <summary>The camera to move.</summary>
    [Tunable] public Node CameraTsf = null!;

    private Vector3 m_CamearPos;
    private Action? m_EndCallBack;
    private int m_Symbol;
    private float m_CurTime;

    public void StartAct(int symbol, Action? action)
    {
        m_Symbol = symbol;
        m_EndCallBack = action;
        m_CurTime = 0f;
    }

    /// <summary>One step of the flight in; returns how much of it is done.</summary>
    protected virtual float ToNode() => Fly(m_CamearPos, Node.Position);

    /// <summary>One step of the flight back; returns how much of it is done.</summary>
    protected virtual float ToCamera() => Fly(Node.Position, m_CamearPos);

    protected override void OnCreate() => m_CamearPos = CameraTsf.Position;

    protected override void OnUpdate()
    {
        if (m_Symbol == TowardsNode)
            ToNode();
        else if (m_Symbol == TowardsHome)
            ToCamera();
    }

    private float Fly(Vector3 from, Vector3 to)
    {
        m_CurTime += Time.Delta;
        float done = MathF.Min(1f, m_CurTime / ActTime);
        CameraTsf.Position = Vector3.Lerp(from, to, done);
        if (done >= 1f)
        {
            m_Symbol = 0;
            m_EndCallBack?.Invoke();
        }

        return done;
    }
}

/// <summary>A view that only moves the camera.</summary>
public sealed class NormalEyeAct : BaseEyeAct;
