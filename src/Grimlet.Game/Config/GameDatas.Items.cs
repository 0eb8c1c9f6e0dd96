namespace Grimlet.Game;

public sealed partial class GameDatas
{
    private const int UnlockOrderScale = 100;

    private readonly Dictionary<string, ItemItem> m_ItemsByName = [];

    /// <summary>The items of each kind, in display order.</summary>
    public Dictionary<int, List<ItemItem>> ItemTypeMapData { get; private set; } = [];

    /// <summary>Main weapons, second weapons and pets by kind, keyed by their display order.</summary>
    public Dictionary<int, SortedDictionary<int, ItemItem>> ShowOrderGun { get; } = [];

    /// <summary>Under the pass condition type, the weapons and pets that a pass unlocks, in the order of unlocking.</summary>
    public Dictionary<float, SortedDictionary<int, ItemItem>> OpenOrderGun { get; } = [];

    /// <summary>Item ids left out of the weapon and pet lists.</summary>
    public HashSet<int> NoShowWeaponSet { get; private set; } = [];

    /// <summary>The talent at each place of the talent panel.</summary>
    public Dictionary<int, SkillItem> SkillLocationMapData { get; } = [];

    public List<WeaponCoreGroupItem> CommonCoreLocationMapData { get; private set; } = [];

    public List<WeaponCoreGroupItem> ExclusiveCoreLocationMapData { get; private set; } = [];

    /// <summary>The pre-fight buffs of groups 1 and 2.</summary>
    public Dictionary<int, List<FightBuffItem>> FightBuffTypeMap { get; private set; } = [];

    public ItemItem? GetItemDataByName(string? name) => name is null ? null : m_ItemsByName.GetValueOrDefault(name);

    public SkillItem? GetSkillDataByName(string? name) => SkillData.Get(name);

    /// <summary>The diamonds that stand in for one weapon chip or step-up material; 0 when it has no price.</summary>
    public double GetWpnChipToDiamond(int id)
    {
        double? price = PriceOf(GeneralConfigConstVal.WEAPON_CHIPTO_DIAMOND, id);
        if (price is null)
            Log.Error($"未找到合适的价格 {id}");

        return price ?? 0;
    }

    /// <summary>The diamonds that stand in for one core chip; 0 when it has no price.</summary>
    public double GetWpnCoreChipToDiamond(int id) => PriceOf(GeneralConfigConstVal.WEAPON_CORE_TO_DIAMOND, id) ?? 0;

    private double? PriceOf(string setting, int id)
    {
        double[] pairs = Setting(setting).Doubles();
        for (int i = 0; i + 1 < pairs.Length; i += 2)
        {
            if (pairs[i] == id)
                return pairs[i + 1];
        }

        return null;
    }

    private void IndexItems()
    {
        ItemTypeMapData = Group(ItemData.items.OrderBy(item => item.showorder), item => item.showtype);
        NoShowWeaponSet = [.. Setting(GeneralConfigConstVal.NO_SHOW_WEAPON).Ints()];
        foreach (var item in ItemData.items)
            m_ItemsByName.TryAdd(item.name, item);

        var byPass = OpenOrderGun[FilterTypeConstVal.PASS_ID] = [];
        foreach (int kind in ItemTypeConstVal.WeaponTypes)
        {
            var shown = ShowOrderGun[kind] = [];
            foreach (var weapon in ItemTypeMapData.GetValueOrDefault(kind, []))
            {
                shown.TryAdd(weapon.showorder, weapon);
                if (weapon.opencondition is [FilterTypeConstVal.PASS_ID, var pass, ..])
                {
                    // Within one pass the higher kind comes first: pet, second weapon, main weapon.
                    byPass.TryAdd(((int)pass + 1) * UnlockOrderScale - kind, weapon);
                }
            }
        }
    }

    private void IndexUpgrades()
    {
        const int commonGroup = 1;

        foreach (var skill in SkillData.items)
            SkillLocationMapData.TryAdd(skill.location, skill);

        CommonCoreLocationMapData = [.. WeaponCoreGroup.items.Where(group => group.type == commonGroup).OrderBy(group => group.ranklevel)];
        ExclusiveCoreLocationMapData = [.. WeaponCoreGroup.items.Where(group => group.type != commonGroup)];
        FightBuffTypeMap = Group(FightBuff.items, buff => buff.fightBuffType);
        FightBuffTypeMap.TryAdd(1, []);
        FightBuffTypeMap.TryAdd(2, []);
    }
}
