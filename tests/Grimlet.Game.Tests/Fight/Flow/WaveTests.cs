/*
 * Tests how waves are sent, capped, counted and ended, and how anyone who gets stuck or strays is
 * brought back. Small waves are added to the shipped tables as CSV rows, and the tests enter an
 * arena with them and follow the wave manager's monster lists. The cap tests share a row of thirty
 * monsters. Others steer the fight directly by moving nodes, killing monsters or broadcasting
 * events.
 */
namespace Grimlet.Game.Tests;

public sealed class WaveTests
{
    private const int ThirtyShamblersInThrees = 99901;
    private const int OneInView = 99902;
    private const int Boss = 99903;

    /// <summary>
    /// In the first row the trigger's second number is the delay, so batches of three are due at 1
    /// s, 2.2 s and 3.4 s. The single monsters of the other rows are placed in the camera's view
    /// with a delay of one second.
    /// </summary>
    private static readonly ContentLibrary s_content = ContentLibrary.Shipped.With(("tables/Wave/test.csv", $"""
        id,trigMode,enemyID,enemyNum,dtTime,NumTime,nodeID,InCamDelay
        {ThirtyShamblersInThrees},1|1,1001,30,1.2,3,,
        {OneInView},1|1,1001,1,1,1,InCamera,1
        {Boss},1|1,3001,1,1,1,InCamera,1
        """));

    [Fact]
    public void A_wave_comes_in_batches_and_a_forced_kind_replaces_its_own()
    {
        using var game = TestGame.AtPass(2, new DriveOptions { Content = s_content });
        // The forced kind is set before the arena opens, so even the first batch uses it although
        // the row names 1001.
        DebugMgr.GetInstance().MonsterId = 1101;
        game.EnterArena(waves: ThirtyShamblersInThrees);
        var monsters = game.Fight.GetWaveMgr().GetWavesById(ThirtyShamblersInThrees)!.GetMonsters();

        // 1.5 s lies between the first and second batch, and 2.7 s between the second and third.
        // The same list is read both times because it grows with the wave.
        game.Run(1.5f);
        Assert.Equal(3, monsters.Count);
        game.Run(1.2f);
        Assert.Equal(6, monsters.Count);
        Assert.All(monsters, monster => Assert.Equal(1101, monster.GetMonsterId()));
    }

    [Fact]
    public void A_ring_shows_for_a_second_where_a_monster_will_appear_in_view()
    {
        using var game = TestGame.AtPass(2, new DriveOptions { Content = s_content });
        game.EnterArena(waves: OneInView);
        game.RunUntil(() => Rings(game).Length > 0, 3f);

        var spot = Assert.Single(Rings(game));
        // The monster must be absent 0.9 s after its ring and present by 1.1 s, which brackets the
        // delay of one second.
        game.Run(0.9f);
        var monsters = game.Fight.GetWaveMgr().GetWavesById(OneInView)!.GetMonsters();
        Assert.Empty(monsters);
        game.RunUntil(() => monsters.Count > 0, 0.2f);
        Assert.InRange(Vector3.Distance(spot, monsters[0].Node.Position), 0f, 0.5f);
    }

    [Fact]
    public void A_crowd_that_is_due_after_the_win_is_neither_announced_nor_sent()
    {
        const int lateCrowd = 12209;
        using var game = TestGame.InArena();
        game.Fight.GetWaveMgr().CreateWaveById(lateCrowd);
        // Only the wave timers are moved on, to one second before the crowd is due. The two
        // seconds after the win then carry the fight past that moment.
        game.Fight.GetWaveMgr().GetTimerMgr().Update(game.Tables.WaveData[lateCrowd].trigMode[1] - 1);

        game.Fight.GameWin();
        game.Run(2f);

        Assert.False(game.IsShown("BossWarning"));
        Assert.Empty(game.Fight.GetWaveMgr().GetWavesById(lateCrowd)!.GetMonsters());
    }

