/*
 * Checks the offers that depend on the calendar or on a delivery: the rotating product, limited
 * weapon, daily gifts, month card, weapon gift bags, gem market, free gem chips and money bag.
 * Each test starts its own game and changes its state by delivering a product, setting weapons or
 * counting videos. It then moves the clock, mostly with RestartAfterDays, and reads the outcome
 * through the static shortcuts. Waits add up within a test, so the order of its steps is part of
 * what it checks. A restart with no days added shows what has to survive quitting on the same day.
 */
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class OfferTests
{
    [Fact]
    public void The_rotating_offer_walks_its_list_and_skips_what_is_owned()
    {
        using var game = TestGame.Started();
        string[] products = GeneralSetting.Texts(GeneralConfigConstVal.LOOP_LIMIT_ACTIVITY_PRODUCT);
        int cycle = GeneralSetting.Int(GeneralConfigConstVal.LOOP_LIMIT_ACTIVITY_CYCLE);
        // Reads the offer after a restart, so the successive calls below look at days cycle - 1,
        // cycle, cycle again, 2 * cycle and 3 * cycle.
        string? OfferAfter(int days)
        {
            game.RestartAfterDays(days);
            return Misc.CurLoopLimitActivityProduct;
        }

        Assert.Equal(products[0], OfferAfter(cycle - 1));
        Assert.Equal(products[1], OfferAfter(1));
        game.Deliver(products[1]);
        // A wait of 0 stays in the same cycle: owning products[1] moves the offer on to
        // products[2] at once instead of leaving the slot empty.
        Assert.Equal(products[2], OfferAfter(0));
        game.Deliver(products[0]);
        // With the first two products owned, one whole cycle offers nothing before products[2]
        // returns in the next.
        Assert.Null(OfferAfter(cycle));
        Assert.Equal(products[2], OfferAfter(cycle));
    }

    [Fact]
    public void The_forced_limited_weapon_comes_first_and_a_bought_one_is_replaced_the_next_day()
    {
        using var game = TestGame.Started();
        string forced = GeneralSetting.Text(GeneralConfigConstVal.ForceLimitWeapon);
        game.RestartAfterDays(1);
        Assert.Equal(forced, Misc.CurLimitWeapon);

        // On the day of the purchase the bought weapon stays on show; only the change of day
        // replaces it. Which weapon follows is left open, so the last assertion asks only that it
        // can be bought.
        game.Deliver(forced);
        game.Restart();
        Assert.Equal(forced, Misc.CurLimitWeapon);
        game.RestartAfterDays(1);
        Assert.True(Misc.CanPurchaseProduct(Misc.CurLimitWeapon));
    }

    [Fact]
    public void Daily_gifts_count_both_prices_and_come_back_the_next_day()
    {
        using var game = TestGame.Started();
        var gifts = Tables.ActivityConfig[GameConstVal.DailyGift];
        // Two purchase keys and one ParamStr entry use up the row together: it must be open before
        // each of the three purchases and closed after the last, so both kinds of key count
        // towards the same limit.
        foreach (string product in new[] { gifts.PurchaseKey[0], gifts.ParamStr[0], gifts.PurchaseKey[1] })
        {
            Assert.True(Misc.CanPurchaseDaily(gifts));
            Misc.PurchaseDaily(product);
        }

        // No time passes here, so the three purchases have to be remembered across the restart.
        game.Restart();
        Assert.False(Misc.CanPurchaseDaily(gifts));
        game.RestartAfterDays(1);
        Assert.True(Misc.CanPurchaseDaily(gifts));
    }

    [Fact]
    public void The_month_card_loses_skipped_days_and_ends_after_thirty()
    {
        using var game = TestGame.Started();
        game.Deliver(OrbisPurchaseUtilsPlugin.m_VexId);
        game.Deliver(OrbisPurchaseUtilsPlugin.m_AdId);
        // The waits add up to days 0, 0, 5, 3, 3, 29 and 30, and the days left are 30 minus that
        // day. Five skipped days pay 80 once, not five times. Setting the clock back from day 5 to
        // day 3 counts as another day and pays again, while a second visit on the same day pays 0,
        // as does day 30.
        foreach (var (wait, paid, adDaysLeft) in new[] { (0, 80, 30), (0, 0, 30), (5, 80, 25), (-2, 80, 27), (0, 0, 27), (26, 80, 1), (1, 0, 0) })
        {
            game.RestartAfterDays(wait);
            Assert.Equal(paid, game.Gain(VEX, () => Misc.ReceiveVEXReward()));
            Assert.Equal(adDaysLeft, Misc.HasAdCardLeftDay());
        }
    }

    [Fact]
    public void Purchases_delivered_with_no_panel_open_are_counted()
    {
        using var game = TestGame.Started();
        string[] guns = [GameConstVal.WAK47, GameConstVal.WMG];
        foreach (string gun in guns)
        {
            // Both guns are put at the highest level of step 0 before the check that may open a
            // gift bag for them.
            Weapons.SetWeaponLevel(gun, Weapons.GetCurQualityMaxLv(0));
            Weapons.SetWeaponStep(gun, 0);
            Managers.GetWpnGiftBagMgr().CheckOpenGiftUi(gun);
        }

        // The count of this offer is read only after a change of day, so the row must be neither
        // free nor one that resets.
        var offer = Tables.DiamondOffer_data.items.First(row => row.freeDiamondOffer != 1 && row.diamondOfferReset != 1);
        game.Deliver("upgrade.99.90058.1");
        game.Deliver(offer.diamondOfferPack);
        game.Deliver("weapon.4999.2013.1");
        game.Deliver("weapon.9999.1018.1");
        game.Restart();

        // Exactly one gun may still have a bag after the upgrade product is delivered; the test
        // fails if both have one and also if neither has.
        Assert.Single(guns, gun => Managers.GetWpnGiftBagMgr().GetGiftBageId(gun) > 0);
        Assert.True(Managers.GetWinterSaleMgr().WhetherHaveAllWeapon());
        game.RestartAfterDays(1);
        Assert.Equal(1, Managers.GetSaleActivityMgr().GetBuyCountById(offer.id));
        Assert.All(guns, gun => Assert.Equal(-1, Managers.GetWpnGiftBagMgr().GetLeftTime(gun)));
    }

    [Theory]
    [InlineData(true, GameConstVal.WMG)]
    [InlineData(false, GameConstVal.WAK47)]
    public void Once_a_day_a_lost_fight_brings_up_chips_for_the_gun_in_hand_or_a_start_those_for_the_best(bool lost, string offered)
    {
        using var game = TestGame.AtHub(serial: 30);
        var bags = Managers.GetWpnGiftBagMgr();
        string[] guns = [GameConstVal.WMG, GameConstVal.WAK47];
        // The index serves as the step: WMG gets step 0 and WAK47 step 1, each at the highest
        // level of its step. WAK47 is thus the best gun, while WMG is the one in hand, so the two
        // triggers must choose differently.
        foreach (var (step, gun) in guns.Index())
        {
            Weapons.NotConditionUnlockMainWeapon(Tables.GetItemDataByName(gun)!);
            Weapons.SetWeaponStep(gun, step);
            Weapons.SetWeaponLevel(gun, Weapons.GetCurQualityMaxLv(step));
            bags.GetWeaponGiftBagItemDTO(gun).Clear();
        }

        Weapons.SetCurMainWeapon(GameConstVal.WMG);
        (bags.FightResult, bags.TodayOpen, bags.LastFail, bags.LastLogin) = (lost ? 0 : 1, 0, 0, 0);
        // Both checks run in both cases. After a lost fight the first opens the bag for WMG, and
        // the login check must not add one for WAK47 on the same day; otherwise the login check
        // opens the one for WAK47.
        bags.CheckOpenGiftUI4Fail();
        bags.CheckOpenGiftUI4Login();
        Assert.True(game.IsOpen(Wndid.WeaponGiftBagUI));
        Assert.Equal([offered], guns.Where(gun => bags.GetGiftBageId(gun) > 0));
    }

    /// <summary>
    /// Windows last twelve hours and change at 10:00 and 22:00. At 09:00 the current one began at
    /// 22:00 the day before, hence -2, and 10:00 sharp already belongs to the new one.
    /// </summary>
    [Theory]
    [InlineData("09:00", -2, 10)]
    [InlineData("10:00", 10, 22)]
    [InlineData("23:00", 22, 34)]
    public void The_gem_market_draws_different_kinds_once_a_window(string time, int startHour, int endHour)
    {
        var day = new DateTime(2027, 3, 1);
        using var game = TestGame.Started(new() { Start = day + TimeSpan.Parse(time) });
        Misc.CalDate(out _, out _, out var start, out var end);

        Assert.Equal((day.AddHours(startHour), day.AddHours(endHour)), (start, end));
        // Dividing the id by 100 drops its last two digits, so offers that differ only in those
        // count as one kind.
        Assert.Equal(6, Misc.GemBuyDTOs.DistinctBy(offer => offer.id / 100).Count());
        Assert.False(Misc.InitGemBuy(save: true));
        // Lands on the end of the window, which already counts as the next one: a new draw is made
        // there, while the call just before was refused.
        game.Clock.Advance(end - Clock.Now);
        Assert.True(Misc.InitGemBuy(save: true));
    }

    [Fact]
    public void Free_gem_chips_keep_the_part_of_a_period_and_stop_at_the_cap()
    {
        using var game = TestGame.Started();
        Misc.FreeGemChip = 0;
        Misc.FreeGemChipInitTime = NowMills;

        // 70 minutes yield two whole chips, and the unfinished period has to show up in the
        // returned milliseconds instead of being lost.
        game.Clock.Advance(TimeSpan.FromMinutes(70));
        Assert.Equal(TimeSpan.FromMinutes(20).TotalMilliseconds, Misc.InitFreeGem(), 1.0);
        Assert.Equal(2, Misc.FreeGemChip);
        // A clock set back by a day must neither take chips nor disturb the part of the period
        // already running; after the restart the comparison allows a full second.
        game.RestartAfterDays(-1);
        Assert.Equal(TimeSpan.FromMinutes(20).TotalMilliseconds, Misc.InitFreeGem(), 1000.0);
        Assert.Equal(2, Misc.FreeGemChip);
        // At two chips in 70 minutes, three days would bring over a hundred, so 12 can only be the
        // cap.
        game.RestartAfterDays(3);
        Assert.Equal(12, Misc.FreeGemChip);
    }

    /// <summary>
    /// The tier starts at 1 and rises by one for each filled bag. With bagsFilled at 2, days 0 and
    /// 1 fill theirs and day 2 does not, which leaves tier 3; a day without filling does not lower
    /// it.
    /// </summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(1, 2)]
    [InlineData(0, 1)]
    public void The_money_bag_opens_once_a_day_and_its_tier_follows_the_bags_filled(int bagsFilled, int tier)
    {
        using var game = TestGame.AtPass(30);
        for (int day = 0; day < 3; day++)
        {
            var bag = Managers.GetADMgr();
            bag.CheckActivateDeposit(DepositActivateType.TalentLevelUpLoser);
            Assert.True(bag.IsSkillOpenDeposit());
            // The day test in the loop condition is the same for all five turns, so a day has
            // either five videos or none.
            for (int video = 0; day < bagsFilled && video < 5; video++)
                Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.WATCH_AD, 1);
            Assert.Equal(day < bagsFilled, bag.IsDepositReward());

            // Two hours later a different cause tries to open the bag again, which must fail
            // because this day has already had one.
            game.Clock.Advance(TimeSpan.FromHours(2));
            bag.CheckActivateDeposit(DepositActivateType.WeaponLevelUpLoser);
            Assert.False(bag.IsOpenDeposit());
            game.RestartAfterDays(1);
        }

        Assert.Equal(tier, Managers.GetADMgr().GetData().m_DepositStall);
    }
}
