/*
 * Runs the game through days and weeks of odd clock behaviour (night starts, flights between
 * zones, jumps forward and back) and checks that daily allowances, refills and bought products
 * neither vanish nor come twice. Many tests begin with StartSettled, empty a day with UseUpTheDay,
 * move the clock through the game object, and look again. UseUpTheDay first asserts that the whole
 * allowance is there and ends with AssertNothingIsLeft, so calling it again on a later day is
 * itself the check for a refill. SpendWhatRefills and AssertAllHasRefilled form the same kind of
 * pair for things that come back on timers.
 */
using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game.Tests;

/// <summary>Players whose days are not the calendar's, for two months each: they lose nothing, and get nothing twice.</summary>
public class OddHoursTests
{
    /// <summary>
    /// Counted from 1 March, sixty days end on 30 April, so the long runs also pass the end of a
    /// month.
    /// </summary>
    private const int Days = 60;

    private static readonly DateTime s_firstNight = new(2027, 3, 1, 1, 30, 0);

    /// <summary>
    /// Each round restarts twice: three hours later, when nothing may have come back, and at half
    /// past one of the next night, when a full day must be there. The next round's UseUpTheDay
    /// proves the second half.
    /// </summary>
    [Fact]
    public void Who_always_starts_at_half_past_one_has_every_day_in_full()
    {
        using var game = StartSettled();
        for (int day = 1; day <= Days; day++)
        {
            UseUpTheDay();
            // For day 1 this is 4:30 of the first night, three hours after the start and still the
            // same game day.
            game.RestartAt(s_firstNight.AddDays(day - 1).AddHours(3));
            AssertNothingIsLeft();

            game.RestartAt(s_firstNight.AddDays(day));
            // The start itself is login day one, so after the first round both counts are 2. A
            // skipped day would leave the unbroken count behind the sum.
            Assert.Equal((day + 1, day + 1), (Misc.GetSumLoginDayNum(), Misc.GetContinousLoginDayNum()));
        }
    }

    /// <summary>
    /// The same sixty days without a single restart: the day has to turn inside the running game.
    /// The two waits of 3 and 21 hours add up to 24, so each round comes back to about the same
    /// time of day.
    /// </summary>
    [Fact]
    public void Who_never_quits_has_every_day_in_full()
    {
        using var game = StartSettled();
        game.EnterQuietHub();
        for (int day = 1; day <= Days; day++)
        {
            UseUpTheDay();
            game.Clock.Advance(TimeSpan.FromHours(3));
            new WayHome(game).Go();
            game.Run(1.1f);
            AssertNothingIsLeft();

            // He is at the hub when the day turns, and every third time he has left the window alone for long.
            if (day % 3 == 0)
                game.Leave(TimeSpan.FromHours(21));
            else
                game.Clock.Advance(TimeSpan.FromHours(21));
            new WayHome(game).Go();
            game.Run(1.1f);
            Assert.Equal((day + 1, day + 1), (Misc.GetSumLoginDayNum(), Misc.GetContinousLoginDayNum()));
        }
    }

