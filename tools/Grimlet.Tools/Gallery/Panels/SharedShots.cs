/*
 * Stages the popups shared between features, each opened with sample data. ShowItems opens the
 * list of received items and runs it for three seconds so that its entries can appear. The other
 * entries pass a table record or a text id, or set the needed state first.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>The popups that every feature uses.</summary>
public sealed class SharedShots : IPanelShots
{
    private const int CampBox = 2;

    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.CommonGetItemUI, game => ShowItems(game, GOLD, VEX)),
        new(Wndid.CommonGetItemUI + "-season", game =>
        {
            ShowItems(game, BLUECHIP);
            // Added once the items have been shown, since it works on the open panel.
            game.Panel<CommonGetItemUI>().Explain(Tip.Text(145028));
            game.Run(0.1f);
        }),
        new(
            Wndid.CommonGetItemUI + "-many",
            game => ShowItems(game, GOLD, PURPLECHIP, WOOD, 900101, 900306, 901409, 901812, REVIVAL_COUPON)),
        new(Wndid.ConfirmEnterPassUI, game => game.Open(Wndid.ConfirmEnterPassUI, game.Tables.PassData[100005])),
        new(Wndid.PowerWarningUI, game => game.Open(Wndid.PowerWarningUI, game.Tables.PassData[100025])),
        new(Wndid.DialogueUI, game => game.Open(Wndid.DialogueUI, "1002")),
        new(Wndid.Bubble, game =>
        {
            game.Open(Wndid.Bubble, "145026");
            // Half the screen size is its centre, converted to the coordinates the UI uses.
            game.Panel<Bubble>().SetPos(0, 150, 0, 70, 0, UiTools.ScreenToUiWorld(Screen.Size / 2));
        }),
        new(Wndid.GetRewardUI2, game =>
        {
            // Set before opening, so that the reward window comes up for this kind of box.
            game.Data.GetMiscMgr().FallBoxType = CampBox;
            game.Open(Wndid.GetRewardUI2);
        }),
    ];

    private static void ShowItems(GameDriver game, params int[] itemIds)
    {
        // Gold gets 4100 and other items 3, so a large amount stands beside small ones.
        game.Open(Wndid.CommonGetItemUI, itemIds.Select(id => new ItemDTO(id, id == GOLD ? 4100 : 3, 0)).ToList());
        game.Run(3f);
    }
}
