namespace Grimlet.Game;

/// <summary>A reel of symbols that rolls downward and springs back onto a chosen one. It runs on frame time, through any pause.</summary>
public sealed class SlotMachine : Widget
{
    private const float SpringbackStartSpeed = 200f;
    private const float SpringbackEndSpeed = 300f;

    /// <summary>The sample symbol, a child of the reel.</summary>
    [Tunable] private Node m_ChildTsf = null!;

    /// <summary>The height at which the chosen symbol comes to rest.</summary>
    [Tunable] private float m_StartY;

    /// <summary>The distance between two symbols.</summary>
    [Tunable] private float m_ChildHeight = 200f;

    /// <summary>How far the reel runs past its target.</summary>
    [Tunable] private float m_SpringbackY;

    private List<Node> m_ChildTsfs = [];
    private float m_CurRollY;
    private float m_MaxRollY;
    private float m_RollSpeed;
    private float m_CurSpringbackY;
    private int m_CurRollIndex;

    private float OverallHeight => m_ChildTsfs.Count * m_ChildHeight;

    public List<Node> ChildTsfs() => m_ChildTsfs;

    public int CurRollIndex() => m_CurRollIndex;

    public void InitChild(int childCount)
    {
        RemoveChild();
        m_ChildTsf.Active = false;
        for (int index = 0; index < childCount; index++)
        {
            var symbol = m_ChildTsf.Clone(Node);
            symbol.Name = $"{index}";
            symbol.LocalScale = Vector3.One;
            symbol.Active = true;
            m_ChildTsfs.Add(symbol);
        }

        ResetPos();
    }

    public void RemoveChild()
    {
        m_ChildTsfs.ForEach(symbol => symbol.Destroy());
        m_ChildTsfs = [];
        m_CurRollIndex = 0;
        m_RollSpeed = m_CurSpringbackY = m_CurRollY = m_MaxRollY = 0f;
    }

    public void ResetPos()
    {
        foreach (var (index, symbol) in m_ChildTsfs.Index())
            symbol.LocalPosition = new Vector3(0f, m_StartY + index * m_ChildHeight, 0f);
    }

    /// <summary>Rolls one whole turn and on to a symbol in that many seconds; the spring-back follows.</summary>
    public void StartRoll(int index, float time)
    {
        ResetPos();
        m_CurRollIndex = index;
        m_CurRollY = 0f;
        m_MaxRollY = OverallHeight + index * m_ChildHeight + m_SpringbackY;
        m_RollSpeed = m_MaxRollY / time;
        m_CurSpringbackY = m_SpringbackY;
    }

    /// <summary>Lets the chosen symbol play its animation.</summary>
    public void PlayAllAnimator() => m_ChildTsfs.ElementAtOrDefault(m_CurRollIndex)?.Get<Animator>()?.Enabled = true;

    public void StopAllAnimator() => m_ChildTsfs.ForEach(symbol => symbol.Get<Animator>()?.Enabled = false);

    protected override void OnUpdate()
    {
        if (m_CurRollY < m_MaxRollY)
        {
            float rolled = Math.Min(m_CurRollY + m_RollSpeed * Time.Delta, m_MaxRollY);
            Move(m_CurRollY - rolled);
            m_CurRollY = rolled;
        }
        else if (m_CurSpringbackY > 0f)
        {
            float speed = Maths.Lerp(SpringbackEndSpeed, SpringbackStartSpeed, m_CurSpringbackY / m_SpringbackY);
            float step = Math.Min(speed * Time.Delta, m_CurSpringbackY);
            m_CurSpringbackY -= step;
            Move(step);
        }
    }

    private void Move(float up)
    {
        foreach (var symbol in m_ChildTsfs)
        {
            float y = symbol.LocalPosition.Y + up;
            while (up < 0f && y <= -m_ChildHeight)
                y += OverallHeight;
            symbol.LocalPosition = new Vector3(0f, y, 0f);
        }
    }
}
