/*
 * Plays the gem bag and the sockets of guns: dragging, merging, setting gems and taking them out,
 * and the arrows and hints that point to a free socket. Gems are granted to the player first,
 * since setting one uses up what is held. A merge turns two gems of one id into one of the next
 * id, which is why the tests write Ruby + 1 for the next grade. The cells on screen are numbered
 * from 1, while GetItemId counts the same places from 0.
 */
using static Grimlet.Game.Tests.Upgrading;

namespace Grimlet.Game.Tests;

public sealed class GemBagTests
{
    private const int Garnet = 900101;
    private const int Ruby = 900301;
    private const int TopRuby = 900312;
    private const int IceOfCriticalHits = 901501;
    private const int FeedsFire = 901701;

    [Fact]
    public void Dragged_twins_merge_and_the_result_set_in_a_gun_raises_its_damage()
    {
        using var game = At(Wndid.WeaponPanel);
        game.Weapons().SetWeaponStep(Rifle, 2);
        double damage = game.FightDamage();
        game.Return(Wndid.WeaponPanel);
        game.Grant(Ruby, 3);
        game.TapThrough(Rifle + "/XQBtn", "Gun1");

        // Two of the three rubies become one of the next grade, and the third stays as it was.
        Drag(game, 1, 2);
        Assert.Equal((1d, 1d), (game.Amount(Ruby), game.Amount(Ruby + 1)));
        // The first gem goes into the first socket. The second socket then refuses the remaining
        // ruby with a tip, because the gun already holds one of that colour, even though of
        // another grade.
        game.TapThrough("Cell2", "Gun2", "Cell1");
        game.ExpectTip(8202);

        Assert.Equal([Ruby + 1], game.Weapons().GetInlaidGemList(Rifle));
        float percent = game.Tables.ItemData[Ruby + 1].itemParam[0];
        // The gem's parameter is a percentage of the gun's base damage. The gain is therefore
        // divided by that and not by the damage measured before: a parameter of 5 has to add 0.05
        // of the base.
        Assert.Equal(percent / 100, (game.FightDamage() - damage) / game.Hero.GetWeaponMgr().GetFirstGun().GetBaseDamage(), tolerance: 0.001);

        game.Return(Wndid.WeaponPanel);
        game.TapThrough(Rifle + "/XQBtn", "Gun1", "UnEquipBtn");
        Assert.Empty(game.Weapons().GetInlaidGemList(Rifle));
        Assert.Equal(1, game.Amount(Ruby + 1));
    }

    [Theory]
    [InlineData(0, Garnet, true)]
    [InlineData(Ruby, Garnet, true)]
    [InlineData(Ruby, Ruby + 1, false)]
    [InlineData(0, IceOfCriticalHits, false)]
    public void Only_a_free_socket_asks_for_a_gem_and_only_for_one_that_it_would_take(int set, int held, bool asks)
    {
        using var game = At(Wndid.WeaponPanel);
        game.Weapons().SetWeaponStep(Rifle, 2);
        if (set > 0)
        {
            game.Grant(set, 1);
            Assert.True(game.Weapons().InlaidWpnGem(0, Rifle, set));
        }

        game.Grant(held, 1);
        game.TapThrough(Rifle + "/XQBtn");
        // The first socket asks only while it is empty. The second is free in each row, so its
        // arrow depends on the gem alone.
        Assert.Equal((asks && set == 0, asks), (game.IsShown("Gun1/UpArrow"), game.IsShown("Gun2/UpArrow")));
        game.TapThrough("Gun2");
        Assert.Equal(asks, game.IsShown("MenuContent/UpArrow"));
    }

    [Fact]
    public void A_fire_gem_is_marked_for_the_gun_that_sets_alight_and_not_for_the_one_in_hand()
    {
        using var game = At(Wndid.WeaponPanel);
        game.Grant(FeedsFire, 1);
        string[] guns = [Rifle, GameConstVal.WFirecrossbowGun];
        // Both guns get the same step, so a missing socket cannot be the reason why the rifle has
        // no use for the gem.
        Array.ForEach(guns, gun => game.Weapons().SetWeaponStep(gun, 1));
        Assert.Equal([false, true], guns.Select(game.Weapons().HasGemFor));
    }

