namespace Grimlet.Game;

/// <summary>Writes prices in real money.</summary>
public static class StorePrice
{
    /// <summary>Finds the product of a key and shows its price. Without one, the label keeps what it says.</summary>
    public static OrbisPurchaseUtilsPlugin.Product? Show(Text label, string? key)
    {
        var product = OrbisPurchaseUtilsPlugin.FindByKey(key);
        if (product is not null)
            label.Value = product.price;
        return product;
    }
}
