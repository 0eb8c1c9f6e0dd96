namespace Grimlet.Tools;

/// <summary>The shop page and its chests.</summary>
public sealed class ShopShots : IPanelShots
{
    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.ShopPanel, game => game.Open(Wndid.ShopPanel)),
        new(Wndid.ShopPanel + "-packs", game => game.Open(Wndid.ShopPanel, "m_PurchaseVex")),
        new(Wndid.ConfirmPanel, game => TapInShop(game, "ShopItemUI2", 0.4f)),
        new(Wndid.OpenMixBoxUI, game => TapInShop(game, "VEXBoxBtn", 10f)),
        new(Wndid.OpenTenMixBoxUI, game => TapInShop(game, "VexBoxTenBtn", 5f)),
        new(Wndid.BoxDescUI, game => game.Open(Wndid.BoxDescUI, "3")),
        new(Wndid.ChristmasGiftBagOpen, OfferWinterBoxes),
        new(Wndid.ChristmasOpenBox, game =>
        {
            OfferWinterBoxes(game);
            game.Tap("BtnOpenAll");
            game.Run(6f);
        }),
    ];

    private static void TapInShop(GameDriver game, string card, float seconds)
    {
        game.Open(Wndid.ShopPanel);
        game.Tap(card);
        game.Run(seconds);
    }

    private static void OfferWinterBoxes(GameDriver game)
    {
        game.Grant(SpecialItemIdConstVal.RANDOM_PACKAGE, 6);
        game.Open(Wndid.ChristmasGiftBagOpen);
    }
}
