namespace Grimlet.Game;

/// <summary>Shows what the first purchase brings, and closes once that has been delivered.</summary>
public abstract class FirstPurchasePanel : BaseUi
{
    [Bind] private Button m_BtnC = null!, m_GetBtn = null!;
    [Bind] private ItemShowcase m_Showcase = null!;
    [Bind] private ItemShowNode m_Gift = null!;

    protected override void InitOnceInfo()
    {
        var rewards = OfferGifts.ItemsOf(GeneralConfigConstVal.FIRST_PURCHASE_REWARD_NEW, BehaviorTypeConstVal.OPT_FIRST_PURCHASE);
        m_Showcase.Show(GeneralSetting.Ints(GeneralConfigConstVal.FIRST_PURCHASE_REWARD)[0]);
        new RowPool<ItemShowNode>(m_Gift).Fill(rewards, (cell, reward) => cell.SetUiInfoXNum(reward.itemId, reward.num));
        m_BtnC.OnClick(TouchClose);
        m_GetBtn.OnClick(OnGoTo);
        Listeners.Add(MsgIds.UIFresh, UIFresh);
    }

    protected abstract void OnGoTo();

    private void UIFresh()
    {
        if (Misc.FirstPurchase == 1)
            TouchClose();
    }
}

/// <summary>The main screen's first-purchase popup, which leads to the shop.</summary>
public sealed class FirstPurchaseUINew : FirstPurchasePanel
{
    protected override void OnGoTo()
    {
        TouchClose();
        CommonUI.OpenPremiumShop();
    }
}
