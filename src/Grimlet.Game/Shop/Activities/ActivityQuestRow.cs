/*
 * Draws one goal of an activity. The first Show turns a quest and its stored record into plain
 * values and passes them to the second, which fills the widgets; a caller whose goals are not
 * quests uses the second directly. The row keeps no state of its own, so after a claim the
 * caller's callback has to redraw it.
 */
namespace Grimlet.Game;

/// <summary>A goal of an activity, with its progress, its reward and the button that claims it.</summary>
public sealed class ActivityQuestRow : Widget
{
    [Bind] private ItemShowNode m_Item = null!;
    [Bind] private Text m_QuestInfoTxt = null!;
    [Bind] private Text? m_Note;
    [Bind] private ProgressBar m_passProgress = null!;
    [Bind] private Button m_BtnReward = null!;
    [Bind] private Node m_GotBtn = null!, m_Cool = null!;

    public ItemShowNode Reward => m_Item;

    /// <summary>A line under the progress; none when empty.</summary>
    public string Note
    {
        set
        {
            m_Note?.Value = value;
            m_Note?.Node.Active = value.Length > 0;
        }
    }

    /// <param name="firstQualityTip">The tip that names quality 0, for goals that ask for guns of a quality.</param>
    public void Show(QuestItem quest, int firstQualityTip, int reason, Action claimed)
    {
        // A quest without a record is drawn from a fresh DTO, with no progress.
        var record = Managers.GetQuestMgr().GetQuestItemDTO(quest.quest_id) ?? new QuestItemDTO();
        // The last entry of condition is the target. For gun goals entry 1 is the quality: 2 with
        // a firstQualityTip of 4929 names tip 4931.
        int target = (int)quest.condition[^1];
        string goal = quest.condition[0] == FilterTypeConstVal.HAVE_QUALEVEL_GUN
            ? Tip.Text(quest.desc, target, Tip.Text(firstQualityTip + (int)quest.condition[1]))
            : Tip.Text(quest.desc, target);

        Show(goal, (int)record.cur, target, new ItemDTO((int)quest.award[0], quest.award[1], reason), record.state, () =>
        {
            // The claim comes first, so that the redraw in claimed() reads the new state.
            Managers.GetQuestMgr().ReceiveQuest(quest.quest_id, 1, reason, m_Item.Node.Position);
            claimed();
        });
    }

    public void Show(string goal, int progress, int target, ItemDTO reward, int state, Action claim)
    {
        // Until it is claimed, the reward is replaced by what the inventory would really give for
        // it.
        if (state != QuestStateConstVal.RECEIVED)
            reward = Inventory.WouldReceive(reward);
        int kind = Tables.ItemData[reward.itemId].showtype;
        m_QuestInfoTxt.Value = goal;
        // Progress past the target is capped: 12 of 10 shows as 10 of 10.
        m_passProgress.Show(Math.Min(progress, target), target);
        m_Item.SetUiInfo(reward);
        m_Cool.Active = ItemTypeConstVal.isWeapon(kind) || ItemTypeConstVal.isSkin(kind);
        m_BtnReward.Interactable = state == QuestStateConstVal.CAN_RECEIVE;
        m_BtnReward.Node.Active = state != QuestStateConstVal.RECEIVED;
        m_BtnReward.OnClick(claim);
        m_GotBtn.Active = state == QuestStateConstVal.RECEIVED;
    }
}
