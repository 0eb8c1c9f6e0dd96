/*
 * Lists the current quest of each chain and sets four gift boxes along a progress bar. InitUI
 * picks the box quests and builds the row pools, then FreshQuestUI draws the chains and the boxes
 * from the quest records. It is also the callback after a claim and after a box preview closes, so
 * each change redraws the whole screen.
 */
namespace Grimlet.Game;

/// <summary>The winter supply drive: chains of quests, and four gift boxes for finishing enough of them.</summary>
public sealed class HD_ChristmasGiftBag() : ActivityPanel("ChristmasGiftBag")
{
    private const int TipFirstQuality = 4929;
    private const int BoxCount = 4;

    [Bind] private ActivityQuestRow m_QuestUI = null!;
    [Bind] private QuestGiftBox m_Box = null!;
    [Bind] private Text m_QuestOKNumTxt = null!;
    [Bind] private ProgressBar m_BoxProgress = null!;

    private RowPool<ActivityQuestRow> m_Rows = null!;
    private RowPool<QuestGiftBox> m_Boxes = null!;
    private List<QuestItem> m_BoxQuestItems = [];

    protected override void InitUI()
    {
        // The boxes are the first four quests of the activity's first quest type. The last one
        // sets the scale of the bar, so its target has to be the highest.
        m_BoxQuestItems = [.. Tables.QuestTypeMapData[Tables.ActivityConfig[m_Key].QuestType[0]].Take(BoxCount)];
        m_Rows = new RowPool<ActivityQuestRow>(m_QuestUI);
        m_Boxes = new RowPool<QuestGiftBox>(m_Box);
        FreshQuestUI();
    }

    private static QuestItemDTO RecordOf(QuestItem quest) => Managers.GetQuestMgr().GetQuestItemDTO(quest.quest_id) ?? new QuestItemDTO();

    private static bool IsTaken(QuestItem quest) => RecordOf(quest).state == QuestStateConstVal.RECEIVED;

    /// <summary>The first quest of a chain that has not been taken, or its last.</summary>
    private static QuestItem CurrentOfChain(int rootId)
    {
        var quest = Tables.QuestData[rootId];
        bool isChain = quest.root_id != 0;
        // Steps past taken quests and stops at the first untaken one or at the end of the chain.
        // With A taken and B not, A leads to B. A quest whose root_id is 0 is returned as it is.
        while (isChain && IsTaken(quest) && quest.post_id != 0)
            quest = Tables.QuestData[quest.post_id];
        return quest;
    }

    private void FreshQuestUI()
    {
        // A chain drops out of the list once its last quest is taken.
        var open = Tables.ChristmasGiftBagQuestRootId.Select(CurrentOfChain).Where(quest => !IsTaken(quest) || quest.post_id != 0);
        m_Rows.Fill(open, (row, quest) => row.Show(quest, TipFirstQuality, BehaviorTypeConstVal.OPT_CHRISTMAS_GIFT_BAG, FreshQuestUI));
        FreshBoxQuest();
    }

    private void FreshBoxQuest()
    {
        var last = m_BoxQuestItems[^1];
        m_QuestOKNumTxt.Value = $"{(int)RecordOf(last).cur}";
        m_BoxProgress.Value = (float)RecordOf(last).cur / last.condition[^1];
        m_Boxes.Fill(m_BoxQuestItems, (box, quest) =>
        {
            box.Show(RecordOf(quest).state, (int)quest.condition[^1], () => Preview(quest));
            // The box's share of the last target, less a half, times the bar's width. On a bar 400
            // wide, a target of 10 out of 40 gives 400 * (0.25 - 0.5) = -100, and the last box
            // gets +200.
            box.Node.Rect!.AnchoredPosition =
                new Vector2(m_BoxProgress.Node.Rect!.Size.X * (quest.condition[^1] / last.condition[^1] - 0.5f), 0);
        });
    }

    private void Preview(QuestItem box)
    {
        Panels.OpenPanel(Wndid.ChristmasGiftBagShow);
        // The panel must be open before its component can be looked up and given the box.
        Panels.GetOpenPanelCompent<HD_ChristmasGiftBagShow>(Wndid.ChristmasGiftBagShow)?.SetParam(FreshQuestUI, RecordOf(box), box);
    }
}
