namespace Grimlet.Game;

/// <summary>Lists the cores for one slot, the best first. Its argument is the slot's number as text.</summary>
public sealed class WeaponCoreEquipMsgUI : ClosablePopup<string>
{
    [Bind] private WeaponCoreEquipMsgUI_CoreItemUI m_CoreItemUI = null!;

    protected override void InitNode(string subject)
    {
        int slot = int.Parse(subject);
        // False sorts before true, so the core in this slot comes first, then activated ones, then
        // those not in the other skill slot. The sort is stable, so ties keep the order of
        // Candidates.
        var cores = CoreRules.Candidates(slot)
            .Where(core => !core.IsForAnotherGun())
            .OrderBy(core => (core.id != CoreRules.IdIn(slot), !core.IsActivated(), core.IsInOtherSkillSlot(slot)))
            .ToList();
        // Stays null if no core qualifies, and then no row is marked.
        var recommended = cores.Where(core => core.IsActivated() && core.IsUsable() && !core.IsInOtherSkillSlot(slot))
            .MaxBy(core => core.CurrentRow().score);

        var rows = new RowPool<WeaponCoreEquipMsgUI_CoreItemUI>(m_CoreItemUI);
        rows.Fill(cores, (row, core) => row.InitOnceInfo(core, slot, core == recommended));
        // Equipping one core changes what other rows may offer, so all are refreshed.
        Listeners.Add(MsgIds.WeaponCoreEquipChange, _ => rows.Rows.ToList().ForEach(row => row.UpdateEquipState()));
    }
}
