/*
 * Draws a second weapon's plain and super pictures with the same glow, and an arrow that shows
 * only until the weapon is raised.
 */
namespace Grimlet.Game;

/// <summary>A second weapon beside its super form.</summary>
public sealed class WeaponSecRaiseUI_WeaponItemUI : RaiseRow
{
    [Bind] private Image m_WeaponIcon = null!, m_WeaponIconNext = null!;
    [Bind] private QualityGlow m_PreEffect = null!, m_NextPreEffect = null!;
    [Bind] private Node m_Arraw = null!;
    [Bind] private Button m_DetailBtn = null!;
    [Bind("Costs")] private SecondRaiseCosts m_Prices = null!;

    protected override bool IsRaised => Weapons.GetSecondWeaponStep(Item) >= 1;

    protected override string Confirmation => Wndid.ConfirmSecStepUpUI;

    /// <summary>
    /// Percent may find nothing for the level, and the row then shows an empty text.
    /// </summary>
    protected override string ShownAttack => WeaponLook.Percent(Item, Weapons.GetWeaponLevel(Item.name)) ?? "";

    public override void UIFresh(bool fromRaiseUpSucess)
    {
        base.UIFresh(fromRaiseUpSucess);
        m_WeaponIcon.SetSprite(WeaponLook.Picture(Item, super: false));
        m_WeaponIconNext.SetSprite(WeaponLook.Picture(Item, super: true));
        m_PreEffect.Show(EffectConstVal.SUB_EFFECT, Item.qualevel);
        m_NextPreEffect.Show(EffectConstVal.SUB_EFFECT, Item.qualevel);
        m_Arraw.Active = !IsRaised;
        m_Prices.Show(Item, RaiseButton);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The item is read at the tap, so this one handler serves whichever item the row holds by
        // then. Under any other parent the lookup gives null and the tap does nothing.
        m_DetailBtn.OnClick(() => Node.GetInParents<WeaponSecRaiseUI>()?.ShowDetails(Item));
    }
}
