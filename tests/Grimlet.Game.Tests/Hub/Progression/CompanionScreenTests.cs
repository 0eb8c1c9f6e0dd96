/*
 * Plays the weapon panel's gun, second weapon and pet tabs, the raising of weapons, the trading
 * post and two popups that lend a weapon, through taps on widgets named by path. A test starts its
 * own game at a panel, writes amounts or weapon states straight into the data, taps, and then
 * compares the texts on screen with the data behind them. Where damage matters, it is measured in
 * a fight before and after the change, and the panel has to be opened again in between. Amounts
 * are often one below a price first and exactly the price afterwards, so that both the refusal and
 * the sum taken are pinned down.
 */
using static Grimlet.Game.Tests.Upgrading;

namespace Grimlet.Game.Tests;

public sealed class CompanionScreenTests
{
    private const string Grenade = "weapon_hgrenade";
    private const int Parts = SpecialItemIdConstVal.WEAPON_CHIP;
    private const int Hearts = SpecialItemIdConstVal.RED_HEART;

    [Fact]
    public void Tabs_are_locked_until_their_pass()
    {
        using var game = At(Wndid.WeaponPanel);
        game.TapThrough("PetTab");
        // The refusal has to be the latest tip, and the rifle's row still being there shows that
        // the tab did not change.
        Assert.Equal("Clear level 5 to unlock", game.FloatingTips[^1]);
        Assert.True(game.IsShown(Rifle));
    }

    [Fact]
    public void What_is_new_stays_so_until_it_is_looked_at_or_its_list_is_left()
    {
        using var game = At(Wndid.WeaponPanel, serial: 20);
        // A null tab stands for the list with which the panel opens, so nothing is tapped for it.
        // The second name is the button that counts as looking: a gun's EquipBtn, but the detail
        // of a second weapon or a pet.
        foreach (var (tab, look) in (List<(string?, string)>)[(null, "EquipBtn"), ("SubWeaponTab", "detail"), ("PetTab", "detail")])
        {
            if (tab is not null)
                game.TapThrough(tab);
            // The new rows are collected before the first tap, because looking at a row clears the
            // flag by which they are picked. The check for NotEmpty keeps the loop below from
            // passing without having tested anything.
            var newRows = game.Panel<WeaponUI>().Node.GetAllInChildren<WeaponRow>().Where(row => row.IsNew).ToList();
            Assert.NotEmpty(newRows);
            foreach (var row in newRows)
            {
                game.TapThrough($"{row.GetWeaponName()}/{look}");
                // Going back frees the list for the next row. The flag is then read from the same
                // row object.
                game.PressBack();
                Assert.False(row.IsNew);
            }
        }

        // The other way to lose the mark: Dog is made new again and nobody looks at it, so only
        // the closing of the panel can clear the mark that the hub would show on its tab.
        game.Weapons().SetWeaponOpenState("Dog", WeaponStateConstVal.NEW);
        game.App.gUiMgr.ClosePanel(Wndid.WeaponPanel);
        game.EnterQuietHub();
        Assert.False(game.IsShown("TabWeapon/Newbg"));
    }

    [Fact]
    public void A_gun_whose_condition_is_a_price_is_bought_from_its_row()
    {
        using var game = At(Wndid.WeaponPanel, serial: 40);
        // One part below the price of 150, so the tap has to be refused and the gun stay unowned.
        game.SetAmount(Parts, 149);
        Assert.Equal("150", game.TextOf("weapon_bubble/UnlockCost/CmNum"));
        game.TapThrough("weapon_bubble/UnlockBtn");
        game.ExpectShortOf(Parts);
        Assert.False(game.Weapons().IsOwned("weapon_bubble"));

        game.SetAmount(Parts, 150);
        game.TapThrough("weapon_bubble/UnlockBtn");

        // Nothing is left of exactly 150 parts, so the price was taken in full.
        Assert.Equal((true, 0d), (game.Weapons().IsOwned("weapon_bubble"), game.Amount(Parts)));
    }