    [Fact]
    public void Free_sockets_and_the_empty_bag_name_the_gun_that_still_holds_gems()
    {
        using var game = At(Wndid.WeaponPanel);
        game.Weapons().SetWeaponOpenState("weapon_mg", WeaponStateConstVal.EXIST);
        game.Weapons().SetWeaponStep("weapon_mg", 1);
        game.Grant(Ruby, 1);
        game.Weapons().InlaidWpnGem(0, "weapon_mg", Ruby);
        game.Reopen(Wndid.WeaponPanel);

        // On the screen of the gun that holds the gem there is nothing left behind to point at.
        game.TapThrough("weapon_mg/XQBtn");
        Assert.False(game.IsShown("LeftBehind"));
        game.Reopen(Wndid.WeaponPanel);
        // Only now does the rifle get a socket. The hint on its screen then has to name the gun
        // with the gem, and so does the bag, which is empty because its one ruby is set.
        game.Weapons().SetWeaponStep(Rifle, 1);
        game.TapThrough(Rifle + "/XQBtn");
        Assert.StartsWith("Hailstorm", game.TextOf("LeftBehind"));
        game.TapThrough("Gun1");
        Assert.StartsWith("Hailstorm", game.TextOf("GemBagUI/WhereGemsAre"));
    }

    [Fact]
    public void Other_drops_only_rearrange_a_hold_explains_and_a_tap_sets_nothing()
    {
        using var game = At(Wndid.WeaponPanel);
        game.Weapons().SetWeaponStep(Rifle, 1);
        game.Grant(TopRuby, 2);
        game.Grant(Ruby, 1);
        game.Reopen(Wndid.GemBagUI);

        // The bag starts as top, top, ruby. Two gems of the top grade cannot merge and only change
        // places, the next drag swaps the second with the ruby, and the last moves the first into
        // the empty fourth cell.
        Drag(game, 1, 2);
        Drag(game, 2, 3);
        Drag(game, 1, 4);
        Assert.Equal([0, Ruby, TopRuby, TopRuby], Enumerable.Range(0, 4).Select(game.Panel<GemBagUI>().GetItemId));

        string? explained = null;
        // The bubble is gone again when the hold has ended, so its text is caught during the
        // frames. The first text found is kept.
        game.BeforeFrame += () => explained ??= game.IsShown("Bubble") ? game.TextOf("descnext") : null;
        game.Hold("Cell2", 0.5f);
        game.Step(2);
        Assert.Equal($"Attack +{game.Tables.ItemData[Ruby + 1].itemParam[0]}%.", explained);
        Assert.False(game.IsShown("Bubble"));

        // No socket was chosen before the bag was opened, so the tap has no target: the ruby stays
        // and so does the bag.
        game.TapThrough("Cell2");
        Assert.Equal((1d, true), (game.Amount(Ruby), game.IsOpen(Wndid.GemBagUI)));
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(11, true)]
    public void A_gem_is_picked_up_after_ten_units_of_dragging(float distance, bool pickedUp)
    {
        using var game = At(Wndid.WeaponPanel);
        game.Grant(Ruby, 1);
        game.Reopen(Wndid.GemBagUI);
        bool carried = false;
        // The carried gem vanishes on release, so the flag remembers whether it was visible in any
        // frame of the drag.
        game.BeforeFrame += () => carried |= game.Panel<GemBagUI>().Carried.Node.Active;

        var gem = game.World.Get<UiSystem>().TapPoint(game.Widget("Cell1"))!.Value;
        game.Drag(gem, gem + new Vector2(distance, 0f));

        Assert.Equal(pickedUp, carried);
    }

    [Fact]
    public void The_bag_opens_at_twins_and_merge_all_works_upwards_and_folds_the_pages()
    {
        using var game = At(Wndid.WeaponPanel);
        game.Grant(Garnet, 1);
        game.Grant(Ruby, 21);
        game.Reopen(Wndid.GemBagUI);
        game.TapThrough("Right");
        Assert.Equal("2/2", game.TextOf("Page"));

        game.TapThrough("Btn2");
        game.Run(1f);

        // Merging from the lowest grade up, 21 rubies become 10 and a single, the 10 become 5,
        // those become 2 and a single, and the 2 become one: 16 + 4 + 1. The lone garnet is not
        // among these cells.
        Assert.Equal([Ruby + 4, Ruby + 2, Ruby, 0], Enumerable.Range(0, 4).Select(game.Panel<GemBagUI>().GetItemId));
        Assert.False(game.IsShown("PageNode"));
        Assert.False(game.Widget("Btn2").Require<Button>().Interactable);
    }

    private static void Drag(TestGame game, int from, int to)
    {
        game.Drag(game.Widget($"Cell{from}"), game.Widget($"Cell{to}"));
        // Gives the drop time to take effect before the next drag or check.
        game.Run(0.7f);
    }
}
