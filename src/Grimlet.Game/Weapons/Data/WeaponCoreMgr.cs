namespace Grimlet.Game;

/// <summary>
/// Keeps the weapon cores and their four slots: growth, ability and two for skills. The screens change the records and then call
/// <see cref="ChangeAndSaveData"/>.
/// </summary>
public partial class WeaponCoreMgr : BaseDataMgr<WeaponCoreDTO>
{
    public const int SlotCount = 4;

    /// <summary>The gun rank that opens the second skill slot.</summary>
    public const int SecondSkillSlotRank = 5;

    public const string s_SkillCoreTagName = "SkillCore";

    private const string s_SaveFileName = "weaponcore";
    private const int FirstSkillSlot = 2;
    private const int SecondSkillSlot = 3;

    public static readonly string[] s_CoreTagName = ["GrowCore", "AbilityCore", s_SkillCoreTagName];

    // These hold the save record's own core objects.
    public readonly List<CoreDTO> m_GrowCoreIdList = [];
    public readonly List<CoreDTO> m_AbilityCoreIdList = [];
    public readonly List<CoreDTO> m_SkillCoreIdList = [];

    public WeaponCoreMgr() => OnInit();

    public int WeaponCoreOpenPass => GeneralSetting.Int(GeneralConfigConstVal.WEAPON_CORE_OPEN_PASS);

    public int AutoPlayerSkill
    {
        get => m_Data.m_AutoPlayerSkill;
        set => SaveIfChanged(ref m_Data.m_AutoPlayerSkill, value);
    }

    public bool HasFittedCore => m_Data.m_EquipCores.Values.Any(slot => slot.id > 0);

    /// <summary>In the order of the tags.</summary>
    private List<CoreDTO>[] CoreLists => [m_GrowCoreIdList, m_AbilityCoreIdList, m_SkillCoreIdList];

    public override void OnInit()
    {
        Init(s_SaveFileName);
        SetData(m_Data ?? new WeaponCoreDTO());
    }

    public override void SetData(WeaponCoreDTO dto)
    {
        m_Data = dto;
        FirstDataInit();
    }

    public bool IsFunctionOpened() => Passes.GetCurPassId() >= WeaponCoreOpenPass;

    public CoreGroupDTO? GetCoreGroupDTOById(int groupId) => m_Data.m_AllCoreItems.GetValueOrDefault(SaveKey.Of(groupId));

    public CoreDTO GetEquipCoreDTOByIndex(int index) => m_Data.m_EquipCores[SaveKey.Of(index)];

    public ItemDTO? GetItem(int itemId) => m_Data.m_ItemDTOs.GetValueOrDefault(SaveKey.Of(itemId));

    public void ChangeAndSaveData()
    {
        SaveData();
        UpdateCoreCollecEffects();
        UpdateCoreEquipEffects();
        UpdateCoreUiEffects();
    }

    /// <summary>Copies a core's new level into the slots that hold it.</summary>
    public void WeaponCoreLvUp(int coreId, int coreLevel)
    {
        foreach (var slot in m_Data.m_EquipCores.Values.Where(slot => slot.id == coreId))
            slot.level = coreLevel;
    }

    /// <summary>Whether a gun would cost the player one of the equipped cores.</summary>
    public bool LosesCore(ItemItem gun) => UnfitSlots(gun).Any(slot => slot.level >= 1);

    /// <summary>Empties the slots whose cores do not fit the new main gun.</summary>
    public void ChangeNewWeapon(int newWeaponId)
    {
        foreach (var slot in UnfitSlots(Tables.ItemData.Get(newWeaponId)))
            slot.id = slot.level = 0;
        ChangeAndSaveData();
    }

    /// <summary>Whether there is a core to equip or one to raise.</summary>
    public bool CanUpdateCore() =>
        IsFunctionOpened() && (Enumerable.Range(0, SlotCount).Any(IsCanEquipCore) || CoreLists.Any(cores => cores.Exists(IsCanUpCore)));

    /// <summary>Whether a slot is empty and the player owns a core for it.</summary>
    public bool IsCanEquipCore(int index)
    {
        if (index is < 0 or >= SlotCount || GetEquipCoreDTOByIndex(index).id > 0)
            return false;

        var gun = Tables.ItemData.Get(Weapons.GetCurMainWeaponId());
        return CoreLists[Math.Min(index, FirstSkillSlot)].Exists(core => core.level > 0 && !IsEquipped(core) && Fits(core, index, gun));
    }

    public bool IsCanUpCore(CoreDTO? coreDTO) =>
        coreDTO != null && LevelRow(coreDTO.id, coreDTO.level + 1) is { cost: [_, ..] cost } && Inventory.HoldsAll(cost);

    /// <summary>The table row of one level of a core; null outside its levels.</summary>
    public static WeaponCore_dataItem? LevelRow(int coreId, int level) =>
        Tables.WeaponCore.Get(coreId) is { } core && level >= 1 && level <= core.WeaponCore_data.Length
            ? Tables.WeaponCore_data.Get(core.WeaponCore_data[level - 1])
            : null;

    private static bool Fits(CoreDTO core, int slotIndex, ItemItem? gun) =>
        gun != null
        && Tables.WeaponCore.Get(core.id) is { } row
        && row.ranklevel <= gun.ranklevel
        && (row.itemId < 0 || row.itemId == gun.id)
        && (slotIndex != SecondSkillSlot || gun.ranklevel >= SecondSkillSlotRank);

    private IEnumerable<CoreDTO> UnfitSlots(ItemItem? gun) =>
        Enumerable.Range(0, SlotCount).Where(index => !Fits(GetEquipCoreDTOByIndex(index), index, gun)).Select(GetEquipCoreDTOByIndex);

    private bool IsEquipped(CoreDTO core) => m_Data.m_EquipCores.Values.Any(slot => slot.id == core.id);

    /// <summary>Completes the record from the tables and rebuilds all that is derived from it.</summary>
    private void FirstDataInit()
    {
        for (int index = 0; index < SlotCount; index++)
            m_Data.m_EquipCores.TryAdd(SaveKey.Of(index), new CoreDTO());
        Array.ForEach(CoreLists, cores => cores.Clear());
        Array.ForEach(Tables.WeaponCoreGroup.items, CompleteGroup);
        foreach (var slot in m_Data.m_EquipCores.Values)
        {
            CoreDTO? core = CoreLists.SelectMany(cores => cores).FirstOrDefault(core => core.id == slot.id);
            (slot.id, slot.level) = (core?.id ?? 0, core?.level ?? 0);
        }

        ChangeAndSaveData();
    }

    private void CompleteGroup(WeaponCoreGroupItem row)
    {
        var group = m_Data.m_AllCoreItems.GetOrAdd(row.id, id => new CoreGroupDTO { m_Id = id });
        int[] coreIds = [row.growCore, row.abilityCore, row.skillCore];
        foreach ((int coreId, string tag, var list) in coreIds.Zip(s_CoreTagName, CoreLists))
        {
            // A saved core stays, unless the tables no longer have it and its group is given another one.
            var core = group.m_ItemMap.GetValueOrDefault(tag) ?? new CoreDTO();
            if (coreId > 0 && Tables.WeaponCore.Get(core.id) is null)
                core.id = coreId;
            if (Tables.WeaponCore.Get(core.id) is not { } config)
                continue;

            core.level = Math.Clamp(core.level, 0, config.WeaponCore_data.Length);
            group.m_ItemMap[tag] = core;
            list.Add(core);
        }

        group.UpdateLevel();
    }
}
