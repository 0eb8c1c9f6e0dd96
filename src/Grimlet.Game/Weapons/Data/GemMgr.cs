namespace Grimlet.Game;

/// <summary>The gem bag. Two gems of one kind and level fuse into the next level, whose item id is one higher.</summary>
public class GemMgr : BaseDataMgr<GemDTO>
{
    public GemMgr() => OnInit();

    /// <summary>The gem lent for the challenge that is being played; 0 or less for none. Its run keeps it.</summary>
    public int TryGem { get; set; }

    private static int TopLevel => GeneralSetting.Int(GeneralConfigConstVal.GEM_MAXLV);

    public static int LevelOf(int gemId) => gemId % 100;

    public override void OnInit()
    {
        Init("gem");
        m_Data ??= new GemDTO();
    }

    /// <summary>Whether the player has ever had a gem. One that is gone from the bag leaves its entry there.</summary>
    public bool KnowsGems => m_Data.UnInlaidGems.Values.Any(kind => kind.UnInlaidGems.Count > 0);

    public double GetGemCount(int itemId) => m_Data.GetGemCount(itemId);

    public double GetGemCountByType(int geyType) => m_Data.GetGemTypeDTOByType(geyType).UnInlaidGems.Values.Sum();

    /// <summary>Whether two gems of a kind wait to be fused.</summary>
    public bool HasTwins(int gemType) => m_Data.GetGemTypeDTOByType(gemType).UnInlaidGems
        .Any(entry => entry.Value >= 2 && LevelOf(SaveKey.ToId(entry.Key)) < TopLevel);

    /// <summary>One item id for each gem of a kind, in the order of the bag.</summary>
    public IEnumerable<int> GenerateGemShowInfo(int gemType) => m_Data.GetGemTypeDTOByType(gemType).UnInlaidGems
        .Where(entry => entry.Value >= 1)
        .SelectMany(entry => Enumerable.Repeat(SaveKey.ToId(entry.Key), (int)entry.Value));

    public void AddGem(ItemDTO itemDTO)
    {
        m_Data.AddGem(itemDTO);
        SaveData();
    }

    /// <summary>The new gem's item id, or 0 when nothing could be fused.</summary>
    public int FuseGem(int itemId) => Fuse(itemId, pairs: 1) ? itemId + 1 : 0;

    public bool FuseAllGem(int itemId) => Fuse(itemId, pairs: (int)(GetGemCount(itemId) / 2));

    protected override void Repair()
    {
        foreach (var gems in m_Data.UnInlaidGems.Values.Select(kind => kind.UnInlaidGems))
        {
            foreach (string gem in gems.Keys)
                gems[gem] = Math.Clamp(gems[gem], 0, MostOfAKind);
        }
    }

    private static bool Fuse(int itemId, int pairs)
    {
        if (pairs <= 0 || LevelOf(itemId) >= TopLevel)
            return false;

        if (!Inventory.ReduceItem(new ItemDTO(itemId, 2 * pairs, BehaviorTypeConstVal.OPT_GEM_FUSE)))
            return false;

        Inventory.AddItem(new ItemDTO(itemId + 1, pairs, BehaviorTypeConstVal.OPT_GEM_FUSE));
        return true;
    }
}
