/*
 * Lists the pictures of the trading post and the gadget lab, with the popups reached from them.
 * Every entry goes through Shot, which gives the player the same weapons and materials, opens a
 * screen and follows the taps in order, so entries differ only in name, screen and taps.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Tools;

/// <summary>The camp's trading post and gadget lab, with their popups.</summary>
public sealed class WorkshopShots : IPanelShots
{
    private const string RaiseGun = "weapon_tornado/UpBtn";
    private const string RaiseGadget = "weapon_hgrenade/UpBtn";

    public IEnumerable<PanelShot> Shots() =>
    [
        Shot(Wndid.WeaponRaiseUI + "-goods", Wndid.WeaponRaiseUI),
        Shot(Wndid.WeaponRaiseUI + "-guns", Wndid.WeaponRaiseUI, "WeaponTab"),
        Shot(Wndid.ExchangeConfirmUI, Wndid.WeaponRaiseUI, "ExchangeMatItemUI4"),
        Shot(Wndid.ExchangeSuccessUI, Wndid.WeaponRaiseUI, "ExchangeMatItemUI4", "ConfirmBtn"),
        Shot(Wndid.SuperGunUI, Wndid.WeaponRaiseUI, "WeaponTab", RaiseGun),
        Shot(Wndid.WeaponRaiseSucess_UI, Wndid.WeaponRaiseUI, "WeaponTab", RaiseGun, "Btn2"),
        Shot(Wndid.WeaponSecRaiseUI, Wndid.WeaponSecRaiseUI),
        Shot(Wndid.ConfirmSecStepUpUI, Wndid.WeaponSecRaiseUI, RaiseGadget),
        Shot(Wndid.WeaponSecRaiseSucess_UI, Wndid.WeaponSecRaiseUI, RaiseGadget, "Btn2"),
    ];

    /// <summary>
    /// The name is that of the panel to be pictured and the screen is where the taps begin:
    /// ExchangeSuccessUI is reached from WeaponRaiseUI by two taps.
    /// </summary>
    private static PanelShot Shot(string name, string screen, params string[] taps) => new(name, game =>
    {
        var weapons = game.Data.GetWeaponMgr();
        // The list is dropped because the call matters for what it does on the way; ToList makes
        // sure that a lazy sequence is run to its end before the steps are set.
        _ = weapons.OwnedWeapons(ItemTypeConstVal.SUB_WEAPON).ToList();
        weapons.SetWeaponStep("weapon_mine", 1);
        weapons.NotConditionUnlockMainWeapon(game.Tables.GetItemDataByName("weapon_tornado")!);
        foreach (var (item, amount) in new[] { (WEAPON_CHIP, 130), (RED_HEART, 100), (COLORCHIP, 10), (STONE, 40), (IRON, 35) })
            game.Grant(item, amount);
        game.Open(screen);
        game.TapThrough(taps);
    });
}
