namespace Grimlet.Tools;

/// <summary>The catalogue rows of every gem and random gem, and the draws of the latter.</summary>
public sealed class GemSheet : IBalanceSheet
{
    private const int TopLevel = 12;
    private const int GemIdBase = 900000;
    private const int RandomGemIdBase = 910000;
    private const int DrawIdBase = 250000;
    private const int TipNames = 105000;
    private const int TipDescriptions = 105100;
    private const int TipSummaries = 124221;

    /// <summary>The numbers of each kind at a level, in the order of the kinds.</summary>
    private static readonly Func<int, double[]>[] s_effects =
    [
        level => [1, 87 + level], // more bullets, and the damage of all
        level => [2, 98 + 2 * level], // more directions, and the damage of all
        level => [1.5 + 0.4 * level], // attack
        level => [1 + 0.4 * level], // fire rate
        level => [3 + level], // move speed
        level => [2 + 3 * level / 2], // dodge: only whole percents count
        level => [level], // critical chance
        level => [5 + 2 * level], // critical damage
        Turret, Turret, Turret, Turret,
        level => [10 + 6 * level], // pickup duration
        level => [0.3 * level], // instant kill
        level => [0.05 + 0.02 * level], // freeze on a critical hit: a frame more with each level
        level => [2, 8 + 2 * level], // slow: seconds, percent
        level => [15 + 10 * level], // burning time
        level => [10 + 8 * level], // burning damage
        level => [2 + level], // damage to bosses
    ];

    /// <summary>
    /// The first two kinds can double a gun's damage. Any less, and they would weaken the guns that fire many bullets already; so they are
    /// hard to find instead.
    /// </summary>
    private static readonly int[] s_treasures = [1, 2];

    private static IEnumerable<int> Kinds => Enumerable.Range(1, s_effects.Length);

    private static IEnumerable<int> Levels => Enumerable.Range(1, TopLevel);

    public IEnumerable<TableFile> Build(ContentLibrary content)
    {
        var tips = content.Catalog<TableCatalog>().Get<Tips>();
        var gems = Kinds.SelectMany(kind => Levels.Select(level => GemRow(kind, level, tips)));
        return
        [
            TableFile.Of<Item>(gems.Concat(Levels.Select(level => RandomGemRow(level, tips))), "gems"),
            TableFile.Of<Drop>(Levels.Select(DrawRow), "random-gems"),
        ];
    }

    /// <summary>Seconds between drops, and seconds that each turret stays.</summary>
    private static double[] Turret(int level) => [46 - level, 4 + 0.4 * level];

    private static int GemId(int kind, int level) => GemIdBase + kind * 100 + level;

    private static int QualityOf(int level) => (level - 1) / 2;

    private static Row GemRow(int kind, int level, Tips tips)
    {
        var row = CatalogueRow(GemId(kind, level), kind, level, tips);
        row["itemParam"] = s_effects[kind - 1](level);
        row["skillDec"] = TipSummaries + kind - 1;
        row["image_icon"] = $"UI/Icon/Gem/gem{kind}";
        row["image_grow"] = $"UI/Icon/Gem/bg{QualityOf(level)}";
        return row;
    }

    private static Row RandomGemRow(int level, Tips tips)
    {
        var row = CatalogueRow(RandomGemIdBase + level, kind: 0, level, tips);
        row["itemParam"] = DrawIdBase + level;
        row["image_icon"] = row["image_grow"] = "UI/Icon/Gem/random";
        return row;
    }

    private static Row CatalogueRow(int id, int kind, int level, Tips tips) => new()
    {
        ["id"] = id,
        ["name"] = $"gem{kind}_{level}",
        ["showtype"] = ItemTypeConstVal.RANDOM_GEM + kind,
        ["gamename"] = tips[TipNames + kind].txtcontent,
        ["sourceLanguage"] = TipNames + kind,
        ["detailTip"] = TipDescriptions + kind,
        ["maxnum"] = -1,
        ["showorder"] = level,
        ["lvParam"] = level,
        ["qualevel"] = QualityOf(level),
    };

    private static Row DrawRow(int level) => new()
    {
        ["id"] = DrawIdBase + level,
        ["prop"] = Kinds.Select(kind => GemId(kind, level)),
        ["rate"] = Kinds.Select(kind => s_treasures.Contains(kind) ? 1 : 1000),
    };
}
