namespace Grimlet.Tools;

/// <summary>
/// Things to see to after each fight, one after another. An errand makes a tap or a few and is asked again, until it answers false.
/// </summary>
public sealed class Errands(params Func<bool>[] errands)
{
    private int _next;

    /// <summary>A fight is over, so there may be something to do again.</summary>
    public void Renew() => _next = 0;

    /// <summary>Goes on with the errands; false when all are done.</summary>
    public bool Act()
    {
        while (_next < errands.Length && !errands[_next]())
            _next++;
        return _next < errands.Length;
    }
}
