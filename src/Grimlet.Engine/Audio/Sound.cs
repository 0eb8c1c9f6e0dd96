namespace Grimlet.Engine;

/// <summary>A sound effect or a piece of music. Its length is known at once; its samples are rendered when first needed and kept.</summary>
public sealed class Sound : IContentValue<Sound>
{
    public const int SampleRate = 44_100;

    private readonly Lazy<Vector2[]> _frames;
    private Task? _rendering;

    internal Sound(string path, SoundRecipe recipe)
    {
        Path = path;
        Name = Template.NameOf(path);
        Seconds = recipe.Seconds;
        Vary = recipe.Vary;
        _frames = new Lazy<Vector2[]>(() => Synthesiser.Render(recipe));
    }

    public string Path { get; }

    /// <summary>The last name of the path.</summary>
    public string Name { get; }

    public float Seconds { get; }

    /// <summary>The samples, x for the left ear and y for the right. The first call waits for the rendering.</summary>
    public ReadOnlySpan<Vector2> Frames => _frames.Value;

    /// <summary>Each one-shot is up to this share higher or lower.</summary>
    internal float Vary { get; }

    internal Vector2[]? FramesIfReady => _frames.IsValueCreated ? _frames.Value : null;

    /// <summary>The sound at a path such as "Sounds/Guns/Rifle", or none.</summary>
    public static Sound? Find(string path) => World.Current.Content.Catalog<SoundCatalog>().Find(path);

    /// <summary>The stronger of a frame's two samples.</summary>
    public static float Peak(Vector2 frame) => Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y));

    public override string ToString() => Path;

    static Sound IContentValue<Sound>.Read(ContentNode node, ContentLibrary content) => content.Catalog<SoundCatalog>().Require(node);

    internal static int FramesIn(float seconds) => (int)(seconds * SampleRate);

    /// <summary>Starts the rendering on another thread, unless it has been started.</summary>
    internal Task Prepare() => _rendering ??= Task.Run(() => _frames.Value);
}
