namespace Grimlet.Engine;

/// <summary>The light that meshes are shaded by: colour x (ambient + sun strength x sun x how squarely the sun meets the face).</summary>
public record struct Light(Color Sun, Color Ambient, Vector3 ToSun)
{
    public const float SunStrength = 0.72f;

    /// <summary>The light of models shown on a canvas and of icons: from the upper left, in front.</summary>
    public static readonly Light Studio = new(
        new Color(1f, 0.87f, 0.68f, 1f), new Color(0.58f, 0.59f, 0.77f, 1f), Vector3.Normalize(new Vector3(-0.4f, 0.6f, -0.78f)));

    /// <summary>The colour that distant things fade to, by at most its alpha.</summary>
    public Color Haze { get; set; }

    /// <summary>Depth in front of the camera at which the haze begins.</summary>
    public float HazeStart { get; set; }

    /// <summary>Depth at which the haze is at its thickest.</summary>
    public float HazeEnd { get; set; } = 1;
}
