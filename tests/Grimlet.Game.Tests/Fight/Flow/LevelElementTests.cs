/*
 * Puts the hero next to stations, drums, portals and other level elements and checks how they
 * react, and where the arrow on the screen leads him. Tests move the hero by setting his position
 * and then run the game, because elements notice him only as time passes. InLevel enters a named
 * level and Place sets a template into the role node, while some arrow tests lay a small level of
 * their own over the shipped content.
 */
namespace Grimlet.Game.Tests;

public sealed class LevelElementTests
{
    [Fact]
    public void A_station_drains_when_left_and_flips_its_traps_for_a_while_once_charged()
    {
        using var game = InLevel("Levels/Traps");
        var station = game.World.FindAll<ElementCtrl>()[0];
        var trap = station.Node.GetInChildren<CElement>()!;

        game.Hero.Node.Position = station.Node.Position;
        // Half a charge followed by a full charge time away must leave nothing, so the state is
        // back at None and the trap has not moved.
        game.Run(station.ChargeTime / 2);
        game.Hero.Node.Position = new Vector3(20f, 20f, 0f);
        game.Run(station.ChargeTime);
        Assert.Equal((EleCtrlState.None, EleState.Close), (station.State, trap.GeEletState()));

        game.Hero.Node.Position = station.Node.Position;
        // The extra 0.2 seconds carry the charge past its end, whatever the length of a frame.
        game.Run(station.ChargeTime + 0.2f);
        Assert.Equal(EleState.Open, trap.GeEletState());
        // The label stands at 99% even though the charge is complete and the traps have flipped.
        Assert.Equal("99%", station.Node.Search("Percent")!.Require<Text>().Value);
        game.Run(station.LiveTime);
        Assert.Equal(EleState.Close, trap.GeEletState());
    }

    [Fact]
    public void A_turned_place_brings_its_border_along()
    {
        using var game = TestGame.InFight(100037);

        Assert.Equal(90f, game.World.Scene!.Angle, 0.01f);
        // With the place turned by 90 degrees its long side runs along Y, so 29 up is inside and
        // 29 to the right is outside.
        Assert.True(game.Fight.IsInsideBorder(new Vector3(0f, 29f, 0f)));
        Assert.False(game.Fight.IsInsideBorder(new Vector3(29f, 0f, 0f)));
    }

    [Fact]
    public void A_kicked_drum_blows_up_hurts_monsters_and_lights_its_neighbour()
    {
        using var game = TestGame.InArena();
        // The drums stand 1.8 apart. The hero steps to 19.4, which is 0.6 from the first and 2.4
        // from the second, so his kick lights only the first.
        var drums = new[] { 20f, 21.8f }.Select(x => Place(game, EffectConfig.OilPath, x).Require<OilDrum>()).ToArray();
        game.Spawn(1101, 20f, 2f);
        game.Hero.Node.Position = new Vector3(19.4f, 0f, 0f);
        game.Step(2);
        // He is taken far away before the drum goes off, so that the blast reaches the monster and
        // the other drum but not him.
        game.Hero.Node.Position = new Vector3(-20f, 0f, 0f);
        Assert.Equal([true, false], drums.Select(drum => drum.IsBurning));

        game.Run(5.5f);

        Assert.False(drums[0].IsAlive());
        // The neighbour burns only because of the blast, as it was not alight when the hero left.
        Assert.True(drums[1].IsBurning);
        Assert.Contains(3006, game.Fight.GetWaveMgr().GetFightDamageDetails().Keys);
    }

    [Fact]
    public void The_arrow_leads_back_to_the_helicopter_which_lifts_off_with_the_hero()
    {
        const string level = "Levels/PickUp: { use: Level/Base, objectives: [{ use: Goal/Evacuate, seconds: 2 }] }";
        using var game = TestGame.AtPass(2, new DriveOptions { Content = ContentLibrary.Shipped.With(("templates/pick-up.yaml", level)) });
        game.Grant(game.Tables.GetItemDataByName("UAV")!.id, 1);
        game.Weapons().EquipPet("UAV");
        game.EnterArena("Levels/PickUp");
        var hero = game.Hero.Node;
        // The hero must not go away before the pick-up place shows its effect; until then there is
        // nothing for the arrow to lead back to.
        game.RunUntil(() => game.World.FindAll<RetreatAMode>()[0].Node.Child("NormalPropEffect").Active, 6f);
        hero.Position = new Vector3(16f, 0f, 0f);
        game.Run(5f);
        Assert.True(game.IsShown("ArrowPointBg"));

        var pet = game.World.FindAll<BasePet>()[0].Node;
        hero.Position = Vector3.Zero;
        // The shield gives the hero a running effect, so the check below can show that no
        // particles are left on him once he is aboard.
        game.Hero.GetBuffMgr().AddBuff(BuffType.ShieldBuff, 60f);
        game.RunUntil(() => game.Fight.Ended, 1f);
        game.Run(2f);

        Assert.DoesNotContain(game.World.FindAll<Particles>(), effect => effect.Node.GetInParents<Player>() is not null);
        Assert.False(game.Hero.Figure.ActiveInTree || pet.ActiveInTree || game.IsShown("HeartRow"));
        // He was set to the origin, so a distance of more than 3 shows that he was carried along.
        Assert.True(hero.Position.Length() > 3f);
    }

