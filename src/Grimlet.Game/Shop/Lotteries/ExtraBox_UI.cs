/*
 * Grants the lottery's hidden rewards on a single tap, then bursts the box and shows what was
 * received.
 */
namespace Grimlet.Game;

/// <summary>The hidden box for a player who has made every draw of the lottery.</summary>
public sealed class ExtraBox_UI : BaseUi
{
    [Bind] private ChestView box = null!;
    [Bind] private Button Button = null!;

    protected override void InitOnceInfo() => Button.OnClick(OnConfirmBtn);

    private void OnConfirmBtn()
    {
        var lottery = Managers.GetLotteryMgr();
        // The rewards are a flat list of id and count: [7, 2, 9, 1] becomes two of item 7 and one
        // of item 9.
        var items = lottery.GetHideRewards().Chunk(2)
            .Select(pair => new ItemDTO(pair[0], pair[1], BehaviorTypeConstVal.OPT_LOTTERY_HIDEREWARD)).ToList();
        // Disabled before anything is granted, so that a second tap during the burst cannot grant
        // it again.
        Button.Interactable = false;
        lottery.UpdateHideReward();
        Inventory.AddItem(items);
        items = Arrivals.AsReceived(items);
        Events.Broadcast(MsgIds.UIFresh);
        box.Burst(() =>
        {
            if (items.Count > 0)
                CommonGetItemUI.Show(items);
            TouchClose();
        });
    }
}
