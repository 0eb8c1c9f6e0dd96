namespace Grimlet.Game;

/// <summary>Coupons, tickets and other counted odds and ends.</summary>
public sealed class MiscItemStrategy(MiscMgr misc) : CountedItemStrategy(misc, () => misc.GetData().itemMap)
{
    protected override void Announce(ItemDTO held)
    {
        base.Announce(held);
        if (held.itemId == SpecialItemIdConstVal.GEM_CHIP)
            Events.Broadcast(MsgIds.GemChipChanged, held.num);
    }
}
