/*
 * Plays passes of the game through a simulated session and checks how they end and what the hero,
 * the camp and the monsters go through on the way. A test prepares the player first, since weapon,
 * level and scene have to be settled before the fight is entered. It then lets a FightBot play, or
 * moves the hero itself and advances time with Run and RunUntil. The verdict is read from
 * FightResultManager, the fight and the open panels. The two private helpers at the end set up a
 * game or play one out for the tests that call them.
 */
namespace Grimlet.Game.Tests;

/// <summary>Between them these passes hold every kind of pass, every objective and every wave trigger.</summary>
public sealed class LevelPlayTests
{
    private const int EndlessStage = 800001;

    [Theory]
    [InlineData(100001)]
    [InlineData(100002)]
    [InlineData(100003)]
    [InlineData(100006)]
    [InlineData(100007)]
    [InlineData(100008)]
    [InlineData(100009)]
    [InlineData(100010)]
    [InlineData(100013)]
    [InlineData(100017)]
    [InlineData(100018)]
    [InlineData(100023)]
    [InlineData(100027)]
    [InlineData(100033)]
    [InlineData(100047)]
    [InlineData(100053)]
    [InlineData(100056)]
    [InlineData(100058)]
    [InlineData(300001)]
    [InlineData(400001)]
    [InlineData(400002)]
    [InlineData(400005)]
    [InlineData(500001)]
    [InlineData(600001)]
    [InlineData(600301)]
    [InlineData(700001)]
    [InlineData(EndlessStage)]
    [InlineData(900001)]
    public void The_pass_is_won_by_playing_with_all_its_waves_and_nothing_left_held(int passId)
    {
        using var game = TestGame.AtPass(2);
        LevelsSection.Enter(game, passId);
        int started = 0;
        // The event brings a running count, so the latest value is kept instead of adding one for
        // each broadcast.
        Shortcuts.Events.AddListener(MsgIds.WaveStart, (count, _) => started = count);

        // CannotDie takes the hero's death out of the result, so a failure points at the waves,
        // the objective or the bot running out of its 400 seconds.
        new FightBot(game) { CannotDie = true }.Play(400f);

        Assert.Equal((int)FightResultManager.FightState.SUCCESS, FightResultManager.instance.GetFightState());
        // A pass has to start at least as many waves as it has entries in waveID, so three ids
        // need a count of 3 or more. The endless stage is held to a single wave.
        int due = passId == EndlessStage ? 1 : game.Fight.GetPassData().waveID.Length;
        Assert.True(started >= due, $"only {started} waves started");
        Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());
        game.RunUntil(() => !game.IsOpen(Wndid.FightPanel));
        // One pause is still held once the fight panel has closed. A count of 2 would mean that
        // something took a pause and did not give it back.
        Assert.Equal(1, game.Fight.GetPauseRef());
    }

    /// <summary>Not everybody meets their last waves or has the time to fell them, so the gold must lie with the others.</summary>
    [Theory]
    [InlineData(100017)]
    [InlineData(100034)]
    [InlineData(100039)]
    public void A_pass_pays_its_gold_without_the_wave_that_comes_late(int passId)
    {
        using var game = TestGame.AtPass(2);
        LevelsSection.Enter(game, passId);

        new FightBot(game) { CannotDie = true }.Play(400f);

        // The share of the planned gold that was really earned. With a totalGold of 1000 the hero
        // must hold between 700 and 1100.
        Assert.InRange(game.Hero.GetPlayerData().GetGold() / game.Fight.GetPassData().totalGold, 0.7, 1.1);
    }

    /// <summary>Chance decides a single fight. Without those who aim, the rows cost him some 5 and 12 hearts.</summary>
    [Theory]
    [InlineData(7, 500012, 500013, 500016, 500024, 500026)]
    [InlineData(18, 400002, 400003, 400004, 400005, 400006)]
    public void A_hero_whose_gun_stops_the_horde_is_hurt_for_standing_still(int hearts, params int[] passes) =>
        Assert.InRange(passes.Sum(HeartsLostStandingStill), hearts, int.MaxValue);

    /// <summary>The clock does not wait for monsters whom the cap holds back, and late frames lower the cap.</summary>
    [Theory]
    [InlineData(100028)]
    [InlineData(500012)]
    [InlineData(700059)]
    public void The_clock_can_be_beaten_on_a_machine_whose_frames_come_late(int passId)
    {
        const int laserX = 1012;
        // The gun is trained to level 40 while m_MaxGunLevel is set to 34, so the two differ by
        // the six levels he is granted for what he lacks.
        const int gunLevel = 40;
        using var game = TestGame.AtPass(2);
        game.Carry(laserX);
        game.Train(gunLevel);

        // He has no talents and no helpers, which are worth some levels.
        game.Data.GetEvilOriginMgr().GetData().m_MaxGunLevel = gunLevel - 6;
        LevelsSection.Enter(game, passId);
        // At 25 frames a second each frame takes 0.04 s, which is longer than the 0.038 s step
        // that lowers the monster cap in WaveTests.
        Time.TargetRate = 25;

        new FightBot(game) { CannotDie = true }.Play(400f);

        Assert.Equal((int)FightResultManager.FightState.SUCCESS, FightResultManager.instance.GetFightState());
    }

    /// <summary>
    /// Each row pairs a pass with the start of the text that must explain the defeat. Only the
    /// beginning is compared, so the message may go on after it.
    /// </summary>
    [Theory]
    [InlineData(100006, "Crystal lost")]
    [InlineData(100023, "Too many got past you")]
    [InlineData(100027, "Crystal lost")]
    [InlineData(100028, "Time ran out")]
    [InlineData(300001, "The monsters broke through")]
    [InlineData(900001, "Too many got past you")]
    [InlineData(900002, "Too many got past you")]
    [InlineData(900003, "Too many got past you")]
    [InlineData(900004, "Too many got past you")]
    public void Crystals_the_gate_and_the_clock_lose_the_pass_for_a_hero_who_stays_away_and_he_learns_why(int passId, string reason)
    {
        using var game = TestGame.InFight(passId);
        game.Fight.GetWaveMgr().UpdateUnNormalPassInfo(1000);
        // He stands 20 units below the centre and is protected for 1000 seconds, far longer than
        // the 135 the fight may last. His own death therefore cannot be what loses the pass.
        game.Hero.Node.Position = new Vector3(0f, -20f, 0f);
        game.Hero.GetPlayerData().SetProtectTime(1000f);

        game.RunUntil(() => game.Fight.Ended, 135f);

        Assert.Equal((int)FightResultManager.FightState.FAIL, FightResultManager.instance.GetFightState());
        // Half a second lets the losing panel come up before its text is read.
        game.Run(0.5f);
        Assert.StartsWith(reason, game.TextOf("Cause"));
        if (passId == CampNpcBehaviorMgr.DefencePassId)
            Assert.All(game.Fight.GetCrytalCtrl()!.GetAllCrystal(), crystal => Assert.True(crystal.GetICrystalDestroyed()));
        // Advice to dodge would be wrong here, because the hero was not beaten by hits.
        Assert.False(game.IsShown("Advice_dodge"));
    }

    [Fact]
    public void Who_is_away_from_a_bitten_crystal_sees_its_health_fall_and_an_arrow_to_it()
    {
        using var game = TestGame.InFight(100027);
        game.Fight.GetWaveMgr().UpdateUnNormalPassInfo(1000);
        game.Hero.Node.Position = new Vector3(0f, -20f, 0f);
        game.Hero.GetPlayerData().SetProtectTime(1000f);

        // The controller may still be null at first. The null-conditional access then yields null
        // and the wait simply goes on.
        game.RunUntil(() => game.Fight.GetCrytalCtrl()?.CallingForHelp != null, 60f);
        game.Run(2f);

        Assert.True(game.IsShown("ArrowBg"));
        var gauges = game.World.FindAll<CrystalTaskModeHpUi>().Select(gauge => gauge.Node.Search("CurHP")!.Require<Image>().Fill).ToList();
        Assert.Equal(2, gauges.Count);
        // One gauge below full is enough, since it is left open which of the two crystals is
        // bitten.
        Assert.Contains(gauges, fill => fill < 1f);
    }

    [Fact]
    public void The_camps_defenders_are_all_pets_and_a_turret_and_the_monsters_are_those_of_the_players_pass()
    {
        using var game = TestGame.AtPass(20);
        // The player's own pass is looked up before the camp's fight is entered, because its
        // health factor is needed for the comparison at the end.
        var pass = game.Tables.PassData[game.Data.GetPassMgr().GetCurPassId()];
        int pets = game.Tables.ItemTypeMapData[ItemTypeConstVal.PET].Count(game.Data.GetWeaponMgr().GetWeaponOpenState);
        // With a single pet the count below could not tell all pets from just one.
        Assert.True(pets > 1);

        game.EnterFight(CampNpcBehaviorMgr.DefencePassId);
        game.Run(1f);

        Assert.Equal(pets, game.World.FindAll<PetAtkState>().Count());
        Assert.Single(game.World.FindAll<S_FireTurret>());
        var defence = game.Fight.GetPassData();
        // The two factors multiply: a pass with 3 and a defence with 1.5 must give normal monsters
        // 4.5.
        Assert.Equal(pass.hpParam1 * defence.hpParam1, game.Fight.GetWaveMgr().GetHpParam(Monster.MonsterType.Normal), 1e-3);
    }

    /// <summary>Few guns of the campaign are slower against a crowd. A dozen levels more stand in for talents, gadgets and gems.</summary>
    [Fact]
    public void A_newcomer_with_a_beam_gun_saves_the_camp()
    {
        const int pass = 31, prismcutter = 1012;
        using var game = TestGame.AtPass(pass);
        game.Carry(prismcutter);
        // The cast drops any fraction before the twelve levels are added, so a gifted level of 8.7
        // trains the gun to 20.
        game.Train((int)Economy.GiftedLevel(pass) + 12);
        game.EnterFight(CampNpcBehaviorMgr.DefencePassId);

        // Without CannotDie the hero can fall here, so the win also shows that he survives clumsy
        // play.
        new FightBot(game) { IsClumsy = true }.Play(400f);

        Assert.Equal((int)FightResultManager.FightState.SUCCESS, FightResultManager.instance.GetFightState());
    }

    [Fact]
    public void On_a_road_trip_the_car_kills_whatever_touches_it()
    {
        using var game = TestGame.InFight(900001);
        game.Fight.GetWaveMgr().UpdateUnNormalPassInfo(1_000_000);
        var car = game.Hero.Node.Position;
        // The monster stands four units to the right, and holding D drives the car into it. Full
        // health afterwards shows that the contact cost the hero nothing.
        var monster = game.Spawn(1001, car.X + 4f, car.Y);
        game.HoldKey(Key.D, 1f);
        Assert.True(monster.InDeath);
        Assert.Equal(game.Hero.GetPlayerData().GetMaxHp(), game.Hero.GetPlayerData().GetHp());
    }

    [Fact]
    public void Monsters_appear_only_on_open_ground_and_the_hero_cannot_leave_it()
    {
        using var game = TestGame.InFight(100022);
        game.Hero.GetPlayerData().SetProtectTime(1000f);
        List<Vector3> spots = [];
        List<Collider> walls = [];
        // The position is noted at the moment of the event, before the monster can walk away from
        // where it appeared.
        Shortcuts.Events.AddListener(MsgIds.CreateMonster, monster => spots.Add(monster.Node.Position));

        // Four legs of 11 seconds push him towards each side in turn, and the border is checked at
        // the end of each leg.
        foreach (var key in new[] { Key.W, Key.A, Key.S, Key.D })
        {
            game.HoldKey(key, 11f);
            Assert.True(game.Fight.IsInsideBorder(game.Hero.Node.Position));
        }

        // Assert.All passes on an empty list, so a good number of spawns is required first.
        Assert.True(spots.Count > 60);
        Assert.All(spots, spot =>
        {
            Physics.OverlapCircle(spot.XY(), 0.2f, 1 << GameConstVal.StaticMapLayer | 1 << GameConstVal.StaticMapLayer2, walls);
            Assert.True(walls.Count == 0 && game.Fight.IsInsideBorder(spot));
        });
    }

    [Fact]
    public void No_place_has_a_closed_pocket_in_which_a_monster_could_appear()
    {
        const float spawnRadius = 0.9f;
        using var game = TestGame.AtPass(2);
        List<Collider> walls = [];
        List<string> pockets = [];
        // One pass per scene is enough, as the walls belong to the scene. Vehicle passes are left
        // out before the duplicates are dropped, so they cannot stand for a scene that others use
        // too.
        foreach (var pass in game.Tables.PassData.items.Where(pass => pass.passType != PassTypeConstVal.Vehicle)
            .DistinctBy(pass => pass.scene))
        {
            game.EnterFight(pass.id);
            game.Run(1.1f);
            var walk = new WalkingDistances(game.World.Get<NavigationSystem>(), game.Fight, game.Hero.Node.Position.XY());
            // A grid of 81 by 81 points covers -40 to 40 on both axes. Index 100 gives x = 100 %
            // 81 - 40 = -21 and y = 100 / 81 - 40 = -39.
            foreach (var spot in Enumerable.Range(0, 81 * 81).Select(i => new Vector2(i % 81 - 40, i / 81 - 40)))
            {
                Physics.OverlapCircle(spot, spawnRadius, 1 << GameConstVal.StaticMapLayer | 1 << GameConstVal.StaticMapLayer2, walls);
                // A pocket is a spot that is free of walls and inside the border, yet has an
                // infinite walking distance from the hero. The distances are rebuilt for each
                // scene from where he starts.
                if (walls.Count == 0 && game.Fight.IsInsideBorder(spot.WithZ()) && float.IsInfinity(walk.From(spot)))
                    pockets.Add($"{pass.scene} {spot}");
            }
        }

        Assert.True(pockets.Count == 0, string.Join(", ", pockets));
    }

    [Fact]
    public void A_key_whose_carrier_dies_inside_a_house_can_be_fetched()
    {
        using var game = AtKeyCarrier("city_02");

        // The carrier is killed as soon as it is spawned, so its key has to be picked up at this
        // very place.
        game.Spawn(2004, -13f, -13f).DeadthSimple();

        Assert.True(new FightBot(game).Play(40f));
    }

    [Fact]
    public void The_up_key_walks_up_the_screen_and_the_camera_follows()
    {
        using var game = TestGame.InArena();
        var start = game.Hero.Node.Position;

        game.HoldKey(Key.W, 1f);
        // A second without input lets the camera catch up before screen positions are compared.
        game.Run(1f);

        var hero = Camera.Main!.WorldToScreen(game.Hero.Node.Position);
        var behind = Camera.Main.WorldToScreen(start);
        Assert.Equal(Screen.Width / 2f, hero.X, 2f);
        Assert.Equal(hero.X, behind.X, 2f);
        // Screen Y grows upwards, so the starting point must now lie more than 200 pixels below
        // the hero.
        Assert.True(behind.Y < hero.Y - 200f);
    }

    /// <summary>
    /// Builds an arena in the given scene with Goal/Loot as its objective. ArenaScene has to be set
    /// before EnterArena. The caller owns the returned game and disposes of it.
    /// </summary>
    private static TestGame AtKeyCarrier(string place)
    {
        const string level = "Levels/Housebreaker: { use: Level/Base, objectives: [{ use: Goal/Loot }] }";
        var game = TestGame.AtPass(2, new DriveOptions { Content = ContentLibrary.Shipped.With(("templates/housebreaker.yaml", level)) });
        game.ArenaScene = place;
        game.EnterArena("Levels/Housebreaker");
        game.Run(1f);
        return game;
    }

    /// <summary>
    /// Plays one pass with a hero who does not move and returns the hearts he lost. Nothing
    /// protects him, and the fight may also end before the 200 seconds are over. The caller adds up
    /// several passes to even out chance.
    /// </summary>
    private static int HeartsLostStandingStill(int passId)
    {
        using var game = TestGame.AtPass(2);
        // Integer division leaves the line a pass belongs to. Passes of the Branch line are played
        // with weapon 1003 at level 10, the others with what the player has at pass 2.
        if (passId / PassMgr.LineSize == PassTypeConstVal.Branch)
        {
            game.Carry(1003);
            game.Train(10);
        }

        LevelsSection.Enter(game, passId);

        new FightBot(game) { StandsStill = true }.Play(200f);

        return game.Hero.GetPlayerData().GetHitHp();
    }
}
