/*
 * Plays the shared popups in a simulated game: reward list, air drops, energy, dialogue, time-away
 * pay and buttons with a price. A test starts its own disposable TestGame, puts the saved data
 * into a known state and opens a panel directly or by entering the hub. It then taps widgets by
 * name and compares amounts, texts and open panels with what it noted beforehand. Time away comes
 * from Restart, Leave or a back-dated offline stamp, and the Run and RunUntil calls let the panels
 * react before the checks read them.
 */
using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class SharedPopupTests
{
    /// <summary>A player's level at which gold is worth more than at the first.</summary>
    private const int GrownLevel = 9;

    [Fact]
    public void The_reward_list_gives_its_pause_back_however_it_is_closed()
    {
        using var game = TestGame.Started();
        int closed = 0;
        List<ItemDTO> items = [new(GOLD, 5, 0)];
        CommonGetItemUI.Show(items);
        CommonGetItemUI.Show(items, () => closed++);
        // The second Show, made while the list is open, must not take another pause reference, or
        // one close would leave the scene paused.
        Assert.Equal(1, game.App.CurScene.GetPauseRef());

        game.Tap("CloseBtn");
        Assert.Equal((1, 0), (closed, game.App.CurScene.GetPauseRef()));
        // Repeats the cycle without a tap: closing all panels at once has to give back both the
        // pause and the global touch mask.
        CommonGetItemUI.Show(items);
        game.App.gUiMgr.ClossAllPanel(false);
        Assert.Equal(0, game.App.CurScene.GetPauseRef());
        Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
    }

    [Fact]
    public void An_air_drop_of_gold_waits_until_it_is_claimed_and_one_that_takes_a_video_can_be_turned_down()
    {
        using var game = TestGame.AtHub();
        var misc = game.Data.GetMiscMgr();
        misc.FallBoxType = MiscMgr.GoldFallBox;
        game.EnterQuietHub();
        // The first tap opens the popup and Btn leaves it without claiming, so the drop has to be
        // there for a second tap. Only Btn1 takes it and makes the hub button go away.
        game.TapOnceShown("OlcoinBtn");
        game.Tap("GetRewardUI/Btn");
        game.TapOnceShown("OlcoinBtn");
        game.TapOnceShown("GetRewardUI/Btn1");
        game.RunUntil(() => !game.IsOpen(Wndid.GetRewardUI));
        Assert.False(game.IsShown("OlcoinBtn"));

        misc.FallBoxType = MiscMgr.CampFallBox;
        game.EnterQuietHub();
        game.TapOnceShown("OlItemBtn");
        game.Tap("GetRewardUI2/Btn");
        // Here the same Btn turns the offer down for good: the drop is gone from the data as well
        // as from the hub.
        Assert.Equal((MiscMgr.NoFallBox, false), (misc.HaveFallBox(), game.IsShown("OlItemBtn")));
    }

    [Fact]
    public void An_air_drop_is_claimed_once_and_survives_a_skipped_video()
    {
        using var game = TestGame.Started();
        game.Train(GrownLevel);
        double before = game.Amount(GOLD);
        game.Platform.Options.Video = VideoMode.Skip;
        game.Open(Wndid.GetRewardUI);
        // Kept as a point, so that the later tap hits the same spot without looking the widget up
        // again once the claim is under way.
        var videoButton = game.World.Get<UiSystem>().TapPoint(game.Widget("Btn2"))!.Value;
        game.Tap(videoButton);
        game.Run(1f);

        // From here on a video would pay. The tap on the video button right after the claim
        // therefore shows up as extra gold if the drop can be taken twice.
        game.Platform.Options.Video = VideoMode.Reward;
        game.Tap("Btn1");
        game.Tap(videoButton);
        game.RunUntil(() => !game.IsOpen(Wndid.GetRewardUI));
        // Exactly one payout from the table row of level 9 is accepted. The skipped video must
        // have neither paid nor used up the drop.
        Assert.Equal(before + game.Tables.FallBoxDataConfig[GrownLevel].coin, game.Amount(GOLD));
    }

    [Theory]
    [InlineData(Wndid.EnergyShowPanel, "Btn1", VEX)]
    [InlineData(Wndid.OfflinePanel, "MoneyBtn", VEX)]
    [InlineData(Wndid.Rename, "OkBtn", VEX)]
    [InlineData(Wndid.CampSkillDetail, "UpBtn", RED_HEART)]
    [InlineData(Wndid.CampRepairFireUI, "Btn2", VEX)]
    [InlineData(Wndid.RobotLotteryUI, "SpinBtn", LOTTERYTICKET)]
    public void A_button_is_bright_only_while_its_price_can_be_paid(string panel, string button, int currency)
    {
        using var game = TestGame.AtHub(serial: 30);
        game.Data.GetBaseAttrMgr().RenameTimes = 1;
        game.Grant(NPC_HUMAN00, 100);
        // Opens each panel with nothing and then with a million of the currency. A StandIn on the
        // button's image marks the price as out of reach, so it must be there for 0 and gone for
        // 1,000,000. The amount is set before the panel opens, and the panel is closed in between.
        foreach (int held in (int[])[0, 1_000_000])
        {
            game.SetAmount(currency, held);
            game.Open(panel);
            Assert.Equal(held == 0, game.Widget(button).Require<Image>().StandIn is not null);
            game.App.gUiMgr.ClosePanel(panel);
        }
    }

    [Theory]
    [InlineData("Btn1", "EnergyNum")]
    [InlineData("AdBtn", "AdEnergyNum")]
    public void The_energy_popup_brings_what_it_shows(string button, string promise)
    {
        using var game = TestGame.AtHub();
        game.SetAmount(VEX, 100);
        game.SetAmount(ENERGY, 20);
        game.Open(Wndid.EnergyShowPanel);
        // Read before the button is used, since the purchase may change what the panel shows.
        string promised = game.TextOf(promise), price = game.TextOf("Btn1txt");
        Assert.Equal(($"20/{BaseAttrMgr.EnergyLimit}", "5 left today"), (game.TextOf("Energytxt"), game.TextOf("AdText")));
        Assert.Equal(promised, $"×{game.Take(button, ENERGY)}");
        // Of the 100 VEX, Btn1 must take just the price on show. The video button must take none:
        // 100 - 100 gives ×0.
        Assert.Equal(button == "Btn1" ? price : "×0", $"×{100 - game.Amount(VEX)}");
    }

    [Fact]
    public void A_dialogue_takes_a_tap_for_each_line_and_a_refused_one_lets_its_opener_go_on()
    {
        using var game = TestGame.Started();
        int ended = 0;
        // An unknown dialogue logs an error and opens no panel, but still runs the callback.
        // Otherwise whoever waits for the end would be stuck.
        DialogueUI.Play("no such", () => ended++);
        game.ExpectError("no such");
        Assert.Equal((1, false), (ended, game.IsOpen(Wndid.DialogueUI)));

        DialogueUI.Play(1002, () => ended++);
        game.Run(1f);
        // The text is compared before each tap, so a tap that skips a line or fails to advance is
        // noticed at the next one. The tap on the last line ends the dialogue.
        foreach (int line in game.Tables.DialogueConfig[1002].dialogues)
        {
            Assert.Equal(Tip.Text(line), game.TextOf("tip"));
            game.Tap("BgBtn");
        }
        game.Run(1f);
        Assert.Equal((2, false), (ended, game.IsOpen(Wndid.DialogueUI)));
    }

    /// <summary>
    /// 10000 seconds are about 2.8 hours and pay 10; 100000 are almost 28 hours and stop at the cap
    /// of 18. The negative row puts the last stamp in the future, as after a clock was set back,
    /// and must pay 0 rather than take diamonds away.
    /// </summary>
    [Theory]
    [InlineData(10000, 10)]
    [InlineData(-1000, 0)]
    [InlineData(100000, 18)]
    public void Time_away_pays_from_nothing_up_to_a_cap(int secondsAway, double paid)
    {
        using var game = TestGame.Started();
        game.Train(GrownLevel);
        double before = game.Amount(DIAMOND);
        // The stamp is in milliseconds: 10000 seconds away puts it 10,000,000 before now.
        game.Data.GetMiscMgr().SetLastOffline(DateTimeUtil.NowMills - secondsAway * 1000.0);
        game.Open(Wndid.OfflinePanel);
        Assert.Equal(UiTools.FormateMoney(paid), game.TextOf("AdAmount"));
        game.Tap("AdBtn");
        Assert.Equal(before + paid, game.Amount(DIAMOND), 0.1);
    }

    [Theory]
    [InlineData(8, 0.5, false, false)]
    [InlineData(8, 2, false, true)]
    [InlineData(8, 2, true, true)]
    [InlineData(2, 2, false, true)]
    public void A_player_is_welcomed_back_once_after_an_hour(int serial, double hours, bool staysOpen, bool welcomed)
    {
        using var game = TestGame.AtHub(serial);
        var away = TimeSpan.FromHours(hours);
        // The time passes either with the game left open, which then has to run on and get past
        // the logo again, or across a restart. Both ways must lead to the same welcome.
        if (staysOpen)
        {
            game.Leave(away);
            game.Run(3f);
            game.SkipLogo();
        }
        else
        {
            game.Restart(away);
        }

        game.EnterHub();
        Assert.Equal(welcomed, game.IsOpen(Wndid.OfflinePanel));
        if (!welcomed)
            return;

        double before = game.Amount(DIAMOND);
        game.Tap("AdBtn");
        // Two hours at 4 diamonds an hour make 8.
        Assert.Equal(before + hours * 4, game.Amount(DIAMOND), 0.1);
        // The claim has settled the time away, so the next visit to the hub must not offer it
        // again.
        game.EnterHub();
        Assert.False(game.IsOpen(Wndid.OfflinePanel));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Time_away_is_still_paid_when_the_game_ends_before_the_player_has_answered(bool reachesHub, bool killed)
    {
        using var game = TestGame.AtHub(serial: 8);
        game.Restart(TimeSpan.FromHours(2));
        // The unanswered session ends either before the panel could appear or with it open, and
        // either with or without a kill. The pay must survive all four combinations.
        if (reachesHub)
            game.EnterHub();
        if (killed)
            game.Kill();

        game.Restart();
        game.EnterHub();
        // A tap at this point must not count as an answer; the panel has to stay open.
        game.Tap(new Vector2(540, 40));
        Assert.True(game.IsOpen(Wndid.OfflinePanel));
        // Closing the panel does count as an answer. It must be saved at once, because the rows
        // with a kill end the game right afterwards.
        game.Panel<OfflineUI>().TouchClose();
        if (killed)
            game.Kill();

        game.Restart();
        game.EnterHub();
        Assert.False(game.IsOpen(Wndid.OfflinePanel));
    }

    [Fact]
    public void Time_away_adds_up_when_the_player_leaves_the_window_again_before_he_has_answered()
    {
        using var game = TestGame.AtHub(serial: 8);
        game.Restart(TimeSpan.FromHours(1));
        game.EnterHub();
        Assert.True(game.IsOpen(Wndid.OfflinePanel));

        game.Leave(TimeSpan.FromHours(1.25));
        game.Run(3f);
        game.SkipLogo();
        game.EnterHub();
        double before = game.Amount(DIAMOND);
        game.Tap("AdBtn");
        // The two absences make 2.25 hours. The 8 diamonds equal two hours at 4 an hour, whereas
        // the first hour alone would bring only 4.
        Assert.Equal(before + 8, game.Amount(DIAMOND));
    }
}
