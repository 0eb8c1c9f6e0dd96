namespace Grimlet.Game;

/// <summary>One step of the season pass: the badges it takes, a free reward and two paid ones.</summary>
/// <param name="NextThreshold">The badges of the quest that follows it in the table, if one does.</param>
public sealed record SeasonMilestone(QuestItem Quest, int? NextThreshold)
{
    public static double Badges => Inventory.GetItem(SpecialItemIdConstVal.SURVIVAL_BADGE_ID);

    public int Threshold => ThresholdOf(Quest);

    public ItemDTO Free => Reward(0);

    public List<ItemDTO> Paid => [Reward(2), Reward(4)];

    public SurvivalBadgeQuestItemDTO? Progress => Misc.GetSurvivalBadgeQuestById(Quest.quest_id);

    /// <summary>The milestones of the running season, in order. One that an update adds comes with the next.</summary>
    public static IEnumerable<SeasonMilestone> OfThisSeason()
    {
        var period = Tables.GetBattlePassCfgDTO(Misc.SurvivalBadgePeriods);
        var quests = Tables.QuestTypeMapData[GameConstVal.SurvivalBadge];
        return quests.Select((quest, i) => new SeasonMilestone(quest, i + 1 < quests.Count ? ThresholdOf(quests[i + 1]) : null))
            .Where(step => step.Quest.quest_id >= period.questStart && step.Quest.quest_id <= period.questEnd && step.Progress is not null);
    }

    private static int ThresholdOf(QuestItem quest) => (int)quest.condition[2];

    private ItemDTO Reward(int at) => new((int)Quest.award[at], Quest.award[at + 1], BehaviorTypeConstVal.OPT_SURVIVAL_BADGE_TAST);
}
