/*
 * Holds a list of references between tables and checks each of them in a Try of its own. For one
 * reference, the private Check gathers the keys of the target table, reads the named columns of
 * each source row as lists, takes the ids out of them and reports those without a row. Keys and
 * ItemPairs build the references; Stride and Above say which numbers in a cell are ids.
 */
using System.Globalization;

namespace Grimlet.Tools;

/// <summary>A column that holds keys of another table names only rows that exist. Zero and negative numbers stand for none.</summary>
public sealed class TableReferenceRule : ICheckRule
{
    /// <summary>In a survivor's words, the numbers up to this one are faces and not tips.</summary>
    private const int LastFace = 1000;

    /// <summary>
    /// A new column with keys of another table is covered only once it is entered here. One table
    /// may have several entries for the same target, as CampNpc does, because Above holds for a
    /// whole entry.
    /// </summary>
    private static readonly Reference[] s_references =
    [
        Keys<Item, Tips>("sourceLanguage detailTip skillTitle1 skillDec1 skillTitle2 skillDec2 skillDec mixSkillDec"),
        Keys<Quest, Tips>("desc"),
        Keys<Scene, Tips>("nameTip"),
        Keys<NewbieGuide, Tips>("tips"),
        Keys<Dialogue, Tips>("dialogues"),
        Keys<PassBranch, Tips>("tipsId"),
        Keys<FightBuff, Tips>("fightBuffTips fightBuffDesc"),
        Keys<Shop_gaming_data, Tips>("skillName skillDec"),
        Keys<Skill, Tips>("name desc desc_nolearn max_desc"),
        Keys<WeaponCore, Tips>("name"),
        Keys<WeaponCore_data, Tips>("des1 des2 tipsId"),
        Keys<WeaponCoreTotalGrade, Tips>("des"),
        Keys<DiamondOffer, Tips>("diamondOfferTips"),
        Keys<Game.Data.HD_SevenDaysReward, Tips>("desc"),
        Keys<EvilOriginExtraEffect, Tips>("name effectTipId"),
        Keys<CampBadge, Tips>("title detail coindes"),
        Keys<CampBuff, Tips>("name desc desc_nolearn max_desc"),
        Keys<CampRecycle, Tips>("dec"),
        Keys<CampShop, Tips>("tips"),
        Keys<CampTasks, Tips>("title describe"),
        Keys<CampNpc, Tips>("NoTask TaskFinished"),
        Keys<CampNpc, Tips>("warmWords taletellingWords movieWords sliderWords cookWords autoWords") with { Above = LastFace },
        Keys<CampStory, Tips>("wordIds") with { Above = LastFace },

        ItemPairs<Item>("replacement"),
        ItemPairs<Quest>("award"),
        ItemPairs<Pass>("sourceParam1"),
        ItemPairs<PassBranch>("mustGetPropId"),
        ItemPairs<PassSpecial_data>("campFinishRand"),
        ItemPairs<FallBox_data>("campRandWeight campSourceTimes"),
        ItemPairs<Shop_gaming_data>("buffCost"),
        ItemPairs<GunsStepUp>("stepUpCost"),
        ItemPairs<Skill>("active_cost"),
        ItemPairs<WeaponCore_data>("cost"),
        ItemPairs<CampTasks>("reward"),
        ItemPairs<CampShop>("price"),
        ItemPairs<CampSkill>("costNum"),
        ItemPairs<CampResDrop_params>("fallGroup"),
        Keys<Shop, Item>("goodsType consumeType"),
        Keys<WeaponCore, Item>("itemId"),
        Keys<EvilOriginFakePlayerGlobal, Item>("weaponShow"),
        Keys<CampBadge, Item>("id"),
        Keys<CampRecycle, Item>("id"),
        Keys<CampShop, Item>("propId"),

        Keys<Quest, Quest>("pre_id post_id root_id"),
        Keys<NewbieGuide, NewbieGuide>("pre_id post_id root_id"),
        Keys<Pass, Game.Data.Wave>("waveID"),
        Keys<Pass, Drop>("dropID"),
        Keys<PassBranch, Pass>("passId"),
        Keys<Game.Scene, Pass>("missionWaveID"),
        Keys<EvilOriginChallenge, Pass>("challengePass overlordPass"),
        Keys<Game.Data.Wave, Game.Data.Monster>("enemyID"),
        Keys<Game.Data.Monster, Drop>("dropId"),
        Keys<Shop_gaming, Shop_gaming_data>("skillIds"),
        Keys<WeaponCore, WeaponCore_data>("WeaponCore_data"),
        Keys<WeaponCoreGroup, WeaponCore>("growCore abilityCore skillCore"),
        Keys<WeaponCoreGroup, WeaponCoreTotalGrade>("totalGrade"),
        Keys<CampStep, Dialogue>("dialogue"),
        Keys<CampStep, CampTasks>("nextTaskId"),
        Keys<CampStep, CampBadge>("brageId"),
        Keys<CampTasks, Dialogue>("startDialogue endDialogue"),
    ];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        foreach (var reference in s_references)
            report.Try(() => Check(reference, tables, report));
    }

    private static void Check(Reference reference, TableCatalog tables, ContentReport report)
    {
        // The cast means that a target table must have int keys.
        var known = tables.Get(reference.To).Records.Select(row => (int)row.Key).ToHashSet();
        foreach (var row in tables.Get(reference.From).Records)
        {
            foreach (string column in reference.Columns.Split(' '))
            {
                object cell = row.Column<object>(column)!;
                // A single value becomes a list of one, so both kinds of column take the same
                // path. An empty list yields no ids and passes.
                object[] entries = cell is Array list ? [.. list.Cast<object>()] : [cell];
                // With a stride of 2, the cell 5, 10, 7 has a remainder of 1 and is reported. Its
                // ids are still checked below.
                if (entries.Length % reference.Stride != 0)
                    report.Add(row.Source, $"{column} holds pairs of an item id and a number, but one is incomplete");

                // The first number of each group is the id: 5, 10, 7, 20 in pairs gives 5 and 7,
                // while the amounts 10 and 20 are never looked up. With a stride of 1 each entry
                // is an id.
                var ids = entries.Chunk(reference.Stride).Select(group => Convert.ToInt32(group[0], CultureInfo.InvariantCulture));
                // With the default of 0 the lookup starts at 1; with LastFace, 1000 is passed over
                // and 1001 has to be a tip.
                foreach (int id in ids.Where(id => id > reference.Above && !known.Contains(id)))
                    report.Add(row.Source, $"{column} names {id}, which is no row of the table {reference.To.Name}");
            }
        }
    }

    /// <summary>
    /// The constraints let the compiler refuse a type that is no table. The column names are plain
    /// text and are only resolved when the rule runs.
    /// </summary>
    private static Reference Keys<TFrom, TTo>(string columns) where TFrom : Table where TTo : Table =>
        new(typeof(TFrom), typeof(TTo), columns);

    /// <summary>
    /// The target is fixed to Item, since the pairs consist of an item id and a number.
    /// </summary>
    private static Reference ItemPairs<TFrom>(string columns) where TFrom : Table => Keys<TFrom, Item>(columns) with { Stride = 2 };

    /// <summary>
    /// Columns are parted by exactly one space, because the split would turn a second one into an
    /// empty column name. Stride is the size of a group that begins with an id, and Above the
    /// highest number that is not looked up.
    /// </summary>
    private sealed record Reference(Type From, Type To, string Columns, int Stride = 1, int Above = 0);
}
