using System.Globalization;
using System.Reflection;

namespace Grimlet.Tools;

/// <summary>
/// A number that stands for a kind, alone or at the head of a list, is one that the code knows. A row of any other kind would be passed
/// over in silence.
/// </summary>
public sealed class KindsInTablesRule : ICheckRule
{
    private static readonly (Type Table, string Column, Type Kinds)[] s_kinds =
    [
        (typeof(FightBuff), "BuffType", typeof(BuffType)),
        (typeof(Game.Data.HD_SevenDaysReward), "condition", typeof(SevenDaysRewardQuestType)),
        (typeof(Item), "showtype", typeof(ItemTypeConstVal)),
        (typeof(Game.Data.Monster), "type", typeof(Game.Monster.MonsterType)),
        (typeof(Pass), "passType", typeof(PassTypeConstVal)),
        (typeof(Shop), "type", typeof(ChargeShowTypeConstVal)),
        (typeof(Shop_gaming_data), "SkillType", typeof(ShopSkill)),
    ];

    public void Check(ContentLibrary content, ContentReport report)
    {
        foreach (var (table, column, kinds) in s_kinds)
        {
            var known = NumbersOf(kinds);
            foreach (var row in content.Catalog<TableCatalog>().Get(table).Records)
            {
                object? cell = row.Column<object>(column);
                int kind = Convert.ToInt32(cell is Array list ? list.GetValue(0) : cell, CultureInfo.InvariantCulture);
                if (!known.Contains(kind))
                    report.Add(row.Source, $"{column} is {kind}, which {kinds.Name} does not have: use one of its numbers");
            }
        }
    }

    /// <summary>The numbers of an enumeration, or of a class of constants.</summary>
    private static HashSet<int> NumbersOf(Type kinds) =>
    [
        .. kinds.GetFields(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static)
            .Where(field => field.IsLiteral && (kinds.IsEnum || field.FieldType == typeof(int)))
            .Select(field => Convert.ToInt32(field.GetRawConstantValue(), CultureInfo.InvariantCulture)),
    ];
}
