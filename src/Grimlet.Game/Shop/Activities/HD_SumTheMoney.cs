/*
 * Lists the top-up rewards of the activity's current run and leads to the premium shop. InitUI
 * narrows the quests to the run, then SortQuestUI orders and draws them. SortQuestUI is also the
 * callback after a claim, so a claimed row moves to the end at once.
 */
namespace Grimlet.Game;

/// <summary>The top-up activity: a ladder of rewards for the premium currency bought during one run.</summary>
public sealed class HD_SumTheMoney() : ActivityPanel(GameDatas.m_SumMoney)
{
    private const int QualityNameOffset = 4928;

    [Bind] private ActivityQuestRow m_QuestUI = null!;
    [Bind] private ItemDetailBubble m_Bubble = null!;
    [Bind] private Button m_GetBtn = null!;
    [Bind] private Text m_EndTxt = null!;

    private RowPool<ActivityQuestRow> m_Rows = null!;
    private List<QuestItem> m_Quests = [];

    protected override void InitUI()
    {
        // ConvertAll makes a new list, so removing quests below leaves the shared table as it is.
        m_Quests = Tables.SumMoneyQuestRootId.ConvertAll(id => Tables.QuestData[id]);
        if (Tables.ActivityConfig.Get(GameDatas.m_SumMoney) is { } activity)
        {
            int issue = Misc.GetActivityIssue(activity.id);
            // A run outside the table takes the last end text. The check below leaves the quests
            // unfiltered in that case. With three entries, run 1 takes the second and run 5 the
            // third.
            m_EndTxt.Tip = issue >= 0 && issue < activity.ParamInt.Length ? activity.ParamInt[issue] : activity.ParamInt[^1];
            if (issue >= 0 && issue < activity.QuestType.Length)
                m_Quests.RemoveAll(quest => quest.type != activity.QuestType[issue]);
        }

        m_Rows = new RowPool<ActivityQuestRow>(m_QuestUI);
        m_GetBtn.OnClick(OnGoTo);
        SortQuestUI();
    }

    /// <summary>
    /// A quest without a record ranks as unfinished.
    /// </summary>
    private static int ShowIndexOf(QuestItem quest) =>
        GetShowIdx(Managers.GetQuestMgr().GetQuestItemDTO(quest.quest_id)?.state ?? QuestStateConstVal.UNFINISH);

    private static Action? PresentationOf(int itemId) => Tables.ItemData[itemId].showtype switch
    {
        var kind when ItemTypeConstVal.isWeapon(kind) => () => Panels.OpenPanel(Wndid.WindGodInfo),
        var kind when ItemTypeConstVal.isSkin(kind) => () => Panels.OpenPanel(Wndid.NewRoleInfo),
        _ => null,
    };

    /// <summary>
    /// Quests of the same rank are ordered by id.
    /// </summary>
    private void SortQuestUI() => m_Rows.Fill(m_Quests.OrderBy(ShowIndexOf).ThenBy(quest => quest.quest_id), (row, quest) =>
    {
        row.Show(quest, QualityNameOffset, BehaviorTypeConstVal.OPT_SUM_MONEY, SortQuestUI);
        m_Bubble.Explain(row.Reward, PresentationOf(row.Reward.ItemId));
    });

    private void OnGoTo()
    {
        // This screen closes before the shop opens.
        TouchClose();
        CommonUI.OpenPremiumShop();
    }
}
