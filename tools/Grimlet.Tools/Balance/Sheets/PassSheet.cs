using static Grimlet.Tools.Economy;

namespace Grimlet.Tools;

/// <summary>The health, gold, experience and chip columns of both lines, and the damage of their turrets, traps and vehicles.</summary>
public sealed class PassSheet : IBalanceSheet
{
    private const int HardKeyBase = 5000;
    private const int EvilOriginKeyBase = 70000;
    private const int EvilOriginFallbackKey = 71000;

    /// <summary>
    /// The gun level with which a player comes to the evil origin when that opens. The monsters there go by his gun when the round began, which
    /// may have been his very first.
    /// </summary>
    private const int FirstEvilOriginLevel = 30;

    /// <summary>A turret or trap deals this share of a par player's damage.</summary>
    private const double SupportShare = 0.5;

    private const double GuardPassesPerHour = 0.5;

    /// <summary>They deal as much as the gun that their driver puts away.</summary>
    private static readonly string[] s_vehicles = [GameConstVal.WCarrier, GameConstVal.WTank_carrier, GameConstVal.WTank_turret];

    /// <summary>The chip that a gun of this level needs for its next step.</summary>
    public static int WantedChip(double level) => Steps[Math.Min(StepOf(level) + 1, Steps.Length - 1)].Chip;

    public IEnumerable<TableFile> Build(ContentLibrary content)
    {
        var tables = content.Catalog<TableCatalog>();
        var passes = tables.Get<Pass>();
        foreach (string path in content.Files("tables/Pass", ".csv"))
            yield return new TableFile(path, content.ReadText(path)).WithCells(id => Curves(passes[id]));

        yield return TableFile.PerLevel<EvilOriginHpParam_data>(
            TopGunLevel, level => new Row { ["weaponLevel"] = level, ["hpParam"] = Tidy(Firepower(EvilOriginLevel(level))) });
        yield return TableFile.Of<GunsPass_data>(
            SupportKeys(passes).Select(entry => SupportRow(entry.Key, entry.Level, tables.Get<Item>())));
    }

    private static int EvilOriginLevel(int gunLevel) => Math.Max(FirstEvilOriginLevel, gunLevel);

    private static double? AsNormalPass(PassItem pass) => pass.passType switch
    {
        PassTypeConstVal.Normal => pass.id % PassMgr.LineSize,
        PassTypeConstVal.Hard => HardPassAsNormal(pass.id % PassMgr.LineSize),
        _ => null,
    };

    private static Row? Curves(PassItem row)
    {
        if (AsNormalPass(row) is not { } pass)
            return null;

        double level = ParLevel(pass);
        double health = Tidy(MonsterHealth(pass) * (row.passType == PassTypeConstVal.Hard ? HardLineHealth : 1));
        int earlierChip = Steps[Math.Clamp(StepOf(level), 1, Steps.Length - 2)].Chip;
        return new Row
        {
            ["hpParam"] = health,
            ["hpParam1"] = Tidy(health * HordeToughness(pass)),
            ["hpParam2"] = health,
            ["totalGold"] = Whole(PassGold(level)),
            ["levelEXP"] = Math.Round(row.passType == PassTypeConstVal.Hard ? HardPassExperience(row.id % PassMgr.LineSize) : PassExperience(pass)),
            ["coinEfficiency"] = Whole(GuardPassesPerHour * PassGold(level)),
            ["stepUpFallParam"] = new[] { WantedChip(level), 6500, earlierChip, 3501 },
            ["stepUpFallTimes"] = pass < 3 ? 0 : 2 + (int)pass / 20,
        };
    }

    private static IEnumerable<(int Key, double Level)> SupportKeys(Pass passes)
    {
        foreach (var pass in passes.items)
        {
            if (AsNormalPass(pass) is { } asNormal)
                yield return (pass.id % PassMgr.LineSize + (pass.passType == PassTypeConstVal.Hard ? HardKeyBase : 0), ParLevel(asNormal));
        }

        for (int level = 1; level <= TopGunLevel; level++)
            yield return (EvilOriginKeyBase + level, EvilOriginLevel(level));
        yield return (EvilOriginFallbackKey, TopGunLevel);
    }

    private static Row SupportRow(int key, double level, Item items)
    {
        var row = new Row { ["pass"] = key };
        foreach ((string column, var item) in GunSheet.ItemColumns<GunsPass_dataItem>(items))
        {
            double share = s_vehicles.Contains(column) ? 1 : SupportShare;
            row[column] = Tidy(HitDamage(item, share * BaseDamagePerSecond * Firepower(level)));
        }
        return row;
    }
}
