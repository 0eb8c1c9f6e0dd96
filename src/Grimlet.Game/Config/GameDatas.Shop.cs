using System.Globalization;

namespace Grimlet.Game;

public sealed partial class GameDatas
{
    public const int m_ADBox = 20;
    public const int m_VEXBox = 21;
    public const int m_VEXTenBox = 22;
    public const int m_ChristmasBox = 23;

    private const int DropIdsPerBoxKind = 10000;

    /// <summary>The shop's entries by section.</summary>
    public Dictionary<int, List<ShopItem>> ShopTypeMapData { get; private set; } = [];

    /// <summary>The drop ids of each kind of box.</summary>
    public Dictionary<int, List<int>> BoxDropTypeMap { get; } = new()
    {
        [m_ADBox] = [],
        [m_VEXBox] = [],
        [m_VEXTenBox] = [],
        [m_ChristmasBox] = [],
    };

    /// <summary>For each drop of a box: the item id, then the least and the greatest amount for each grade.</summary>
    public Dictionary<int, List<int>> BoxDropRandomMap { get; } = [];

    /// <summary>Machine one's five pairs of reward id and weight, by prize level.</summary>
    public Dictionary<int, List<int[]>> RobotLotteryPrizeLvItem_One { get; } = [];

    /// <summary>Machine two's five pairs of reward id and weight, by prize level.</summary>
    public Dictionary<int, List<int[]>> RobotLotteryPrizeLvItem_Two { get; } = [];

    private void IndexShops()
    {
        ShopTypeMapData = Group(ShopConfig.items, entry => entry.type);
        foreach (var drop in DropData.items)
        {
            if (BoxDropTypeMap.TryGetValue(drop.id / DropIdsPerBoxKind, out var dropsOfBox))
            {
                dropsOfBox.Add(drop.id);
                BoxDropRandomMap[drop.id] = [.. drop.prop.Select(text => int.Parse(text, CultureInfo.InvariantCulture))];
            }
        }

        foreach (var prize in RobotLottery_prizeLv.items)
        {
            var machine = prize.lotteryType == 1 ? RobotLotteryPrizeLvItem_One : RobotLotteryPrizeLvItem_Two;
            machine.TryAdd(prize.prizeLv, [prize.reward1, prize.reward2, prize.reward3, prize.reward4, prize.reward5]);
        }
    }
}
