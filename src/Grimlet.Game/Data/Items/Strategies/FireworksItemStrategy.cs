/*
 * Adds to the count on MiscMgr after cutting off the amount's fraction, so a grant of 2.9 adds 2.
 */
namespace Grimlet.Game;

/// <summary>The camp's fireworks, in whole units.</summary>
public sealed class FireworksItemStrategy(MiscMgr misc) : BaseItemStrategy
{
    public override double GetItem(int itemId) => misc.Fireworks;

    public override bool AddItem(ItemDTO itemDTO)
    {
        misc.Fireworks += (int)itemDTO.num;
        return true;
    }
}
