/*
 * Checks how bodies move, block, push and get noticed by rays when they are changed during play. A
 * test places walkers, walls and triggers with the helpers of `PhysicsScene`, sets velocities or
 * switches, steps the world and compares places. Expected numbers follow from the shapes: a
 * walker's circle has a radius of 0.5, and a wall reaches half its size to each side.
 */
namespace Grimlet.Engine.Tests;

public sealed class BodyTests : PhysicsScene
{
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    public void A_body_covers_the_same_ground_in_every_frame_even_while_it_is_turned(int rate)
    {
        Time.TargetRate = rate;
        var body = Walker(0);
        // The parent is turned by 30 degrees, yet the body must go along the world's x axis: a
        // velocity is not relative to the parent.
        body.Node.SetParent(new Node { Position = new Vector3(3, 1, 0), Angle = 30 });
        body.Velocity = new Vector2(6, 0);
        World.Run(0.1f);
        for (int frame = 0; frame < 40; frame++)
        {
            float before = body.Node.Position.X;
            // Turning the node from outside writes to its pose between steps, which must neither
            // restart nor jolt the movement. Each frame still covers 6 / rate, which is 0.2 at 30
            // and 0.1 at 60.
            body.Node.Angle += 7;
            World.Step();
            Assert.Equal(6f / rate, body.Node.Position.X - before, 0.001f);
        }
    }

    [Fact]
    public void A_wall_stops_a_fast_body_which_slides_along_it_and_hears_of_it()
    {
        Wall(3, 0, 0.2f, 40);
        var body = Walker(0);
        var recorder = body.Node.Add<ContactRecorder>();
        Collider? bumped = null;
        body.Collided += other => bumped = other;
        // At 30 frames a second this is 2 units a frame, ten times the wall's thickness, so the
        // body would jump across if only its end points were tested.
        body.Velocity = new Vector2(60, 2);
        World.Run(1);

        // The wall's near face is at 2.9, less the radius of 0.5. The sideways speed of 2 is kept
        // throughout the second.
        Assert.Equal(2.4f, body.Node.Position.X, 0.03f);
        Assert.Equal(2, body.Node.Position.Y, 0.1f);
        Assert.Equal("StaticMap", bumped?.Node.Name);

        // Past the wall the body stays at 6, so the impact has taken the 60 out of its velocity;
        // otherwise 0.1 seconds would carry it 6 units further. Leaving the wall also brings the
        // `part` call.
        body.Node.Position = new Vector3(6, 0, 0);
        World.Run(0.1f);
        Assert.Equal(6, body.Node.Position.X, 0.001f);
        Assert.Equal(["bump StaticMap", "part StaticMap"], recorder.Heard);
    }

    [Theory]
    [InlineData("dynamic", true, true)]
    [InlineData("heavy", false, true)]
    [InlineData("kinematic", false, true)]
    [InlineData("static", false, true)]
    [InlineData("trigger", false, false)]
    [InlineData("other layer", false, false)]
    [InlineData("disabled", false, false)]
    public void What_a_body_is_switched_to_decides_whether_it_gives_way_and_blocks(string state, bool givesWay, bool blocks)
    {
        var pusher = Walker(-2);
        var body = Walker(0);
        // This step puts both bodies into the simulation first, so the switches below act on live
        // ones.
        World.Step();
        body.Mass = state == "heavy" ? 1e9f : 1;
        // Only the names of body types parse; states such as `heavy` or `trigger` fall back to a
        // dynamic body and make their difference in the other lines.
        body.Type = Enum.TryParse(state, ignoreCase: true, out BodyType type) ? type : BodyType.Dynamic;
        body.Enabled = state != "disabled";
        body.Node.Require<Collider>().IsTrigger = state == "trigger";
        body.Node.Layer = LayerOf(state == "other layer" ? "CrossMonster" : "Monster");
        pusher.Velocity = new Vector2(5, 0);
        World.Run(1);

        Assert.Equal(givesWay, body.Node.Position.X > 0.01f);
        // Unhindered, the pusher goes from -2 to 3 and ends up beyond the other body; if blocked,
        // it stays behind it.
        Assert.Equal(blocks, pusher.Node.Position.X < body.Node.Position.X);
    }

    [Fact]
    public void A_grown_solid_shoves_its_neighbour_and_a_turned_box_blocks_where_it_now_lies()
    {
        var boss = Walker(0);
        boss.Type = BodyType.Static;
        var neighbour = Walker(1.2f);
        var gate = Wall(20, 0, 0.2f, 8);
        var walker = Walker(23, -3);
        World.Step();
        // The grown circle reaches 1.5, so the neighbour at 1.2 is pushed out to 1.5 + 0.5 = 2.
        boss.Node.Require<CircleCollider>().Radius = 1.5f;
        // Turned, the gate covers x from 16 to 24 and lies across the way of the walker at 23,
        // which it did not touch before. Its lower face is at -0.1, so the walker halts at -0.6.
        gate.Node.Angle = 90;
        walker.Velocity = new Vector2(0, 6);
        World.Run(1);

        Assert.Equal(2, neighbour.Node.Position.X, 0.03f);
        Assert.Equal(-0.6f, walker.Node.Position.Y, 0.03f);
    }