    /// <summary>
    /// Every round lasts 24 real hours, 11 in the air and 13 until the restart, while the local
    /// date leaps forward or back with the zone. Local days can therefore differ from rounds by
    /// one, which the two range checks allow, but the month card must pay its exact number of days.
    /// </summary>
    [Fact]
    public void Who_flies_from_one_end_of_the_world_to_the_other_gets_no_more_and_no_less()
    {
        string[] stops = ["Asia/Tokyo", "America/Los_Angeles", "Europe/London", "Pacific/Auckland", "Pacific/Honolulu", "Asia/Kolkata"];
        int badgeDays = 0, challengeDays = 0, cardDays = 0;
        using var game = StartSettled();
        game.Deliver(OrbisPurchaseUtilsPlugin.m_VexId);
        // An offer with a reset value of 0 keeps its buy count for good. It is bought once here,
        // and the count must still be 1 after sixty days.
        var onceInTheSale = game.Tables.DiamondOffer_data.items.First(offer => offer.diamondOfferReset == 0);
        Managers.GetSaleActivityMgr().AddBuyCountById(onceInTheSale.id);
        for (int day = 0; day < Days; day++)
        {
            TakeAll();
            game.Fly(stops[day % stops.Length], hours: 11);
            TakeAll();
            game.Restart(TimeSpan.FromHours(13));
        }

        Assert.InRange(badgeDays, Days - 1, Days + 1);
        Assert.InRange(challengeDays, Days - 1, Days + 1);
        Assert.Equal(MiscMgr.MonthCardDays, cardDays);
        Assert.Equal(Misc.GetSumLoginDayNum(), Misc.GetContinousLoginDayNum());
        Assert.Equal(1, Managers.GetSaleActivityMgr().GetBuyCountById(onceInTheSale.id));

        // Each of the eight rounds that ended has paid both of its boards to who fought in it.
        Assert.Equal(2 * 8, Misc.ClientMailIdx - 900_000_000);

        // Counts at most one per visit for each allowance and then drains the rest, so the next
        // visit finds something only if it was refilled in between. A second refill within a day
        // would push the totals past the allowed range.
        void TakeAll()
        {
            Managers.GetEvilOriginMgr().EODominateGameSucess(30);
            badgeDays += Misc.AddSurvivalBadgeTimes() is null ? 0 : 1;
            challengeDays += Passes.CanEnterChallengePass() ? 1 : 0;
            cardDays += Misc.ReceiveVEXReward() ? 1 : 0;
            // The call in the condition takes a badge itself, so the empty body is enough to use
            // them all up.
            while (Misc.AddSurvivalBadgeTimes() is not null)
                continue;
            while (Passes.CanEnterChallengePass())
                Passes.GameLoseForChallenge(Passes.GetChallengePassId());
            // The spent tries have to be in the save, since the round goes on with a restart.
            Passes.SaveData();
        }
    }

    /// <summary>
    /// The fund has to pay its full number of days whether the flight repeats a calendar day or
    /// leaves one out.
    /// </summary>
    [Theory]
    [InlineData("Pacific/Auckland", "Pacific/Honolulu")]
    [InlineData("Pacific/Honolulu", "Pacific/Auckland")]
    public void Who_crosses_the_date_line_is_paid_each_day_of_a_fund_once(string from, string to)
    {
        using var game = TestGame.Started(new() { Zone = TimeZoneInfo.FindSystemTimeZoneById(from) });
        game.Deliver(GrowthFund.First.Product);
        // Starts at one, so the last assertion asks for one claim fewer than the fund has days.
        int paid = 1;
        // Three rounds more than the fund has days, so that a payment beyond its end would be
        // counted too.
        for (int day = 0; day < GrowthFund.First.Days + 3; day++)
        {
            if (day == 3)
                game.Fly(to, hours: 10);
            // Two visits twelve hours apart make up a day. The restart sits in the loop's step, so
            // it also follows the second visit and leads into the next day.
            for (int visit = 0; visit < 2; visit++, game.Restart(TimeSpan.FromHours(12)))
            {
                // Claims for as long as the fund allows it, so two payments on one day would both
                // be counted.
                for (; GrowthFund.First.CanClaim; paid++)
                    GrowthFund.First.Claim();
            }
        }

        Assert.Equal(GrowthFund.First.Days, paid);
    }

    /// <summary>
    /// Allowances used up in the run ahead stay used up on the return to the first night, yet the
    /// next real day brings them back. A game that waited for the clock to reach the far date again
    /// would fail for a year.
    /// </summary>
    [Fact]
    public void A_run_with_the_clock_a_year_ahead_holds_nothing_up()
    {
        using var game = StartSettled();
        game.RestartAt(s_firstNight.AddDays(365));
        UseUpTheDay();
        SpendWhatRefills(game);

        game.RestartAt(s_firstNight.AddHours(1));
        AssertNothingIsLeft();
        Assert.Equal(0, game.Amount(SpecialItemIdConstVal.ENERGY));
        game.RestartAt(s_firstNight.AddDays(1));
        AssertAllHasRefilled(game);
        UseUpTheDay();
    }

