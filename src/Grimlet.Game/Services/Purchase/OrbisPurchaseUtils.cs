namespace Grimlet.Game;

/// <summary>The way to the native store: its start, the product list, buying, and the two answers.</summary>
public sealed class OrbisPurchaseUtils : SdkComponent
{
    /// <summary>The store's key for purchase signatures. The local store signs nothing, so this build has none.</summary>
    public const string base64PublicKey = "";

    private const string HolderName = "PurchaseUtil";
    private const bool isDebugMode = true;

    private static readonly PerGame<Subscribers<string>> s_productList = new(() => new());
    private static readonly PerGame<Subscribers<string>> s_purchaseComplete = new(() => new());

    private IPaySdk? m_Pay;

    public static event Action<string> productListReceivedEvent
    {
        add => s_productList.Value.Handlers += value;
        remove => s_productList.Value.Handlers -= value;
    }

    public static event Action<string> purchaseCompleteEvent
    {
        add => s_purchaseComplete.Value.Handlers += value;
        remove => s_purchaseComplete.Value.Handlers -= value;
    }

    /// <summary>None until the store has been started.</summary>
    public static OrbisPurchaseUtils? Instance => Registered<OrbisPurchaseUtils>();

    public static void InitPurchaseSDK(string url, string productIdJsonArray, string gameID)
    {
        SdkIntegrateManager.Log($"into InitPurchaseSDK {url} {gameID}");
        Start(new PaySetup(base64PublicKey, url, gameID, productIdJsonArray));
    }

    public static void InitPurchaseSDKWithLogin(
        string url, string userID, string productIdJsonArray, string gameID, string token, string scene)
    {
        SdkIntegrateManager.Log($"into InitPurchaseSDKWithLogin {url} {gameID} {userID}");
        Start(new PaySetup(base64PublicKey, url, gameID, productIdJsonArray, userID, token, scene));
    }

    public void setDebug(bool value) => m_Pay?.setDebug(value);

    /// <summary>The store answers for the products that it was started with.</summary>
    public void requestProducts(string productIdJsonArray) => m_Pay?.OrbisRequestProducts();

    /// <summary>Only the product id reaches the store.</summary>
    public void buyProduct(string userid, string productID) => m_Pay?.OrbisBuyProduct(productID);

    protected internal override void OnNativeMessage(string method, string text)
    {
        SdkIntegrateManager.Log($"{method} {ServerLog.Safe(text)}");
        var subscribers = method switch
        {
            "onGetProductInfos" => s_productList.Value,
            "onPayCallBack" => s_purchaseComplete.Value,
            _ => null,
        };
        subscribers?.Handlers?.Invoke(text);
    }

    private static void Start(PaySetup setup)
    {
        var store = Ensure<OrbisPurchaseUtils>(HolderName);
        store.m_Pay = LoadJavaClassHelper.LoadExpected<IPaySdk>(LoadJavaClassHelper.PayClass);
        store.setDebug(isDebugMode);
        store.m_Pay?.OrbisInitPurchase(setup, HolderName);
    }
}
