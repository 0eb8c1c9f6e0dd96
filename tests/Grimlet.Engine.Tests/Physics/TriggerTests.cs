/*
 * Checks when triggers report that they enter, stay in and leave an overlap. A `ContactRecorder`
 * on one side writes down the calls while the test moves, switches or destroys things between
 * steps, and the exact list is compared at the end. Circles have a radius of 0.5, so two of them
 * touch when their centres are less than 1 apart. Many tests also rest on the layers, since some
 * pairs ignore each other.
 */
namespace Grimlet.Engine.Tests;

public sealed class TriggerTests : PhysicsScene
{
    /// <summary>
    /// Each entry pairs a change that ends the overlap with one that restores it, for a shot 0.8
    /// from a monster. `Apart` runs before `Together` and once more after it, so it must work from
    /// either state.
    /// </summary>
    private static readonly Dictionary<string, (Action<CircleCollider> Apart, Action<CircleCollider> Together)> s_ways = new()
    {
        ["enabled"] = (it => it.Enabled = false, it => it.Enabled = true),
        ["activated"] = (it => it.Node.Active = false, it => it.Node.Active = true),
        ["moved"] = (it => it.Node.Position = new Vector3(9, 0, 0), it => it.Node.Position = new Vector3(0.8f, 0, 0)),
        ["unparked"] = (it => it.Node.Position = new Vector3(1000, 0, 0), it => it.Node.Position = Vector3.Zero),
        ["grown"] = (it => it.Radius = 0.1f, it => it.Radius = 0.5f),
        ["scaled"] = (it => it.Node.LocalScale = new Vector3(0.1f), it => it.Node.LocalScale = new Vector3(0.1f, 1, 1)),
        ["layer changed"] = (it => it.Node.Layer = 5, it => it.Node.Layer = 9),
        ["made a trigger"] = (it => it.IsTrigger = false, it => it.IsTrigger = true),
        ["body enabled"] = (it => it.Node.GetOrAdd<Body>().Enabled = false, it => it.Node.Require<Body>().Enabled = true),
        ["carried"] = (it => it.Node.SetParent(new Node { Position = new Vector3(7, 0, 0) }),
            it => it.Node.Parent!.Position = Vector3.Zero),
    };

    public static TheoryData<string> WayNames => [.. s_ways.Keys];

    [Theory]
    [MemberData(nameof(WayNames))]
    public void Every_way_onto_an_overlap_enters_once_and_the_way_back_exits(string way)
    {
        var monster = Walker(0).Node.Add<ContactRecorder>();
        var shot = Trigger("MainBullet", 0.8f);
        s_ways[way].Apart(shot);
        World.Run(0.1f);
        Assert.Empty(monster.Heard);

        s_ways[way].Together(shot);
        World.Run(0.1f);
        Assert.Equal(["enter MainBullet"], monster.Heard);
        // Stays come with physics steps and not with frames, of which 0.1 seconds at 30 a second
        // hold only three.
        Assert.Equal(4, monster.Stays);

        s_ways[way].Apart(shot);
        World.Run(0.1f);
        Assert.Equal(["enter MainBullet", "exit MainBullet"], monster.Heard);
    }

    [Fact]
    public void A_new_trigger_meets_solids_scenery_and_triggers_but_not_layers_it_ignores()
    {
        Walker(0.9f);
        // The wall's right face is at -0.4, within the shot's 0.5, and the monster at 0.9 is near
        // enough too. `MainRole` overlaps as well but is on a layer that the shot ignores.
        Wall(-1, 0, 1.2f, 1);
        Trigger("FlyMonster", 0);
        Trigger("MainRole", 0);
        World.Step();

        var shot = Trigger("MainBullet", 0).Node.Add<ContactRecorder>();
        World.Step();

        // The names are sorted because the order of contacts made in one step is not what is
        // tested here.
        Assert.Equal(["enter FlyMonster", "enter Monster", "enter StaticMap"], shot.Heard.Order());
    }

    [Fact]
    public void Contacts_go_to_the_colliders_own_node_and_never_within_one_body()
    {
        var hero = Walker(0, layer: "MainRole").Node.Add<ContactRecorder>();
        var range = Trigger("MainRole", 0);
        range.Radius = 2;
        // As a child of the hero the range belongs to the hero's body, so their overlap goes
        // unreported.
        range.Node.SetParent(hero.Node);
        var heardByRange = range.Node.Add<ContactRecorder>().Heard;
        // The monster's edge is 1.5 away, inside the range of 2 but outside the hero's own circle.
        // Only the range's node may hear of it.
        Walker(2);
        World.Run(0.1f);

        Assert.Equal(["enter Monster"], heardByRange);
        Assert.Empty(hero.Heard);
    }

