using static Grimlet.Game.BehaviorTypeConstVal;
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>The gifts that come with store products. The offers' popups and the delivery both ask here, so that they agree.</summary>
public static class OfferGifts
{
    /// <summary>The contents of a setting as items; a missing setting has none.</summary>
    public static List<ItemDTO> ItemsOf(string setting, int reason) =>
        Inventory.DealItems(Tables.GeneralConfigData.Get(setting)?.contents ?? [], reason) ?? [];

    public static List<ItemDTO> OfLimitedWeapon(string? product) => PairOf(product, LIMIT_WEAPON, LIMIT_WEAPON_GIFT, OPT_LIMIT_WEAPON);

    public static List<ItemDTO> OfRotatingOffer(string? product) =>
        PairOf(product, LOOP_LIMIT_ACTIVITY_PRODUCT, LOOP_LIMIT_ACTIVITY_GIFT, OPT_TIME_GIFT1);

    /// <summary>One setting lists the products, and another two gifts for each of them.</summary>
    private static List<ItemDTO> PairOf(string? product, string products, string gifts, int reason)
    {
        int offer = OrbisPurchaseUtilsPlugin.IndexIn(product, products);
        return offer >= 0 && ItemsOf(gifts, reason).Chunk(2).ElementAtOrDefault(offer) is { Length: 2 } pair ? [.. pair] : [];
    }
}