    [Fact]
    public void A_second_weapon_is_unlocked_only_once_it_is_paid()
    {
        using var game = At(Wndid.WeaponPanel, serial: 6);
        game.SetAmount(Parts, 29);
        game.TapThrough("SubWeaponTab", "weapon_traps/BtnUnlock");
        game.ExpectShortOf(Parts);
        Assert.False(game.Weapons().IsOwned("weapon_traps"));

        game.SetAmount(Parts, 30);
        // With this much gold the next levels are affordable, so it is not a lack of money that
        // keeps the weapon at level 1 during the four clicks below.
        game.Grant(Gold, 1e9);
        game.Run(1f);
        // The place is looked up once, before the first click. That click unlocks the weapon, and
        // the other three land on the same spot, where the upgrade button has appeared by then.
        // They must not buy levels.
        game.Click(game.PlaceOf("weapon_traps/BtnUnlock"), times: 4, pace: 0.3f);

        // Where the price of the weapon was, there is now that of its next level.
        Assert.True(game.Weapons().IsOwned("weapon_traps"));
        Assert.Equal((1, 0d), (game.Weapons().GetWeaponLevel("weapon_traps"), game.Amount(Parts)));

        // After a pause of one second clicks on that spot count again: three of them lead from
        // level 1 to level 4.
        game.Run(1f);
        game.Click(game.PlaceOf("weapon_traps/BtnUpgrade"), times: 3, pace: 0.3f);
        Assert.Equal(4, game.Weapons().GetWeaponLevel("weapon_traps"));
    }

    [Fact]
    public void Whoever_taps_on_at_the_top_level_keeps_his_second_weapon_equipped()
    {
        using var game = At(Wndid.WeaponPanel, serial: 6);
        game.Grant(Gold, 1e15);
        game.TapThrough("SubWeaponTab", Grenade + "/EquipBtn");
        game.Run(1f);
        // From level 1 it takes 29 clicks to reach level 30, so at least one more lands on the row
        // of a weapon that is at its top. That click must not take the weapon out of its slot.
        game.Click(game.PlaceOf(Grenade + "/BtnUpgrade"), times: 30, pace: 0.3f);
        Assert.Equal((30, Grenade), (game.Weapons().GetWeaponLevel(Grenade), game.Weapons().GetData().curSubWeapon));
    }

    [Fact]
    public void A_second_weapon_fights_with_the_level_and_the_form_that_it_was_given()
    {
        using var game = At(Wndid.WeaponPanel, serial: 6);
        game.TapThrough("SubWeaponTab", Grenade + "/EquipBtn");
        game.EnterArena();
        // The yardstick for the ratio at the end: the damage of the same weapon before its upgrade
        // and before it is raised.
        double damage = game.Hero.GetWeaponMgr().GetSecondWeapon()!.GetBaseDamage();

        game.Return(Wndid.WeaponPanel);
        // Exactly the cost in the table's row for level 1, so the upgrade has to leave zero gold.
        game.SetAmount(Gold, game.Tables.GunSubDataConfig[1].base_cost_1[1]);
        game.TapThrough("SubWeaponTab", Grenade + "/BtnUpgrade");
        Assert.Equal(0, game.Amount(Gold));
        Assert.Equal("108%", game.TextOf(Grenade + "/Atk"));

        game.SetAmount(90003, 60);
        game.SetAmount(90004, 27);
        // One part short of the three that raising costs, while the other two materials are there
        // in full. The failed attempt must leave those untouched, which the 60 of item 90003 show.
        game.SetAmount(Parts, 2);
        game.Reopen(Wndid.WeaponSecRaiseUI);
        game.TapThrough(Grenade + "/UpBtn", "Btn2");
        game.ExpectTip(5427);
        Assert.NotNull(game.Widget("Btn2").Require<Image>().StandIn);
        Assert.Equal(60, game.Amount(90003));
        game.SetAmount(Parts, 3);
        game.TapThrough("Btn2", "WeaponSecRaiseSucess_UI/CloseBtn");
        Assert.True(game.IsShown(Grenade + "/RaiseIcon"));

        game.EnterArena();
        var raised = game.Hero.GetWeaponMgr().GetSecondWeapon()!;
        // The ratio is the 108% that the row showed after the upgrade, so raising adds nothing to
        // the base damage. What the raised form changes here is the time between attacks, which
        // has to be secDtime.
        Assert.Equal(1.08, raised.GetBaseDamage() / damage, tolerance: 0.001);
        Assert.Equal(game.Tables.GetItemDataByName(Grenade)!.secDtime, raised.GetBaseAtkTime(), tolerance: 0.001);
    }

