namespace Grimlet.Game;

/// <summary>A pack of currency in the shop: its picture on a glow, its amount and its price.</summary>
public abstract class ShopRow : Widget
{
    [Bind] protected Image m_ItemIcon = null!, m_ConsumeIcon = null!;
    [Bind] protected Text m_Valuetxt = null!;
    [Bind] protected PriceTag m_ConsumeValue = null!;

    [Bind(".")] private Button m_Card = null!;
    [Bind] private Button m_BuyBtn = null!;
    [Bind] private Image m_Cmbglight = null!, m_CmIcon = null!;

    private Node? mEffect;

    public abstract void OnBuy();

    protected override void OnCreate()
    {
        m_Card.OnClick(OnBuy);
        m_BuyBtn.OnClick(OnBuy);
    }

    /// <param name="effect">A row of the effect table, whose path takes <paramref name="variant"/>.</param>
    protected void ShowGoods(int itemId, string picture, string light, string effect, object variant)
    {
        m_CmIcon.SetSprite(Tip.Format(CommonResourceConstVal.RESOURCE_PATH, itemId));
        m_ItemIcon.SetSprite(picture);
        m_Cmbglight.SetSprite(light);
        mEffect?.Destroy();
        mEffect = UiTools.GetEffect(Tip.Format(Tables.EffectData[effect].path, variant), m_ItemIcon.Node);
    }
}
