/*
 * Plays the life of a main gun on the weapon panel: levels by tap, hold or bulk offer,
 * breakthroughs, step ups, the handing on of a level to a new gun, trials and recycling. Prices
 * and damages are taken from the tables rather than written down, so the tests follow a change of
 * balance in most places. In a gun's cost column index 1 is the price of the level, and the row is
 * the level that the gun has before it pays. Tests that compare damage fight once before and once
 * after, and return to the panel in between.
 */
using static Grimlet.Game.Tests.Upgrading;

namespace Grimlet.Game.Tests;

public sealed class GunScreenTests
{
    private const string Upgrade = Rifle + "/UpBtn";
    private const int GreenChip = 7008;

    [Fact]
    public void Holding_and_tapping_take_a_gun_through_every_breakthrough_and_step_and_the_fight_follows()
    {
        using var game = At(Wndid.WeaponPanel);
        double shownBefore = game.Weapons().GetWpnShowAtk(Rifle);
        double damageBefore = game.FightDamage();
        game.Return(Wndid.WeaponPanel);
        // More than the whole climb costs, so no round of the loop stops for want of gold or vex.
        game.Grant(Gold, 1e15);
        game.Grant(Vex, 1e4);

        var popups = new List<string>();
        // The climb ends when the list of qualities opens. The limit of 30 rounds keeps a gun that
        // is stuck from looping for good.
        while (!game.IsOpen(Wndid.WeaponGunQulityListUI) && popups.Count < 30)
        {
            int level = game.Weapons().GetWeaponLevel(Rifle);
            game.Hold(Upgrade, 1.8f);
            game.TapThrough();
            // Notes whatever is on top, which may be the panel itself, so the counts below pick
            // out the popups by name.
            popups.Add(game.TopPanel!);
            // A single hold may take the gun from 1 to 10, which is nine levels, but must not run
            // on past the stop that follows.
            Assert.InRange(game.Weapons().GetWeaponLevel(Rifle) - level, 0, 9);
            if (game.TopPanel is Wndid.ConfirmBreakthroughUI or Wndid.ConfirmStepUpUI)
                game.TapThrough("Confirm");
            // This offer may open by itself during the climb and would lie over the button.
            // Closing it each round keeps the next hold from hitting it.
            game.App.gUiMgr.ClosePanel(Wndid.WeaponGiftBagUI);
            if (game.IsOpen(Wndid.WeaponGunStepUpSuccessUI))
                game.TapThrough("CloseBtn");
        }

        Assert.Equal((82, 5), (game.Weapons().GetWeaponLevel(Rifle), game.Weapons().GetWeaponStep(Rifle)));
        Assert.Equal(8, popups.Count(popup => popup == Wndid.ConfirmBreakthroughUI));
        Assert.Equal(5, popups.Count(popup => popup == Wndid.ConfirmStepUpUI));
        double shown = game.Weapons().GetWpnShowAtk(Rifle);
        Assert.Equal(UiTools.FormateMoney(shown), game.TextOf(Rifle + "/Param1Txt"));
        // The attack that the screen shows and the damage in the fight are on different scales, so
        // only their growth is compared.
        Assert.Equal(shown / shownBefore, game.FightDamage() / damageBefore, tolerance: 0.01);
    }

    [Fact]
    public void The_third_tap_offers_the_rest_of_the_step_at_the_sum_of_its_prices_for_three_seconds()
    {
        using var game = At(Wndid.WeaponPanel);
        // The prices of levels 1 to 9, which together lead to level 10. With exactly this much
        // gold, any error in a price leaves a remainder or stops the climb.
        double toCap = Enumerable.Range(1, 9).Sum(level => game.Tables.GunDataConfig[level].Column<double[]>(Rifle + "_cost")![1]);
        game.SetAmount(Gold, toCap);

        game.TapThrough(Upgrade, Upgrade);
        Assert.False(game.IsShown("UpMoreBtn"));
        game.TapThrough(Upgrade);
        Assert.True(game.CanTap("UpMoreBtn"));
        // Three levels are paid, so the gold that is left is the sum of the remaining six prices,
        // and the offer has to ask for just that.
        Assert.Equal(UiTools.FormateMoney(game.Amount(Gold)), game.TextOf("UpMoreCost/CmNum"));
        Assert.EndsWith(" 10", game.TextOf("UpMoreDoTxt"));
        game.Run(3f);
        Assert.False(game.IsShown("UpMoreBtn"));
        // The offer has lapsed, so it takes three new taps to bring it back. They lead from level
        // 4 to 7, and the offer covers the last three levels.
        game.TapThrough(Upgrade, Upgrade, Upgrade, "UpMoreBtn");

        Assert.Equal((10, 0d), (game.Weapons().GetWeaponLevel(Rifle), game.Amount(Gold)));
    }

