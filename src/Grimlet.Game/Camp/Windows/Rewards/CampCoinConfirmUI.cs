namespace Grimlet.Game;

/// <summary>Hands over the guard's gold, tripled for a video. He keeps it for as long as the player has not chosen.</summary>
public sealed class CampCoinConfirmUI : BaseUi
{
    private const int m_ADTimes = 3;

    [Bind] private Button m_CloseBtn = null!, m_Btn1 = null!, m_Btn2 = null!;
    [Bind] private Text m_Itemvaluetxt = null!;
    [Bind] private Node m_Itemvalueicon = null!;

    protected override void InitOnceInfo()
    {
        double gold = Survivors.GetGuardRewardCount();
        m_Itemvaluetxt.Value = UiTools.FormateMoney(gold);
        m_Btn2.Node.Active = gold > 0;
        m_Btn1.Node.Active = gold <= 0 || !Misc.HasAdMonthCard();
        m_CloseBtn.OnClick(TouchClose);
        m_Btn1.OnClick(() => Take(1));
        m_Btn2.OnClick(() => AdManagerMediator.ShowForReward(AdShowSceneType.CampCoinBox, () => Take(m_ADTimes)));
    }

    private void Take(int times)
    {
        if (Survivors.GetGuardRewardItemDTO() is { } gold)
        {
            gold.num *= times;
            RewardFlight.Launch(gold.itemId, gold.num, m_Itemvalueicon.Position);
            Inventory.AddItem(gold);
            Events.Broadcast(MsgIds.UIFresh);
        }

        TouchClose();
    }
}
