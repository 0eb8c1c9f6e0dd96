/*
 * Covers what the inventory does when items are added or paid: plain grants, random gems, costs,
 * replacements, packages, energy and experience. Each test starts a fresh game, changes amounts
 * through Inventory or the TestGame helpers, and reads them back with game.Amount or from the
 * manager concerned. GrantQuietly is used where a popup for a drawn gem would get in the way.
 */
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class ItemTests
{
    [Fact]
    public void Every_item_that_can_be_owned_can_be_granted_and_is_then_held()
    {
        using var game = TestGame.Started();
        // Random gems are left out because they turn into other gems and are not held themselves.
        foreach (var item in Tables.ItemData.items.Where(item => Inventory.Serves(item.showtype) && !IsRandomGem(item)))
        {
            GrantQuietly(item.id, 1);
            Assert.True(game.Amount(item.id) >= 1, item.name);
        }

        Assert.Throws<BussinessException>(() => game.Grant(4242, 1));
    }

    [Fact]
    public void A_random_gem_becomes_one_gem_of_its_level_for_each_unit()
    {
        using var game = TestGame.Started();
        foreach (var random in Tables.ItemData.items.Where(IsRandomGem))
        {
            GrantQuietly(random.id, 3);
            var bag = ItemTypeConstVal.GemType.SelectMany(game.Data.GetGemMgr().GenerateGemShowInfo);
            // The bag is not emptied between rounds, so a count of three also relies on no two
            // random gems sharing a level.
            Assert.Equal(3, bag.Count(gem => GemMgr.LevelOf(gem) == random.lvParam));
        }
    }

    /// <summary>
    /// Costs alternate between id and amount. The same id adds up, so 60 and 60 exceed 100 gold,
    /// while 60 and 39.5 leave 0.5. A negative amount or an id without an amount refuses the whole
    /// list.
    /// </summary>
    [Theory]
    [InlineData("7001 60 7001 60", false, 100, 10)]
    [InlineData("7001 60 7002 11", false, 100, 10)]
    [InlineData("7001 -5", false, 100, 10)]
    [InlineData("7001 60 7002", false, 100, 10)]
    [InlineData("7001 60 7002 10 7001 39.5", true, 0.5, 0)]
    public void A_list_of_costs_is_paid_whole_or_not_at_all(string costs, bool paid, double goldLeft, double diamondsLeft)
    {
        using var game = TestGame.Started();
        game.SetAmount(GOLD, 100);
        game.SetAmount(DIAMOND, 10);
        Assert.Equal(paid, Inventory.ReduceItem(costs.Split(' '), 0));
        Assert.Equal((goldLeft, diamondsLeft), (game.Amount(GOLD), game.Amount(DIAMOND)));
        // A refusal has to tell the player so with a floating tip, and a payment shows none.
        Assert.Equal(paid, game.FloatingTips.Count == 0);
    }

    [Fact]
    public void A_second_copy_of_a_pet_turns_into_its_replacement()
    {
        using var game = TestGame.Started();
        game.Grant(LUCK_CAT, 1);
        var copy = new ItemDTO(LUCK_CAT, 1, 0);
        Inventory.AddItem(copy);
        // AddItem reports through the DTO it was given: num drops to 0 because no pet was added,
        // yet result is true because the replacement was.
        Assert.Equal((0, true), (copy.num, copy.result));
        Assert.Equal(Tables.ItemData[LUCK_CAT].replacement[1], game.Amount(WEAPON_CHIP));
        Assert.Contains("Weapon Parts", Assert.Single(game.FloatingTips));
    }

    [Fact]
    public void A_package_opens_on_receipt_once_for_each_unit()
    {
        // The item's gamename is the key of the setting that lists its content as pairs of id and
        // amount: 50 diamonds and one weapon.
        var content = ContentLibrary.Shipped.With(
            ("tables/Item/test.csv", "id,showtype,gamename,maxnum\n1,26,Hamper,-1"),
            ("tables/GeneralConfig/test.csv", "id,contents\nHamper,7002|50|2006|1"));
        using var game = TestGame.Started(new DriveOptions { Content = content });
        game.Grant(1, 3);
        // Three units pay 3 × 50 diamonds, and the opened packages still count as held.
        Assert.Equal((3, 150), (game.Amount(1), game.Amount(DIAMOND)));
        Assert.True(game.Data.GetWeaponMgr().HaveNewWeapon(Tables.ItemData[2006]));
    }

    [Fact]
    public void Energy_refills_ever_more_slowly_and_carries_over_the_wait()
    {
        using var game = TestGame.Started();
        var attributes = game.Data.GetBaseAttrMgr();
        int limit = BaseAttrMgr.EnergyLimit;
        int unit = GeneralSetting.Int(GeneralConfigConstVal.ENERGY_FRESH_SECONDS);
        int perHeld = GeneralSetting.Int(GeneralConfigConstVal.ENEGRY_FRESH_PARAMS);
        game.Grant(ENERGY, 5);
        game.Clock.Advance(TimeSpan.FromHours(1));
        // The wait starts anew here; the hour before must not count towards it.
        game.SetAmount(ENERGY, 10);

        // A wait lasts unit plus perHeld for each energy held. This covers the whole wait from 10
        // to 11 and 19.5 seconds of the next, whose remainder is rounded down, hence the 20 below.
        game.Clock.Advance(TimeSpan.FromSeconds(unit + 10 * perHeld + 19.5));
        Assert.Equal(unit + 11 * perHeld - 20, attributes.GetNextFreshTime());
        Assert.Equal(11, game.Amount(ENERGY));

        // Setting the clock back neither takes energy away nor adds any.
        game.Restart(TimeSpan.FromHours(-3));
        Assert.Equal(11, game.Amount(ENERGY));
        game.Restart(TimeSpan.FromDays(1));
        Assert.Equal((limit, BaseAttrMgr.NotRefilling), (game.Amount(ENERGY), game.Data.GetBaseAttrMgr().GetNextFreshTime()));
    }

    [Fact]
    public void The_level_follows_the_experience_both_ways_and_stops_at_the_top()
    {
        using var game = TestGame.Started();
        var attributes = game.Data.GetBaseAttrMgr();
        var levels = Tables.HeroDataConfig.items;
        // The entry at index 1 belongs to level 2, and its expRequire is the total at which level
        // 3 begins; one point less falls back to 2.
        game.SetAmount(EXP, levels[1].expRequire);
        Assert.Equal((3, true), (attributes.GetLevel(), attributes.LvUp));
        game.SetAmount(EXP, levels[1].expRequire - 1);
        Assert.Equal(2, attributes.GetLevel());
        game.Grant(EXP, 1e12);
        // At the top the experience itself is cut to the last requirement, not just the level.
        Assert.Equal((levels.Length, levels[^1].expRequire), (attributes.GetLevel(), game.Amount(EXP)));
    }

    /// <summary>Under the slot machine's reason, a drawn gem opens no popup.</summary>
    private static void GrantQuietly(int itemId, double amount) =>
        Inventory.AddItem(new ItemDTO(itemId, amount, BehaviorTypeConstVal.ROBOTLOTTERYREWARD));

    private static bool IsRandomGem(ItemItem item) => item.showtype == ItemTypeConstVal.RANDOM_GEM;
}
