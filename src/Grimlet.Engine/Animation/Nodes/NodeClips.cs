/*
 * Reads a map of written clips into one finished clip per name, aliases included.
 */
namespace Grimlet.Engine;

/// <summary>The clips that a template gives its animator, by name.</summary>
public sealed class NodeClips : IContentValue<NodeClips>
{
    private readonly Dictionary<string, NodeClip> _clips = [];

    public IEnumerable<NodeClip> All => _clips.Values;

    public NodeClip? Find(string name) => _clips.GetValueOrDefault(name);

    static NodeClips IContentValue<NodeClips>.Read(ContentNode node, ContentLibrary content)
    {
        // Clips may build on others in the same map; with one layer, a clip that leads back to
        // itself finds nothing and fails.
        var book = new ClipBook([node]);
        var clips = new NodeClips();
        foreach (string name in book.Names)
            clips._clips[name] = new NodeClip(name, book.Find(name) ?? throw node.Error($"the clip '{name}' is empty"), content);
        return clips;
    }
}
