/*
 * Drops pickups into a running fight and checks who gets them, what they are worth and when they
 * vanish. Most tests call the Drop helper, which places a prop relative to the hero through the
 * same prop manager that the fight uses, then let time pass and read his life, loot, gold or
 * weapons. Others measure the economy, comparing gold per pass, the odds of a drop being allowed
 * and the chips a pass hands out. The last group looks at labels, arrows and speech bubbles on the
 * screen. Training, talents and trial weapons are set before the fight is entered.
 */
namespace Grimlet.Game.Tests;

public class PropTests
{
    /// <summary>
    /// Numbers of passes that have exactly one gun lying on the map; the test that uses them fails
    /// on none as well as on two.
    /// </summary>
    public static TheoryData<int> PassesWithGuns => [2, 3, 4, 6, 7, 10, 12, 14, 19, 20, 22, 24, 32, 41];

    [Fact]
    public void Every_kind_of_pickup_is_taken_by_the_hero_and_does_something()
    {
        using var game = TestGame.InArena();
        var hero = game.Hero;
        var announced = new List<GameProp>();
        game.App.gMsgDispatcher.AddListener(MsgIds.GainProp, (kind, _) => announced.Add(kind));
        foreach (var kind in Enum.GetValues<GameProp>().Except([GameProp.GoldProp, GameProp.GoldBagProp, GameProp.VexBagProp]))
        {
            // Each kind starts from the same footing: no vehicle, so that gaining one shows, and 1
            // life, so that healing shows. The state has to be noted after both resets, or the
            // resets themselves would pass for an effect.
            hero.DestroyCarrier(true);
            hero.GetPlayerData().SetHp(1);
            string before = StateOf(hero);
            var prop = Drop(game, kind.ToString()).Require<BaseProp>();
            game.RunUntil(() => announced.Contains(kind), 3, $"{kind} is taken");
            // Collect and progress props only need to be announced, as they may leave this state
            // as it was. The others must change something that StateOf covers.
            Assert.True(prop is CollectProp or ProgressProp || StateOf(hero) != before, $"{kind} did nothing");
        }
    }

    [Fact]
    public void Every_template_that_a_fight_row_names_exists_and_only_the_hordes_rows_may_give_nothing()
    {
        using var game = TestGame.InArena();
        int[] rows = [100001, 100002, 100003, 100004, 100006, 110002, 500101, 600001, 600003];
        foreach (var row in rows.Select(id => game.Tables.DropData[id]))
        {
            // Names and rates are parallel arrays, so a missing entry would shift or cut off the
            // odds.
            Assert.Equal(row.prop.Length, row.rate.Length);
            // Dropped 30 units away so that the hero does not take them while the rows are being
            // checked.
            Assert.All(row.prop, name => Assert.NotNull(Drop(game, name, 30).Get<BaseProp>()));
        }
        // The first two rows are the horde's and may come up empty, so the slice leaves them out.
        // The other rows need rates that add up to more than 10000.
        Assert.All(rows[2..], id => Assert.InRange(game.Tables.DropData[id].rate.Sum(), 10001, int.MaxValue));
        game.Step(3);
    }

    [Theory]
    [MemberData(nameof(PassesWithGuns))]
    public void A_gun_that_lies_about_in_a_pass_is_worth_taking_there(int pass)
    {
        using var game = TestGame.AtPass(pass);
        // The player is trained to the par level, cut down to a whole number, before he enters;
        // otherwise the gun would be compared with one of the wrong strength.
        game.Train((int)Economy.ParLevel(pass));
        game.EnterFight(PassMgr.LineSize + pass);
        var weapons = game.Hero.GetWeaponMgr();
        var own = weapons.GetFirstGun();
        // Standing him on the gun makes him take it at once. Single throws if the map holds none
        // or several.
        game.Hero.Node.Position = game.World.FindAll<WeaponProp>().Single().Node.Position;
        game.RunUntil(() => weapons.GetFirstGun() != own, 1);
        Assert.InRange(DamagePerSecond(weapons.GetFirstGun()) / DamagePerSecond(own), 2, 3.3);

        // Damage per shot divided by the time between shots, times the item's showParam. For
        // example, 10 damage every 0.5 seconds with a showParam of 2 gives 40.
        double DamagePerSecond(Gun gun) =>
            gun.GetBaseDamage() / gun.GetBaseAtkTime() * game.Tables.GetItemDataByName(gun.Node.Name)!.showParam;
    }

