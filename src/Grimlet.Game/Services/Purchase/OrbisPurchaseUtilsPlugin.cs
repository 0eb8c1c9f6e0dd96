using System.Text.Json;

namespace Grimlet.Game;

/// <summary>The store's product list, the one pending purchase, and the handlers of the store's answers.</summary>
public sealed class OrbisPurchaseUtilsPlugin
{
    public const string P_VEX = "vex";
    public const string P_WEAPON = "weapon";
    public const string P_GROWTH = "growth";
    public const string P_MISC = "misc";

    /// <summary>The ad-free month card.</summary>
    public const string m_AdId = "month.499.90064.1";

    /// <summary>The premium-currency month card.</summary>
    public const string m_VexId = "month.499.90065.1";

    public const int TipStoreUnavailable = 4170;

    /// <summary>The plain packs of premium currency.</summary>
    public static readonly IReadOnlyList<string> m_NormalProdcuts =
        ["vex.99.7005.25", "vex.499.7005.140", "vex.999.7005.325", "vex.1999.7005.665", "vex.4999.7005.1750", "vex.9999.7005.3700"];

    private static readonly PerGame<OrbisPurchaseUtilsPlugin> mInstance = new(() => new OrbisPurchaseUtilsPlugin());

    private List<Product>? m_Products;
    private Vector3 m_startPos;
    private Action? m_beforeAction;
    private Action? m_afterAction;

    public static OrbisPurchaseUtilsPlugin Instance => mInstance.Value;

    /// <summary>None until the store has answered.</summary>
    public static List<Product>? m_ProductList => Instance.m_Products;

    /// <summary>Where the goods of the pending purchase fly from; zero for no flight.</summary>
    public static Vector3 m_StartPos { get => Instance.m_startPos; set => Instance.m_startPos = value; }

    /// <summary>Runs right before the pending purchase is delivered. Every answer of the store clears it.</summary>
    public static Action? m_BeforeAction { get => Instance.m_beforeAction; set => Instance.m_beforeAction = value; }

    /// <summary>Runs after the pending purchase was delivered. Every answer of the store clears it.</summary>
    public static Action? m_AfterAction { get => Instance.m_afterAction; set => Instance.m_afterAction = value; }

    public static Product? GetProduct(string productId) => m_ProductList?.Find(product => product.productId == productId);

    /// <summary>The first product whose id ends with the key, such as "vex.499.7005.140".</summary>
    public static Product? FindByKey(string? key) => m_ProductList?.Find(product => Matches(product.productId, key));

    public static bool IsNormalPruchase(string? productId) => m_NormalProdcuts.Any(key => Matches(productId, key));

    public static bool IsNormalPruchase(Product? p) => IsNormalPruchase(p?.productId);

    public static bool IsSpecialPruchase(Product? p, string generalConfigKey) => IsNamedBy(p?.productId, generalConfigKey);

    public static int GetLoopActivityIdx(Product? p) => IndexIn(p?.productId, GeneralConfigConstVal.LOOP_LIMIT_ACTIVITY_PRODUCT);

    public void onGetProductInfos(string? strJson)
    {
        if (Read<List<Product?>>(strJson) is not { } products)
            return;
        m_Products = [];
        foreach (var product in products)
        {
            if (product != null && ProductKey.TryParse(product.productId, out var key))
            {
                product.p_type = key.Kind;
                m_Products.Add(product);
            }
        }
    }

    public void onPayCallBack(string? strJson)
    {
        Panels.ClosePanel(Wndid.LoadingUI);
        var (before, after) = (m_beforeAction, m_afterAction);
        m_beforeAction = m_afterAction = null;
        if (Read<PayResult>(strJson) is not { } result)
            return;
        if (!result.IsPaid)
        {
            if (result.status == PayResult.StoreUnavailable)
                Events.Broadcast(MsgIds.ShowGameTipsByID, TipStoreUnavailable);
            ORBISAnalyticsManager.trackEvent("af_vj_iap_click");
            return;
        }
        if (PurchaseDelivery.Accept(result) is not { } delivery)
            return;

        // The panel that set the actions may be gone by now, which must not cost the player the goods.
        Log.Guard(before);
        delivery.Deliver();
        Log.Guard(after);
        Events.Broadcast(MsgIds.UIFresh);
    }

    /// <summary>An empty key matches nothing.</summary>
    internal static bool Matches(string? productId, string? key) =>
        !string.IsNullOrEmpty(key) && productId != null && productId.EndsWith(key, StringComparison.Ordinal);

    /// <summary>Whether the setting's content is the product's key.</summary>
    internal static bool IsNamedBy(string? productId, string setting) => Matches(productId, Tables.GeneralConfigData.Get(setting)?.content);

    /// <summary>The place of the product's key among the setting's contents, or -1.</summary>
    internal static int IndexIn(string? productId, string setting) =>
        Array.FindIndex(Tables.GeneralConfigData.Get(setting)?.contents ?? [], key => Matches(productId, key));

    private static T? Read<T>(string? json) where T : class
    {
        try
        {
            return string.IsNullOrEmpty(json) ? null : GameJson.ToObject<T>(json);
        }
        catch (JsonException error)
        {
            Log.Warning("The store's answer cannot be read: " + error.Message);
            return null;
        }
    }

    /// <summary>One entry of the store's product list.</summary>
    public sealed class Product
    {
        public string productId = "";
        public double price_amount;

        /// <summary>As the store formats it; shown on buttons unchanged.</summary>
        public string price = "";

        public string? price_currency_code;
        public string? title;
        public string? description;

        /// <summary>The kind part of the product id.</summary>
        public string? p_type;
    }

    /// <summary>The store's answer to a purchase.</summary>
    public sealed class PayResult
    {
        public const int Paid = 100;
        public const int PaidEarlier = 101;
        public const int StoreUnavailable = 207;

        public int status;
        public string? orderId;
        public string? originalTransactionId;
        public string? productId;
        public string? expires;
        public int isSandBox;

        public bool IsPaid => status is Paid or PaidEarlier;
    }
}
