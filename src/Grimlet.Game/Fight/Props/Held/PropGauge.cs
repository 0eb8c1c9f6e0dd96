namespace Grimlet.Game;

/// <summary>The bar and the percentage that float over a prop while the hero works on it.</summary>
public sealed class PropGauge : Component
{
    private const int TipPercent = 5335;

    [Bind] private ProgressBar m_Bar = null!;
    [Bind] private Text m_Percent = null!;

    private int m_Shown = -1;

    /// <summary>Shows a share from 0 to 1; at 0 the gauge hides.</summary>
    public void Show(float ratio)
    {
        Node.Active = ratio > 0;
        m_Bar.Value = ratio;
        int percent = (int)(ratio * 100);
        if (percent != m_Shown)
            m_Percent.Value = Tip.Text(TipPercent, percent);
        m_Shown = percent;
    }
}
