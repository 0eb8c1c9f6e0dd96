namespace Grimlet.Engine;

/// <summary>Clips as they are written, in layers: a rig's first, then those of each model that builds on it.</summary>
internal sealed class ClipBook(IReadOnlyList<ContentNode> layers)
{
    private readonly HashSet<ContentNode> _reading = new(ReferenceEqualityComparer.Instance);

    public IEnumerable<string> Names => layers.SelectMany(layer => layer.Entries).Select(entry => entry.Key).Distinct();

    public ClipSource? Find(string name) => Find(name, layers.Count - 1);

    /// <summary>
    /// An alias follows whatever the last layer has made of its clip, while <c>from</c> means the clip as its own layer knows it.
    /// A clip that names itself, as in <c>run: run .4</c>, gets the one of the layer before.
    /// </summary>
    private ClipSource? Find(string name, int lastLayer)
    {
        for (int layer = lastLayer; layer >= 0; layer--)
        {
            if (layers[layer][name] is not { } clip || !_reading.Add(clip))
                continue;

            try
            {
                int visible = ClipSource.AliasIn(clip) != null ? lastLayer : layer;
                return ClipSource.Read(clip, other => Find(other, visible));
            }
            finally
            {
                _reading.Remove(clip);
            }
        }

        return null;
    }
}
