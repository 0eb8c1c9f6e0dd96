namespace Grimlet.Engine;

/// <summary>The light and air of a place, from content/moods.</summary>
public sealed record Mood : IContentValue<Mood>
{
    /// <summary>For a scene without a <see cref="Sunlight"/>.</summary>
    public static readonly Mood Plain = new();

    public Color Sun { get; init; } = Color.FromBytes(0xFF, 0xD4, 0x9A);

    public Color Ambient { get; init; } = Color.FromBytes(0x84, 0x88, 0xBE);

    /// <summary>Towards the sun as the camera sees it: to the right, upwards, and along the ground towards the viewer.</summary>
    public Vector3 SunAt { get; init; } = new(-0.62f, 0.7f, 0.42f);

    /// <summary>What the distance fades to, by at most its alpha; also the colour beyond the edge of a map.</summary>
    public Color Haze { get; init; }

    /// <summary>Where the haze begins and where it is thickest, as depths beyond the ground in the middle of the picture.</summary>
    public Vector2 HazeRange { get; init; } = new(1.5f, 13);

    /// <summary>The shade that rises from the bottom edge of the picture.</summary>
    public Color Vignette { get; init; }

    public static Mood Lerp(Mood from, Mood to, float t) => new()
    {
        Sun = Color.Lerp(from.Sun, to.Sun, t),
        Ambient = Color.Lerp(from.Ambient, to.Ambient, t),
        SunAt = Maths.Lerp(from.SunAt, to.SunAt, t),
        Haze = Color.Lerp(from.Haze, to.Haze, t),
        HazeRange = Maths.Lerp(from.HazeRange, to.HazeRange, t),
        Vignette = Color.Lerp(from.Vignette, to.Vignette, t),
    };

    static Mood IContentValue<Mood>.Read(ContentNode node, ContentLibrary content) => content.Catalog<MoodCatalog>().Require(node);

    internal Light LightFor(Camera camera)
    {
        var right = camera.Node.AxisX;
        var towardsViewer = Vector3.Cross(right, Vector3.UnitZ);
        float ground = camera.GroundDistance;
        return new Light(Sun, Ambient, (right * SunAt.X + Maths.Up * SunAt.Y + towardsViewer * SunAt.Z).Normalized())
        {
            Haze = Haze,
            HazeStart = ground + HazeRange.X,
            HazeEnd = ground + HazeRange.Y,
        };
    }
}
