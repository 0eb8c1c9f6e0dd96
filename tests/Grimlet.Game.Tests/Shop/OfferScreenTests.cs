using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class OfferScreenTests
{
    [Theory]
    [InlineData(Wndid.TimeGiftUI1)]
    [InlineData(Wndid.TimeGiftUI2)]
    [InlineData(Wndid.LoopLimitActivityUI)]
    [InlineData(Wndid.LimitWeapon2)]
    [InlineData(Wndid.LimitRole)]
    [InlineData(Wndid.SnowMan)]
    public void An_offer_delivers_the_gifts_it_shows_only_when_paid_and_then_closes(string panel)
    {
        using var game = TestGame.Started();
        game.Data.GetMiscMgr().CurLoopLimitActivityProduct = "weapon.2999.10007.1";
        game.Data.GetMiscMgr().CurLimitWeapon = "discount.9999.10014.1";
        game.Open(panel);
        var shown = game.Widget("Gift1").Parent!.GetAllInChildren<ItemShowNode>()
            .Select(cell => (cell.ItemId, Expected: game.Amount(cell.ItemId) + double.Parse(cell.NumText!.Value.TrimStart('×')))).ToList();

        game.Platform.Options.Store = StoreMode.Cancel;
        Press(game, "BuyBtn");
        Assert.True(game.IsOpen(panel));
        Assert.All(shown, gift => Assert.True(game.Amount(gift.ItemId) < gift.Expected));

        game.Platform.Options.Store = StoreMode.Pay;
        Press(game, "BuyBtn");
        Assert.False(game.IsOpen(panel));
        Assert.All(shown, gift => Assert.Equal(gift.Expected, game.Amount(gift.ItemId)));
    }

    [Theory]
    [InlineData(Wndid.MoneyGrowthUI, "Grow1/BuyBtn", "Grow1/GetBtn", 7 * 40)]
    [InlineData(Wndid.MonthCardUI, "VEXBuyBtn", "VEXGetBtn", 30 * 80)]
    public void Funds_and_cards_pay_once_a_day_for_their_length(string panel, string buy, string claim, int total)
    {
        using var game = TestGame.Started();
        double before = game.Amount(VEX);
        game.Open(panel);
        Press(game, buy);
        for (int day = 0; day < 33; day++)
        {
            for (int attempt = 0; attempt < 2 && game.IsShown(claim); attempt++)
                Press(game, claim);
            game.Clock.Advance(TimeSpan.FromDays(1));
            game.Open(panel);
        }

        Assert.Equal(before + total, game.Amount(VEX));
    }

    [Fact]
    public void The_login_calendar_pays_twice_with_a_video_and_forfeits_skipped_days()
    {
        using var game = TestGame.Started();
        game.RestartAfterDays(1);
        game.Open(Wndid.SevenDayPanel);
        Assert.Equal(0, game.Gain(GOLD, () => Press(game, "NormalBtn")));
        Assert.True(game.Data.GetWeaponMgr().GetWeaponOpenState(game.Tables.ItemData[1008]));

        game.RestartAfterDays(1);
        game.Open(Wndid.SevenDayPanel);
        Assert.Equal(40, game.Gain(7002, () => Press(game, "NormalBtn")));
        Assert.Equal(40, game.Gain(7002, () => Press(game, "AdBtn")));
        Assert.Equal(0, game.Gain(7002, () => Press(game, "AdBtn")));
    }

    [Fact]
    public void A_sale_pack_stops_at_its_limit_and_the_daily_ones_return()
    {
        using var game = TestGame.Started();
        game.Open(Wndid.HD_DiamondOffer);
        for (int take = 0; take < 2; take++)
        {
            Assert.Equal(160, game.Gain(VEX, () => Press(game, "ItemNode3/PayBuyButton")));
            game.App.gUiMgr.ClosePanel(Wndid.CommonGetItemUI);
        }

        Assert.True(game.IsShown("ItemNode9/SoldOut"));
        game.Clock.Advance(TimeSpan.FromDays(1));
        game.Run(2f);
        Assert.False(game.IsShown("ItemNode9/SoldOut"));
    }

    [Fact]
    public void The_gem_market_sells_its_stock_for_chips_and_restocks_twice_a_window()
    {
        using var game = TestGame.Started();
        game.Open(Wndid.GemBuyActive);
        var offer = game.Data.GetMiscMgr().GemBuyDTOs[^1];
        Press(game, "MatItemBg6/MatIcon");
        Assert.False(game.IsOpen(Wndid.GemBuyConfirmUI));

        game.SetAmount(GEM_CHIP, 2 * offer.price);
        Press(game, "MatItemBg6/MatIcon");
        Assert.Equal(1, game.Gain(offer.id, () => Press(game, "BuyBtn")));
        Press(game, "MatItemBg6/MatIcon");
        Assert.Equal((offer.price, Wndid.GemBuyActive), (game.Amount(GEM_CHIP), game.TopPanel));

        Press(game, "RefreshBtn");
        Press(game, "RefreshBtn");
        Assert.False(game.IsShown("RefreshBtn"));
        Assert.Equal(1, game.Data.GetMiscMgr().GemBuyDTOs[^1].num);
    }

    private static void Press(TestGame game, string button)
    {
        game.Tap(button);
        game.Run(0.6f);
    }
}
