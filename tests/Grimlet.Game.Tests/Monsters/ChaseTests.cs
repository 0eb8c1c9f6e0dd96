/*
 * Runs monsters in a simulated fight, held by a Sparring ring, and checks how they reach the hero
 * and how their charges react to walls. A test spawns a monster by its kind number, places the
 * hero and sometimes a box collider tagged as map, then advances the game. Where RunUntil is the
 * last line, reaching its condition within the given seconds is itself the check. Elsewhere the
 * clear-lane check, the running skill, the animation clip or the position is read afterwards. The
 * last two tests read the alpha of ShowThrough instead of movement.
 */
namespace Grimlet.Game.Tests;

public sealed class ChaseTests
{
    private static readonly Vector2[] s_heroSpots = [new(0, 0), new(12, 3), new(-8, -12), new(2, 16)];

    [Theory]
    [InlineData(100001)]
    [InlineData(100011)]
    [InlineData(100021)]
    [InlineData(100031)]
    [InlineData(100041)]
    [InlineData(100051)]
    public void Narrow_and_broad_monsters_find_the_hero_through_each_chapters_clutter(int passId)
    {
        using var ring = new Sparring(passId);
        var navigation = ring.Game.World.Get<NavigationSystem>();
        var stuck = new List<string>();
        foreach (int kind in new[] { 1001, 2004, 20071 })
        {
            foreach (var spot in s_heroSpots)
            {
                // Six directions from 10 to 310 degrees, so one pass plays 3 kinds x 4 spots x 6
                // angles = 72 chases.
                for (int angle = 10; angle < 360; angle += 60)
                {
                    ring.HeroPosition = navigation.NearestWalkable(spot).WithZ();
                    // The start is 17 units out before it is moved to walkable ground, so the real
                    // distance can differ.
                    var start = navigation.NearestWalkable(spot + Maths.Direction(angle) * 17f);
                    var monster = ring.Spawn(kind, start.X, start.Y);
                    monster.NoDamage = true;
                    // A chase that fails is noted and not asserted at once, so a single run names
                    // all the places where monsters get stuck.
                    if (!ring.Game.TryRunUntil(() => ring.DistanceTo(monster) < monster.Radius + 2f, 45f))
                        stuck.Add($"{kind} from {start:0} to {spot} at {monster.Node.Position.XY():0.0}");
                    // Lifted before the kill, because a dead monster can be handed out again by a
                    // later Spawn.
                    monster.NoDamage = false;
                    monster.OnHittedDeathByEndBorder();
                }
            }
        }

        Assert.True(stuck.Count == 0, string.Join('\n', stuck));
    }

    [Theory]
    [InlineData(2004)]
    [InlineData(2013)]
    [InlineData(2028)]
    [InlineData(3001)]
    public void A_charger_walks_round_a_long_wall_instead_of_running_at_it(int kind)
    {
        using var ring = new Sparring();
        // With a box of 14 by 1 the wall covers x from -7 to 7 and y from 2.5 to 3.5, so a monster
        // below y = 2 has gone round it.
        var wall = new Node("Wall") { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer, Position = new(0f, 3f, 0f) };
        wall.Add<BoxCollider>(box => box.Size = new Vector2(14f, 1f));
        var monster = ring.Spawn(kind, 0f, 7f);

        ring.Game.RunUntil(() => monster.Node.Position.Y < 2f, 20f);
    }

    [Theory]
    [InlineData(3001, 0.5f, 2f, false)]
    [InlineData(3001, -0.5f, 2f, false)]
    [InlineData(3001, 0.3f, 0.2f, false)]
    [InlineData(3001, 1.1f, 2f, true)]
    [InlineData(1002, 0.88f, 2f, true)]
    public void A_lane_is_clear_if_no_shoulder_would_catch_on_a_corner_or_a_post(int kind, float shoulders, float width, bool isClear)
    {
        using var ring = new Sparring();
        var charger = ring.Spawn(kind, 0f, 9f);
        var corner = new Node("Corner") { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer };
        // Puts the inner edge of the box, not its centre, at shoulders x radius from the middle of
        // the lane. With 0.5 and a width of 2 the centre is at half a radius plus 1; CopySign
        // mirrors this for -0.5.
        float aside = shoulders * charger.Radius + MathF.CopySign(width / 2f, shoulders);
        corner.Position = new Vector3(charger.Node.Position.X + aside, 4f, 0f);
        corner.Add<BoxCollider>(box => box.Size = new Vector2(width, 1f));
        // The hero stands straight below the charger, so the lane runs along y and the sideways
        // offset is a plain difference in x.
        ring.HeroPosition = charger.Node.Position with { Y = 0f };
        ring.Game.Step();

        var lane = charger.Node.GetInChildren<AIClearLane>()!;
        Assert.Equal(isClear, lane.CheckOK());
        charger.Collider.Radius = 0.36f; // as while it squeezes through a gap
        // The answer must stay the same with the narrowed collider, so the lane may not take its
        // width from the collider's radius of the moment.
        Assert.Equal(isClear, lane.CheckOK());
    }

    [Fact]
    public void A_charger_as_small_as_a_fly_sees_to_the_end_of_its_lane()
    {
        using var ring = new Sparring();
        var fly = ring.Spawn(1002, 0f, 9f);
        fly.Node.LocalScale = new Vector3(0.1f);
        Assert.True(fly.Node.GetInChildren<AIClearLane>()!.CheckOK());
    }