    [Fact]
    public void A_heart_is_left_by_a_hero_who_is_whole_and_goes_in_the_end()
    {
        using var game = TestGame.InArena();
        var heart = Drop(game, nameof(GameProp.CureProp));
        // The heart lies at his feet for 5 seconds and stays because his life is full. It then has
        // to expire within 30 more, and the empty gain list shows that it was not taken after all.
        game.Run(5);
        Assert.True(heart.IsAlive());
        game.RunUntil(() => !heart.IsAlive(), 30);
        Assert.Empty(game.Fight.GetPropMgr().GetGainPropInfo());
    }

    /// <summary>
    /// He starts with 1 of 5 hearts: the heart makes it 2, the kit fills it to 5.
    /// </summary>
    [Theory]
    [InlineData(nameof(GameProp.CureProp), 2)]
    [InlineData(nameof(GameProp.MedicalKitProp), 5)]
    public void A_heart_gives_one_back_and_a_medical_kit_all_that_the_hero_has(string pickup, int hearts)
    {
        using var game = TestGame.InArena();
        game.Hero.GetPlayerData().SetHp(1);
        Drop(game, pickup);
        game.Run(1);
        Assert.Equal((hearts, 5), (game.Hero.GetPlayerData().GetHp(), game.Hero.GetPlayerData().GetMaxHp()));
    }

    [Fact]
    public void A_pet_that_a_pickup_lends_leaves_when_its_time_is_up()
    {
        using var game = TestGame.InArena();
        // Pets that he already has are counted first, so the test follows only the change that the
        // loan makes.
        int own = game.World.FindAll<BasePet>().Count;
        float seconds = Drop(game, nameof(GameProp.RobotProp)).Require<LoanProp>().EffectTime;
        game.RunUntil(() => game.World.FindAll<BasePet>().Count > own, 3f);
        // The pet's own EffectTime plus a second of slack bounds its stay; RunUntil fails if it
        // lingers.
        game.RunUntil(() => game.World.FindAll<BasePet>().Count == own, seconds + 1f);
    }

    [Fact]
    public void A_hero_whose_gun_is_bound_leaves_main_guns_lying_and_takes_those_that_fire_beside_it()
    {
        using var game = TestGame.AtPass(2);
        game.Data.GetWeaponMgr().SetTrialWeapon(GameConstVal.WDeadbyfuture);
        game.EnterArena();
        // Both lie at his feet, so only the kind of gun decides: the laser would replace the bound
        // gun and stays, the howitzer fires beside it and is taken.
        var (gun, howitzer) = (Drop(game, nameof(GameProp.LaserProp)), Drop(game, nameof(GameProp.HowitzerProp)));
        game.Run(3);
        Assert.Equal((true, false), (gun.IsAlive(), howitzer.IsAlive()));
    }

    [Fact]
    public void Coins_are_credited_as_they_drop_also_beyond_the_pool_and_all_come_back()
    {
        using var game = TestGame.InFight(100002);
        var data = game.Hero.GetPlayerData();
        // One coin gives the value of a coin. With the 200 that follow, the total must be 201
        // times that value.
        data.AddGold(1);
        double rate = data.GetGold();
        game.Fight.GetPropMgr().AddGold(new Vector3(5, 5, 0), 200);
        Assert.True(rate > 0);
        // No frame has passed since the drop, so the gold must be credited at once and not when
        // the coins reach him.
        Assert.Equal(201 * rate, data.GetGold(), 0.01);

        // Even in a paused fight the coins must finish their flight. One that is still enabled
        // after 2 seconds has not gone back to the pool.
        game.Fight.Pause();
        game.Run(2);
        Assert.DoesNotContain(game.App.gBulletNode.GetAllInChildren<GoldProp>(), coin => coin.Enabled);
    }

