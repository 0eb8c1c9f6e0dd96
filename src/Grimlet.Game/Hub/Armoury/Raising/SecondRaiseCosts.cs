namespace Grimlet.Game;

/// <summary>The two materials of raising a second weapon, and the substitute for what is missing of them.</summary>
public sealed class SecondRaiseCosts : Widget
{
    [Bind] private UpgradeCost m_Cost1 = null!, m_Cost2 = null!, m_Substitute = null!;

    /// <param name="raise">The button that pays them.</param>
    public void Show(ItemItem weapon, Button raise)
    {
        float[] terms = weapon.supercondition;
        var substitute = Weapons.GetSecondWpnStepUpCost(weapon)[^1];
        bool covered = Inventory.GetItem(substitute.itemId) >= substitute.num;
        m_Cost1.ShowHeld((int)terms[0], terms[1], covered);
        m_Cost2.ShowHeld((int)terms[4], terms[5], covered);
        m_Substitute.Node.Active = substitute.num > 0;
        m_Substitute.Show(substitute.itemId, substitute.num);
        PriceTag.ShowBill(raise, !covered);
    }
}
