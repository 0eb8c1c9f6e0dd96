namespace Grimlet.Engine;

/// <summary>A clip that moves plain nodes and sets the tunables of their components: a camera shot, a trap, a panel's entrance.</summary>
public sealed class NodeClip : AnimationClip
{
    private readonly NodeTrack[] _tracks;

    internal NodeClip(string name, ClipSource source, ContentLibrary content)
        : base(name, source)
    {
        _tracks = [.. source.Tracks.Select(track => Numbers.Read(track.Keys, _ => new NodeTrack(track, source, content)))];
    }

    /// <summary>Reports each track that has nothing to move below <paramref name="root"/>.</summary>
    public void Check(NodeDesign root, ContentReport report)
    {
        foreach (var track in _tracks)
            report.Try(() => track.Check(root));
    }

    /// <summary>For each track, what sets its value at a time. One that has nothing to move is logged and left out.</summary>
    internal Action<float>[] BindTo(Node root)
    {
        var bound = new List<Action<float>>();
        foreach (var track in _tracks)
        {
            try
            {
                bound.Add(track.BindTo(root));
            }
            catch (ContentException fault)
            {
                Log.Error(fault.Message);
            }
        }

        return [.. bound];
    }
}
