namespace Grimlet.Game;

/// <summary>Starts the store once in a run: announces the products and attaches the two purchase handlers.</summary>
public sealed class Login : Component
{
    /// <summary>None until the store has been started.</summary>
    public static Login? MainObject => Global.gApp.gKeepNode.Get<Login>();

    public void CheckLoginGame(string deviceid, string gameid, string productid) => CheckNoLogin(deviceid, gameid, productid);

    public void CheckNoLogin(string m_deviceId, string m_gameId, string m_productid)
    {
        OrbisPurchaseUtils.InitPurchaseSDK(RemoteSaveMgr.m_ServerUrl + "globalpay/gpPay?protocolVer=", m_productid, m_gameId);
        OrbisPurchaseUtils.productListReceivedEvent += OrbisPurchaseUtilsPlugin.Instance.onGetProductInfos;
        OrbisPurchaseUtils.purchaseCompleteEvent += OrbisPurchaseUtilsPlugin.Instance.onPayCallBack;
        OrbisPurchaseUtils.Instance?.requestProducts(m_productid);
    }

    protected override void OnCreate() => Node.KeptAcrossScenes = true;

    protected override void OnStart() =>
        CheckLoginGame(OrbisNativeUtil.Instance.GetDeviceId(), BaseMessageHandler.GameId, ProductCatalogue.ToJson());
}
