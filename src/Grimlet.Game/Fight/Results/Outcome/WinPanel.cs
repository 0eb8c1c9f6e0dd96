namespace Grimlet.Game;

/// <summary>A win whose list scrolls along with its reveal, and whose skip makes it closable at once.</summary>
public abstract class WinPanel : OutcomePanel
{
    private const float OpeningSeconds = 0.1f;

    [Bind] private ScrollView m_ScrollNode = null!;
    [Bind("ScrollNode/Viewport/Content")] private GridLayout m_Grid = null!;

    /// <summary>The moment at which the first icon shows.</summary>
    private float m_RevealTime;

    private bool m_RevealEnded;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        After(OpeningSeconds, DelayCalcAnim);
    }

    public override void Release()
    {
        Passes.FirstPassMainPass = false;
        base.Release();
    }

    /// <summary>Starts the show, just after the opening.</summary>
    protected abstract void DelayCalcAnim();

    /// <summary>Lists the finds, the first after a delay, and holds the close back for as long as they take.</summary>
    protected void InitResNode(float startDelay)
    {
        AddResIcon(FightTally.Finds(win: true), startDelay, IconSeconds);
        m_RevealTime = m_CurTime + startDelay;
        m_DelayCloseTime += startDelay + (IconCount - 1) * IconSeconds;
    }

    protected override void Skip()
    {
        if (m_CurTime <= m_CalcDelayTime || IconCount == 0)
            return;

        m_CurTime = m_DelayCloseTime;
        RevealAll();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IconCount == 0 || m_RevealEnded)
            return;

        if (m_CurTime > m_DelayCloseTime)
        {
            m_RevealEnded = true;
            m_ScrollNode.Offset = 0f;
            return;
        }

        int lines = 1 + (int)((m_CurTime - m_RevealTime) / (m_Grid.Columns * IconSeconds));
        m_ScrollNode.Offset = lines * (m_Grid.Cell.Y + m_Grid.Spacing.Y) - m_Grid.Spacing.Y - m_ScrollNode.Viewport.Size.Y;
    }
}