    [Fact]
    public void Levels_bought_at_once_count_one_by_one_for_the_activity()
    {
        const int upgradeAnyGun = 8031;
        using var game = At(Wndid.WeaponPanel);
        game.SetAmount(Gold, 1e6);
        var rifle = new GunUpgrades(game.Tables.GetItemDataByName(Rifle)!);

        rifle.LevelUpTo(5, rifle.PriceToCap()!);

        // From level 1 to level 5 there are four upgrades, and the quest has to count four
        // although they were bought in one call.
        Assert.Equal(4, game.Data.GetQuestMgr().GetQuestItemDTO(upgradeAnyGun)!.cur);
    }

    [Fact]
    public void Only_who_cannot_pay_a_single_level_is_told_however_long_the_button_is_held()
    {
        using var game = At(Wndid.WeaponPanel);
        double price = game.Tables.GunDataConfig[1].Column<double[]>(Rifle + "_cost")![1];
        game.SetAmount(Gold, price - 1);

        game.Hold(Upgrade, 1f);

        game.ExpectShortOf(Gold);
        // The held button tries again and again, but the player is told only once.
        Assert.Single(game.FloatingTips);
        Assert.Equal((1, price - 1), (game.Weapons().GetWeaponLevel(Rifle), game.Amount(Gold)));

        // Now exactly one level is affordable. The hold buys it and then stops without a tip, so
        // the number of tips stays at the one from before.
        game.Grant(Gold, 1);
        game.Hold(Upgrade, 1f);
        Assert.Single(game.FloatingTips);
        Assert.Equal((2, 0), (game.Weapons().GetWeaponLevel(Rifle), game.Amount(Gold)));
    }

    [Fact]
    public void A_tap_on_a_guns_explanation_closes_it_and_presses_nothing_below()
    {
        using var game = At(Wndid.WeaponPanel);
        game.Grant(Gold, 1e9);
        var ui = game.World.Get<UiSystem>();
        foreach (string skill in (string[])["IconBg1", "IconBg2"])
        {
            game.TapThrough($"{Rifle}/{skill}");
            var bubble = ui.ScreenBounds(game.Panel<WeaponSkillBubble>().Node.Child("Content"))!.Value;
            var buttons = game.Widget("WeaponUI").GetAllInChildren<Button>().Select(button => ui.ScreenBounds(button.Node)?.Center);
            // Picks a button whose centre lies beneath the bubble. If none did, First would throw,
            // so the test cannot pass without having tapped over a button.
            game.Tap(buttons.First(centre => centre is { } point && bubble.Contains(point))!.Value);
            Assert.False(game.IsOpen(Wndid.WpnNormalSkillBubble) || game.IsOpen(Wndid.WpnSuperSkillBubble));
        }

        Assert.Equal((1, Wndid.WeaponPanel), (game.Weapons().GetWeaponLevel(Rifle), game.TopPanel));
    }

    [Theory]
    [InlineData(8, 0, 1)]
    [InlineData(6, 1, 1)]
    [InlineData(6, -1, 0)]
    public void A_step_up_takes_the_chips_held_and_vex_for_the_rest_or_nothing(int chips, int spareVex, int step)
    {
        using var game = At(Wndid.WeaponPanel);
        int[] prices = GeneralSetting.Ints(GeneralConfigConstVal.WEAPON_CHIPTO_DIAMOND);
        // The setting lists ids and prices in turn, so a chip's price follows its id. With six
        // chips held, two are paid for in vex.
        int vex = ((8 - chips) * prices[Array.IndexOf(prices, GreenChip) + 1]) + spareVex;
        game.SetAmount(GreenChip, chips);
        game.SetAmount(Vex, vex);

        game.TapThrough(Rifle + "/StepUpBtn2", "Confirm");

        Assert.Equal(step, game.Weapons().GetWeaponStepMinZero(Rifle));
        Assert.Equal(step == 1 ? (0, spareVex) : (chips, vex), ((int)game.Amount(GreenChip), (int)game.Amount(Vex)));
        // A refusal must bring this one tip and no other.
        if (step == 0)
            Assert.Equal([Tip.Text(5427)], game.FloatingTips);
    }