    [Fact]
    public void The_arrow_leads_to_the_nearest_spot_that_is_left()
    {
        const string level = "Levels/Errand: { use: Level/Base, objectives: [{ use: Goal/Relays, spots: [[18, 0], [0, 18], [-18, 0]] }] }";
        using var game = TestGame.AtPass(2, new DriveOptions { Content = ContentLibrary.Shipped.With(("templates/errand.yaml", level)) });
        game.EnterArena("Levels/Errand");
        game.Run(0.5f);
        foreach (var spot in new Vector3[] { new(-18f, 0f, 0f), new(0f, 18f, 0f), new(18f, 0f, 0f) })
        {
            // A third of the way puts him 6 from the centre, 12 from the chosen spot and about 19
            // or more from the others, so the nearest is never in doubt and none is reached.
            game.Hero.Node.Position = spot / 3f;
            game.Step(2);
            Assert.Equal(spot, game.Fight.GetTaskMgr().GetCurTaskMode()!.Target!.Position);
        }
    }

    [Fact]
    public void The_arrow_names_the_monster_until_it_has_left_what_it_carries()
    {
        const string level = "Levels/Errand: { use: Level/Base, objectives: [{ use: Goal/Loot, kind: 2004 }] }";
        using var game = TestGame.AtPass(2, new DriveOptions { Content = ContentLibrary.Shipped.With(("templates/errand.yaml", level)) });
        game.EnterArena("Levels/Errand");
        List<FightTaskUiType> signs = [];
        game.App.gMsgDispatcher.AddListener(MsgIds.PointArrowAngle, (angle, _, sign) =>
        {
            // Messages with a negative angle are skipped, and each sign is noted once, in the
            // order of its first appearance.
            if (angle >= 0f && !signs.Contains(sign))
                signs.Add(sign);
        });
        var carrier = game.Spawn(2004, 25f, 0f);
        game.Run(0.5f);
        // Until this kill the arrow must name the monster, and afterwards the thing it dropped,
        // which gives the two signs in that order.
        Sparring.Kill(carrier);
        game.Run(0.5f);

        Assert.Equal([FightTaskUiType.KillApointMonster, FightTaskUiType.CollectProp], signs);
    }

    [Fact]
    public void The_arrow_leads_to_a_totem_that_is_only_just_off_the_screen()
    {
        using var game = TestGame.InFight(500014);
        game.Hero.GetPlayerData().SetProtectTime(60f);
        game.Run(3f);
        var totems = game.Fight.GetWaveMgr().GetWaves().Values.SelectMany(wave => wave.GetMonsters()).Where(monster => monster.GetMonsterId() == 1101).ToList();
        // From 6 below the totem no arrow is due, from 22 below it is. The distance is part of the
        // compared pair so that a failure tells which case broke.
        foreach ((float away, bool isShown) in new[] { (6f, false), (22f, true) })
        {
            game.Hero.Node.Position = totems[0].Node.Position - new Vector3(0f, away, 0f);
            game.Run(1f);
            Assert.Equal((away, isShown), (away, game.IsShown("ArrowPointBg")));
        }
    }

    [Fact]
    public void The_arrow_points_straight_at_a_flag_until_it_is_clear_of_the_headline()
    {
        const int GradesBefore = 3, PassesPerGrade = 10;
        using var game = TestGame.AtPass(40);
        game.ReachEvilStage(EvilOriginMgr.ChallengeStage);
        // Thirty wins, three grades of ten passes, lead up to the challenge entered next.
        for (int win = 0; win < GradesBefore * PassesPerGrade; win++)
            game.Data.GetEvilOriginMgr().EOChallengeGameSucess();
        game.EnterFight(700031);
        game.Tap("GiveUp");
        game.Hero.GetPlayerData().SetProtectTime(60f);
        game.Run(1f);
        Assert.True(game.IsShown("ArrowPointBg"));
        Assert.Equal(180f, game.Widget("RotateNodePoint").LocalAngle, 1f);

        // Ten units further up the flag is clear of the headline, so the arrow has to go.
        game.Hero.Node.Position += new Vector3(0f, 10f, 0f);
        game.Run(1f);
        Assert.False(game.IsShown("ArrowPointBg"));
    }

