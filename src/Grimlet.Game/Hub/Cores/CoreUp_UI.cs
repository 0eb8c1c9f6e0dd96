/*
 * Shows a core at its new level beside the effect of the level before, and holds back the news of
 * self-equipping until the popup is closed. The core is built from the id and level in the
 * argument.
 */
namespace Grimlet.Game;

/// <summary>Celebrates a core's activation or milestone. Its argument is [core id, new level, 1 if it has equipped itself].</summary>
public sealed class CoreUp_UI : ClosablePopup<int[]>
{
    private const int TipEquippedItself = 10180;

    [Bind] private CoreCell m_Core = null!;
    [Bind] private Text m_titletxt = null!, m_preNum = null!, m_curNum = null!;
    [Bind] private Node m_numUp = null!;

    private bool m_IsTipEquip;

    public override void TouchClose()
    {
        base.TouchClose();
        if (m_IsTipEquip)
            FloatingTip.Show(TipEquippedItself);
    }

    protected override void InitNode(int[] subject)
    {
        var core = new CoreDTO(subject[0], subject[1]);
        // Without a row for the level below, there is nothing to compare, so the earlier effect
        // stays hidden.
        var previous = WeaponCoreMgr.LevelRow(core.id, core.level - 1);
        m_IsTipEquip = subject[2] == 1;
        m_Core.Show(core);
        m_titletxt.Tip = core.Config().name;
        m_numUp.Active = previous is not null;
        m_preNum.Value = previous?.EquipText() ?? "";
        m_curNum.Value = core.CurrentRow().EquipText();
        Upgrades.PlayFanfare();
    }
}
