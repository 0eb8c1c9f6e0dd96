namespace Grimlet.Game;

/// <summary>A popup that sells one store product with its gifts for a limited time, and closes once it cannot be bought any more.</summary>
public abstract class StoreOfferPanel : BaseUi
{
    private const int TipEndsIn = 4186;
    private const int TipGiftCount = 138323;

    [Bind] private Button m_BtnC = null!, m_BuyBtn = null!;
    [Bind] private Text m_Price = null!, m_TimeCount = null!;
    [Bind] private ItemShowcase m_Showcase = null!;
    [Bind] private ItemShowNode m_Gift = null!;

    private RowPool<ItemShowNode> m_Gifts = null!;
    private OrbisPurchaseUtilsPlugin.Product? m_Product;

    /// <summary>The key of the product on offer.</summary>
    protected string? m_IdStr { get; private set; }

    /// <summary>The gifts that are delivered with it.</summary>
    protected List<ItemDTO> m_itemDTOs { get; private set; } = [];

    protected abstract double EndTime { get; }

    protected virtual bool IsOnSale => Misc.CanPurchaseProduct(m_IdStr);

    /// <summary>All that the price pays for.</summary>
    protected virtual List<ItemDTO> Goods => [new ItemDTO(m_Showcase.Item, m_Showcase.Count, 0), .. m_itemDTOs];

    protected Vector3 GoodsPosition => m_Showcase.Node.Position;

    protected override void InitOnceInfo()
    {
        m_Gifts = new RowPool<ItemShowNode>(m_Gift);
        m_BtnC.OnClick(TouchClose);
        m_BuyBtn.OnClick(OnGoTo);
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        EverySecond(() => m_TimeCount.Value = GetTimtTip(Math.Max(0, EndTime - NowMills)));
    }

    protected virtual string CountText(string count) => Tip.Text(TipGiftCount, count);

    protected void Offer(string? key, List<ItemDTO> gifts)
    {
        (m_IdStr, m_itemDTOs) = (key, gifts);
        m_Product = StorePrice.Show(m_Price, key);
        m_Gifts.Fill(gifts, (cell, gift) => cell.SetUiInfo(gift.itemId, CountText(UiTools.FormateMoney(Math.Truncate(gift.num)))));
        if (ProductKey.TryParse(key, out var product))
            m_Showcase.Show(product.ItemId, product.Count);
        else
            Log.Warning($"{GetName()} has no product to offer.");
    }

    protected virtual string GetTimtTip(double mls) => Tip.Text(TipEndsIn, Tables.GetTimeInCurLanguage(mls));

    protected abstract void OnGoTo();

    /// <param name="before">Runs once it is paid. The delivery then closes the popup, and a list of the goods follows.</param>
    protected void Buy(Vector3 flightStart = default, Action? before = null)
    {
        var goods = Goods;
        AdPurchaseMediator.Buy(m_Product, flightStart, before, after: () => Arrivals.ShowInTurn(goods));
    }

    /// <summary>Flies each gift from its cell, unless the purchase outlived the popup.</summary>
    protected void FlyGifts()
    {
        if (!IsOpen)
            return;
        foreach (var (gift, cell) in m_itemDTOs.Zip(m_Gifts.Rows))
            RewardFlight.Launch(gift.itemId, gift.num, cell.Node.Position);
    }

    protected virtual void UIFresh()
    {
        if (!IsOnSale)
            TouchClose();
    }
}
