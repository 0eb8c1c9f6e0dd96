namespace Grimlet.Game;

/// <summary>Hero skins, each held once or not at all.</summary>
public sealed class SkinItemStrategy(MiscMgr misc) : CountedItemStrategy(misc, () => misc.GetData().skinMap)
{
    protected override void Add(ItemDTO held, double amount) => held.num = held.num + amount > 0 ? 1 : 0;

    protected override void Announce(ItemDTO held)
    {
    }
}
