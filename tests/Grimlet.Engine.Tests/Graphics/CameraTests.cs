/*
 * Checks that the camera's conversions between world and screen agree with each other and with
 * what is drawn, and that sunlight and darkness reach the picture. The scene comes from the base
 * class, with its camera looking straight down on the origin. Tests alter the camera or add
 * components, then inspect the pass that Draw returns.
 */
namespace Grimlet.Engine.Tests;

public class CameraTests : GraphicsScene
{
    /// <summary>
    /// The 1920 pixels of height show 10 units, which is 192 pixels a unit: x = 1 lands at 540 +
    /// 192 = 732. The third value is the distance from the camera.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 540, 960)]
    [InlineData(1, 0, 732, 960)]
    [InlineData(0, 5, 540, 1920)]
    public void From_above_x_is_right_and_y_is_up(float x, float y, float screenX, float screenY) =>
        AssertNear(new Vector3(screenX, screenY, 20), Camera.WorldToScreen(new Vector3(x, y, 0)));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Screen_points_rays_and_the_drawn_picture_agree(bool orthographic)
    {
        Camera.Orthographic = orthographic;
        Camera.LookAt(new Vector3(3, -2, 0), distance: 46, pitch: 55, yaw: 30);
        // The point lies on the ground, at z = 0, because the ray below is cut with the ground and
        // could not return any other height.
        var point = new Vector3(4.5f, 1, 0);

        var screen = Camera.WorldToScreen(point);
        var clip = Vector4.Transform(point, Draw().ViewProjection);

        AssertNear(point, Camera.ScreenToWorld(screen));
        AssertNear(point, Camera.ScreenRay(screen.XY()).OnGround()!.Value);
        // Dividing by W gives -1 to 1 across the screen, which is then scaled to pixels. The depth
        // is dropped on both sides.
        AssertNear(screen.WithZ(0), ((clip.AsVector2() / clip.W + Vector2.One) / 2 * Screen.Size).WithZ());
        Assert.True(Camera.WorldToScreen(point + Maths.Up).Y > screen.Y, "What stands up shows higher on the screen.");
    }

    [Fact]
    public void The_latest_sunlight_lights_the_scene_and_blends_to_night()
    {
        new Node().Add<Sunlight>().Mood = new Mood { Sun = Color.Red };
        var map = new Node().Add<Sunlight>();
        (map.Mood, map.NightMood, map.Night) = (new Mood { Sun = Color.White }, new Mood { Sun = Color.Black }, 0.5f);
        // Night at 0.5 mixes white and black evenly. The red light counts only once the later one
        // is destroyed.
        Assert.Equal(Color.Grey, Draw().Light.Sun);

        map.Node.DestroyNow();
        Assert.Equal(Color.Red, Draw().Light.Sun);
    }

    [Fact]
    public void Darkness_spares_its_circles_and_does_nothing_without_any()
    {
        var darkness = Camera.Node.Add<TestDarkness>();
        Assert.Equal(0, Draw().Screen.QuadCount);

        darkness.Circles = [new(new Vector2(200, 300), 150), new(new Vector2(1100, 1900), 150)];
        var mask = Draw().Screen.Batches[0].Paint.Bitmap!;
        // Screen y counts up from the bottom while the mask's rows run down from the top, so y is
        // flipped before scaling. Offset 3 is the pixel's alpha.
        int DarkAt(int x, int y) =>
            mask.Pixels[((Screen.Height - y) * mask.Height / Screen.Height * mask.Width + x * mask.Width / Screen.Width) * 4 + 3];

        // The second point is about 32 from its circle's centre, and the third is 170 from a
        // centre with radius 150. The last mirrors the first (1920 - 300), so a mask drawn upside
        // down would fail.
        Assert.Equal([0, 0, 255, 255], new[] { DarkAt(200, 300), DarkAt(1070, 1890), DarkAt(200, 470), DarkAt(200, 1620) });
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.02f, $"Expected {expected}, found {actual}.");

    private sealed class TestDarkness : Darkness
    {
        public LitCircle[] Circles { get; set; } = [];

        protected override Color Shade => Color.Black;

        protected override float Softness => 40;

        protected override void FindCircles(Camera camera, List<LitCircle> circles) => circles.AddRange(Circles);
    }
}
