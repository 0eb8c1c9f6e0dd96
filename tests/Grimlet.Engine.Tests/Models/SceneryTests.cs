/*
 * Builds small maps from inline YAML and checks what comes of them: the colliders that block rays,
 * the places of scattered props, and the faces and paint heights of the mesh. The tests join
 * `Props` with a map called `it`, and only the first needs a running world, since the others read
 * `Solids` or `Mesh` straight from the built model.
 */
using static Grimlet.Engine.Tests.ModelStage;

namespace Grimlet.Engine.Tests;

public sealed class SceneryTests
{
    /// <summary>
    /// The blank last line ends the text with a line break, so that the `it:` appended by a test
    /// starts a new YAML entry.
    /// </summary>
    private const string Props = """
        wall: { parts: ["box 0,1.5,0 4,3,1 white", "solid 0,0,0 4,1"] }
        bin: { parts: ["cyl 0,.5,0 .5 1 white", "solid 0,0,0 .5"] }

        """;

    [Theory]
    [InlineData(1, 0, 4.5f, "StaticMap")]
    [InlineData(0, 1, 2.5f, "StaticMap2")]
    [InlineData(-1, 0, 10, "StaticMap2")]
    [InlineData(0, -1, 15, "StaticMap2")]
    public void Props_and_bounds_block_the_way_and_only_tall_props_stop_shots(float x, float y, float distance, string layer)
    {
        // The wall is 1 deep and turned across the x axis, so its face lies at 5 - 0.5 = 4.5; the
        // bin's lies at 3 - 0.5 = 2.5. Bounds of 20 by 30 stop rays at half their size, 10 and 15.
        var library = Library(Props + "it: { bounds: '20,30', parts: ['use wall 5,0 turn=90', 'use bin 0,3'] }", "Map: { scenery: it }");
        using var world = new World(new WorldOptions { Content = library });
        library.Catalog<TemplateCatalog>().Find("Map")!.Instantiate();
        world.Step();

        Assert.True(Physics.Raycast(Vector2.Zero, new Vector2(x, y), 50, Physics.AllLayers, out var hit));
        Assert.Equal(distance, hit.Distance, 0.05f);
        Assert.Equal((library.Catalog<Layers>().Numbers[layer], "StaticMap"), (hit.Collider.Node.Layer, hit.Collider.Node.Tag));
    }

    [Fact]
    public void Scattered_props_keep_out_of_cleared_ground_and_of_each_other()
    {
        // The cleared square reaches 4 from the middle and the room adds 1, hence the limit of 5
        // below.
        var solids = Build(Props + "it: { parts: ['clear 0,0 8,8', 'use bin 0,0 scatter=30:24,24 room=1'] }").Solids;

        Assert.Equal(30, solids.Count);
        Assert.All(solids, solid =>
        {
            Assert.True(MathF.Max(MathF.Abs(solid.Center.X), MathF.Abs(solid.Center.Y)) >= 5);
            // Each solid finds itself, so a second match means a neighbour nearer than 1.4.
            Assert.Single(solids, other => Vector2.Distance(other.Center, solid.Center) < 1.4f);
        });
    }

    [Fact]
    public void A_map_that_is_seen_from_one_side_lacks_only_the_faces_that_are_turned_away()
    {
        var mesh = Build(Props + "it: { seenAlong: [0, 1, 1], parts: ['use wall 0,0'] }").Mesh;

        // The view runs along +Y and +Z, and up is -Z. Faces whose normal points along it, the
        // back and the underside, are dropped; the sides stand square to it and stay.
        Vector3[] kept = [Maths.Up, -Vector3.UnitY, Vector3.UnitX, -Vector3.UnitX];
        Assert.Equal(kept.ToHashSet(), mesh.Vertices.Select(vertex => Vector3.Round(vertex.Normal)).ToHashSet());
    }

    [Theory]
    [InlineData("'floor 0,0 9,9 FF0000', 'blot 1,1 1 00FF00'", 2)]
    [InlineData("'floor 0,0 9,9 FF0000', 'blot -9,0 2 00FF00 repeat=30:.6,0', 'stripe -9,0 9,0 .2 0000FF'", 3)]
    [InlineData("{ 'group turn=45 repeat=30:1,1': ['floor 0,0 1,2 FF0000', 'stripe 0,-1 0,1 .2 00FF00'] }", 2)]
    public void Later_paint_lies_over_earlier_paint_of_other_colours_and_none_above_the_ground(string parts, int coats)
    {
        var vertices = Build($"it: {{ parts: [{parts}] }}").Mesh.Vertices;

        // `Distinct` keeps the order of first appearance, so sorted heights prove that later paint
        // lies higher. Thirty repeated blots of one colour still make a single coat.
        float[] heights = vertices.Select(vertex => -vertex.Position.Z).Distinct().ToArray();
        Assert.Equal(coats, heights.Length);
        Assert.Equal(heights.Order(), heights);
        Assert.True(heights[^1] <= 0);
    }
}
