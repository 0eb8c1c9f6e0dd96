/*
 * Plays the gem market and the gem boxes through their widgets and compares what the panels show
 * with what the player holds afterwards. Each test builds its own TestGame, sets a balance, opens
 * or enters a panel and measures the change with Gain, Gains or Take. Data and labels are read
 * again after a tap or restart, as the steps of a test build on one another.
 */
using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;
using static Grimlet.Game.Tests.Shopping;

namespace Grimlet.Game.Tests;

public class GemTradeTests
{
    [Fact]
    public void The_gem_market_sells_its_stock_for_chips_and_restocks_twice_a_window()
    {
        using var game = TestGame.Started();
        game.Open(Wndid.GemBuyActive);
        var offer = game.Data.GetMiscMgr().GemBuyDTOs[^1];
        game.TapAndCollect("MatItemBg6/MatIcon");
        Assert.False(game.IsOpen(Wndid.GemBuyConfirmUI));

        // Twice the price leaves enough for a second gem. The second tap therefore fails because
        // the stock is sold out, not because chips are short, and one price is left.
        game.SetAmount(GEM_CHIP, 2 * offer.price);
        game.TapAndCollect("MatItemBg6/MatIcon");
        Assert.Equal(1, game.Gain(offer.id, () => game.TapAndCollect("BuyBtn")));
        game.TapAndCollect("MatItemBg6/MatIcon");
        Assert.Equal((offer.price, Wndid.GemBuyActive), (game.Amount(GEM_CHIP), game.TopPanel));

        game.TapAndCollect("RefreshBtn");
        game.TapAndCollect("RefreshBtn");
        // Two restocks use up the window, so the button goes while the last row holds one gem
        // again; twelve hours later the button is back.
        Assert.False(game.IsShown("RefreshBtn"));
        Assert.Equal(1, game.Data.GetMiscMgr().GemBuyDTOs[^1].num);

        game.Restart(TimeSpan.FromHours(12));
        game.Open(Wndid.GemBuyActive);
        Assert.True(game.IsShown("RefreshBtn"));
    }

    [Fact]
    public void The_markets_stock_and_restocks_outlast_a_restart_and_a_skipped_video_restocks_nothing()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        // Serialized, so that the stock is compared by content and not by reference.
        string Stock() => GameJson.ToJson(game.Data.GetMiscMgr().GemBuyDTOs);
        game.SetAmount(GEM_CHIP, 500);
        game.Enter("GemBuyActive", Wndid.GemBuyActive);
        game.TapThrough("RefreshBtn", "MatItemBg6/MatIcon", "BuyBtn");
        string stock = Stock();

        game.ComeBack();
        game.Enter("GemBuyActive", Wndid.GemBuyActive);
        game.Platform.Options.Video = VideoMode.Skip;
        game.TapThrough("RefreshBtn");
        // The skipped video leaves the sold row locked. The restock made before the restart still
        // counts, so the next rewarded one is the second and hides the button.
        Assert.Equal((stock, true), (Stock(), game.IsShown("MatItemBg6/Locking")));
        game.Platform.Options.Video = VideoMode.Reward;
        game.TapThrough("RefreshBtn");
        Assert.False(game.IsShown("RefreshBtn") || game.IsShown("Locking"));
    }

    [Fact]
    public void The_chip_counter_pulses_when_chips_arrive()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("GemBuyActive", Wndid.GemBuyActive);
        var pulse = game.Widget("GemVEX").Require<Tweener>();
        Assert.False(pulse.IsPlaying);

        game.Grant(GEM_CHIP, 5);
        Assert.Equal(("5", true), (game.TextOf("GemVEXNumTxt"), pulse.IsPlaying));
    }

    [Fact]
    public void Free_chips_are_collected_as_shown_and_then_have_to_gather_again()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        // Returns the amount before the slash of the label, after checking that the limit is 12,
        // that the price reads Free only when something is held, and that taking it brings just
        // that amount.
        double Collect(int minutesAway)
        {
            game.Clock.Advance(TimeSpan.FromMinutes(minutesAway));
            game.ComeBack();
            game.Enter("GemBuyActive", Wndid.GemBuyActive);
            string[] heldOfMost = game.TextOf("Valuetxt1").Split('/');
            double shown = double.Parse(heldOfMost[0]);
            Assert.Equal(("12", shown > 0), (heldOfMost[1], game.TextOf("ConsumeValue1") == "Free"));
            Assert.Equal(Goods.Of((GEM_CHIP, shown)), game.Take("ShopVexItemUI1"));
            return shown;
        }

        // The calls run in order on one game: 6 wait at the start, none remain at once, 65 minutes
        // bring 2, 2000 stop at the limit of 12, and 20 are too few for one.
        Assert.Equal([6, 0, 2, 12, 0], new[] { 0, 0, 65, 2000, 20 }.Select(Collect));
    }

    [Theory]
    [InlineData("Open1Btn", "Btn1txt", 1)]
    [InlineData("Open10Btn", "Btn10txt", 10)]
    public void Gem_boxes_cost_their_price_and_give_the_gems_that_they_show(string button, string priceLabel, int boxes)
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("GemBuy", Wndid.HD_GemBox10D);
        double price = double.Parse(game.TextOf(priceLabel));
        // One below the price must give nothing and show the tip.
        game.SetAmount(VEX, price - 1);
        Assert.Empty(game.Take(button));
        game.ExpectTip(1005);

        game.SetAmount(VEX, price);
        var gained = game.Gains(() =>
        {
            game.Tap(button);
            game.WaitFor(Wndid.CommonGetItemUI);
            game.Run(2f);
        });
        var shown = game.Shown(Wndid.CommonGetItemUI);
        Assert.Equal(boxes, shown.Values.Sum());
        // The gains include the payment, so the price is added to the shown gems as a negative
        // amount.
        Assert.Equal(shown.With(VEX, -price), gained);
    }
}
