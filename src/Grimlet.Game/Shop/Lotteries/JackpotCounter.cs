namespace Grimlet.Game;

/// <summary>A slot machine's jackpot, which counts up when it has grown.</summary>
public sealed class JackpotCounter : Widget
{
    private const float CountSeconds = 0.6f;

    [Bind] private Text DiamondNum = null!;
    [Bind("DiamondNum")] private Tweener m_Pulse = null!;

    private double m_CurShowDiamondCount;
    private double m_CurAddDiamondCount;
    private double m_Jackpot;

    public void Show(double jackpot)
    {
        m_CurShowDiamondCount = m_Jackpot = jackpot;
        DiamondNum.Value = $"{jackpot}";
        m_Pulse.Stop();
    }

    /// <summary>Counts up to a higher amount, or drops to a lower one at once.</summary>
    public void CountTo(double jackpot)
    {
        if (jackpot <= m_CurShowDiamondCount)
        {
            Show(jackpot);
            return;
        }

        m_Jackpot = jackpot;
        m_CurAddDiamondCount = (jackpot - m_CurShowDiamondCount) / CountSeconds;
        m_Pulse.Play();
    }

    protected override void OnLateUpdate()
    {
        if (m_CurShowDiamondCount >= m_Jackpot)
            return;

        m_CurShowDiamondCount += m_CurAddDiamondCount * BaseScene.GetDtTime();
        if (m_CurShowDiamondCount >= m_Jackpot)
            Show(m_Jackpot);
        else
            DiamondNum.Value = $"{Math.Floor(m_CurShowDiamondCount)}";
    }
}
