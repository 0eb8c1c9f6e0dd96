/*
 * Checks the text format for models, from shapes, colours and bones to the errors it reports and
 * the icons painted from it. Most tests build a short YAML model and measure its mesh, whose
 * vertices come in threes, one triangle after another. Mistakes are collected through the
 * catalog's Check, and the icon is judged by single pixels.
 */
using static Grimlet.Engine.Tests.ModelStage;

namespace Grimlet.Engine.Tests;

public sealed class ModelFormatTests
{
    [Fact]
    public void A_model_stands_along_minus_z_and_faces_plus_y_with_its_left_at_minus_x()
    {
        // The model's x, y, z become -x, z, -y, so the centre 1,2,3 moves to -1, 3, -2 and the
        // sizes of y and z change places.
        var bounds = Build("it: { parts: ['box 1,2,3 .2,.4,.6 FF0000'] }").Mesh.Bounds;

        AssertNear(new Vector3(-1, 3, -2), bounds.Center);
        AssertNear(new Vector3(0.2f, 0.6f, 0.4f), bounds.Size);
    }

    /// <summary>
    /// The volumes can be worked out by hand: the box has 1 * 2 * 3 = 6, and its two mirrorings
    /// make four copies, 24 in all. The slab is an L of area 3 and thickness 1, with its corners
    /// listed in both directions.
    /// </summary>
    [Theory]
    [InlineData("box 3,0,0 1,2,3 white", 6)]
    [InlineData("box 3,0,0 1,2,3 white turn=20,30,40 mirror mirrorz", 24)]
    [InlineData("limb 0,0,0 0,0,3 1,0 white", 2)]
    [InlineData("cyl 0,0,0 1 2 white sides=4 size=-1,1,1", 4)]
    [InlineData("slab 0,0,0 0,0;2,0;2,1;1,1;1,2;0,2 1 white", 3)]
    [InlineData("slab 0,0,0 0,2;1,2;1,1;2,1;2,0;0,0 1 white", 3)]
    public void Shapes_are_closed_and_face_outward_however_they_are_wound_or_mirrored(string part, float volume)
    {
        var triangles = Build($"it: {{ parts: ['{part}'] }}").Mesh.Vertices.Chunk(3).ToList();

        // Each triangle spans a signed tetrahedron with the origin, and over a closed surface
        // these add up to the volume. A shape turned inside out would come out negative.
        Assert.Equal(volume, triangles.Sum(t => Vector3.Dot(t[0].Position, Vector3.Cross(t[1].Position, t[2].Position)) / 6), 0.01f);
        // The stored normal must also point to the side that the order of the corners makes the
        // front.
        Assert.All(triangles, t => Assert.True(
            Vector3.Dot(t[0].Normal, Vector3.Cross(t[1].Position - t[0].Position, t[2].Position - t[0].Position)) >= 0));
    }

    [Fact]
    public void Colours_reach_a_base_and_a_used_model_and_mirroring_swaps_bones()
    {
        var model = Build("""
            claw:
              colors: { nail: 0000FF }
              parts: ["quad 0,0,0 .1 !nail"]
            body:
              rig: biped
              colors: { skin: 0000FF, dark: skin*.5 }
              parts: ["use claw .5,1,0 nail=dark mirror @hand_l"]
            it: { base: body, colors: { skin: C80000 } }
            """);

        Assert.All(model.Mesh.Vertices, vertex =>
        {
            // The derived skin C80000 is 200,0,0. It passes through dark, at half, to the claw's
            // nail, giving 100,0,0, and the exclamation mark makes it unlit.
            Assert.Equal((new Color32(100, 0, 0), true), (vertex.Color, vertex.Unlit));
            // The part is placed at x = .5, which is -0.5 in the world, on hand_l. Its mirrored
            // copy must move to hand_r.
            Assert.Equal(vertex.Position.X < 0 ? "hand_l" : "hand_r", model.Rig!.Skeleton[vertex.Bone].Name);
        });
    }

    [Theory]
    [InlineData("parts: ['cube 0,0,0 1 white']", "'cube' is no shape")]
    [InlineData("parts: ['box 0,0,0 1']", "box AT SIZE COLOR")]
    [InlineData("parts: ['box 0,0,x 1 white']", "'x' is not a number")]
    [InlineData("parts: ['box 0,0,0 1 mauve']", "'mauve' is no colour")]
    [InlineData("parts: ['box 0,0,0 1 white sides=3']", "no option 'sides'")]
    [InlineData("parts: ['box 0,0,0 1 white @wing_l']", "no bone 'wing_l'")]
    [InlineData("parts: ['box 0,0,0 1 white repeat=99999:1,0,0']", "from 0 to")]
    [InlineData("parts: ['use nothing']", "no model 'nothing'")]
    [InlineData("parts: ['use it']", "uses itself")]
    [InlineData("parts: ['use it paint=white']", "no colour 'paint'")]
    [InlineData("parts: ['blot 0,0 1 FF0000*.2~.9 repeat=30:0,0']", "more than 20 coats")]
    [InlineData("base: nothing", "no model 'nothing'")]
    [InlineData("joints: { horn: '0,1,0' }", "name its parent")]
    [InlineData("clips: { run: gallop }", "no clip 'gallop'")]
    [InlineData("clips: { nod: { head: '.5 10 | .2 0' } }", "should come after")]
    [InlineData("clips: { nod: { head.wobble: '0 1' } }", "no 'wobble'")]
    [InlineData("part: []", "unknown key 'part'")]
    public void A_mistake_is_reported_once_with_its_file_and_line(string line, string reason)
    {
        var report = new ContentReport();

        Library($"it:\n  rig: biped\n  {line}\n").Catalog<ModelCatalog>().Check(report);

        // The tested line is the third of the text. Single also fails if one mistake causes
        // further reports.
        Assert.StartsWith("content/models/test.yaml:3: ", Assert.Single(report.Faults));
        Assert.Contains(reason, report.Faults[0]);
    }

    [Fact]
    public void An_icon_shows_the_front_of_its_model_upright_and_unmirrored()
    {
        // Red is up on the model's own left, which a viewer facing it sees on the right. Blue lies
        // just behind green, so it would show if the icon were taken from the back.
        var library = Library("it: { parts: ['quad .5,1,0 1 !FF0000', 'quad -.5,0,0 1 !00FF00', 'quad -.5,0,-.1 1 !0000FF'] }")
            .With(("sprites/test.yaml", "Icon: { model: it, view: { pitch: 0 } }"));

        byte[] pixels = library.Catalog<SpriteCatalog>().Find("Icon")!.GetBitmap(40).Pixels;

        Assert.Equal([255, 0, 0, 255], At(30, 10));
        Assert.Equal([0, 255, 0, 255], At(10, 30));
        Assert.Equal([0, 0, 0, 0], At(10, 10));

        // Rows count down from the top, 40 pixels wide with four bytes each: red, green, blue,
        // alpha.
        byte[] At(int x, int y) => pixels.AsSpan((y * 40 + x) * 4, 4).ToArray();
    }
}
