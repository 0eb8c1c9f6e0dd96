/*
 * Keeps a saved set of milestones, ten passes apart, each of which goes from unfinished to
 * claimable to received. FreshPassReward drives the set: it makes one when the list is empty,
 * unlocks what the player has reached and reports whether a claim is possible. Both claim
 * overloads end in ClaimMilestone, which pays only a claimable milestone. ClearPassReward pays
 * what is still claimable and empties the list, so the next refresh builds a new set from the pass
 * the player stands at then.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

// The level-milestone activity: a reward for every tenth pass cleared.
public sealed partial class MiscMgr
{
    private const int PassesPerMilestone = 10;
    private const int TipNotClaimable = 3036;

    public List<PassRewardItemDTO> PassRewardItemList
    {
        get => m_Data.passRewardItemList;
        set => Store(ref m_Data.passRewardItemList, value);
    }

    /// <summary>
    /// BeginLoginDay puts this back to 0 on each new day.
    /// </summary>
    public int PassRewardRed { get => m_Data.passRewardRed; set => Store(ref m_Data.passRewardRed, value); }

    /// <summary>
    /// An empty table keeps the activity closed. Testing the first row alone relies on rows in
    /// ascending order of start, as MakeMilestones does too.
    /// </summary>
    public bool CheckPassRewardOpen() =>
        Tables.PassRewardConfig.items is [var first, ..]
        && Passes.GetPassSerial() >= first.start
        && ActivityOpen(GameConstVal.PassReward);

    /// <summary>Whether a milestone has not been claimed yet.</summary>
    public bool HasMilestonesLeft() =>
        m_Data.passRewardItemList.Count == 0 || m_Data.passRewardItemList.Exists(milestone => milestone.state != QuestStateConstVal.RECEIVED);

    /// <summary>
    /// More than a query: the refresh behind it can make milestones, unlock them and save.
    /// </summary>
    public bool CheckPassRewardRed() => FindActivity(GameConstVal.PassReward) is { } activity && FreshPassReward(activity);

    /// <summary>Makes the run's milestones when it has none, unlocks those reached and tells whether one can be claimed.</summary>
    public bool FreshPassReward(ActivityDTO activityDTO)
    {
        if (activityDTO.id != GameConstVal.PassReward)
            return false;

        var milestones = m_Data.passRewardItemList;
        // MakeMilestones fills this same list, so the loop below also unlocks new milestones that
        // the player has already passed.
        bool changed = milestones.Count == 0 && MakeMilestones();
        foreach (var milestone in milestones.Where(milestone => milestone.state == QuestStateConstVal.UNFINISH && IsReached(milestone)))
        {
            milestone.state = QuestStateConstVal.CAN_RECEIVE;
            changed = true;
        }

        SaveIf(changed);
        return milestones.Any(IsClaimable);
    }

    /// <summary>Ends the run's milestones, granting those that were still claimable.</summary>
    public void ClearPassReward(ActivityDTO activityDTO)
    {
        if (activityDTO.id != GameConstVal.PassReward)
            return;

        // Has to come before the list is cleared, or earned rewards would be lost. The claims
        // leave saving to the call at the end.
        foreach (var milestone in m_Data.passRewardItemList.FindAll(IsClaimable))
            ReceivePassReward(milestone, 1, BehaviorTypeConstVal.OPT_PASS_REWARD, save: false);

        m_Data.passRewardItemList.Clear();
        SaveData();
    }

    public bool ReceivePassReward(PassRewardItemDTO data, int times, int behaviorType, bool save) =>
        ClaimMilestone(data, times, behaviorType, save, flightStart: null);

    /// <summary>Claims the milestone at a list position and flies its reward from <paramref name="position"/>.</summary>
    public bool ReceivePassReward(int idx, int times, int behaviorType, Vector3 position) =>
        ClaimMilestone(m_Data.passRewardItemList[idx], times, behaviorType, save: true, position);

    /// <summary>What a milestone pays. Gold is counted in multiples of the gold of the milestone's pass.</summary>
    public static ItemDTO GetPassRewardItem(PassRewardItemDTO milestone, int behaviorType)
    {
        // The reward number starts at 1 and picks the column; the cell holds item id and amount.
        // The saved index is a row position, so reordering the table changes what existing
        // milestones pay.
        int[] cell = Tables.PassRewardConfig.items[milestone.index].Column<int[]>($"reward{milestone.reward}")!;
        var reward = new ItemDTO(cell[0], cell[1], behaviorType);
        if (reward.itemId == SpecialItemIdConstVal.GOLD)
            reward.num *= Tables.PassData[GeneralSetting.Int(INIT_PASS_ID) + milestone.level].totalGold;

        return reward;
    }

    private static int LastPassSerial => Tables.m_MaxNormalId % PassMgr.LineSize;

    private static bool IsClaimable(PassRewardItemDTO milestone) => milestone.state == QuestStateConstVal.CAN_RECEIVE;

    /// <summary>The current pass never moves beyond the last one, so that milestone needs its own test.</summary>
    private static bool IsReached(PassRewardItemDTO milestone) =>
        milestone.level < Passes.GetPassSerial() || (milestone.level == LastPassSerial && Passes.GetHasPassedMaxPass());

    private bool MakeMilestones()
    {
        var rows = Tables.PassRewardConfig.items;
        int serial = Passes.GetPassSerial();
        // Picks the last row whose start is reached: with starts 10, 50 and 100, serial 60 counts
        // two rows and gives index 1. No row reached gives -1.
        int index = rows.Count(row => row.start <= serial) - 1;
        if (index < 0)
            return false;

        int count = rows[index].num;
        // Serial 47 with 5 rewards gives levels 50 to 90. Near the end the set moves back so that
        // its last level is the last pass: with 300 passes, serial 287 gives 260 to 300, and 260
        // to 280 unlock at once.
        int before = Math.Min(serial / PassesPerMilestone * PassesPerMilestone, LastPassSerial - count * PassesPerMilestone);
        for (int reward = 1; reward <= count; reward++)
        {
            int level = before + reward * PassesPerMilestone;
            m_Data.passRewardItemList.Add(new PassRewardItemDTO { index = index, reward = reward, level = level });
        }

        return true;
    }

    private bool ClaimMilestone(PassRewardItemDTO milestone, int times, int behaviorType, bool save, Vector3? flightStart)
    {
        if (!IsClaimable(milestone))
        {
            FloatingTip.Show(TipNotClaimable);
            return false;
        }

        var reward = GetPassRewardItem(milestone, behaviorType);
        reward.num *= times;
        // Joins row and reward into one number: index 2, reward 3 becomes "203".
        reward.paramStr1 = (milestone.reward + milestone.index * 100).ToString();
        reward.paramStr2 = times.ToString();
        // Set before the grant, so a claim repeated from then on is refused by the check above.
        milestone.state = QuestStateConstVal.RECEIVED;
        if (flightStart is { } start)
            Arrivals.Grant([reward], start);
        else
            Inventory.AddItem(reward);
        SaveIf(save);
        return true;
    }
}
