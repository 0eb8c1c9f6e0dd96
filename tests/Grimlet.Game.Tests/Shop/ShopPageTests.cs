using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class ShopPageTests
{
    [Theory]
    [InlineData("VEXEnergyBtn", 20, ENERGY)]
    [InlineData("VEXBoxBtn", 30, GOLD)]
    [InlineData("VexBoxTenBtn", 270, GOLD)]
    [InlineData("ShopItemUI1", 15, GOLD)]
    public void An_offer_is_refused_one_unit_short_and_delivered_at_its_price(string card, int price, int goods)
    {
        using var game = InShop();
        double before = game.Amount(goods);
        game.SetAmount(VEX, price - 1);
        game.Tap(card);
        Assert.Single(game.FloatingTips);
        Assert.Equal((price - 1, before), (game.Amount(VEX), game.Amount(goods)));

        game.SetAmount(VEX, price);
        game.Tap(card);
        if (game.IsOpen(Wndid.ConfirmPanel))
            game.Tap("Btn2");
        game.RunUntil(() => !game.App.gGameCtrl.GetHasGlobalTouchMask());
        Assert.Equal(0, game.Amount(VEX));
        Assert.True(game.Amount(goods) > before);
    }

    [Theory]
    [InlineData("VEXBoxBtn")]
    [InlineData("VexBoxTenBtn")]
    [InlineData("AdBoxBtn")]
    public void A_chest_with_a_broken_row_costs_nothing_and_blocks_nothing(string card)
    {
        var broken = ContentLibrary.Shipped.With(("tables/Drop/broken.csv", "id,prop,rate\n200099,7001|1,\n210099,7001|1,\n220099,7001|1,\n"));
        using var game = InShop(new DriveOptions { Content = broken });
        game.SetAmount(VEX, 500);
        game.Tap(card);

        Assert.Equal(["Config error!"], game.FloatingTips);
        Assert.Equal((500, 0, Wndid.ShopPanel), (game.Amount(VEX), game.Data.GetMiscMgr().adBoxTimes, game.TopPanel));
        Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
    }

    [Fact]
    public void Energy_videos_pay_only_when_watched_and_keep_their_cooldown_and_daily_limit()
    {
        using var game = InShop();
        var misc = game.Data.GetMiscMgr();
        int TapAndCount(int secondsLater)
        {
            game.Clock.Advance(TimeSpan.FromSeconds(secondsLater));
            game.Tap("AdEnergyBtn");
            game.Run(2f);
            return misc.adEnegyTimes;
        }

        double before = game.Amount(ENERGY);
        game.Platform.Options.Video = VideoMode.Skip;
        Assert.Equal(0, TapAndCount(0));
        game.Platform.Options.Video = VideoMode.Reward;
        Assert.Equal([1, 1, 2, 3, 4, 5, 5], new[] { 0, 30, 30, 60, 60, 60, 60 }.Select(TapAndCount));
        Assert.Equal(before + 5 * 15, game.Amount(ENERGY));
        game.ExpectTip(VideoCooldown.TipNoVideosLeft);
    }

    [Fact]
    public void Chests_and_gem_boxes_follow_the_weights_of_their_tables()
    {
        using var game = TestGame.Started();
        const int Draws = 20000;
        var chest = ChestDraw.For(GameDatas.m_VEXBox)!;
        var tiers = Enumerable.Range(0, Draws).CountBy(_ => int.Parse(chest.Single()![0].paramStr2!)).ToDictionary();
        int[] weights = game.Tables.DropData[210001].rate;
        Assert.All(weights.Index(), tier => Assert.Equal((double)tier.Item / weights.Sum(), (double)tiers[tier.Index] / Draws, 0.01));

        var levels = Enumerable.Range(0, Draws).CountBy(_ => GemMgr.LevelOf(HD_GemBox10D.DrawGem())).ToDictionary();
        Assert.All(GeneralSetting.IntPairs(GeneralConfigConstVal.GEMBOXLV_RATE),
            band => Assert.Equal(band.Value / 10000.0, (double)levels[band.Id % 100] / Draws, 0.01));
    }

    [Fact]
    public void Opening_all_winter_boxes_trades_each_ticket_for_a_card()
    {
        using var game = TestGame.AtPass(10);
        game.Grant(RANDOM_PACKAGE, 3);
        game.Open(Wndid.ChristmasGiftBagOpen);
        game.Tap("BtnOpenAll");
        game.RunUntil(() => !game.App.gGameCtrl.GetHasGlobalTouchMask());

        Assert.Equal((0, 3), (game.Amount(RANDOM_PACKAGE), game.Panel<ChristmasOpenBox>().Cards.Count(card => card.IsRevealed)));
        game.PressBack();
        Assert.Equal(Wndid.ChristmasGiftBagOpen, game.TopPanel);
    }

    private static TestGame InShop(DriveOptions? options = null)
    {
        var game = TestGame.AtPass(10, options);
        game.Open(Wndid.ShopPanel);
        return game;
    }
}