    [Fact]
    public void The_arrow_leads_to_a_boss_whom_his_company_has_left_behind()
    {
        const int Totem = 1101, Boss = 3001;
        using var game = TestGame.AtPass(2);
        game.EnterArena("Levels/Clear");
        // The totem can't be hurt, so it stays beside the hero and the boss never becomes the only
        // monster left. The arrow must show the way to him all the same.
        game.Spawn(Totem, 0f, 4f).NoDamage = true;
        game.Run(0.2f);
        Assert.False(game.IsShown("ArrowBg"));

        game.Spawn(Boss, 0f, 30f);
        game.RunUntil(() => game.IsShown("ArrowBg"), 8f);
    }

    [Fact]
    public void The_egg_is_whole_until_the_last_boss_appears()
    {
        using var game = TestGame.InFight(100060);
        var egg = game.World.FindAll<HatchingEgg>().Single().Node;
        game.Run(0.5f);
        Assert.True(egg.Child("Whole").Active);

        // Spawned directly instead of playing up to him, and no time runs before the check, so the
        // egg must change during the spawn itself.
        game.Spawn(4001, 0f, 8f);

        Assert.Equal((false, true), (egg.Child("Whole").Active, egg.Child("Hatched").Active));
    }

    [Fact]
    public void The_wall_travels_along_the_pylons_and_back()
    {
        using var game = InLevel("Levels/Pylons");
        var pylons = game.World.FindAll<PylonEle>();
        List<int> order = [];

        for (int i = 0; i < 6; i++)
        {
            game.RunUntil(() => pylons.Exists(pylon => pylon.State == PylonState.Active));
            order.Add(pylons.FindIndex(pylon => pylon.State == PylonState.Active));
            // Waits until the noted pylon has frozen before looking for the next active one;
            // otherwise the same pylon would be noted again.
            game.RunUntil(() => pylons[order[^1]].State == PylonState.Frozen);
        }

        // The wall turns at the last pylon without visiting it twice, so 3 is followed by 2.
        Assert.Equal([0, 1, 2, 3, 2, 1], order);
    }

    [Fact]
    public void A_portal_carries_the_hero_to_another_and_both_rest()
    {
        using var game = InLevel("Levels/Portals");
        var portals = game.World.FindAll<PortalEle>();

        game.Hero.Node.Position = portals[0].Node.Position;
        game.Run(0.5f);

        // Single does two things: it fails unless exactly one other portal is counting down, and
        // it returns that portal as the exit.
        var exit = Assert.Single(portals.Skip(1), portal => portal.GetProtalState() == PortalState.CountDown);
        Assert.True(Vector3.Distance(exit.Node.Position, game.Hero.Node.Position) < 0.1f);
        // Ten seconds outlast the countdown, after which the entrance and the exit must both be
        // active again.
        game.Run(10f);
        Assert.All(portals, portal => Assert.Equal(PortalState.Active, portal.GetProtalState()));
    }

    [Fact]
    public void Night_narrows_the_heros_sight_and_morning_gives_it_back()
    {
        using var game = InLevel("Levels/Blizzard");
        float byDay = game.Hero.GetFight().GetRadiusLocalScale();
        // After 30 seconds the radius is down to three quarters of the daytime value, and another
        // 32 bring it back to the full one.
        game.Run(30f);
        Assert.Equal(0.75f * byDay, game.Hero.GetFight().GetRadiusLocalScale(), 0.01f);
        game.Run(32f);
        Assert.Equal(byDay, game.Hero.GetFight().GetRadiusLocalScale(), 0.01f);
    }

    [Fact]
    public void A_grid_route_leads_round_a_wall_to_the_hero()
    {
        using var game = TestGame.InArena();
        var map = new Map(20, 20, new Node { Position = new Vector3(3.5f, 0.5f, 0f) });

        List<MapCell> route = [];
        // The road comes as a chain of Parent links that starts at the pursuer's cell at -3.5 and
        // ends at the target's at 3.5, so following it gives the cells in walking order.
        for (var step = map.GeneratePursueRoad(new Node { Position = new Vector3(-3.5f, 0.5f, 0f) }); step is not null; step = step.Parent)
            route.Add(map.GetMapCell(step.X, step.Y));

        Assert.Equal((-3.5f, 3.5f), (route[0].PosX, route[^1].PosX));
        Assert.All(route, cell => Assert.True(cell.CanEnter));
        // Both ends lie at 0.5, so a cell more than 3 off the middle line proves that the route
        // went round the wall and not through it.
        Assert.Contains(route, cell => Math.Abs(cell.PosY) > 3f);
    }

    /// <summary>
    /// Runs 0.3 seconds after entering, so that the level's elements have started before a test
    /// looks at them. The caller owns the returned game and has to dispose of it.
    /// </summary>
    private static TestGame InLevel(string level)
    {
        var game = TestGame.AtPass(2);
        game.EnterArena(level);
        game.Run(0.3f);
        return game;
    }

    private static Node Place(TestGame game, string template, float x)
    {
        var node = game.World.Instantiate(template, game.App.gRoleNode);
        node.Position = new Vector3(x, 0f, 0f);
        return node;
    }
}
