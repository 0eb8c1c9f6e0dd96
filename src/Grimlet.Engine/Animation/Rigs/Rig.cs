namespace Grimlet.Engine;

/// <summary>A shared rig fitted to one model: its skeleton, and its clips, each sampled when it is first played.</summary>
public sealed class Rig
{
    private readonly ClipBook _book;
    private readonly Dictionary<string, RigClip?> _clips = [];
    private readonly Lock _finding = new();

    internal Rig(ContentNode rig, ModelSource model)
    {
        rig.AllowOnly("joints", "lower", "clips");
        var joints = rig["joints"] ?? throw rig.Error("a rig needs joints");
        Standard = new Skeleton([joints], null, 1);
        Skeleton = new Skeleton([joints, .. model.All("joints")], rig["lower"], model.Scale);
        Stance = [.. model.All("stance").SelectMany(stance => stance.Entries).Select(entry => new TrackSource(entry.Key, entry.Value))];
        _book = new ClipBook([.. model.All("clips").Prepend(rig["clips"]).OfType<ContentNode>()]);
    }

    public Skeleton Skeleton { get; }

    public IEnumerable<string> ClipNames => _book.Names;

    /// <summary>The proportions that the clips were written for.</summary>
    internal Skeleton Standard { get; }

    /// <summary>Turns that the model adds to the rest pose, such as a zombie's raised arms.</summary>
    internal IReadOnlyList<TrackSource> Stance { get; }

    /// <summary>The clip of that name, or none. The painters of icons ask too, each on a thread of its own.</summary>
    public RigClip? FindClip(string name)
    {
        lock (_finding)
        {
            if (!_clips.TryGetValue(name, out var clip))
                _clips[name] = clip = _book.Find(name) is { } source ? new RigClip(name, source, this) : null;
            return clip;
        }
    }
}
