/*
 * Checks how sprites are defined, painted and drawn, from YAML sheets and SVG files through
 * bitmaps to the vertices of a screen. The first tests ask the SpriteCatalog for a sprite and look
 * at its pixels or at the faults its check reports. The last two go through UiScene.Draw and
 * measure the quads, four vertices each.
 */
namespace Grimlet.Engine.Tests;

public class SpriteTests
{
    /// <summary>
    /// Patterns with $name define one sprite for each entry: Range9 lays a box of colour 090000
    /// over a red one, and More$name goes through the sprites of this sheet. MoreGreen is also
    /// written out by itself, and that definition wins, so it is red, not green.
    /// </summary>
    private const string Sheet = """
        Box: { params: { color: FF0000 }, shapes: [$color rect 0 0 64 64] }
        Alias: Box
        Green: { use: Box, with: { color: 00FF00 } }
        Box$name: { each: { 1: 0000FF }, use: Box, with: { color: $value } }
        Range$name: { each: 8..9, layers: [Box, { sprite: Box, with: { color: "0${name}0000" }, size: 20 }] }
        More$name: { each: sprites/test/*, use: $name }
        MoreGreen: Box
        Inline: { svg: "<rect width='64' height='64' fill='${ui_gold}'/>" }
        """;

    [Theory]
    [InlineData("alias", "FF0000FF")]
    [InlineData("Green", "00FF00FF")]
    [InlineData("Box1", "0000FFFF")]
    [InlineData("Range9", "090000FF")]
    [InlineData("Inline", "FFD640FF")]
    [InlineData("MoreInline", "FFD640FF")]
    [InlineData("MoreGreen", "FF0000FF")]
    [InlineData("Art/File", "010203FF")]
    public void Every_way_to_define_a_sprite_paints_it_at_the_size_asked_for(string path, string middle)
    {
        const string File =
            "<svg xmlns='http://www.w3.org/2000/svg' width='8' height='8'><rect width='8' height='8' fill='#010203'/></svg>";
        var content = ContentLibrary.Shipped.With(("sprites/test.yaml", Sheet), ("sprites/Art/File.svg", File));
        // An odd size gives the bitmap an exact middle pixel, at row 50 and column 50.
        var bitmap = content.Catalog<SpriteCatalog>().Find(path)!.GetBitmap(101);
        // Each pixel takes four bytes, red, green, blue and alpha, so the middle one starts at
        // byte (50 * 101 + 50) * 4 = 20400.
        Assert.Equal((101, middle), (bitmap.Width, Convert.ToHexString(bitmap.Pixels, ((50 * 101) + 50) * 4, 4)));
    }

    [Fact]
    public void A_picture_that_cannot_be_painted_is_blank_and_logged()
    {
        // The screen itself is not looked at; the scene is here to collect the logged error.
        using var scene = new UiScene("size: fill");
        var bitmap = Bitmap.PaintAside(2, 2, _ => throw new InvalidOperationException("no paint"));

        // Two by two pixels of four bytes make 16, all of them zero.
        Assert.Equal(new byte[16], bitmap.Pixels);
        Assert.Equal(1, scene.Errors.RemoveAll(error => error.Contains("no paint")));
    }

    /// <summary>
    /// Where a number is given it is the line of the faulty entry itself, not of the sprite it
    /// belongs to; a name defined twice is reported at the later place.
    /// </summary>
    [Theory]
    [InlineData("A:\n  shapes:\n    - FFFFFF circle 1 2 3\n    - nope circle 1 2 3", ":4: 'nope'")]
    [InlineData("A:\n  shapes:\n    - FFFFFF circle 1 2", ":3: 'circle'")]
    [InlineData("A:\n  size: 8\n  svg: <rect", ":3:")]
    [InlineData("A:\n  layers: [A]", "contains itself")]
    [InlineData("A: { use: A }", "built on itself")]
    [InlineData("\nA: Nothing", ":2: there is no sprite")]
    [InlineData("A1: { size: 8 }\nA$name: { each: [1] }", ":2: 'A1' is already defined at")]
    [InlineData("A1: { size: 8 }\nA$name: { each: sprites/B* }", ":2: nothing in 'sprites' has such a name")]
    public void A_broken_sprite_is_reported_with_its_line(string sheet, string fault)
    {
        var report = new ContentReport();
        ContentLibrary.Empty.With(("sprites/test.yaml", sheet)).Catalog<SpriteCatalog>().Check(report);
        Assert.Contains(fault, Assert.Single(report.Faults));
    }

    /// <summary>
    /// The whole image covers 10,000. Clockwise, 0.375 is an angle of 135 degrees: one full quarter
    /// of 2500 and half of the next, 1250.
    /// </summary>
    [Theory]
    [InlineData("left", 0.25f, 2500)]
    [InlineData("top", 0.5f, 5000)]
    [InlineData("clockwise", 0.375f, 3750)]
    [InlineData("clockwise", 0, 0)]
    public void A_filled_image_covers_its_share_of_the_rectangle(string from, float fill, float area)
    {
        // Invariant formatting keeps the decimal point; a culture with a decimal comma would break
        // the YAML.
        using var scene = new UiScene(FormattableString.Invariant($"{{ size: 100, tint: white, fillFrom: {from}, fill: {fill} }}"));
        var quads = scene.Draw().Ui.Vertices.ToArray().Select(vertex => vertex.Position).Chunk(4);
        // Half the cross product of its diagonals is a quad's area, which also holds for slanted
        // shapes and gives 0 for collapsed ones.
        Assert.Equal(area, quads.Sum(corners => Vector3.Cross(corners[2] - corners[0], corners[3] - corners[1]).Length() / 2), 1f);
    }

    [Theory]
    [InlineData(33, 0.6f)]
    [InlineData(33.7f, 0)]
    [InlineData(35, 1.3f)]
    public void Two_areas_that_meet_stay_joined_where_their_edge_falls_between_pixels(float height, float at)
    {
        using var scene = new UiScene(FormattableString.Invariant($$"""
            size: 100
            children:
              - { tint: white, size: [100, {{height}}], anchor: bottom, at: [0, {{at}}] }
              - { tint: white, size: [100, 40], anchor: bottom, at: [0, {{height + at}}] }
            """));
        float[][] heights = [.. scene.Draw().Ui.Vertices.ToArray().Select(vertex => vertex.Position.Y).Chunk(4)];
        // The upper area starts at height + at, for example 33.6, so the top of the first quad and
        // the bottom of the second must land on the same height, or a gap or overlap would show.
        Assert.Equal(heights[0].Max(), heights[1].Min(), 0.01f);
    }
}
