/*
 * Turns one ad step into the text of a report row and supplies the codes that go into it. A
 * manager builds the record from a slot and an action, takes the failure code from LoadFailure or
 * ShowFailure, and calls ToRow with the values that belong to the network. TableOr names the table
 * the row is meant for. SourceOf maps an adapter name to its network's code and gives 0 for a name
 * it does not know.
 */
namespace Grimlet.Game;

/// <summary>One step of an ad's life, as a row of the ad report table.</summary>
public readonly record struct AdReport(
    AdKind Kind, AdAction Action, string Adapter = "", int Failure = 0, int Seconds = 0, AdPlace Place = default)
{
    /// <summary>Why a load failed: 2 without a network, 4 with one.</summary>
    public static int LoadFailure => OrbisNativeUtil.Instance.HasNetwork ? 4 : 2;

    /// <summary>Why there was nothing to show: 1 while a load is under way, else 2.</summary>
    public static int ShowFailure(bool isLoading) => isLoading ? 1 : 2;

    /// <summary>The code of the network that a mediation adapter stands for.</summary>
    public static int SourceOf(string adapter) => adapter switch
    {
        "com.adnet.mediation.own.AdnetAdapter" => 1,
        LoadJavaClassHelper.AdxAdsClass or LoadJavaClassHelper.AdxAdsNewClass or "com.adnet.mediation.customevent.CustomEventAdapter" => 2,
        "com.adnet.mediation.partnerv.PartnerVAdapter" => 3,
        "com.adnet.mediation.partnerb.PartnerBAdapter" or "com.adnet.mediation.partnerb.PartnerBRewardedAdapter" => 4,
        "com.partnera.mediation.PartnerAAdapter" or "com.partnera.mediation.PartnerAInterstitialAdapter" => 5,
        "com.partnerc.mediation.PartnerCAdapter" => 6,
        "com.adnet.mediation.partnerf.PartnerFAdapter" => 7,
        "com.partnerg.adapters.PartnerGAdapter" => 8,
        "com.adnet.mediation.partnerd.PartnerDAdapter" => 9,
        "WMRewardVideoCustomEvent" or "WMInterstitialCustomEvent" => 10,
        "BUExpressFullscreenVideoCustomEvent" or "BUExpressRewardedVideoCustomEvent" => 10,
        "com.partnerh.PartnerHAdapter" => 11,
        "com.adnet.mediation.partnere.PartnerEAdapter" => 12,
        LoadJavaClassHelper.PartnerICustomEventInterstitialVideoNativeClass => 14,
        LoadJavaClassHelper.PartnerIToAdnetRewardVideoAdapterClass => 14,
        "com.partnerj.mediation.InterstitialAdapter" or "com.partnerj.mediation.VideoAdapter" => 15,
        _ => 0,
    };

    /// <summary>
    /// A null or empty name falls back to the Android report table, so a manager need not set one.
    /// </summary>
    public static string TableOr(string? tableName) =>
        string.IsNullOrEmpty(tableName) ? LoadJavaClassHelper.AndroidReportTableName : tableName;

    /// <summary>
    /// Failure goes into the failure column and secondFailure into reserve2, so the two may differ.
    /// For example, a second-network video with nothing to show while loading gives scene 5, action
    /// 10, ad_source 10, failure 1, reserve2 1 and mediation_type 10.
    /// </summary>
    public string ToRow(int source, int secondFailure, string version, int mediationType)
    {
        // Read once, so both time columns hold the same second; two reads could fall on either
        // side of a change.
        long now = AdSlot.Now;
        return new ReportRow()
            .Add("uptime2", now)
            .Add("player_time", now)
            .Add("scene", (int)Kind)
            .Add("action", (int)Action)
            .Add("ad_source", source)
            .Add("commercial", 1)
            .Add("failure", Failure)
            .Add("remove_ads", 0)
            .Add("reserve1", Seconds)
            .Add("reserve2", secondFailure)
            .Add("reserve3", Adapter)
            .Add("reserve4", version)
            .Add("scene1", Place.scene1)
            .Add("cid", Place.cid)
            .Add("completion", Place.completion)
            .Add("retry_show", Place.retry_show)
            .Add("mediation_type", mediationType)
            .ToString();
    }
}