    [Fact]
    public void The_last_step_up_keeps_its_promise()
    {
        const int last = (int)WeaponMgr.WeaponQuality.Colours;
        using var game = At(Wndid.WeaponPanel);
        var weapons = game.Weapons();
        weapons.SetWeaponStep(Rifle, last - 1);
        // Brings the gun to the cap of its last step but one, so that only the step up is left to
        // do.
        weapons.SetWeaponLevel(Rifle, weapons.GetCurQualityMaxLv(last - 1));
        game.SetAmount(Vex, 1e5);
        game.Return(Wndid.WeaponPanel);
        Assert.False(game.Widget(Upgrade).Require<PriceTag>().IsShort, "Vex makes up for the chips");

        game.Tap(Rifle + "/StepUpBtn2");
        // Both promises are read before the confirmation, since the popup that shows them goes
        // away with it.
        var (cap, attack) = (game.TextOf("LevelCap/After"), game.TextOf("Attack/After"));
        game.Tap("Confirm");

        Assert.Equal((last, cap), (weapons.GetWeaponStep(Rifle), $"{weapons.GetMaxQualityLv()}"));
        Assert.Equal(attack, UiTools.FormateMoney(weapons.GetWpnShowAtk(Rifle)));
    }

    [Fact]
    public void A_level_ending_in_9_does_not_break_through_the_cap()
    {
        using var game = At(Wndid.WeaponPanel);
        // The level is written into the data while the step stays as it was. The tap then has to
        // ask for a step up and not offer a breakthrough.
        game.Weapons().SetWeaponLevel(Rifle, 19);
        game.TapThrough(Upgrade);
        Assert.Equal(Wndid.ConfirmStepUpUI, game.TopPanel);
    }

    [Fact]
    public void A_missing_material_without_a_price_is_not_given_away()
    {
        using var game = At(Wndid.WeaponPanel);
        game.SetAmount(Vex, 500);
        game.SetAmount(GreenChip, 1);

        // Item 90002 has no price in vex, so the bill cannot be settled. Pay has to say so with an
        // error and return false, without having taken the chip or any vex for the first item.
        Assert.False(new StepUpBill([new ItemDTO(GreenChip, 2, 0), new ItemDTO(90002, 1e6, 0)]).Pay());
        game.ExpectError("90002");
        Assert.Equal((500d, 1d), (game.Amount(Vex), game.Amount(GreenChip)));
    }

    [Fact]
    public void Holding_the_button_of_a_gun_not_in_hand_goes_on_until_a_level_costs_a_tenth_of_the_gold()
    {
        using var game = At(Wndid.WeaponPanel);
        game.Weapons().SetWeaponOpenState("weapon_mg", WeaponStateConstVal.EXIST);
        game.Weapons().SetCurMainWeapon("weapon_mg");
        double[] prices = [.. game.Tables.GunDataConfig.items.Select(level => level.Column<double[]>(Rifle + "_cost")![1])];
        // The list starts at 0, so prices[4] belongs to level 5. The first four levels are paid,
        // and what is left is one short of ten times the next price: at a price of 100 that is
        // 999, of which 100 is more than a tenth, so the hold stops there.
        game.SetAmount(Gold, prices[..4].Sum() + 10 * prices[4] - 1);
        game.Hold(Upgrade, 2f);
        Assert.Equal((5, 10 * prices[4] - 1), (game.Weapons().GetWeaponLevel(Rifle), game.Amount(Gold)));
    }

