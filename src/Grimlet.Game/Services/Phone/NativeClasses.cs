namespace Grimlet.Game;

// The classes of the publisher's SDK. Their methods keep the names that they have on the native side.

/// <summary>Asks for and stores the player's consent.</summary>
public interface IConsentController
{
    void setDebug(bool enabled);

    /// <summary>Answers with exactly one "onGDPRAgree" message, after a dialog or without one.</summary>
    void showGDPRDialog(string receiver);

    bool checkIfGDPRAgreedAdStayInformed();

    void setGDPRAgreedAdStayInformed(bool isAgreed);

    bool checkIsGDPREnforcedCountry();

    bool checkIfGDPRAgreedPolicyUpdates();
}

/// <summary>Asks for the permissions that old system versions need.</summary>
public interface IPermissionSdk
{
    /// <summary>Answers with one "onPermissonCallBack" message.</summary>
    void requestPermisson(string receiver);
}

/// <summary>Facts about the device.</summary>
public interface IDeviceUtil
{
    string getAndroidId();

    string getOSVersion();

    int getCurrentNetStatue();

    string getLanguage();

    string getCountry();

    /// <summary>Whether there is a page to open for a rating.</summary>
    bool canRateUs();

    void doRateUsAtGP();
}

/// <summary>The store.</summary>
public interface IPaySdk
{
    void setDebug(bool enabled);

    void OrbisInitPurchase(PaySetup setup, string receiver);

    /// <summary>Answers later with "onGetProductInfos".</summary>
    void OrbisRequestProducts();

    /// <summary>Answers later with "onPayCallBack"; the same order may be reported again.</summary>
    void OrbisBuyProduct(string productId);
}

/// <summary>What the store is started with. The last three are set only for a start with a publisher login.</summary>
public sealed record PaySetup(
    string PublicKey, string Url, string GameId, string ProductIdJsonArray,
    string? UserId = null, string? Token = null, string? Scene = null);

/// <summary>Takes rows for the publisher's report tables.</summary>
public interface IReportUtils
{
    void reportData(string tableName, string data);
}

/// <summary>Takes the SDK's own life-cycle events.</summary>
public interface IDataReport
{
    void setExtralPublicValues(string values);

    void Call(string eventName, object?[] args);
}

/// <summary>The publisher's cross-promotion service.</summary>
public interface IPromotionUtils
{
    void initPromotionSdk();

    void setEngineInitialized(bool initialized);

    void unInitPromotionSdk();
}

/// <summary>The publisher's cloud configuration.</summary>
public interface ICloudProxy
{
    /// <summary>The section as JSON; empty when there is none.</summary>
    string getData(int funcType, string section);
}

/// <summary>The game's own native activity, which forwards events to an analytics service.</summary>
public interface IGameActivity
{
    void repotMetricsEevent(string groupId, string eventInfoJson);
}

/// <summary>The SDK's ad test mode.</summary>
public interface ISystemProperty
{
    void setOpenAdTestManual(bool open);

    bool isOpenAdTest();

    string? getTestDevice();
}

/// <summary>The native helpers of the ad layer.</summary>
public interface IAdUtils
{
    /// <summary>Sends "onNetWorkAviable" to the receiver whenever the network comes back.</summary>
    void registeredNetWorkChangeReceiver(string receiver);
}

/// <summary>Hands the consent to the ad network's native side.</summary>
public interface IAdConsentBridge
{
    void setAdnetConsentStatus(bool isAgreed);
}

/// <summary>The SDK's ad test screen.</summary>
public interface IAdTestView
{
    void setAdTestId(string appId, string interstitialId, string rewardedVideoId, string bannerId);

    void startOrbisAdTestActivity(string receiver);

    /// <summary>Mirrors an ad event on the screen, for example "onVideoAdLoaded".</summary>
    void Notify(string eventName);

    void ShowToast(string text);
}
