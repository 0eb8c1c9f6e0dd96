namespace Grimlet.Game;

/// <summary>A reel: copies of one symbol that roll down, wrap around and spring back onto a chosen one. It runs through pauses.</summary>
public sealed class SlotMachine : Widget
{
    private const float FastestSpringback = 300f;
    private const float SpringbackEase = 100f;

    /// <summary>The hidden sample symbol.</summary>
    [Tunable] private Node m_ChildTsf = null!;

    /// <summary>The local y at which the chosen symbol comes to rest.</summary>
    [Tunable] private float m_StartY;

    /// <summary>The distance between two symbols.</summary>
    [Tunable] private float m_ChildHeight = 200f;

    /// <summary>How far the reel runs past its target before it springs back.</summary>
    [Tunable] private float m_SpringbackY = 40f;

    private readonly List<Node> m_ChildTsfs = [];
    private float m_RollLeft;
    private float m_RollSpeed;
    private float m_CurSpringbackY;
    private int m_CurRollIndex;

    /// <summary>How far the symbols have moved down from their home places.</summary>
    private float m_Rolled;

    private float OverallHeight => m_ChildTsfs.Count * m_ChildHeight;

    public IReadOnlyList<Node> ChildTsfs() => m_ChildTsfs;

    public int CurRollIndex() => m_CurRollIndex;

    public void InitChild(int childCount)
    {
        RemoveChild();
        m_ChildTsf.Active = false;
        for (int i = 0; i < childCount; i++)
        {
            var symbol = m_ChildTsf.Clone(Node);
            (symbol.Name, symbol.LocalScale, symbol.Active) = ($"{i}", Vector3.One, true);
            m_ChildTsfs.Add(symbol);
        }
        ResetPos();
    }

    public void RemoveChild()
    {
        m_ChildTsfs.ForEach(symbol => symbol.DestroyNow());
        m_ChildTsfs.Clear();
        m_CurRollIndex = 0;
        m_RollLeft = m_CurSpringbackY = 0f;
    }

    public void ResetPos() => RollTo(0f);

    /// <summary>Rolls a whole turn and on to a symbol in so many seconds.</summary>
    public void StartRoll(int index, float time)
    {
        ResetPos();
        m_CurRollIndex = index;
        m_RollLeft = OverallHeight + index * m_ChildHeight + m_SpringbackY;
        m_RollSpeed = m_RollLeft / time;
        m_CurSpringbackY = m_SpringbackY;
    }

    /// <summary>Puts the chosen symbol in its place at once.</summary>
    public void EndRoll()
    {
        RollTo(m_Rolled + m_RollLeft - m_CurSpringbackY);
        m_RollLeft = m_CurSpringbackY = 0f;
    }

    /// <summary>Lets the chosen symbol dance.</summary>
    public void PlayAllAnimator() => m_ChildTsfs.ElementAtOrDefault(m_CurRollIndex)?.Get<Tweener>()?.Play();

    public void StopAllAnimator() => m_ChildTsfs.ForEach(symbol => symbol.Get<Tweener>()?.Stop());

    protected override void OnUpdate()
    {
        if (m_RollLeft > 0f)
        {
            float step = Math.Min(m_RollSpeed * Time.Delta, m_RollLeft);
            m_RollLeft -= step;
            RollTo(m_Rolled + step);
        }
        else if (m_CurSpringbackY > 0f)
        {
            float step = Math.Min((FastestSpringback - SpringbackEase * m_CurSpringbackY / m_SpringbackY) * Time.Delta, m_CurSpringbackY);
            m_CurSpringbackY -= step;
            RollTo(m_Rolled - step);
        }
    }

    private void RollTo(float distance)
    {
        m_Rolled = distance;

        // Symbols wrap well below the window, so that the one under the chosen symbol is still in sight.
        float below = 1.5f * m_ChildHeight;
        for (int i = 0; i < m_ChildTsfs.Count; i++)
        {
            m_ChildTsfs[i].LocalPosition =
                new Vector3(0f, m_StartY + Maths.Repeat(i * m_ChildHeight - distance + below, OverallHeight) - below, 0f);
        }
    }
}
