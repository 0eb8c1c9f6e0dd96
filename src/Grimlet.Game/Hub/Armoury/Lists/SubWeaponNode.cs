/*
 * Equips the chosen second weapon and, once the rows are built, scrolls to the carried one if it
 * has a row.
 */
namespace Grimlet.Game;

/// <summary>The list of second weapons.</summary>
public sealed class SubWeaponNode : WeaponList
{
    public override int ItemType => ItemTypeConstVal.SUB_WEAPON;

    public override void Equip(string name) => Weapons.SetCurSubWeapon(name);

    protected override void OnShown()
    {
        if (Rows.Find(row => row.GetWeaponName() == Weapons.GetCurSubWeapon()) is { } carried)
            Scroll.Reveal(carried.Node);
    }
}
