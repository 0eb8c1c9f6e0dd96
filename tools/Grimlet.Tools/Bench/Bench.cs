using Grimlet.Desktop;

namespace Grimlet.Tools;

/// <summary>What the parts of the benchmark share: the window if there is one, the report, and a folder to spoil.</summary>
internal sealed record Bench(GameWindow? Window, BenchReport Report, string Folder)
{
    private const string Gun = "weapon_mg";

    private static readonly string[] s_pets = ["UAV002", "Ninja"];

    /// <summary>Sits through the logo in real time, as a player does before anything else.</summary>
    public void WatchLogo()
    {
        using var game = NewGame();
        Global.Preload(game.World.Content);
        game.WaitFor(Wndid.LogoPanel);
        game.ReachPass(2);
        var clock = System.Diagnostics.Stopwatch.StartNew();
        while (game.IsOpen(Wndid.LogoPanel))
        {
            Frame(game);
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, Time.ElapsedExact - clock.Elapsed.TotalSeconds)));
        }
    }

    public GameDriver NewGame() => new(new DriveOptions { Window = Window, RealTime = true });

    /// <summary>A game in the hub before a pass, with a gun of the top step and two pets.</summary>
    public GameDriver Veteran(int serial)
    {
        var game = NewGame();
        game.SkipLogoAndTutorial();
        game.ReachPass(serial);
        var weapons = game.Data.GetWeaponMgr();
        weapons.SetMaxEquipPetCount(s_pets.Length);
        foreach (string weapon in s_pets.Append(Gun))
        {
            weapons.SetWeaponOpenState(weapon, WeaponStateConstVal.EXIST);
            weapons.SetWeaponLevel(weapon, 1);
        }

        weapons.SetWeaponStep(Gun, (int)WeaponMgr.WeaponQuality.Colours);
        weapons.SetCurMainWeapon(Gun);
        Array.ForEach(s_pets, pet => weapons.EquipPet(pet));
        game.EnterQuietHub();
        return game;
    }

    public static void Frame(GameDriver game)
    {
        game.Step();
        game.Show();
    }
}
