/*
 * Moves the clock over midnight, over six in the morning, across time zones and far into other
 * years, and checks which daily counts start again and which rewards survive. Tests set the state
 * of the managers, then restart the game, advance its clock or fly, and read the same managers
 * again. Restarting passes time while the game is closed, whereas advancing the clock passes it
 * while the game runs; several tests depend on that difference.
 */
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class LoginTests
{
    /// <summary>
    /// From 23:59 on March 1, half a minute later is the same day, two minutes later is the second
    /// day in a row, March 4 is the second day but breaks the streak, and February 27 begins
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("2027-03-01 23:59:30", 1, 1)]
    [InlineData("2027-03-02 00:01", 2, 2)]
    [InlineData("2027-03-04 12:00", 2, 1)]
    [InlineData("2027-02-27 12:00", 1, 1)]
    public void A_login_day_begins_at_midnight_and_never_by_going_back(string nextStart, int days, int streak)
    {
        using var game = TestGame.Started(new() { Start = new DateTime(2027, 3, 1, 23, 59, 0) });
        game.Clock.Tick = TimeSpan.FromMicroseconds(1);
        Misc.adBoxTimes = 2;
        Misc.CurFastLv = 1;

        game.RestartAt(DateTime.Parse(nextStart));

        Assert.Equal((days, streak), (Misc.GetSumLoginDayNum(), Misc.GetContinousLoginDayNum()));
        // On the same day the counts stay and this is the second start; on a new day they begin
        // again and it is the first.
        Assert.Equal(days == 1 ? (2, 1, 2) : (0, 0, 1), (Misc.adBoxTimes, Misc.CurFastLv, Misc.StartTimesToday));
        Assert.Equal(days, Managers.GetSevenDaysRewardMgr().GetCurDay());
    }

    /// <summary>
    /// Two turns happen with the shop open: the car pass count starts again between 05:50 and
    /// 06:10, and the video count at midnight.
    /// </summary>
    [Fact]
    public void A_day_that_turns_while_the_shop_is_open_offers_its_videos_there()
    {
        using var game = TestGame.AtHub(30, new() { Start = new DateTime(2027, 3, 1, 5, 50, 0) });
        Passes.GetData().enterCarPassTimes = 1;
        game.Tap("TabShop");
        game.Clock.Advance(TimeSpan.FromMinutes(20));
        game.RunUntil(() => Passes.GetData().enterCarPassTimes == 0);

        // Uses up the videos, then leaves the shop and returns, so that the button is drawn in its
        // spent state.
        Misc.adBoxTimes = GeneralSetting.Int(GeneralConfigConstVal.BOX_AD_ADD_TIMES);
        game.Tap("TabCombat");
        game.Tap("TabShop");
        string[] spent = [.. game.Look()];
        // From 06:10 this leads to 00:10, with the shop still open.
        game.Clock.Advance(TimeSpan.FromHours(18));
        game.Run(2f);
        Assert.Equal((true, false), (spent.Any(SaysTomorrow), game.Look().Exists(SaysTomorrow)));

        bool SaysTomorrow(string line) => line.Contains("AdBoxBtn/BuyBtn") && line.Contains("Tomorrow");
    }

    /// <summary>
    /// Midnight passes in the camp or in a fight, and the calendar must open on the way back to the
    /// main screen.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_day_that_turned_elsewhere_greets_the_player_who_comes_home(bool fromCamp)
    {
        using var game = TestGame.AtPass(30, new() { Start = new DateTime(2027, 3, 1, 23, 50, 0) });
        game.SettleCamp(survivors: 10);
        game.EnterQuietHub();
        if (fromCamp)
            game.EnterCamp();
        else
            game.EnterFight(PassSerials.BaseId + 3);
        game.Clock.Advance(TimeSpan.FromMinutes(20));
        game.Run(2f);

        if (fromCamp)
            game.Tap("TabCombat");
        else
            game.App.gGameCtrl.ChangeToMainScene(false);
        game.WaitFor(Wndid.SevenDayPanel);
    }

    /// <summary>
    /// The day turns at 06:10 during the defence. Favours that are done but not yet collected must
    /// still be in the list afterwards, and no others.
    /// </summary>
    [Fact]
    public void Who_defends_the_camp_at_six_still_finds_what_its_people_owe_him()
    {
        using var game = TestGame.AtPass(30, new() { Start = new DateTime(2027, 3, 2, 5, 50, 0) });
        game.SettleCamp(survivors: 10);
        game.EnterQuietHub();
        var favours = Survivors.NpcQuestList.FindAll(slot => slot.npcQuestId > 0);
        Assert.NotEmpty(favours);
        favours.ForEach(favour => favour.state = NpcState.UnReceived);
        game.EnterFight(CampNpcBehaviorMgr.DefencePassId);
        game.Clock.Advance(TimeSpan.FromMinutes(20));
        game.Run(2f);

        game.App.gGameCtrl.ChangeToMainScene(false);
        game.WaitFor(Wndid.CampsiteUI, 2f);
        game.Run(3f);

        Assert.Equal(favours, Survivors.NpcQuestList.FindAll(slot => slot.state == NpcState.UnReceived));
    }

    /// <summary>
    /// Rebuilds a save without the two date fields, in which only the midnight in milliseconds
    /// tells the day. The restart must keep all counts, and the next day must reset them.
    /// </summary>
    [Fact]
    public void A_save_that_knows_only_the_midnight_of_its_last_day_goes_on_with_that_day()
    {
        using var game = TestGame.AtPass(30);
        Passes.GameLoseForChallenge(Passes.GetChallengePassId());
        Misc.adBoxTimes = 1;
        Misc.GetData().today = Misc.GetData().campDay = null;
        Misc.GetData().lastLoginDay = Passes.GetData().LastFreshTime = TodayMills;
        Passes.SaveData();

        game.Restart();
        Assert.Equal((1, 1, 1), (Misc.GetSumLoginDayNum(), Misc.adBoxTimes, Passes.GetChallengeTimes()));
        game.RestartAfterDays(1);
        Assert.Equal((2, 0, 0), (Misc.GetSumLoginDayNum(), Misc.adBoxTimes, Passes.GetChallengeTimes()));
    }

    [Fact]
    public void A_flight_begins_no_day_twice_and_breaks_no_streak_where_it_leaves_one_out()
    {
        using var game = TestGame.AtPass(30, new() { Start = new DateTime(2027, 3, 1, 7, 0, 0) });
        Passes.GameLoseForChallenge(Passes.GetChallengePassId());

        // New York still has the day before, and then the same date as the start.
        game.Fly("America/New_York", hours: -3);
        game.Fly("America/New_York", hours: 8);
        Assert.Equal((1, 1, 1), DaysStreakAndTries());
        game.Restart(TimeSpan.FromHours(24));
        Assert.Equal((2, 2, 0), DaysStreakAndTries());

        // At 23:30 in Honolulu it is the evening of the next day in Auckland, where he lands on the morning after that.
        game.Clock.TravelTo(TimeZoneInfo.FindSystemTimeZoneById("Pacific/Honolulu"));
        game.RestartAt(new DateTime(2027, 3, 3, 23, 30, 0));
        Assert.Equal((3, 3, 0), DaysStreakAndTries());
        game.Fly("Pacific/Auckland", hours: 9);
        // It was March 4, 22:30 in Auckland at the start of the flight, so nine hours later it is
        // March 5. No login fell on March 4 there, yet the streak goes from 3 to 4.
        Assert.Equal(new DateTime(2027, 3, 5), Clock.Now.Date);
        Assert.Equal((4, 4, 0), DaysStreakAndTries());

        static (int, int, int) DaysStreakAndTries() =>
            (Misc.GetSumLoginDayNum(), Misc.GetContinousLoginDayNum(), Passes.GetChallengeTimes());
    }

    /// <summary>
    /// Tests both sides of each end of the events' period. The badge quests must exist on any date,
    /// and a jump of 40 days counts as one more login day.
    /// </summary>
    [Theory]
    [InlineData("2019-06-01 12:00", false)]
    [InlineData("2026-01-01 00:01", true)]
    [InlineData("2099-12-31 12:00", true)]
    [InlineData("2200-06-01 12:00", false)]
    public void Events_are_open_from_2026_for_all_of_the_century_and_the_game_starts_on_any_date(string date, bool open)
    {
        using var game = TestGame.AtPass(30, new() { Start = DateTime.Parse(date) });
        Misc.InitSurvivalBadge();

        Assert.All(Tables.ActivityConfig.items, activity => Assert.Equal(open, Misc.ActivityOpen(activity.id)));
        Assert.Equal((open, open), (Managers.GetSaleActivityMgr().CheckIsOpen(), Managers.GetLotteryMgr().CheckIsOpen()));
        Assert.NotEmpty(Misc.SurvivalBadgeQuestMap);
        game.RestartAfterDays(40);
        Assert.Equal(2, Misc.GetSumLoginDayNum());
    }

    /// <summary>
    /// Four mails: an unreadable one, one that expires, one without an end and one that was already
    /// received. Only the second may pay its 10, and only once.
    /// </summary>
    [Theory]
    [InlineData("not a list")]
    [InlineData("""[{"itemId":7005,"num":1},{"itemId":4,"num":1}]""")]
    [InlineData(null)]
    public void An_expired_mail_pays_once_even_behind_an_unreadable_one(string? badItems)
    {
        using var game = TestGame.Started();
        string tenVex = GameJson.ToJson(new[] { new ItemDTO(VEX, 10, 0) });
        // One millisecond ahead, so the mail is still valid when it is added and has expired by
        // the next day.
        Misc.AddClientMail(new MailDTO { items = badItems, loseTime = NowMills + 1 });
        Misc.AddClientMail(new MailDTO { items = tenVex, loseTime = NowMills + 1 });
        Misc.AddClientMail(new MailDTO { items = tenVex });
        Misc.AddClientMail(new MailDTO { items = tenVex, loseTime = NowMills + 1, state = MailConstVal.STATE_RECEIVED });

        Assert.Equal(10, game.Gain(VEX, () => game.RestartAfterDays(1)));
        Assert.Equal(0, game.Gain(VEX, () => game.RestartAfterDays(1)));
        // Only the paid mail, the second id, is gone; the unreadable one is kept and did not stop
        // those behind it.
        Assert.Equal([900_000_000, 900_000_002, 900_000_003], Misc.ClientMails.Select(mail => mail.mailId));
    }

    [Fact]
    public void An_air_drop_needs_playing_time_waits_over_a_restart_and_is_limited_by_the_day()
    {
        using var game = TestGame.Started();
        var wait = TimeSpan.FromSeconds(GeneralSetting.Int(GeneralConfigConstVal.FALL_BOX_DUR));
        for (int box = 0; box < GeneralSetting.Int(GeneralConfigConstVal.FALL_BOX_MAX); box++)
        {
            // The same wait spent with the game closed brings no box; spent in the running game it
            // does.
            game.Restart(wait);
            Assert.Equal(MiscMgr.NoFallBox, Misc.HaveFallBox());
            game.Clock.Advance(wait);
            int kind = Misc.HaveFallBox();
            Assert.InRange(kind, MiscMgr.GoldFallBox, MiscMgr.CampFallBox);
            // The kind must come back from the save, so that a restart cannot draw another one.
            game.Restart();
            Assert.Equal(kind, Misc.FallBoxType);
            // Clears the box and starts the next wait, which the next round relies on.
            Misc.FreshOnLineTime();
        }

        // The day's limit is reached, so even a full wait brings nothing until the next day.
        game.Clock.Advance(wait);
        Assert.False(Misc.CheckHasOnlineReward());
        game.RestartAfterDays(1);
        Assert.True(Misc.CheckHasOnlineReward());
    }
}
