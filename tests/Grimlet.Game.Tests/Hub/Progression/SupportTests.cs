/*
 * Checks a level upgrade on the support panel, once for the carrier and once for a turret. The
 * gold is set to exactly one level's price, so the first tap buys level 2 and the second finds
 * nothing left to spend.
 */
using static Grimlet.Game.Tests.Upgrading;

namespace Grimlet.Game.Tests;

public sealed class SupportTests
{
    [Theory]
    [InlineData("MainTxtBtn", "Carrier")]
    [InlineData("SubTxtBtn", "S_FireTurret")]
    public void A_level_costs_its_price_and_is_refused_without_it(string tab, string item)
    {
        using var game = At(Wndid.SupportPanel, serial: 30);
        game.SetAmount(Gold, game.Tables.GunDataConfig[1].Column<double[]>(item + GameConstVal.Cost)![1]);
        game.Tap(tab);
        string strength = game.TextOf($"{item}/Param1Txt");

        game.Tap($"{item}/UpBtn");
        game.Tap($"{item}/UpBtn");

        Assert.Equal((2, 0.0), (game.Weapons().GetWeaponLevel(item), game.Amount(Gold)));
        Assert.NotEqual(strength, game.TextOf($"{item}/Param1Txt"));
    }
}
