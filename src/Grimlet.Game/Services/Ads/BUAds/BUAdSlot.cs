namespace Grimlet.Game;

/// <summary>One kind of ad of the second network.</summary>
internal sealed class BUAdSlot(AdKind kind) : AdSlot(kind)
{
    /// <summary>The ids that are loading, with the number of requests that each has refused.</summary>
    private readonly Dictionary<string, int> m_LoadingIds = [];

    /// <summary>May hold several ids joined by "|".</summary>
    public string UnitId { get; set; } = "";

    public void Mark(string id) => m_LoadingIds.TryAdd(id, 0);

    public void Free(string id) => m_LoadingIds.Remove(id);

    /// <summary>Whether that id is still loading. One refusal too many frees it for the next request.</summary>
    public bool Refuses(string id)
    {
        if (!m_LoadingIds.TryGetValue(id, out int refusals))
            return false;
        m_LoadingIds[id] = refusals + 1;
        if (refusals >= MaxRefusals)
            Free(id);
        return true;
    }
}
