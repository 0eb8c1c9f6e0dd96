/*
 * Checks the two ways to raise a talent: a spin of the wheel, paid in gold, and a direct upgrade
 * of a chosen talent, paid in diamonds. Both lean on the counter behind GetTimes, which sets the
 * price of the next spin and the moment at which a free heart falls due, so tests write it
 * directly to start at a chosen point. AtWheel gives a prepared screen, and TotalLevels counts
 * what was learnt without knowing which talent the wheel drew.
 */
using static Grimlet.Game.Tests.Upgrading;

namespace Grimlet.Game.Tests;

public sealed class TalentScreenTests
{
    private const string Attack = "skill_exatk";

    /// <summary>
    /// The light starts on place 5. To come back there in six turns of eight places takes 48 moves,
    /// which with the first step gives 49. Place 1 needs seven steps more, and these add 0.28 s, or
    /// 0.04 s each on average.
    /// </summary>
    [Theory]
    [InlineData(5, 49, 4.92)]
    [InlineData(1, 56, 5.20)]
    public void The_light_makes_six_turns_and_stops_on_the_pick(int location, int steps, double seconds)
    {
        var run = TalentRoulette.Run(location).ToList();
        Assert.Equal((steps, 5, location), (run.Count, run[0].Location, run[^1].Location));
        Assert.Equal(seconds, run.Sum(step => step.Wait), tolerance: 0.001);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_spin_teaches_a_talent_at_the_price_of_its_number_and_one_coin_less_does_not(int earlierSpins)
    {
        // Only the counter is moved, no talent is learnt by it, so TotalLevels must come to 1
        // whether the test starts at 0 or at 3.
        using var game = AtWheel();
        game.Data.GetSkillMgr().GetData().times = earlierSpins;
        // The price stands in the row of the spin about to be made: after three earlier spins that
        // is row 4.
        double price = game.Tables.SkillDataConfig[earlierSpins + 1].coinCost;
        game.SetAmount(Gold, price - 1);
        game.TapThrough("UpBtn");
        game.ExpectTip(1006);

        game.SetAmount(Gold, price);
        game.TapThrough("UpBtn");
        // Seven seconds leave room for the light, which can run for 5.20 s.
        game.WaitFor(Wndid.SkillUpUI, 7f);
        game.Run(1f);
        game.TapThrough("CloseBtn");

        Assert.Equal((1, earlierSpins + 1, 0d), (TotalLevels(game), game.Data.GetSkillMgr().GetTimes(), game.Amount(Gold)));
        Assert.True(game.CanTap("UpBtn"));
    }

    [Fact]
    public void Another_tap_brings_at_once_what_the_spin_has_drawn()
    {
        using var game = AtWheel();
        double price = game.Tables.SkillDataConfig[1].coinCost;
        // The spare 1000 would show a second payment: the tap that cuts the spin short must leave
        // it untouched.
        game.SetAmount(Gold, price + 1000);
        game.TapThrough("UpBtn");
        game.Run(0.5f);
        // Half a second in, the spin is paid for but its talent is not yet taught.
        Assert.Equal(0, TotalLevels(game));

        game.Tap("UpBtn");

        Assert.Equal((1, 1000d), (TotalLevels(game), game.Amount(Gold)));
        var drawn = game.Tables.SkillData.items.Single(skill => game.Data.GetSkillMgr().GetSkillLevel(skill.id) == 1);
        // The remainder keeps the sign of the angle in C#, so a full turn is added first: -45
        // becomes 315, and 0 stays 0.
        Assert.Equal((TalentRoulette.AngleOf(drawn.location) + 360f) % 360f, game.Widget("Needle").LocalAngle, tolerance: 0.1);
        // Longer than a whole spin, so a show that was still running would have taught a second
        // talent by now.
        game.Run(8f);
        Assert.Equal((1, 1), (TotalLevels(game), game.Data.GetSkillMgr().GetTimes()));
    }

    /// <summary>
    /// The page is closed while the light still runs, with or without a restart in between. The
    /// talent must then arrive exactly once, and the button must be free again.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_paid_spin_counts_once_even_if_the_wheel_never_stops(bool quit)
    {
        using var game = AtWheel();
        game.Grant(Gold, 1000);
        game.TapThrough("UpBtn");

        if (quit)
            game.Restart();
        game.Reopen(Wndid.SkillUI);
        game.Run(6f);

        Assert.Equal((1, 1), (TotalLevels(game), game.Data.GetSkillMgr().GetTimes()));
        Assert.True(game.CanTap("UpBtn"));
    }

    [Theory]
    [InlineData("TabCombat", Wndid.MainPanel)]
    [InlineData("CoreTab", Wndid.SkillUI)]
    public void Whoever_turns_away_from_the_wheel_gets_there_at_once_and_is_told_what_he_has_won(string tab, string page)
    {
        // Starts in the hub instead of AtWheel and reaches the wheel by its tab, because the tabs
        // are what the player turns away with.
        using var game = TestGame.AtHub(30);
        game.Train(20);
        game.Grant(Gold, 1e6);
        Array.ForEach(["TabSkill", "UpBtn"], game.Tap);
        game.Run(1f);
        game.Tap(tab);
        // A single step is all the page, the talent and the lifted touch mask are given to be in
        // place.
        game.Step();

        Assert.True(game.IsOpen(page));
        Assert.Equal((1, false), (TotalLevels(game), game.App.gGameCtrl.GetHasGlobalTouchMask()));
        var won = game.Tables.SkillData.items.Single(skill => game.Data.GetSkillMgr().GetSkillLevel(skill.id) > 0);
        Assert.Contains(game.FloatingTips, tip => tip.StartsWith(Tip.Text(won.name) + " +"));
    }

    [Fact]
    public void Direct_upgrades_level_then_step_up_earn_health_and_raise_the_damage_as_shown()
    {
        using var game = AtWheel();
        // Measured before a talent is learnt, so the later damage divided by this one is the
        // talent's own factor.
        double damage = game.FightDamage();
        game.Return(Wndid.SkillUI);
        var skills = game.Data.GetSkillMgr();
        int beforeHealth = GeneralSetting.Ints(GeneralConfigConstVal.HP_SKILL_SECURITY_AT_THE_END)[0];
        // The seven upgrades below are six levels and one step up. Only the levels move the
        // counter, from five below the setting to one above it, and that is where the free heart
        // is promised. The heart is therefore still missing before the seventh tap and there after
        // it.
        skills.GetData().times = beforeHealth - 5;
        int promised = TalentTipBox.HpThreshold(Talent.Of(game.Tables.SkillData[GameConstVal.SExHp]));
        game.Grant(SpecialItemIdConstVal.DIAMOND, 1e5);
        game.TapThrough("skill_item1");
        for (int upgrade = 0; upgrade < 7; upgrade++)
        {
            Assert.Equal(0, skills.GetSkillLevel(GameConstVal.SExHp));
            game.Tap("TipBox/Btn");
            // Lets the show of one upgrade end, since a tap during it would hurry the show and buy
            // nothing.
            game.Run(1.6f);
            if (game.IsOpen(Wndid.SkillUpUI))
                game.TapThrough("CloseBtn");
        }

        Assert.Equal((6, 1, promised), (skills.GetSkillLevel(Attack), skills.GetSkillStep(Attack), skills.GetTimes()));
        Assert.Equal(1, skills.GetSkillLevel(GameConstVal.SExHp));
        // The table holds a factor, so 1 is taken off before the share of the first step is added.
        // Both levels in the text use the same step.
        float Bonus(int level) => game.Tables.SkillDataConfig[level].skill_exatk[0] - 1 + game.Tables.SkillStepUpConfig.items[1].skill_exatk;
        Assert.Equal($"Attack +{Bonus(6) * 100:0.#}%, next +{Bonus(7) * 100:0.#}%", game.TextOf("tip_text"));
        Assert.Equal(1 + Bonus(6), game.FightDamage() / damage, tolerance: 0.001);

        // Only talents make the next spin dearer.
        Talent.Of(game.Tables.SkillData[GameConstVal.SExHp]).Upgrade();
        Assert.Equal(beforeHealth + 1, game.Data.GetSkillMgr().GetTimes());
    }

    /// <summary>
    /// Level 5 is the heart's last: with four bought the next is still promised, with five the
    /// bubble shows its maximum instead.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void Only_a_heart_that_is_still_to_come_is_promised(int bought, bool promised)
    {
        using var game = AtWheel();
        game.Data.GetSkillMgr().SetSkillLevel(GameConstVal.SExHp, bought);
        game.TapThrough("HpSlot");
        Assert.Equal((promised, !promised), (game.Look().Exists(line => line.Contains("this heart is free")), game.IsShown("tipMax")));
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void An_arrow_marks_a_heart_that_the_player_can_buy_once_his_spins_are_used_up(int spare, bool shown)
    {
        using var game = AtWheel();
        var skills = game.Data.GetSkillMgr();
        // Uses up the whole allowance, so that no spin is left to the player. The amounts tried
        // are then one diamond too few and the exact price.
        skills.GetData().times = skills.GetUpgradeAllowance();
        int price = Talent.Of(game.Tables.SkillData[GameConstVal.SExHp]).DirectCost![1];
        game.SetAmount(SpecialItemIdConstVal.DIAMOND, price + spare);
        game.Reopen(Wndid.SkillUI);
        Assert.Equal(shown, game.IsShown("HeartForSale"));
    }

    [Fact]
    public void A_direct_upgrade_takes_the_price_of_its_level_and_a_step_up_that_of_its_step()
    {
        const int Diamonds = SpecialItemIdConstVal.DIAMOND;
        using var game = AtWheel();
        var skills = game.Data.GetSkillMgr();
        skills.SetSkillLevel(Attack, 9);
        skills.SetSkillStep(Attack, 1);
        game.Reopen(Wndid.SkillUI);
        game.TapThrough("skill_item1");
        // Level 9 to 10 costs what row 9 says, and the step from 1 to 2 what step row 1 says: the
        // row is that of the present level or step, not of the next. Exact money that ends at 0
        // proves each price.
        foreach (int[] price in (int[][])[game.Tables.SkillDataConfig[9].skill_exatk_cost, game.Tables.SkillStepUpConfig.items[1].skill_exatk_cost])
        {
            game.SetAmount(Diamonds, price[1]);
            game.Tap("TipBox/Btn");
            Assert.Equal(0, game.Amount(Diamonds));
            game.Run(1.6f);
        }

        Assert.Equal((10, 2), (skills.GetSkillLevel(Attack), skills.GetSkillStep(Attack)));
    }

    [Fact]
    public void A_tap_that_hurries_an_upgrade_buys_no_second_one_and_costs_no_heart()
    {
        using var game = AtWheel();
        game.Data.GetSkillMgr().GetData().times = GeneralSetting.Ints(GeneralConfigConstVal.HP_SKILL_SECURITY_AT_THE_END)[0];
        game.Grant(SpecialItemIdConstVal.DIAMOND, 1e5);
        game.TapThrough("skill_item1");
        // The first tap teaches level 1, the second comes 0.3 s later and only brings the heart
        // that was due, and the third buys level 2.
        foreach ((int level, int hearts) in ((int, int)[])[(1, 0), (1, 1), (2, 1)])
        {
            game.Tap("TipBox/Btn");
            Assert.Equal((level, hearts), (game.Data.GetSkillMgr().GetSkillLevel(Attack), game.Data.GetSkillMgr().GetSkillLevel(GameConstVal.SExHp)));
            game.Run(0.3f);
        }
    }

    [Fact]
    public void After_the_last_spin_the_wheel_sends_the_player_to_the_talents_and_the_back_key_closes_their_bubble()
    {
        using var game = AtWheel();
        // Puts the counter at the end of the price table, where no further spin has a row.
        game.Data.GetSkillMgr().GetData().times = game.Tables.SkillDataConfig.items.Length;
        game.Reopen(Wndid.SkillUI);
        Assert.Equal("Diamonds upgrade any talent: tap it", game.TextOf("UpBtn/Maxtxt"));

        game.TapThrough("skill_item1");
        Assert.True(game.IsShown("TipBox"));
        game.PressBack();
        Assert.False(game.IsShown("TipBox"));
    }

    /// <summary>
    /// The experience is granted after the first opening, so the screen is opened again to be built
    /// with it. The caller owns the game and must dispose of it.
    /// </summary>
    private static TestGame AtWheel()
    {
        var game = At(Wndid.SkillUI, serial: 20);
        game.Grant(SpecialItemIdConstVal.EXP, 5000);
        game.Reopen(Wndid.SkillUI);
        return game;
    }

    private static int TotalLevels(TestGame game) =>
        game.Tables.SkillData.items.Sum(skill => game.Data.GetSkillMgr().GetSkillLevel(skill.id));
}
