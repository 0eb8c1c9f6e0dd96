/*
 * Draws one quest of the newcomer's week with its progress, its rewards and the button that fits
 * its state. Only the collect button acts on the quest, through the caller's callback; the other
 * two answer with a floating tip. Show may be called again on the same row.
 */
namespace Grimlet.Game;

/// <summary>A quest of the newcomer's week.</summary>
public sealed class HD_SevenDaysReward_QuestUI : Widget
{
    private const int TipAlreadyClaimed = 3037;
    private const int TipNotDone = 10964;
    private const int TipOver = 136339;
    private const int TipUnfinished = 136351;
    private const int TipMissed = 136376;

    [Bind] private Text m_QuestInfoTxt = null!;
    [Bind("BtnUndone/Label")] private Text m_Undone = null!;
    [Bind] private ProgressBar m_passProgress = null!;
    [Bind] private Button m_BtnCollect = null!, m_BtnUndone = null!, m_BtnCollected = null!;
    [Bind] private ItemShowNode m_itemIcon = null!;

    private RowPool<ItemShowNode>? m_Icons;

    public void Show(HD_SevenDaysRewardItem quest, SevenDayRewardItemDTO record, Action collect)
    {
        int target = (int)quest.condition[^1];
        // Only FINISH_EO goals name a level: the opening pass's place within its line. Pass 25
        // with lines of 10 would give 5.
        int? opening = quest.condition[0] == SevenDaysRewardQuestType.FINISH_EO ? Evil.LimitFightOpenPass % PassMgr.LineSize : null;
        m_QuestInfoTxt.Value = PassSerials.WithLevel(Tip.Text(quest.desc, target), opening);
        m_passProgress.Node.Active = quest.condition[0] != SevenDaysRewardQuestType.SUM_LOGIN_DAY;
        m_passProgress.Show(Math.Min((int)record.cur, target), target);
        // Made on the first Show and then reused, so a redraw refills the same icons.
        m_Icons ??= new RowPool<ItemShowNode>(m_itemIcon);
        // Awards are a flat list of item and amount pairs, shown last pair first: [7, 1, 9, 5]
        // gives 5 of item 9, then 1 of item 7.
        m_Icons.Fill(quest.award.Chunk(2).Reverse(), (icon, pair) => icon.SetUiInfoXNum((int)pair[0], pair[1]));

        // The three tests exclude each other, so no two of these buttons show together.
        m_BtnUndone.Node.Active = record.state == QuestStateConstVal.UNFINISH;
        m_BtnCollect.Node.Active = record.state == QuestStateConstVal.CAN_RECEIVE;
        m_BtnCollected.Node.Active = record.state == QuestStateConstVal.RECEIVED;
        bool isOver = Managers.GetSevenDaysRewardMgr().IsOver;
        m_Undone.Tip = isOver ? TipMissed : TipUnfinished;
        m_BtnUndone.OnClick(() => FloatingTip.Show(isOver ? TipOver : TipNotDone));
        m_BtnCollect.OnClick(collect);
        m_BtnCollected.OnClick(() => FloatingTip.Show(TipAlreadyClaimed));
    }
}
