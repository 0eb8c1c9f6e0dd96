/*
 * Plants a mistake in a shipped table, runs the content rule that watches it and expects a single
 * fault that names the reason. Each case gives the rule, the table, the right text and the wrong
 * text put in its place.
 */
namespace Grimlet.Game.Tests;

public class OfferCheckTests
{
    [Theory]
    [InlineData(typeof(ProductKeysRule), "Lottery_data/draws", "lottery.299.", "lottery.298.", "does not sell")]
    [InlineData(typeof(ProductKeysRule), "GeneralConfig/packages", "Scout Kit,,7004", "Scout Kit,,7001", "differ from those delivered")]
    [InlineData(typeof(ActivityRule), "Activity/activities", "PassReward,2026-01-01|", "PassReward,", "pairs of a start")]
    [InlineData(typeof(EvilOriginRule), "GeneralConfig/evil-origin", "EvilSwitchDay,5", "EvilSwitchDay,7", "never begins")]
    [InlineData(typeof(EvilOriginRule), "EvilOriginFakePlayerGroup/balance", "\n7,", "\n777,", "level 7 has no rivals")]
    [InlineData(typeof(EvilOriginRule), "EvilOriginRankReward/ranks", ",26,50,", ",26,49,", "rank 50 of the group")]
    [InlineData(typeof(ChestsRule), "Drop/chests", "200002,7008", "200002,7016", "cannot show item 7016")]
    [InlineData(typeof(OfferRewardsRule), "MoneyBagTask/tiers", "7002|15", "7099|15", "'7099|15' is no reward")]
    public void An_authoring_mistake_is_reported(Type rule, string table, string right, string wrong, string reason)
    {
        string file = $"tables/{table}.csv";
        // Replace changes nothing when the right text is not in the table, so a case has to be
        // updated along with the shipped row it quotes.
        var content = ContentLibrary.Shipped.With((file, ContentLibrary.Shipped.ReadText(file).Replace(right, wrong)));
        var report = new ContentReport();

        ((ICheckRule)Activator.CreateInstance(rule)!).Check(content, report);

        Assert.Contains(reason, Assert.Single(report.Faults));
    }
}
