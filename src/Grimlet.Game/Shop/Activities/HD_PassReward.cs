/*
 * Lists the pass milestones with their rewards, claimable ones first, and a note on the stock
 * left. SortQuestUI fills the rows through FreshQuestUI and runs again after each claim, since a
 * claim changes both the order and the notes. The stock is worked out from the clock and the
 * activity's dates; nothing is counted or stored.
 */
using static Grimlet.Game.QuestStateConstVal;

namespace Grimlet.Game;

/// <summary>The level milestones: a reward for every tenth pass cleared.</summary>
public sealed class HD_PassReward() : ActivityPanel(GameConstVal.PassReward)
{
    private const int TipStockLeft = 5889;
    private const int TipClearLevel = 5894;
    private const int TipStockUnknown = 136360;
    private const int StockInCell = 2;

    [Bind] private ActivityQuestRow m_QuestUI = null!;
    [Bind] private ItemDetailBubble m_Bubble = null!;
    [Bind] private Text m_EndTxt = null!;

    private RowPool<ActivityQuestRow> m_Rows = null!;

    private static ActivityItem Activity => Tables.ActivityConfig[GameConstVal.PassReward];

    protected override void InitUI()
    {
        m_EndTxt.Tip = Activity.ParamInt[0];
        m_Rows = new RowPool<ActivityQuestRow>(m_QuestUI);
        SortQuestUI();
    }

    /// <summary>The stock falls evenly from the activity's first day to its last, whatever players do.</summary>
    private static int StockLeft(PassRewardItemDTO milestone)
    {
        double[] window = Array.ConvertAll(Activity.Time, day => DateTimeUtil.GetMills(GeneralConfigItem.ParseDate(day)));
        // The column name is built from the milestone's reward number, so reward 1 reads
        // "reward1". The stock is the cell at index 2.
        int stock = Tables.PassRewardConfig.items[milestone.index].Column<int[]>($"reward{milestone.reward}")![StockInCell];
        // A quarter of the way through the window, a stock of 400 shows (1 - 0.25) * 400 = 300.
        // After the last day the result would be negative, so it is held at 0.
        return Math.Max(0, (int)((1 - (NowMills - window[0]) / (window[1] - window[0])) * stock));
    }

    private static Action? PresentationOf(int itemId) =>
        ItemTypeConstVal.isWeapon(Tables.ItemData[itemId].showtype) ? () => Panels.OpenPanel(Wndid.SnowManInfo) : null;

    /// <summary>
    /// OrderBy is stable, so milestones with the same rank keep the order of the list.
    /// </summary>
    private void SortQuestUI() =>
        m_Rows.Fill(Misc.PassRewardItemList.OrderBy(milestone => GetShowIdx(milestone.state)), FreshQuestUI);

    private void FreshQuestUI(ActivityQuestRow row, PassRewardItemDTO milestone)
    {
        // The current pass is not cleared yet, so it is left out unless the highest pass has been
        // beaten. At serial 21 this gives 20, which fills the bar of milestone 20.
        int cleared = Passes.GetPassSerial() - (Passes.GetHasPassedMaxPass() ? 0 : 1);
        var reward = MiscMgr.GetPassRewardItem(milestone, BehaviorTypeConstVal.OPT_PASS_REWARD);
        row.Show(Tip.Text(TipClearLevel, milestone.level), cleared, milestone.level, reward, milestone.state, () =>
        {
            // The claim takes one less than the number used in the column name.
            Misc.ReceivePassReward(milestone.reward - 1, 1, BehaviorTypeConstVal.OPT_PASS_REWARD, row.Reward.Node.Position);
            SortQuestUI();
        });
        m_Bubble.Explain(row.Reward, PresentationOf(row.Reward.ItemId));

        SetLimitNum(row, milestone);
    }

    private static void SetLimitNum(ActivityQuestRow row, PassRewardItemDTO milestone)
    {
        // Find returns the first unfinished milestone. It shows its stock, as claimable ones do;
        // later unfinished ones show that it is unknown.
        bool isNext = milestone == Misc.PassRewardItemList.Find(other => other.state == UNFINISH);
        row.Note = milestone.state switch
        {
            RECEIVED => "",
            UNFINISH when !isNext => Tip.Text(TipStockUnknown),
            _ => Tip.Text(TipStockLeft, StockLeft(milestone)),
        };
    }
}
