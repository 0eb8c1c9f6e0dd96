/*
 * Shows the awards and progress of one gift box and claims it. InitOnceInfo builds the award pool,
 * which SetParam then fills, so SetParam must run after it. Claiming goes through the quest
 * manager and redraws from the same record. Closing runs the opener's callback, which lets the
 * screen behind catch up with the claim.
 */
using static Grimlet.Game.BehaviorTypeConstVal;

namespace Grimlet.Game;

/// <summary>Shows what a gift box of the winter supply drive holds, and opens it once it has been earned.</summary>
public sealed class HD_ChristmasGiftBagShow : BaseUi
{
    private const float WeaponScale = 1.2f;

    [Bind] private Button m_BtnC = null!, m_BtnOpen = null!;
    [Bind] private ItemShowNode m_AwardItem = null!;
    [Bind] private ProgressBar m_QuestNum = null!;
    [Bind] private Node m_Light = null!, m_Taken = null!, m_snowmask = null!, m_ItemShow = null!;

    private RowPool<ItemShowNode> m_AwardUIs = null!;
    private Action? m_AfterAction;

    public void SetParam(Action? afterAction, QuestItemDTO record, QuestItem box)
    {
        m_AfterAction = afterAction;
        Inventory.DealItems(box.award, OPT_CHRISTMAS_GIFT_BAG)?.ForEach(ShowAward);
        // Progress is capped at the box's target, so the text cannot read 45 of 40.
        m_QuestNum.Show((int)Math.Min(record.cur, box.condition[^1]), (int)box.condition[^1]);
        m_BtnOpen.OnClick(() => OnReceive(record));
        FreshUI(record.state);
    }

    public override void TouchClose()
    {
        // The callback runs on every close by touch, claimed or not, and before the panel itself
        // closes.
        m_AfterAction?.Invoke();
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        m_AwardUIs = new RowPool<ItemShowNode>(m_AwardItem);
        m_BtnC.OnClick(TouchClose);
    }

    /// <summary>A second weapon stands out: larger, and on a backdrop of its own.</summary>
    private void ShowAward(ItemDTO award)
    {
        var cell = m_AwardUIs.Add(atFront: true);
        cell.SetUiInfo(award);
        // Awards other than a second weapon keep the plain cell and backdrop.
        if (Tables.ItemData[award.itemId].showtype != ItemTypeConstVal.SUB_WEAPON)
            return;

        cell.Node.LocalScale = new Vector3(WeaponScale);
        (m_snowmask.Active, m_ItemShow.Active) = (true, false);
    }

    private void FreshUI(int state)
    {
        m_Light.Active = state == QuestStateConstVal.CAN_RECEIVE;
        m_BtnOpen.Interactable = state == QuestStateConstVal.CAN_RECEIVE;
        m_Taken.Active = state == QuestStateConstVal.RECEIVED;
        // Reads m_Taken, so it has to follow the line that sets it. The button stays visible but
        // disabled while the box is unearned.
        m_BtnOpen.Node.Active = !m_Taken.Active;
    }

    private void OnReceive(QuestItemDTO record)
    {
        // The state is read from the record after the claim, so the redraw must not move ahead of
        // this call.
        Managers.GetQuestMgr().ReceiveQuest(record.id, 1, OPT_CHRISTMAS_GIFT_BAG, m_ItemShow.Position);
        FreshUI(record.state);
    }
}
