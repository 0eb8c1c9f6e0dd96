namespace Grimlet.Game;

/// <summary>Which core may go where, and which is the better one. The slots are growth, ability, and two for skills.</summary>
public static class CoreRules
{
    public const int FirstSkillSlot = 2;
    public const int SecondSkillSlot = 3;

    private const int AnyGun = -1;

    public static WeaponCoreMgr Cores => Managers.GetWeaponCoreMgr();

    public static ItemItem CurrentGun => Tables.ItemData[Weapons.GetCurMainWeaponId()];

    public static WeaponCoreItem Config(this CoreDTO core) => Tables.WeaponCore[core.id];

    /// <summary>The row of its level; for a core that is not activated, that of level 1.</summary>
    public static WeaponCore_dataItem CurrentRow(this CoreDTO core) => WeaponCoreMgr.LevelRow(core.id, Math.Max(1, core.level))!;

    public static WeaponCore_dataItem? NextRow(this CoreDTO core) => WeaponCoreMgr.LevelRow(core.id, core.level + 1);

    public static bool IsActivated(this CoreDTO core) => core.level > 0;

    public static bool IsUsable(this CoreDTO core) => core.Config().ranklevel <= CurrentGun.ranklevel;

    public static bool IsForAnotherGun(this CoreDTO core) => core.Config().itemId != AnyGun && core.Config().itemId != CurrentGun.id;

    public static string EquipText(this WeaponCore_dataItem row) => Cores.GetPropertyStr(row.effectType1, row.des1, row.gradeParam1);

    public static string CollectText(this WeaponCore_dataItem row) => Cores.GetPropertyStr(row.effectType2, row.des2, row.gradeParam2);

    public static CoreDTO? CoreOfKind(this CoreGroupDTO group, int kind) =>
        group.m_ItemMap.GetValueOrDefault(WeaponCoreMgr.s_CoreTagName[kind]);

    public static bool IsSlotOpen(int slot) => slot != SecondSkillSlot || CurrentGun.ranklevel >= WeaponCoreMgr.SecondSkillSlotRank;

    public static int IdIn(int slot) => Cores.GetEquipCoreDTOByIndex(slot).id;

    /// <summary>The two skill slots never hold the same core.</summary>
    public static bool IsInOtherSkillSlot(this CoreDTO core, int slot) =>
        slot >= FirstSkillSlot && IdIn(FirstSkillSlot + SecondSkillSlot - slot) == core.id;

    /// <summary>The cores of a slot's kind, the best first: activated, then usable, then by score and by rank.</summary>
    public static IEnumerable<CoreDTO> Candidates(int slot) =>
        (slot switch { 0 => Cores.m_GrowCoreIdList, 1 => Cores.m_AbilityCoreIdList, _ => Cores.m_SkillCoreIdList })
        .OrderByDescending(core => (core.IsActivated(), core.IsActivated() && core.IsUsable()))
        .ThenByDescending(core => (core.CurrentRow().score, core.Config().ranklevel));

    /// <summary>Fills a slot, or with no core empties it. The caller saves.</summary>
    public static void Put(int slot, CoreDTO? core)
    {
        var held = Cores.GetEquipCoreDTOByIndex(slot);
        held.id = core?.id ?? 0;
        held.level = core?.level ?? 0;
        Events.Broadcast(MsgIds.WeaponCoreEquipChange, slot);
    }
}
