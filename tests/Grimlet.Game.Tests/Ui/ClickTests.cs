/*
 * Clicks one spot again and again, at intervals from 0.15 to 0.6 s and in one test up to 1.3 s,
 * and checks what the player has lost or started by the end. A test usually finds the place of a
 * button first, then covers that place with a popup, a show or a scene change, and clicks there
 * through ClicksIn or ClickOnAfter. Many of them end with a click that has to work, so a button
 * that is simply dead cannot pass. The last tests compare layouts instead: AssertNoPriceThere and
 * Places measure buttons at two screen heights and look for overlaps.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>
/// A mouse stays where it clicked, and people click on to hurry a show. <see cref="GameDriver.Click(Vector2, int, float)"/> fails if any
/// click but the first spends premium currency, buys in the store or starts a video.
/// </summary>
public sealed class ClickTests : IDisposable
{
    private const int Vex = 5000;

    /// <summary>
    /// Seconds between two clicks. Tests that take them from Paces run once for each value, while
    /// What_is_paid_with_other_goods_is_as_safe goes through them all in a single game.
    /// </summary>
    private static readonly float[] s_paces = [0.15f, 0.25f, 0.35f, 0.45f, 0.6f];

    /// <summary>Where both the chest and the raised gold of a win can be refused.</summary>
    private static readonly Vector2 s_refusals = new(540, 290);

    /// <summary>
    /// Public and static because MemberData reads it by name; each pace becomes one test case.
    /// </summary>
    public static TheoryData<float> Paces => [.. s_paces];

    /// <summary>
    /// Screen is static, so the height that Places leaves behind would otherwise carry over into
    /// whichever test runs next.
    /// </summary>
    public void Dispose() => Screen.FitTo(Screen.Width, Screen.LeastHeight);

    /// <summary>Slow hands hurry it too, and the chest's own price lies in the middle of the screen.</summary>
    [Theory]
    [MemberData(nameof(Paces))]
    [InlineData(0.8f)]
    [InlineData(1.3f)]
    public void Hurrying_a_chest_buys_no_other(float pace)
    {
        // Two places are worth clicking on: the chest's own price and the confirm button that
        // covers the shop for a moment. Each gets a fresh game, since the balance is compared with
        // exactly one purchase.
        foreach (string button in (string[])["VEXBoxBtn/BuyBtn", "ConfirmCommonUI/Confirm"])
        {
            using var game = TestGame.AtHub(30);
            game.SetAmount(VEX, Vex);
            game.TapThrough("TabShop");
            var place = game.PlaceOf("VEXBoxBtn/BuyBtn");
            game.Tap(place);
            // The confirm button can be located only now, after the tap on the price has brought
            // up its window.
            if (button != "VEXBoxBtn/BuyBtn")
                place = game.PlaceOf(button);
            game.Tap("ConfirmCommonUI/Confirm");
            game.Click(place, ClicksIn(12f, pace), pace);

            Assert.Equal(Vex - GeneralSetting.Int(GeneralConfigConstVal.BOX_BUY_ONCE), game.Amount(VEX));
            // The box window must be gone as well: the clicks have hurried the show to its end and
            // still paid for one chest only.
            Assert.False(game.IsOpen(Wndid.OpenMixBoxUI));
        }
    }

    /// <summary>
    /// Ten tickets would allow ten spins, so a second spin would show as 8 instead of 9. At a pace
    /// of 0.25 s the button gets 8 / 0.25 + 2 = 34 clicks.
    /// </summary>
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
        // Between 1 and 100 may be gone. The upper bound of the range proves that the first click
        // did buy; the lower one limits what the clicks after it may cost.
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
        // Subclasses of FightScene count too, hence exactMatch is false. Arriving in the fight
        // shows that the clicks were not held up by an offer on the way.
        Assert.IsType<FightScene>(game.App.CurScene, exactMatch: false);
    }

    /// <summary>The popup opens under the hand that steers, and gives it a moment to notice.</summary>
    [Theory]
    [MemberData(nameof(Paces))]
    public void A_fallen_hero_is_revived_by_who_clicks_on_and_on_but_not_by_the_hand_that_steered_him(float pace)
    {
        using var game = Fights.Begun();
        game.SetAmount(VEX, Vex);
        game.Fall();
        var revive = game.PlaceOf("Btn1");
        // The panel was needed only to learn where its button lies. It is closed so that the next
        // click falls on the bare fight, and then reopened under a hand that is already clicking.
        game.App.gUiMgr.ClosePanel(Wndid.FightRespawnPanel);

        game.Click(revive);
        game.App.gUiMgr.OpenPanel(Wndid.FightRespawnPanel);
        // The clicks span at most 0.6 s, whatever the pace: at 0.25 s it is 2 + 1 = 3 clicks, the
        // last one 0.5 s after the first. None of them may pay.
        game.Click(revive, (int)(0.6f / pace) + 1, pace);
        Assert.Equal(Vex, game.Amount(VEX));

        // Going on for more than another second counts as intent, so now the revival has to be
        // paid for.
        game.Click(revive, ClicksIn(1f, pace), pace);
        Assert.InRange(game.Amount(VEX), 0, Vex - 1);
    }

    [Theory]
    [MemberData(nameof(Paces))]
    public void Hurrying_a_crate_open_starts_no_fight(float pace)
    {
        using var game = TestGame.AtHub(15);
        game.Train(30);
        // The place is read before the crate covers the button, because all later clicks aim at
        // this point.
        var start = game.PlaceOf("Btnstart");
        game.Open(Wndid.OpenBoxUI, new ItemDTO(GREENCHIP, 5, 0));
        ClickOnAfter(game, start, pace, () => !game.IsOpen(Wndid.OpenBoxUI));
        Assert.IsType<MainScene>(game.App.CurScene);

        // Whoever still taps wants to fight.
        game.Click(start, ClicksIn(2f, pace), pace);
        Assert.IsType<FightScene>(game.App.CurScene, exactMatch: false);
    }

    [Theory]
    [MemberData(nameof(Paces))]
    public void Hurrying_the_wheel_of_talents_brings_the_result_sooner_and_draws_no_other(float pace)
    {
        using var game = TestGame.AtHub(30);
        game.Train(40);
        var talents = game.Data.GetSkillMgr();
        Array.ForEach(game.Tables.SkillData.items, talent => talents.LevelUp(talent.id));
        game.Grant(GOLD, 1e6);
        game.TapThrough("TabSkill");
        var draw = game.PlaceOf("UpBtn");
        // The price is taken off the balance before the draw, so the later comparison fails on a
        // second draw as well as on a missing one.
        double gold = game.Amount(GOLD) - talents.GetSkillUpdateItem()!.num, pressed = game.Seconds, shown = 0;
        // Keeps the age of the last frame in which the touch mask was up. Once the mask is gone
        // the value stands still, and so gives the length of the show in seconds.
        game.AfterFrame += () => shown = game.App.gGameCtrl.GetHasGlobalTouchMask() ? game.Seconds - pressed : shown;
        ClickOnAfter(game, draw, pace, () => !game.App.gGameCtrl.GetHasGlobalTouchMask());

        Assert.Equal((gold, 1), (game.Amount(GOLD), talents.GetTimes()));
        // The clicks may shorten the show, but it must still last at least 3 s and at most 4.5 s
        // after the button was located.
        Assert.InRange(shown, 3, 4.5);
    }

    [Theory]
    [MemberData(nameof(Paces))]
    public void Clicking_on_after_a_win_gives_up_neither_the_chest_nor_the_raised_gold_unread(float pace)
    {
        using var game = Fights.Begun();
        game.Data.GetADMgr().GetData().m_ClearanceProgress = 2;
        game.Hero.GetPlayerData().AddGold(100);
        game.Fight.GameWin();
        game.RunUntil(() => game.IsShown("Destxt"));
        var hint = game.World.Get<UiSystem>().ScreenBounds(game.Widget("Destxt"))!.Value.Center;
        // The chest is refused first and the raised gold second, both from the same point. In each
        // round eight seconds of clicking there must leave the offer standing; only after the
        // clicks have moved to the hint does one click on the point refuse it.
        foreach (string refusal in (string[])["BoxPageBtn2", "Btn2"])
        {
            game.Click(s_refusals, ClicksIn(8f, pace), pace);
            Assert.True(game.IsShown(refusal));

            // Nothing lies under the hint, so whoever has followed it can refuse at once.
            game.Click(hint, ClicksIn(2f, pace), pace);
            game.Click(s_refusals);
            game.Run(0.5f);
            Assert.False(game.IsShown(refusal));
        }

        Assert.IsType<MainScene>(game.App.CurScene);
    }

    [Theory]
    [MemberData(nameof(Paces))]
    public void Hurrying_a_new_gun_to_its_level_buys_none_for_another(float pace)
    {
        using var game = TestGame.AtHub(30);
        (game.Data.GetWeaponMgr().StartWeapon, game.Data.GetWeaponMgr().EndWeapon) = (GameConstVal.WAK47, GameConstVal.WMG);
        game.Grant(GOLD, 1e6);
        game.Tap("TabWeapon");
        // The touch mask shows that the new gun's show has begun. Gold is read after that, so the
        // comparison covers just the clicks made during the show and the second after it.
        game.RunUntil(game.App.gGameCtrl.GetHasGlobalTouchMask);
        double gold = game.Amount(GOLD);
        var upgrade = game.World.Get<UiSystem>().ScreenBounds(game.Widget(GameConstVal.WAK47 + "/UpBtn"))!.Value.Center;
        ClickOnAfter(game, upgrade, pace, () => !game.App.gGameCtrl.GetHasGlobalTouchMask());
        Assert.Equal(gold, game.Amount(GOLD));

        // After a pause of one second without clicks the same point must sell an upgrade, which
        // proves that the earlier clicks were aimed at a working button.
        game.Run(1f);
        game.Tap(upgrade);
        Assert.InRange(game.Amount(GOLD), 0, gold - 1);
    }

    [Fact]
    public void An_upgrade_takes_every_click_of_a_quick_hand_that_has_just_hurried_a_popup()
    {
        using var game = TestGame.AtHub(30);
        game.Grant(GOLD, 1e6);
        game.Data.GetWeaponMgr().LookAtAll(ItemTypeConstVal.BASE_MAIN_WEAPON);
        game.TapThrough("TabWeapon");
        var upgrade = game.PlaceOf(GameConstVal.WAK47 + "/UpBtn");
        CommonGetItemUI.Show([new ItemDTO(GREENCHIP, 5, 0)]);
        game.Click(new Vector2(540, 1700), times: 4, pace: 0.3f);
        Assert.False(game.IsOpen(Wndid.CommonGetItemUI));

        game.Click(upgrade, times: 8, pace: 0.1f);
        // Eight clicks from level 1 make level 9, so one swallowed click is enough to fail.
        Assert.Equal(9, game.Data.GetWeaponMgr().GetWeaponLevel(GameConstVal.WAK47));
    }

    [Fact]
    public void Who_closes_a_popup_over_the_start_button_can_start_at_once()
    {
        using var game = TestGame.AtHub(15);
        game.Train(30);
        var start = game.PlaceOf("Btnstart");
        CommonGetItemUI.Show([new ItemDTO(GREENCHIP, 5, 0)]);
        // The popup gets two seconds to finish appearing. Then the first click closes it and the
        // second, 0.35 s later, must reach the start button.
        game.Run(2f);
        game.Click(start, times: 2, pace: 0.35f);
        game.Run(1f);
        Assert.IsType<FightScene>(game.App.CurScene, exactMatch: false);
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
        // Stands in for a cover: the click under the mask does not reach the button, yet it is the
        // last click that the game has seen at this point when the mask goes.
        game.App.gGameCtrl.AddGlobalTouchMask();
        game.Click(place);
        game.App.gGameCtrl.RemoveGlobalTouchMask();

        // Double clicks at all five paces run in one game and may change nothing that the player
        // owns. The tap after them must, or the button would have been the wrong one.
        Assert.Empty(game.Gains(() => Array.ForEach(s_paces, pace => game.Click(place, times: 2, pace))));
        Assert.NotEmpty(game.Gains(() => game.Tap(place)));
    }

    /// <summary>These open by themselves, where the mouse may still be on the start button.</summary>
    [Theory]
    [InlineData(Wndid.LimitRole)]
    [InlineData(Wndid.LimitWeapon2)]
    [InlineData(Wndid.TimeGiftUI1)]
    [InlineData(Wndid.TimeGiftUI2)]
    [InlineData(Wndid.SevenDayPanel)]
    [InlineData(Wndid.LoopLimitActivityUI)]
    [InlineData(Wndid.WeaponGiftBagUI)]
    [InlineData(Wndid.RewardThat2)]
    [InlineData(Wndid.MoneyGrowthAd)]
    [InlineData(Wndid.MonthCardUI)]
    [InlineData(Wndid.DailyGiftUI)]
    [InlineData(Wndid.MoneyBagUI)]
    [InlineData(Wndid.FightBuffUI)]
    [InlineData(Wndid.FightResultPanel)]
    public void No_price_lies_where_the_start_button_does(string panel) => AssertNoPriceThere(Wndid.MainPanel, "Btnstart", panel);

    /// <summary>Other modes start their fights elsewhere, and the buffs are offered in those too.</summary>
    [Theory]
    [InlineData(Wndid.ChallengeEntranceUI, "enterBtn1")]
    [InlineData(Wndid.EvilLevelUI, "ChallengeStart")]
    [InlineData(Wndid.EvilWarningTip, "Sure")]
    [InlineData(Wndid.ConfirmCampFightUI, "Confirm")]
    [InlineData(Wndid.ConfirmBranchPassUI, "Confirm")]
    [InlineData(Wndid.PowerWarningUI, "Btn1")]
    public void No_buff_is_sold_where_a_fight_was_started(string panel, string button) =>
        AssertNoPriceThere(panel, button, Wndid.FightBuffUI);

    [Theory]
    [InlineData("Open1Btn", "CloseBtn")]
    [InlineData("Open10Btn", "CloseBtn1")]
    public void No_gem_box_is_sold_where_its_gems_are_collected(string buy, string collect)
    {
        using var game = TestGame.AtHub(30);
        game.SetAmount(VEX, Vex);
        game.Open(Wndid.HD_GemBox10D);
        ScreenRect Place(string button) => game.World.Get<UiSystem>().ScreenBounds(game.Widget(button))!.Value;
        // Both prices are measured before the purchase, since the collect button appears later in
        // the same window and may overlap neither of them, whichever was tapped.
        ScreenRect[] prices = [Place("Open1Btn"), Place("Open10Btn")];

        game.Tap(buy);
        game.RunUntil(() => game.CanTap(collect));
        Assert.All(prices, price => Assert.True(price.Intersect(Place(collect)).IsEmpty));
    }

    /// <summary>
    /// Compares two panels staged in separate games. Rectangles are matched only within the same
    /// screen height, as a button may move when the screen grows.
    /// </summary>
    private static void AssertNoPriceThere(string panel, string button, string offer)
    {
        var starts = Places(panel, node => node.Name == button);
        var prices = Places(offer, node => node.GetAllInChildren<PriceTag>().Exists(tag => tag.IsDear));
        // One start button at each of the two heights. Together with the check for prices this
        // keeps a misspelt name or an offer without a price from passing unnoticed.
        Assert.Equal(2, starts.Count);
        Assert.NotEmpty(prices);
        foreach (var (height, start) in starts)
            Assert.DoesNotContain(prices, price => price.Height == height && !price.Place.Intersect(start).IsEmpty);
    }

    /// <summary>Where some of a panel's buttons lie on the lowest and on the highest screen.</summary>
    private static List<(int Height, ScreenRect Place)> Places(string panel, Predicate<Node> isMeant)
    {
        using var game = new TestGame();
        PanelShot.All(ContentLibrary.Shipped).First(shot => shot.Panel == panel).Stage(game);
        var places = new List<(int, ScreenRect)>();
        foreach (int height in new[] { Screen.LeastHeight, Screen.MostHeight })
        {
            Screen.FitTo(Screen.Width, height);
            // The layout follows the new height only after a frame, so bounds read before this
            // step would still belong to the old one.
            game.Step();
            var buttons = game.App.gUiMgr.GetPanelCompent(panel)!.Node.GetAllInChildren<Button>().FindAll(button => isMeant(button.Node));
            places.AddRange(buttons.Select(button => (height, game.World.Get<UiSystem>().ScreenBounds(button.Node)!.Value)));
        }

        return places;
    }

    /// <summary>Clicks while something goes on, and for the second that it takes to notice its end.</summary>
    private static void ClickOnAfter(TestGame game, Vector2 point, float pace, Func<bool> isOver)
    {
        // Clicks at least once, even if the show is over already, and asks only after each pause.
        do
        {
            game.Click(point);
            game.Run(pace);
        }
        while (!isOver());
        // Then the clicks go on for up to a second: at 0.35 s there are 2 + 1 = 3 of them, the
        // last 0.7 s after the first.
        game.Click(point, (int)(1f / pace) + 1, pace);
    }

    /// <summary>
    /// One click more than needed to fill the time, so that the last falls after it: 1 s at a pace
    /// of 0.45 s gives 2 + 2 = 4 clicks, which span 1.35 s.
    /// </summary>
    private static int ClicksIn(float seconds, float pace) => (int)(seconds / pace) + 2;
}
