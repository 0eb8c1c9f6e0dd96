namespace Grimlet.Game;

/// <summary>Items counted in the package map. A member says what happens when one is received.</summary>
public abstract class BasePackageItemStrategy(MiscMgr misc) : BaseItemStrategy
{
    protected MiscMgr Misc => misc;

    public override double GetItem(int itemId) => misc.GetPackage(itemId);

    public override bool AddItem(ItemDTO itemDTO)
    {
        Count(itemDTO.itemId, itemDTO.num);
        Open(itemDTO);
        Events.Broadcast(MsgIds.UIFresh);
        return true;
    }

    public override bool ReduceItem(ItemDTO itemDTO)
    {
        if (!CanReduce(itemDTO))
            return false;

        Count(itemDTO.itemId, -itemDTO.num);
        return true;
    }

    protected virtual void Open(ItemDTO received)
    {
    }

    private void Count(int itemId, double amount)
    {
        misc.GetData().packageMap[SaveKey.Of(itemId)] = misc.GetPackage(itemId) + amount;
        misc.SaveData();
    }
}

/// <summary>Packages that wait to be opened on their own screen.</summary>
public sealed class RandomPackageItemStrategy(MiscMgr misc) : BasePackageItemStrategy(misc);