    [Theory]
    [InlineData(PassTypeConstVal.Normal)]
    [InlineData(PassTypeConstVal.Branch)]
    [InlineData(PassTypeConstVal.CampDefence)]
    [InlineData(PassTypeConstVal.Challenge)]
    public void A_coin_is_worth_what_its_pass_the_players_level_and_his_gold_talent_make_it(int kind)
    {
        using var game = TestGame.AtPass(12);
        game.Grow();
        game.Learn(GameConstVal.SExGold);
        var pass = game.Tables.PassData.items.First(row => row.passType == kind);
        game.EnterFight(pass.id);
        int coins = game.Fight.GetWaveMgr().GetTotalCoinCount();
        // A normal pass spreads its total gold over its coins. A branch does the same with the
        // total of pass 100012, scaled by its own goldParam. The other kinds pay a fixed amount
        // per coin that depends on the player's level, whatever the number of coins.
        double worth = kind switch
        {
            PassTypeConstVal.Normal => pass.totalGold / coins,
            PassTypeConstVal.Branch => game.Tables.PassData[100012].totalGold * pass.goldParam / coins,
            _ => game.Tables.PassSpecialCfg[game.Data.GetBaseAttrMgr().GetLevel()].coinparam * pass.goldParam,
        };

        game.Hero.GetPlayerData().AddGold(1);

        // The talent multiplies the result in each case. The tolerance grows with the worth, so
        // large and small coins are held to the same relative precision.
        Assert.Equal(worth * game.TalentFactor(GameConstVal.SExGold), game.Hero.GetPlayerData().GetGold(), 1e-5 * worth);
    }

    /// <summary>More, and levels would not be worth the time; less, and the rest would not be.</summary>
    [Theory]
    [InlineData(20, 23)]
    [InlineData(40, 43)]
    [InlineData(60, 63)]
    public void At_every_stage_a_daily_challenge_is_worth_some_five_wins_and_an_attack_or_a_drive_some_two(int pass, int level)
    {
        using var game = TestGame.AtPass(pass);
        game.Train(level);
        // Normal ids count up from m_MinNormalId, so pass 20 is the id 19 above it. This win is
        // the unit in which the rows below are measured.
        double win = GoldIn(game, game.Tables.m_MinNormalId + pass - 1);

        Assert.All(game.Tables.PassData.items.Where(row => row.passType == PassTypeConstVal.Challenge),
            row => Assert.InRange(GoldIn(game, row.id) / win, 4.5, 6));
        Assert.All(game.Tables.PassData.items.Where(row => row.passType is PassTypeConstVal.CampDefence or PassTypeConstVal.Vehicle),
            row => Assert.InRange(GoldIn(game, row.id) / win, 1.5, 3.2));
    }

    [Fact]
    public void A_win_credits_what_still_lies_about_but_nothing_twice_and_clears_it_away()
    {
        using var game = TestGame.InArena();
        Drop(game, "greenChipProp", 20);
        // This chip lies at his feet and counts for 3, while the green one is 20 units away. The
        // final tally of 3 and 1 shows that the win adds what he had not reached and does not
        // count the taken one again.
        Drop(game, nameof(GameProp.WeaponChipProp)).Require<WeaponChipProp>().SetChipGainTypeTrigger(3);
        game.Fight.TakeFightBuffs([game.Tables.FightBuff.items.First(buff => buff.BuffType == (int)BuffType.fightBuff_vexDrop).id]);
        var bag = Drop(game, nameof(GameProp.VexBagProp), 20);
        game.Run(0.5f);
        Assert.Equal(2, game.Gain(SpecialItemIdConstVal.VEX, game.Fight.GetPropMgr().WinAddResProps));
        // Two more seconds must bring nothing, or the bag would have paid once at the win and
        // again on being collected.
        Assert.Equal(0, game.Gain(SpecialItemIdConstVal.VEX, () => game.Run(2)));
        Assert.False(bag.IsAlive());
        Assert.Equal(new Dictionary<string, int> { ["weaponChip"] = 3, ["greenChip"] = 1 }, game.Hero.GetPlayerData().GetAllDropRes());
    }

    [Fact]
    public void A_won_road_trip_credits_nothing_that_still_lies_on_the_map()
    {
        using var game = TestGame.InFight(900001);
        // The chip lies far from him, so only the win itself could credit it, and for this kind of
        // pass it must not.
        game.Fight.GetPropMgr().AddAppointProp(new Vector3(6, 20, 0), "blueChipProp");
        game.Fight.GameWin();
        Assert.Empty(game.Hero.GetPlayerData().GetAllDropRes());
    }

