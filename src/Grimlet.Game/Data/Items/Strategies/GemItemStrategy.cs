/*
 * Leaves counting and adding to GemMgr; a payment reaches AddGem as the same record with its
 * amount negated.
 */
namespace Grimlet.Game;

/// <summary>Loose gems of every kind.</summary>
public sealed class GemItemStrategy(GemMgr gems) : BaseItemStrategy
{
    public override double GetItem(int itemId) => gems.GetGemCount(itemId);

    public override bool AddItem(ItemDTO itemDTO)
    {
        gems.AddGem(itemDTO);
        return true;
    }
}
