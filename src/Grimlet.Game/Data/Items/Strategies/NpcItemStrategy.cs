/*
 * Counts survivors in npcMap and reports new arrivals to NpcMgr from Add, before the inherited
 * AddItem saves and announces the count.
 */
namespace Grimlet.Game;

/// <summary>Survivors. The story's named ones join the camp only once.</summary>
public sealed class NpcItemStrategy : CountedItemStrategy
{
    private readonly NpcMgr m_Survivors;

    public NpcItemStrategy(NpcMgr survivors)
        : base(survivors, () => survivors.GetData().npcMap) => m_Survivors = survivors;

    protected override void Add(ItemDTO held, double amount)
    {
        held.num += amount;
        string name = Inventory.GetConfig(held.itemId).name;
        // Only a row with notFresh set to 1 limits the count: one held plus one granted makes 2,
        // cut back to 1. A name without a row has no limit here.
        if (Tables.CampNpcConfig.Get(name) is { notFresh: 1 })
            held.num = Math.Min(held.num, 1);
        m_Survivors.AddNewNpcCount(amount);
    }
}
