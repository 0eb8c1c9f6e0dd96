/*
 * Shows one core of a group and sells its next level. InitNode resolves the group and core from
 * the argument, and UpdateUi redraws everything from them. Both buttons lead to SetUpgradeData,
 * since activation is simply the step from level 0 to 1; it pays a CoreBill, raises the level, may
 * equip the core, saves, and then calls UpdateUi again. The bill is worked out anew for each tap,
 * so payment follows the current inventory and not the one last drawn.
 */
using static Grimlet.Game.CoreRules;

namespace Grimlet.Game;

/// <summary>One core in detail, with the button that activates or upgrades it. Its argument is [group id, kind].</summary>
public sealed class WeaponCoreMsgUI : ClosablePopup<int[]>
{
    private const int TipScore = 10161;
    private const int TipNeedsRank = 10160;
    private const int TipOnlyFor = 10181;
    private const int TipGroupOfRank = 10162;
    private const int TipNextBonus = 10164;
    private const int TipAllBonuses = 10117;
    private const int TipNotActivated = 10112;
    private const int TipTopLevel = 124011;
    private const int TipPayPremium = 124523;
    private const int TipFirstKind = 124506;

    [Bind] private CoreCell m_Core = null!;
    [Bind] private Text m_Title = null!, m_Score = null!, m_LimitTxt = null!, m_TotalRank = null!, m_TotalNext = null!;
    [Bind] private Text m_FocusContent = null!;
    [Bind] private Text m_CurrentEquipProperty = null!, m_CurrentCollectProperty = null!;
    [Bind] private Text m_TargetEquipProperty = null!, m_TargetCollectProperty = null!;
    [Bind] private ProgressBar m_TotalProgress = null!;
    [Bind] private Node m_Total = null!, m_Focus = null!, m_UpgradeItemView = null!, m_FullLevel = null!, m_Replenish = null!;
    [Bind] private Button m_ActivateBtn = null!, m_UpgradeBtn = null!, m_EffectDesc = null!;
    [Bind] private ItemShowNode m_UpgradeItem = null!;
    [Bind("ActivateBtn")] private CoreRaiseButton m_Activation = null!;
    [Bind("UpgradeBtn")] private CoreRaiseButton m_Upgrade = null!;
    [Bind] private WeaponCoreEffectNode m_CoreEffectDesc = null!;

    private RowPool<ItemShowNode> m_Costs = null!;
    private CoreGroupDTO m_Group = null!;
    private CoreDTO m_CoreDTO = null!;

    /// <summary>Whether the last tap took materials alone, so that the next may expect the same.</summary>
    private bool m_PaidInMaterials;

    public static void Open(CoreGroupDTO group, int kind) => Panels.OpenPanel(Wndid.WeaponCoreMsgUI, new[] { group.m_Id, kind });

    public void SetUpgradeData()
    {
        // At the top level there is no next row, hence nothing to buy.
        if (m_CoreDTO.NextRow() is not { } row)
            return;

        var bill = new CoreBill(row.cost);
        // Guards a player who taps quickly: after an upgrade paid in materials, the first tap that
        // would cost premium currency only points at the price. Clearing the flag lets the next
        // tap pay. A bill that cannot be afforded skips this and goes to Pay, which says what is
        // short.
        if (m_PaidInMaterials && bill is { TopUp: > 0, IsAffordable: true })
        {
            m_PaidInMaterials = false;
            m_Upgrade.PointAtPrice();
            FloatingTip.Show(TipPayPremium);
            return;
        }

        if (!bill.Pay())
            return;

        m_PaidInMaterials = bill.TopUp <= 0;
        // The level rises before the group sums its levels and before auto-equipping, because Put
        // copies the core's level into the slot.
        m_CoreDTO.level++;
        m_Group.UpdateLevel();
        Cores.WeaponCoreLvUp(m_CoreDTO.id, m_CoreDTO.level);
        bool equipped = CheckAuTotEquipCore();
        // Saved once, after both the new level and any change of slot.
        Cores.ChangeAndSaveData();
        UpdateUi();
        Events.Broadcast(MsgIds.WeaponCoreLvUp, m_Group.m_Id, m_CoreDTO.id);
        Upgrades.PlayLevelUp(m_Core.Node, EffectConstVal.WEAPON_CORE_LEVEL_UP);
        Upgrades.Bounce(m_Core.Node);
        // The row was read before the level rose, so it describes the level just reached. A first
        // activation is celebrated even if its row is no milestone.
        if (row.importantLv == 1 || m_CoreDTO.level == 1)
            Panels.OpenPanel(Wndid.CoreUp_UI, new[] { m_CoreDTO.id, m_CoreDTO.level, equipped ? 1 : 0 });
    }

