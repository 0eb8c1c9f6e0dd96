using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game;

/// <summary>What an item is good for. It can be won or bought before the screen that takes it opens, and then this says when that will be.</summary>
public static class ItemUse
{
    private const string TicketsGoTo = "RobotLottery";
    private const string ShardsGoTo = "GemBuyActive";

    public static string Explain(ItemItem item, int tip)
    {
        var filters = FilterFactory.GetInstance();
        return OpeningOf(item) is { } condition && !filters.Filter(condition)
            ? $"{Tip.Text(tip)}\n<icon=Icon/lock> {filters.GetMiddleUnfinishTips(condition)}"
            : Tip.Text(tip);
    }

    private static float[]? OpeningOf(ItemItem item) => item switch
    {
        { showtype: ItemTypeConstVal.CORE_STONE } =>
            [FilterTypeConstVal.PASS_ID, PassSerials.NumberOf(Managers.GetWeaponCoreMgr().WeaponCoreOpenPass - 1)],
        { id: LOTTERYTICKET } => Tables.MainUIIconConfig[TicketsGoTo].condition,
        { id: GEM_CHIP } => Tables.MainUIIconConfig[ShardsGoTo].condition,
        _ => null,
    };
}
