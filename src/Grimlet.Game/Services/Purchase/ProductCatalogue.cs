/*
 * Lists the keys of the game's products and turns them into the JSON that names them to the store.
 * A key has four parts split by dots: kind, price in cents, item id and count, so
 * "vex.499.7005.140" is 140 of item 7005 for 499 cents. ToJson puts the prefix before each key.
 */
namespace Grimlet.Game;

/// <summary>Every product that the game announces to the store.</summary>
public static class ProductCatalogue
{
    /// <summary>A product id is this prefix and a <see cref="ProductKey"/>.</summary>
    public const string Prefix = "com.tarnquill.gp.";

    /// <summary>
    /// The kind must have an entry in PurchaseDelivery's s_kinds, or CanDeliver turns the paid
    /// order down. The price helps to tell keys apart: "lottery.299.1017.1" and
    /// "lottery.499.1017.1" differ only there.
    /// </summary>
    public static readonly IReadOnlyList<string> Keys =
    [
        "vex.99.7005.25", "vex.499.7005.140", "vex.999.7005.325", "vex.1999.7005.665", "vex.4999.7005.1750", "vex.9999.7005.3700",
        "weapon.799.2006.1", "weapon.1999.10005.1", "vex.499.7005.280", "weapon.2999.10007.1", "weapon.4999.10008.1",
        "growth.499.90052.1", "growth.1999.90053.1", "misc.1999.90055.1", "weapon.9999.10009.1", "discount.9999.10009.1",
        "discount.1499.90056.1", "skin.2999.90056.1", "upgrade.99.90058.1", "upgrade.499.90059.1", "upgrade.1499.90060.1",
        "upgrade.4999.90061.1", "activity.999.90063.1", "vex.499.7005.420", "month.499.90064.1", "month.499.90065.1",
        "misc.499.910006.1", "misc.299.910006.1", "misc.1499.910008.1", "misc.999.910008.1", "discount.9999.10013.1",
        "misc.4999.90069.150", "misc.9999.90069.300", "discount.9999.10014.1", "evil.99.90070.1", "evil.299.90071.1",
        "evil.499.90072.1", "evil.999.90073.1", "evil.1999.90081.1", "giftbag.499.90074.1", "giftbag.1499.90075.1",
        "giftbag.4999.90076.1", "giftbag.999.90077.1", "giftbag.2999.90078.1", "giftbag.4999.90079.1", "giftbag.9999.90080.1",
        "lottery.299.1017.1", "lottery.499.1017.1", "lottery.999.1017.1", "lottery.1999.1017.1", "lottery.2999.1017.1",
        "lottery.2999.10171.1", "lottery.4999.1017.1", "lotteryticket.199.7016.1", "lotteryticket.1999.7016.10",
        "weapon.4999.2013.1", "weapon.9999.1018.1", "evil.99.90084.1",
    ];

    /// <summary>
    /// Gives a flat array of strings, in the order of Keys.
    /// </summary>
    public static string ToJson() => System.Text.Json.JsonSerializer.Serialize(Keys.Select(key => Prefix + key));
}
