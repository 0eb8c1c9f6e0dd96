namespace Grimlet.Game;

/// <summary>The currencies that lie on maps, by item id. Each one's text is its item's name.</summary>
public enum BasePropType
{
    energy = SpecialItemIdConstVal.ENERGY,
    VEX = SpecialItemIdConstVal.VEX,
}