    [Fact]
    public void An_objective_that_names_its_waves_ends_with_them_whoever_else_is_there()
    {
        string level = $"Levels/Duel: {{ use: Level/Base, objectives: [{{ use: Goal/Clear, waves: [{Boss}] }}] }}";
        using var game = TestGame.AtPass(2, new DriveOptions { Content = s_content.With(("templates/duel.yaml", level)) });
        game.EnterArena("Levels/Duel", ThirtyShamblersInThrees, Boss);
        var waves = game.Fight.GetWaveMgr();
        var company = waves.GetWavesById(ThirtyShamblersInThrees)!.GetMonsters();
        var boss = waves.GetWavesById(Boss)!.GetMonsters();
        // The list pattern matches exactly one boss, and only once it can be hurt. A killing blow
        // on an immune boss would prove nothing.
        game.RunUntil(() => company.Count > 2 && boss is [{ IsImmune: false }]);

        company[0].OnHittedDeath(1.0);
        // A step gives the fight the chance to end wrongly on the death of a bystander.
        game.Step();
        Assert.False(game.Fight.Ended);
        boss[0].OnHittedDeath(1.0);

        Assert.True(game.Fight.Ended);
        // Some of the other wave are still alive, so the win came from the named wave alone.
        Assert.NotEmpty(company);
    }

    [Fact]
    public void A_wave_knows_into_how_many_each_of_its_monsters_splits()
    {
        using var game = TestGame.InArena();
        var splitting = game.Tables.MosterData.items.Select(kind => game.Spawn(kind.tag, 20f, 20f)).OfType<FissionMonster>().ToList();
        Assert.NotEmpty(splitting);
        // A parent counts itself plus all that its children count for. Two children that count 1
        // each make 1 + 2 * 1 = 3, and a parent of two such parents makes 1 + 2 * 3 = 7.
        Assert.All(splitting, parent => Assert.Equal(
            1 + parent.m_FissionCount * FissionCfg.CountOf(game.Tables.MosterData[parent.m_FissionMonsterId]),
            FissionCfg.CountOf(parent.GetMonsterItem())));
    }

    [Fact]
    public void On_the_road_a_monster_that_finds_no_room_is_counted_off()
    {
        using var game = TestGame.InFight(900001, new DriveOptions { Content = s_content });
        var waves = game.Fight.GetWaveMgr();
        waves.CreateWaveById(ThirtyShamblersInThrees);

        // The condition also sets the cap to 0 each time it is asked, because the game adjusts the
        // cap while it runs. With no room left, the wave must use itself up and disappear from the
        // manager.
        game.RunUntil(() =>
        {
            waves.MaxCreateCount = 0;
            return waves.GetWavesById(ThirtyShamblersInThrees) is null;
        });

        // Monsters that never appeared must not show up as kills.
        Assert.DoesNotContain(1001, waves.GetCurKillMonsterInfo().Keys);
    }

    [Fact]
    public void The_cap_drops_after_a_late_frame_and_recovers_a_step_at_a_time()
    {
        using var game = FacingThirtyTotems();
        var waves = game.Fight.GetWaveMgr();
        var cap = new DynamicCalMst(waves);

        // The late frame of 0.038 s brings the cap to 25, and two punctual frames leave it there.
        // The next one lifts it to 31, one above the thirty that stand there, and from then on it
        // grows by one.
        float[] steps = [0.038f, 0.03f, 0.03f, 0.03f, 0.03f];
        Assert.Equal([25, 25, 25, 31, 32], steps.Select(step =>
        {
            cap.Update(step);
            return waves.MaxCreateCount;
        }));
    }

    [Fact]
    public void The_speed_up_does_not_lower_the_cap()
    {
        using var game = FacingThirtyTotems();
        BaseScene.TimeScale = 2f;
        game.Run(1f);

        var waves = game.Fight.GetWaveMgr();
        // Room for 15 more than are present is the cap when frames are on time, and double speed
        // must not make them look late.
        Assert.Equal(waves.CurCreateMonsterCount + 15, waves.MaxCreateCount);
    }

    [Fact]
    public void A_stray_is_fetched_back_inside_the_border()
    {
        using var game = TestGame.InArena();
        var stray = game.Spawn(1101, 60, 0);
        game.Hero.Node.Position = new Vector3(0f, 45f, 0f);

        game.Run(2.2f);

        Assert.True(game.Fight.IsInsideBorder(stray.Node.Position));
        Assert.True(game.Fight.IsInsideBorder(game.Hero.Node.Position));
    }