    [Fact]
    public void Progress_runs_down_while_the_hero_is_away()
    {
        using var game = TestGame.InArena();
        var prop = Drop(game, nameof(GameProp.CollectPropA));
        // He stands by the prop for 1.5 seconds, is away for 1 and comes back. It must then
        // outlast another 1.3 seconds beside him and be gone after 1.7.
        game.Run(1.5f);
        game.Hero.Node.Position = new Vector3(10, 0, 0);
        game.Run(1);
        game.Hero.Node.Position = Vector3.Zero;
        game.Run(1.3f);
        Assert.True(prop.IsAlive());
        game.Run(0.4f);
        Assert.False(prop.IsAlive());
    }

    [Fact]
    public void A_garbage_pile_whose_drop_is_refused_flings_nothing_else()
    {
        using var game = TestGame.InArena();
        var bystander = Drop(game, "greenChipProp", 20);
        // Precondition of the test: the arena refuses this drop, so a pile that picks it has
        // nothing of its own to fling.
        Assert.False(game.Fight.GetPropMgr().CheckCanAddProp("Camp_wood"));
        for (int i = 0; i < 6; i++)
        {
            var pile = Drop(game, "Garbage_Prop");
            // Put down after the pile, this chip is the newest prop when the pile bursts, and so
            // the one that a mix-up would fling. It was dropped on the same spot as the bystander,
            // which makes equal positions proof that it did not move.
            var last = Drop(game, "greenChipProp", 20);
            game.RunUntil(() => !pile.IsAlive(), 4);
            game.Run(0.3f);
            Assert.Equal(bystander.Position, last.Position);
        }
    }

    [Fact]
    public void A_freed_survivor_joins_the_loot_and_runs_out_of_sight()
    {
        using var game = TestGame.InArena();
        var prop = Drop(game, "Camp_Npc_rich", 1.5f).Require<NpcProp>();
        game.Run(2.8f);
        // The figure is fetched while the prop still holds it, because it has to outlive the prop
        // and run off by itself.
        var figure = prop.GetFightNpcPlayer();
        Assert.Empty(game.Hero.GetPlayerData().GetAllDropRes());

        // Freeing takes about 3 seconds beside him: there is no loot at 2.8, and one survivor at
        // 3.3.
        game.Run(0.5f);
        Assert.Equal(1, game.Hero.GetPlayerData().GetAllDropRes()["Npc_rich"]);
        Assert.True(figure.IsAlive());
        game.RunUntil(() => !figure.IsAlive(), 8);
    }

    [Theory]
    [InlineData(15, 0)]
    [InlineData(1.5f, 1)]
    public void A_win_leaves_a_survivor_behind_unless_the_hero_is_already_freeing_him(float distance, int arrived)
    {
        using var game = TestGame.InArena();
        Drop(game, "Camp_Npc_rich", distance);
        // Far too short to free anybody, so in the near case the win has to complete a rescue that
        // has only begun.
        game.Run(0.2f);
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        game.EnterHub();

        Assert.Equal(arrived, game.Amount(game.Tables.GetItemDataByName("Npc_rich")!.id));
    }

    [Fact]
    public void An_arrow_leads_a_lone_hero_through_the_dark_and_any_hero_to_the_last_survivor()
    {
        const int Totem = 1101;
        using var game = TestGame.AtPass(2);
        game.EnterArena("Levels/Search");
        var search = game.Fight.GetTaskMgr().GetCurTaskMode()!;
        game.RunUntil(() => search.Target is not null, 5f);
        // With no lock radius he does not shoot at the totem, which must stay alive so that he is
        // not alone.
        game.Hero.GetFight().SetRadiusScaleAndSynRadius(0f);
        game.Spawn(Totem, 0f, 30f);
        game.Step();

        var survivors = search.Node.GetAllInChildren<NpcProp>();
        foreach (var trapped in survivors)
        {
            // While the totem stands, the arrow is hidden for all survivors but the last. The
            // check comes before he is moved, at a moment when the earlier ones in the list have
            // been freed.
            Assert.Equal(trapped == survivors[^1], game.IsShown("ArrowBg"));
            game.Hero.Node.Position = trapped.Node.Position;
            game.RunUntil(() => !trapped.IsAlive());
            game.Step();
        }
    }

