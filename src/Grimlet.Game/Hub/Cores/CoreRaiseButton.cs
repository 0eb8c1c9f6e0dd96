namespace Grimlet.Game;

/// <summary>Takes a core a level up. Where premium currency makes up for materials, it has another colour and says how much it takes.</summary>
public sealed class CoreRaiseButton : Widget
{
    private const string PremiumPlate = "Plate/button_purple";

    [Bind(".")] private Button m_Button = null!;
    [Bind] private UpgradeCost m_TopUp = null!;

    private Sprite? m_Plate;

    public void Show(CoreBill bill)
    {
        bool isDear = bill.TopUp > 0;
        m_Plate ??= m_Button.Image!.Sprite;
        m_Button.Image!.Sprite = isDear ? Sprite.Load(PremiumPlate) : m_Plate;
        m_TopUp.Node.Active = isDear;
        m_TopUp.Show(SpecialItemIdConstVal.VEX, bill.TopUp, ColorUtil.m_DeaultColor);
        PriceTag.ShowBill(m_Button, !bill.IsAffordable, isDear);
    }

    public void PointAtPrice() => Upgrades.Bounce(m_TopUp.Node);
}
