namespace Grimlet.Game.Tests;

/// <summary>What the tests of the upgrade screens share.</summary>
public static class Upgrading
{
    public const string Rifle = "weapon_ak47";
    public const int Gold = SpecialItemIdConstVal.GOLD;
    public const int Vex = SpecialItemIdConstVal.VEX;

    /// <summary>A screen over nothing else, with no inheritance show and no money bag waiting to cover it.</summary>
    public static TestGame At(string panel, int serial = 2)
    {
        var game = TestGame.AtPass(serial);
        game.SkipTutorial();
        _ = game.Weapons().OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).ToList();
        game.Data.GetADMgr().GetData().m_DepositEndTime = DateTimeUtil.NowMills - 1;
        game.SetAmount(Vex, 0);
        game.Reopen(panel);
        return game;
    }

    public static WeaponMgr Weapons(this TestGame game) => game.Data.GetWeaponMgr();

    public static void Reopen(this TestGame game, string panel)
    {
        game.App.gUiMgr.ClossAllPanel();
        game.Open(panel);
        game.TapThrough();
    }

    /// <summary>Starts a fight and gives the damage of a shot from the main gun.</summary>
    public static double FightDamage(this TestGame game)
    {
        game.EnterArena();
        return game.Hero.GetWeaponMgr().GetFirstGun().GetDamage();
    }

    /// <summary>Goes back from a fight to a screen.</summary>
    public static void Return(this TestGame game, string panel)
    {
        game.EnterQuietHub();
        game.Reopen(panel);
    }

    public static void ExpectShortOf(this TestGame game, int itemId) =>
        Assert.Equal(Tip.Text(CommonTips.TipShortOf, Tip.ItemName(itemId)), game.FloatingTips[^1]);
}
