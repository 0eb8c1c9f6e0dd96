/*
 * Plays the camp through a TestGame and checks what a player finds there: goals, tasks, drops,
 * wages, departures, buildings and shop buffs. A test sets stock, pass progress or a saved step,
 * then moves the game's clock or restarts the game, and reads the outcome from the NpcMgr or the
 * stock. Drops, food and departures are checked after a call that follows the clock, such as
 * FreshCampInfo, NpcLeave or Restart. A slot is an entry of NpcQuestList and points to its drop
 * record by lockRedHeartIndex. Many expected sums are computed from the shipped tables, so they
 * follow a change of balance.
 */
using static Grimlet.Game.GeneralConfigConstVal;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class NpcMgrTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for every test case, so each has a game of its own,
    /// and changes to stock or clock cannot reach another test.
    /// </summary>
    private readonly TestGame _game = CampSetup.WithBonfire();

    /// <summary>
    /// Asked for anew on each use, so a test that restarts the game does not go on with a manager
    /// it fetched before.
    /// </summary>
    private NpcMgr Npcs => _game.Data.GetNpcMgr();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_shipped_guide_runs_to_its_end_on_what_the_branch_passes_give()
    {
        // Step -1 stands both before the first goal is met and after the last, so the description
        // has to tell them apart: it names Bread at the start and is null at the end.
        var guide = _game.Data.GetCampGuidMgr();
        Assert.Equal(-1, guide.GetCurGuidStep());
        Assert.Contains("Bread", guide.GetNextMainStepDesc());

        _game.ReachPass(60);
        // Eight branches done make step 5 due; the index is then moved past the last branch, so
        // that no later step waits for one.
        _game.Data.GetPassMgr().GetData().fBPIndex = 8;
        Assert.Equal(5, guide.GetCurGuidStep());
        _game.Data.GetPassMgr().GetData().fBPIndex = _game.Tables.PassBranchConfig.items.Length;
        // mustGetPropId is a flat list of id and amount in turn, which Chunk(2) cuts into pairs.
        // The amounts are set by hand because moving the index above hands out no gifts.
        foreach (int[] gift in _game.Tables.PassBranchConfig.items.SelectMany(branch => branch.mustGetPropId.Chunk(2)))
            _game.SetAmount(gift[0], gift[1]);

        // Nobody misses Pip any more: the step that would is passed over, though it was due before he was found.
        for (int step = 6; step < 15; step++)
        {
            Assert.Equal("There is news in the camp", guide.GetNextMainStepDesc());
            _game.FinishCampStep(step);
        }

        Assert.Equal(-1, guide.GetCurGuidStep());
        Assert.Null(guide.GetNextMainStepDesc());
        _game.Restart();
        // Exactly 1 of each badge after the restart shows that none is missing and none was given
        // a second time.
        Assert.All(_game.Tables.CampBadgeConfig.items, badge => Assert.Equal(1, _game.Amount(badge.id)));
    }

    [Fact]
    public void A_goal_that_is_met_leaves_the_main_screen_though_its_reward_is_taken_and_the_goods_are_eaten()
    {
        string? Goal() => _game.Data.GetCampGuidMgr().GetNextMainStepDesc();
        // Four loaves leave the goal standing and the fifth meets it, which pins the threshold
        // from both sides.
        _game.Grant(BREAD, 4);
        Assert.Contains("Bread", Goal());
        _game.Grant(BREAD, 1);
        Assert.Null(Goal());

        Npcs.ReceiveQuestReward(Npcs.NpcQuestList.FindIndex(slot => slot.npcQuestId == 105), Vector3.Zero);
        // With the reward taken and the bread gone, nothing in stock proves the goal any more, so
        // it must be remembered as met, also through a restart a day later.
        _game.SetAmount(BREAD, 0);
        Assert.Null(Goal());
        _game.Restart(TimeSpan.FromDays(1));
        Assert.Null(Goal());
    }

    [Theory]
    [InlineData(24, "Find the Wedding Photo · Level 28")]
    [InlineData(28, "Find the Wedding Photo")]
    public void A_goal_whose_mission_is_still_to_come_says_when(int serial, string goal)
    {
        // The branch and step 8 are the same in both cases; only the pass differs. At pass 24 the
        // text adds the level to wait for, 28, and once pass 28 is reached the addition is
        // dropped.
        _game.ReachBranch(400012);
        _game.ReachPass(serial);
        _game.Data.GetCampGuidMgr().SetData(new CampGuidDTO { curStep = 8 });

        Assert.Equal(goal, _game.Data.GetCampGuidMgr().GetNextMainStepDesc());
    }

    [Fact]
    public void A_task_pays_once_and_the_days_tasks_are_redrawn_at_six()
    {
        // The reward in gold grows with the hero's level, so the level is fixed first; it has to
        // agree with row 5 of GoldParamsConfig, which is used for the amount due below.
        _game.Data.GetBaseAttrMgr().ResetLevel(_game.Tables.HeroDataConfig[4].expRequire);
        // Ids above 2000 belong to the tasks of the day, while the story tasks in these tests have
        // ids such as 105, which are not redrawn.
        var slot = Npcs.NpcQuestList.First(slot => slot.npcQuestId > 2000);
        int index = Npcs.NpcQuestList.IndexOf(slot);
        var task = _game.Tables.CampTasksConfig.items
            .First(task => task.taskCondition[0] == FilterTypeConstVal.KILL_ZOMBIE && task.reward[0] == $"{GOLD}");
        (slot.npcQuestId, slot.cur) = (task.id, 0);
        List<(int, int)> told = [];
        _game.App.gMsgDispatcher.AddListener(MsgIds.TaskStateChanged, (changed, state) => told.Add((changed, state)));
        // The task's own type, target and count are reported in one go, so a single call completes
        // it and exactly one message is expected.
        Npcs.NpcQuestChange(task.taskCondition[0], task.taskCondition[1], task.taskCondition[2]);
        Assert.Equal([(index, NpcState.UnReceived)], told);
        // reward holds strings, the item id first and the base amount second; for gold the base is
        // multiplied by the factor of the level.
        double due = double.Parse(task.reward[1]) * _game.Tables.GoldParamsConfig[5].coinParams;

        Assert.Equal(due, _game.Gain(GOLD, () => Npcs.ReceiveQuestReward(index, Vector3.Zero)), 0.001);
        Assert.Equal(0, _game.Gain(GOLD, () => Npcs.ReceiveQuestReward(index, Vector3.Zero)));

        // 29.9 hours after midnight is 05:54 on the next day, just before the redraw, so the task
        // that was paid must still be Received. The ten minutes added further down lead to 06:04,
        // past it.
        _game.Restart(_game.Clock.GetLocalNow().Date.AddHours(29.9) - _game.Clock.GetLocalNow().DateTime);
        Assert.Equal(NpcState.Received, Npcs.NpcQuestList[index].state);
        int storyTask = SlotOf(GameConstVal.Npc_OldWoman).npcQuestId;

        _game.Restart(TimeSpan.FromMinutes(10));
        Assert.DoesNotContain(Npcs.NpcQuestList, slot => slot.state == NpcState.Received);
        // The redraw replaces the tasks of the day but must leave the old woman's story task
        // alone.
        Assert.Equal(storyTask, SlotOf(GameConstVal.Npc_OldWoman).npcQuestId);
    }

    [Fact]
    public void A_full_camp_shows_its_crowd_with_different_tasks_and_a_record_each()
    {
        // Five of every ordinary kind are more than there are places, so the choice of whom to
        // show is put to work. The restart a day later draws the tasks for this crowd.
        foreach (var npc in _game.Tables.CampNpcConfig.items.Where(npc => npc.notFresh != 1))
            _game.Grant(_game.Tables.GetItemDataByName(npc.id)!.id, 5);
        _game.Restart(TimeSpan.FromDays(1));

        var ordinary = Npcs.NpcQuestList.Where(slot => _game.Tables.CampNpcConfig[slot.npcId].notFresh != 1).ToList();
        // A slot without a task has no positive npcQuestId and is left out, as it has no row in
        // CampTasksConfig.
        var kinds = ordinary.Where(slot => slot.npcQuestId > 0).Select(slot => _game.Tables.CampTasksConfig[slot.npcQuestId].kind).ToList();
        Assert.Equal(3, Npcs.CalCampLevel());
        Assert.Equal(22, ordinary.Count); // Each of the 22 kinds has one of the places.
        Assert.InRange(kinds.Count, 5, 7);
        Assert.Distinct(kinds);
        Assert.Equal(_game.Tables.CampBuffDataConfig.items[^1].buff_atkNpc, Npcs.GetBuffParam(NpcMgr.PopulationBuff));
        AssertEverySlotHasItsOwnRecord();
    }

    [Fact]
    public void Drops_carry_over_part_of_an_interval_stop_when_full_and_are_granted_when_picked()
    {
        var record = Npcs.GetRedHeartByIndex(SlotOf("Npc_human00").lockRedHeartIndex)!;
        // The number of drops that fit: the total time divided by the 900 seconds that one drop
        // takes.
        int full = GeneralSetting.Int(GeneralConfigConstVal.CAMP_NPC_FALL_TOTAL_TIME) / 900;
        // Each step moves the clock on from the one before. After 2.5 intervals 2 drops lie there
        // and half an interval is kept; 0.6 more makes 1.1, so a third falls. The last two steps
        // reach the limit and stay at it.
        Assert.Equal([2, 3, full, full], new[] { 2.5, 0.6, full, 9 }.Select(intervals =>
        {
            _game.Clock.Advance(TimeSpan.FromSeconds(900 * intervals));
            Npcs.FreshCampInfo();
            return record.curDropResNum;
        }));

        int item = int.Parse(record.dropRes.Keys.First());
        double before = _game.Amount(item);
        // The pick takes one drop of one kind, so stock rises by 1 and the record falls by 1,
        // which makes room for just one more.
        Npcs.PickHeartImp(new Dictionary<int, List<NpcRedHeartItemDTO>> { [item] = [record] }, true);
        Assert.Equal((before + 1, full - 1), (_game.Amount(item), record.curDropResNum));

        // Full overnight: yesterday's count goes on.
        _game.Clock.Advance(TimeSpan.FromHours(1));
        // An hour is four intervals, but only one place is free, so the day's count ends at full +
        // 1. The day that follows finds the record full and adds nothing.
        Npcs.FreshCampInfo();
        _game.Clock.Advance(TimeSpan.FromDays(1));
        Npcs.FreshCampInfo();
        Assert.Equal(full + 1, record.curDayDropHeartNum);
    }

    [Fact]
    public void A_survivor_who_is_picked_clean_all_day_drops_only_so_much()
    {
        // Thirty half hours are 15 hours, with two intervals in each, so time alone would allow 60
        // drops. Emptying the record every time keeps it from filling up, which leaves the daily
        // maximum as the limit under test.
        var record = Npcs.GetRedHeartByIndex(SlotOf("Npc_human00").lockRedHeartIndex)!;
        int picked = 0;
        for (int halfHour = 0; halfHour < 30; halfHour++)
        {
            _game.Clock.Advance(TimeSpan.FromMinutes(30));
            Npcs.FreshCampInfo();
            // ToList copies the entries first, so that a pick which changes dropRes does not
            // disturb the enumeration.
            picked += record.dropRes.ToList().Sum(drop => record.PickUpDropRes(drop.Key, drop.Value));
        }

        Assert.Equal(GeneralSetting.Int(CAMP_HEART_DAYFALL_MAX), picked);
    }

    [Fact]
    public void A_day_away_feeds_the_camp_and_earns_a_capped_wage()
    {
        _game.Grant(_game.Tables.CampBadgeConfig.items.First(badge => badge.coinInc > 0).id, 1);
        double badges = _game.Tables.CampBadgeConfig.items.Where(badge => _game.Amount(badge.id) > 0).Sum(badge => badge.coinInc);
        double hours = GeneralSetting.Double(CAMP_SOLDIER_REWARD_MAX_TIME) / 3600;
        // coinEfficiency is gold per hour and the badges add per cent: badges worth 10 together
        // would multiply the wage by 1.1. The setting for the longest paid time is in seconds,
        // hence the division by 3600.
        double wage = hours * _game.Data.GetPassMgr().GetCurNormalMaxPassedItem()!.coinEfficiency * (1 + badges / 100);
        _game.SetAmount(BREAD, 100);
        _game.SetAmount(WATER, 1);
        Npcs.FirstEnterFresh();
        _game.Clock.Advance(TimeSpan.FromHours(6));
        // Read after six hours and expected to equal the full wage, so the limit is reached by
        // then. The amount paid out after 18 more hours must be the same.
        double cappedGold = Npcs.GetGuardRewardCount();
        _game.Clock.Advance(TimeSpan.FromHours(18));
        Npcs.FreshCampInfo();

        // A day costs 0.6 bread for each slot. Water starts at 1, too little for the day, and must
        // stop at 0 and not go below.
        Assert.Equal(100 - 0.6 * Npcs.NpcQuestList.Count, _game.Amount(BREAD), 0.01);
        Assert.Equal(0, _game.Amount(WATER));
        Assert.Equal(wage, cappedGold, 0.001 * wage);
        Assert.Equal(cappedGold, Npcs.AddGuardReward(Vector3.Zero));
        Assert.Null(Npcs.GetGuardRewardItemDTO());
        // The worker's find is random, so only its range is checked; a second call on the same day
        // gives 0, and the next day brings a new find.
        Assert.InRange(Npcs.AddDiamond(SlotOf(NPC_WORKER_STR).lockWorkerIndex, Vector3.Zero), 4, 8);
        Assert.Equal(0, Npcs.AddDiamond(SlotOf(NPC_WORKER_STR).lockWorkerIndex, Vector3.Zero));

        _game.Clock.Advance(TimeSpan.FromDays(1));
        Npcs.FreshCampInfo();
        Assert.InRange(Npcs.AddDiamond(SlotOf(NPC_WORKER_STR).lockWorkerIndex, Vector3.Zero), 4, 8);
    }

    [Theory]
    [InlineData(20, 7, 20)]
    [InlineData(20, 8.1, 18)]
    [InlineData(20, 90, 15)]
    [InlineData(7, 90, 5)]
    [InlineData(4, 90, 4)]
    public void Survivors_leave_a_neglected_camp_but_never_below_its_minimum(int population, double daysAway, int remaining)
    {
        // Four survivors are in the camp already, so only the rest are added; a population of 4
        // adds none.
        _game.SetAmount(NPC_HUMAN04, population - 4);
        // Called before the clock moves, so that the tasks are counted in the camp as just filled.
        // The second call is the one that lets people go.
        Npcs.NpcLeave();
        int tasks = Npcs.NpcQuestList.Count(slot => slot.npcQuestId > 0);
        _game.Clock.Advance(TimeSpan.FromDays(daysAway));

        Npcs.NpcLeave();

        Assert.Equal(remaining, Npcs.GetTotalNum(false));
        Assert.Equal(tasks, Npcs.NpcQuestList.Count(slot => slot.npcQuestId > 0));
        AssertEverySlotHasItsOwnRecord();
    }

    [Fact]
    public void What_the_boy_has_dropped_counts_only_while_he_is_there()
    {
        Assert.True(Npcs.ForceAddHeart(Npcs.NpcQuestList.Single(slot => slot.npcId == "Npc_boy")));
        // The boy has just been given one drop, so hiding him must lower the count by exactly that
        // one.
        int before = Npcs.DropsLyingAbout;
        Npcs.SetShowBoyNpc(false);
        Assert.Equal(before - 1, Npcs.DropsLyingAbout);
    }

    [Fact]
    public void The_slide_is_built_from_the_wood_that_its_achievement_asks_for()
    {
        _game.Data.GetCampGuidMgr().SetData(new CampGuidDTO { curStep = 6 });
        // The slide costs 50 wood. With 49 the goal stays open; 6 more make 55, and 5 are left
        // after building.
        _game.SetAmount(WOOD, 49);
        Npcs.CheckAchievement()!.Invoke();
        Assert.Null(Npcs.CheckAchieve());

        _game.Grant(WOOD, 6);
        // Having the wood is not enough: the slide stands only once the achievement has been
        // received, which also takes the wood.
        Assert.False(Npcs.IsShowBuilding(SpecialAchievement.ACHIEVEMENT_SLIDER));
        var chain = Npcs.CheckAchieve()!;
        Npcs.CheckReceiveAchieve(chain, Vector3.Zero);

        Assert.Equal(5, _game.Amount(WOOD));
        Assert.True(Npcs.IsShowBuilding(SpecialAchievement.ACHIEVEMENT_SLIDER));
        Assert.False(Npcs.IsShowBuilding(SpecialAchievement.ACHIEVEMENT_MOVIE));
        Assert.False(_game.Data.GetCampNpcBehaviorMgr().GetNeedRepairSlider());
        // The same object moves on to the next goal of its chain, so a reference held from before
        // shows the new id.
        Assert.Equal((1102, NpcState.None), (chain.npcQuestId, chain.state));
    }

    [Fact]
    public void A_goal_that_was_met_before_it_opened_is_paid_at_once()
    {
        _game.SetAmount(NPC_HUMAN04, 40);
        // Each dialogue has to move the achievements on, or CheckAchievement would offer it again
        // and the loop would not end.
        while (Npcs.CheckAchievement() is { } dialogue)
            dialogue();
        var population = Npcs.GetAchievementById(1301)!;
        Npcs.ReceiveAchievementReward(population, Vector3.Zero);
        Assert.Equal((1302, NpcState.UnReceived), (population.npcQuestId, population.state));

        // Puts the met goal back to OnGoing to show that CheckAchievement judges it again by the
        // present population.
        population.state = NpcState.OnGoing;
        Npcs.CheckAchievement();
        Assert.Equal(NpcState.UnReceived, population.state);
    }

    [Fact]
    public void The_story_pays_for_Pip_once_he_is_brought_home_and_for_whatever_was_found_before_it_was_asked_for()
    {
        const int PipLost = 5, Team = 90048, Photo = 90026;
        var passes = _game.Data.GetPassMgr();
        _game.ReachPass(20);
        _game.FinishCampStep(PipLost);
        AssertGoal(106, NpcState.OnGoing);

        passes.GetData().fBPIndex = 8;
        passes.GameWinForBranchInfo(400009);
        AssertGoal(106, NpcState.UnReceived);

        // All three are found before their tasks exist, so tasks 107 to 109 must be complete as
        // soon as each appears.
        Array.ForEach([NPC_COOK, Team, Photo], find => _game.Grant(find, 1));
        double before = _game.Amount(RED_HEART);
        for (int step = PipLost + 1; step <= 8; step++)
        {
            _game.FinishCampStep(step);
            AssertGoal(step + 101, NpcState.UnReceived);
        }

        // As a save of an earlier build has it.
        (SlotOf(GameConstVal.Npc_OldWoman).state, SlotOf(GameConstVal.Npc_OldWoman).cur) = (NpcState.OnGoing, 0);
        // The last task is paid although its slot says OnGoing with no progress, so the hearts of
        // 106 to 109 are all due.
        _game.FinishCampStep(9);
        Assert.Equal(before + Enumerable.Range(106, 4).Sum(_game.HeartsFor), _game.Amount(RED_HEART));

        void AssertGoal(int task, int state) =>
            Assert.Equal((task, state), (SlotOf(GameConstVal.Npc_OldWoman).npcQuestId, SlotOf(GameConstVal.Npc_OldWoman).state));
    }

    [Fact]
    public void A_finished_story_task_keeps_its_reward_over_night()
    {
        var story = SlotOf(GameConstVal.Npc_OldWoman);
        var task = _game.Tables.CampTasksConfig[story.npcQuestId];
        // taskCondition holds type, item id and amount, so this grants just what the task asks
        // for.
        _game.Grant((int)task.taskCondition[1], task.taskCondition[2]);
        Assert.Equal((105, NpcState.UnReceived), (story.npcQuestId, story.state));

        _game.Restart(TimeSpan.FromDays(1));

        story = SlotOf(GameConstVal.Npc_OldWoman);
        Assert.Equal((105, NpcState.UnReceived), (story.npcQuestId, story.state));

        // As a save has it from when the task asked for more.
        story.state = NpcState.OnGoing;
        _game.Restart();
        Assert.Equal(NpcState.UnReceived, SlotOf(GameConstVal.Npc_OldWoman).state);
    }

    [Fact]
    public void A_bought_buff_counts_only_at_its_camp_level_and_a_good_in_hand_as_bought_once()
    {
        var goods = _game.Tables.CampShopConfig.items.First(good => good.propId == GOLD);
        _game.Grant(GOLD, 1);
        // The count of 3 is deliberately wrong: after the restart the good in hand must make it 1,
        // neither 3 nor 4.
        Npcs.CampShopTimesMap[SaveKey.Of(goods.id)] = 3;
        // The buff is bought at level 2 while the camp is still below it, so its factor stays at 1
        // until the grant of survivors lifts the camp.
        Npcs.CampBuffMap["buff_robot"].level = 2;
        Assert.Equal([1f], Npcs.GetBuffParam("buff_robot")!);

        _game.Grant(NPC_RICH, GeneralSetting.Ints(CAMP_MAX_NUM)[1]);
        _game.Restart();

        Assert.Equal(_game.Tables.CampBuffDataConfig[2].buff_robot, Npcs.GetBuffParam("buff_robot"));
        Assert.Equal(1, Npcs.CampShopTimesMap[SaveKey.Of(goods.id)]);
    }

    private NpcQuestItemDTO SlotOf(string npcId) => Npcs.NpcQuestList.First(slot => slot.npcId == npcId);

    private void AssertEverySlotHasItsOwnRecord()
    {
        // Both checks are needed: two slots of one kind could share a record and still match by
        // npcId, and distinct indexes could point to records of someone else.
        Assert.Distinct(Npcs.NpcQuestList.Select(slot => slot.lockRedHeartIndex));
        Assert.All(Npcs.NpcQuestList, slot => Assert.Equal(slot.npcId, Npcs.GetRedHeartByIndex(slot.lockRedHeartIndex)?.npcId));
    }
}