    [Theory]
    [InlineData(2013)]
    [InlineData(4001)]
    public void A_series_of_charges_ends_where_the_next_would_run_at_a_wall(int kind)
    {
        using var ring = new Sparring();
        var charges = ring.Spawn(kind, 0f, 9f).Node.GetInChildren<AICrazyPursueXAct>()!;
        ring.Game.RunUntil(() => charges.IsActing, 20f);
        // The hero and the wall are moved only once the series is running. The wall, 40 wide at y
        // = 30, then lies between the monster and the hero at y = 40.
        ring.HeroPosition = new Vector3(0f, 40f, 0f);
        var wall = new Node("Wall") { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer, Position = new(0f, 30f, 0f) };
        wall.Add<BoxCollider>(box => box.Size = new Vector2(40f, 1f));

        ring.Game.RunUntil(() => !charges.IsActing, charges.m_SkillTime + 0.2f);
    }

    [Theory]
    [InlineData(2004, 0f, 30)]
    [InlineData(3001, 0f, 30)]
    [InlineData(3001, 0f, 60)]
    [InlineData(3001, 0f, 144)]
    [InlineData(3001, 1.1f, 30)]
    [InlineData(4001, 0f, 30)]
    public void A_charger_that_a_wall_has_stopped_stands_still_instead_of_running_on_the_spot(int kind, float aside, int framesPerSecond)
    {
        using var ring = new Sparring();
        // Kind 3001 runs at 30, 60 and 144 frames per second, so noticing the stop may not depend
        // on the length of a frame.
        Time.TargetRate = framesPerSecond;
        var charger = ring.Spawn(kind, 0f, 8f);
        var run = charger.Node.GetInChildren<RunAct>()!;
        // Leaves only the run enabled, so no other skill can start and change the clip that is
        // checked below.
        charger.Node.GetAllInChildren<AITriggerSkill>().ForEach(skill => skill.Enabled = skill == run);
        run.DtTime = 0f;
        ring.Game.RunUntil(() => run.IsActing, 2f);

        var wall = new Node("Wall") { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer };
        // The near face of the box is 1.5 units from the charger's rim: radius + 2, less half the
        // box's height, less the radius. With 1.1 aside the box covers x from 0.1 to 2.1 and
        // catches one side only.
        wall.Position = charger.Node.Position + new Vector3(aside, -charger.Radius - 2f, 0f);
        wall.Add<BoxCollider>(box => box.Size = new Vector2(2f, 1f));
        ring.Game.RunUntil(() => charger.SkinePlayerAnim!.Player!.PlayingClipName == MonsterAnim.Idle, 1.6f);
        // The idle clip alone is not enough: the skill has to be still acting, so it has not
        // simply ended.
        Assert.True(run.IsActing);
    }

    [Fact]
    public void A_dash_ends_at_a_wall_that_only_a_shoulder_touches()
    {
        using var ring = new Sparring();
        var gridlock = ring.Spawn(3001, 0f, 10f);
        var dash = gridlock.Node.GetInChildren<AIDashAct>()!;
        ring.Game.RunUntil(() => dash.IsActing, 10f);
        var start = gridlock.Node.Position;
        var wall = new Node("Wall") { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer };
        // The inner side of the wall is at radius + 0.45 - 0.5, so it overlaps the shoulder by
        // only 0.05. Its upper end is 7 - 3 = 4 units below the start, which is the distance
        // expected at the end.
        wall.Position = start + new Vector3(gridlock.Radius + 0.45f, -7f, 0f);
        wall.Add<BoxCollider>(box => box.Size = new Vector2(1f, 6f));

        ring.Game.RunUntil(() => !dash.IsActing, 4f);
        Assert.Equal(4f, Vector3.Distance(start, gridlock.Node.Position), 1.2f);
    }

    [Fact]
    public void A_monster_shows_through_a_house_that_hides_it_near_the_hero()
    {
        using var ring = new Sparring(100001);
        ring.HeroPosition = new Vector3(8f, 19f, 0f);
        var hidden = ring.Spawn(1001, 10f, 15.5f);
        var seen = ring.Spawn(1001, 3f, 19f);
        var far = ring.Spawn(1001, 10f, -19f);
        ring.Game.Step(8);
        // In turn: behind the house and about 4 units from the hero, in the open 5 units away, and
        // some 38 units away. Only the first may show through.
        Assert.Equal([true, false, false], new[] { hidden, seen, far }.Select(monster => monster.GetMeshRender().ShowThrough.A > 0));

        Sparring.Kill(hidden);
        ring.Game.Step(8);
        Assert.Equal(0, hidden.GetMeshRender().ShowThrough.A);
    }

    [Fact]
    public void A_burrowed_monster_does_not_show_through_the_ground()
    {
        using var ring = new Sparring(100001);
        ring.HeroPosition = new Vector3(8f, 19f, 0f);
        var burrower = ring.Spawn(2012, 10f, 15.5f);
        // It has to show through above ground first, or the zero at the end would prove nothing.
        ring.Game.RunUntil(() => burrower.GetMeshRender().ShowThrough.A > 0, 1f);

        ring.Game.RunUntil(() => !burrower.Collider.Enabled, 10f);
        ring.Game.Step(8);
        // The collider must still be off after the extra frames, so that the alpha is read while
        // the monster is under the ground.
        Assert.False(burrower.Collider.Enabled);
        Assert.Equal(0, burrower.GetMeshRender().ShowThrough.A);
    }
}
