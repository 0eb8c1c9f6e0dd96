/*
 * Adds a gun's background, picture, glow and price to what the base row draws, all of them taken
 * from its item and its quality level.
 */
namespace Grimlet.Game;

/// <summary>A gun that can be raised to its super state.</summary>
public sealed class WeaponRaiseUI_WeaponItemUI : RaiseRow
{
    [Bind] private Image m_WeaponBg = null!, m_WeaponIcon = null!;
    [Bind] private QualityGlow m_Glow = null!;
    [Bind("Costs")] private SuperGunCosts m_Prices = null!;

    /// <summary>
    /// Quality level 0 is the unraised state; any other value turns both the picture and the attack
    /// over to the raised ones.
    /// </summary>
    protected override bool IsRaised => Weapons.GetQualityLv(Item) != 0;

    protected override string Confirmation => Wndid.SuperGunUI;

    protected override string ShownAttack => UiTools.FormateMoney(WeaponLook.RaiseAttack(Item, IsRaised));

    public override void UIFresh(bool fromRaiseUpSucess)
    {
        base.UIFresh(fromRaiseUpSucess);
        m_WeaponBg.SetSprite(string.Format(CommonResourceConstVal.WEAPON_BG_PATH, Item.qualevel));
        m_WeaponIcon.SetSprite(WeaponLook.Picture(Item, IsRaised));
        m_Glow.ShowStep(Item.qualevel);
        m_Prices.Show(Item, RaiseButton);
    }
}