    /// <summary>
    /// Clearing the data must also forget the forty days ahead. One day later the game counts two
    /// login days, as it does for a new player.
    /// </summary>
    [Fact]
    public void Who_deletes_his_data_after_a_run_with_the_clock_ahead_has_every_day_in_full()
    {
        using var game = StartSettled();
        game.RestartAfterDays(40);
        game.RestartAfterDays(-40);
        game.App.ClearData();
        game.RestartAfterDays(1);
        Assert.Equal((2, 1), (Misc.GetSumLoginDayNum(), Misc.GetCreateDays()));
    }

    /// <summary>
    /// The offsets run from thirty seconds back, written as a fraction of a day, to 20000 days
    /// back, which lands in 1972, and 40 days ahead. The second restart undoes the first, after
    /// which card and fund must show their full length.
    /// </summary>
    [Theory]
    [InlineData(-30.0 / DateTimeUtil.m_Day_Secs)]
    [InlineData(-0.4)]
    [InlineData(-40)]
    [InlineData(-20000)]
    [InlineData(40)]
    public void A_run_with_a_wrong_clock_costs_nothing_that_was_bought(double daysOff)
    {
        using var game = StartSettled();
        string[] products = [OrbisPurchaseUtilsPlugin.m_VexId, GrowthFund.First.Product, RewardThat2.PaidTrackProduct];
        Array.ForEach(products, game.Deliver);
        UseUpTheDay();
        game.Restart(TimeSpan.FromDays(daysOff));
        // A clock that runs ahead really brings a new day with new allowances, so only the
        // backward cases must find nothing.
        if (daysOff < 0)
            AssertNothingIsLeft();

        game.Restart(TimeSpan.FromDays(-daysOff));
        Assert.Equal((MiscMgr.MonthCardDays, GrowthFund.First.Days), (Misc.VexCardDaysLeft(), GrowthFund.First.DaysLeft));
        // The forty days ahead add one login day that stays counted. Going back adds none.
        Assert.Equal((false, daysOff > 0 ? 2 : 1), (Misc.CanBuySurvivalBadge(), Misc.GetSumLoginDayNum()));
    }

    /// <summary>
    /// Expected hours are what the game's clock gains over all jumps. For -960, 0.2, 960 only the
    /// 0.2 hours between the jumps count, because the last jump merely takes back the first. For
    /// 48, -48, 23 the clock stays at 48 when the device goes back and then gains 23, which makes
    /// 71.
    /// </summary>
    [Theory]
    [InlineData(0.2, new[] { -960, 0.2, 960 })]
    [InlineData(0.2, new[] { -960, 0.2, 959.9 })]
    [InlineData(71, new[] { 48.0, -48, 23 })]
    [InlineData(62, new[] { 48.0, -48, 1, 60, 1 })]
    [InlineData(57.2, new[] { 48.0, -48, 1, -960, 0.2, 968 })]
    public void The_game_counts_no_hour_twice_however_its_device_jumps(double hours, double[] jumps)
    {
        const double Hour = DateTimeUtil.m_Day_Mills / 24;
        double device = 500_000 * Hour;
        var clock = new GameClock { latest = device };
        // The device time is summed up inside the argument, so the clock reads absolute times and
        // has to work out the jumps by itself.
        foreach (double jump in jumps)
            clock.Read(device += jump * Hour);

        // The last row, traced: 48 ahead, unchanged by -48, 49 after one hour, unchanged by -960,
        // then 49.2. Of the final 968 hours 960 undo the setback and 8 are new, which gives 57.2.
        Assert.Equal(500_000 + hours, clock.latest / Hour, 1e-6);
    }

