/*
 * Pins down how the two picks in Odds treat a roll that lands exactly on a running total.
 */
namespace Grimlet.Game.Tests;

public sealed class FixedOddsTests
{
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(29, 1, 1)]
    [InlineData(30, 3, 1)]
    [InlineData(50, -1, 3)]
    [InlineData(51, -1, -1)]
    public void A_roll_on_a_border_falls_to_the_side_that_the_rule_says_and_one_past_the_weights_hits_nothing(
        int roll, int above, int reaching)
    {
        // The running totals are 0, 30, 30 and 50. A roll of 30 is first exceeded at index 3 but
        // first reached at index 1.
        int[] weights = [0, 30, 0, 20];

        Assert.Equal((above, reaching), (Odds.FirstAbove(roll, weights), Odds.FirstReaching(roll, weights)));
    }
}
