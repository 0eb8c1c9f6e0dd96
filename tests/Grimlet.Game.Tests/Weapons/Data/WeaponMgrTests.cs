/*
 * Checks the rules for guns, second weapons, pets and gems: what opens or raises them, what that
 * costs, and what a fight or a restart does to them. The tests grant items in a simulated game,
 * call the weapon or gem manager directly and compare levels, steps and remaining amounts. Limits
 * and prices mostly come from the config tables, so a change of balance there moves the
 * expectations along. Only a few tests enter the hub or a fight, where offers and trial guns take
 * effect.
 */
using static Grimlet.Game.GameConstVal;
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class WeaponMgrTests
{
    /// <summary>
    /// The best gun's level is passed on up to a limit: 7 arrives whole, while 25 is cut to the 20
    /// that a new gun's step allows.
    /// </summary>
    [Theory]
    [InlineData(7, 7)]
    [InlineData(25, 20)]
    public void A_new_gun_inherits_the_best_level_that_its_step_allows(int best, int inherited)
    {
        using var game = TestGame.Started();
        Weapons.SetWeaponLevel(WAK47, best);
        Assert.False(Weapons.GetWeaponOpenState(ItemNamed(WMG)));
        // Reaching this pass is what opens the gun. StartWeapon and EndWeapon then name the giver
        // and the receiver of the level.
        game.ReachPass(3);
        Assert.True(Weapons.HaveNewWeapon(ItemNamed(WMG)));
        Assert.Equal((inherited, WAK47, WMG), (Weapons.GetWeaponLevel(WMG), Weapons.StartWeapon, Weapons.EndWeapon));
    }

    [Fact]
    public void A_gun_that_is_granted_as_an_item_inherits_too()
    {
        const int winterGun = 1018;
        using var game = TestGame.Started();
        Weapons.SetWeaponLevel(WAK47, 7);
        // The gun arrives as an item here, not through a pass, and must take over level 7 all the
        // same.
        game.Grant(winterGun, 1);
        Assert.Equal(7, Weapons.GetWeaponLevel(Tables.ItemData[winterGun].name));
    }

    [Fact]
    public void Gold_raises_a_gun_to_its_cap_and_only_chips_beyond()
    {
        using var game = TestGame.Started();
        Assert.Equal(1, Passes.GetPowerA(), 0.01);
        Assert.False(Weapons.CanUpdateWeapon(ItemTypeConstVal.BASE_MAIN_WEAPON));
        game.Grant(GOLD, 1e9);
        // Ends at the cap of quality 0, as gold is plentiful. A raise that is announced as
        // possible but then fails is caught inside the loop.
        while (Weapons.CanUpdateWeapon(ItemTypeConstVal.BASE_MAIN_WEAPON))
            Assert.True(Weapons.LevelUp(WAK47));

        Assert.Equal(Weapons.GetCurQualityMaxLv(0), Weapons.GetWeaponLevel(WAK47));
        Assert.True(Weapons.GetNextShowAtk(WAK47) > Weapons.GetNextWpnShowAtkInCurQuality(WAK47));
        // At the cap gold no longer helps; the chips alone make the next raise possible.
        game.Grant(GREENCHIP, 100);
        Assert.True(Weapons.CanUpdateWeapon(ItemTypeConstVal.BASE_MAIN_WEAPON));

        // A running sum of what lifts the cap: first a gun at step 5, then owning
        // WWingsOfSalvation. Each must add exactly its own setting.
        int colourCap = Weapons.GetMaxQualityLv();
        Weapons.SetWeaponStep(WAK47, 5);
        colourCap += GeneralSetting.Int(GeneralConfigConstVal.COLOR_WPNIMPROVELV);
        Assert.Equal(colourCap, Weapons.GetMaxQualityLv());

        Weapons.SetWeaponOpenState(WWingsOfSalvation, WeaponStateConstVal.EXIST);
        colourCap += GeneralSetting.Int(GeneralConfigConstVal.SALVATION_WEAPON_LV_ADDITION);
        Assert.Equal(colourCap, Weapons.GetMaxQualityLv());

        foreach (var gun in Tables.ItemData.items.Where(item => item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON))
        {
            Weapons.SetWeaponOpenState(gun.name, WeaponStateConstVal.EXIST);
            Weapons.SetWeaponStep(gun.name, 5);
        }

        // With all main guns owned and at step 5, the additions must arrive exactly at the overall
        // maximum.
        Assert.Equal(GeneralSetting.Int(GeneralConfigConstVal.MAXWPN_LV), Weapons.GetMaxQualityLv());
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void A_guns_raise_takes_both_materials_or_neither(int lacking, bool raised)
    {
        using var game = TestGame.Started();
        var gun = ItemNamed(WTornadoGun);
        // The price holds pairs of item and amount: places 1 and 2 for the first material, 3 and 4
        // for the second.
        float[] price = gun.supercondition;
        game.Grant((int)price[1], price[2]);
        game.Grant((int)price[3], price[4] - lacking);
        Weapons.UpdateQualityLv(gun, answer => Assert.Equal(raised, answer == WeaponMgr.Allowed));
        // With the second material one short, the first must still be there in full, so both have
        // to be checked before either is taken.
        Assert.Equal(raised ? (1, 0) : (0, price[2]), (Weapons.GetQualityLv(gun), game.Amount((int)price[1])));
    }

    [Fact]
    public void Weapon_parts_stand_in_for_what_a_second_weapons_step_up_lacks()
    {
        using var game = TestGame.Started();
        var grenade = ItemNamed(WWeaponHgrenade);
        // Five stones are missing. Two parts are refused and three are enough, leaving 1 stone:
        // each part stands for two stones, and 3 × 2 - 5 = 1.
        game.SetAmount(STONE, grenade.supercondition[1] - 5);
        game.SetAmount(IRON, grenade.supercondition[5]);
        game.SetAmount(WEAPON_CHIP, 2);
        Assert.False(Weapons.UpdateSecondWpn(grenade));

        game.SetAmount(WEAPON_CHIP, 3);
        Assert.True(Weapons.UpdateSecondWpn(grenade));
        Assert.Equal((1, 0, 0), (game.Amount(STONE), game.Amount(IRON), game.Amount(WEAPON_CHIP)));
        Assert.Equal(1, Weapons.GetSecondWeaponStep(grenade));
    }

    [Fact]
    public void A_second_weapon_that_was_never_raised_can_be_lent_in_its_super_form()
    {
        using var game = TestGame.Started();
        Weapons.GenerateFreeSecondWpn();
        string lent = Weapons.GetCurFightSubWeapon();
        Assert.Equal(1, Weapons.GetFightSecondWeaponStep(lent));
        // The loan is at the highest level, as the table's row count is also its last level.
        Assert.Equal(Tables.GunSubDataConfig.items.Length, Weapons.GetFightSecondWpnLv(lent));

        Weapons.ClearFreeSecondWpn();
        // A single second weapon raised to step 1 is enough to end the loans.
        Weapons.SetWeaponStep(WHowitzer, 1);
        Weapons.GenerateFreeSecondWpn();
        Assert.Empty(Weapons.GetCurFightSubWeapon());
    }

    [Fact]
    public void A_lost_fight_brings_a_free_second_weapon_only_now_and_then()
    {
        using var game = TestGame.AtPass(25);
        game.SettleCamp(survivors: 10);
        game.EnterQuietHub();
        // Moves the online clock on, marks the last fight as lost and asks for the offer. It then
        // closes the panel and returns the loan, so that the next question does not find an
        // earlier offer still open.
        bool IsOffered(int secondsLater)
        {
            Camp.AddOnlineTime(1000.0 * secondsLater);
            Passes.GetData().CurFightResult = 0;
            bool isOffered = Weapons.ShowSecondWpnFreePlayUI();
            game.App.gUiMgr.ClosePanel(Wndid.WeaponSecTryUse);
            Weapons.ClearFreeSecondWpn();
            return isOffered;
        }

        int interval = GeneralSetting.Int(GeneralConfigConstVal.WEAPON_SECTRYDURTIME);
        // The seconds add up between offers. The first call exceeds the interval, the second comes
        // only half an interval later, and the third is one and a half intervals after the last
        // offer.
        Assert.Equal([true, false, true], new[] { interval + 1, interval / 2, interval }.Select(IsOffered));

        // Who declines is asked again, but not before he has lost again.
        Weapons.SetConfirmUseFreeWpn(false);
        Assert.False(Weapons.ShowSecondWpnFreePlayUI());
        // No time has passed here, so it is the new defeat that brings the offer back, not the
        // interval.
        Assert.True(IsOffered(0));
    }

    [Fact]
    public void A_gun_on_trial_waits_for_a_fight_on_foot()
    {
        using var game = TestGame.AtPass(12);
        Weapons.SetTrialWeapon(WMG);
        // This fight must leave the trial gun waiting. The next one hands it to the hero and
        // thereby uses up the trial.
        game.EnterFight(900001);
        Assert.Equal(WMG, Weapons.GetTrialWeapon());

        game.EnterFight(100012);
        Assert.Empty(Weapons.GetTrialWeapon());
        Assert.IsType<MGGun>(game.Hero.GetWeaponMgr().GetFirstGun());
    }

    [Fact]
    public void The_lucky_cat_opens_a_second_pet_slot_and_a_restart_frees_unowned_pets()
    {
        using var game = TestGame.Started();
        Weapons.EquipPet(WUAV);
        Weapons.EquipPet(WDog);
        // With a single slot the second pet takes the place of the first.
        Assert.Equal([WDog], Weapons.GetCurEquipPet());

        game.Grant(LUCK_CAT, 1);
        Weapons.EquipPet(WLuckyCat);
        game.Restart();
        // The dog was equipped without being owned and is gone after the restart. The cat was
        // granted, and keeps the second slot.
        Assert.Equal(["", WLuckyCat], Weapons.GetCurEquipPet());
    }

    [Fact]
    public void A_new_gun_shows_more_attack_than_the_one_before_it()
    {
        using var game = TestGame.Started();
        var guns = Tables.ItemTypeMapData[ItemTypeConstVal.BASE_MAIN_WEAPON].OrderBy(gun => gun.ranklevel).ThenBy(gun => gun.showorder).ToList();
        // Comparing neighbours in the sorted list is enough to order all guns. The values are
        // rounded first, so two guns that would show the same number fail as well.
        Assert.All(guns.Zip(guns.Skip(1)), pair => Assert.All(
            Tables.GunDataConfig.items,
            row => Assert.True(Shown(pair.First, row.level) < Shown(pair.Second, row.level), $"{pair.Second.gamename} at level {row.level}")));

        static double Shown(ItemItem gun, int level) => Math.Round(Weapons.ShownAttack(gun.name, level, step: 0));
    }

    [Fact]
    public void Cores_take_no_gun_beyond_its_last_level()
    {
        using var game = TestGame.Started();
        Weapons.SetWeaponLevel(WAK47, Tables.GunDataConfig.items[^1].level);
        double best = Weapons.GetFightConfigAtk(ItemNamed(WAK47), WAK47);
        // Puts in a bonus on gun levels by hand. The gun is already on the table's last row, so
        // its attack must not move; best > 0 rules out a match of two zeros.
        Managers.GetWeaponCoreMgr().m_CollecEffects[PlayerSkillGunLevels] = [0.05];
        Assert.Equal((true, best), (best > 0, Weapons.GetFightConfigAtk(ItemNamed(WAK47), WAK47)));
    }

    [Fact]
    public void Gems_fuse_in_pairs_and_a_gun_takes_one_of_a_kind()
    {
        using var game = TestGame.Started();
        var gems = Managers.GetGemMgr();
        game.Grant(900301, 5);
        game.Grant(900312, 2);
        game.Grant(900101, 1);
        // Five gems make two pairs, which become two 900302, and one 900301 is left over. The pair
        // of 900312 does not fuse and stays in the list.
        Assert.True(gems.FuseAllGem(900301));
        Assert.Equal(0, gems.FuseGem(900312));
        Assert.Equal([900301, 900312, 900312, 900302, 900302], gems.GenerateGemShowInfo(ItemTypeConstVal.GEM3));

        // Uses up the only 900301. Both refused gems must stay in the player's hands, so 900101
        // still counts 1 afterwards.
        Assert.True(Weapons.InlaidWpnGem(0, WAK47, 900301));
        Assert.False(Weapons.InlaidWpnGem(1, WAK47, 900302));
        Assert.False(Weapons.InlaidWpnGem(0, WAK47, 900101));
        Assert.Equal((0, 1), (game.Amount(900301), game.Amount(900101)));
        Weapons.UnInlaidWpn(0, WAK47);
        // Emptying a slot that is already empty must not hand out a second gem.
        Weapons.UnInlaidWpn(0, WAK47);
        Assert.Equal(1, game.Amount(900301));
    }

    private static ItemItem ItemNamed(string name) => Tables.GetItemDataByName(name)!;
}
