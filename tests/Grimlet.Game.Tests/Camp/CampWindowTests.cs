/*
 * Opens the camp's windows by their ids, on a camp that CampSetup has brought to its bonfire
 * without the scene. Each test sets stock, tasks or time through the managers, taps in the window,
 * and compares the shown texts and the amounts left. Many expected values come from the config
 * tables, so they follow a change of balance; the plain numbers in the tests do not. The game is
 * made anew for each test and disposed of after it.
 */
using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class CampWindowTests : IDisposable
{
    private readonly TestGame _game = CampSetup.WithBonfire();

    private NpcMgr Survivors => _game.Data.GetNpcMgr();

    private CampNpcBehaviorMgr Camp => _game.Data.GetCampNpcBehaviorMgr();

    /// <summary>
    /// Read at the moment of use, so it follows the player's level. Sale prices are multiplied by
    /// it.
    /// </summary>
    private double GoldFactor => _game.Tables.GoldParamsConfig[_game.Data.GetBaseAttrMgr().GetLevel()].coinParams;

    public CampWindowTests() => _game.Train(9);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Hearts_unlock_and_level_a_buff_until_they_run_out_and_the_level_is_saved()
    {
        var levels = _game.Tables.CampBuffDataConfig;
        // Turns a factor into the percentage on the screen, to one decimal: 1.05 gives 5.
        double Percent(int level) => Math.Round((levels[level].buff_atk[0] - 1) * 100, 1);
        // Pays for the unlocking and the step from level 1 to 2, with one Heart over.
        _game.SetAmount(RED_HEART, _game.Tables.CampBuffConfig.items.First(buff => buff.id == "buff_atk").unlockCost + levels[1].buff_atk_cost[0] + 1);
        _game.Open(Wndid.CampBUFF);
        Assert.False(_game.IsShown("buff_atk/UpdateIcon"));

        _game.TapThrough("buff_atk", "ItemDetail/Button");
        Assert.True(_game.IsShown("buff_atk/UpdateIcon"));
        Assert.Equal($"Gun and gadget damage\u00a0+{Percent(1)}%\nNext level: +{Percent(2)}%", _game.TextOf("ItemDetail/desc"));

        // The first tap buys level 2. The second finds only the spare Heart and must leave it
        // alone.
        _game.TapThrough("ItemDetail/Button", "ItemDetail/Button");
        Assert.Contains("Not enough Hearts", _game.FloatingTips);
        Assert.Equal(1, _game.Amount(RED_HEART));

        _game.Restart();
        // Read after the restart, so level 2 must have come from the save.
        Assert.Equal(levels[2].buff_atk[0], Survivors.GetBuffParam("buff_atk")![0]);
    }

    [Theory]
    [InlineData("buff_robot", 3, "Needs a Settlement")]
    [InlineData("buff_atk", 20, "Mastered")]
    public void A_buff_beyond_the_camp_or_at_its_best_is_not_for_sale(string buff, int level, string note)
    {
        // The level is set before the window opens, so the window is built from it.
        Survivors.CampBuffMap[buff].level = level;
        _game.Open(Wndid.CampBUFF);
        _game.Tap(buff);
        Assert.False(_game.IsShown("ItemDetail/Button"));
        Assert.Equal(note, _game.TextOf("unlockTips"));
    }

    [Theory]
    [InlineData(25, true)]
    [InlineData(400, false)]
    public void Strength_in_numbers_promises_growth_until_it_is_mastered(int survivors, bool grows)
    {
        _game.SettleCamp(survivors);
        _game.Open(Wndid.CampBUFF);
        Assert.Equal(grows, _game.Look().Exists(line => line.Contains("Grows with")));
    }

    [Fact]
    public void The_cook_takes_up_room_that_the_camp_has_named_before_and_it_grows_once_that_is_full()
    {
        _game.Open(Wndid.CampDetailUI);
        // The limit is the last word of the text. It is read before the cook arrives, so it has to
        // count the cook's place already.
        int promised = int.Parse(_game.TextOf("CampDetailUI/Max").Split(' ')[^1]);
        _game.Grant(NPC_COOK, 1);
        // Fills the camp to one below the limit: with 40 promised and 12 present, 27 come and make
        // 39.
        _game.Shelter(promised - Survivors.GetTotalNum(true) - 1);
        Assert.Equal((promised - 1, 1), (Survivors.GetTotalNum(true), Survivors.CalCampLevel()));
        _game.Shelter(1);
        // The last free place makes the difference: one short is still level 1, exactly full is
        // level 2.
        Assert.Equal((promised, 2), (Survivors.GetTotalNum(true), Survivors.CalCampLevel()));
    }

    [Fact]
    public void The_stores_tell_what_a_day_really_takes()
    {
        _game.SettleCamp(70);
        _game.SetAmount(BREAD, 100);
        // Starts the count of consumption now, so the day added below is charged as one whole day.
        Survivors.ResetConsumeTime();
        _game.Open(Wndid.CampResourcesDetailUI);
        double told = double.Parse(_game.TextOf("ConsumeADayAmount"));

        _game.Clock.Advance(TimeSpan.FromDays(1));
        Survivors.FreshConsume();
        Assert.Equal(told, 100 - _game.Amount(BREAD), 0.1);
    }

    [Fact]
    public void Survivors_without_stores_drop_as_much_as_ever_and_stay()
    {
        int survivors = Survivors.GetTotalNum(true);
        // The setting is a flat list of pairs, with the item id first in each. Every store that
        // upkeep draws on is emptied.
        foreach (double[] upkeep in GeneralSetting.Doubles(GeneralConfigConstVal.CAMP_NPC_DAY_COST).Chunk(2))
            _game.SetAmount((int)upkeep[0], 0);

        // Refreshed before and after the wait: the ground must still have room at first and be
        // full once the whole falling time has passed.
        Survivors.FreshCampInfo();
        Assert.False(Survivors.GroundIsFull);
        _game.Clock.Advance(TimeSpan.FromSeconds(GeneralSetting.Int(GeneralConfigConstVal.CAMP_NPC_FALL_TOTAL_TIME)));
        Survivors.FreshCampInfo();
        // Called outright, so the count below shows that even this sends nobody away.
        Survivors.NpcLeave();
        Assert.True(Survivors.GroundIsFull);
        Assert.Equal(survivors, Survivors.GetTotalNum(true));
    }

    [Fact]
    public void The_board_lists_finished_favours_first_and_pays_each_once()
    {
        // Keeps only the slots of people marked notFresh, so the two favours added below are the
        // ones in play.
        Survivors.NpcQuestList.RemoveAll(slot => _game.Tables.CampNpcConfig[slot.npcId].notFresh != 1);
        Survivors.NpcQuestList.Add(new NpcQuestItemDTO("Npc_human00", 2201));
        Survivors.NpcQuestList.Add(new NpcQuestItemDTO("Npc_human02", 2101) { cur = 3, state = NpcState.UnReceived });
        _game.SetAmount(RED_HEART, 0);
        _game.Open(Wndid.CampTaskDetails);
        // The number in the name follows the order of adding, the sibling index the order on the
        // board. The finished favour was added second but must stand first.
        var running = _game.Widget("DayTaskItemUI1");
        var finished = _game.Widget("DayTaskItemUI2");
        Assert.True(finished.SiblingIndex < running.SiblingIndex);
        // The task holds cur = 3 but is finished, so the board shows the full count.
        Assert.Equal("8/8", _game.TextOf("DayTaskItemUI2/Amount"));

        // The second tap meets a favour already paid and the third one still running; neither may
        // add Hearts.
        _game.TapThrough("DayTaskItemUI2/Btn", "DayTaskItemUI2/Btn", "DayTaskItemUI1/Btn");
        Assert.Equal(_game.HeartsFor(2101), _game.Amount(RED_HEART));
        Assert.True(finished.SiblingIndex > running.SiblingIndex);
        Assert.Equal((true, false), (_game.IsShown("DayTaskItemUI1/Award"), _game.IsShown("DayTaskItemUI2/Award")));
    }

    [Fact]
    public void Claiming_the_slide_on_the_board_takes_its_wood_and_opens_it()
    {
        _game.SetAmount(WOOD, 60);
        // With the map emptied, the slide is the only goal there to claim.
        Survivors.AchievementMap.Clear();
        Survivors.AchievementMap["11"] = new NpcQuestItemDTO("", 1101) { cur = 90, state = NpcState.UnReceived };
        _game.Open(Wndid.CampTaskDetails);
        _game.Tap("Claim");
        Assert.False(_game.IsOpen(Wndid.CampTaskDetails));
        // The slide costs 50 of the 60 wood.
        Assert.Equal(10, _game.Amount(WOOD));
        Assert.True(Camp.GetSliderOkTime() > 0);
        Assert.Equal(Camp.GetCampCurTime(), Camp.GetData().LastSliderSelementRewardTime, 1.0);
    }

    [Fact]
    public void A_survivors_bubble_leaves_by_itself_and_says_so_once()
    {
        int closed = 0;
        _game.Open(Wndid.TaskDetailsUi);
        // Progress of 2.7 is shown as 2, cut and not rounded, so the bubble never promises more
        // than is done.
        _game.Panel<TaskDetailsUi>().InitDetailsInfo(new NpcQuestItemDTO("Npc_human00", 2101) { cur = 2.7 }, 0, new Node(), () => closed++);
        Assert.Equal("2/8", _game.TextOf("prNum"));
        Assert.False(_game.IsShown("RewardBtn"));

        // Nothing is tapped; six seconds are enough for the bubble to close and call back, and the
        // count shows that it does so once.
        _game.Run(6f);
        Assert.False(_game.IsOpen(Wndid.TaskDetailsUi));
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_repair_takes_the_price_that_it_shows_and_refuses_one_that_cannot_be_paid()
    {
        Camp.AddOnlineTime(TimeSpan.FromHours(24).TotalMilliseconds);
        _game.SetAmount(WOOD, 4);
        _game.SetAmount(VEX, 2);
        _game.Open(Wndid.CampRepairFireUI);
        // Twelve wood are asked and four are there; three VEX would stand in for the missing
        // eight.
        Assert.Equal(("4/12", "3"), (_game.TextOf("needItem1/Count"), _game.TextOf("StandIn/Count")));
        // Two VEX are one too few, so the tap brings a tip and the fire stays broken.
        _game.Tap("Btn2");
        _game.ExpectTip(5427);
        Assert.True(Camp.GetNeedRepairBonFire());

        _game.Grant(VEX, 1);
        _game.Tap("Btn2");
        _game.Run(1.5f);
        Assert.False(_game.IsOpen(Wndid.CampRepairFireUI));
        Assert.False(Camp.GetNeedRepairBonFire());
        // Three VEX go and only three wood with them. That fits a VEX worth three wood: 3 x 3 + 3
        // = 12, which leaves one of the four.
        Assert.Equal((1, 0), (_game.Amount(WOOD), _game.Amount(VEX)));
    }

    [Fact]
    public void Rebuilding_the_camp_blocks_input_only_while_the_work_is_shown()
    {
        Camp.SetCampBuildActive(0);
        // Twenty of each cover the price, so the window asks for no diamonds.
        foreach (int material in (int[])[WOOD, STONE, IRON])
            _game.SetAmount(material, 20);

        _game.Open(Wndid.CampRepairBuildUI);
        Assert.False(_game.IsShown("NeedDiamond"));
        _game.Tap("RewardBtn");
        // Back is pressed while the work is being shown and must not close the window. The price
        // is already gone by then: 12 of 20 stone.
        _game.PressBack();
        Assert.True(_game.IsOpen(Wndid.CampRepairBuildUI));
        Assert.Equal((1, 8), (Camp.GetCampBuildActiveSelf(), _game.Amount(STONE)));

        _game.Run(3f);
        _game.Open(Wndid.CampDetailUI);
        // A button in another window answers again, so the block has ended with the work.
        Assert.True(_game.CanTap("CloseBtn"));
    }

    [Theory]
    [InlineData("Add1", 11, 0)]
    [InlineData("Reduce1", 10, 0.6)]
    [InlineData("Reduce10", 1, 9.6)]
    public void A_sale_pays_for_the_chosen_count_and_takes_a_fraction_only_with_the_rest(string step, int sold, double left)
    {
        // Max counts the fraction as one more piece, so 10.6 gives 11. Add1 cannot go higher and
        // sells everything; Reduce1 sells 10 and leaves 0.6; Reduce10 sells 1 and leaves 9.6.
        _game.SetAmount(BREAD, 10.6);
        _game.SetAmount(GOLD, 0);
        _game.Open(Wndid.CampMatBag);
        _game.Tap("MatItemUI1");
        Assert.Equal(Tip.Text(_game.Tables.ItemData[BREAD].sourceLanguage), _game.TextOf("Header/MatName"));

        _game.TapThrough("Max", step, "ConfirmBtn");
        Assert.Equal(left, _game.Amount(BREAD), 6);
        // Gold is paid for the chosen count, so the last 0.6 earns as much as a whole piece.
        Assert.Equal(sold * _game.Tables.CampRecycleConfig[BREAD].price * GoldFactor, _game.Amount(GOLD), 1.0);
        Assert.Equal(left == 0, _game.IsShown("EmptyTip"));
    }

    [Fact]
    public void Selling_spares_keeps_what_meals_running_tasks_goals_and_due_repairs_need()
    {
        _game.SetAmount(BREAD, 19);
        _game.SetAmount(WOOD, 100.5);
        // The wood that must stay: 8 for the running favour, 50 for the slide and 20 for the
        // rebuilding, 78 together.
        const int SlideGoal = 1101, Favour = 8, Slide = 50, Rebuilding = 20;
        Survivors.AchievementMap["11"] = new NpcQuestItemDTO { npcQuestId = SlideGoal, state = NpcState.OnGoing };
        _game.Data.GetCampNpcBehaviorMgr().SetCampBuildActive(0);
        Survivors.NpcQuestList.Clear();
        Survivors.NpcQuestList.Add(new NpcQuestItemDTO("Npc_human00", 2201));
        // Already paid, so it holds nothing back.
        Survivors.NpcQuestList.Add(new NpcQuestItemDTO("Npc_human02", 2202) { state = NpcState.Received });
        _game.SetAmount(GOLD, 0);
        _game.Open(Wndid.CampMatBag);
        _game.Tap("MatItemUI2");
        // 100.5 wood is counted as 101, as in a single sale.
        Assert.Equal(("101/101", "The camp needs 78 of these."), (_game.TextOf("CountText"), _game.TextOf("Need")));

        _game.PressBack();
        _game.TapThrough("SparesBtn", "ExchangeAllBtn");
        // Only whole spares go: 22 of 100.5 wood leave 78.5. The 19 bread are all kept for meals.
        Assert.Equal((19, Favour + Slide + Rebuilding + 0.5), (_game.Amount(BREAD), _game.Amount(WOOD)));
    }

    [Theory]
    [InlineData("collect", 1)]
    [InlineData("back", 1)]
    [InlineData("quit", 1)]
    [InlineData("video", 3)]
    [InlineData("back", 3, true)]
    public void Every_way_out_of_the_guards_popup_pays_once(string way, int times, bool hasAdCard = false)
    {
        // The card is bought before the popup opens; with it even leaving by back pays threefold.
        if (hasAdCard)
            _game.Data.GetMiscMgr().BuyADMonthCard();
        _game.SetAmount(GOLD, 0);
        // Read before the popup opens, as the measure for every way out. The check below keeps the
        // amount well above the tolerance of one coin, so single and triple pay cannot be
        // confused.
        double earned = Survivors.GetGuardRewardCount();
        Assert.True(earned > 10);
        _game.Platform.Options.Video = VideoMode.Reward;
        _game.Open(Wndid.CampCoinConfirmUI);
        if (way == "back")
            _game.PressBack();
        else if (way == "quit")
            _game.Restart();
        else
            _game.Tap(way == "video" ? "Btn2" : "Btn1");

        _game.RunUntil(() => !_game.IsOpen(Wndid.CampCoinConfirmUI));
        Assert.Equal(earned * times, _game.Amount(GOLD), 1.0);
    }

    [Fact]
    public void The_coin_box_stays_shut_after_a_skipped_video_and_triples_after_a_whole_one()
    {
        _game.SetAmount(GOLD, 0);
        _game.Open(Wndid.CampCoinBox, new ItemDTO(GOLD, 100, 0));
        _game.Platform.Options.Video = VideoMode.Skip;
        _game.Tap("Btn2");
        _game.Run(3f);
        // A skipped video pays nothing at all, not even the plain hundred.
        Assert.Equal(0, _game.Amount(GOLD));

        _game.Platform.Options.Video = VideoMode.Reward;
        // The same box is tapped again without being reopened, so it must have stayed there with
        // its offer.
        _game.Tap("Btn2");
        _game.RunUntil(() => !_game.IsOpen(Wndid.CampCoinBox));
        Assert.Equal(300, _game.Amount(GOLD));
    }
}