    [Fact]
    public void A_teleport_is_not_swept_and_each_return_enters_again()
    {
        var monster = Walker(0).Node.Add<ContactRecorder>();
        var fire = Trigger("MainBullet", -3).Node;
        // From -3 to 3 the fire jumps across the monster without a contact. It enters at 0, exits
        // when parked at 100,000 and enters again on its return.
        foreach (float x in new[] { -3, 3, 0, 100_000, 0 })
        {
            fire.Position = new Vector3(x, 0, 0);
            World.Step();
        }

        Assert.Equal(["enter MainBullet", "exit MainBullet", "enter MainBullet"], monster.Heard);
    }

    [Fact]
    public void A_probe_among_still_scenery_hears_when_either_creeps_or_is_switched()
    {
        var probe = Trigger("SpawnPoint", 0).Node.Add<ContactRecorder>();
        // The wall's face is at 0.7 and the probe's edge at 0.5. Creeping 0.3 brings the probe to
        // 0.8 and into contact; the wall's own 0.3 at the end moves its face to 1.0 and parts
        // them.
        var wall = Wall(1.2f, 0, 1, 1);
        World.Run(0.1f);
        Assert.Empty(probe.Heard);

        foreach (var change in new Action[]
        {
            () => probe.Node.Position += new Vector3(0.3f, 0, 0),
            () => wall.Enabled = false,
            () => wall.Enabled = true,
            () => wall.Node.Position += new Vector3(0.3f, 0, 0),
        })
        {
            change();
            World.Run(0.1f);
        }

        Assert.Equal(["enter StaticMap", "exit StaticMap", "enter StaticMap", "exit StaticMap"], probe.Heard);
    }

    [Fact]
    public void A_shot_that_is_recycled_and_fired_again_in_one_frame_hits_again()
    {
        Walker(0);
        var shot = Trigger("MainBullet", 0);
        var recorder = shot.Node.Add<ContactRecorder>();
        World.Step();
        // Both switches fall between two steps, so the shot looks unchanged when the next step
        // begins. The exit and the new enter must be reported all the same.
        shot.Enabled = false;
        shot.Enabled = true;
        World.Step();

        Assert.Equal(["enter Monster", "exit Monster", "enter Monster"], recorder.Heard);
    }

    [Fact]
    public void A_shot_that_switches_off_on_its_first_hit_is_felt_by_that_monster_only()
    {
        var first = Walker(-0.6f).Node.Add<ContactRecorder>();
        var second = Walker(0.6f).Node.Add<ContactRecorder>();
        var shot = Trigger("MainBullet", 0).Node.Add<ContactRecorder>();
        // The shot touches both monsters in the same step. Switching it off inside the first
        // callback must drop the contact with the second, while the first still gets its enter and
        // then its exit.
        shot.OnEnter = _ => shot.Node.Active = false;
        World.Run(0.1f);

        Assert.Equal(["enter MainBullet", "exit MainBullet"], first.Heard);
        Assert.Empty(second.Heard);
    }

    [Fact]
    public void Handlers_may_destroy_spawn_and_throw()
    {
        Walker(-0.6f);
        Walker(0.6f);
        var shot = Trigger("MainBullet", 0).Node.Add<ContactRecorder>();
        shot.OnEnter = monster =>
        {
            // The handler takes itself off first, so that it acts and throws for one monster only.
            shot.OnEnter = null;
            monster.Node.DestroyNow();
            // The new wall's lower face is at 0.95 - 0.5 = 0.45, inside the shot's radius, so it
            // must be met although it was made during a callback.
            Wall(0, 0.95f, 0.1f, 1);
            throw new InvalidOperationException("oops");
        };
        World.Run(0.1f);

        Assert.Equal(["enter Monster", "enter Monster", "exit Monster", "enter StaticMap"], shot.Heard);
        Assert.Contains("oops", Assert.Single(Errors));
        // The logged exception was expected; left in the list, it would fail the test in
        // `Dispose`.
        Errors.Clear();
    }

    [Theory]
    [InlineData(0, 7, 0, true)]
    [InlineData(0, 7, 2, false)]
    [InlineData(45, 7, 0, false)]
    [InlineData(45, 5, 5, true)]
    [InlineData(45, 5, 2, false)]
    public void Boxes_and_polygons_follow_rotation_and_uneven_scale(float angle, float x, float y, bool touches)
    {
        var beam = Place("MainBullet", 0, 0);
        beam.Angle = angle;
        // The negative scale mirrors the triangle as well as stretching it: its tip stays at the
        // origin and its wide end goes to x = 8, 0.5 to each side. At 7 it is about 0.44 wide to
        // each side, so shapes centred there touch it and shapes at y = 2 do not.
        beam.LocalScale = new Vector3(-8, 1, 1);
        beam.Add<PolygonCollider>(it => (it.IsTrigger, it.Points) = (true, [new(0, 0), new(-1, 0.5f), new(-1, -0.5f)]));
        var recorder = beam.Add<ContactRecorder>();
        Trigger("Monster", x, y);
        Wall(x, y, 1, 1);
        World.Step();

        // Circle and box stand at the same place, so either both are heard or neither.
        Assert.Equal(touches ? 2 : 0, recorder.Heard.Count);
    }
}