    [Fact]
    public void Survivors_found_in_the_dark_follow_the_hero_and_rest_beside_him_and_not_in_each_other()
    {
        using var game = TestGame.AtPass(2);
        game.EnterArena("Levels/Search");
        game.RunUntil(() => game.Fight.GetTaskMgr().GetCurTaskMode()!.GetCurTaskState() == TaskState.Begin);
        game.Step(2);
        var found = game.Fight.GetTaskMgr().GetCurTaskMode()!.Node.GetAllInChildren<NpcProp>().Take(3).ToList();
        // The follower nodes are kept before the rescue, since the props that lead to them
        // disappear with it.
        var followers = found.Select(trapped => trapped.GetFightNpcPlayer()!.Node).ToList();
        foreach (var trapped in found)
        {
            game.Hero.Node.Position = trapped.Node.Position;
            game.RunUntil(() => !trapped.IsAlive());
        }

        game.HoldKey(Key.S, 2f);
        game.Run(5f);
        // Positions are noted after 5 seconds of settling and compared a second later. A drift of
        // up to 0.05 still counts as resting.
        var resting = followers.Select(follower => follower.Position).ToList();
        game.Run(1f);

        Assert.All(followers, follower => Assert.InRange(Vector3.Distance(follower.Position, game.Hero.Node.Position), 0.5f, 7.5f));
        Assert.All(followers.Zip(resting), pair => Assert.InRange(Vector3.Distance(pair.First.Position, pair.Second), 0f, 0.05f));
        // Compares each resting place with the others and demands more than 0.9 units between
        // them; the equality lets a place be compared with itself.
        Assert.All(resting, one => Assert.All(resting, other => Assert.True(one == other || Vector3.Distance(one, other) > 0.9f)));
    }

    /// <summary>
    /// Pass 100003 is the one the player has reached and 100002 one he has behind him. There the
    /// chips fall to half while the heart keeps its full rate.
    /// </summary>
    [Theory]
    [InlineData(100003, "WeaponChipProp", 1)]
    [InlineData(100002, "WeaponChipProp", 0.5)]
    [InlineData(100002, "blueChipProp", 0.5)]
    [InlineData(100002, "CureProp", 1)]
    [InlineData(100002, "Camp_wood", 0)]
    [InlineData(400001, "blueChipProp", 1)]
    public void A_pass_that_was_won_before_drops_fewer_materials(int passId, string prop, double share)
    {
        const int rolls = 2000;
        using var game = TestGame.AtPass(3);
        game.EnterFight(passId);

        int allowed = Enumerable.Range(0, rolls).Count(_ => game.Fight.GetPropMgr().CheckCanAddProp(prop));

        // Shares of 0 and 1 must be met exactly. For a half, 2000 rolls scatter by about 0.011, so
        // a tolerance of 0.05 leaves more than four times that.
        Assert.Equal(share, (double)allowed / rolls, share is 0 or 1 ? 0 : 0.05);
    }

    [Fact]
    public void Only_the_pickup_next_to_the_hero_shows_its_name()
    {
        using var game = TestGame.InArena();
        var names = new[] { 7f, 4.5f, 4.2f, -4.8f }
            .Select(x => Drop(game, nameof(GameProp.AtkProp), x).GetInChildren<PropLabel>()!.Node.Require<Text>()).ToList();

        game.Step(2);
        Assert.Equal([false, false, true, false], names.Select(name => name.Enabled));

        // Moved 3 to the left, he is 10, 7.5, 7.2 and 1.8 units from the four pickups, so the name
        // has to jump from the third to the last.
        game.Hero.Node.Position += new Vector3(-3f, 0f, 0f);
        game.Step(2);
        Assert.Equal([false, false, false, true], names.Select(name => name.Enabled));
    }

