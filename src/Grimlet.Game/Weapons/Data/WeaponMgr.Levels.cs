namespace Grimlet.Game;

// Levels, steps, their caps and prices, and the attack that comes of them.
public partial class WeaponMgr
{
    /// <summary>What the level-up checks answer when nothing is in the way; any other answer is a tip id.</summary>
    public const int Allowed = 0;

    private const int TipGunLocked = 1004;
    private const int TipTopLevel = 3046;
    private const int TipLocked = 3091;
    private const int ColourStep = (int)WeaponQuality.Colours;
    private const int CapOfUnknownStep = 100;

    private static GunsStepUpItem[] Steps => Tables.GunsStepUpConfig.items;

    public int GetWeaponLevel(string? weaponName) => string.IsNullOrEmpty(weaponName) ? 1 : Record(weaponName).level;

    public int GetWeaponShowLevel(string? weaponName) => GetWeaponLevel(weaponName);

    public void SetWeaponLevel(string weaponName, int level) => SaveIfChanged(ref Record(weaponName).level, level);

    /// <summary>The stored step, which is -1 until one has been set.</summary>
    public int GetWeaponStep(string weaponName) => Record(weaponName).step;

    public int GetWeaponStep(ItemItem weaponItem) => GetWeaponStep(weaponItem.name);

    public int GetWeaponStepMinZero(string weaponName) => Math.Max(GetWeaponStep(weaponName), 0);

    public int GetSecondWeaponStep(string weaponName) => GetWeaponStepMinZero(weaponName);

    public int GetSecondWeaponStep(ItemItem itemItem) => GetWeaponStepMinZero(itemItem.name);

    public void SetWeaponStep(string weaponName, int step) => SaveIfChanged(ref Record(weaponName).step, step);

    public bool GetIsSuperGun(string weaponName) => GetWeaponStep(weaponName) >= ColourStep;

    public bool GetIsSuperGun(ItemItem itemConfig) => GetIsSuperGun(itemConfig.name);

    public int GetRealMaxLv() => GeneralSetting.Int(GeneralConfigConstVal.MAXWPN_LV);

    /// <summary>The highest level that any main gun can reach now.</summary>
    public int GetMaxQualityLv() => GetCurQualityMaxLv(ColourStep);

    public int GetMainWpnCount(int quality) => OwnedMainGunRecords().Count(gun => gun.step == quality);

    /// <summary>The level cap of a step. Every gun at the colour step raises that step's cap for all of them.</summary>
    public int GetCurQualityMaxLv(int quality)
    {
        if (Tables.GunsStepUpConfig.Get(quality + 1) is not { } step)
        {
            Log.Error("quality 不存在  " + SaveKey.Of(quality));
            return CapOfUnknownStep;
        }

        if (quality < ColourStep)
            return step.maxLevel;

        int petBonus = IsOwned(GameConstVal.WWingsOfSalvation) ? GeneralSetting.Int(GeneralConfigConstVal.SALVATION_WEAPON_LV_ADDITION) : 0;
        int gunBonus = GeneralSetting.Int(GeneralConfigConstVal.COLOR_WPNIMPROVELV) * GetMainWpnCount(quality);
        return Math.Min(GetRealMaxLv(), step.maxLevel + petBonus + gunBonus);
    }

    /// <summary>The level cap that a gun has, or would have, at a step.</summary>
    public int GetQualityMaxLvOf(ItemItem gun, int step)
    {
        int cap = GetCurQualityMaxLv(step);
        return step < ColourStep || GetWeaponStep(gun.name) == step
            ? cap
            : Math.Min(GetRealMaxLv(), cap + GeneralSetting.Int(GeneralConfigConstVal.COLOR_WPNIMPROVELV));
    }

    public int CalStep(ItemItem itemConfig) =>
        IsMainGun(itemConfig) ? CalStep(itemConfig, GetWeaponLevel(itemConfig.name)) : itemConfig.qualevel;

    /// <summary>The step that a level belongs to, never below the item's base step.</summary>
    public int CalStep(ItemItem itemConfig, int curLv)
    {
        for (int step = 0; step < Steps.Length; step++)
        {
            if (curLv <= GetCurQualityMaxLv(step))
                return Math.Max(step, itemConfig.qualevel);
        }

        return Steps.Length - 1;
    }

    /// <summary>A gun at the cap of its own step passes too: the screens then offer the step-up.</summary>
    public int CanLevelUp(string weaponName)
    {
        if (!IsOwned(weaponName))
            return TipGunLocked;

        return HasHigherLevel(weaponName) ? Allowed : TipTopLevel;
    }

    public int CanLevelUpSub(string weaponName)
    {
        var item = ItemOf(weaponName);
        if (!IsOwned(weaponName))
            return IsBoughtWithItems(item) ? CommonTips.TipShortOf : TipLocked;

        return SubColumn("base_params_", item, GetWeaponLevel(weaponName) + 1).Length > 0 ? Allowed : TipTopLevel;
    }

