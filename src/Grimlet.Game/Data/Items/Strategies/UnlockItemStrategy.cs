namespace Grimlet.Game;

/// <summary>An item that is unlocked once and never taken away.</summary>
public abstract class UnlockItemStrategy(WeaponMgr weapons) : BaseItemStrategy
{
    public override double GetItem(int itemId) => Tables.ItemData.Get(itemId) is { } item && weapons.GetWeaponOpenState(item) ? 1 : 0;

    public override bool AddItem(ItemDTO itemDTO)
    {
        // A grant that the factory capped to nothing counts as done; a real second copy does not.
        if (Tables.ItemData.Get(itemDTO.itemId) is not { } item || weapons.GetWeaponOpenState(item))
            return itemDTO.num == 0;

        weapons.Unlock(item);
        return true;
    }

    public override bool ReduceItem(ItemDTO itemDTO) => false;
}

/// <summary>Main guns.</summary>
public sealed class WeaponItemStrategy(WeaponMgr weapons) : UnlockItemStrategy(weapons);

/// <summary>Second weapons.</summary>
public sealed class SubWeaponItemStrategy(WeaponMgr weapons) : UnlockItemStrategy(weapons);

/// <summary>Pets.</summary>
public sealed class PetItemStrategy(WeaponMgr weapons) : UnlockItemStrategy(weapons);
