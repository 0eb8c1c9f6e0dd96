/*
 * Lists shots of the weapon screens, each a name with the steps that bring a running game to that
 * picture. Many go through OpenList, which arms the player, enters the hub, shows the weapon page
 * and taps its way to a popup. Named arms the player and opens a panel directly for one weapon.
 * Both rely on Arm for the same set of guns, so a change there shows in many pictures.
 */
namespace Grimlet.Tools;

/// <summary>The weapon screen, its popups and the gem bag.</summary>
public sealed class ArmouryShots : IPanelShots
{
    private const string Gun = "weapon_shotgun";
    private const string Gadget = "weapon_hgrenade";
    private const int SetGem = 900305;
    private const int TipCoresTooHigh = 10179;

    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.WeaponPanel + "-guns", game => OpenList(game)),
        new(Wndid.WeaponPanel + "-locked", game =>
        {
            // The row moved to is a gun that Arm leaves untouched.
            OpenList(game);
            game.Widget("WeaponNode").Require<WeaponNode>().Change2WeaponPos("weapon_boomcrossbow");
        }),
        new(Wndid.WeaponPanel + "-gadgets", game => OpenList(game, "SubWeaponTab", Gadget + "/EquipBtn")),
        new(Wndid.WeaponPanel + "-pets", game => OpenList(game, "PetTab", "Dog/EquipBtn")),
        new(Wndid.WeaponGunMsgUI, game => OpenList(game, Gun + "/XQBtn")),
        new(Wndid.GemAddBubble, game => OpenList(game, Gun + "/XQBtn", "Gun1")),
        new(Wndid.WpnNormalSkillBubble, game => OpenList(game, Gun + "/IconBg1")),
        new(Wndid.WpnSuperSkillBubble, game => OpenList(game, Gun + "/IconBg2")),
        new(Wndid.ConfirmStepUpUI, game => OpenList(game, Gun + "/StepUpBtn2")),
        new(Wndid.ConfirmBreakthroughUI, game => OpenList(game, "weapon_scatter/UpBtn")),
        new(Wndid.WeaponGunQulityListUI, game =>
        {
            // The panel has to be open before it can be fetched and adjusted.
            game.Open(Wndid.WeaponGunQulityListUI);
            game.Panel<WeaponGunQulityListUI>().SetExtrudeNodeEnable(true);
        }),
        Named(Wndid.WeaponGunStepUpSuccessUI, Gun),
        Named(Wndid.WeaponGunRecycleConfirmUI, Gun),
        Named(Wndid.WeaponOtherMsgUI, Gadget),
        Named(Wndid.WeaponPetMsgUI, "ThunderLord"),
        new(Wndid.ConfirmCommonUI, game =>
        {
            game.Open(Wndid.ConfirmCommonUI);
            game.Panel<ConfirmCommonUI>().SetConfirmtxt(TipCoresTooHigh);
        }),
        new(Wndid.WeaponSecTryUse, game =>
        {
            // The gadget is set on the weapon manager first, so that it is already there when the
            // panel opens.
            game.Data.GetWeaponMgr().SetConfirmUseFreeWpn(Gadget);
            game.Open(Wndid.WeaponSecTryUse);
        }),
        new(Wndid.GemBagUI + "-empty", game => game.Open(Wndid.GemBagUI)),
        Named(Wndid.GemBagUI, Gun, "-left"),
        new(Wndid.GemBagUI, game =>
        {
            // Two each of the ids 900101 to 900112.
            foreach (int level in Enumerable.Range(0, 12))
                game.Grant(900101 + level, 2);
            // One each of 900201, 900301 and so on to 901901. Starting at 1 keeps clear of the ids
            // granted above.
            foreach (int kind in Enumerable.Range(1, 18))
                game.Grant(900101 + 100 * kind, 1);
            game.Open(Wndid.GemBagUI);
        }),
    ];

    /// <summary>
    /// The suffix tells shots of the same panel apart, as "-left" does for the gem bag, which is
    /// also shown empty and filled.
    /// </summary>
    private static PanelShot Named(string panel, string weapon, string suffix = "") => new(panel + suffix, game =>
    {
        Arm(game);
        game.Open(panel, weapon);
    });

    /// <summary>Guns in every state that a row can be in.</summary>
    private static void Arm(GameDriver game)
    {
        var weapons = game.Data.GetWeaponMgr();
        // The list is discarded and only the enumeration counts; ToList makes sure that it runs to
        // its end.
        _ = weapons.OwnedWeapons(ItemTypeConstVal.BASE_MAIN_WEAPON).ToList();
        // The level and step differ from gun to gun, so that the rows of the list do not all look
        // alike.
        foreach (var (gun, level, step) in new[] { ("weapon_mg", 10, 0), ("weapon_scatter", 19, 1), ("weapon_laser", 64, 5), (Gun, 22, 3) })
        {
            weapons.SetWeaponLevel(gun, level);
            weapons.SetWeaponStep(gun, step);
            weapons.SetWeaponOpenState(gun, WeaponStateConstVal.EXIST);
        }

        weapons.SetCurMainWeapon(Gun);
        weapons.StartWeapon = weapons.EndWeapon = null;
        // Two gems, because two guns are given one each below; they are granted before they are
        // set.
        game.Grant(SetGem, 2);
        game.Grant(SpecialItemIdConstVal.PURPLECHIP, 14);
        weapons.InlaidWpnGem(0, Gun, SetGem);
        weapons.InlaidWpnGem(0, "weapon_laser", SetGem);
    }

    private static void OpenList(GameDriver game, params string[] taps)
    {
        // The weapons are set up before the page is shown, so that it opens on their final state.
        Arm(game);
        game.EnterQuietHub();
        game.ShowPage(Wndid.WeaponPanel);
        // The taps are carried out in the order given; with none, the list itself is the picture.
        game.TapThrough(taps);
    }
}