    [Fact]
    public void Only_the_strongest_gun_has_a_bright_button_whichever_is_in_hand()
    {
        using var game = At(Wndid.WeaponPanel);
        game.SetAmount(Gold, 1e6);
        game.Weapons().SetWeaponOpenState("weapon_mg", WeaponStateConstVal.EXIST);
        game.Weapons().SetWeaponLevel("weapon_mg", 5);
        game.Reopen(Wndid.WeaponPanel);
        Assert.Equal((false, true), (IsBright(Rifle), IsBright("weapon_mg")));

        // Three taps and the offer take the rifle from 1 to 10, past the other gun's level 5, and
        // the bright button has to move with it.
        game.TapThrough(Upgrade, Upgrade, Upgrade, "UpMoreBtn");
        Assert.Equal((true, false), (IsBright(Rifle), IsBright("weapon_mg")));

        bool IsBright(string gun) => game.Widget(gun + "/UpBtn").Require<Image>().Sprite?.Path != "Plate/button_secondary";
    }

    [Fact]
    public void A_new_gun_inherits_in_a_show_that_frees_the_screen_even_when_cut_off_and_is_then_equipped()
    {
        using var game = At(Wndid.WeaponPanel, serial: 1);
        game.Weapons().SetWeaponLevel(Rifle, 8);
        game.ReachPass(3);
        game.Reopen(Wndid.WeaponPanel);
        // While the new gun takes over the old level the screen accepts no taps.
        Assert.False(game.CanTap(Upgrade));

        // Leaving in the middle must not keep the input blocked. EndWeapon still names the new
        // gun, which marks the show as unfinished.
        game.Reopen(Wndid.GemBagUI);
        Assert.True(game.CanTap("Btn1"));
        Assert.Equal("weapon_mg", game.Weapons().EndWeapon);

        game.Reopen(Wndid.WeaponPanel);
        // The show runs again from its start: the new gun is at level 1 after a second and a half,
        // and has the rifle's level 8 once EndWeapon is cleared.
        game.Run(1.5f);
        Assert.Equal("Lv 1/20", game.TextOf("weapon_mg/WeaponLvTxt"));
        game.RunUntil(() => game.Weapons().EndWeapon is null, 4f);
        Assert.Equal("Lv 8/20", game.TextOf("weapon_mg/WeaponLvTxt"));
        Assert.True(game.IsShown("weapon_mg/NewWeapon"));

        game.TapThrough("weapon_mg/EquipBtn", "WeaponGunMsgUI/EquipBtn");
        Assert.True(game.IsShown("weapon_mg/Equip"));
        Assert.False(game.IsShown("weapon_mg/NewWeapon"));
        game.EnterArena();
        Assert.Equal("weapon_mg", game.Hero.GetWeaponMgr().GetCurUseWeapon());
    }

    [Fact]
    public void The_numbers_on_a_guns_screens_are_those_of_the_tables()
    {
        const int level = 8, step = 1;
        using var game = At(Wndid.WeaponPanel);
        game.Weapons().SetWeaponStep(Rifle, step);
        game.Weapons().SetWeaponLevel(Rifle, level);
        game.Return(Wndid.WeaponPanel);
        // The gain is the difference of the two rounded texts and not the rounded difference, so
        // that the numbers a player sees add up.
        Assert.Equal(
            [$"Lv {level}/20", Attack(level), $"+{int.Parse(Attack(level + 1)) - int.Parse(Attack(level))}"],
            [game.TextOf(Rifle + "/WeaponLvTxt"), game.TextOf(Rifle + "/Param1Txt"), game.TextOf(Rifle + "/GainTxt")]);
        double price = game.Tables.GunDataConfig[level].Column<double[]>(Rifle + "_cost")![1];
        Assert.Equal(UiTools.FormateMoney(price), game.TextOf(Rifle + "/LevelCost/CmNum"));

        game.TapThrough(Rifle + "/EquipBtn");
        Assert.Equal([Attack(level), Attack(level + 1)], [game.TextOf("Attack/Before"), game.TextOf("Attack/After")]);

        game.Reopen(Wndid.WeaponPanel);
        game.TapThrough(Rifle + "/StepUpBtn2");
        Assert.Equal("Next gun: Hailstorm, already Green. Unlocks after level 2", game.TextOf("NextGun"));
        Assert.Equal("A stronger skill, two sockets", game.TextOf("Brings"));

        game.Open(Wndid.NextDayWeaponUi, game.Tables.GetItemDataByName("weapon_scatter")!);
        Assert.Equal(["Unlocks after level 4", "Levels to go: 3"], [game.TextOf("Destxt"), game.TextOf("LeftTxt")]);

        string Attack(int at)
        {
            var gun = game.Tables.GetItemDataByName(Rifle)!;
            double damage = game.Tables.GunDataConfig[at].Column<double[]>(Rifle)![0];
            // The same formula as the popup for raising uses, times the attack factor of the step,
            // whose row is found by its position.
            return UiTools.FormateMoney(gun.showParam / gun.dtime * damage * game.Tables.GunsStepUpConfig.items[step].atkParam);
        }
    }

