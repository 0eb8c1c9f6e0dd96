namespace Grimlet.Game;

/// <summary>One of the lottery's numbered boxes.</summary>
public sealed class LotteryUI_box : Widget
{
    private const int TipAlreadyOpen = 10914;
    private const float SpentAlpha = 0.4f;
    private const float LiftSeconds = 0.4f;
    private const float LiftedScale = 1.5f;

    [Bind(".")] private Button m_Button = null!;
    [Bind] private ChestView m_BoxMove = null!;
    [Bind] private Text m_Num = null!;

    private int m_BoxIndex;

    private static LotteryMgr Lottery => Global.gApp.gSystemMgr.GetLotteryMgr();

    public void Init(int index, Action tapped)
    {
        m_BoxIndex = index;
        m_Num.Value = $"{index}";
        m_Button.OnClick(tapped);
    }

    public void UpdateUi()
    {
        m_BoxMove.Node.LocalScale = Vector3.One;
        m_BoxMove.Node.GetOrAdd<UiGroup>().Alpha = Lottery.IsOpenIndex(m_BoxIndex) ? SpentAlpha : 1f;
        m_BoxMove.ShowLevel(ChestView.NoGlow);
        if (Lottery.IsOpenIndex(m_BoxIndex))
            m_BoxMove.Open();
    }

    /// <summary>Opens this box for good, unless it is open already.</summary>
    public bool TryOpen(Action opened)
    {
        if (Lottery.IsOpenIndex(m_BoxIndex))
        {
            FloatingTip.Show(TipAlreadyOpen);
            return false;
        }

        Lottery.AddRecordIndex(m_BoxIndex);
        Tween.Scale(m_BoxMove.Node, LiftedScale, LiftSeconds).Eased(Ease.OutBack).Then(() => m_BoxMove.Burst(opened));
        return true;
    }
}
