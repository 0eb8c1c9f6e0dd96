namespace Grimlet.Game;

/// <summary>One offer of the gem market: a gem, the pieces left and the price of one in gem chips.</summary>
public sealed class GemBuyDTO
{
    public int id;
    public int state = GemBuyStateConstVal.CAM_BUY;
    public int num;
    public int price;
}

/// <summary>The states of a <see cref="GemBuyDTO"/>.</summary>
public static class GemBuyStateConstVal
{
    public const int CAM_BUY = 0;
    public const int BOUGHT = 1;
    public const int OVER_TIME = 2;
}
