namespace Grimlet.Game;

/// <summary>The last steps between a start button and a fight.</summary>
public static class PassEntry
{
    /// <summary>The setting with the price of the current pass of the normal line, which is a replay once the line is finished.</summary>
    public static string CurrentCostSetting =>
        Passes.GetHasPassedMaxPass() ? GeneralConfigConstVal.REPASS_ENERGY_TAKE : GeneralConfigConstVal.GAME_CONSUME_ITEMS;

    /// <summary>Whether the cost that a setting lists can be paid; when it cannot, offers energy instead.</summary>
    public static bool CanPay(string costSetting)
    {
        bool affordable = CostOf(costSetting) is { } cost && Inventory.CanReduce(cost);
        if (!affordable)
            Panels.OpenPanel(Wndid.EnergyShowPanel);
        return affordable;
    }

    /// <summary>Takes the cost that a setting lists, or offers energy instead.</summary>
    public static bool TryPay(string costSetting) => CanPay(costSetting) && Inventory.ReduceItem(CostOf(costSetting)!);

    /// <summary>Leaves the hub for a pass that has been paid for.</summary>
    public static void Start(int passId, bool countEntry = true, int passMode = 0)
    {
        if (countEntry)
            Passes.EnterPass();
        Panels.ClossAllPanel(false);
        Global.gApp.gGameCtrl.ChangeToFightScene(passId, passMode);
    }

    private static List<ItemDTO>? CostOf(string setting) =>
        Inventory.DealItems(GeneralSetting.Texts(setting), BehaviorTypeConstVal.OPT_GAME_CONSUME);
}