    [Fact]
    public void The_gadgets_open_at_the_one_in_hand()
    {
        using var game = At(Wndid.WeaponPanel, serial: 40);
        // The last gadget of the table that is not hidden from the list, hence the one farthest
        // from its start. If the list opened at its start instead of at the weapon in hand, a tap
        // could miss it.
        string last = game.Tables.ItemTypeMapData[ItemTypeConstVal.SUB_WEAPON].Last(gadget => !game.Tables.NoShowWeaponSet.Contains(gadget.id)).name;
        game.Weapons().SetWeaponOpenState(last, WeaponStateConstVal.EXIST);
        game.Weapons().SetCurSubWeapon(last);
        game.TapThrough("SubWeaponTab");
        Assert.True(game.CanTap(last));
    }

    [Fact]
    public void One_pet_slot_swaps_and_two_fill_up_and_both_pets_come_to_the_fight()
    {
        using var game = At(Wndid.WeaponPanel, serial: 28);
        // The number of slots has not been raised yet, so equipping Dog pushes UAV out instead of
        // being refused.
        game.TapThrough("PetTab", "UAV/EquipBtn", "Dog/EquipBtn");
        Assert.Equal(["Dog"], game.Weapons().GetCurEquipPet());

        game.Weapons().SetMaxEquipPetCount(2);
        // UAV takes the second slot beside Dog. UAV002 finds both taken and gets a tip, because
        // with more than one slot the game does not choose whom to replace.
        game.TapThrough("UAV/EquipBtn", "UAV002/EquipBtn");
        game.ExpectTip(5700);
        // Dog is equipped already, so this tap answers with a tip that carries its name. After the
        // second tap both slots have to count as filled.
        game.TapThrough("Dog/EquipBtn");
        Assert.Contains(Tip.Text(124071, Tip.Text(game.Tables.GetItemDataByName("Dog")!.sourceLanguage)), game.FloatingTips);
        game.TapThrough("Dog/EquipBtn");
        Assert.Equal("2/2", game.TextOf("PetCount"));

        game.EnterArena();
        game.Run(1f);
        Assert.Equal(2, game.App.gKeepNode.GetAllInChildren<BasePet>().Count);
    }

