/*
 * Collects the product keys named in settings, activities, offers, lotteries and chapters, and
 * tests that each is in ProductCatalogue and sells a known item. A second pass takes the offers
 * and chapters that also show their contents, and compares these with the setting that holds the
 * items of the package sold. The first pass reports bad keys, so the second can pass over them.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Tools;

/// <summary>Every product that a table names is one that the store sells, and it delivers what the table shows.</summary>
public sealed class ProductKeysRule : ICheckRule
{
    private static readonly string[] s_settingsWithOneProduct =
    [
        SHOP_FIRST_SALE_PRODUCT, TIME_GIFT1_PRODUCT, TIME_GIFT2_PRODUCT, LIMIT_SKIN, ForceLimitWeapon, SNOWLEOPARDPURCHASE,
        WINTERWYVERNPURCHASE, ROBOTLOTTERYPURCHASEITEMNUM1, ROBOTLOTTERYPURCHASEITEMNUM10,
    ];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        // An empty cell means that the row names no product, so it is not looked up.
        foreach (var (row, product) in Products(tables).Where(named => named.Product.Length > 0))
        {
            // The key is parsed only once the catalogue is known to hold it. Keys of the kind
            // lottery are exempt from the search in the table Item.
            if (!ProductCatalogue.Keys.Contains(product))
                report.Add(row.Source, $"the store does not sell '{product}': use a key of ProductCatalogue");
            else if (ProductKey.Parse(product) is { Kind: not "lottery" } key && tables.Get<Item>().Get(key.ItemId) is null)
                report.Add(row.Source, $"'{product}' sells item {key.ItemId}: add it to the table Item");
        }

        foreach (var offer in tables.Get<DiamondOffer>().items)
            CheckShownContents(tables, report, offer, offer.diamondOfferPack, offer.diamondOfferContent);
        foreach (var chapter in tables.Get<EvilOriginChallenge>().items)
            CheckShownContents(tables, report, chapter, chapter.chapterDiscountReward, chapter.chapterDiscountShow);
    }

    /// <summary>
    /// Settings with one product are read from content as a whole, those with several from
    /// contents. The daily gift names products in ParamStr as well, which is not read as products
    /// for other activities.
    /// </summary>
    private static IEnumerable<(TableRecord Row, string Product)> Products(TableCatalog tables)
    {
        var settings = tables.Get<GeneralConfig>().items;
        return
        [
            .. Named(settings.Where(row => s_settingsWithOneProduct.Contains(row.id)), row => [row.content]),
            .. Named(settings.Where(row => row.id is LIMIT_WEAPON or LOOP_LIMIT_ACTIVITY_PRODUCT), row => row.contents),
            .. Named(tables.Get<Activity>().items, row =>
                row.id == GameConstVal.DailyGift ? [.. row.PurchaseKey, .. row.ParamStr] : row.PurchaseKey),
            .. Named(tables.Get<DiamondOffer>().items, row => [row.diamondOfferPack]),
            .. Named(tables.Get<Lottery_data>().items, row => [row.lotteryPurchase]),
            .. Named(tables.Get<EvilOriginChallenge>().items, row => [row.chapterDiscountReward]),
        ];
    }

    /// <summary>
    /// Repeats the row for each of its products, so that a finding can point at the row. The cast
    /// gives rows of different tables one common type, which lets Products join them in a single
    /// list.
    /// </summary>
    private static IEnumerable<(TableRecord, string)> Named<T>(IEnumerable<T> rows, Func<T, string[]> products) where T : TableRecord =>
        rows.SelectMany(products, (row, product) => ((TableRecord)row, product));

    private static void CheckShownContents(TableCatalog tables, ContentReport report, TableRecord row, string product, int[] shown)
    {
        // An unsold key ends here before it is parsed; unless it is empty, the loop over Products
        // has reported it.
        if (!ProductCatalogue.Keys.Contains(product) || tables.Get<Item>().Get(ProductKey.Parse(product).ItemId) is not { } package)
            return;
        // A missing setting gives null, which is not true and so is reported. The order counts
        // too: 1, 10, 2, 5 does not match 2, 5, 1, 10.
        if (tables.Get<GeneralConfig>().Get(package.gamename)?.Ints().SequenceEqual(shown) != true)
            report.Add(row.Source, $"the items shown differ from those delivered: make them match the setting '{package.gamename}'");
    }
}
