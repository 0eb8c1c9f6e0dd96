/*
 * Tests the rules of both lotteries on their managers, without a screen: a slot machine's course
 * from first spin to jackpot, what survives a restart, and whether choosing the second of a spin
 * can pay off. A spin depends on the clock's second and on the spins counted before it. Spin
 * therefore advances the clock, draws, counts and grants in that order, while DrawInNextSecond
 * only advances and draws.
 */
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class LotteryTests
{
    private static RobotLotteryMgr Machines => Managers.GetRobotLotteryMgr();

    [Theory]
    [InlineData(RobotLotteryIndex.OneRobot)]
    [InlineData(RobotLotteryIndex.TwoRobot)]
    public void A_slot_machine_leads_to_its_robot_and_then_to_a_jackpot(RobotLotteryIndex index)
    {
        using var game = TestGame.AtPass(20);
        var rules = Machines.GetRules(index);
        var machine = Machines.GetRobotLotteryItem(index);
        Assert.Equal(RobotLotteryState.First, Spin(game, index));
        Assert.False(Machines.CashLotteryReward(index, out _));

        // Goes up to the spin before the guaranteed one: with a FloorSpin of 10, spins 2 to 9
        // would be Normal and the tenth Floor.
        while (machine.m_TotalLotteryCount < rules.FloorSpin - 1)
            Assert.Equal(RobotLotteryState.Normal, Spin(game, index));
        // Overwrites the chips gathered so far with one less than the robot costs. A residue of 9
        // then means that the floor spin brought 10 chips.
        game.SetAmount(rules.ChipItemId, rules.ChipsForRobot - 1);
        Assert.Equal(RobotLotteryState.Floor, Spin(game, index));

        Assert.True(Machines.CashLotteryReward(index, out int residue));
        Assert.Equal((1, 9), (game.Amount(rules.RobotItemId), residue));
        Assert.Equal(rules.JackpotStart + residue * rules.JackpotPerChip, machine.m_DiamondCount);

        // Three of a kind of the chips' symbol.
        int chips = rules.Symbols.First(id => game.Tables.RobotLottery_reward[id].itemId == rules.ChipItemId);
        var won = Machines.LotteryDataToItem(index, RobotLotteryState.Normal, new() { [chips] = RobotLotteryMgr.ThreeAlike });
        // Once the robot is owned, chips won go straight into the jackpot, though they are still
        // listed as won.
        Assert.Equal(rules.JackpotStart + (residue + won.Single().num) * rules.JackpotPerChip, machine.m_DiamondCount);

        double jackpot = machine.m_DiamondCount;
        // Sixty spins a second apart meet every second of a minute. The search ends at the first
        // Super7, before another spin could refill the emptied jackpot.
        Assert.Contains(Enumerable.Range(0, 60), _ => Spin(game, index) == RobotLotteryState.Super7);
        Assert.True(game.Amount(VEX) >= jackpot);
        Assert.Equal((0, 0), (machine.m_DiamondCount, game.Amount(rules.ChipItemId)));
    }

    [Fact]
    public void A_paid_draw_is_still_owed_when_a_new_event_has_begun()
    {
        using var game = TestGame.Started();
        Managers.GetLotteryMgr().AddRecordId(1);
        Managers.GetLotteryMgr().AddOwedDraw();
        // Makes the stored event an old one, so that the restart begins a new event: the draw
        // count falls to 0, but the owed draw stays.
        Managers.GetLotteryMgr().GetData().m_JoinTime = 1;
        Managers.GetLotteryMgr().SaveData();
        game.Restart();
        Assert.Equal((0, true), (Managers.GetLotteryMgr().GetData().m_LotteryCount, Managers.GetLotteryMgr().HasOwedDraw));
    }

    [Fact]
    public void Who_has_the_robot_already_keeps_all_chips_for_the_jackpot()
    {
        using var game = TestGame.AtPass(20);
        var rules = Machines.GetRules(RobotLotteryIndex.OneRobot);
        game.Grant(rules.RobotItemId, 1);
        game.SetAmount(rules.ChipItemId, 3);
        Assert.Equal((true, 3), (Machines.CashLotteryReward(RobotLotteryIndex.OneRobot, out int residue), residue));
    }

    /// <summary>A spin follows from the second it starts in, so a player may try each and keep to the best.</summary>
    [Theory]
    [InlineData(RobotLotteryIndex.OneRobot)]
    [InlineData(RobotLotteryIndex.TwoRobot)]
    public void No_choice_of_seconds_beats_a_slot_machine(RobotLotteryIndex index)
    {
        using var game = TestGame.AtPass(20);
        var rules = Machines.GetRules(index);
        Spin(game, index);
        double missing = rules.ChipsForRobot - game.Amount(rules.ChipItemId);
        // These draws are neither counted nor granted, so all 60 start from the same state. ToList
        // fixes them; enumerating twice would move the clock and draw again.
        var spins = Enumerable.Range(0, 60).Select(_ => DrawInNextSecond(game, index)).ToList();

        double mostChips = spins.Max(spin => spin.GetValueOrDefault(rules.ChipItemId));
        // The spin already made plus as many of the best as are needed: 90 missing chips at 20 a
        // spin would take 5, so 6 in all.
        double spinsForRobot = 1 + Math.Ceiling(missing / mostChips);
        Assert.True(spinsForRobot >= rules.FloorSpin / 2.0, $"The robot can be won with {spinsForRobot} spins.");
        if (rules.PriceItemId == VEX)
        {
            double mostVex = spins.Max(spin => spin.GetValueOrDefault(VEX) + spin.GetValueOrDefault(rules.ChipItemId) * rules.JackpotPerChip);
            Assert.True(mostVex < rules.Price, $"A spin for {rules.Price} Vex can pay {mostVex}.");
            Assert.True(rules.JackpotStart < spinsForRobot * rules.Price);
        }
    }

    [Theory]
    [InlineData(3, 3)]
    [InlineData(9, 8)]
    public void Prizes_without_a_box_get_one_while_boxes_last(int prizes, int boxes)
    {
        using var game = TestGame.Started();
        // Box 5 is open already and counts toward the total, so three prizes need only two more
        // boxes.
        Managers.GetLotteryMgr().AddRecordIndex(5);
        for (int prize = 1; prize <= prizes; prize++)
            Managers.GetLotteryMgr().AddRecordId(prize);

        game.Restart();

        var lottery = Managers.GetLotteryMgr();
        Assert.Equal(boxes, lottery.GetData().m_OpenIndex.Count);
        Assert.Equal(boxes, Enumerable.Range(1, 8).Count(lottery.IsOpenIndex));
        Assert.Equal(prizes >= 8, lottery.IsHideReward());
    }

    /// <summary>What a spin in the next second would pay, by item.</summary>
    private static Dictionary<int, double> DrawInNextSecond(TestGame game, RobotLotteryIndex index)
    {
        game.Clock.Advance(TimeSpan.FromSeconds(1));
        var drawn = new Dictionary<int, int>();
        Machines.RobotLottery(out _, out _, index, drawn);
        // The drawn value is a rank starting at 1, hence the index one lower. ToDictionary throws
        // on a repeated key, so the symbols of one spin must pay different items.
        return drawn.ToDictionary(
            symbol => game.Tables.RobotLottery_reward[symbol.Key].itemId,
            symbol => game.Tables.RobotLottery_reward[symbol.Key].number * (double)Machines.GetRules(index).AmountRatios[symbol.Value - 1]);
    }

    private static RobotLotteryState Spin(TestGame game, RobotLotteryIndex index)
    {
        game.Clock.Advance(TimeSpan.FromSeconds(1));
        var drawn = new Dictionary<int, int>();
        Assert.True(Machines.RobotLottery(out int level, out var state, index, drawn));
        // In these states the level is the number of different symbols: 1 for three alike, 2 for a
        // pair and a single, 3 for none alike.
        if (state is RobotLotteryState.Normal or RobotLotteryState.First)
            Assert.Equal(level, drawn.Count);
        Machines.AddLotteryCount(index);
        Assert.NotEmpty(Machines.LotteryDataToItem(index, state, drawn));
        return state;
    }
}
