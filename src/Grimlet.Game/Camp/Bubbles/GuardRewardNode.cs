namespace Grimlet.Game;

/// <summary>The bubble over the guard with the gold that he has gathered.</summary>
public sealed class GuardRewardNode : Widget
{
    private const int TipPaysIn = 133034;

    [Bind(".")] private FollowNode m_FollowNode = null!;
    [Bind] private Button m_RewardStateBg = null!;
    [Bind] private Text m_RewardCount = null!;
    [Bind(".")] private UiGroup m_Look = null!;

    public void Init(Node followNode)
    {
        m_RewardStateBg.OnClick(AddReward);
        m_FollowNode.SetFloowNode(followNode);
    }

    /// <summary>Shows the gold, in grey for as long as the guard keeps it.</summary>
    public void Fresh(double val)
    {
        m_RewardCount.Value = UiTools.FormateMoney(val);
        m_Look.Grey = !Survivors.GetReachVideo();
    }

    /// <summary>Opens the coin window once enough has gathered, or says when that will be.</summary>
    public void AddReward()
    {
        if (!Survivors.GetReachVideo())
        {
            FloatingTip.Show(TipPaysIn, WJMath.FormateTime(Survivors.GetSecondsToVideo()));
            return;
        }

        if (Survivors.GetGuardRewardCount() <= 0)
            return;

        Panels.OpenPanel(Wndid.CampCoinConfirmUI);
        Node.Destroy();
    }

    public Vector3 GetTextPos() => m_RewardCount.Node.Position;
}
