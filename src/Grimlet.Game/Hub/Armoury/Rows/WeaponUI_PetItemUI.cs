namespace Grimlet.Game;

/// <summary>The card of a pet. Several pets may be equipped, and each has a level cap of its own.</summary>
public sealed class WeaponUI_PetItemUI : CompanionCard
{
    private const int TipNoFreeSlot = 5700;

    protected override string DetailPanel => Wndid.WeaponPetMsgUI;

    protected override (ClickEnum Unlock, ClickEnum LevelUp) Clicks => (ClickEnum.WEAPON_PET_UNLOCK, ClickEnum.WEAPON_PET_UPDATE);

    protected override bool IsEquipped => Weapons.IsEquipedPet(WeaponName);

    protected override bool IsAtTopLevel => base.IsAtTopLevel || GetCurLv() >= Item.morelv;

    public override void OnEquip()
    {
        if (IsEquipped || Weapons.CanEquipedPetByUi())
            base.OnEquip();
        else
            FloatingTip.Show(TipNoFreeSlot);
    }

    protected override void UnEquip() => Weapons.UnEquipPet(WeaponName);

    protected override bool LevelUp() => Weapons.LevelUpPet(WeaponName);
}
