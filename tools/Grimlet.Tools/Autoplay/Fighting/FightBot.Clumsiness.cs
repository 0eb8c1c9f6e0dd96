namespace Grimlet.Tools;

// Playing as a newcomer does: late, and not quite straight.
public sealed partial class FightBot
{
    /// <summary>Two decisions and a frame or so of input, which is 0.35 s.</summary>
    private const int DecisionsBehind = 2;

    private const double SlipChance = 0.3;
    private const float SlipDegrees = 45f;

    private readonly Queue<Threat[]> _sights = new();
    private Threat[] _threats = [];

    /// <summary>Acts on the dangers of a third of a second ago, and now and then presses the wrong key.</summary>
    public bool IsClumsy { get; init; }

    private void NoticeThreats()
    {
        _sights.Enqueue([.. _lookout.Threats]);
        _threats = _sights.Count > (IsClumsy ? DecisionsBehind : 0) ? _sights.Dequeue() : [];
    }

    private Vector2 Fumble(Vector2 push) =>
        IsClumsy && _whims.NextDouble() < SlipChance ? push.Rotated(_whims.Next(2) == 0 ? SlipDegrees : -SlipDegrees) : push;
}
