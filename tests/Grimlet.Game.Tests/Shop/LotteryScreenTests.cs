/*
 * Plays the box lottery and the robot slot machines through their screens and checks that what the
 * player gains, what the reward panel shows and what the managers record agree. Draws take frames,
 * so the tests run the game until a widget or panel appears before they go on. Gains yields the
 * change in the player's goods over an action, spent tickets and currency included. The reward
 * panel has to be read before Collect closes it.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class LotteryScreenTests
{
    [Fact]
    public void The_slot_machine_holds_its_tongue_from_the_spin_to_the_prize()
    {
        using var game = TestGame.AtHub(30);
        game.SetAmount(SpecialItemIdConstVal.LOTTERYTICKET, 1);
        game.Open(Wndid.RobotLotteryUI);
        // The tip has to be seen once first; otherwise its absence at the win would prove nothing.
        game.RunUntil(() => game.IsShown("LuckyBuffTips"));
        game.Tap("SpinBtn");
        game.RunUntil(() => game.IsShown("Win"));
        Assert.False(game.IsShown("LuckyBuffTips"));
    }

    [Fact]
    public void Eight_draws_win_each_prize_once_and_then_the_hidden_box_pays_once()
    {
        using var game = TestGame.AtPass(20);
        game.Open(Wndid.LotteryUI);
        for (int box = 1; box <= LotteryMgr.BoxCount; box++)
        {
            var won = game.Gains(() =>
            {
                game.TapThrough("OpenBtn", "BuyKeyConfirm");
                game.RunUntil(() => game.IsShown("Pick1"));
                game.Tap($"Pick{box}");
                game.WaitFor(Wndid.CommonGetItemUI);
            });
            Assert.Equal(game.Shown(Wndid.CommonGetItemUI), won);
            Collect(game);
        }

        var record = game.Data.GetLotteryMgr().GetData();
        // Prizes come in no fixed order, so they are sorted; equality with 1 to 8 rules out both a
        // repeat and a gap.
        Assert.Equal(Enumerable.Range(1, 8), record.m_AcquireRecord.Order());
        Assert.Equal(7, game.Data.GetMiscMgr().SumPurchaseTimes);
        var hidden = game.Gains(() =>
        {
            game.Tap("ExtraBox_UI/Button");
            game.WaitFor(Wndid.CommonGetItemUI);
            // The extra time stays inside Gains so that a second payment after the panel appears
            // would be counted too.
            game.Run(2f);
        });
        Assert.Equal(300, hidden[VEX]);
        Assert.Equal(game.Shown(Wndid.CommonGetItemUI), hidden);

        game.ComeBack();
        Assert.False(game.Data.GetLotteryMgr().IsHideReward());
        game.Open(Wndid.LotteryUI);
        Assert.False(game.IsShown("OpenBtn"));
    }

    [Fact]
    public void A_draw_under_way_ignores_the_button_and_is_granted_and_shown_when_the_screen_closes()
    {
        using var game = TestGame.AtHub(20);
        game.Open(Wndid.LotteryUI);
        game.TapThrough("OpenBtn", "BuyKeyConfirm");
        game.Tap("OpenBtn");
        Assert.False(game.IsShown("BuyKeyConfirm"));

        // Only the back press is wrapped, so closing the screen must itself grant the goods; the
        // reward panel may follow during the next Run.
        var won = game.Gains(game.PressBack);
        game.Run(4f);
        var record = game.Data.GetLotteryMgr().GetData();
        Assert.Equal((1, 1), (record.m_AcquireRecord.Count, record.m_OpenIndex.Count));
        Assert.Equal(won, game.Shown(Wndid.CommonGetItemUI));
    }

    [Fact]
    public void A_draw_pays_once_even_if_the_screen_closes_in_the_frame_of_its_end()
    {
        using var game = TestGame.AtHub(20);
        // This is the manager's live list, so Count grows with each draw below.
        var won = game.Data.GetLotteryMgr().GetData().m_AcquireRecord;
        BeginDraw();
        int start = game.Frames;
        game.RunUntil(() => won.Count > 0);
        int length = game.Frames - start;

        // Closes the screen two, one and zero frames before the measured end. The measured draw
        // left one prize, so the counts must be 2, 3 and 4; a draw paid both by the close and by
        // its own end would exceed them.
        for (int early = 2; early >= 0; early--)
        {
            BeginDraw();
            game.Step(length - early);
            game.PressBack();
            Assert.Equal(4 - early, won.Count);
        }

        void BeginDraw()
        {
            game.Reopen(Wndid.LotteryUI);
            game.TapThrough("OpenBtn", "BuyKeyConfirm");
        }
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

        // The first spin always brings a pair of robot chips.
        int pair = GeneralSetting.Ints("RobotLotteryRewardRatio1")[1];
        // One of the 12 tickets paid for the spin. The chips are the number in reward row 1001
        // times the ratio at index 1, the one for a pair.
        Assert.Equal((11, pair * game.Tables.RobotLottery_reward[1001].number), (game.Amount(rules.PriceItemId), game.Amount(rules.ChipItemId)));

        // One chip more than the robot costs: the exchange takes ChipsForRobot, and the chip left
        // over raises the jackpot by JackpotPerChip, which DiamondNum must show.
        game.SetAmount(rules.ChipItemId, rules.ChipsForRobot + 1);
        game.Open(Wndid.RobotLotteryUI);
        Array.ForEach(["RobotConvertBtn", "RobotShowClose", "ConvertTipsBtn"], game.Tap);
        game.Run(1f);
        Assert.Equal($"{rules.JackpotStart + rules.JackpotPerChip}", game.TextOf("DiamondNum"));
        Assert.True(game.Data.GetWeaponMgr().GetWeaponOpenState(game.Tables.ItemData[rules.RobotItemId]));
    }

    [Fact]
    public void A_prize_that_waits_when_the_slot_machine_goes_is_shown_in_the_hub()
    {
        using var game = TestGame.AtHub(30);
        int ticket = game.Data.GetRobotLotteryMgr().GetRules(RobotLotteryIndex.OneRobot).PriceItemId;
        game.Grant(ticket, 1);
        game.Open(Wndid.RobotLotteryUI);
        var won = game.Gains(() => game.Tap("SpinBtn"));
        game.App.gUiMgr.ClosePanel(Wndid.RobotLotteryUI);
        game.WaitFor(Wndid.CommonGetItemUI);
        // The gain counts the spent ticket as -1; adding it back leaves the prize alone, as the
        // panel shows it.
        Assert.Equal(won.With(ticket, 1), game.Shown(Wndid.CommonGetItemUI));
    }

    [Fact]
    public void The_second_machine_takes_premium_currency_pays_what_its_reels_show_and_stops_for_the_day()
    {
        const RobotLotteryIndex Second = RobotLotteryIndex.TwoRobot;
        using var game = TestGame.AtHub(Shopping.EveryEntryIntroduced);
        var rules = game.Data.GetRobotLotteryMgr().GetRules(Second);
        game.SetAmount(VEX, 10_000);
        // Leaves eight spins for today, which the loop uses up. The count is saved before Approach
        // leaves the game and comes back, so that it is still there.
        game.Data.GetRobotLotteryMgr().GetRobotLotteryItem(Second).m_TodayLotteryCount = rules.SpinsPerDay - 8;
        Goods Spin() => game.Gains(() =>
        {
            game.TapAndCollect("SpinBtn");
            if (game.IsShown("CollectBtn"))
                game.TapAndCollect("CollectBtn");
        });
        void Approach(int days)
        {
            game.ComeBack(days);
            game.Enter("RobotLottery", Wndid.RobotLotteryUI);
            game.Tap("RobotItemBtn2");
        }

        game.Data.GetRobotLotteryMgr().SaveData();
        Approach(days: 0);
        for (int spin = 0; spin < 8; spin++)
        {
            var won = Spin();
            var reels = game.Panel<RobotLotteryUI>().Node.GetAllInChildren<SlotMachine>();
            var symbols = reels.CountBy(reel => game.Tables.RobotLottery_reward[rules.Symbols[reel.CurRollIndex()]]);
            double passGold = game.Data.GetPassMgr().GetCurNormalPassItem()!.totalGold;
            // Works out the pay from the reels alone. The ratio's index falls as more reels agree:
            // with three reels, three alike use index 0, a pair index 1 and a single symbol index
            // 2. Gold is also multiplied by the pass item's totalGold.
            var due = Goods.Of(symbols.Select(alike =>
                (alike.Key.itemId,
                    alike.Key.number * rules.AmountRatios[reels.Count - alike.Value] * (alike.Key.itemId == GOLD ? passGold : 1))));
            Assert.Equal(due.With(VEX, -rules.Price), won);
        }

        Approach(days: 0);
        Assert.Empty(Spin());
        Approach(days: 1);
        Assert.NotEmpty(Spin());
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
        Assert.Equal(Enumerable.Range(1, LotteryMgr.BoxCount), LotteryTest.LottyeryRound().Order());
        // Each tally line ends in its count after the last space, and the counts of all IDs must
        // add up to the 50 spins.
        Assert.Equal(50, lines.Where(line => line.StartsWith("ID: ")).Sum(line => int.Parse(line.Split(' ')[^1])));
    }

    private static void Collect(TestGame game)
    {
        game.WaitFor(Wndid.CommonGetItemUI);
        game.Tap("CloseBtn");
    }
}
