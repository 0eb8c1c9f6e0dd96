/*
 * Draws one weapon of a RaiseList. Subclasses say whether it is raised, which attack to show and
 * which popup confirms the raise. The button opens that popup with the row itself as argument, so
 * that the popup can read the weapon.
 */
namespace Grimlet.Game;

/// <summary>A weapon with the button that raises it or, once it is raised, a badge.</summary>
public abstract class RaiseRow : Widget
{
    private const int TipLevel = 124300;

    [Bind] private Text m_WeaponNameTxt = null!, m_WeaponLvTxt = null!, m_Param1Txt = null!;
    [Bind] private Button m_UpBtn = null!;
    [Bind] private Node m_RaiseIcon = null!, m_Costs = null!;

    protected Button RaiseButton => m_UpBtn;

    protected ItemItem Item { get; private set; } = null!;

    protected abstract bool IsRaised { get; }

    protected abstract string Confirmation { get; }

    protected abstract string ShownAttack { get; }

    public ItemItem GetItemConfig() => Item;

    public void Init(ItemItem itemConfig)
    {
        // Must come before UIFresh, which reads Item throughout.
        Item = itemConfig;
        Node.Name = itemConfig.name;
        UIFresh(fromRaiseUpSucess: false);
        Upgrades.OfferToGuide(Node, itemConfig.name);
    }

    /// <summary>
    /// The list passes false on an ordinary refresh; SuperGunUI passes true after a raise, which
    /// makes the badge bounce.
    /// </summary>
    public virtual void UIFresh(bool fromRaiseUpSucess)
    {
        WeaponLook.ShowName(m_WeaponNameTxt, Item, Item.qualevel);
        m_WeaponLvTxt.Value = Tip.Text(TipLevel, Weapons.GetWeaponShowLevel(Item.name));
        m_Param1Txt.Value = ShownAttack;
        m_UpBtn.Node.Active = m_Costs.Active = !IsRaised;
        m_RaiseIcon.Active = IsRaised;
        if (fromRaiseUpSucess)
            Upgrades.Bounce(m_RaiseIcon);
    }

    /// <summary>
    /// Wired here and not in Init, which runs again whenever the list fills its rows. The handler
    /// reads Confirmation at the tap, so it suits the weapon then shown.
    /// </summary>
    protected override void OnCreate() => m_UpBtn.OnClick(() => Panels.OpenPanel(Confirmation, this));
}
