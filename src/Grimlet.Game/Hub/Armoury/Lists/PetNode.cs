/*
 * Adds a count of taken slots to the common list, renewed with each refresh, and opens scrolled to
 * the first owned pet if that lies below the first view.
 */
namespace Grimlet.Game;

/// <summary>The list of pets, with how many of the pet slots are taken.</summary>
public sealed class PetNode : WeaponList
{
    private const int CardsInLine = 3;
    private const int CardsInView = 9;
    private const float LinePitch = 540f;
    private const float TopMargin = 40f;

    [Bind] private Text m_PetCount = null!;

    public override int ItemType => ItemTypeConstVal.PET;

    public override void Equip(string name) => Weapons.EquipPet(name);

    public override void UIFresh()
    {
        base.UIFresh();
        FreshEquipInfo();
    }

    protected override void OnShown()
    {
        FreshEquipInfo();
        // Counts from 1; with no pet owned, FindIndex gives -1 and this becomes 0, which leaves
        // the list at the top.
        int firstOwned = Rows.FindIndex(row => Weapons.IsOwned(row.GetWeaponName())) + 1;
        // If the 14th card is the first owned, 5 cards lie past the view, which rounds up to 2
        // lines and an offset of 1120.
        if (firstOwned > CardsInView)
            Scroll.Offset = MathF.Ceiling((float)(firstOwned - CardsInView) / CardsInLine) * LinePitch + TopMargin;
    }

    /// <summary>
    /// An empty name stands for a free slot.
    /// </summary>
    private void FreshEquipInfo() =>
        m_PetCount.Value = $"{Weapons.GetCurEquipPet().Count(pet => pet.Length > 0)}/{Weapons.GetMaxEquipPetCount()}";
}
