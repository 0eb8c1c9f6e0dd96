/*
 * Plays the cores on the skill screen: activating them, equipping them by hand and automatically,
 * losing them when the gun changes, and paying for their levels. AtCores prepares most tests: it
 * puts a gun in hand, activates the given cores in the data and only then opens the tab. What is
 * equipped is read through Slots, which asks the game's own rules rather than the widgets, so a
 * test can tell a wrong display from a wrong state.
 */
using static Grimlet.Game.Tests.Upgrading;

namespace Grimlet.Game.Tests;

public sealed class CoreScreenTests
{
    private const int Hourglass = 210002, Thresher = 210004, Frenzy = 210005, Warhead = 210010, Doomsday = 210014, Cyclone = 210015;

    /// <summary>
    /// The ids in the slots, in order, with 0 for an empty one. They are read afresh at each use,
    /// so a comparison after a tap sees the state after it.
    /// </summary>
    private static int[] Slots => [.. Enumerable.Range(0, WeaponCoreMgr.SlotCount).Select(CoreRules.IdIn)];

    [Fact]
    public void An_activated_core_equips_itself_and_raises_the_damage_by_both_its_effects()
    {
        using var game = AtCores("weapon_laserX");
        double damage = game.FightDamage();
        // The fight has left the screen, and once reopened it does not stand on the core tab, so
        // the tab has to be tapped again.
        game.Return(Wndid.SkillUI);
        game.TapThrough("CoreTab");
        // Scrolls to the end of the list, where the fourth group can be tapped.
        game.Widget("CoreQualityNode").Require<ScrollView>().Progress = 1f;
        // The setting is a list of pairs, a core's id and its price in vex. With one vex less the
        // activation must be refused.
        int price = GeneralSetting.IntPairs(GeneralConfigConstVal.WEAPON_CORE_TO_DIAMOND).First(core => core.Id == Warhead).Value;
        game.SetAmount(Vex, price - 1);
        game.TapThrough("CoreQualitItemUI4/Core2", "ActivateBtn");
        game.ExpectShortOf(Vex);
        var first = game.Tables.WeaponCore_data[1001];
        // The first entry is the effect at the lowest level, as a fraction: 0.05 reads "Attack
        // +5%". One part counts while the core is worn, the other as soon as it is owned.
        var (worn, owned) = (first.gradeParam1[0], first.gradeParam2[0]);
        Assert.Equal(($"Attack +{worn * 100:0.##}%", $"Attack +{owned * 100:0.##}%"), (game.TextOf("TargetEquipProperty"), game.TextOf("TargetCollectProperty")));

        game.SetAmount(Vex, price);
        game.TapThrough("ActivateBtn", "CoreUp_UI/CloseBtn");

        game.ExpectTip(10180);
        Assert.Equal([0, Warhead, 0, 0], Slots);
        Assert.Equal(0, game.Amount(Vex));
        // The two effects add up before they are applied: 0.1 and 0.05 give a factor of 1.15 and
        // not 1.155.
        Assert.Equal(1 + worn + owned, game.FightDamage() / damage, tolerance: 0.001);
    }

    [Fact]
    public void Another_guns_core_does_not_equip_itself_and_leaves_with_its_gun()
    {
        using var game = AtCores("weapon_bubble");
        game.Grant(Frenzy, 1);
        game.TapThrough("CoreSwitchBtn", "CoreExclusiveItemUI1/CoreExclusive", "ActivateBtn");
        Assert.True(game.IsOpen(Wndid.CoreUp_UI));
        // The core has been activated, as the popup shows, but it belongs to another gun, so the
        // slots stay empty. Auto equip below puts it in once the tornado is in hand.
        Assert.Equal([0, 0, 0, 0], Slots);

        game.Weapons().SetCurMainWeapon("weapon_tornado");
        game.Reopen(Wndid.SkillUI);
        game.TapThrough("CoreTab", "AutoBtn");
        Assert.Equal([0, 0, Cyclone, 0], Slots);
        // The gun is changed in the data alone, without a screen, so the rule that drops a foreign
        // core has to lie beneath the user interface.
        game.Weapons().SetCurMainWeapon("weapon_bubble");
        Assert.Equal([0, 0, 0, 0], Slots);
    }

    [Theory]
    [InlineData("weapon_ak47", Hourglass, 0, 0, 10121)]
    [InlineData("weapon_laserX", Thresher, Frenzy, 0, 10601)]
    [InlineData("weapon_bubble", Thresher, Doomsday, Frenzy, 10601)]
    public void Auto_equip_takes_the_best_cores_that_fit(string gun, int ability, int skill, int secondSkill, int tipAfterwards)
    {
        using var game = AtCores(gun, Hourglass, Thresher, Frenzy, Doomsday);
        // The second tap finds the best cores in place. It must change nothing and only bring the
        // tip.
        game.TapThrough("AutoBtn", "AutoBtn");
        Assert.Equal([0, ability, skill, secondSkill], Slots);
        game.ExpectTip(tipAfterwards);
    }

