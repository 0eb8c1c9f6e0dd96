namespace Grimlet.Game;

/// <summary>The list of second weapons.</summary>
public sealed class SubWeaponNode : WeaponList
{
    public override int ItemType => ItemTypeConstVal.SUB_WEAPON;

    public override void Equip(string name) => Weapons.SetCurSubWeapon(name);

    protected override void OnShown()
    {
        Reveal(Weapons.GetCurSubWeapon());
        if (NewItem is { } gadget)
            Reveal(gadget);
    }
}
