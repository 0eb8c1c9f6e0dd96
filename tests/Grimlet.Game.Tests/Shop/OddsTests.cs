/*
 * Draws from chests, gem boxes and lotteries many times and compares each outcome's share with its
 * weight divided by the sum of the weights. Random draws are repeated Draws times, whereas slot
 * machine spins follow from the clock's second, so their tests step through one minute. CountBy
 * tallies most outcomes, and AssertShares compares them where the weights come as pairs of id and
 * weight.
 */
namespace Grimlet.Game.Tests;

/// <summary>Many seeded draws, counted against the weights of the tables.</summary>
public class OddsTests
{
    /// <summary>
    /// For a share of one half, 20000 draws give a standard deviation of about 0.0035, so a
    /// tolerance of 0.01 is nearly three of them.
    /// </summary>
    private const int Draws = 20000;

    [Fact]
    public void Chests_and_gem_boxes_follow_the_weights_of_their_tables()
    {
        using var game = TestGame.Started();
        var chest = ChestDraw.For(GameDatas.m_VEXBox)!;
        // The first item of a chest carries the index of its tier in paramStr2.
        var tiers = Enumerable.Range(0, Draws).CountBy(_ => int.Parse(chest.Single()![0].paramStr2!)).ToDictionary();
        int[] weights = game.Tables.DropData[210001].rate;
        Assert.All(weights.Index(), tier => Assert.Equal((double)tier.Item / weights.Sum(), (double)tiers[tier.Index] / Draws, 0.01));

        var levels = Enumerable.Range(0, Draws).CountBy(_ => GemMgr.LevelOf(HD_GemBox10D.DrawGem())).ToDictionary();
        // Band values are ten-thousandths, and the last two digits of an Id are the level: an Id
        // of 203 would mean level 3.
        Assert.All(GeneralSetting.IntPairs(GeneralConfigConstVal.GEMBOXLV_RATE),
            band => Assert.Equal(band.Value / 10000.0, (double)levels[band.Id % 100] / Draws, 0.01));
    }

    [Fact]
    public void Both_lotteries_follow_the_weights_of_their_tables()
    {
        using var game = TestGame.Started();
        var prizes = Enumerable.Range(0, Draws).CountBy(_ => LotteryDraw.PrizeId(2, isWon: id => id == 8, Rng.Weighted)).ToDictionary();
        // Prize 8 counts as won, so its weight leaves the sum: with weights 30, 50 and a won 20,
        // the first should come up in 30 of 80 draws.
        int[][] left = [.. game.Tables.Lottery_data[2].lotteryProbability.Chunk(2).Where(pair => pair[0] != 8)];
        Assert.DoesNotContain(8, prizes.Keys);
        Assert.All(left, pair => Assert.Equal((double)pair[1] / left.Sum(other => other[1]), (double)prizes[pair[0]] / Draws, 0.01));

        // A spin is decided by the clock's second, so one minute holds every outcome.
        const int Seconds = 60;
        var machines = game.Data.GetRobotLotteryMgr();
        foreach (var machine in Enum.GetValues<RobotLotteryIndex>())
        {
            // Counts one spin beforehand, because a machine's first spin has a fixed outcome that
            // would distort the shares.
            machines.AddLotteryCount(machine);
            int[] weights = machines.GetRules(machine).LevelWeights();
            var levels = Enumerable.Range(0, Seconds).CountBy(second =>
            {
                game.Clock.Advance(TimeSpan.FromSeconds(1));
                machines.RobotLottery(out int level, out _, machine, []);
                return level;
            }).ToDictionary();
            // Levels start at 1 but weights at index 0. The tolerance of 0.05 allows for three
            // spins of the 60.
            Assert.All(
                weights.Index(),
                level => Assert.Equal((double)level.Item / weights.Sum(), (double)levels[level.Index + 1] / Seconds, 0.05));
        }
    }

