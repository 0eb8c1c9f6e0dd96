/*
 * Checks that raising a level has an effect in a fight, and that the lucky cat's levels stay out
 * of the power figure.
 */
using static Grimlet.Game.GameConstVal;

namespace Grimlet.Game.Tests;

public class LevelGainsTests
{
    [Fact]
    public void Every_level_that_can_be_raised_changes_something_in_a_fight() => Assert.Empty(LevelGains.Blanks());

    [Fact]
    public void Levels_that_the_lucky_cat_has_left_over_make_no_challenge_harder()
    {
        using var game = TestGame.Started();
        var weapons = game.Data.GetWeaponMgr();
        weapons.SetWeaponOpenState(WLuckyCat, WeaponStateConstVal.EXIST);
        weapons.EquipPet(WLuckyCat);
        double power = game.Data.GetPassMgr().GetPowerA();

        // Power was read with the cat already equipped, so only its level could change it.
        weapons.SetWeaponLevel(WLuckyCat, 20);

        Assert.Equal(power, game.Data.GetPassMgr().GetPowerA());
    }
}
