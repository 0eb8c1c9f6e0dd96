/*
 * Flattens a sound's definition and the sounds it names under "use" into one recipe. The
 * constructor walks the bases depth first into a chain that ends with the definition itself. Read
 * then queries that chain in three ways: the last value set, the product of the values, or all of
 * them in order. A track's instrument comes from a second reader over the played sound's own
 * chain, and its tones are then scaled by this chain's pitch and stretch.
 */
namespace Grimlet.Engine;

/// <summary>
/// Reads a sound's definition. With "use" it builds on others: layers and tracks are added, patterns are replaced by name,
/// pitch and stretch multiply, and any other value replaces the base's.
/// </summary>
internal sealed class RecipeReader
{
    private const int LongestChain = 8;
    private const float StepsPerBeat = 4;
    private const float BeatsPerBar = 4;
    private const float DefaultTempo = 150;

    private readonly SoundCatalog _catalog;

    /// <summary>The definition, preceded by those it builds on.</summary>
    private readonly List<ContentNode> _chain = [];

    public RecipeReader(SoundCatalog catalog, ContentNode definition)
    {
        _catalog = catalog;
        AddToChain(definition, depth: 1);
    }

    private float BeatSeconds => 60 / Positive(Last("tempo"), DefaultTempo);

    public SoundRecipe Read()
    {
        // "bars" anywhere in the chain wins over "loop", even over one set nearer the definition.
        // At the default tempo a beat is 60 / 150 = 0.4 s, so 8 bars last 8 * 4 * 0.4 = 12.8 s. 0
        // means no loop.
        float loop = Last("bars") is { } bars ? bars.AsInt() * BeatsPerBar * BeatSeconds : Last("loop")?.AsFloat() ?? 0;
        var recipe = new SoundRecipe
        {
            Layers = Layers(),
            Tracks = [.. All("tracks").SelectMany(tracks => tracks.Items).Select(track => ReadTrack(track, loop))],
            Level = Positive(Last("level"), 0.5f),
            Loop = loop,
            Reverb = Last("reverb")?.AsFloat() ?? 0,
            Echo = Last("echo")?.AsVector2() ?? default,
            Vary = Last("vary")?.AsFloat() ?? 0,
        };
        if (recipe.Level > Mixer.Ceiling)
            throw Last("level")!.Error($"a level above {Mixer.Ceiling} would clip");

        return recipe.Layers.Count + recipe.Tracks.Count > 0 ? recipe : throw _chain[^1].Error("a sound needs layers or tracks");
    }

    private static float Positive(ContentNode? node, float absent) =>
        node is null ? absent : node.AsFloat() > 0 ? node.AsFloat() : throw node.Error("expected a number above 0");

    private void AddToChain(ContentNode link, int depth)
    {
        link.AllowOnly(
            "use", "layers", "tracks", "patterns", "level", "pitch", "stretch", "vary", "reverb", "echo", "tempo", "bars", "loop");
        // Depth is what stops a circular "use". The definition counts as 1, so eight levels pass
        // and a ninth throws.
        if (depth > LongestChain)
            throw link.Error("this sound builds on itself");

        var bases = link["use"] is not { } use ? [] : use.IsList ? use.Items : [use];
        foreach (var name in bases)
            AddToChain(Definition(name), depth + 1);

        // Added after its bases, so that its values come last and win. Among several bases the
        // later one wins, and a base reached by two routes is in the chain twice, so its layers
        // and pitch count twice.
        _chain.Add(link);
    }

    private ContentNode Definition(ContentNode name) =>
        _catalog.Definitions.Find(name.AsText()) ?? throw name.Error($"there is no sound {name}");

    private IEnumerable<ContentNode> All(string key) => _chain.Select(link => link[key]).OfType<ContentNode>();

    private ContentNode? Last(string key) => All(key).LastOrDefault();

    private Tone Scaled(Tone tone) => tone.Scaled(Product("pitch"), Product("stretch"));

    /// <summary>
    /// A pitch of 2 in a base and 1.5 here give 3; with none set the result is 1.
    /// </summary>
    private float Product(string key) => All(key).Aggregate(1f, (product, factor) => product * Positive(factor, 1));

    private Tone[] Layers() => [.. All("layers").SelectMany(layers => layers.As<Tone[]>(_catalog.Content)).Select(Scaled)];

    private SoundTrack ReadTrack(ContentNode track, float loop)
    {
        track.AllowOnly("play", "notes", "patterns", "step", "gain", "pan", "wet");
        Tone[] instrument = [.. new RecipeReader(_catalog, Definition(track.Require("play"))).Layers().Select(Scaled)];
        if (instrument.Length == 0)
            throw track.Error("a track has to play a sound that has layers");

        var score = ReadScore(track);
        float stepSeconds = Positive(track["step"], 2) * BeatSeconds / StepsPerBeat;
        // At the default tempo and step, a step lasts 2 * 0.4 / 4 = 0.2 s, so 64 steps fill a 12.8
        // s loop once, while 60 give 1.07 rounds and throw. Without a loop the ratio is 0, which
        // passes.
        float rounds = loop / (score.Steps * stepSeconds);
        if (Math.Abs(rounds - MathF.Round(rounds)) > 0.0005f)
            throw track.Error($"the track's {score.Steps} steps do not fit the loop a whole number of times; look for a miscounted bar");

        return new SoundTrack(
            instrument, score, stepSeconds, track["gain"]?.AsFloat() ?? 1, track["pan"]?.AsFloat() ?? 0, track["wet"]?.AsFloat() ?? 1);
    }

    private Score ReadScore(ContentNode track)
    {
        var patterns = new Dictionary<string, string>();
        // The track's own patterns are appended last, so they overwrite those of the same name
        // from the chain.
        foreach (var (name, text, _) in All("patterns").Append(track["patterns"]).SelectMany(map => map?.Entries ?? []))
            patterns[name] = text.AsText();

        var notes = track.Require("notes");
        try
        {
            var score = new Score(notes.AsText(), patterns);
            return score.Notes.Count > 0 ? score : throw notes.Error("the track has no notes");
        }
        catch (FormatException fault)
        {
            // Score sees only text, so its complaint is raised again on the node that holds the
            // notes.
            throw notes.Error(fault.Message);
        }
    }
}
