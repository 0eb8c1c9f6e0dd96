using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>The last steps between a start button and a fight.</summary>
public static class PassEntry
{
    /// <summary>The setting with the price of the current pass of the normal line, which is a replay once the line is finished.</summary>
    public static string CurrentCostSetting =>
        Managers.GetPassMgr().GetHasPassedMaxPass() ? GeneralConfigConstVal.REPASS_ENERGY_TAKE : GeneralConfigConstVal.GAME_CONSUME_ITEMS;

    /// <summary>Takes the cost that a setting lists; when it cannot be paid, offers energy instead.</summary>
    public static bool TryPay(string costSetting)
    {
        bool paid = Inventory.ReduceItem(GeneralSetting.Texts(costSetting), BehaviorTypeConstVal.OPT_GAME_CONSUME);
        if (!paid)
            Panels.OpenPanel(Wndid.EnergyShowPanel);
        return paid;
    }

    /// <summary>Leaves the hub for a pass that has been paid for.</summary>
    public static void Start(int passId, bool countEntry = true, int passMode = 0)
    {
        if (countEntry)
            Managers.GetPassMgr().EnterPass();
        Panels.ClossAllPanel(false);
        Global.gApp.gGameCtrl.ChangeToFightScene(passId, passMode);
    }
}
