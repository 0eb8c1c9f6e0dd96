/*
 * Passes a new experience total to ResetLevel, for grants and payments alike.
 */
namespace Grimlet.Game;

/// <summary>Experience, which stops at the top level's requirement.</summary>
public sealed class ExpItemStrategy(BaseAttrMgr attributes) : BaseItemStrategy
{
    public override double GetItem(int itemId) => attributes.GetExp();

    public override bool AddItem(ItemDTO itemDTO)
    {
        // If the last row requires 1000, then 950 held plus 100 gives 1000, and the other 50 are
        // dropped.
        attributes.ResetLevel(Math.Min(attributes.GetExp() + itemDTO.num, Tables.HeroDataConfig.items[^1].expRequire));
        return true;
    }
}
