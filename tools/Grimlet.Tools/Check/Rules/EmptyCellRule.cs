namespace Grimlet.Tools;

/// <summary>
/// A row fills every column that its file names, since a forgotten price would read as 0; and lists that belong together are equally long.
/// </summary>
public sealed class EmptyCellRule : ICheckRule
{
    /// <summary>The files that are written from formulas, which a table may end before it reaches their last column.</summary>
    private const string Generated = "/balance.csv";

    /// <summary>The columns in which an empty cell has a meaning of its own.</summary>
    private static readonly Dictionary<Type, string> s_optional = new()
    {
        [typeof(Activity)] = "QuestType PurchaseKey ParamInt ParamStr ParamStr1",
        [typeof(CampTasks)] = "fallHeart startCondition startDialogue endDialogue",
        [typeof(DiamondOffer)] = "diamondOfferPack diamondOfferContentBG diamondOfferShow",
        [typeof(Drop)] = "rate",
        [typeof(EvilOriginChallenge)] = "bttleCamera",
        [typeof(GeneralConfig)] = "content contents",
        [typeof(Item)] = "supercondition replacement skillDec image_grow image_icon image_time propEffect",
        [typeof(Lottery_data)] = "lotteryPurchase",
        [typeof(NewbieGuide)] = "condition param panel",
        [typeof(Pass)] = "waveID chipParam sourceParam limitView enableVIT",
        [typeof(PassBranch)] = "mustGetPropId",
        [typeof(Game.Scene)] = "missionWaveID missionWaveRate",
        [typeof(Shop)] = "bgLight",
        [typeof(Game.Data.Wave)] = "nodeID delayTime InCamDelay warning BornMode SpeedParam HpParam",
    };

    /// <summary>A list, and those that hold one entry for each of its own.</summary>
    private static readonly (Type Table, string List, string Others)[] s_together =
    [
        (typeof(Pass), "dropID", "dropRate"),
        (typeof(Game.Scene), "missionWaveID", "missionWaveRate"),
        (typeof(WeaponCoreTotalGrade), "gradeRequire", "gradeParam"),
        (typeof(Dialogue), "dialogues", "person1 person2 speakPerson"),
        (typeof(FallBox_data), "campRandWeight", "campSourceTimes"),
    ];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        foreach (var type in TableCatalog.TableTypes)
            report.Try(() => CheckEmptyCells(tables.Get(type), report));
        foreach (var (table, list, others) in s_together)
        {
            foreach (var row in tables.Get(table).Records)
            {
                foreach (string other in others.Split(' ').Where(other => Length(row, other) != Length(row, list)))
                {
                    report.Add(
                        row.Source, $"{other} has {Length(row, other)} entries, but {list} has {Length(row, list)}: write one for each");
                }
            }
        }

        foreach (var drop in tables.Get<Drop>().items.Where(drop => !ChestsRule.IsChest(drop)))
            CheckRates(drop, report);
    }

    private static void CheckEmptyCells(Table table, ContentReport report)
    {
        string[] optional = s_optional.GetValueOrDefault(table.GetType())?.Split(' ') ?? [];
        foreach (var row in table.Records.Where(row => !row.Source.File.EndsWith(Generated, StringComparison.Ordinal)))
        {
            foreach (string column in row.EmptyColumns.Except(optional))
                report.Add(row.Source, $"{column} is empty: fill it in; a number that is really none is 0");
        }
    }

    /// <summary>A drop of chips is one template, and then a count for each rate.</summary>
    private static void CheckRates(DropItem drop, ContentReport report)
    {
        bool hasCounts = drop.prop is [var template, var count, ..] && !int.TryParse(template, out _) && int.TryParse(count, out _);
        int things = hasCounts ? drop.prop.Length - 1 : drop.prop.Length;
        if (drop.rate.Length != things)
            report.Add(drop.Source, $"rate has {drop.rate.Length} entries, but prop has {things} to draw from: write one for each");
    }

    private static int Length(TableRecord row, string column) => row.Column<Array>(column)!.Length;
}
