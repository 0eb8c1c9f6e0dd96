namespace Grimlet.Game;

/// <summary>The store's first product that sells a given item, if there is one.</summary>
public sealed class AdPurchaseData(int itemId)
{
    public OrbisPurchaseUtilsPlugin.Product? Product { get; } =
        OrbisPurchaseUtilsPlugin.m_ProductList?.Find(product => ProductKey.Parse(product.productId).ItemId == itemId);

    public string? GetPrice() => Product?.price;

    public string? GetProductId() => Product?.productId;
}
