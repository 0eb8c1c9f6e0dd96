namespace Grimlet.Game;

/// <summary>The rescue team, which is on call or not.</summary>
public sealed class RescueItemStrategy(MiscMgr misc) : BaseItemStrategy
{
    public override double GetItem(int itemId) => misc.Rescue;

    public override bool AddItem(ItemDTO itemDTO)
    {
        misc.Rescue = Math.Min(misc.Rescue + (int)itemDTO.num, 1);
        return true;
    }
}
