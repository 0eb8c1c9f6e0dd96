namespace Grimlet.Engine;

/// <summary>Collects the faults found while checking content, each once.</summary>
public sealed class ContentReport
{
    private readonly List<string> _faults = [];
    private readonly HashSet<string> _seen = [];

    public IReadOnlyList<string> Faults => _faults;

    public void Add(SourceLocation location, string reason) => Add(location.ToString(), reason);

    /// <summary>Adds a fault at a place outside the content folder, or at none in particular.</summary>
    public void Add(string place, string reason)
    {
        string fault = $"{place}: {reason}";
        if (_seen.Add(fault))
            _faults.Add(fault);
    }

    /// <summary>Runs a step that reads content and records what is wrong with it instead of throwing.</summary>
    public void Try(Action read)
    {
        try
        {
            read();
        }
        catch (ContentException fault)
        {
            Add(fault.Location, fault.Reason);
        }
    }
}
