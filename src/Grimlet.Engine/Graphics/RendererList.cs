using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>
/// The running renderers, in no particular order. What a pass needs in order to skip one is kept here, since with a horde on the field
/// merely touching each renderer is most of the cost.
/// </summary>
internal sealed class RendererList
{
    private readonly List<Entry> _entries = [];
    private readonly List<Renderer> _stopped = [];

    /// <summary>Valid until the next <see cref="Add"/>. It may still hold renderers that stopped since <see cref="DropStopped"/>.</summary>
    public Span<Entry> Entries => CollectionsMarshal.AsSpan(_entries);

    public void Add(Renderer renderer)
    {
        if (renderer.ListIndex < 0)
        {
            renderer.ListIndex = _entries.Count;
            _entries.Add(default);
        }

        _entries[renderer.ListIndex] = new Entry(renderer, IsDrawn: renderer is not VisibilityProbe)
        {
            NextLook = renderer.IsDecoration ? int.MaxValue : 0,
        };
    }

    public void NoteStopped(Renderer renderer) => _stopped.Add(renderer);

    public void DropStopped()
    {
        foreach (var renderer in _stopped)
        {
            if (renderer.IsRunning || renderer.ListIndex < 0)
                continue;

            var last = _entries[^1];
            _entries[renderer.ListIndex] = last;
            last.Renderer.ListIndex = renderer.ListIndex;
            _entries.RemoveAt(_entries.Count - 1);
            renderer.ListIndex = -1;
        }

        _stopped.Clear();
    }

    internal record struct Entry(Renderer Renderer, bool IsDrawn)
    {
        /// <summary>The frame in which to look again whether it is seen.</summary>
        public int NextLook { get; set; }
    }
}
