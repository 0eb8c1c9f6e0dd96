namespace Grimlet.Engine;

/// <summary>A sound effect or a piece of music. Its length is known at once; its samples are rendered when first needed.</summary>
public sealed class Sound : IContentValue<Sound>
{
    public const int SampleRate = 44_100;

    private const float LongestEffect = 10;

    private readonly SoundRecipe _recipe;
    private Task? _rendering;

    internal Sound(string path, SoundRecipe recipe)
    {
        Path = path;
        Name = Template.NameOf(path);
        Seconds = recipe.Seconds;
        _recipe = recipe;
        Samples = Unrendered();
    }

    public string Path { get; }

    /// <summary>The last name of the path.</summary>
    public string Name { get; }

    public float Seconds { get; }

    /// <summary>The samples, x for the left ear and y for the right. The first call waits for the rendering.</summary>
    public ReadOnlySpan<Vector2> Frames => Samples.Value;

    /// <summary>Each one-shot is up to this share higher or lower, and varies in loudness and place in proportion.</summary>
    internal float Vary => _recipe.Vary;

    /// <summary>Music is too large to be rendered in advance or kept for good.</summary>
    internal bool IsMusic => Seconds > LongestEffect;

    /// <summary>A looped noise does not begin in silence, so it has to be faded in; a tune begins with its downbeat.</summary>
    internal bool StartsMidway => _recipe.Loop > 0 && !IsMusic;

    internal Lazy<Vector2[]> Samples { get; private set; }

    /// <summary>The sound at a path such as "Sounds/Guns/Rifle", or none.</summary>
    public static Sound? Find(string path) => World.Current.Content.Catalog<SoundCatalog>().Find(path);

    /// <summary>The stronger of a frame's two samples.</summary>
    public static float Peak(Vector2 frame) => Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y));

    public override string ToString() => Path;

    static Sound IContentValue<Sound>.Read(ContentNode node, ContentLibrary content) => content.Catalog<SoundCatalog>().Require(node);

    internal static int FramesIn(float seconds) => (int)(seconds * SampleRate);

    /// <summary>Starts the rendering on another thread, unless it has been started.</summary>
    internal Task Prepare() => _rendering ??= Task.Run(() => Samples.Value);

    /// <summary>Lets go of the samples. Voices that are playing them carry on.</summary>
    internal void Forget() => (Samples, _rendering) = (Unrendered(), null);

    private Lazy<Vector2[]> Unrendered() => new(Render);

    /// <summary>A sound that cannot be rendered is logged and stays silent.</summary>
    private Vector2[] Render()
    {
        try
        {
            return Synthesiser.Render(_recipe);
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
            return new Vector2[FramesIn(Seconds)];
        }
    }
}