    [Fact]
    public void What_an_older_build_saved_while_the_device_had_lost_the_date_lasts_in_full()
    {
        using var game = StartSettled();
        string[] products = [OrbisPurchaseUtilsPlugin.m_VexId, GrowthFund.First.Product, RewardThat2.PaidTrackProduct];
        Array.ForEach(products, game.Deliver);
        var record = Misc.GetData();
        // Builds the old save by hand: no clock record, a stored date six too high, and start
        // times near zero. The card's list of paid days is emptied too, leaving just a count of
        // 25, which must not shorten it.
        record.clock = null;
        record.today!.date += 6;
        record.lastLoginTime = record.lastOffline = record.survivalBadgeStartTime = record.vexMonthCard!.startTime = record.growth1!.startTime = 5000;
        record.vexMonthCard.paidDays.Clear();
        record.vexMonthCard.rewardNum = 25;
        Misc.SaveData();
        // One frame runs between the save and the kill.
        game.Step();
        game.Kill();

        game.Restart();
        Assert.Equal((MiscMgr.MonthCardDays, GrowthFund.First.Days), (Misc.VexCardDaysLeft(), GrowthFund.First.DaysLeft));
        Assert.Equal((false, 2), (Misc.CanBuySurvivalBadge(), Misc.GetSumLoginDayNum()));
        Assert.True(Misc.HasVEXReward());
    }

    /// <summary>Whoever was ahead once stays ahead. Later jumps must not count what he buys then as older or newer than it is.</summary>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(400, 0)]
    [InlineData(5, -40)]
    [InlineData(400, -20000)]
    public void What_is_bought_after_or_in_a_run_ahead_pays_every_day_and_no_longer(double ahead, double laterOff)
    {
        using var game = StartSettled();
        // The fund is bought during the run ahead and the card after the return. Both must count
        // down from their full length from the same day on.
        game.RestartAfterDays((int)ahead);
        game.Deliver(GrowthFund.First.Product);
        game.Restart(TimeSpan.FromDays(-ahead));
        game.Deliver(OrbisPurchaseUtilsPlugin.m_VexId);
        for (int day = 0; day < MiscMgr.MonthCardDays; day++, game.RestartAfterDays(1))
        {
            Assert.Equal(MiscMgr.MonthCardDays - day, Misc.VexCardDaysLeft());
            // The fund's expected days stop at zero once it has run out, while the loop goes on to
            // the end of the card.
            Assert.Equal(Math.Max(0, GrowthFund.First.Days - day), GrowthFund.First.DaysLeft);
            Assert.True(Misc.ReceiveVEXReward());
            if (day != 3 || laterOff == 0)
                continue;

            game.Restart(TimeSpan.FromDays(laterOff));
            // The way back is eight hours longer than the way out, so the device ends up eight
            // hours later than it was before both jumps.
            game.Restart(TimeSpan.FromDays(-laterOff) + TimeSpan.FromHours(8));
        }

        Assert.False(Misc.HasVEXMonthCard());
    }

    /// <summary>
    /// Neither a setback while the window is out of focus nor nine hours between two launches may
    /// count as time played.
    /// </summary>
    [Fact]
    public void A_supply_box_falls_for_time_that_was_played_only()
    {
        using var game = StartSettled();
        game.EnterQuietHub();
        game.Leave(TimeSpan.FromHours(-5));
        game.Step();
        Assert.False(Misc.CheckHasOnlineReward());

        // The player looks at another window while the logo is still there.
        game.Relaunch(TimeSpan.FromHours(9));
        game.WaitFor(Wndid.LogoPanel);
        game.Leave(TimeSpan.FromSeconds(1));
        game.EnterQuietHub();
        Assert.False(Misc.CheckHasOnlineReward());
    }

