namespace Grimlet.Game;

/// <summary>The slot machines' prize-level weights by spins made.</summary>
public sealed class RobotLottery_count : Table<int, RobotLottery_countItem>;

/// <summary>The weights of machines one and two up to a spin count.</summary>
public sealed class RobotLottery_countItem : TableRecord
{
    public int count { get; init; }
    public int firstPrize1 { get; init; }
    public int secondPrize1 { get; init; }
    public int thirdPrize1 { get; init; }
    public int firstPrize2 { get; init; }
    public int secondPrize2 { get; init; }
    public int thirdPrize2 { get; init; }
}