    [Fact]
    public void The_picker_equips_a_core_and_a_lesser_gun_asks_before_it_drops_it()
    {
        using var game = AtCores("weapon_shotgun", Hourglass, Thresher);
        game.TapThrough("EquipCoreItem2");
        Assert.True(game.IsShown("CoreItemUI1/Recommend"));
        game.TapThrough("CoreItemUI1/CanFitOutBtn");
        Assert.True(game.IsShown("CoreItemUI1/YetFitOut"));

        game.Reopen(Wndid.WeaponPanel);
        // DelayBtn declines the question, so the core and the gun stay as they were. The gun's
        // popup is still open afterwards, which is why the next attempt starts from its EquipBtn.
        game.TapThrough("weapon_laser/EquipBtn", "WeaponGunMsgUI/EquipBtn", "DelayBtn");
        Assert.Equal([0, Thresher, 0, 0], Slots);
        game.TapThrough("WeaponGunMsgUI/EquipBtn", "ConfirmCommonUI/Confirm");
        Assert.Equal([0, 0, 0, 0], Slots);
        Assert.Equal("weapon_laser", game.Weapons().GetCurMainWeapon());
    }

    [Fact]
    public void An_equal_gun_asks_before_it_drops_another_guns_core()
    {
        using var game = AtCores("weapon_tornado", Cyclone);
        game.TapThrough("AutoBtn");
        Assert.Equal([0, 0, Cyclone, 0], Slots);

        game.Weapons().SetWeaponOpenState("weapon_bubble", WeaponStateConstVal.EXIST);
        game.Reopen(Wndid.WeaponPanel);
        game.TapThrough("weapon_bubble/EquipBtn", "WeaponGunMsgUI/EquipBtn", "DelayBtn");
        Assert.Equal([0, 0, Cyclone, 0], Slots);
    }

    [Fact]
    public void With_every_core_at_the_top_the_summary_has_no_gap_and_guns_fight_some_levels_higher()
    {
        using var game = AtCores("weapon_ak47");
        var armoury = game.Weapons();
        var gun = game.Tables.GetItemDataByName("weapon_ak47")!;
        foreach (var group in game.Tables.WeaponCoreGroup.items.Select(row => CoreRules.Cores.GetCoreGroupDTOById(row.id)!))
        {
            foreach (var core in group.m_ItemMap.Values)
                core.level = 10;
            // The levels of the cores were written directly, so the group has to work out its own
            // level again before the summary is opened.
            group.UpdateLevel();
        }

        CoreRules.Cores.ChangeAndSaveData();
        game.TapThrough("PropertyBtn");
        // Five lines with two texts each. An empty one would fail to start with a plus sign.
        foreach (string line in Enumerable.Range(1, 5).SelectMany(n => new[] { $"CollectContent{n}", $"TotalContent{n}" }))
            Assert.StartsWith("+", game.TextOf(line));
        Assert.Equal(("+3", "+5"), (game.TextOf("CollectContent1"), game.TextOf("TotalContent1")));
        // The 3 and the 5 levels of the summary add up to 8, so a gun of level 1 would fight with
        // the damage in the table's row 9.
        Assert.Equal(game.Tables.GunDataConfig[armoury.GetWeaponLevel(gun.name) + 8].weapon_ak47[0], armoury.GetFightConfigAtk(gun, gun.name));
    }

    [Fact]
    public void Each_missing_stone_of_a_core_has_its_price()
    {
        using var game = At(Wndid.SkillUI, serial: 45);
        var (stone, unitPrice) = GeneralSetting.IntPairs(GeneralConfigConstVal.WEAPON_CORE_TO_DIAMOND).First();
        game.SetAmount(stone, 2);
        game.SetAmount(Vex, 3 * unitPrice);

        // The bill is a pair of id and number. Two of the five stones are there, so the three
        // missing ones cost three times the unit price, and both amounts end at zero.
        Assert.True(new CoreBill([stone, 5]).Pay());
        Assert.Equal((0, 0), (game.Amount(stone), game.Amount(Vex)));
    }

    [Fact]
    public void Where_the_materials_run_out_the_button_shows_its_price_and_the_next_tap_takes_nothing()
    {
        using var game = AtCores("weapon_ak47", Hourglass);
        // The cost is a flat list of id and number in turn. Granting just that pays for one
        // upgrade from level 1 to level 2 and leaves nothing for the next.
        foreach (int[] price in WeaponCoreMgr.LevelRow(Hourglass, 2)!.cost.Chunk(2))
            game.Grant((int)price[0], price[1]);
        game.SetAmount(Vex, 10_000);
        game.TapThrough("CoreQualitItemUI1/Core2");
        Assert.False(game.IsShown("UpgradeBtn/TopUp"));

        // The first tap uses up the materials. The second finds them missing and only reveals the
        // price in vex, so that nobody pays it by tapping on.
        game.TapThrough("UpgradeBtn", "UpgradeBtn");
        Assert.Equal(10_000, game.Amount(Vex));
        game.ExpectTip(124523);
        int shown = int.Parse(game.TextOf("UpgradeBtn/TopUp"));
        Assert.NotEqual(0, shown);

        game.TapThrough("UpgradeBtn");
        Assert.Equal(10_000 - shown, game.Amount(Vex));
    }

    /// <summary>
    /// Returns a game that the caller has to dispose of. An id that is not among the candidates is
    /// passed over silently.
    /// </summary>
    private static TestGame AtCores(string gun, params int[] activated)
    {
        var game = At(Wndid.SkillUI, serial: 45);
        game.Weapons().SetCurMainWeapon(gun);
        foreach (var core in Enumerable.Range(0, 3).SelectMany(CoreRules.Candidates).Where(core => activated.Contains(core.id)))
            core.level = 1;
        game.TapThrough("CoreTab");
        return game;
    }
}