    [Theory]
    [InlineData(200001)]
    [InlineData(210001)]
    [InlineData(220001)]
    [InlineData(230001)]
    public void Every_kind_of_chest_gives_on_average_what_its_rows_say(int tierRow)
    {
        const int level = 9;
        using var game = TestGame.Started();
        game.Train(level);
        int kind = tierRow / 10000;
        var chest = ChestDraw.For(kind)!;
        // A ten-chest pack has one chest that leads with an extra item; taking the first that
        // leads with gold leaves an ordinary one to measure.
        IEnumerable<ItemDTO> Open() =>
            kind == GameDatas.m_ChristmasBox ? [chest.FirstItem(0)!]
            : kind == GameDatas.m_VEXTenBox ? chest.Pack().First(items => items[0].itemId == SpecialItemIdConstVal.GOLD)
            : chest.Single()!;

        var given = Goods.Of(Enumerable.Range(0, Draws).SelectMany(_ => Open()).Select(item => (item.itemId, item.num)));
        int[] weights = game.Tables.DropData[tierRow].rate;
        foreach (var row in game.Tables.BoxDropTypeMap[kind].Select(id => game.Tables.BoxDropRandomMap[id]))
        {
            // A row is an item id followed by the two ends of a range for each tier. With ranges
            // 10 to 20 and 30 to 50 and weights 3 and 1, the mean is (15 * 3 + 40 * 1) / 4 =
            // 21.25.
            double mean = row.Skip(1).Chunk(2).Zip(weights, (range, weight) => range.Average() * weight).Sum() / weights.Sum();
            // Gold rows are scaled by the coinParams of the trained level; other items are paid as
            // written.
            double worth = row[0] == SpecialItemIdConstVal.GOLD ? game.Tables.GoldParamsConfig[level].coinParams : 1;
            Assert.Equal(worth, given[row[0]] / Draws / mean, 0.06 * worth);
        }
    }

    [Fact]
    public void One_chest_of_each_ten_leads_with_an_extra_item_drawn_by_its_weight()
    {
        using var game = TestGame.Started();
        var pack = ChestDraw.For(GameDatas.m_VEXTenBox)!;
        int[][] extras = [.. GeneralSetting.Ints(GeneralConfigConstVal.SHOPTEN_BOXEXITEM).Chunk(3)];
        // Single also fails unless exactly one chest of the pack leads with something other than
        // gold.
        var drawn = Enumerable.Range(0, Draws)
            .Select(_ => pack.Pack().Single(items => items[0].itemId != SpecialItemIdConstVal.GOLD)[0].itemId);

        AssertShares(extras.Select(extra => (extra[0], extra[2])), drawn, 0.02);
    }

    [Theory]
    [InlineData(RobotLotteryIndex.OneRobot)]
    [InlineData(RobotLotteryIndex.TwoRobot)]
    public void A_slot_machines_symbols_follow_their_weights_and_each_can_come_up_at_each_prize_level(RobotLotteryIndex machine)
    {
        using var game = TestGame.Started();
        var machines = game.Data.GetRobotLotteryMgr();
        var rules = machines.GetRules(machine);
        machines.AddLotteryCount(machine);
        var minute = Enumerable.Range(0, 60).Select(_ =>
        {
            game.Clock.Advance(TimeSpan.FromSeconds(1));
            var symbols = new Dictionary<int, int>();
            machines.RobotLottery(out int level, out var _, machine, symbols);
            return (Level: level, Lead: symbols.Keys.First());
        }).ToLookup(spin => spin.Level, spin => spin.Lead);
        // The rule's symbols must be in ascending order, since the drawn ones are sorted before
        // the comparison.
        Assert.All(minute, level => Assert.Equal(rules.Symbols, level.Distinct().Order()));

        // With so few outcomes, the best to be had is a share that is right to within two spins.
        Assert.All(
            minute, level => AssertShares(rules.RewardsAt(level.Key).Select(pair => (pair[0], pair[1])), level, 2.0 / level.Count()));
    }

    private static void AssertShares(IEnumerable<(int Id, int Weight)> weights, IEnumerable<int> drawn, double tolerance)
    {
        // An id that is never drawn counts as a share of 0, and drawn ids without a weight still
        // lower the shares of the others.
        var counts = drawn.CountBy(id => id).ToDictionary();
        double total = weights.Sum(entry => entry.Weight);
        Assert.All(
            weights,
            entry => Assert.Equal(entry.Weight / total, (double)counts.GetValueOrDefault(entry.Id) / counts.Values.Sum(), tolerance));
    }
}