    /// <summary>Neither pays nor looks at caps.</summary>
    public bool LevelUp(string weaponName)
    {
        var item = ItemOf(weaponName);
        int next = GetWeaponLevel(weaponName) + 1;
        bool hasRow = IsMainGun(item) ? Tables.GunDataConfig.Get(next) != null : Tables.GunSubDataConfig.Get(next) != null;
        if (!hasRow)
            return false;

        SetWeaponLevel(weaponName, next);
        if (IsMainGun(item))
        {
            Events.Broadcast(MsgIds.MainWpnLvUp, weaponName);
            Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.UP_MAINWEAPON, 1);
        }
        else if (item.showtype == ItemTypeConstVal.PET)
        {
            Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.UP_ROBOT, 1);
        }

        return true;
    }

    /// <summary>The price of the next level as [item id, amount]; empty when the tables have none.</summary>
    public double[] GetLevelUpCost(ItemItem itemConfig)
    {
        int level = GetWeaponLevel(itemConfig.name);
        return IsMainGun(itemConfig) ? GunColumn(itemConfig.name + GameConstVal.Cost, level) : SubColumn("base_cost_", itemConfig, level);
    }

    /// <summary>Whether an equipped item of this kind can be improved with what the player holds.</summary>
    public bool CanUpdateWeapon(int itemType) => itemType switch
    {
        ItemTypeConstVal.BASE_MAIN_WEAPON => Catalogued(m_Data.curMainWeapon).Any(CanUpdateWeapon),
        ItemTypeConstVal.SUB_WEAPON => Catalogued(m_Data.curSubWeapon).Any(CanUpdateWeapon),
        ItemTypeConstVal.PET => Catalogued(m_Data.curEquipPet).Any(CanUpdatePet),
        _ => false,
    };

    public bool CanUpdateWeapon(ItemItem itemConfig)
    {
        string name = itemConfig.name;
        if (!GetWeaponOpenState(itemConfig) || (IsMainGun(itemConfig) ? CanLevelUp(name) : CanLevelUpSub(name)) != Allowed)
            return false;

        int step = GetWeaponStepMinZero(name);
        if (IsMainGun(itemConfig) && GetWeaponLevel(name) == GetCurQualityMaxLv(step))
            return Steps[step].stepUpCost is [_, ..] materials && Inventory.HoldsAll(materials);

        return GetLevelUpCost(itemConfig) is [var currency, var price, ..] && Inventory.GetItem((int)currency) >= price;
    }

    /// <summary>Damage a second at any level and step, as the screens show it.</summary>
    public double ShownAttack(string name, int level, int step)
    {
        var gun = ItemOf(name);
        return gun.showParam / gun.dtime * GunColumn(GetFormName(name), level).FirstOrDefault() * Steps[step].atkParam;
    }

    public double GetWpnShowAtk(string wpnName) => ShownAttack(wpnName, GetWeaponLevel(wpnName), GetWeaponStepMinZero(wpnName));

    /// <summary>The main gun with the highest shown attack; of equals, the one in hand.</summary>
    public string? GetStrongestGun() =>
        OwnedMainGunRecords().Select(gun => gun.id).MaxBy(name => (GetWpnShowAtk(name), name == m_Data.curMainWeapon));

    public double GetNextWpnShowAtkInCurQuality(string wpnName) =>
        ShownAttack(wpnName, GetWeaponLevel(wpnName) + 1, GetWeaponStepMinZero(wpnName));

    /// <summary>The shown attack of the next level at that level's step; -1 at the top.</summary>
    public double GetNextShowAtk(string wpnName)
    {
        if (!HasHigherLevel(wpnName))
            return -1;

        int next = GetWeaponLevel(wpnName) + 1;
        return ShownAttack(wpnName, next, Math.Max(CalStep(ItemOf(wpnName), next), GetWeaponStep(wpnName)));
    }

    /// <summary>The base damage that one gun would have in a fight at another gun's level, which the cores raise.</summary>
    public double GetFightConfigAtk(ItemItem weaponItem, string wpnName)
    {
        int level = GetWeaponLevel(wpnName) + Managers.GetWeaponCoreMgr().ExtraGunLevels;
        return GunColumn(weaponItem.name, Math.Min(level, Tables.GunDataConfig.items[^1].level)).FirstOrDefault();
    }

    /// <summary>The damage bases of the player skills, which follow the highest gun level.</summary>
    public WeaponLvParam_dataItem? GetMaxFightConfigAtk() => Tables.WeaponLvParam_data.Get(
        OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).Select(gun => GetWeaponLevel(gun.name)).DefaultIfEmpty(-1).Max());

    private static IEnumerable<ItemItem> Catalogued(params IEnumerable<string> names) =>
        names.Where(name => !string.IsNullOrEmpty(name)).Select(Tables.GetItemDataByName).OfType<ItemItem>();

    private static double[] GunColumn(string column, int level) => Column(column, Tables.GunDataConfig.Get(level));

    private static double[] SubColumn(string prefix, ItemItem item, int level) =>
        Column(prefix + SaveKey.Of(item.qualevel), Tables.GunSubDataConfig.Get(level));

    private static double[] Column(string column, TableRecord? row) => row?.Column<double[]>(column) ?? [];

    private bool HasHigherLevel(string gunName)
    {
        int level = GetWeaponLevel(gunName);
        return level < GetMaxQualityLv() && GunColumn(gunName, level + 1).Length > 0;
    }
}