    [Fact]
    public void A_raised_gun_hits_as_much_harder_as_its_popup_says()
    {
        const string Tornado = "weapon_tornado";
        using var game = At(Wndid.WeaponRaiseUI, serial: 42);
        game.Weapons().SetCurMainWeapon(Tornado);
        // Measured with the gun in hand but not yet raised. The fight leaves the panel, which is
        // why it is opened again right after.
        double damage = game.FightDamage();
        game.Return(Wndid.WeaponRaiseUI);
        game.SetAmount(Parts, 120);
        // One below the ten that are needed, with the parts complete, so the refusal has to name
        // item 7012.
        game.SetAmount(7012, 9);
        game.TapThrough("WeaponTab", Tornado + "/UpBtn", "Btn2");
        game.ExpectShortOf(7012);
        var tornado = game.Tables.GetItemDataByName(Tornado)!;
        // The column named after the gun holds its damage at index 0. Multiplied by showParam and
        // divided by dtime it gives the figure that the popup shows as the current value.
        double baseDamage = game.Tables.GunDataConfig[game.Weapons().GetWeaponLevel(Tornado)].Column<double[]>(Tornado)![0];
        Assert.Equal(
            [UiTools.FormateMoney(tornado.showParam / tornado.dtime * baseDamage), $"{tornado.supercondition[2]}", $"{tornado.supercondition[4]}"],
            [game.TextOf("SuperGunUI/CurVal"), game.TextOf("SuperGunUI/Cost1/CmNum"), game.TextOf("SuperGunUI/Cost2/CmNum")]);

        game.SetAmount(7012, 10);
        game.TapThrough("Btn2");
        // The popup's gain is relative to its current value: a gain of 50 on 200 would promise a
        // factor of 1.25. Both texts have to parse as plain numbers, and their rounding is why the
        // comparison below allows 0.01.
        double promised = 1 + double.Parse(game.TextOf("IncreaseVal")) / double.Parse(game.TextOf("CurVal"));

        Assert.Equal(0, game.Amount(Parts));
        Assert.Equal(promised, game.FightDamage() / damage, tolerance: 0.01);
    }

    [Fact]
    public void The_trading_post_counts_up_to_a_limit_and_leaves_an_owned_gun_as_it_is()
    {
        using var game = At(Wndid.WeaponRaiseUI);
        game.Weapons().SetWeaponLevel(Rifle, 15);
        game.Weapons().SetWeaponStep(Rifle, 2);
        // A good made for this test, at ten hearts and at most two purchases, so that its numbers
        // do not depend on the shop's table. Init puts it into a widget that is already on screen.
        var good = new CampShopItem { id = 2, propId = 1001, propNum = 1, limitButTimes = 2, price = [Hearts, 10], tips = 131105 };
        game.Widget("ExchangeMatItemUI1").Require<WeaponRaiseUI_ExchangeMatItemUI>().Init(good);
        game.SetAmount(Hearts, 9);
        game.TapThrough("ExchangeMatItemUI1", "ConfirmBtn");
        game.ExpectTip(4262);

        // Enough for three purchases, so it is the limit of two that stops the third. Each line
        // ends by tapping the good again: the first time this opens the next purchase, the second
        // time it brings the tip. Ten hearts remain, and the rifle keeps its level and step.
        game.SetAmount(Hearts, 30);
        game.TapThrough("ConfirmBtn", "ExchangeSuccessUI/CloseBtn", "ExchangeMatItemUI1");
        game.TapThrough("ConfirmBtn", "ExchangeSuccessUI/CloseBtn", "ExchangeMatItemUI1");

        game.ExpectTip(4255);
        Assert.Equal((15, 2, 10d), (game.Weapons().GetWeaponLevel(Rifle), game.Weapons().GetWeaponStep(Rifle), game.Amount(Hearts)));
    }

    [Fact]
    public void A_mystery_gem_shows_what_it_is_in_a_single_popup_and_sells_out_after_three()
    {
        using var game = At(Wndid.WeaponRaiseUI);
        game.SettleCamp(60);
        // The exact price of three gems. It is set before the panel is opened again, so the rows
        // are built with this amount.
        game.SetAmount(Hearts, 3 * game.Tables.CampShopConfig[10].price[1]);
        game.Reopen(Wndid.WeaponRaiseUI);
        for (int bought = 0; bought < 3; bought++)
        {
            game.TapThrough("ExchangeMatItemUI10", "ConfirmBtn");
            Assert.True(game.IsOpen(Wndid.CommonGetItemUI));
            game.Panel<CommonGetItemUI>().TouchClose();
            // After a single close the trading post has to be on top. A second popup for the same
            // gem would still lie above it.
            Assert.Equal(Wndid.WeaponRaiseUI, game.TopPanel);
        }

        game.Tap("ExchangeMatItemUI10");
        game.ExpectTip(4255);
        Assert.Equal(0, game.Amount(Hearts));
    }

