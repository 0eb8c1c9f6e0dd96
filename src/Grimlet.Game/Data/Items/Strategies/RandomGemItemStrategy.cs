namespace Grimlet.Game;

/// <summary>Random gems, each drawn on receipt and so never held.</summary>
public sealed class RandomGemItemStrategy(MiscMgr misc) : BasePackageItemStrategy(misc)
{
    /// <summary>More than any reward holds. Only a damaged save grants more, and drawing those would take forever.</summary>
    private const int MostDraws = 1000;

    public override double GetItem(int itemId) => 0;

    public override bool ReduceItem(ItemDTO itemDTO) => false;

    protected override void Open(ItemDTO received)
    {
        for (int drawn = 0; drawn < Math.Min(received.num, MostDraws); drawn++)
            Misc.OpenRamdomGem(received.itemId, received.type);
    }
}
