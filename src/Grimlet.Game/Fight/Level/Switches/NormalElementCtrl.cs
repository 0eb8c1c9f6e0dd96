namespace Grimlet.Game;

/// <summary>A station that glows while it is ready, and shows its charge on a bar.</summary>
public sealed class NormalElementCtrl : ElementCtrl
{
    [Bind] private Node m_ProgressNode = null!;
    [Bind] private Node m_Effect = null!;
    [Bind] private Text m_Percent = null!;
    [Bind] private ProgressBar m_Bar = null!;

    protected override void Init() => PowerDecreaseEnd();

    protected override void PowerIncrease(float percent)
    {
        m_ProgressNode.Active = true;
        PowerDecrease(percent);
    }

    protected override void PowerIncreaseEnd()
    {
        PowerDecrease(1f);
        m_Effect.Active = false;
    }

    protected override void PowerDecrease(float percent)
    {
        m_Percent.Value = $"{(int)(percent * 100)}%";
        m_Bar.Value = percent;
    }

    protected override void PowerDecreaseEnd()
    {
        PowerDecrease(0f);
        m_ProgressNode.Active = false;
    }

    protected override void TimeOver()
    {
        PowerDecreaseEnd();
        m_Effect.Active = true;
    }

    protected override void Close() => PowerDecreaseEnd();
}