    [Fact]
    public void Parked_things_are_out_of_the_simulation_until_they_are_brought_back()
    {
        // A position of 1000 counts as parked: the nodes live on but take no part in the physics.
        Body[] parked = [Walker(1000), Walker(1000)];
        Trigger("MainBullet", 1000);
        World.Run(0.2f);
        var physics = World.Get<PhysicsSystem>();
        // Counts cannot be negative, so a sum of zero proves each of the three lists empty.
        Assert.Equal(0, physics.Bodies.Count + physics.Solver.BodyList.Count + physics.Tree.Triggers.Count);

        parked[0].Node.Position = Vector3.Zero;
        // The two come back overlapping, 0.2 apart, and are pushed to a distance of 1, the sum of
        // their radii. This shows that they collide again.
        parked[1].Node.Position = new Vector3(0.2f, 0, 0);
        World.Run(0.5f);
        Assert.Equal(1, parked[1].Node.Position.X - parked[0].Node.Position.X, 0.03f);
    }

    [Fact]
    public void Rays_take_a_mask_hit_triggers_and_see_what_was_moved_a_moment_ago()
    {
        var wall = Wall(6, 0, 2, 2);
        var flyer = Trigger("FlyMonster", 50);
        World.Step();
        // No step follows the move, so the query itself has to take in the new position.
        flyer.Node.Position = new Vector3(3, 0, 0);
        var hits = new List<RayHit>();

        // The direction has a length of 2, yet distances come out in world units: 3 - 0.5 = 2.5
        // for the flyer and 6 - 1 = 5 for the wall.
        Physics.RaycastAll(Vector2.Zero, new Vector2(2, 0), 10, Physics.AllLayers, hits);
        Assert.Equal([(flyer, 2.5f), (wall, 5f)], hits.Select(hit => (hit.Collider, hit.Distance)));
        Assert.True(Physics.Raycast(Vector2.Zero, Vector2.UnitX, 10, 1 << wall.Node.Layer, out var onWall));
        Assert.Equal(new RayHit(wall, new Vector3(5, 0, 0), -Vector2.UnitX, 5), onWall);
        Assert.False(Physics.Raycast(Vector2.Zero, Vector2.UnitX, 2.4f, Physics.AllLayers, out _));
        // At the wall's near face, x = 5, this ray is already at y = 1.1, just over the corner at
        // 1; the flyer lies behind its start.
        Assert.False(Physics.Raycast(new Vector2(4, 0), new Vector2(1, 1.1f), 10, Physics.AllLayers, out _));
    }

    [Fact]
    public void A_ray_through_space_picks_a_figure_by_its_head_and_passes_above_it()
    {
        var figure = Trigger("Boss", 0);
        // Up is -Z, so the eye is 10 above the ground and looks down at a slant.
        var eye = new Vector3(0, -10, -10);

        Assert.True(Physics.Pick(eye, new Vector3(0, 0, -1.8f) - eye, 10_000, Physics.AllLayers, out var hit));
        Assert.Same(figure, hit.Collider);
        Assert.False(Physics.Pick(eye, new Vector3(0, 0, -2.6f) - eye, 10_000, Physics.AllLayers, out _));
        Assert.True(Physics.Pick(new Vector3(0.2f, 0, -9), Vector3.UnitZ, 100, Physics.AllLayers, out hit));
        // Straight down from 9 above the ground the ray meets the figure after 7, so a figure can
        // be picked up to a height of 2.
        Assert.Equal(7, hit.Distance, 0.001f);
    }

    [Fact]
    public void Steady_steps_and_queries_allocate_nothing()
    {
        Walker(0).Velocity = Vector2.UnitY;
        var beam = Wall(0, 0, 1, 30);
        beam.IsTrigger = true;
        var found = new List<Collider>();
        Assert.Equal(0, Allocation.AtRest(() =>
        {
            for (int frame = 0; frame < 30; frame++)
            {
                // Growing the beam in each frame forces its shape to be brought up to date, which
                // must not allocate either.
                beam.Node.LocalScale += new Vector3(0.01f);
                World.Step();
                Physics.OverlapCircle(Vector2.Zero, 5, Physics.AllLayers, found);
                Physics.Raycast(new Vector2(0, -20), Vector2.UnitY, 40, Physics.AllLayers, out _);
            }
        }));
        // Finding both walker and beam proves that the measured queries had something to do.
        Assert.Equal(2, found.Count);
    }
}
