namespace Grimlet.Game;

/// <summary>The sections of the shop, as in <see cref="ShopItem.type"/>.</summary>
public static class ChargeShowTypeConstVal
{
    public const int DIAMOND = 1;
    public const int GOLD = 2;
    public const int EXP = 3;
    public const int VEX = 4;
}
