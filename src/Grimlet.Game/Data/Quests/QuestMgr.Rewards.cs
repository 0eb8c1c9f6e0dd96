/*
 * Closes quest rewards, either by paying them out or by giving them up. Both receive methods check
 * the record's state and hand Pay a callback that closes their own track; Pay builds the reward
 * list, runs the callback, grants the items and saves. The miss methods close a track and grant
 * nothing.
 */
using static Grimlet.Game.QuestStateConstVal;

namespace Grimlet.Game;

// Taking and giving up rewards. With a position, the rewards fly from there to the top bar.
public partial class QuestMgr
{
    private const int TipNothingToTake = 3036;

    public bool ReceiveQuest(int questId, int times, int behaviorType, Vector3? position = null)
    {
        if (GetQuestItemDTO(questId) is not { state: CAN_RECEIVE } record)
            return Refuse();

        return Pay(questId, times, behaviorType, position, markTaken: () => StateChange(record, RECEIVED));
    }

    public bool ReceiveQuestPro(int questId, int times, int behaviorType, Vector3? position = null)
    {
        // The main reward may be waiting or already taken; a missing record, an unfinished quest
        // or a bonus taken before is refused.
        if (GetQuestItemDTO(questId) is not { state: not UNFINISH, proState: not RECEIVED } record)
            return Refuse();

        return Pay(questId, times, behaviorType, position, markTaken: () => ProStateChange(record, RECEIVED));
    }

    public bool MissQuestReceive(int questId)
    {
        if (GetQuestItemDTO(questId) is not { state: CAN_RECEIVE } record)
            return false;

        record.missed = true;
        StateChange(record, RECEIVED);
        SaveData();
        return true;
    }

    public bool MissQuestReceivePro(int questId)
    {
        // The main state is not checked, so the bonus of an unfinished quest can be given up too,
        // and its main track then stays open.
        if (GetQuestItemDTO(questId) is not { proState: not RECEIVED } record)
            return false;

        ProStateChange(record, RECEIVED);
        SaveData();
        return true;
    }

    /// <summary>
    /// Saves only if a listening quest progressed, so callers save afterwards.
    /// </summary>
    public void StateChange(QuestItemDTO data, int state)
    {
        // Compared before the write, so that setting RECEIVED twice counts the quest once. A
        // reward given up counts as well.
        bool justTaken = state == RECEIVED && data.state != RECEIVED;
        data.state = state;
        if (justTaken)
            QuestChange(FilterTypeConstVal.TEMP_FINISH_QUEST_BY_TPYE, Tables.QuestData[data.id].type, 1);
    }

    /// <summary>Taking the bonus track first closes the main track too.</summary>
    public void ProStateChange(QuestItemDTO data, int state)
    {
        bool justTaken = state == RECEIVED && data.proState != RECEIVED;
        data.proState = state;
        if (justTaken && data.state == CAN_RECEIVE)
            StateChange(data, RECEIVED);
    }

    private static bool Refuse()
    {
        FloatingTip.Show(TipNothingToTake);
        return false;
    }

    private static List<ItemDTO>? RewardsOf(int questId, int times, int reason)
    {
        var rewards = Inventory.DealItems(Tables.QuestData[questId].award, reason);
        foreach (var reward in rewards ?? [])
        {
            // Login gold is written in passes' worth, so that it keeps its value over the campaign.
            if (reason == BehaviorTypeConstVal.OPT_SEVEN_DAY_LOGIN && reward.itemId == SpecialItemIdConstVal.GOLD)
                reward.num *= Tables.PassData.Get(Misc.GetTodayInitPassId())?.totalGold ?? 1;
            // Login gold of 2 with a totalGold of 300 and times 2 goes from 2 to 600 to 1200.
            reward.num *= times;
            reward.paramStr1 = SaveKey.Of(questId);
            reward.paramStr2 = SaveKey.Of(times);
        }

        return rewards;
    }

    /// <summary>The award is read and looked up first, so that a malformed one leaves the quest untaken.</summary>
    private bool Pay(int questId, int times, int reason, Vector3? position, Action markTaken)
    {
        if (RewardsOf(questId, times, reason) is not { } rewards)
            return false;

        rewards.ForEach(reward => Inventory.GetConfig(reward.itemId));
        // Marked before the grant, so a repeated call made while items are being added is refused.
        markTaken();
        if (position is { } start)
            Arrivals.Grant(rewards, start);
        else
            Inventory.AddItem(rewards);
        SaveData();
        return true;
    }
}
