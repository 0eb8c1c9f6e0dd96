namespace Grimlet.Game;

/// <summary>Random gems, each drawn on receipt and so never held.</summary>
public sealed class RandomGemItemStrategy(MiscMgr misc) : BasePackageItemStrategy(misc)
{
    public override double GetItem(int itemId) => 0;

    public override bool ReduceItem(ItemDTO itemDTO) => false;

    protected override void Open(ItemDTO received)
    {
        for (int drawn = 0; drawn < received.num; drawn++)
            Misc.OpenRamdomGem(received.itemId, received.type);
    }
}
