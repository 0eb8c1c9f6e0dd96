/*
 * Starts two ad networks and keeps track of which are in use. Both Initialize overloads record ids
 * in State, let ChooseNetworks set the active flags from the cloud configuration, and then start
 * the flagged networks. A later cloud refresh replaces those flags, starts networks that were not
 * active and repeats the recorded requests. The other methods read the same State, so
 * initialization must come first: it also obtains the cloud proxy that a refresh reads from.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Grimlet.Game;

/// <summary>The mediation front: the single way to both ad networks. The cloud configuration says which are active.</summary>
public static partial class SDKAdsManager
{
    public const string SdkadsSdkVersion = "2.0.0";
    /// <summary>
    /// Compared as text with the ids in the cloud list, and used as constant patterns in Show, so
    /// these must remain compile-time constants.
    /// </summary>
    public const string ORBIS_AdnetId = "1001";
    public const string ORBIS_BUAdsId = "1002";

    private const int CloudFunction = 2;
    private const string CloudSection = "section_ad_new";

    private static readonly PerGame<FrontState> s_state = new(() => new FrontState());

    private static FrontState State => s_state.Value;

    /// <summary>
    /// Fetched anew at each use, so no instance is held here.
    /// </summary>
    private static ORBISAdnetManager Adnet => ORBISAdnetManager.Instance;

    private static SDKBUAdsManager BUAds => SDKBUAdsManager.Instance;

    /// <summary>
    /// The flags set by ChooseNetworks decide which of the two blocks below run, so it has to come
    /// before them. Ids of a network that is not chosen are still recorded, and a later refresh can
    /// start it with them.
    /// </summary>
    public static void Initialize(
        string adnetAppid, string? adnetInterstitialAdUnitId, string? adnetRewardvideoAdUnitId, string? AdnetBannerAdUnitId,
        string BUAdsAppid, string? BUAdsInterstitialAdUnitId, string? BUAdsRewardvideoAdUnitId, string? BUAdsBannerAdUnitId,
        string? BUAdsNativeAdUnitId, bool isAgreedGDPRPolicy, int timerInterval, bool IsUseNewApi)
    {
        State.IsUseNewApi = IsUseNewApi;
        // There is no parameter for an Adnet native id, so the one already recorded is carried
        // over.
        State.AdnetIds = new(adnetAppid, adnetInterstitialAdUnitId, adnetRewardvideoAdUnitId, AdnetBannerAdUnitId, State.AdnetIds.Native);
        State.BUAdsIds = new(BUAdsAppid, BUAdsInterstitialAdUnitId, BUAdsRewardvideoAdUnitId, BUAdsBannerAdUnitId, BUAdsNativeAdUnitId);
        ChooseNetworks(isAgreedGDPRPolicy, timerInterval);
        if (State.IsInitAdnet)
        {
            // The flag is only ever raised here: a second call with an empty banner id doesn't
            // cancel an earlier banner request.
            State.IsRequestAdnetBanner |= !string.IsNullOrEmpty(AdnetBannerAdUnitId);
            ORBISAdnetManager.Initialize(
                adnetAppid, adnetInterstitialAdUnitId, adnetRewardvideoAdUnitId, AdnetBannerAdUnitId,
                isAgreedGDPRPolicy, timerInterval, IsUseNewApi);
            AddRegisterForAdnet();
        }
        if (State.IsInitBUAds)
        {
            State.IsRequestBUBanner |= !string.IsNullOrEmpty(BUAdsBannerAdUnitId);
            SDKBUAdsManager.Initialize(
                BUAdsAppid, BUAdsInterstitialAdUnitId, BUAdsRewardvideoAdUnitId, BUAdsBannerAdUnitId, BUAdsNativeAdUnitId,
                false, timerInterval);
            AddRegisterForBUAds();
        }
    }

    /// <summary>Starts the networks without unit ids.</summary>
    public static void Initialize(string adnetAppid, string BUAdsAppid, bool isAgreedGDPRPolicy, int timerInterval)
    {
        // Only the app id is replaced, so unit ids recorded earlier survive and can still be
        // requested again.
        State.AdnetIds = State.AdnetIds with { App = adnetAppid };
        State.BUAdsIds = State.BUAdsIds with { App = BUAdsAppid };
        ChooseNetworks(isAgreedGDPRPolicy, timerInterval);
        StartWithoutUnits(State.IsInitAdnet, State.IsInitBUAds);
    }

    /// <summary>Decides anew which networks are active. One that is switched off is left running, unused.</summary>
    public static void onCloudDataRefreshNotification()
    {
        // Before any initialization there is no proxy, so this yields an empty string and the
        // refresh ends with the state unchanged.
        string json = getCloudJsonData(CloudFunction, CloudSection);
        SdkIntegrateManager.Log("SDKAdsManager onCloudDataRefreshNotification json data:" + json);
        if (string.IsNullOrEmpty(json))
            return;
        var ids = ReadCloudIds(json);
        var (adnet, buAds) = (ids.Contains(ORBIS_AdnetId), ids.Contains(ORBIS_BUAdsId));
        // The old flags are needed to tell which networks are new, so they are replaced only
        // afterwards. If Adnet alone is active and the list holds only "1002", BUAds is started,
        // then Adnet's flag becomes false and BUAds' becomes true.
        StartWithoutUnits(adnet && !State.IsInitAdnet, buAds && !State.IsInitBUAds);
        (State.IsInitAdnet, State.IsInitBUAds) = (adnet, buAds);
        // Comes after the new flags are in place, because the requests go only to active networks.
        // A network just started got no unit ids, and receives them here.
        retryRequestAds();
    }

    /// <summary>
    /// A missing proxy or a null section becomes an empty string, so callers can test the length
    /// without a null check.
    /// </summary>
    public static string getCloudJsonData(int func_type, string section) => State.CloudProxy?.getData(func_type, section) ?? "";

    public static void SetGDPRAgreedStaus(bool isAgreed)
    {
        if (State.IsInitAdnet)
            ORBISAdnetManager.SetGDPRAgreedStaus(isAgreed);
    }

    /// <summary>
    /// False can mean either that consent is missing or that Adnet is inactive.
    /// </summary>
    public static bool GetGDPRAgreedStaus() => State.IsInitAdnet && ORBISAdnetManager.GetGDPRAgreedStaus();

    /// <summary>
    /// Goes to both networks regardless of the active flags.
    /// </summary>
    public static void SetORBISPlayAdsTableName(string tableName)
    {
        ORBISAdnetManager.SetorbisAdsTableName(tableName);
        SDKBUAdsManager.SetorbisAdsTableName(tableName);
    }

    public static void ShowMediationTestSuite(string appid)
    {
        if (State.IsInitAdnet)
            Adnet.ShowMediationTestSuite(appid);
    }

    public static bool isChinaUser() => false;

    /// <summary>
    /// Flags are only added here, never cleared; only a cloud refresh can clear one. If Adnet is
    /// already active and the list holds "1002", both end up active. On a first start with no
    /// usable list, Adnet alone is chosen.
    /// </summary>
    private static void ChooseNetworks(bool isAgreedGDPRPolicy, int timerInterval)
    {
        State.IsAgreedGDPRPolicy = isAgreedGDPRPolicy;
        State.TimerInterval = timerInterval;
        // The proxy must be stored before the next line, since getCloudJsonData reads it from
        // State.
        State.CloudProxy = LoadJavaClassHelper.getCloudHeplerProxyClass();
        string json = getCloudJsonData(CloudFunction, CloudSection);
        SdkIntegrateManager.Log("SDKAdsManager adsJsonData:" + json);

        var ids = ReadCloudIds(json);
        State.IsInitAdnet |= ids.Contains(ORBIS_AdnetId);
        State.IsInitBUAds |= ids.Contains(ORBIS_BUAdsId);
        if (!State.IsInitAdnet && !State.IsInitBUAds)
        {
            SdkIntegrateManager.Log("SDKAdsManager init ad by local logic");
            State.IsInitAdnet = true;
        }
    }

    /// <summary>The networks that the section lists. A readable list also decides which network is preferred.</summary>
    private static List<string?> ReadCloudIds(string json)
    {
        // Empty text, a missing ad_platform and malformed JSON all return an empty list and leave
        // the previous CloudIds, and so the preference, untouched.
        try
        {
            if (json.Length == 0 || GameJson.ToObject<SDKAdsObject<SDKAdsConfig>>(json).ad_platform is not { } networks)
                return [];
            // Positions are kept because the first entry is the preferred one. A null network
            // becomes a null id, so [null, 1001] still activates Adnet, while CloudIds[0] matches
            // neither network in Show.
            State.CloudIds = networks.ConvertAll(network => network?.id);
            State.CloudIds.ForEach(id => SdkIntegrateManager.Log("SDKAdsManager cloud ad id: " + id));
            return State.CloudIds;
        }
        catch (JsonException)
        {
            return [];
        }
    }

    /// <summary>
    /// The arguments say which networks to start, not which are active. App ids, consent and
    /// interval come from State, so they must be recorded beforehand.
    /// </summary>
    private static void StartWithoutUnits(bool adnet, bool buAds)
    {
        if (adnet)
        {
            ORBISAdnetManager.Initialize(State.AdnetIds.App, State.IsAgreedGDPRPolicy, State.TimerInterval, State.IsUseNewApi);
            AddRegisterForAdnet();
        }
        if (buAds)
        {
            SDKBUAdsManager.Initialize(State.BUAdsIds.App, false, State.TimerInterval);
            AddRegisterForBUAds();
        }
    }

    private sealed class FrontState
    {
        public readonly ConcurrentDictionary<string, AdEvent> Events = [];
        /// <summary>
        /// Means in use rather than running: a refresh can clear it without stopping the network.
        /// </summary>
        public bool IsInitAdnet;
        public bool IsInitBUAds;
        public bool IsRequestAdnetBanner;
        public bool IsRequestBUBanner;
        /// <summary>
        /// Stays true unless the long Initialize overload sets it; the short one has no such
        /// parameter.
        /// </summary>
        public bool IsUseNewApi = true;
        public bool IsAgreedGDPRPolicy;
        public int TimerInterval;
        public AdUnitIds AdnetIds = new();
        public AdUnitIds BUAdsIds = new();
        /// <summary>
        /// These three values are what retryRequestAds passes along when it repeats a banner
        /// request.
        /// </summary>
        public ORBISBannerViewSize AdnetBannerViewSize = ORBISBannerViewSize.AdnetNormal;
        public ORBISBannerViewSize BUAdsBannerViewSize = ORBISBannerViewSize.BUAds_Banner600_90;
        public ORBISBannerViewPostion BannerViewPostion = ORBISBannerViewPostion.Bottom;
        public ICloudProxy? CloudProxy;
        /// <summary>
        /// In order of preference as last read from the cloud; entries may be null.
        /// </summary>
        public List<string?> CloudIds = [];
    }
}
