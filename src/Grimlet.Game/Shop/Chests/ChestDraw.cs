using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game;

/// <summary>
/// Turns a kind of chest's drop rows into items. It grants nothing, so a caller can draw, then take the price, then grant.
/// </summary>
public sealed class ChestDraw
{
    public const int PackSize = 10;

    /// <summary>How grand the effect is that announces an item, from 0 to 5.</summary>
    public static readonly IReadOnlyDictionary<int, int> QualityToEffectIndex = new Dictionary<int, int>
    {
        [GOLD] = 2,
        [DIAMOND] = 2,
        [EXP] = 2,
        [ENERGY] = 2,
        [VEX] = 4,
        [WEAPON_CHIP] = 4,
        [RED_HEART] = 3,
        [GREENCHIP] = 1,
        [BLUECHIP] = 2,
        [PURPLECHIP] = 3,
        [ORANGECHIP] = 4,
        [COLORCHIP] = 5,
        [BREAD] = 0,
        [WOOD] = 0,
        [STONE] = 0,
        [IRON] = 0,
        [WATER] = 0,
        [MEDICALKITS] = 0,
    };

    private const string NoConfig = "No config!";
    private const string ConfigError = "Config error!";

    private readonly int m_Kind;
    private readonly int[] m_TierWeights;

    /// <summary>Each an item id followed by its lowest and highest count for every tier.</summary>
    private readonly List<List<int>> m_Rows;

    private ChestDraw(int kind, List<int> dropIds)
    {
        m_Kind = kind;
        m_TierWeights = Tables.DropData[dropIds[0]].rate;
        m_Rows = dropIds.ConvertAll(id => Tables.BoxDropRandomMap[id]);
    }

    public static int EffectLevel(int itemId) => QualityToEffectIndex.GetValueOrDefault(itemId);

    /// <summary>The draw for a kind of chest; none, with a floating tip, when its rows are missing or malformed.</summary>
    public static ChestDraw? For(int kind)
    {
        if (Tables.BoxDropTypeMap.GetValueOrDefault(kind) is not { Count: > 0 } dropIds)
            return Refuse<ChestDraw>(NoConfig);

        var draw = new ChestDraw(kind, dropIds);
        bool sound = draw.m_TierWeights.Sum() > 0 && draw.m_Rows.TrueForAll(row => row.Count == 2 * draw.m_TierWeights.Length + 1);
        return sound ? draw : Refuse<ChestDraw>(ConfigError);
    }

    /// <summary>One chest whose rows share a tier; none, with a floating tip, when it would be empty.</summary>
    public List<ItemDTO>? Single()
    {
        int tier = DrawTier();
        var items = m_Rows.Select(row => Roll(row, tier, BehaviorTypeConstVal.OPT_RANDOM_BOX)).OfType<ItemDTO>().ToList();
        foreach (var item in items)
        {
            item.paramStr1 = $"{m_Kind}";
            item.paramStr2 = $"{tier}";
            item.paramStr3 = m_Kind == GameDatas.m_ADBox ? $"{Misc.adBoxTimes}" : null;
        }
        return items.Count > 0 ? items : Refuse<List<ItemDTO>>(ConfigError);
    }

    /// <summary>Ten chests in which every row draws its own tier; one of them starts with an extra item.</summary>
    public List<List<ItemDTO>> Pack()
    {
        int luckyChest = Rng.Range(0, PackSize);
        var extra = GetExternItemDTO();
        var chests = new List<List<ItemDTO>>();
        for (int chest = 0; chest < PackSize; chest++)
        {
            var rolled = m_Rows.Select(row => Roll(row, DrawTier(), BehaviorTypeConstVal.OPT_VEX_BUY_TEN_BOX));
            chests.Add([.. rolled.Prepend(chest == luckyChest ? extra : null).OfType<ItemDTO>()]);
        }
        return chests;
    }

    /// <summary>The item of the first row that gives anything, or none.</summary>
    public ItemDTO? FirstItem(int reason)
    {
        int tier = DrawTier();
        return m_Rows.Select(row => Roll(row, tier, reason)).FirstOrDefault(item => item is not null);
    }

    private static T? Refuse<T>(string text) where T : class
    {
        FloatingTip.Show(text);
        return null;
    }

    private static ItemDTO? Roll(List<int> row, int tier, int reason)
    {
        int count = Rng.Range(row[2 * tier + 1], row[2 * tier + 2] + 1);
        double factor = row[0] == GOLD ? Tables.GoldParamsConfig[Managers.GetBaseAttrMgr().GetLevel()].coinParams : 1;
        return count > 0 ? new ItemDTO(row[0], count * factor, reason) : null;
    }

    private static ItemDTO? GetExternItemDTO()
    {
        double[][] triples = [.. GeneralSetting.Doubles(GeneralConfigConstVal.SHOPTEN_BOXEXITEM).Chunk(3)];
        double roll = Rng.Range(0, (int)triples.Sum(triple => triple[2]));
        double[]? picked = Array.Find(triples, triple => (roll -= triple[2]) <= 0);
        return picked is null ? null : new ItemDTO((int)picked[0], picked[1], BehaviorTypeConstVal.OPT_VEX_BUY_TEN_BOX);
    }

    private int DrawTier() => Rng.Weighted(m_TierWeights);
}
