namespace Grimlet.Game;

/// <summary>The monsters that split when they die, so that a wave knows beforehand how many kills and coins it holds.</summary>
public static class FissionCfg
{
    private static readonly IReadOnlyDictionary<int, Family> s_families = new Dictionary<int, Family>
    {
        [20071] = new(121, [(2009, 81)]),
        [20072] = new(40, [(2009, 27)]),
        [2007] = new(13, [(2009, 9)]),
        [2008] = new(4, [(2009, 3)]),
        [2017] = new(7, [(2017, 1)]),
        [20171] = new(4, [(20172, 3)]),
        [2024] = new(6, [(2024, 1)]),
        [20241] = new(40, [(20242, 3), (20243, 9), (2024, 27)]),
        [20242] = new(13, [(20243, 3), (2024, 9)]),
        [20243] = new(4, [(2024, 3)]),
        [22017] = new(13, [(20171, 3), (20172, 9)]),
        [22024] = new(40, [(20242, 3), (20243, 9), (2024, 27)]),
    };

    /// <summary>The monster itself and all its descendants.</summary>
    public static int CountOf(MonsterItem monster) => s_families.GetValueOrDefault(monster.tag)?.Total ?? 1;

    public static int GoldOf(MonsterItem monster) =>
        s_families.GetValueOrDefault(monster.tag)?.Payers
            .Sum(payer => payer.Count * (Tables.MosterData.Get(payer.Kind)?.dropCoinCount ?? 0))
        ?? monster.dropCoinCount;

    private sealed record Family(int Total, (int Kind, int Count)[] Payers);
}
