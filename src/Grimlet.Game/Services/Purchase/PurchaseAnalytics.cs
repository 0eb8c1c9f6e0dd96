/*
 * Turns a booked purchase into attribution events: its revenue, and the milestones that the
 * player's running total or purchase count has just reached. PurchaseDelivery.Book calls it after
 * raising both sums, with money in cents.
 */
using System.Globalization;

namespace Grimlet.Game;

/// <summary>The attribution events of a purchase.</summary>
internal static class PurchaseAnalytics
{
    private static readonly int[] s_dollarMilestones = [5, 10, 20, 50, 100];

    /// <summary>
    /// 499 cents go out as "4.99"; the invariant culture keeps the decimal point whatever the
    /// device's language.
    /// </summary>
    public static void AfPurchaseAmount(string productId, double cents) => ORBISAnalyticsManager.trackEvent("af_purchase", new()
    {
        ["af_revenue"] = (cents / 100).ToString(CultureInfo.InvariantCulture),
        ["af_content_type"] = "inner_purchase",
        ["af_content_id"] = productId,
        ["af_currency"] = "USD",
    });

    /// <summary>
    /// The old total is excluded and the new one included, so a milestone already reached is not
    /// sent again: 500 to 1000 sends "10" but not "5", while 0 to 5000 sends 5, 10, 20 and 50.
    /// </summary>
    public static void AfLogSumPurchase(double oldV, double newV) =>
        TrackMilestones([.. s_dollarMilestones
            .Where(dollars => oldV < dollars * 100 && dollars * 100 <= newV)
            .Select(dollars => $"{dollars}")]);

    public static void AfLogSumPurchaseTimes(int newV) => TrackMilestones(newV is 1 or 2 or 5 or 10 ? [$"{newV}t"] : []);

    /// <summary>Milestones count only on the account's first day and in its first week.</summary>
    private static void TrackMilestones(List<string> milestones)
    {
        // The two checks are independent, so a milestone that passes both is sent under both
        // names.
        if (Misc.IsCreateInDay(1))
            milestones.ForEach(milestone => ORBISAnalyticsManager.trackEvent("af_vj_1day_iap_done_" + milestone));
        if (Misc.GetCreateDays() <= 6)
            milestones.ForEach(milestone => ORBISAnalyticsManager.trackEvent("af_vj_7day_iap_done_" + milestone));
    }
}
