namespace Grimlet.Tools;

/// <summary>The main screen and the panels that it opens.</summary>
public sealed class HubShots : IPanelShots
{
    private const int GoldCrate = 4002;

    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.MainPanel, game => game.EnterQuietHub()),
        new(Wndid.MainPanel + "-new", game => ShowHub(game, 2)),
        new(Wndid.CommonPanel, game => ShowHub(game, 14)),
        new(Wndid.OpenBoxUI, game =>
        {
            OpenBoxUI.ShowQuest(GoldCrate);
            game.Run(0.4f);
        }),
        new(Wndid.GetMoneyUI, game =>
        {
            game.Data.GetQuestMgr().QuestChange(FilterTypeConstVal.PASS_ID, 10);
            game.Open(Wndid.GetMoneyUI, game.Data.GetQuestMgr().GetQuestItemDTO(GoldCrate));
        }),
    ];

    private static void ShowHub(GameDriver game, int serial)
    {
        game.ReachPass(serial);
        game.EnterQuietHub();
    }
}
