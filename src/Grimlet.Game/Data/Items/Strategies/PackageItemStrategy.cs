namespace Grimlet.Game;

/// <summary>Packages that open the moment they are granted.</summary>
public sealed class PackageItemStrategy(MiscMgr misc) : BasePackageItemStrategy(misc)
{
    protected override void Open(ItemDTO received)
    {
        if (Inventory.PackageContents(received.itemId, received.num, received.type) is not { } contents)
        {
            Log.Error(Inventory.GetConfig(received.itemId).gamename + " not in GeneralConfig");
            return;
        }

        // A package that was capped to nothing must not unlock the weapons in it.
        if (received.num <= 0)
            return;

        List<ItemItem> lockedWeapons =
        [
            .. contents.Select(content => Inventory.GetConfig(content.itemId))
                .Where(item => ItemTypeConstVal.isWeapon(item.showtype) && !Weapons.IsOwned(item.name)),
        ];
        Inventory.AddItem(contents);
        foreach (var weapon in lockedWeapons)
            Weapons.SetWeaponOpenState(weapon.name, WeaponStateConstVal.NEW);
    }
}