    [Fact]
    public void A_lent_weapon_that_is_bought_is_no_trial_any_more()
    {
        using var game = At(Wndid.WeaponPanel, serial: 12);
        // From here on the two weapons of the sale count as lent, and their rows carry the trial
        // mark.
        game.Data.GetWinterSaleMgr().SetCD();
        ExpectTrial("WeaponTab", WinterSaleMgr.TrialWeaponName, WinterSaleMgr.weapon_winterwyvern);
        ExpectTrial("SubWeaponTab", WinterSaleMgr.TrialSceondWeaponName, WinterSaleMgr.weapon_snowleopard);

        void ExpectTrial(string tab, string weapon, int itemId)
        {
            game.TapThrough(tab);
            Assert.True(game.IsShown(weapon + "/Trial"));
            game.Grant(itemId, 1);
            game.Reopen(Wndid.WeaponPanel);
            // The reopened panel does not stay on a chosen tab, so it is tapped again before the
            // row is read.
            game.TapThrough(tab);
            Assert.Equal((true, false), (game.IsShown(weapon + "/WeaponIcon"), game.IsShown(weapon + "/Trial")));
        }
    }

    [Fact]
    public void The_popups_show_how_often_raised_weapons_fire()
    {
        using var game = At(Wndid.WeaponPanel);
        // The top step changes how often a gun fires, so the popup has to show the rate of the
        // raised form and not the one of the plain gun.
        game.Weapons().SetWeaponStep("weapon_crossbow", MainGun.TopStep);
        game.Open(Wndid.WeaponGunMsgUI, "weapon_crossbow");
        Assert.Equal("7.1", game.TextOf("WeaponGunMsgUI/FireRate"));

        game.Weapons().SetWeaponStep("weapon_bouncegun", MainGun.TopStep);
        game.Open(Wndid.WeaponGunMsgUI, "weapon_bouncegun");
        Assert.Equal("6.7", game.TextOf("WeaponGunMsgUI/FireRate"));

        game.Weapons().SetWeaponStep("weapon_hgrenade", 1);
        game.Open(Wndid.WeaponOtherMsgUI, "weapon_hgrenade");
        // The number and its unit are joined by a no-break space. An ordinary space in the text
        // would fail here.
        Assert.EndsWith("every 3.2\u00a0s.", game.TextOf("WeaponOtherMsgUI/WpnSkillDes1"));
        Assert.Equal("Super form", game.TextOf("WeaponOtherMsgUI/SuperForm"));
    }

    [Fact]
    public void Recycling_returns_the_gold_of_every_level()
    {
        using var game = At(Wndid.WeaponPanel);
        game.SetAmount(Gold, 5000);
        game.TapThrough(Upgrade, Upgrade);
        int price = GeneralSetting.Int(GeneralConfigConstVal.RESET_GUN_NEED_DIAMOND);
        // One vex below the fee. The refusal leaves the popup open, so the second Confirm needs no
        // new opening.
        game.SetAmount(Vex, price - 1);
        game.Open(Wndid.WeaponGunRecycleConfirmUI, Rifle);
        game.TapThrough("Confirm");
        game.ExpectShortOf(Vex);

        game.SetAmount(Vex, price);
        game.TapThrough("Confirm");

        // The 5000 from before the two upgrades are back in full, and the fee in vex is all that
        // the recycling cost.
        Assert.Equal((1, 5000d, 0d), (game.Weapons().GetWeaponLevel(Rifle), game.Amount(Gold), game.Amount(Vex)));
    }
}