    protected override void InitNode(int[] subject)
    {
        // An argument of the wrong length, an unknown group or a kind the group lacks closes the
        // popup before any field is set.
        if (subject is not [var groupId, var kind]
            || Cores.GetCoreGroupDTOById(groupId) is not { } group
            || group.CoreOfKind(kind) is not { } core)
        {
            TouchClose();
            return;
        }

        m_Group = group;
        m_CoreDTO = core;
        // Must exist before UpdateUi, which fills it through ShowBill.
        m_Costs = new RowPool<ItemShowNode>(m_UpgradeItem);
        m_ActivateBtn.OnClick(SetUpgradeData);
        m_UpgradeBtn.OnClick(SetUpgradeData);
        m_EffectDesc.OnClick(OnEffectDesc);
        m_Title.Tip = core.Config().name;
        // A core whose itemId matches an item is limited to that gun; any other shows the rank it
        // needs.
        string limit = Tables.ItemData.Get(core.Config().itemId) is { } gun
            ? Tip.Text(TipOnlyFor, Tip.Text(gun.sourceLanguage))
            : Tip.Text(TipNeedsRank, GameConstVal.NumToStr[core.Config().ranklevel]);
        // The names of the kinds are consecutive tips: type 1 reads 124506 and type 3 reads
        // 124508.
        m_LimitTxt.Value = $"{Tip.Text(TipFirstKind + core.Config().type - 1)} · {limit}";
        UpdateUi();
    }

    /// <summary>Puts the core into an empty slot of its kind, if the gun may carry it.</summary>
    private bool CheckAuTotEquipCore()
    {
        if (!m_CoreDTO.IsUsable() || m_CoreDTO.IsForAnotherGun())
            return false;

        int kind = m_CoreDTO.Config().type - 1;
        // Type 3 gives kind 2, a skill core, which may go into slot 2 or 3; the other kinds have
        // the one slot of the same number.
        int[] slots = kind == FirstSkillSlot ? [FirstSkillSlot, SecondSkillSlot] : [kind];
        // The fallback is -1 because 0 is a real slot. A skill core already worn in one skill slot
        // is not put into the other, even if that is empty.
        int free = slots.FirstOrDefault(slot => IsSlotOpen(slot) && IdIn(slot) == 0 && !m_CoreDTO.IsInOtherSkillSlot(slot), -1);
        if (free >= 0)
            Put(free, m_CoreDTO);
        return free >= 0;
    }

    private void UpdateUi()
    {
        // CurrentRow falls back to level 1 for a core that is not activated, so the check here
        // keeps effects it does not yet give from showing as current.
        var current = m_CoreDTO.IsActivated() ? m_CoreDTO.CurrentRow() : null;
        var next = m_CoreDTO.NextRow();
        m_Core.Show(m_CoreDTO);
        m_Score.Value = Tip.Text(TipScore, current?.score ?? 0);
        m_CurrentEquipProperty.Value = current?.EquipText() ?? Tip.Text(TipNotActivated);
        m_CurrentCollectProperty.Value = current?.CollectText() ?? Tip.Text(TipNotActivated);
        m_TargetEquipProperty.Value = next?.EquipText() ?? Tip.Text(TipTopLevel);
        m_TargetCollectProperty.Value = next?.CollectText() ?? Tip.Text(TipTopLevel);
        m_ActivateBtn.Node.Active = current is null;
        // The two buttons exclude each other, and at the top level both give way to the full-level
        // node.
        m_UpgradeBtn.Node.Active = current is not null && next is not null;
        m_FullLevel.Active = next is null;
        m_UpgradeItemView.Active = next is not null;
        ShowTotalGrade();
        ShowMilestone();
        if (next is not null)
            ShowBill(new CoreBill(next.cost));
    }

    private void ShowTotalGrade()
    {
        var grade = TotalGrade.Of(m_Group);
        m_Total.Active = grade is not null;
        if (grade is null)
            return;

        m_TotalRank.Value = Tip.Text(TipGroupOfRank, GameConstVal.NumToStr[grade.Rank]);
        m_TotalProgress.Show(m_Group.m_Level, grade.Target);
        // SumText adds up bonuses from the first on, so with one requirement met this shows the
        // first two together, not the second alone.
        m_TotalNext.Value = grade.IsComplete ? Tip.Text(TipAllBonuses) : Tip.Text(TipNextBonus, grade.SumText(grade.Reached + 1));
    }

    private void ShowMilestone()
    {
        var current = m_CoreDTO.CurrentRow();
        // At level 3 the first three row ids are skipped, so the search begins with the next level
        // and a milestone already passed is not offered again.
        var milestone = m_CoreDTO.Config().WeaponCore_data.Skip(m_CoreDTO.level)
            .Select(id => Tables.WeaponCore_data[id])
            .FirstOrDefault(row => row.importantLv == 1);
        m_Focus.Active = milestone is not null;
        // The effect type and wording come from the current row, only the amount from the
        // milestone.
        if (milestone is not null)
            m_FocusContent.Value = Cores.GetPropertyStr(current.effectType1, current.tipsId, milestone.gradeParam1);
    }

    private void ShowBill(CoreBill bill)
    {
        m_Costs.Fill(bill.Needed, (cell, item) => cell.SetNWithNUiInfo(item.itemId, Math.Floor(Inventory.GetItem(item.itemId)), item.num));
        m_Replenish.Active = bill.TopUp > 0;
        // Both buttons get the bill though at most one is visible, so the one UpdateUi has
        // activated is up to date.
        m_Activation.Show(bill);
        m_Upgrade.Show(bill);
    }

    private void OnEffectDesc() => m_CoreEffectDesc.ShowNode(m_CoreDTO);
}
