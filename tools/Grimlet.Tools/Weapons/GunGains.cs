using System.Text.RegularExpressions;

namespace Grimlet.Tools;

/// <summary>
/// Measures what each further step and each gem does to a main gun's damage against one monster. Nothing that a player works for may make
/// his gun weaker, and no skill may read as it did a step before.
/// </summary>
public static partial class GunGains
{
    private const float Seconds = 10f;
    private const double Unkillable = 1e6;
    private const double Noise = 0.97;
    private const int GemStep = 4;

    /// <summary>The gems that change every shot, at their first level. No other kind has a price, so none of those can be a loss.</summary>
    private static readonly int[] s_gems = [900101, 900201, 900301, 900401];

    /// <summary>Prints a row for each gun; false when something is a loss or a blank.</summary>
    public static bool Report(string[] wanted)
    {
        var faults = new List<string>();
        Console.WriteLine($"{"damage times",-22}{string.Concat(Enumerable.Range(1, MainGun.TopStep).Select(step => $"{"step " + step,8}"))}"
            + string.Concat(s_gems.Select(gem => $"{"gem " + gem % 10000 / 100,8}")));
        var guns = FiringRange.Weapons(ContentLibrary.Shipped).Where(item => item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON);
        foreach (var gun in guns.Where(gun => wanted.Length == 0 || wanted.Contains(gun.name)))
            Console.WriteLine($"{gun.name,-22}{Row(gun, faults)}");

        faults.ForEach(Console.Error.WriteLine);
        return faults.Count == 0;
    }

    private static string Row(ItemItem gun, List<string> faults)
    {
        using var game = new GameDriver();
        game.SkipLogoAndTutorial();
        var row = new System.Text.StringBuilder();
        double[] steps = [.. Enumerable.Range(0, MainGun.TopStep + 1).Select(step => step < gun.qualevel ? 0 : Damage(game, gun, step))];
        for (int step = 1; step < steps.Length; step++)
        {
            double gain = steps[step] / steps[step - 1];
            row.Append(step > gun.qualevel ? $"{gain,8:0.00}" : $"{"",8}");
            if (step > gun.qualevel && gain < Noise)
                faults.Add($"{gun.gamename} loses by step {step}: x{gain:0.00}");
            double attack = Gun.GetQualityIncrease(step) / Gun.GetQualityIncrease(step - 1);
            if (step > gun.qualevel && step < MainGun.TopStep && gain * Noise < attack
                && SkillText(game, gun, step) == SkillText(game, gun, step - 1))
            {
                faults.Add($"{gun.gamename} gets nothing new with step {step}: {SkillText(game, gun, step)}");
            }
        }

        if (SkillText(game, gun, Math.Max(1, gun.qualevel)) is var first && Blank().IsMatch(first))
            faults.Add($"{gun.gamename}'s first skill reads as none: {first}");

        double plain = Damage(game, gun, GemStep);
        foreach (int gem in s_gems)
        {
            double gain = Damage(game, gun, GemStep, gem) / plain;
            row.Append($"{gain,8:0.00}");
            if (gain < Noise)
                faults.Add($"{gun.gamename} loses by {game.Tables.ItemData[gem].gamename}: x{gain:0.00}");
        }

        return row.ToString();
    }

    private static double Damage(GameDriver game, ItemItem gun, int step, int gem = 0)
    {
        var weapons = game.Data.GetWeaponMgr();
        weapons.UnInlaidWpn(0, gun.name);
        if (gem > 0)
        {
            game.Grant(gem, 1);
            weapons.InlaidWpnGem(0, gun.name, gem);
        }

        _ = new FiringRange(game, gun.name, step, Unkillable);
        game.SpawnDummy(0f, 5f);
        game.Run(Seconds);
        return game.DamageDealt;
    }

    private static string SkillText(GameDriver game, ItemItem gun, int step) =>
        WeaponSkillConfig.GetNormalSkillStrShowVal(game.Tables.TipsData[gun.skillDec1].txtcontent, gun.name, step);

    /// <summary>A size of 100% and a bonus of nothing.</summary>
    [GeneratedRegex(@"\b(100% of its size|0%|0 s)")]
    private static partial Regex Blank();
}
