/*
 * Shows the gun in hand with its core slots and one of two core lists beneath. InitOnceInfo must
 * run first: it hands out the overlays, wires the buttons and readies both lists for filling.
 * ShowWeaponCore then draws the gun and goes through SetUiState to Redraw, which fills lists,
 * slots and the marker. Auto-equip tries each slot in turn, saves once after the last and sums the
 * results up in one sound or tip.
 */
using static Grimlet.Game.CoreRules;

namespace Grimlet.Game;

/// <summary>The core tab: the equipped gun with its four slots, over the list of common or of exclusive cores.</summary>
public sealed class WeaponCoreNode : Widget
{
    private const int TipNothingBetter = 10601;
    private const int TipSlotLocked = 10602;
    private const int TipRankTooLow = 10121;
    private const int TipEmptySlot = 10108;
    private const int TipNeedsRank = 124500;
    private const int TipShowExclusive = 124501;
    private const int TipShowCommon = 124502;

    [Bind] private WeaponStage m_Showcase = null!;
    [Bind] private Image m_GunQuality = null!;
    [Bind] private Text m_GunTitle = null!, m_SwitchText = null!;
    [Bind("EquipCoreItem")] private CoreCell[] m_Slots = [];
    [Bind] private Button m_CoreSwitchBtn = null!, m_PropertyBtn = null!, m_AutoBtn = null!;
    [Bind] private Node m_OtherListUp = null!;
    [Bind] private WeaponCoreQualityNode m_CoreQualityNode = null!;
    [Bind] private WeaponCoreExclusiveNode m_CoreExclusiveNode = null!;

    /// <summary>What auto-equip did for a slot, the most noteworthy first.</summary>
    private enum Outcome
    {
        Placed,
        RankTooLow,
        NothingBetter,
    }

    public void InitOnceInfo(WeaponCorePropertyNode summary, WeaponCoreTotalNode rules)
    {
        m_CoreQualityNode.InitOnceInfo(rules);
        m_CoreExclusiveNode.InitOnceInfo();
        m_CoreSwitchBtn.OnClick(OnCoreSwitchBtn);
        m_PropertyBtn.OnClick(summary.ShowNode);
        m_AutoBtn.OnClick(OnAutoBtn);
        // Each pass has its own slot variable, so every handler keeps the index of its own cell; a
        // cell without a button gets no handler.
        foreach (var (slot, cell) in m_Slots.Index())
            cell.Button?.OnClick(() => OnEquipCoreItem(slot));
    }

    public void ShowWeaponCore()
    {
        m_GunQuality.SetSprite(GameConstVal.NumToIcon[CurrentGun.ranklevel]);
        m_GunTitle.Tip = CurrentGun.sourceLanguage;
        m_Showcase.ShowGun(WeaponLook.Picture(CurrentGun), Weapons.GetWeaponStepMinZero(CurrentGun.name));
        SetUiState(exclusive: false);
    }

    public void Redraw()
    {
        m_CoreQualityNode.ShowUiNode();
        m_CoreExclusiveNode.ShowUiNode();
        // The marker speaks for the list that is hidden: while the common one is up, it tells
        // whether an exclusive core can be raised, and the other way round.
        m_OtherListUp.Active = CanRaiseIn(m_CoreQualityNode.Node.Active ? Tables.ExclusiveCoreLocationMapData : Tables.CommonCoreLocationMapData);
        foreach (var (slot, cell) in m_Slots.Index())
            SetEquipIndexUi(slot, cell);
    }

    public void OnAutoBtn()
    {
        // Min relies on the order in which Outcome is declared. NothingBetter, Placed and
        // RankTooLow together give Placed, so one filled slot is enough for the sound.
        var outcome = Enumerable.Range(0, WeaponCoreMgr.SlotCount).Select(SetAutoEquip).Min();
        Cores.ChangeAndSaveData();
        if (outcome == Outcome.Placed)
            Global.gApp.gAudioSource.PlayOneShot(AudioConfig.Equip_Weapon);
        else
            FloatingTip.Show(outcome == Outcome.RankTooLow ? TipRankTooLow : TipNothingBetter);
    }

    /// <summary>
    /// A group the player has no record of counts as nothing to raise.
    /// </summary>
    private static bool CanRaiseIn(List<WeaponCoreGroupItem> groups) =>
        groups.Exists(group => Cores.GetCoreGroupDTOById(group.id) is { } owned && owned.m_ItemMap.Values.Any(Cores.IsCanUpCore));

    private static void OnEquipCoreItem(int slot)
    {
        if (IsSlotOpen(slot))
            Panels.OpenPanel(Wndid.WeaponCoreEquipMsgUI, $"{slot}");
        else
            FloatingTip.Show(TipSlotLocked);
    }

    /// <summary>
    /// A closed slot gets no candidates, so best is null and whatever the slot held is taken out.
    /// Among the rest, the first fitting core wins, which makes the order of Candidates the
    /// ranking.
    /// </summary>
    private Outcome SetAutoEquip(int slot)
    {
        var free = Candidates(slot).Where(core => IsSlotOpen(slot) && core.IsActivated() && !core.IsInOtherSkillSlot(slot)).ToList();
        var best = free.Find(core => core.IsUsable() && !core.IsForAnotherGun());
        // No core counts as id 0, so an empty slot that stays empty is no change.
        bool changes = IdIn(slot) != (best?.id ?? 0);
        if (changes)
            Put(slot, best);
        if (best is null)
            return free.TrueForAll(core => core.IsUsable()) ? Outcome.NothingBetter : Outcome.RankTooLow;
        if (!changes)
            return Outcome.NothingBetter;

        Upgrades.Bounce(m_Slots[slot].Node);
        return Outcome.Placed;
    }

    private void SetUiState(bool exclusive)
    {
        // The lists are switched before Redraw, which reads the common list's Active flag to pick
        // the groups for the marker.
        m_CoreQualityNode.Node.Active = !exclusive;
        m_CoreExclusiveNode.Node.Active = exclusive;
        m_SwitchText.Tip = exclusive ? TipShowCommon : TipShowExclusive;
        Redraw();
    }

    /// <summary>
    /// There is no separate field for the state: if the common list is active now, the exclusive
    /// one is asked for.
    /// </summary>
    private void OnCoreSwitchBtn() => SetUiState(exclusive: m_CoreQualityNode.Node.Active);

    private static void SetEquipIndexUi(int slot, CoreCell cell)
    {
        if (IdIn(slot) > 0)
            cell.Show(Cores.GetEquipCoreDTOByIndex(slot));
        else
            cell.ShowEmpty(slot, IsSlotOpen(slot) ? TipEmptySlot : TipNeedsRank, grey: !IsSlotOpen(slot), Cores.IsCanEquipCore(slot));
    }
}
