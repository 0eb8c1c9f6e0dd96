namespace Grimlet.Game;

/// <summary>Items counted in a map of a save record, by id. The map is fetched each time because the record can be replaced.</summary>
public abstract class CountedItemStrategy(IDataMgr owner, Func<IDictionary<string, ItemDTO>> counts) : BaseItemStrategy
{
    public override double GetItem(int itemId) => counts().TryGetValue(SaveKey.Of(itemId), out var held) ? held.num : 0;

    public override bool AddItem(ItemDTO itemDTO)
    {
        var held = counts().GetOrAdd(itemDTO.itemId, id => new ItemDTO(id, 0, 0));
        Add(held, itemDTO.num);
        owner.SaveData();
        Announce(held);
        return true;
    }

    protected virtual void Add(ItemDTO held, double amount) => held.num += amount;

    protected virtual void Announce(ItemDTO held) => Events.Broadcast(MsgIds.UIFresh);
}

/// <summary>Chips and step-up materials.</summary>
public sealed class ChipItemStrategy(WeaponMgr mgr) : CountedItemStrategy(mgr, () => mgr.GetData().chipMap);

/// <summary>Camp resources, photos and badges.</summary>
public sealed class NpcAwardItemStrategy(NpcMgr mgr) : CountedItemStrategy(mgr, () => mgr.GetData().npcAwardMap);

/// <summary>Weapon cores and their stones.</summary>
public sealed class WeaponCoreItemStrategy(WeaponCoreMgr mgr) : CountedItemStrategy(mgr, () => mgr.GetData().m_ItemDTOs);

/// <summary>The slot machine's tickets and chips.</summary>
public sealed class RobotCoreItemStrategy(RobotLotteryMgr mgr) : CountedItemStrategy(mgr, () => mgr.GetData().m_ItemDTOs);
