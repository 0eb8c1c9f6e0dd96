/*
 * Looks at life on the camp page: survivors and their activities, day and night, drops, signs,
 * tasks, the guard and the ruins. Most tests go through Enter, which settles survivors, lets the
 * test plant its state and then opens the page. They then advance the game by frames or move the
 * clock, and compare what the screen shows with the data of the people, drop and clock managers.
 * Several measure rectangles on the screen to make sure that nothing covers anything else.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class CampLifeTests : IDisposable
{
    /// <summary>
    /// Each test gets a game of its own, because xUnit creates the class anew for each.
    /// </summary>
    private readonly TestGame _game = TestGame.AtHub(25);

    private CampNpcBehaviorMgr Clock => _game.Data.GetCampNpcBehaviorMgr();

    private NpcMgr People => _game.Data.GetNpcMgr();

    private CampScene Scene => _game.Camp.Scene;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void In_one_night_every_activity_starts_pays_and_lets_its_survivors_go()
    {
        Enter(70, _game.TurnCampDay);
        var seen = new HashSet<CampDropPoint>();
        var activities = Scene.Activities.All;
        // Drops that already lie about are counted first and skipped later, so that only this
        // night's pay is compared.
        int before = _game.Data.GetCampResDropMgr().GetCurDropResCount();
        // Ends when each activity has been seen running and none runs any more. The limit of 890
        // seconds stays within one night of 900.
        _game.RunUntil(() =>
        {
            seen.UnionWith(activities.Where(activity => activity.IsActInProgress()).Select(activity => activity.DropPoint));
            return seen.Count == activities.Length && !activities.Any(activity => activity.IsActInProgress());
        }, 890f);

        var paid = _game.Data.GetCampResDropMgr().GetCampRes().Skip(before).Select(drop => drop.dropPoint).ToHashSet();
        Assert.Equal(seen, paid);
        // Whoever took part has to be let go again: solid to others, inside the camp's bounds and
        // back on the ground plane.
        Assert.All(_game.Camp.Residents, npc =>
        {
            Assert.False(npc.Node.Require<Collider>().IsTrigger);
            Assert.InRange(npc.Node.Position.X, -12, 13);
            Assert.InRange(npc.Node.Position.Y, -34, 6);
            Assert.Equal(0, npc.Node.Position.Z);
        });
    }

    [Fact]
    public void The_eye_flies_to_an_activity_and_back_and_time_away_shortens_it()
    {
        Enter(70);
        _game.RunUntil(() => _game.CanTap("WarmEye"), 60f);
        var home = Scene.Camera.Node.Position;
        _game.Tap("WarmEye");
        _game.Run(3.1f);
        Assert.Equal(Scene.Activities.MNPCBhvrWarm.Eye.Node.Position, Scene.Camera.Node.Position);
        // During the visit the signs that would be in the way are hidden, while the badge button
        // still works.
        Assert.Equal((false, false, true), (_game.IsShown("WarmEye"), _game.IsShown("OldWamonIcon"), _game.CanTap("BadgeIconBtn")));
        _game.Tap("CampViewBack/Btn2");
        _game.Run(10f);
        Assert.Equal(home, Scene.Camera.Node.Position);
        Assert.True(_game.IsShown("WarmEye"));

        _game.Tap("TabCombat");
        // The two minutes pass with the page closed and still count against the activity, so its
        // eye has to vanish within five seconds of the return.
        _game.Clock.Advance(TimeSpan.FromMinutes(2));
        _game.EnterCamp();
        _game.RunUntil(() => !_game.IsShown("WarmEye"), 5f);
    }

    [Theory]
    [InlineData(SpecialAchievement.ACHIEVEMENT_SLIDER, CampDropPoint.Slider)]
    [InlineData(SpecialAchievement.ACHIEVEMENT_MOVIE, CampDropPoint.Movie)]
    public void Nobody_uses_a_building_before_it_stands(SpecialAchievement building, CampDropPoint use)
    {
        Enter(70, () =>
        {
            _game.TurnCampDay();
            // Plants a goal that is reached but not yet collected, which makes the camp present
            // the building on arrival.
            People.AchievementMap["11"] = new NpcQuestItemDTO("", (int)building) { cur = 100, state = NpcState.UnReceived };
        });
        var activity = Scene.Activities.All.Single(activity => activity.DropPoint == use);
        _game.WaitFor(Wndid.DialogueUI);
        // While the dialogue is unread, a whole minute must not start the activity. The same
        // minute suffices once it is read, so the delay is not mere chance.
        Assert.False(_game.TryRunUntil(activity.IsActInProgress, 60f));

        _game.ReadDialogues();
        _game.RunUntil(activity.IsActInProgress, 60f);
    }

    [Theory]
    [InlineData(SpecialAchievement.ACHIEVEMENT_SLIDER, "huati")]
    [InlineData(SpecialAchievement.ACHIEVEMENT_MOVIE, "MovieNode")]
    [InlineData(SpecialAchievement.ACHIEVEMENT_ROBORTARM, "bns_jixiebi02")]
    public void A_new_building_is_looked_at_before_anyone_speaks_of_it(SpecialAchievement building, string name)
    {
        Enter(70, () => People.AchievementMap["11"] = new NpcQuestItemDTO("", (int)building) { cur = 100, state = NpcState.UnReceived });
        _game.WaitFor(Wndid.DialogueUI);
        _game.ReadDialogues();
        _game.RunUntil(() => Scene.Node.Child(name).ActiveInTree, 4f);
        // The building gets 2.4 seconds to itself, and the next line has to follow within one
        // second after that.
        _game.Run(2.4f);
        Assert.False(_game.IsShown("DialogueUI/tip"));
        _game.RunUntil(() => _game.IsShown("DialogueUI/tip"), 1f);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(20)]
    public void Dusk_fades_in_and_starts_the_film_and_dawn_ends_it_at_any_frame_rate(int framesPerSecond)
    {
        Enter(8);
        // The fade and the film must depend on elapsed time: at 20 frames a second they have to
        // keep the same schedule as at 60.
        Time.TargetRate = framesPerSecond;
        _game.TurnCampDay();
        _game.RunUntil(() => Sunlight.Current!.Night > 0f, 31f);
        // The film must not start with the first trace of dusk; it is looked for after the fade of
        // about four seconds is complete.
        Assert.Null(Scene.Node.GetInChildren<CampVidioTools>());
        _game.Run(4.1f);
        Assert.Equal(1f, Sunlight.Current!.Night);
        _game.Run(30f);
        Assert.Single(Scene.Node.GetInChildren<CampVidioTools>()!.Node.Children);

        _game.TurnCampDay();
        _game.RunUntil(() => Sunlight.Current!.Night < 1f, 31f);
        // Checked at the first frame that is less than full night, so the film has to end as dawn
        // begins and not after it.
        Assert.Null(Scene.Node.GetInChildren<CampVidioTools>());
    }

    [Fact]
    public void Swept_drops_are_granted_once_even_when_the_page_closes_at_once()
    {
        var drops = _game.Data.GetCampResDropMgr();
        Enter(8, () =>
        {
            People.GetRedHeartByIndex(People.NpcQuestList[^1].lockRedHeartIndex)!.dropRes[$"{IRON}"] = 2;
            drops.AddCampRes(new CampResDTO(IRON, CampDropPoint.Cook), true);
            drops.AddCampRes(new CampResDTO(BLUECHIP, CampDropPoint.Cook), true);
        });
        double chips = _game.Amount(BLUECHIP);
        // Sweeps until no heap can be tapped for four seconds, which includes heaps that appear
        // late.
        while (_game.TryRunUntil(() => _game.CanTap("CampDropRes/IconBtn"), 4f))
            _game.Tap("CampDropRes/IconBtn");

        drops.AddCampRes(new CampResDTO(IRON, CampDropPoint.Cook), true);
        _game.Camp.FreshCampDropRes(false);
        _game.Tap("CampDropRes/IconBtn");
        // Leaves the page right after the tap, with no time for the drop to reach the counter.
        _game.Tap("TabCombat");
        // Four iron are 2 from the survivor's record, 1 from the first camp drop and 1 from the
        // last; the single chip is counted once.
        Assert.Equal((4.0, chips + 1, 0), (_game.Amount(IRON), _game.Amount(BLUECHIP), drops.GetCurDropResCount()));

        _game.EnterCamp();
        _game.Run(4f);
        Assert.False(_game.IsShown("CampDropRes"));
    }

    [Theory]
    [InlineData(0f, -11f, false)]
    [InlineData(-0.5f, 4f, true)]
    [InlineData(-7f, -11.5f, true)]
    public void A_chip_in_or_behind_a_building_is_shown_on_top_of_it_and_under_its_icon(float x, float y, bool raised)
    {
        Enter(8);
        _game.Run(1f);
        _game.Camp.DropField.Lay(BLUECHIP, new Vector3(x, y, 0f), delay: 0f, this, () => { });
        _game.Run(0.2f);

        var icon = _game.Camp.Node.GetAllInChildren<CampDropRes>().Single(drop => drop.ItemId == BLUECHIP);
        var chip = Scene.FightNode.Children.Single(node => node.Name.StartsWith("blueChip", StringComparison.Ordinal));
        // A raised chip has moved to a lower z, in front of the building.
        Assert.Equal(raised, chip.Position.Z < -3f);
        // Moving the chip in depth must not shift it on the screen, so chip and icon may be at
        // most one pixel apart.
        Assert.InRange((Scene.Camera.WorldToScreen(chip.Position) - Scene.Camera.WorldToScreen(icon.WorldPos)).XY().Length(), 0f, 1f);
    }

    [Fact]
    public void No_drop_covers_a_sign_or_the_word_above_it()
    {
        Enter(70, () => _game.Clock.Advance(TimeSpan.FromHours(2)));
        _game.Run(4f);
        var ui = _game.World.Get<UiSystem>();
        var signs = _game.Widget("Signs").GetAllInChildren<Graphic>().ConvertAll(part => ui.ScreenBounds(part.Node));
        var drops = _game.Camp.Node.GetAllInChildren<CampDropRes>().ConvertAll(drop => ui.ScreenBounds(drop.Node.Child("Icon")));
        // Guards the next check, which would pass with no drops at all.
        Assert.True(drops.Count > 5);
        // Drops and signs without bounds on the screen come out as null and are passed over.
        Assert.DoesNotContain(drops, drop => signs.Exists(sign => drop is { } box && sign?.Intersect(box).IsEmpty == false));
    }

    [Fact]
    public void A_drop_comes_to_lie_beside_whoever_stands_there()
    {
        Enter(8);
        _game.Run(4f);
        var worker = Resident(NPC_WORKER_STR);
        worker.Node.Position = new Vector3(0f, -20f, 0f);
        // Aims the drop at the very spot where the worker stands, so it has to move aside by
        // itself.
        _game.Camp.DropField.Lay(WOOD, worker.Node.Position, delay: 0f, this, () => { });
        _game.Step(2);
        var ui = _game.World.Get<UiSystem>();
        var drop = ui.ScreenBounds(_game.Camp.Node.GetAllInChildren<CampDropRes>().Single(icon => icon.ItemId == WOOD).Node.Child("Icon"))!.Value;
        var feet = Scene.Camera.WorldToScreen(worker.Node.Position).XY();
        Assert.False(drop.Contains(feet));
    }

    [Fact]
    public void A_drop_rolls_out_from_behind_the_find_of_a_worker_who_waits_before_it()
    {
        Enter(8);
        _game.Run(4f);
        _game.Camp.DropField.Lay(IRON, new Vector3(0f, -20f, 0f), delay: 0f, this, () => { });
        var drop = _game.Camp.Node.GetAllInChildren<CampDropRes>().Single(icon => icon.ItemId == IRON);
        var worker = Resident(NPC_WORKER_STR);
        People.GetRedHeartByIndex(worker.GetQuestItem().lockWorkerIndex)!.dropDiamondNum = 9;
        worker.FreshDropInfo(false);
        // Puts the worker a little below the drop, so that the find shown above him would cover
        // it. The second that follows gives the drop time to roll out.
        worker.Node.Position = drop.WorldPos - 4.5f * Vector3.UnitY;
        _game.Run(1f);

        var ui = _game.World.Get<UiSystem>();
        var find = _game.Camp.GetTaskStateNodeTsf().GetInChildren<WorkerRewardNode>()!.Node.Child("RewardStateBg");
        Assert.True(ui.ScreenBounds(find)!.Value.Intersect(ui.ScreenBounds(drop.Node.Child("Icon"))!.Value).IsEmpty);
    }

    [Theory]
    [InlineData(8.6f, 1.4f, 0, 0, "Rescue Bram, the builder")]
    [InlineData(8.6f, 1.4f, 3, 2, "Stock up on Stone for a cinema · 2/70")]
    [InlineData(-6.2f, -28.6f, 3, 1, "Stock up on Wood for a slide · 1/50")]
    [InlineData(-6.2f, -28.6f, 3, 50, "Rescue Doc Voss, the inventor · Level 14")]
    [InlineData(4f, -30f, 3, 0, "Rescue Basil, the cook · Level 20")]
    public void A_staked_plot_tells_what_its_building_waits_for(float x, float y, int lastStep, int goods, string told)
    {
        // The plots at the three positions wait for a cinema, a slide and the cook. Before step 3
        // the cinema needs its builder; later it shows the goods, such as 2/70. Once the slide's
        // 50 wood are there, the plot names the inventor as the next thing missing.
        _game.ReachPass(12);
        _game.Grant(NPC_OLDWOMAN, 1);
        Array.ForEach([WOOD, STONE], material => _game.SetAmount(material, goods));
        _game.Data.GetCampGuidMgr().SetData(new CampGuidDTO { curStep = lastStep });
        _game.EnterCamp();
        _game.Run(2f);
        // The positions are given in the world and turned into pixels, so the tap lands on the
        // plot wherever the camera stands.
        _game.Tap(Scene.Camera.WorldToScreen(new Vector3(x, y, 0f)).XY());
        _game.Run(0.2f);
        Assert.Equal(told, _game.TextOf("GameTipsUi/TipsText"));
    }

    [Fact]
    public void The_car_tells_when_road_trips_come_back_once_they_are_used_up()
    {
        // Sets today's trips to the daily limit instead of driving them.
        Enter(8, () => _game.Data.GetPassMgr().GetData().enterCarPassTimes = GeneralSetting.Int(GeneralConfigConstVal.CARPASS_DAYLIMITTIMES));
        _game.Run(2f);
        _game.Tap(Scene.Camera.WorldToScreen(new Vector3(-10.9f, 4.6f, 0f)).XY());
        Assert.Contains("No road trips left. New ones come at 6:00 in the morning.", _game.FloatingTips);
    }

    [Fact]
    public void Whoever_has_left_a_neglected_camp_is_counted()
    {
        _game.SettleCamp(25);
        People.NpcLeave();
        _game.Clock.Advance(TimeSpan.FromDays(8.1));
        _game.EnterCamp();
        Assert.Contains("Survivors who left the camp: 2", _game.FloatingTips);
    }

    [Fact]
    public void After_an_absence_the_player_hears_how_much_lies_about_and_that_the_survivors_wait_for_him_to_sweep()
    {
        Enter(25);
        _game.Run(2f);
        // A plain first visit must not bring the hint, so its later appearance is due to the
        // absence.
        Assert.DoesNotContain(_game.FloatingTips, IsAboutFullGround);
        _game.Tap("TabCombat");
        _game.Clock.Advance(TimeSpan.FromHours(3.1));
        _game.EnterCamp();
        _game.TapOnceShown("CampCoinConfirmUI/Btn1");
        _game.RunUntil(() => _game.FloatingTips.Any(IsAboutFullGround));
        // What lies about is kept in two places, the survivors' own records and the camp's drops;
        // the number that opens the tip has to be their sum.
        int lying = People.GetData().npcRedHeartList.Sum(record => record.curDropResNum) + _game.Data.GetCampResDropMgr().GetCurDropResCount();
        Assert.Contains(_game.FloatingTips, tip => IsAboutFullGround(tip) && tip.StartsWith($"{lying} ", StringComparison.Ordinal));

        static bool IsAboutFullGround(string tip) => tip.EndsWith("the survivors will drop more!", StringComparison.Ordinal);
    }

    [Fact]
    public void A_night_away_leaves_no_less_to_find_than_an_hour_in_the_camp()
    {
        Enter(30);
        _game.Tap("TabCombat");
        Sweep();
        _game.Clock.Advance(TimeSpan.FromHours(1));
        _game.EnterCamp();
        int afterAnHour = Lying();

        // Clears the ground again, so that the night is measured from the same empty start as the
        // hour.
        Sweep();
        _game.Restart(TimeSpan.FromHours(8));
        // Brings the survivors' drops up to date without opening the page.
        People.FreshCampInfo();
        Assert.True(Lying() >= afterAnHour, $"{Lying()} after a night, {afterAnHour} after an hour");

        int Lying() => People.DropsLyingAbout + _game.Data.GetCampResDropMgr().GetCurDropResCount();

        void Sweep()
        {
            // Both stores have to be emptied, and each record's count is rebuilt after its drops
            // are gone.
            _game.Data.GetCampResDropMgr().GetCampRes().Clear();
            foreach (var record in People.GetData().npcRedHeartList)
            {
                record.dropRes.Clear();
                record.ReGenerateCurCount();
            }
        }
    }

    [Fact]
    public void Hundreds_of_drops_lie_in_a_few_heaps_that_can_all_be_reached_and_pay_in_full()
    {
        var drops = _game.Data.GetCampResDropMgr();
        Enter(70, () =>
        {
            People.SpreadHearts(150, 10);
            foreach (var point in Enum.GetValues<CampDropPoint>())
                drops.Scatter(drops.GetResDropItem(), 50, point);
        });
        _game.Run(3.1f);
        // Adds up the hearts owned, those in the camp's drops and those in the survivors' records.
        // This total has to be in hand after the sweep.
        double hearts = _game.Amount(RED_HEART) + drops.GetCampRes().Count(drop => drop.itemId == RED_HEART)
            + People.GetData().npcRedHeartList.Sum(record => record.dropRes.GetValueOrDefault($"{RED_HEART}"));
        // However many drops there are, the screen shows them as 8 to 20 heaps.
        Assert.InRange(_game.Widgets("CampDropRes").Count(), 8, 20);

        while (_game.TryPickDrop())
            _game.Step();

        // A window that opens right after the sweep counts all of it.
        _game.Click(_game.PlaceOf("BuffIcon/Buff"));
        _game.Run(0.3f);
        Assert.Equal((hearts, 0), (_game.Amount(RED_HEART), drops.GetCurDropResCount()));
        Assert.Equal(UiTools.FormateMoney(hearts), _game.TextOf("CampBUFF/Hearts"));
    }

    [Fact]
    public void A_survivors_task_counts_what_was_just_swept_up()
    {
        const int bringWater = 2501;
        string npcId = "";
        Enter(25, () =>
        {
            npcId = People.NpcQuestList[^1].npcId;
            People.NpcQuestList[^1] = new NpcQuestItemDTO(npcId, bringWater);
            // Empties the ground in both stores, so that the one portion of water is all there is
            // to sweep up.
            People.GetData().npcRedHeartList.ForEach(record => record.dropRes.Clear());
            _game.Data.GetCampResDropMgr().GetCampRes().Clear();
            _game.Data.GetCampResDropMgr().AddCampRes(new CampResDTO(WATER, CampDropPoint.Ad), saveData: true);
        });
        // The condition itself does the picking: it is tried until a drop can be picked.
        _game.RunUntil(_game.TryPickDrop, 10f);
        _game.Step();
        Resident(npcId).RespondClick();
        _game.Step();
        Assert.Equal("1/8", _game.TextOf("TaskDetailsUi/prNum"));
    }

    [Fact]
    public void The_guards_gold_tells_when_it_can_be_collected()
    {
        Enter(8);
        _game.Clock.Advance(TimeSpan.FromMinutes(20));
        _game.Tap("GuardRewardNode/RewardStateBg");
        // The pay falls due after 60 minutes, of which 20 have passed.
        Assert.Contains("The guard pays out once an hour. 40:00 to go.", _game.FloatingTips);
    }

    [Fact]
    public void What_workers_have_found_can_be_read_and_picked_where_they_stand_together_under_a_button()
    {
        Enter(25);
        var place = Scene.BadgeNode.Position;
        foreach (string id in (string[])[NPC_WORKER_STR, NPC_WORKER01_STR])
        {
            var worker = Resident(id);
            // Both workers stand at the badge sign, so their finds and the button there compete
            // for the same place.
            worker.Node.Position = place.XY().WithZ();
            People.GetRedHeartByIndex(worker.GetQuestItem().lockWorkerIndex)!.dropDiamondNum = 9;
            worker.FreshDropInfo(false);
        }

        _game.Step(2);

        var ui = _game.World.Get<UiSystem>();
        var pins = _game.Camp.GetTaskStateNodeTsf().GetAllInChildren<WorkerRewardNode>()
            .Select(gift => gift.Node.Child("RewardStateBg")).Append(_game.Camp.Signs.Child("BuffIcon/Buff"))
            .Select(pin => ui.ScreenBounds(pin)!.Value).OrderBy(box => box.Center.X).ToList();
        Assert.Equal(3, pins.Count);
        // The boxes are sorted from left to right, and each is compared with its right neighbour:
        // three boxes make two pairs.
        Assert.All(pins.Zip(pins.Skip(1)), pair => Assert.True(pair.First.Intersect(pair.Second).IsEmpty));
    }

    [Fact]
    public void The_mark_of_a_favour_stays_over_its_survivor_behind_a_button_too_and_on_screen()
    {
        Enter(25, () => People.NpcQuestList[^1] = new NpcQuestItemDTO(People.NpcQuestList[^1].npcId, 2101));
        var stroller = _game.Camp.Residents[^1];
        // The mark's centre may differ by one pixel at most from the survivor's own anchor,
        // although a button is there.
        Assert.Equal(0f, PlaceOfMark(Scene.BadgeNode.Position.X).Center.X - Scene.Camera.WorldToScreen(stroller.GetTaskUINode().Position).X, 1f);
        // At x = 14 the mark would leave the screen; it has to stop within 40 pixels of the right
        // edge.
        Assert.InRange(PlaceOfMark(14f).Max.X, Screen.Width - 40f, Screen.Width);

        ScreenRect PlaceOfMark(float x)
        {
            stroller.Node.Position = new Vector3(x, Scene.BadgeNode.Position.Y, 0f);
            _game.Run(0.5f);
            return _game.World.Get<UiSystem>().ScreenBounds(_game.Camp.GetTaskStateNodeTsf().Children[^1].Child("TaskStateBg"))!.Value;
        }
    }

    [Fact]
    public void A_find_glides_out_from_behind_a_button_that_appears()
    {
        Enter(25);
        var worker = Resident(NPC_WORKER_STR);
        var button = _game.Camp.Signs.Child("BuffIcon");
        // Hidden at first, the button leaves the find to settle over its worker; its return then
        // forces the find to move.
        button.Active = false;
        worker.Node.Position = Scene.BadgeNode.Position.XY().WithZ();
        People.GetRedHeartByIndex(worker.GetQuestItem().lockWorkerIndex)!.dropDiamondNum = 9;
        worker.FreshDropInfo(false);
        _game.Step(3);

        button.Active = true;
        var ui = _game.World.Get<UiSystem>();
        var find = _game.Widget("WorkerRewardNode/RewardStateBg");
        // Over one second of frames, each may move the find by 10 pixels at most, so it has to
        // glide and not jump.
        for (int frame = 0; frame < Time.TargetRate; frame++)
        {
            float before = ui.ScreenBounds(find)!.Value.Center.X;
            _game.Step();
            Assert.InRange(ui.ScreenBounds(find)!.Value.Center.X, before - 10f, before + 10f);
        }

        Assert.True(ui.ScreenBounds(find)!.Value.Intersect(ui.ScreenBounds(button.Child("Buff"))!.Value).IsEmpty);
    }

    [Fact]
    public void A_tap_on_a_survivor_and_no_sweep_opens_her_window_pays_a_finished_task_or_gets_a_word()
    {
        Enter(8, () => People.NpcQuestList[^1] = new NpcQuestItemDTO(People.NpcQuestList[^1].npcId, 2101) { state = NpcState.UnReceived });
        double hearts = _game.Amount(RED_HEART);
        Assert.True(_game.IsShown("OldWamonIcon/TaskDone"));
        _game.Tap("TaskStateNode/RewardStateBg");
        // The mark pays this finished task directly, and the sign on the board has to go with it.
        Assert.Equal(hearts + _game.HeartsFor(2101), _game.Amount(RED_HEART));
        Assert.False(_game.IsShown("OldWamonIcon/TaskDone"));

        TapOn(Resident("Npc_cook"));
        Assert.True(_game.IsShown("DialogNode"));
        // The cook answers with a word instead of a window, and it has to disappear by itself
        // within 3.2 seconds.
        _game.Run(3.2f);
        Assert.False(_game.IsShown("DialogNode"));

        // A stroke that begins on her is a sweep and must not open her window; the tap below has
        // to.
        _game.Drag(SpotOf(Resident("Npc_oldwoman")), SpotOf(Resident("Npc_oldwoman")) + new Vector2(200, 0));
        Assert.False(_game.IsOpen(Wndid.CampTaskDetails));

        TapOn(Resident("Npc_oldwoman"));
        Assert.Equal(Wndid.CampTaskDetails, _game.TopPanel);
    }

    [Fact]
    public void A_goal_that_is_paid_on_arrival_leaves_no_mark_on_the_board()
    {
        Enter(8, () => People.AchievementMap["13"] = new NpcQuestItemDTO("", 1303) { cur = 55, state = NpcState.UnReceived });
        // Goal 1303 is paid without a tap, which shows in its successor 1304 taking its place.
        _game.RunUntil(() => People.AchievementMap["13"].npcQuestId == 1304, 10f);
        Assert.False(_game.IsShown("OldWamonIcon/TaskDone"));
    }

    [Fact]
    public void More_finished_tasks_than_fixed_spots_and_a_survivor_without_a_slot_do_no_harm()
    {
        Enter(70, () => People.NpcQuestList.ForEach(slot => (slot.npcQuestId, slot.state) = (2101, NpcState.UnReceived)));
        var last = _game.Camp.Residents[^1];
        // The last survivor now has no slot at all, while the others all have a finished task to
        // show.
        People.NpcQuestList.RemoveAll(slot => slot.npcId == last.GetNpcId());
        People.GetRedHeartByIndex(0)!.dropRes[$"{IRON}"] = 1;
        _game.Camp.FreshAllNpcTaskState();
        _game.Run(1f);
        // The one planted iron still has to appear, so the refresh ran through to the drops.
        Assert.Single(_game.Widgets("CampDropRes"));
    }

    [Fact]
    public void The_guard_silently_keeps_the_strays_from_the_gate_and_gains_nothing_by_it()
    {
        Enter(8);
        var heard = new List<string>();
        _game.App.gAudioSource.gAudioSource.Played += (sound, _) => heard.Add(sound.Name);
        double gold = _game.Amount(GOLD);
        // The first gold prop shows that the guard has struck down a stray; the minute after it
        // lets more of them come.
        _game.RunUntil(() => Scene.Node.GetInChildren<CampsiteGoldProp>() is not null, 5f);
        _game.Run(60f);
        var strays = Scene.Node.GetAllInChildren<CampsiteMonster>().FindAll(stray => !stray.InDeath);
        Assert.InRange(strays.Count, 1, 5);
        // Living strays have to stay more than 2 units above the guard.
        Assert.All(strays, stray => Assert.True(stray.Node.Position.Y > Scene.Guard.Node.Position.Y + 2));
        Assert.Equal(gold, _game.Amount(GOLD));
        Assert.Empty(heard);
    }

    [Fact]
    public void The_builder_waits_at_the_ruins_until_they_are_repaired_also_with_what_lies_about()
    {
        var drops = _game.Data.GetCampResDropMgr();
        Enter(8, () =>
        {
            Clock.SetCampBuildActive(0);
            // The repair needs 20 wood: 18 in stock, 1 in the camp's drops and 1 in a survivor's
            // record. All three count, so the window shows 20/20 and asks for no diamonds.
            _game.SetAmount(WOOD, 18);
            drops.AddCampRes(new CampResDTO(WOOD, CampDropPoint.Cook), true);
            People.GetRedHeartByIndex(People.NpcQuestList[^1].lockRedHeartIndex)!.dropRes[$"{WOOD}"] = 1;
        });
        Array.ForEach([STONE, IRON], material => _game.Grant(material, 50));
        Assert.True(Scene.Node.Child("Posun_Lv1").Active);
        Assert.Equal(Scene.WorkerBornNode.Position, Resident("Npc_worker01").Node.Position);

        _game.Tap("RepairBuildIconBtn");
        _game.Run(0.5f);
        Assert.Equal(("20/20", false), (_game.TextOf("needItem1/Count"), _game.IsShown("CampRepairBuildUI/NeedDiamond")));
        _game.Tap("CampRepairBuildUI/RewardBtn");
        _game.RunUntil(() => Scene.Node.Child("Lv1").Active, 5f);
        Assert.False(_game.IsShown("RepairBuildIconBtn"));
        // Once the camp stands again, the builder has to leave his post within a minute and a
        // half.
        _game.RunUntil(() => Resident("Npc_worker01").Node.Position != Scene.WorkerBornNode.Position, 90f);
        Assert.True(Resident("Npc_worker01").Node.Position.X < 20);
    }

    [Fact]
    public void The_billboard_pays_for_a_video_and_then_counts_down()
    {
        Enter(8);
        _game.Tap("AdIconBtn");
        Assert.Equal(Wndid.ConfirmLookAdUI, _game.TopPanel);
        _game.App.gUiMgr.ClosePanel(Wndid.ConfirmLookAdUI);
        // Reports the video as watched, in place of the confirmation that was just closed.
        _game.Camp.CompleteAds(true);
        _game.Clock.Advance(TimeSpan.FromSeconds(300));
        _game.Step();
        // With 300 seconds gone one minute is left, so the whole wait is 360 seconds.
        Assert.Equal("01:00", _game.TextOf("AdCountDown"));
    }

    [Fact]
    public void Hearts_that_rain_lie_where_they_fell_until_they_are_swept_up()
    {
        Enter(25);
        _game.Run(3.1f);
        // Clears the ground first, so that what lies there afterwards comes from the rain.
        while (_game.TryPickDrop())
            _game.Step();
        _game.Run(1f);
        double hearts = _game.Amount(RED_HEART);

        _game.Camp.CompleteAds(true);
        int rained = _game.Data.GetCampResDropMgr().GetCampRes().Count(drop => drop is { itemId: RED_HEART, dropPoint: CampDropPoint.Ad });
        _game.Run(3.1f);
        var places = _game.Camp.Node.GetAllInChildren<CampDropRes>().FindAll(drop => drop is { Count: 1, ItemId: RED_HEART }).ConvertAll(drop => drop.WorldPos);
        // Each rained heart has to lie singly. The margin of three leaves room for hearts that
        // fall in the meantime.
        Assert.InRange(places.Count, rained, rained + 3);
        Assert.True(places.Max(place => place.Y) - places.Min(place => place.Y) > 15f);

        while (_game.TryPickDrop())
            _game.Step();
        _game.Run(1f);
        Assert.True(_game.Amount(RED_HEART) >= hearts + rained);
    }

    [Fact]
    public void Fireworks_make_hearts_rain_where_a_few_heaps_lay()
    {
        Enter(25);
        _game.Run(3.1f);
        Clock.DropFireworksHearts();
        Clock.BuyCherrySucess();
        _game.Run(2f);
        // After two seconds there are still few heaps; the rain shows in the rise to at least 20
        // four seconds later.
        Assert.InRange(HeartsInSight(), 1, 8);
        _game.Run(4f);
        Assert.InRange(HeartsInSight(), 20, 30);

        int HeartsInSight() => _game.Camp.Node.GetAllInChildren<CampDropRes>().Count(static drop => drop is { Count: > 0, ItemId: RED_HEART });
    }

    [Fact]
    public void Among_ruins_people_speak_of_them_and_thank_for_a_goal_that_is_reached()
    {
        Enter(8, () =>
        {
            Clock.SetCampBuildActive(0);
            People.AchievementMap["12"] = new NpcQuestItemDTO("", 1204) { cur = 20_000, state = NpcState.UnReceived };
        });
        _game.RunUntil(() => _game.IsShown("DialogNode"));
        // The line spoken has to be one of those that the settings list for a ruined camp.
        Assert.Contains(_game.TextOf("DialogNode/TaskText"), GeneralSetting.Ints(GeneralConfigConstVal.CAMP_RUIN_WORDS).Select(Tip.Text));
        _game.WaitFor(Wndid.DialogueUI);
        // The goal is paid on arrival, and its tip names both the goal and the reward.
        Assert.Contains("Goal reached: Defeat 20000 more monsters\nVex +40", _game.FloatingTips);
    }

    [Fact]
    public void A_road_trip_that_sets_out_by_night_is_driven_by_night()
    {
        Enter(8, _game.TurnCampDay);
        _game.TapThrough("BtnRandompass", "RoadTripUI/Confirm");
        _game.WaitFor(Wndid.FightPanel);
        Assert.Equal(1f, Sunlight.Current!.Night);
    }

    /// <summary>
    /// The order matters: the camp is settled first, so that the action finds survivors and slots
    /// to change, and the page opens last, so that it starts from the changed state.
    /// </summary>
    private void Enter(int survivors, Action? before = null)
    {
        _game.SettleCamp(survivors);
        before?.Invoke();
        _game.EnterCamp();
    }

    private NpcBehavior Resident(string npcId) => _game.Camp.Residents.First(npc => npc.IsTargetNpc(npcId));

    private void TapOn(NpcBehavior npc) => _game.Tap(SpotOf(npc));

    /// <summary>
    /// Aims half a unit above the position, at the body and not at the feet.
    /// </summary>
    private Vector2 SpotOf(NpcBehavior npc) => Scene.Camera.WorldToScreen(npc.Node.Position + Maths.Up * 0.5f).XY();
}
