/*
 * Finds an item's row, lets the strategy for its showtype change the player's amount, then
 * completes the record and informs quests and logs. GetConfig is the gate: an unknown item or
 * unserved kind throws before that item's amount is touched. Grants run through AddItem, which
 * calls itself to give replacements for a full item; payments run through ReduceItem, whose list
 * form checks the whole list first. The factory stores no amounts itself. It writes num, result
 * and after into the ItemDTO it is given, so a record used again carries what the last call left
 * in it.
 */
using static Grimlet.Game.FilterTypeConstVal;

namespace Grimlet.Game;

/// <summary>The one way to grant, pay or count anything that the player can own.</summary>
public sealed partial class GameItemFactory
{
    private const int TipNotEnough = 3080;
    private const int TipMalformedList = 3081;
    /// <summary>
    /// The text is filled with the cap, the replacement's name and the replacement's amount, in
    /// that order.
    /// </summary>
    private const int TipReplaced = 5851;

    private static readonly PerGame<GameItemFactory> s_instance = new(() => new GameItemFactory(Managers));

    private readonly SystemMgr m_Managers;
    private readonly Dictionary<int, BaseItemStrategy> m_ItemStrategyMap;

    private GameItemFactory(SystemMgr managers)
    {
        m_Managers = managers;
        m_ItemStrategyMap = CreateStrategies(managers);
    }

    public static GameItemFactory GetInstance() => s_instance.Value;

    /// <summary>Whether items of this kind can be granted and paid.</summary>
    public bool Serves(int itemType) => m_ItemStrategyMap.ContainsKey(itemType);

    /// <exception cref="BussinessException">The catalogue lacks the item, or its kind cannot be owned.</exception>
    public ItemItem GetConfig(int itemId)
    {
        var config = Tables.ItemData.Get(itemId);
        if (config != null && Serves(config.showtype))
            return config;

        Log.Info($"Item {itemId} cannot be owned");
        throw new BussinessException(BussinessException.UnknownItem);
    }

    /// <summary>
    /// Throws for an item that cannot be owned, rather than returning 0.
    /// </summary>
    public double GetItem(int itemId) => StrategyOf(itemId).GetItem(itemId);

    public void AddItem(ItemDTO itemDTO)
    {
        var config = GetConfig(itemDTO.itemId);
        // The key is present, since GetConfig has already refused kinds without a strategy.
        var strategy = m_ItemStrategyMap[config.showtype];
        // Fullness is judged on what is held before this grant. A negative maxnum means no cap;
        // with a maxnum of 5, the item is full from 5 held onwards.
        if (IsFull(config))
        {
            // The strategy still runs below, with an amount of 0. An unlocked weapon then reports
            // success, and a package opens without giving its contents. Quests and logs also see 0
            // for the full item, while its replacement is counted by its own AddItem call.
            itemDTO.num = 0;
            GrantReplacement(config, itemDTO.type);
        }

        itemDTO.result = strategy.AddItem(itemDTO);
        // Read back from the strategy instead of being added up here, because some strategies
        // limit or never keep the amount.
        itemDTO.after = strategy.GetItem(config.id);
        CountGrant(config, itemDTO.num);
        if (config.showtype == ItemTypeConstVal.NPC)
        {
            m_Managers.GetNpcMgr().Fresh(false);
            m_Managers.GetNpcMgr().ResetNpcAtkLevel();
        }

        // The reports take the record itself, so they come after num, result and after have their
        // final values.
        ReportLogUtil.instance.SendPropGainLog(itemDTO);
        ELKLogMgr.GetInstance().SendELKLog4Item(new ELKLog4Item(itemDTO) { behaviorType = BehaviorTypeConstVal.LOG_ADD_ITEM });
    }

    /// <summary>What a grant would bring the player now: the item, or its replacement once he can hold no more of it.</summary>
    public ItemDTO WouldReceive(ItemDTO offered) =>
        GetConfig(offered.itemId) is var config && IsFull(config) && ReplacementsOf(config, offered.type) is [var replacement, ..]
            ? replacement
            : offered;

    /// <summary>
    /// Grants run in list order, so an earlier one can fill an item up and turn a later one into
    /// its replacement.
    /// </summary>
    public void AddItem(List<ItemDTO> itemDTOList) => itemDTOList.ForEach(AddItem);

    /// <summary>
    /// A list of odd length shows a tip and grants nothing.
    /// </summary>
    public void AddItem(string[] strs, int behaviorTypeConstVal) => AddItem(DealItems(strs, behaviorTypeConstVal) ?? []);

    public bool CanReduce(ItemDTO itemDTO) => StrategyOf(itemDTO.itemId).CanReduce(itemDTO);