    [Fact]
    public void A_second_weapon_from_the_trading_post_is_paid_once_and_arrives_as_new()
    {
        const string Puffball = "weapon_mushroom";
        using var game = At(Wndid.WeaponRaiseUI);
        game.SettleCamp(60);
        double price = game.Tables.CampShopConfig[9].price[1];
        // Twice the price, so a second purchase would be affordable. One price left over shows
        // that it was the limit that refused it, and that the first was charged once.
        game.SetAmount(Hearts, 2 * price);
        game.Reopen(Wndid.WeaponRaiseUI);

        game.TapThrough("ExchangeMatItemUI9", "ConfirmBtn", "ExchangeSuccessUI/CloseBtn", "ExchangeMatItemUI9");

        game.ExpectTip(4255);
        Assert.Equal((WeaponStateConstVal.NEW, price), (game.Weapons().GetWeaponOpenState(Puffball), game.Amount(Hearts)));
    }

    [Fact]
    public void The_trading_post_gives_gold_by_the_players_level()
    {
        const int level = 9;
        using var game = At(Wndid.WeaponRaiseUI);
        game.Train(level);
        game.SetAmount(Hearts, 1000);
        var good = game.Tables.CampShopConfig.items.First(row => row.propId == Gold);
        game.Widget("ExchangeMatItemUI1").Require<WeaponRaiseUI_ExchangeMatItemUI>().Init(good);

        // Counts only the gold that the purchase adds, whatever the player held before.
        double gained = game.Gain(Gold, () => game.TapThrough("ExchangeMatItemUI1", "ConfirmBtn"));

        // The good's propNum is multiplied by the coinParams of the player's level: 2 at a factor
        // of 300 would pay 600.
        Assert.Equal(good.propNum * game.Tables.GoldParamsConfig[level].coinParams, gained, 0.01);
    }

    [Theory]
    [InlineData("Confirm", Grenade)]
    [InlineData("GiveUpBtn", "")]
    public void An_offered_second_weapon_stays_lent_only_after_its_video(string button, string lent)
    {
        using var game = At(Wndid.WeaponPanel);
        game.Weapons().SetConfirmUseFreeWpn(Grenade);
        game.Open(Wndid.WeaponSecTryUse);
        game.TapThrough(button);
        // The answer may take several frames to have its effect, so the lent weapon is read only
        // once the popup has closed. Giving up has to leave an empty name.
        game.RunUntil(() => !game.IsOpen(Wndid.WeaponSecTryUse));
        Assert.Equal(lent, game.Weapons().GetCurFightSubWeapon());
    }

    [Theory]
    [InlineData("ConfirmBtn", true)]
    [InlineData("GiveUpBtn", false)]
    [InlineData("BgBtn")]
    [InlineData(null)]
    public void A_gun_trial_starts_the_fight_once_with_either_answer_and_not_without_one(string? button, params bool[] lent)
    {
        using var game = At(Wndid.WeaponPanel);
        var trialAtStart = new List<bool>();
        // The popup receives the start of the fight as a callback. It notes whether a trial weapon
        // is set at that very moment, so a list of exactly one entry proves both a single start
        // and the right order.
        game.Open<Action>(Wndid.NewGunTrial, () => trialAtStart.Add(game.Weapons().GetTrialWeapon().Length > 0));
        Assert.EndsWith(FightWeaponMgr.SuperSuffix, game.Widget("NewGunTrial/Picture").Require<Image>().Sprite!.Path);
        // No button stands for the back key, which like a tap on the background closes the popup
        // without an answer.
        if (button is null)
            game.PressBack();
        else
            game.TapThrough(button);
        Assert.Equal(lent, trialAtStart);
        Assert.False(game.IsOpen(Wndid.NewGunTrial));
    }
}
