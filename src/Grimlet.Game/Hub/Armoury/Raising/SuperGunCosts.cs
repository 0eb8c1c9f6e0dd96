namespace Grimlet.Game;

/// <summary>The two prices of raising a gun.</summary>
public sealed class SuperGunCosts : Widget
{
    [Bind] private UpgradeCost m_Cost1 = null!, m_Cost2 = null!;

    /// <param name="raise">The button that pays them.</param>
    public void Show(ItemItem gun, Button raise)
    {
        m_Cost1.Show((int)gun.supercondition[1], gun.supercondition[2]);
        m_Cost2.Show((int)gun.supercondition[3], gun.supercondition[4]);
        PriceTag.ShowBill(raise, m_Cost1.IsShort || m_Cost2.IsShort);
    }
}
