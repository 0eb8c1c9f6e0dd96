using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>
/// A mouse stays where it clicked, and people click on to hurry a show. <see cref="GameDriver.Click(Vector2, int, float)"/> fails if any
/// click but the first spends premium currency, buys in the store or starts a video.
/// </summary>
public sealed class ClickTests : IDisposable
{
    private const int Vex = 5000;

    private static readonly float[] s_paces = [0.15f, 0.25f, 0.35f, 0.45f, 0.6f];

    public static TheoryData<float> Paces => [.. s_paces];

    public void Dispose() => Screen.FitTo(Screen.Width, Screen.LeastHeight);

    [Theory]
    [MemberData(nameof(Paces))]
    public void Hurrying_a_chest_buys_no_other(float pace)
    {
        using var game = TestGame.AtHub(30);
        game.SetAmount(VEX, Vex);
        game.TapThrough("TabShop");
        game.Click(game.PlaceOf("VEXBoxBtn/BuyBtn"), ClicksIn(12f, pace), pace);

        Assert.Equal(Vex - 30, game.Amount(VEX));
        Assert.False(game.IsOpen(Wndid.OpenMixBoxUI));
    }

    [Theory]
    [MemberData(nameof(Paces))]
    public void Hurrying_the_reels_spins_them_once(float pace)
    {
        using var game = TestGame.AtHub(30);
        game.SetAmount(LOTTERYTICKET, 10);
        game.Open(Wndid.RobotLotteryUI);
        game.Click(game.PlaceOf("SpinBtn"), ClicksIn(8f, pace), pace);
        Assert.Equal(9, game.Amount(LOTTERYTICKET));
    }

    [Theory]
    [MemberData(nameof(Paces))]
    public void A_double_click_buys_energy_once(float pace)
    {
        using var game = TestGame.AtHub();
        game.SetAmount(VEX, Vex);
        game.Open(Wndid.EnergyShowPanel);
        game.Click(game.PlaceOf("Btn1"), ClicksIn(2f, pace), pace);
        Assert.InRange(game.Amount(VEX), Vex - 100, Vex - 1);
    }

    [Theory]
    [MemberData(nameof(Paces))]
    public void Clicking_on_at_the_start_button_buys_no_buffs(float pace)
    {
        using var game = TestGame.AtHub(15);
        game.Train(30);
        game.SetAmount(VEX, Vex);
        game.Click(game.PlaceOf("Btnstart"), ClicksIn(6f, pace), pace);
        Assert.IsType<FightScene>(game.App.CurScene, exactMatch: false);
    }

    [Theory]
    [MemberData(nameof(Paces))]
    public void A_fallen_hero_is_not_revived_by_the_hand_that_steered_him(float pace)
    {
        using var game = Fights.Begun();
        game.SetAmount(VEX, Vex);
        game.Fall();
        var revive = game.PlaceOf("Btn1");
        game.App.gUiMgr.ClosePanel(Wndid.FightRespawnPanel);

        game.Click(revive);
        game.App.gUiMgr.OpenPanel(Wndid.FightRespawnPanel);
        game.Click(revive, ClicksIn(2f, pace), pace);
        Assert.Equal(Vex, game.Amount(VEX));
    }

    [Theory]
    [MemberData(nameof(Paces))]
    public void A_won_fight_can_be_clicked_away_without_a_video_or_another_fight(float pace)
    {
        using var game = Fights.Begun();
        game.SetAmount(ENERGY, 100);
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        game.RunUntil(() => game.IsShown("Destxt"));
        game.Click(game.World.Get<UiSystem>().ScreenBounds(game.Widget("Destxt"))!.Value.Center, ClicksIn(8f, pace), pace);

        Assert.IsType<MainScene>(game.App.CurScene);
        Assert.Equal(100, game.Amount(ENERGY));
    }

    [Fact]
    public void An_upgrade_takes_every_click_of_a_quick_hand()
    {
        using var game = TestGame.AtHub(30);
        game.Grant(GOLD, 1e6);
        game.TapThrough("TabWeapon");
        game.Click(game.PlaceOf(GameConstVal.WAK47 + "/UpBtn"), times: 8, pace: 0.1f);
        Assert.Equal(9, game.Data.GetWeaponMgr().GetWeaponLevel(GameConstVal.WAK47));
    }

    /// <summary>The last click fell on what covered the button until then.</summary>
    [Theory]
    [InlineData(Wndid.ConfirmPanel, "Btn2")]
    [InlineData(Wndid.SuperGunUI, "Btn2")]
    [InlineData(Wndid.ConfirmSecStepUpUI, "Btn2")]
    [InlineData(Wndid.ConfirmStepUpUI, "Confirm")]
    [InlineData(Wndid.ConfirmBreakthroughUI, "Confirm")]
    [InlineData(Wndid.GemBuyConfirmUI, "BuyBtn")]
    [InlineData(Wndid.PowerWarningUI, "Btn1")]
    [InlineData(Wndid.CampRepairFireUI, "Btn2")]
    public void What_is_paid_with_other_goods_is_as_safe(string panel, string button)
    {
        using var game = new TestGame();
        PanelShot.All(ContentLibrary.Shipped).First(shot => shot.Panel == panel).Stage(game);
        game.Grant(GEM_CHIP, 1000);
        var place = game.PlaceOf(button);
        game.App.gGameCtrl.AddGlobalTouchMask();
        game.Click(place);
        game.App.gGameCtrl.RemoveGlobalTouchMask();

        Assert.Empty(game.Gains(() => Array.ForEach(s_paces, pace => game.Click(place, times: 2, pace))));
        Assert.NotEmpty(game.Gains(() => game.Tap(place)));
    }

    /// <summary>These open by themselves, where the mouse may still be on the start button.</summary>
    [Theory]
    [InlineData(Wndid.LimitRole)]
    [InlineData(Wndid.LimitWeapon2)]
    [InlineData(Wndid.TimeGiftUI1)]
    [InlineData(Wndid.TimeGiftUI2)]
    [InlineData(Wndid.LoopLimitActivityUI)]
    [InlineData(Wndid.WeaponGiftBagUI)]
    [InlineData(Wndid.RewardThat2)]
    [InlineData(Wndid.MoneyGrowthAd)]
    [InlineData(Wndid.MonthCardUI)]
    [InlineData(Wndid.DailyGiftUI)]
    [InlineData(Wndid.MoneyBagUI)]
    [InlineData(Wndid.FightBuffUI)]
    [InlineData(Wndid.FightResultPanel)]
    public void No_price_lies_where_the_start_button_does(string panel)
    {
        ScreenRect start;
        using (var hub = TestGame.AtHub())
            start = hub.World.Get<UiSystem>().ScreenBounds(hub.Widget("Btnstart"))!.Value;

        using var game = new TestGame();
        PanelShot.All(ContentLibrary.Shipped).First(shot => shot.Panel == panel).Stage(game);
        foreach (int height in new[] { Screen.LeastHeight, Screen.MostHeight })
        {
            Screen.FitTo(Screen.Width, height);
            game.Step();
            foreach (var button in game.App.gUiMgr.GetPanelCompent(panel)!.Node.GetAllInChildren<Button>())
            {
                if (button.Node.GetAllInChildren<PriceTag>().Exists(tag => tag.IsDear)
                    && game.World.Get<UiSystem>().ScreenBounds(button.Node) is { } price)
                {
                    Assert.True(price.Intersect(start).IsEmpty, $"{button.Node.Name} at {price} of {height} meets {start}");
                }
            }
        }
    }

    private static int ClicksIn(float seconds, float pace) => (int)(seconds / pace) + 2;
}
