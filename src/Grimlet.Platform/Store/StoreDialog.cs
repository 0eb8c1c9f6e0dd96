namespace Grimlet.Platform;

/// <summary>Asks to confirm a purchase, and says that it costs nothing.</summary>
public sealed class StoreDialog : PlatformDialog
{
    private const int TipListPrice = 125011;
    private const int TipNameAndCount = 125015;
    private const int TipLotteryDraw = 125016;

    [Bind] private Image ProductIcon = null!;
    [Bind] private Text ProductName = null!;
    [Bind] private Text ListPrice = null!;

    public static void Open(OrbisPurchaseUtilsPlugin.Product product, Action<bool> answer) =>
        Show<StoreDialog>("Platform/Store", answer).Describe(product);

    private void Describe(OrbisPurchaseUtilsPlugin.Product product)
    {
        ListPrice.Value = Tip.Text(TipListPrice, product.price);
        var key = ProductKey.Parse(product.productId);

        // A lottery product names the prize that it may win, not what it sells.
        if (key.Kind == "lottery" || Shortcuts.Tables.ItemData.Get(key.ItemId) is not { } item)
        {
            ProductName.Value = Tip.Text(TipLotteryDraw);
            return;
        }

        // Tickets come singly and in a pack that holds more than its id says.
        bool isTicket = item.id == SpecialItemIdConstVal.LOTTERYTICKET;
        int count = isTicket ? Shortcuts.Managers.GetRobotLotteryMgr().TicketsInPack(key.Count) : key.Count;
        string name = Tip.Text(item.sourceLanguage);
        ProductName.Value = isTicket || count > 1 ? Tip.Text(TipNameAndCount, name, count) : name;
        ProductIcon.SetSprite(item.image_grow);
    }
}
