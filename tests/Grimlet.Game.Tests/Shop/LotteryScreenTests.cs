using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class LotteryScreenTests
{
    [Fact]
    public void Eight_draws_win_each_prize_once_and_then_the_hidden_box_pays_once()
    {
        using var game = TestGame.AtPass(20);
        game.Open(Wndid.LotteryUI);
        for (int box = 1; box <= LotteryMgr.BoxCount; box++)
        {
            game.Tap("OpenBtn");
            game.Tap("BuyKeyConfirm");
            game.RunUntil(() => game.IsShown("Pick1"));
            game.Tap($"Pick{box}");
            Collect(game);
        }

        var record = game.Data.GetLotteryMgr().GetData();
        Assert.Equal(Enumerable.Range(1, 8), record.m_AcquireRecord.Order());
        Assert.Equal(7, game.Data.GetMiscMgr().SumPurchaseTimes);
        double before = game.Amount(VEX);
        game.Tap("Button");
        Collect(game);
        Assert.Equal((before + 300, false), (game.Amount(VEX), game.Data.GetLotteryMgr().IsHideReward()));
    }

    [Fact]
    public void A_draw_under_way_ignores_the_button_and_is_granted_when_the_screen_closes()
    {
        using var game = TestGame.AtPass(20);
        game.Open(Wndid.LotteryUI);
        game.Tap("OpenBtn");
        game.Tap("BuyKeyConfirm");
        game.Tap("OpenBtn");
        Assert.False(game.IsShown("BuyKeyConfirm"));

        game.PressBack();
        game.Run(4f);
        var record = game.Data.GetLotteryMgr().GetData();
        Assert.Equal((1, 1), (record.m_AcquireRecord.Count, record.m_OpenIndex.Count));
    }

    [Fact]
    public void Tickets_are_bought_spun_for_chips_and_the_chips_build_the_robot_and_seed_the_jackpot()
    {
        using var game = TestGame.AtPass(30);
        var rules = game.Data.GetRobotLotteryMgr().GetRules(RobotLotteryIndex.OneRobot);
        game.Open(Wndid.RobotLotteryUI);
        game.Tap("SpinBtn");
        game.Tap("ShopBuy2Btn");
        Collect(game);
        game.Tap("RobotLotteryShopClose");
        Assert.Equal(12, game.Amount(rules.PriceItemId));

        game.Tap("SpinBtn");
        game.Tap("BackBtn");
        game.Tap("CollectBtn");
        Collect(game);
        Assert.Equal((11, 6), (game.Amount(rules.PriceItemId), game.Amount(rules.ChipItemId)));

        game.SetAmount(rules.ChipItemId, rules.ChipsForRobot + 1);
        game.Open(Wndid.RobotLotteryUI);
        Array.ForEach(["RobotConvertBtn", "RobotShowClose", "ConvertTipsBtn"], game.Tap);
        game.Run(1f);
        Assert.Equal($"{rules.JackpotStart + rules.JackpotPerChip}", game.TextOf("DiamondNum"));
        Assert.True(game.Data.GetWeaponMgr().GetWeaponOpenState(game.Tables.ItemData[rules.RobotItemId]));
    }

    [Fact]
    public void Both_lotteries_follow_the_weights_of_their_tables()
    {
        using var game = TestGame.Started();
        const int Draws = 20000;
        var prizes = Enumerable.Range(0, Draws).CountBy(_ => LotteryDraw.PrizeId(2, isWon: id => id == 8, Rng.Weighted)).ToDictionary();
        int[][] left = [.. game.Tables.Lottery_data[2].lotteryProbability.Chunk(2).Where(pair => pair[0] != 8)];
        Assert.DoesNotContain(8, prizes.Keys);
        Assert.All(left, pair => Assert.Equal((double)pair[1] / left.Sum(other => other[1]), (double)prizes[pair[0]] / Draws, 0.01));

        // A spin is decided by the clock's second, so one minute holds every outcome.
        const int Seconds = 60;
        var machines = game.Data.GetRobotLotteryMgr();
        foreach (var machine in Enum.GetValues<RobotLotteryIndex>())
        {
            machines.AddLotteryCount(machine);
            int[] weights = machines.GetRules(machine).LevelWeights();
            var levels = Enumerable.Range(0, Seconds).CountBy(second =>
            {
                game.Clock.Advance(TimeSpan.FromSeconds(1));
                machines.RobotLottery(out int level, out _, machine, []);
                return level;
            }).ToDictionary();
            Assert.All(weights.Index(), level => Assert.Equal((double)level.Item / weights.Sum(), (double)levels[level.Index + 1] / Seconds, 0.05));
        }
    }

    [Fact]
    public void A_season_step_pays_its_free_reward_once_and_its_paid_ones_after_the_purchase()
    {
        using var game = TestGame.AtPass(20);
        game.Data.GetMiscMgr().InitSurvivalBadge();
        var step = SeasonMilestone.OfThisSeason().First();
        game.Grant(SURVIVAL_BADGE_ID, step.Threshold);
        var rewards = step.Paid.Prepend(step.Free).ToList();
        var before = rewards.ConvertAll(reward => game.Amount(reward.itemId));

        game.Open(Wndid.RewardThat);
        Array.ForEach(["task1/GetBtn", "task1/GetMoreBtn", "BuyBtn"], game.Tap);
        game.RunUntil(() => !game.IsOpen(Wndid.RewardThat2));
        game.App.gUiMgr.ClosePanel(Wndid.CommonGetItemUI);
        game.Tap("task1/GetBtn");
        game.Tap("task1/GotBtn");
        Assert.Equal(rewards.Select(reward => reward.num), rewards.Zip(before, (reward, held) => game.Amount(reward.itemId) - held));
    }

    [Fact]
    public void The_simulators_run_from_their_start_option_and_report_their_tallies()
    {
        using var game = new TestGame(new DriveOptions { Mode = StartMode.Simulators });
        game.Tap("LotteryTest/随机50次");
        game.Tap("RobotLotteryTest/随机50次");
        game.Run(30f);
        game.Tap("第8次的概率");

        var lines = game.TakeErrors();
        Assert.Contains("总次数： 50", lines);
        Assert.Equal(50, lines.Where(line => line.StartsWith("ID: ")).Sum(line => int.Parse(line.Split(' ')[^1])));
    }

    private static void Collect(TestGame game)
    {
        game.WaitFor(Wndid.CommonGetItemUI);
        game.Tap("CloseBtn");
    }
}
