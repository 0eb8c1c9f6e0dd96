namespace Grimlet.Game;

/// <summary>Lists the cores for one slot, the best first. Its argument is the slot's number as text.</summary>
public sealed class WeaponCoreEquipMsgUI : ClosablePopup<string>
{
    [Bind] private WeaponCoreEquipMsgUI_CoreItemUI m_CoreItemUI = null!;

    private RowPool<WeaponCoreEquipMsgUI_CoreItemUI> m_Rows = null!;

    protected override void InitNode(string subject)
    {
        int slot = int.Parse(subject);
        m_Rows = new RowPool<WeaponCoreEquipMsgUI_CoreItemUI>(m_CoreItemUI);
        ListCores(slot);
        Listeners.Add(MsgIds.WeaponCoreEquipChange, _ => m_Rows.Rows.ToList().ForEach(row => row.UpdateEquipState()));
        Listeners.Add(MsgIds.WeaponCoreLvUp, (_, _) => ListCores(slot));
    }

    private void ListCores(int slot)
    {
        var cores = CoreRules.Candidates(slot)
            .Where(core => !core.IsForAnotherGun())
            .OrderBy(core => (core.id != CoreRules.IdIn(slot), !core.IsUsable(), !core.IsActivated(), core.IsInOtherSkillSlot(slot)))
            .ToList();
        var recommended = cores.Where(core => core.IsActivated() && core.IsUsable() && !core.IsInOtherSkillSlot(slot))
            .MaxBy(core => core.CurrentRow().score);
        m_Rows.Fill(cores, (row, core) => row.InitOnceInfo(core, slot, core == recommended));
    }
}
