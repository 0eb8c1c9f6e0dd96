/*
 * Plays the store's part in a purchase. OrbisInitPurchase stores the product ids and the receiver,
 * and the product list and purchases rely on both, so it has to come first. Product details and
 * purchase results go back as JSON messages through platform.Answer, which queues them, so none
 * arrives within the call.
 */
using static Grimlet.Game.OrbisPurchaseUtilsPlugin;

namespace Grimlet.Platform;

/// <summary>A store that sells whatever the game announces, at the price in the product's id, and charges nothing.</summary>
internal sealed class LocalStore(LocalPlatform platform) : IPaySdk
{
    private const int Cancelled = 1;

    private List<string> _ids = [];
    private string _receiver = "";

    public void OrbisInitPurchase(PaySetup setup, string receiver)
    {
        _receiver = receiver;
        _ids = GameJson.ToObject<List<string>>(setup.ProductIdJsonArray);
    }

    public void OrbisRequestProducts() => platform.Answer(_receiver, "onGetProductInfos", GameJson.ToJson(_ids.ConvertAll(Describe)));

    public void OrbisBuyProduct(string productId)
    {
        // Counts every request, even one that is then refused or cancelled.
        platform.Charges++;
        var mode = platform.Options.Store;
        if (!_ids.Contains(productId) || mode == StoreMode.Unavailable)
        {
            Report(new PayResult { status = PayResult.StoreUnavailable, productId = productId });
        }
        else if (mode == StoreMode.Ask)
        {
            // The result waits for the player's choice; only then is an order id drawn.
            StoreDialog.Open(Describe(productId), paid => Report(Settle(productId, paid)));
        }
        else
        {
            // Settled once, so that under ReportTwice both messages carry the same order id.
            var result = Settle(productId, paid: mode != StoreMode.Cancel);
            Report(result);
            if (mode == StoreMode.ReportTwice)
                Report(result);
        }
    }

    public void setDebug(bool enabled)
    {
    }

    private static Product Describe(string productId)
    {
        // The price comes from the id alone: 499 cents become 4.99 dollars.
        double dollars = ProductKey.Parse(productId).Cents / 100.0;
        return new Product
        {
            productId = productId,
            price_amount = dollars,
            price = Wording.Current.Dollars(dollars),
            price_currency_code = "USD",
        };
    }

    /// <summary>The order id must be new in every run, so it does not come from the game's seeded generator.</summary>
    private static PayResult Settle(string productId, bool paid) => new()
    {
        status = paid ? PayResult.Paid : Cancelled,
        orderId = paid ? $"local-{Guid.NewGuid():N}" : null,
        productId = productId,
        isSandBox = 1,
    };

    private void Report(PayResult result) => platform.Answer(_receiver, "onPayCallBack", GameJson.ToJson(result));
}
