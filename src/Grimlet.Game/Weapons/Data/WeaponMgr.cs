using static Grimlet.Game.WeaponStateConstVal;

namespace Grimlet.Game;

/// <summary>Owns the player's main guns, second weapons and pets. It changes levels and steps when told to; the screens pay.</summary>
public partial class WeaponMgr : BaseDataMgr<WeaponDTO>
{
    public WeaponMgr() => OnInit();

    /// <summary>The names of a main gun's steps.</summary>
    public enum WeaponQuality
    {
        White,
        Green,
        Blue,
        Purple,
        Orange,
        Colours,
    }

    public string? StartWeapon
    {
        get => m_Data.startWeapon;
        set => SaveIfChanged(ref m_Data.startWeapon, value);
    }

    public string? EndWeapon
    {
        get => m_Data.endWeapon;
        set => SaveIfChanged(ref m_Data.endWeapon, value);
    }

    private static List<ItemItem> MainGuns => CatalogueOf(ItemTypeConstVal.BASE_MAIN_WEAPON);

    public override void OnInit()
    {
        Init("weapon");
        m_Data ??= new WeaponDTO();
    }

    /// <summary>Brings a record of any age in line with the tables.</summary>
    public void AfterInit()
    {
        if (!IsOwned(m_Data.curSubWeapon))
            m_Data.curSubWeapon = "";
        RepairPetSlots();
        MainGuns.ForEach(GiveStep);
        if (!MainGuns.Exists(gun => gun.name == m_Data.curMainWeapon && IsOwned(gun.name)))
            m_Data.curMainWeapon = GetMaxWeaponDTO()?.id ?? new WeaponDTO().curMainWeapon;
        foreach (int kind in ItemTypeConstVal.WeaponTypes)
            Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.WEAPON_UNLOCK, kind, 0);
        if (GetWeaponOpenState(m_Data.curMainWeapon) == NEW)
            SetWeaponOpenState(m_Data.curMainWeapon, EXIST);
    }

    public int GetWeaponOpenState(string weaponName) => Record(weaponName).state;

    /// <summary>Whether the item is owned. Asking unlocks it when its condition has come true.</summary>
    public bool GetWeaponOpenState(ItemItem itemConfig)
    {
        if (IsOwned(itemConfig.name))
            return true;
        if (IsBoughtWithItems(itemConfig) || !FilterFactory.GetInstance().Filter(itemConfig.opencondition))
            return false;

        Unlock(itemConfig);
        return true;
    }

    /// <summary>Makes a locked item the player's own.</summary>
    public void Unlock(ItemItem itemConfig)
    {
        if (IsMainGun(itemConfig))
            NotConditionUnlockMainWeapon(itemConfig);
        else
            SetWeaponOpenState(itemConfig.name, NEW);
    }

    /// <summary>Whether the item is owned, without unlocking anything.</summary>
    public bool IsOwned(string? weaponName) => !string.IsNullOrEmpty(weaponName) && Record(weaponName).state >= EXIST;

    /// <summary>The owned items of a kind in display order, unlocking what is due on the way.</summary>
    public IEnumerable<ItemItem> OwnedWeapons(int itemType) => CatalogueOf(itemType).Where(GetWeaponOpenState);

    public void SetWeaponOpenState(string weaponName, int openState)
    {
        var record = Record(weaponName);
        bool wasLocked = record.state == NONE;
        if (!SaveIfChanged(ref record.state, openState) || !wasLocked || Tables.GetItemDataByName(weaponName) is not { } item)
            return;

        if (IsMainGun(item))
            CountGunAtItsStep(item);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.WEAPON_UNLOCK, item.showtype, 1);
    }

    public void NotConditionUnlockMainWeapon(ItemItem itemConfig)
    {
        SetWeaponOpenState(itemConfig.name, NEW);
        InheritWeaponLv(itemConfig);
        SetWeaponStep(itemConfig.name, CalStep(itemConfig));
        Managers.GetWpnGiftBagMgr().CheckOpenGiftUi(itemConfig.name);
    }

    /// <summary>A new gun starts at the level of the best other one, as far as its own base step allows.</summary>
    public void InheritWeaponLv(ItemItem itemConfig)
    {
        var source = OwnedMainGunRecords().Reverse()
            .Where(gun => gun.id != itemConfig.name && gun.level > 1)
            .MaxBy(gun => gun.level);
        if (source != null)
        {
            StartWeapon = source.id;
            EndWeapon = itemConfig.name;
        }

        SetWeaponLevel(itemConfig.name, Math.Min(source?.level ?? 1, GetCurQualityMaxLv(itemConfig.qualevel)));
    }

    public bool HaveNewWeapon(int itemType) => CatalogueOf(itemType).Exists(HaveNewWeapon);

    public bool HaveNewWeapon(ItemItem itemConfig) => GetWeaponOpenState(itemConfig) && GetWeaponOpenState(itemConfig.name) == NEW;

    /// <summary>Whatever the player owns of a kind is no longer new to him, but for a gun whose show is still to come.</summary>
    public void LookAtAll(int itemType)
    {
        foreach (var item in CatalogueOf(itemType).Where(item => HaveNewWeapon(item) && item.name != EndWeapon))
            SetWeaponOpenState(item.name, EXIST);
    }

    public string GetCurMainWeapon() => m_Data.curMainWeapon;

    public int GetCurMainWeaponId() => IdOf(m_Data.curMainWeapon);

    public bool SetCurMainWeapon(string weaponName)
    {
        if (!SaveIfChanged(ref m_Data.curMainWeapon, weaponName))
            return false;

        Managers.GetWeaponCoreMgr().ChangeNewWeapon(GetCurMainWeaponId());
        return true;
    }

    public string GetCurSubWeapon() => m_Data.curSubWeapon;

    public int GetCurSubWeaponId() => IdOf(m_Data.curSubWeapon);

    public bool SetCurSubWeapon(string weaponName) => SaveIfChanged(ref m_Data.curSubWeapon, weaponName);

    public ItemDTO? GetChip(int itemId) => m_Data.chipMap.GetValueOrDefault(SaveKey.Of(itemId));

    public Dictionary<string, int> GetWeaponLvMap() =>
        m_Data.weaponMap.Where(entry => entry.Value.state > NONE).ToDictionary(entry => entry.Key, entry => entry.Value.level);

    /// <summary>The best main gun owned: level counts first, then rank.</summary>
    public WeaponItemDTO? GetMaxWeaponDTO() => OwnedMainGunRecords().MaxBy(gun => ItemOf(gun.id).ranklevel + 10 * gun.level);

    /// <summary>The item id of the highest-ranking pet owned, or 0 when none is above the lowest rank.</summary>
    public int GetMaxWeaponRank() =>
        CatalogueOf(ItemTypeConstVal.PET).Where(pet => pet.ranklevel > 1 && IsOwned(pet.name)).MaxBy(pet => pet.ranklevel)?.id ?? 0;

    protected override void Repair()
    {
        foreach (var (name, record) in m_Data.weaponMap)
        {
            if (Tables.GetItemDataByName(name) is not { } item)
                continue;

            bool isMainGun = IsMainGun(item);
            record.level = Math.Clamp(record.level, 1, isMainGun ? GetRealMaxLv() : Tables.GunSubDataConfig.items[^1].level);
            record.step = Math.Clamp(record.step, WeaponItemDTO.StepNeverSet, isMainGun ? ColourStep : SuperStep);
            record.qualityLv = Math.Clamp(record.qualityLv, 0, isMainGun && CanBeRaised(item) ? 1 : 0);
        }
    }

    private static List<ItemItem> CatalogueOf(int itemType) => Tables.ItemTypeMapData.GetValueOrDefault(itemType) ?? [];

    private static ItemItem ItemOf(string name) =>
        Tables.GetItemDataByName(name) ?? throw new BussinessException(BussinessException.UnknownItem);

    private static int IdOf(string name) => string.IsNullOrEmpty(name) ? 0 : Tables.GetItemDataByName(name)?.id ?? 0;

    private static bool IsMainGun(ItemItem item) => item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON;

    /// <summary>Holding the price is not enough: only a screen that takes it unlocks such an item.</summary>
    private static bool IsBoughtWithItems(ItemItem item) => item.opencondition is [FilterTypeConstVal.CUR_ITEM_NUM, ..];

    private WeaponItemDTO Record(string name) =>
        m_Data.weaponMap.TryGetValue(name, out var record) ? record : m_Data.weaponMap[name] = new WeaponItemDTO(name, 1);

    private IEnumerable<WeaponItemDTO> OwnedMainGunRecords() => MainGuns.Select(gun => Record(gun.name)).Where(gun => gun.state > NONE);

    private void CountGunAtItsStep(ItemItem gun) =>
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.HAVE_QUALEVEL_GUN, GetWeaponStepMinZero(gun.name), 1);

    /// <summary>Guns of a save that is older than their steps have none yet.</summary>
    private void GiveStep(ItemItem gun)
    {
        var record = Record(gun.name);
        if (GetWeaponOpenState(gun) && record.step == WeaponItemDTO.StepNeverSet)
        {
            SetWeaponStep(gun.name, gun.for13BaseQual);
            SetWeaponLevel(gun.name, Math.Min(record.level + gun.for13BaseLv, GetRealMaxLv()));
        }

        SetWeaponStep(gun.name, Math.Max(record.step, gun.qualevel));
        CountGunAtItsStep(gun);
    }
}
