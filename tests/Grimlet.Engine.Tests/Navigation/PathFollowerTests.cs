/*
 * Sends path followers round walls in a small physics world and checks where they end up and how
 * their searches are answered. `Follower` puts a `PathFollower` on a `Walker`, whose circle has a
 * radius of 0.5; a test gives it a goal at once or through `GoTo`, and then steps the world.
 * Answers come during later frames, so each test has to run the world before it looks at a path or
 * a position.
 */
namespace Grimlet.Engine.Tests;

public sealed class PathFollowerTests : PhysicsScene
{
    [Fact]
    public void A_path_comes_on_a_later_frame_and_bends_only_at_the_walls_end()
    {
        Wall(0, 0, 1, 10);
        var follower = Follower(-5, 1);
        List<Vector2>? path = null;
        // The points are copied, so the checks do not depend on what becomes of the list that the
        // event hands out.
        follower.PathFound += found => path = [.. found];
        follower.GoTo(new Vector2(5, 1));
        Assert.True(follower.IsSearching);
        World.Step();

        Assert.False(follower.IsSearching);
        Assert.InRange(path!.Count, 3, 5);
        // Hugging the wall's corners at (-0.5, 5) and (0.5, 5) takes 6.02 + 1 + 6.02 = 13.04; the
        // rest up to 15 allows for the distance kept from the wall.
        Assert.InRange(path.Zip(path.Skip(1), Vector2.Distance).Sum(), 13, 15);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(1.3f)]
    public void A_follower_of_any_width_walks_out_of_a_dead_end_and_stops_at_its_distance(float radius)
    {
        // The three walls form a pocket that is open only to the west, away from the goal, so the
        // follower must first walk away from it.
        Wall(3, 0, 1, 11);
        Wall(-1, 5, 8, 1);
        Wall(-1, -5, 8, 1);
        var follower = Follower(0, 0, new Vector2(12, 0));
        // The follower plans with its own radius while the collider does the bumping, so both have
        // to be given the same value.
        follower.Radius = follower.Node.Require<CircleCollider>().Radius = radius;
        follower.StopDistance = 2;
        follower.RepathSeconds = 0.2f;
        // The shortest way out and round, up to the stop distance, is about 24 units; nine seconds
        // at speed 5 allow 45.
        World.Run(9);

        Assert.InRange(Vector2.Distance(follower.Node.Position.XY(), new Vector2(12, 0)), 1.7f, 2);
        Assert.Equal(Vector2.Zero, follower.Velocity);
        // The follower must also face its goal: two units away, a dot product of 1.5 allows about
        // 41 degrees of error.
        Assert.True(Vector2.Dot(follower.Node.AxisY.XY(), new Vector2(12, 0) - follower.Node.Position.XY()) > 1.5f);
    }

    [Fact]
    public void A_goal_behind_a_shut_gate_is_approached_and_reached_once_the_gate_is_gone()
    {
        Wall(0, 3, 7, 1);
        Wall(0, -3, 7, 1);
        Wall(3, 0, 1, 7);
        // The gate closes the box on the side nearest the goal. Its outer face is at -3.5, so a
        // circle of 0.5 gets to -4, which is 3 from the goal; waiting at the north or east side
        // would leave 4 or 5.
        var gate = Wall(-3, 0, 1, 7);
        var goal = new Vector2(-1, 0);
        var follower = Follower(9, 0, goal);
        World.Run(6);
        Assert.InRange(Vector2.Distance(follower.Node.Position.XY(), goal), 2.9f, 3.4f);
        // The point lies inside the gate, 0.2 from its outer face and 0.8 from its inner one, so
        // the answer must be on the outside.
        Assert.InRange(World.Get<NavigationSystem>().NearestWalkable(new Vector2(-3.3f, 0)).X, -4.4f, -3.9f);

        gate.Node.Destroy();
        World.Run(3);
        Assert.InRange(Vector2.Distance(follower.Node.Position.XY(), goal), 0, 0.05f);
    }

    [Fact]
    public void A_gap_among_solids_holds_nobody_who_can_pass_through_them()
    {
        // The four solids leave a closed pocket of 2 by 2 round the start, from which no path
        // leads out.
        Wall(-2, 0, 2, 6);
        Wall(2, 0, 2, 6);
        Wall(0, 2, 2, 2);
        Wall(0, -2, 2, 2);
        var follower = Follower(0, 0, new Vector2(8, 0));
        // As a trigger the circle is not stopped by solids, and the follower must then head
        // straight for its goal.
        follower.Node.Require<CircleCollider>().IsTrigger = true;
        World.Run(5);

        Assert.Equal(8, follower.Node.Position.X, 0.1f);
    }

    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 2.5f)]
    public void Two_steps_in_a_frame_move_a_follower_once_unless_it_moves_every_step(bool everyStep, float distance)
    {
        // At 25 frames a second a frame holds two physics steps. A follower that moves in both
        // covers 5 units in a second at speed 5, and one that moves in a single step covers half,
        // 2.5.
        Time.TargetRate = 25;
        var follower = Follower(0, 0, new Vector2(50, 0));
        follower.MovesEveryStep = everyStep;
        // This first second gets the search and the start out of the way, so that only steady
        // walking is measured.
        World.Run(1);
        float before = follower.Node.Position.X;
        World.Run(1);
        Assert.Equal(distance, follower.Node.Position.X - before, 0.01f);

        follower.MaxSpeed = 0;
        // The short run lets the stop take effect before the position is noted; after that it must
        // not change at all.
        World.Run(0.1f);
        before = follower.Node.Position.X;
        World.Run(1);
        Assert.Equal(before, follower.Node.Position.X);
    }

    [Fact]
    public void Two_followers_that_meet_head_on_step_round_each_other()
    {
        var east = Follower(-5, 0, new Vector2(5, 0), "Pet");
        var west = Follower(5, 0, new Vector2(-5, 0), "Pet");
        float closest = float.MaxValue;
        for (int frame = 0; frame < 100; frame++)
        {
            World.Step();
            closest = Math.Min(closest, Vector3.Distance(east.Node.Position, west.Node.Position));
        }

        // Two circles of 0.5 touch at a distance of 1. The lower limit forgives a slight squeeze,
        // and the upper one shows that they did pass close by rather than miss each other widely.
        Assert.InRange(closest, 0.8f, 2);
        Assert.Equal(5, east.Node.Position.X, 0.05f);
        Assert.Equal(-5, west.Node.Position.X, 0.05f);
    }

    [Fact]
    public void Five_hundred_chasers_of_one_goal_share_the_search_and_are_all_answered_within_a_third_of_a_second()
    {
        Wall(0, 0, 1, 40);
        // The crowd stands in 25 rows of 20, with x from -2 to -21 and y from -12 to 12, behind a
        // wall that parts it from the goal.
        var horde = Enumerable.Range(0, 500).Select(i => Follower(-2 - i % 20, i / 20 - 12)).ToList();
        horde.ForEach(follower => follower.GoTo(new Vector2(3, 0)));
        World.Run(0.33f);

        Assert.DoesNotContain(horde, follower => follower.IsSearching);
    }

    private PathFollower Follower(float x, float y, Vector2? destination = null, string layer = "Monster") =>
        Walker(x, y, layer).Node.Add<PathFollower>(it => (it.Destination, it.MaxSpeed, it.MovesEveryStep) = (destination, 5, true));
}