    [Fact]
    public void The_name_of_a_pickup_is_never_written_over_the_hero_or_his_hearts()
    {
        using var game = TestGame.InArena();
        var prop = Drop(game, nameof(GameProp.AtkProp));
        var name = prop.GetInChildren<PropLabel>()!.Node.Require<Text>();
        // Offsets as seen on the screen, with whether the name may show there. It must hide where
        // it would cover him or his hearts.
        foreach ((float right, float up, bool isShown) in new[]
            { (0f, 4.5f, true), (0f, -2f, false), (0f, -4.5f, true), (2.5f, 1f, false), (2.5f, 3f, true) })
        {
            // Turning by -30 degrees takes screen directions into the world: straight up, (0, 1),
            // becomes (0.5, 0.866).
            prop.Position = game.Hero.Node.Position + new Vector2(right, up).Rotated(-30f).WithZ();
            game.Step(2);
            // The offsets are part of the compared tuple only so that a failure tells which case
            // it was.
            Assert.Equal((right, up, isShown), (right, up, name.Enabled));
        }
    }

    [Fact]
    public void The_name_of_a_pickup_keeps_off_a_crystal_until_that_is_lost()
    {
        using var game = Fights.Begun(serial: 25, CampNpcBehaviorMgr.DefencePassId);
        var crystal = game.Fight.GetCrytalCtrl()!.GetAllCrystal()[0];
        game.Hero.Node.Position = crystal.Node.Position + new Vector3(4f, 0f, 0f);
        var prop = Drop(game, nameof(GameProp.AtkProp));
        // Moved onto the crystal before a frame passes, so the hero, 4 units away, is near enough
        // for the name but does not take the pickup.
        prop.Position = crystal.Node.Position;
        var name = prop.GetInChildren<PropLabel>()!.Node.Require<Text>();
        game.Run(0.5f);
        Assert.False(name.Enabled);

        // Damage equal to its full life destroys the crystal, which frees the place for the name.
        crystal.AddDamage(crystal.MaxHp);
        game.Step(2);
        Assert.True(name.Enabled);
    }

    [Fact]
    public void The_boy_says_something_else_before_each_hint()
    {
        using var game = TestGame.InArena();
        var heard = GeneralSetting.Ints(GeneralConfigConstVal.NPC_BOY_APPEAR_WORD).Select(hint =>
        {
            game.App.gUiMgr.OpenPanel(Wndid.FightNpcPlotUi);
            game.Panel<FightNpcPlotUi>().Announce(hint);
            // The text is read straight after each announcement. ToList then keeps the results, as
            // a lazy query would open the panels again on every pass through it.
            return game.TextOf("FightNpcPlotUi/TaskText");
        }).ToList();
        // Removing duplicates changes nothing only if no line was said twice.
        Assert.Equal(heard.Distinct(), heard);
    }

    [Fact]
    public void A_survivors_words_stand_still_above_the_hero_wherever_he_runs()
    {
        using var game = TestGame.InArena();
        var boy = game.App.gResMgr.Instantiate<FightNpcPlayer>("Prefabs/Campsite/NpcFight/Npc_boy");
        boy.Node.Position = new Vector3(5f, 9f, 0f);
        boy.Init(null);
        boy.SetBehavior(FightNpcPlayer.NpcBehaviorType.FoolAppear);
        game.WaitFor(Wndid.FightNpcPlotUi);
        // The boy is put to the right and later to the left. The bubble must keep its place above
        // the hearts while its tail moves left with him, yet not past the bubble's edge.
        boy.Node.Position = new Vector3(9f, 0f, 0f);
        game.Step(2);
        var bubble = BoundsOf("Bubble");
        float tail = BoundsOf("Tail").Min.X;
        Assert.InRange(bubble.Min.Y, BoundsOf("HeartRow").Max.Y, Screen.Height);
        boy.Node.Position = new Vector3(-9f, 0f, 0f);
        game.Step(2);
        Assert.Equal(bubble, BoundsOf("Bubble"));
        Assert.InRange(BoundsOf("Tail").Min.X, bubble.Min.X, tail - 1f);

        ScreenRect BoundsOf(string widget) => game.World.Get<UiSystem>().ScreenBounds(game.Widget(widget))!.Value;
    }