    /// <summary>Whether all the costs can be paid together; tells the player about the first item that is short.</summary>
    public bool CanReduce(List<ItemDTO> itemDTOList)
    {
        // Running totals catch an item that is listed twice. With 100 held and two costs of 60,
        // each passes alone, but the second brings the total to 120 and fails. An empty list can
        // be paid.
        var totals = new Dictionary<int, double>();
        foreach (var cost in itemDTOList)
        {
            double total = totals[cost.itemId] = totals.GetValueOrDefault(cost.itemId) + cost.num;
            if (CanReduce(cost) && total <= GetItem(cost.itemId))
                continue;

            FloatingTip.Show(TipNotEnough, Tip.Text(GetConfig(cost.itemId).sourceLanguage));
            return false;
        }

        return true;
    }

    /// <summary>Takes one cost; the outcome is written to the record's <see cref="ItemDTO.result"/> and returned.</summary>
    public bool ReduceItem(ItemDTO itemDTO)
    {
        var config = GetConfig(itemDTO.itemId);
        var strategy = m_ItemStrategyMap[config.showtype];
        itemDTO.result = strategy.ReduceItem(itemDTO);
        // The base strategy negates num to reuse AddItem, while package strategies leave it alone.
        // A cost of 30 may come back as -30 and is 30 again from here on, for the quests, the logs
        // and the caller.
        itemDTO.num = Math.Abs(itemDTO.num);
        itemDTO.after = strategy.GetItem(config.id);
        if (!itemDTO.result)
            return false;

        m_Managers.GetNpcMgr().NpcQuestChange(CUR_ITEM_NUM_BY_TYPE, config.showtype, itemDTO.num);
        m_Managers.GetNpcMgr().NpcQuestChange(CUR_ITEM_NUM, config.id, itemDTO.num);
        ReportLogUtil.instance.SendPropUseLog(itemDTO);
        ELKLogMgr.GetInstance().SendELKLog4Item(new ELKLog4Item(itemDTO) { behaviorType = BehaviorTypeConstVal.LOG_REDUCE_ITEM });
        return true;
    }

    /// <summary>Takes all the costs or none.</summary>
    public bool ReduceItem(List<ItemDTO> itemDTOList)
    {
        // The whole list is checked before the first cost is taken, so a shortage in the second
        // cost leaves the first unpaid.
        if (!CanReduce(itemDTOList))
            return false;

        foreach (var cost in itemDTOList)
            ReduceItem(cost);
        return true;
    }

    /// <summary>
    /// A malformed list counts as a failed payment, whereas an empty one succeeds without taking
    /// anything.
    /// </summary>
    public bool ReduceItem(string[] strs, int behaviorTypeConstVal) =>
        DealItems(strs, behaviorTypeConstVal) is { } costs && ReduceItem(costs);

    private BaseItemStrategy StrategyOf(int itemId) => m_ItemStrategyMap[GetConfig(itemId).showtype];

    /// <summary>Whether the player can hold no more of it. The master licence leaves no use for a plain one.</summary>
    private bool IsFull(ItemItem config) => (config.maxnum >= 0 && GetItem(config.id) >= config.maxnum)
        || (config.id == SpecialItemIdConstVal.FOUR_TIMES && GetItem(SpecialItemIdConstVal.FIVE_TIMES) > 0);

    /// <summary>
    /// Amounts are used as the table gives them, whatever was offered: three of a full item whose
    /// replacement amount is 50 still bring 50.
    /// </summary>
    private List<ItemDTO> ReplacementsOf(ItemItem capped, int reason) => DealItems(capped.replacement, reason) ?? [];

    private void GrantReplacement(ItemItem capped, int reason)
    {
        foreach (var replacement in ReplacementsOf(capped, reason))
        {
            // A replacement that is full as well is replaced in turn, so the table must not lead
            // full items back to each other.
            AddItem(replacement);
            Arrivals.Change(capped.id, replacement);
            string name = Tip.Text(GetConfig(replacement.itemId).sourceLanguage);
            FloatingTip.Show(Tip.Text(TipReplaced, capped.maxnum, name, replacement.num));
        }
    }

    private void CountGrant(ItemItem item, double amount)
    {
        // Each event carries the amount granted, not the amount held. Five of one item send 5 four
        // times to NpcMgr and four times to QuestMgr, twice under the item's id and twice under
        // its showtype.
        ReadOnlySpan<(float Type, int Subject)> events =
            [(GET_ITEM, item.id), (GET_ITEM_BY_TYPE, item.showtype), (CUR_ITEM_NUM_BY_TYPE, item.showtype), (CUR_ITEM_NUM, item.id)];
        foreach ((float type, int subject) in events)
            m_Managers.GetNpcMgr().NpcQuestChange(type, subject, amount);
        m_Managers.GetMiscMgr().SurvivalBadgeQuestChange(CUR_ITEM_NUM, item.id, amount);
        foreach ((float type, int subject) in events)
            m_Managers.GetQuestMgr().QuestChange(type, subject, (float)amount);
    }
}
