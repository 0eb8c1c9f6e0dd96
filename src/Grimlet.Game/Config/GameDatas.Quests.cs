using System.Globalization;

namespace Grimlet.Game;

public sealed partial class GameDatas
{
    /// <summary>The id of the money-sum activity.</summary>
    public const string m_SumMoney = "SumMoney";

    private const string ChristmasGiftBag = "ChristmasGiftBag";
    private const int SevenDays = 7;
    private const int TextsPerSeason = 4;

    /// <summary>The quests by the type of their condition.</summary>
    public Dictionary<int, List<QuestItem>> ConditionTypeQuestMapData { get; private set; } = [];

    public Dictionary<int, List<QuestItem>> QuestTypeMapData { get; private set; } = [];

    /// <summary>The seven-day event's quests by day, counted from 0.</summary>
    public Dictionary<int, List<HD_SevenDaysRewardItem>> SevenDaysRewardQuestDic { get; } = [];

    /// <summary>The periods of the season pass, in order.</summary>
    public List<BattlePassCfgDTO> BattlePassCfgDTOs { get; private set; } = [];

    /// <summary>The quests that start a chain in the gift-bag activity's list.</summary>
    public List<int> ChristmasGiftBagQuestRootId { get; private set; } = [];

    /// <summary>All quests of the money-sum activity.</summary>
    public List<int> SumMoneyQuestRootId { get; private set; } = [];

    /// <summary>The quest types of each activity that has quests.</summary>
    public Dictionary<string, HashSet<int>> ActivityQuestTypeMap { get; } = [];

    /// <summary>The activity that sells each product key.</summary>
    public Dictionary<string, string> ActivityPurchaseKeyMap { get; } = [];

    /// <summary>The season-pass period with that id, else the last one.</summary>
    public BattlePassCfgDTO GetBattlePassCfgDTO(string? period) =>
        BattlePassCfgDTOs.Find(season => season.id == period) ?? BattlePassCfgDTOs[^1];

    private static BattlePassCfgDTO ReadSeason(string[] texts) => new(
        GeneralConfigItem.ParseDate(texts[0]),
        GeneralConfigItem.ParseDate(texts[1]),
        int.Parse(texts[2], CultureInfo.InvariantCulture),
        int.Parse(texts[3], CultureInfo.InvariantCulture),
        texts[0]);

    private void IndexQuests()
    {
        ConditionTypeQuestMapData = Group(QuestData.items, quest => ConditionType(quest.condition));
        QuestTypeMapData = Group(QuestData.items, quest => quest.type);
        BattlePassCfgDTOs = [.. Setting(GeneralConfigConstVal.BATTLE_PASS_TIME).contents.Chunk(TextsPerSeason).Select(ReadSeason)];
        for (int day = 0; day < SevenDays; day++)
            SevenDaysRewardQuestDic[day] = [.. HD_SevenDaysRewardConfig.items.Where(quest => quest.day == day + 1)];
    }

    private void IndexActivities()
    {
        // The gift bag's first quest type is its box progress, which is not part of the list.
        var giftBagQuests = QuestsOfActivity(ChristmasGiftBag, skippedTypes: 1);
        ChristmasGiftBagQuestRootId =
            [.. giftBagQuests.Where(quest => quest.root_id == 0 || quest.root_id == quest.quest_id).Select(quest => quest.quest_id)];
        SumMoneyQuestRootId = [.. QuestsOfActivity(m_SumMoney, skippedTypes: 0).Select(quest => quest.quest_id)];

        foreach (var activity in ActivityConfig.items)
        {
            if (activity.QuestType.Length > 0)
                ActivityQuestTypeMap[activity.id] = [.. activity.QuestType];

            IndexPurchaseKeys(activity);
        }
    }

    private void IndexPurchaseKeys(ActivityItem activity)
    {
        foreach (string key in activity.PurchaseKey.Where(key => key.Length > 0))
        {
            if (!ActivityPurchaseKeyMap.TryAdd(key, activity.id))
                Log.Error($"活动表中充值项重复 = {string.Join(", ", activity.PurchaseKey)}");
        }

        if (activity.id != GameConstVal.DailyGift)
            return;

        foreach (string discountKey in activity.ParamStr.Where(key => key.Length > 0))
            ActivityPurchaseKeyMap.TryAdd(discountKey, activity.id);
    }

    private IEnumerable<QuestItem> QuestsOfActivity(string activityId, int skippedTypes) =>
        (ActivityConfig.Get(activityId)?.QuestType ?? []).Skip(skippedTypes)
            .SelectMany(type => QuestTypeMapData.GetValueOrDefault(type, []));
}
