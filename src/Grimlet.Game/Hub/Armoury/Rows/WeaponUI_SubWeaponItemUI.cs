/*
 * Fits the shared card to second weapons, of which one at a time is current, so both being
 * equipped and being on trial come down to comparing names.
 */
namespace Grimlet.Game;

/// <summary>The card of a second weapon.</summary>
public sealed class WeaponUI_SubWeaponItemUI : CompanionCard
{
    protected override string DetailPanel => Wndid.WeaponOtherMsgUI;

    protected override (ClickEnum Unlock, ClickEnum LevelUp) Clicks => (ClickEnum.WEAPON_SUB_UNLOCK, ClickEnum.WEAPON_SUB_UPDATE);

    protected override bool IsEquipped => WeaponName == Weapons.GetCurSubWeapon();

    protected override bool IsOnTrial => WeaponName == Weapons.GetTrialSecondWeapon();

    public override void OnEquip()
    {
        // Logged before the base class decides, so a refused tap and one that takes the weapon off
        // are counted too.
        ReportLogUtil.instance.SendClickLog(ClickEnum.WEAPON_SUB_SELECT);
        base.OnEquip();
    }

    protected override void UnEquip() => Weapons.SetCurSubWeapon("");

    protected override bool LevelUp() => Weapons.LevelUp(WeaponName);
}
