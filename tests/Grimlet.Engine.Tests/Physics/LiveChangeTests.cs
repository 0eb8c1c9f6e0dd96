/*
 * Changes bodies and colliders in the middle of play and checks that movement, path finding and
 * queries go by their new state. Most tests let the world run first, so that anything remembered
 * about the old state is in use, then make the change and compare the outcome with the new shape.
 * The query test does this at random and holds the engine's answer against a plain search through
 * the circles. `Walk` and `Disturb` do the moving and changing.
 */
namespace Grimlet.Engine.Tests;

/// <summary>The shortcuts that make a horde cheap must not miss a change to a body or collider that is in play.</summary>
public sealed class LiveChangeTests : PhysicsScene
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_turned_box_still_blocks_where_it_lies_after_its_body_is_switched(bool bodyComesFirst)
    {
        var node = Place("StaticMap", 3, 0);
        node.Angle = 90;
        if (bodyComesFirst)
            node.Add<Body>();
        // Turned by 90 degrees, the box is 0.4 thick along x, with its face at 2.8, so the walker
        // stops at 2.3. Unturned, it would lie along y = 0 and miss the walker at y = 3.
        node.Add<BoxCollider>(box => box.Size = new Vector2(8, 0.4f));
        // Where the body did not come first it is added here, after the collider, so both orders
        // are tested.
        var gate = node.GetOrAdd<Body>();
        World.Run(0.1f);

        gate.Frozen = true;
        var walker = Walker(0, 3);
        Walk(walker, new Vector2(5, 0), seconds: 1);

        Assert.Equal(2.3f, walker.Node.Position.X, 0.05f);
    }

    [Fact]
    public void Paths_go_round_a_body_for_as_long_as_it_is_static()
    {
        var boulder = Walker(0, layer: "StaticMap");
        var navigation = World.Get<NavigationSystem>();
        foreach (var type in new[] { BodyType.Kinematic, BodyType.Static, BodyType.Kinematic })
        {
            boulder.Type = type;
            // Path finding gets a little over a second to take in each change of type.
            World.Run(1.1f);
            Assert.Equal(type != BodyType.Static, navigation.IsWalkable(Vector2.Zero));
        }
    }

    [Theory]
    [InlineData("grows", 1.5f)]
    [InlineData("is scaled", 1.5f)]
    [InlineData("shifts its circle and turns", 2f)]
    public void One_of_a_crowd_keeps_off_a_wall_by_its_new_shape(string change, float reach)
    {
        Wall(6.5f, 0, 1, 40);
        var walker = Walker(0);
        var circle = walker.Node.Require<CircleCollider>();
        walker.OneOfACrowd = true;
        // The walker covers only about 1.2 units here and is still far from the wall, whose face
        // is at 6, when its shape changes.
        Walk(walker, new Vector2(4, 0), seconds: 0.3f);

        switch (change)
        {
            case "grows": circle.Radius = 1.5f; break;
            case "is scaled": walker.Node.LocalScale = new Vector3(3); break;
            default:
                // The offset points along y and the turn by -90 degrees brings it to +x, so the
                // circle reaches 1.5 + 0.5 = 2 ahead. The step in between makes the turn a change
                // of its own.
                circle.Offset = new Vector2(0, 1.5f);
                World.Step();
                walker.Node.Angle = -90;
                break;
        }

        Walk(walker, new Vector2(4, 0), seconds: 2);
        Assert.Equal(6 - reach, walker.Node.Position.X, 0.05f);
    }

    [Fact]
    public void A_body_that_walked_on_as_a_ghost_turns_solid_where_it_is()
    {
        var walker = Walker(0);
        var circle = walker.Node.Require<CircleCollider>();
        // Each second adds 4 units, to 12 in all. A body put back to where it became a ghost would
        // lose the middle 4.
        foreach (bool isGhost in new[] { false, true, false })
        {
            circle.IsTrigger = isGhost;
            Walk(walker, new Vector2(4, 0), seconds: 1);
        }

        Assert.Equal(12, walker.Node.Position.X, 0.2f);
    }

    [Fact]
    public void A_query_finds_just_what_lies_there_while_colliders_move_change_layer_and_come_and_go()
    {
        int[] layers = [LayerOf("Monster"), LayerOf("StaticMap"), Layers.Count - 1];
        // The circles are kept in order of creation, which lets the comparison below sort the
        // found ones by `InstanceId`.
        var circles = Enumerable.Range(0, 16).Select(x => Walker(x).Node.Require<CircleCollider>()).ToList();
        var found = new List<Collider>();
        for (int turn = 0; turn < 3000; turn++)
        {
            Disturb(circles[Rng.Range(0, circles.Count)], layers[Rng.Range(0, layers.Length)]);
            var centre = Anywhere();
            // The mask leaves out one of the three layers in use, so a layer change that went
            // unnoticed shows up in the result.
            int mask = ~(1 << layers[Rng.Range(0, layers.Length)]);

            Physics.OverlapCircle(centre, 3, mask, found);

            // This is the slow but plain answer: a running circle on a layer in the mask, whose
            // edge is within 3 of the centre.
            var there = circles.Where(circle => circle.IsRunning && (mask & 1 << circle.Node.Layer) != 0
                && Vector2.Distance(circle.Node.Position.XY(), centre) - circle.Radius <= 3);
            Assert.Equal(there, found.OrderBy(collider => collider.InstanceId));
        }
    }

    private static Vector2 Anywhere() => new(Rng.Range(-6f, 6f), Rng.Range(-6f, 6f));

    private void Disturb(CircleCollider circle, int layer)
    {
        var body = circle.Node.Require<Body>();
        switch (Rng.Range(0, 10))
        {
            case 0 or 1: circle.Node.Position = Anywhere().WithZ(0); break;
            // This parks the circle, out of reach of any query here.
            case 2: circle.Node.Position = new Vector3(1000, 0, 0); break;
            case 3: circle.Node.Layer = layer; break;
            case 4: circle.Node.Active = !circle.Node.Active; break;
            case 5: circle.IsTrigger = !circle.IsTrigger; break;
            case 6: circle.Radius = Rng.Range(0.2f, 2f); break;
            case 7: (body.Velocity, body.OneOfACrowd) = (Anywhere(), !body.OneOfACrowd); break;
            // Only two draws in ten step the world, so many queries follow a change directly, with
            // no step to bring things up to date.
            default: World.Step(); break;
        }
    }

    private void Walk(Body body, Vector2 velocity, float seconds)
    {
        for (int frame = 0; frame < seconds * Time.TargetRate; frame++)
        {
            // The velocity is set anew in each frame, because hitting something takes speed away
            // and the walk would end there.
            body.Velocity = velocity;
            World.Step();
        }
    }
}