    [Fact]
    public void A_pass_puts_its_planned_weapon_chips_down_within_its_window()
    {
        using var game = TestGame.AtPass(3);
        game.EnterFight(100003);
        game.Hero.GetPlayerData().SetProtectTime(1000);
        // Long enough for the planned drops to come down; the protection of 1000 seconds keeps him
        // alive through it.
        game.Run(155);
        game.Fight.GetPropMgr().WinAddResProps();
        int drops = game.Fight.GetPassData()!.chipParam[1];
        // Chips lying about are credited first, so each planned drop counts. The upper bound
        // leaves room for up to three chips a drop.
        Assert.InRange(game.Hero.GetPlayerData().GetAllDropRes()[GameConstVal.WWeaponChip], drops, 3 * drops);
    }

    [Theory]
    [InlineData(100003)]
    [InlineData(400001)]
    [InlineData(500001)]
    [InlineData(900001)]
    public void Monsters_of_every_pass_that_feeds_the_armoury_leave_step_up_chips(int passId)
    {
        const int sourceOfChips = 1;
        using var game = TestGame.AtPass(3);
        game.EnterFight(passId);

        // Drops by monsters are a matter of chance, so 200 of them are rolled before looking for
        // at least one name that ends in Chip.
        for (int i = 0; i < 200; i++)
            game.Fight.GetPassResDropMgr().AddPropByMonster(sourceOfChips, game.Hero.Node.Position);
        game.Fight.GetPropMgr().WinAddResProps();

        Assert.Contains(game.Hero.GetPlayerData().GetAllDropRes().Keys, name => name.EndsWith("Chip", StringComparison.Ordinal));
    }

    [Fact]
    public void A_stream_that_finds_no_spot_tries_again_without_losing_a_drop()
    {
        using var game = TestGame.InArena();
        var stream = new DropStream();
        (int tries, int placed) = (0, 0);
        stream.Plan(2);
        // The first two tries find no spot, and && keeps placed at 0 for them. Tries 3 and 4 place
        // one drop each, which fulfils the plan of 2, so no fifth try may follow in the 15
        // seconds.
        stream.Run(1, 3, () => ++tries > 2 && ++placed > 0);
        game.Run(15);
        Assert.Equal((4, 2), (tries, placed));
    }

    [Fact]
    public void Monsters_leave_no_more_than_a_pass_owes()
    {
        using var game = TestGame.InArena();
        var stream = new DropStream();
        stream.PlanForMonsters(3);
        // A thousand requests against a plan of 3 show that the stream gives out all it owes and
        // then refuses.
        Assert.Equal(3, Enumerable.Range(0, 1000).Count(_ => stream.TryTakeForMonster()));
    }

    /// <summary>What all coins of a pass are worth.</summary>
    private static double GoldIn(TestGame game, int passId)
    {
        game.EnterFight(passId);
        // Crediting all coins at once gives the pass's full worth without playing it. The result
        // depends on the player's level, so compare only passes entered at the same one.
        game.Hero.GetPlayerData().AddGold(game.Fight.GetWaveMgr().GetTotalCoinCount());
        return game.Hero.GetPlayerData().GetGold();
    }

    /// <summary>
    /// The offset runs along the world's x axis from where the hero stands now; 0 puts the prop
    /// under his feet, where he can take it at once.
    /// </summary>
    private static Node Drop(TestGame game, string name, float x = 0) =>
        game.Fight.GetPropMgr().AddAppointProp(game.Hero.Node.Position + new Vector3(x, 0, 0), name);

    /// <summary>
    /// Fingerprint of what a pickup can change, compared as text before and after. Hash codes tell
    /// one gun or pet from another, and the sum is taken in long because an int sum throws on
    /// overflow. A buff that is absent adds nothing, while the + 1 makes one with value 0 count.
    /// </summary>
    private static string StateOf(Player hero) => string.Join(
        ' ',
        hero.GetPlayerData().GetHp(),
        hero.GetPlayerData().GetAllDropRes().Values.Sum(),
        hero.HasCarrier(),
        hero.Figure.GetAllInChildren<Gun>().Sum(gun => (long)gun.GetHashCode()),
        Global.gApp.gRoleNode.GetInChildren<BasePet>()?.GetHashCode(),
        Enum.GetValues<BuffType>().Sum(id => hero.GetBuffMgr().GetBuff(id)?.GetVal() + 1));
}
