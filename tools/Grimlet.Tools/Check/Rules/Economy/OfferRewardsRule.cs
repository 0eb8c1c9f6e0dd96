/*
 * Gathers the rewards of many tables and settings as flat lists of numbers and runs them through
 * one local function, CheckPairs, which reads them two at a time. Each call supplies the rows and
 * a function that turns a row into its list, so a new source of rewards needs just one more call.
 * Packages come first, because their contents stand in general settings that are then tested along
 * with the fixed gift settings.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Tools;

/// <summary>Whatever an offer, an activity or a lottery gives is written as pairs of a known item and a count.</summary>
public sealed class OfferRewardsRule : ICheckRule
{
    private static readonly string[] s_giftSettings =
    [
        FIRST_PURCHASE_REWARD_NEW, SHOP_FIRST_SALE, LOOP_LIMIT_ACTIVITY_GIFT, LIMIT_WEAPON_GIFT, LIMIT_SKIN_GIFT, TIME_GIFT1,
        TIME_GIFT2_PRODUCT, LOTTERY_EXTRA_BOX,
    ];

    public void Check(ContentLibrary content, ContentReport report)
    {
        var tables = content.Catalog<TableCatalog>();
        var items = tables.Get<Item>();
        var settings = tables.Get<GeneralConfig>();
        var packages = items.items.Where(item => item.showtype == ItemTypeConstVal.PACKAGE).ToList();
        foreach (var package in packages.Where(package => settings.Get(package.gamename) is null))
            report.Add(package.Source, $"the package is empty: list its items in a general setting named '{package.gamename}'");

        // A package's gamename doubles as the key of the setting that lists its items. IntersectBy
        // passes over a key without a row; for packages the loop above has reported that.
        var giftKeys = s_giftSettings.Concat(packages.Select(package => package.gamename));
        CheckPairs(settings.items.IntersectBy(giftKeys, row => row.id), row => row.Ints());
        CheckPairs(tables.Get<DiamondOffer>().items, row => row.diamondOfferContent);
        CheckPairs(tables.Get<Game.Data.HD_SevenDaysReward>().items, row => row.award.Select(value => (int)value));
        CheckPairs(tables.Get<Lottery_content>().items, row => row.lotteryItemNumber);
        CheckPairs(tables.Get<MoneyBagTask>().items, row => row.moneyBagReward);
        CheckPairs(tables.Get<RobotLottery_reward>().items, row => [row.itemId, row.number]);
        // A row uses the columns reward1 up to reward followed by num, and the first two numbers
        // of each are its item and count.
        CheckPairs(tables.Get<PassReward>().items, row =>
            Enumerable.Range(1, row.num).SelectMany(step => row.Column<int[]>($"reward{step}")!.Take(2)));
        CheckPairs(tables.Get<EvilOriginChallenge>().items, row => row.chapterReward);
        CheckPairs(tables.Get<EvilOriginRankReward>().items, row => row.reward);
        // A pair with item 0 is left out before the test, since 0 would not be looked up as a
        // reward here.
        CheckPairs(tables.Get<EvilOriginTurntable>().items, row =>
            row.content.Chunk(2).Where(pair => pair[0] != 0).SelectMany(pair => pair));

        void CheckPairs<T>(IEnumerable<T> rows, Func<T, IEnumerable<int>> pairsOf) where T : TableRecord
        {
            foreach (var row in rows)
            {
                // An odd number of values leaves a last chunk of one, which is reported like an
                // unknown id: 5, 2, 7 gives the pair 5|2 and the lone 7. An empty list has no
                // chunks and passes.
                foreach (int[] pair in pairsOf(row).Chunk(2).Where(pair => pair.Length < 2 || items.Get(pair[0]) is null))
                    report.Add(row.Source, $"'{string.Join('|', pair)}' is no reward: write an id of the table Item and a count");
            }
        }
    }
}
