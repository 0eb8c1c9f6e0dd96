/*
 * Reads and writes one balance through the get and set delegates that each currency binds to its
 * own pair of BaseAttrMgr methods, so the item id plays no part. Payments use the inherited
 * ReduceItem, which checks the balance, negates the amount and calls AddItem.
 */
namespace Grimlet.Game;

/// <summary>An uncapped amount among the player's attributes, announced by its own event.</summary>
public abstract class CurrencyItemStrategy(BaseAttrMgr attributes, Func<double> get, Action<double> set, MsgId<double> changedEvent)
    : BaseItemStrategy
{
    public override double GetItem(int itemId) => get();

    public override bool AddItem(ItemDTO itemDTO)
    {
        // With 100 held, a payment of 30 arrives as -30 and gives 70, which is stored and saved
        // before listeners receive it.
        double amount = get() + itemDTO.num;
        set(amount);
        attributes.SaveData();
        Events.Broadcast(changedEvent, amount);
        return true;
    }
}

/// <summary>Gold.</summary>
public sealed class GoldItemStrategy(BaseAttrMgr mgr) : CurrencyItemStrategy(mgr, mgr.GetGold, mgr.SetGold, MsgIds.GoldChanged);

/// <summary>Diamonds.</summary>
public sealed class DiamondItemStrategy(BaseAttrMgr mgr) : CurrencyItemStrategy(mgr, mgr.GetDiamond, mgr.SetDiamond, MsgIds.DiamondChanged);

/// <summary>Hearts, the camp's currency.</summary>
public sealed class HeartItemStrategy(BaseAttrMgr mgr) : CurrencyItemStrategy(mgr, mgr.GetHeart, mgr.SetHeart, MsgIds.RedHeardChanged);

/// <summary>The premium currency.</summary>
public sealed class VEXItemStrategy(BaseAttrMgr mgr) : CurrencyItemStrategy(mgr, mgr.GetVEX, mgr.SetVEX, MsgIds.VEXChanged);