    /// <summary>
    /// The frame after each advance makes the game see every change by itself. Without it the five
    /// minutes and the nine hours back would merge into one jump.
    /// </summary>
    [Fact]
    public void A_clock_that_is_set_back_while_the_game_is_open_holds_nothing_up()
    {
        using var game = StartSettled();
        game.EnterQuietHub();
        SpendWhatRefills(game);
        double campTime = Camp.GetCampCurTime();
        game.Clock.Advance(TimeSpan.FromMinutes(5));
        game.Step();

        game.Clock.Advance(TimeSpan.FromHours(-9));
        game.Step();
        game.Clock.Advance(TimeSpan.FromMinutes(5));
        game.Step();

        // Two advances of five minutes make 600 seconds, and the nine hours back take nothing
        // away.
        Assert.Equal(campTime + 600, Camp.GetCampCurTime(), 1.0);
        Assert.True(Misc.CheckHasOnlineReward());
        // The wait for energy stays within one refill period instead of growing by the nine hours.
        Assert.InRange(Managers.GetBaseAttrMgr().GetNextFreshTime(), 0, GeneralSetting.Int(GeneralConfigConstVal.ENERGY_FRESH_SECONDS));
        game.Clock.Advance(TimeSpan.FromDays(1));
        AssertAllHasRefilled(game);
    }

    /// <summary>
    /// Uses up three things that come back with time: energy, the survivors' video and the camp's
    /// resource drop. AssertAllHasRefilled checks the same three.
    /// </summary>
    private static void SpendWhatRefills(TestGame game)
    {
        game.SetAmount(SpecialItemIdConstVal.ENERGY, 0);
        Survivors.FirstEnterFresh();
        Managers.GetCampResDropMgr().CampResAdComplet();
    }

    private static void AssertAllHasRefilled(TestGame game)
    {
        // Energy is brought up to date by this call, as a caller may have moved the clock without
        // running a frame.
        Managers.GetBaseAttrMgr().FreshEnergy();
        Assert.Equal(BaseAttrMgr.EnergyLimit, game.Amount(SpecialItemIdConstVal.ENERGY));
        Assert.True(Survivors.GetReachVideo());
        Assert.True(Managers.GetCampResDropMgr().GetHasDropResAd());
    }

    /// <summary>A player with a camp whose survivors ask for favours.</summary>
    private static TestGame StartSettled()
    {
        var game = CampSetup.WithBonfire(new() { Start = s_firstNight });
        game.Clock.Tick = TimeSpan.FromMicroseconds(1);
        game.ReachPass(35);
        Misc.InitSurvivalBadge();
        return game;
    }

    /// <summary>Takes all that a day offers, and fails if something of it is missing.</summary>
    private static void UseUpTheDay()
    {
        Assert.Equal((0, GeneralSetting.Int(GeneralConfigConstVal.CARPASS_DAYLIMITTIMES)), (Passes.GetChallengeTimes(), Passes.GetLeftEnterCarPassCount()));
        while (Passes.CanEnterChallengePass())
            Passes.GameLoseForChallenge(Passes.GetChallengePassId());
        while (Passes.GetLeftEnterCarPassCount() > 0)
            Passes.EnterCarPass();

        var favours = Survivors.NpcQuestList.FindAll(slot => slot.state == NpcState.OnGoing);
        Assert.NotEmpty(favours);
        // The favours are closed directly on the slots, so the change has to be saved separately.
        favours.ForEach(favour => favour.state = NpcState.Received);
        Survivors.SaveData();
        // A day holds exactly three badges: three calls must succeed here, and the fourth, in
        // AssertNothingIsLeft, must return null.
        for (int badge = 0; badge < 3; badge++)
            Assert.NotNull(Misc.AddSurvivalBadgeTimes());
        AssertNothingIsLeft();
    }

    private static void AssertNothingIsLeft()
    {
        Assert.Equal((0, 0), (Passes.GetLeftChallengeTimes(), Passes.GetLeftEnterCarPassCount()));
        Assert.DoesNotContain(Survivors.NpcQuestList, slot => slot.state == NpcState.OnGoing);
        // This check would take a badge if there were one, so it is no mere look at the state.
        Assert.Null(Misc.AddSurvivalBadgeTimes());
    }
}