    [Fact]
    public void A_hero_who_is_thrown_into_the_corner_of_a_map_stays_inside_its_walls()
    {
        const int snapdragon = 3008;
        using var ring = new Sparring(400017);
        bool left = false;
        // The flag stays set once it is true, so even a single frame outside the walls fails the
        // test.
        ring.Game.AfterFrame += () => left |= !ring.Game.Fight.IsInsideBorder(ring.HeroPosition);
        ring.HeroPosition = new Vector3(2f, 24.8f, 0f);
        ring.Game.Run(0.5f);
        for (int i = 0; i < 8; i++)
            ring.Game.Spawn(snapdragon, -4f + i * 1.6f, 18f - i % 2 * 2f).NoDamage = true;

        // The key is not released, so he presses towards the upper wall for all 25 seconds while
        // the monsters throw him about.
        Input.Feed.PressKey(Key.W);
        ring.Game.Run(25f);

        Assert.False(left);
    }

    [Fact]
    public void Whoever_is_wedged_between_solids_is_fetched_out()
    {
        using var game = TestGame.InArena();
        game.Hero.GetFight().SetRadiusScaleAndSynRadius(0f);
        // The side crates end at x = 5 and begin again at 5.2, and the other two close the gap
        // above and below. This leaves a sealed slot 0.2 wide around (5.1, 0).
        foreach (var (x, y) in new[] { (4f, 0f), (6.2f, 0f), (5.1f, 2.2f), (5.1f, -2.2f) })
        {
            var crate = new Node("Crate") { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer, Position = new(x, y, 0f) };
            crate.Add<BoxCollider>(box => box.Size = new Vector2(x == 5.1f ? 4f : 2f, 2.2f));
        }
        var pocket = new Vector3(5.1f, 0f, 0f);
        var monster = game.Spawn(GameDriver.Shambler, pocket.X, pocket.Y);

        game.Run(4.2f);
        Assert.True(Vector3.Distance(monster.Node.Position, pocket) > 2f, $"the monster stands at {monster.Node.Position}");

        game.Hero.Node.Position = pocket;
        game.Run(4.2f);
        // The hero only has to reach walkable ground, while the monster above had to be more than
        // 2 units away.
        Assert.True(game.World.Get<NavigationSystem>().IsWalkable(game.Hero.Node.Position.XY()), $"the hero stands at {game.Hero.Node.Position}");
    }

    [Fact]
    public void Without_objectives_a_tracker_can_win_on_activated_props_and_count_seconds()
    {
        using var game = TestGame.InArena();
        // Prop 7 is needed twice and prop 8 once. The object is not kept, as it does its work
        // through the events it listens to.
        _ = new FightWinCondition(game.Fight.GetPassData(), game.Fight, 7, 2, 8, 1);
        var alive = new GamePlayData { GamePlayType = GamePlayType.KeepLive, OriTriggerTimes = 30 };
        new FightGamePlay { Records = { alive } }.RegisterListener();

        // This round brings 7 to one of two, completes 8 and adds 9, which is not asked for. Only
        // the second 7 may end the fight.
        foreach (int prop in new[] { 7, 8, 9 })
            Shortcuts.Events.Broadcast(MsgIds.ActiveProp, prop);
        Assert.False(game.Fight.Ended);
        Shortcuts.Events.Broadcast(MsgIds.ActiveProp, 7);
        Assert.True(game.Fight.Ended);

        // Both 41 and 42 lie beyond the 30 seconds, so the counter must rest at 0 and not turn
        // negative.
        foreach (int second in new[] { 12, 41, 42 })
            Shortcuts.Events.Broadcast(MsgIds.TimeCoolDown, second);
        Assert.Equal(0, alive.TriggerTimes);
    }

    /// <summary>
    /// Thirty monsters of kind 1101 stand in a row at y = 30, from x = -15 to 14. The caller
    /// disposes of the game.
    /// </summary>
    private static TestGame FacingThirtyTotems()
    {
        var game = TestGame.InArena();
        for (int i = 0; i < 30; i++)
            game.Spawn(1101, i - 15, 30);
        return game;
    }

    /// <summary>
    /// Finds the positions of the rings on show. Effects at or beyond the parking spot's X are left
    /// out, as they are stored and not in use.
    /// </summary>
    private static Vector3[] Rings(GameDriver game) => [.. game.World.FindAll<EffectNode>()
        .Where(effect => effect.Node.Name.StartsWith(EffectConfig.Monsterchuxian_guangquan, StringComparison.Ordinal))
        .Select(effect => effect.Node.Position).Where(position => position.X < App.ParkingSpot.X)];
}
