namespace Grimlet.Engine;

/// <summary>
/// Up to four numbers over the course of a clip, from keys such as <c>0 -40 | .5 40</c>: a time (a share of the clip, or seconds
/// as <c>1.5s</c>) and a value. It is smooth and never overshoots a key, unless the keys begin with <c>linear</c> or <c>step</c>.
/// </summary>
internal sealed class KeyFrames
{
    private readonly List<(float Time, Vector4 Value)> _keys = [];
    private readonly bool _isLinear;
    private readonly bool _isStepped;

    public KeyFrames(string text, float length, bool loops, Func<string, Vector4> readValue)
    {
        _isStepped = text.StartsWith("step ", StringComparison.Ordinal);
        _isLinear = text.StartsWith("linear ", StringComparison.Ordinal);
        foreach (string key in text[(_isStepped || _isLinear ? text.IndexOf(' ') : 0)..].Split('|'))
        {
            if (key.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var when, var value])
                throw new FormatException($"'{key.Trim()}' should be a time and a value, as in '.5 10,0,0'");

            float time = Numbers.ClipTime(when, length);
            if (time is < 0 or > 1.001f || (_keys.Count > 0 && time <= _keys[^1].Time))
                throw new FormatException($"the time {when} should come after the one before it, between the clip's start (0) and end (1)");
            _keys.Add((time, readValue(value)));
        }

        if (!loops || _keys.Count < 2)
            return;

        // A loop from 0 to 1 in one go is a wheel turning, which must not slow down at the seam.
        if (_keys[^1].Time - _keys[0].Time >= 1)
            _isLinear |= _keys.Count == 2;
        else
            _keys = [.. Shifted(-1), .. _keys, .. Shifted(1)];

        IEnumerable<(float, Vector4)> Shifted(float rounds) => _keys.Select(key => (key.Time + rounds, key.Value));
    }

    public Vector4 Evaluate(float time)
    {
        int next = 0;
        while (next < _keys.Count && _keys[next].Time <= time)
            next++;

        if (next == 0)
            return _keys[0].Value;
        var from = _keys[next - 1];
        if (next == _keys.Count || _isStepped)
            return from.Value;

        var to = _keys[next];
        float span = to.Time - from.Time;
        float t = (time - from.Time) / span;
        if (_isLinear)
            return Vector4.Lerp(from.Value, to.Value, t);

        var eased = Vector4.Lerp(from.Value, to.Value, Maths.SmoothStep(t));
        return eased + (Slope(next - 1) * (1 - t) - Slope(next) * t) * (t * (1 - t) * span);
    }

    /// <summary>The harmonic mean of the slopes on both sides: level at the ends and wherever the curve turns back.</summary>
    private Vector4 Slope(int index)
    {
        if (index == 0 || index == _keys.Count - 1)
            return Vector4.Zero;

        var before = (_keys[index].Value - _keys[index - 1].Value) / (_keys[index].Time - _keys[index - 1].Time);
        var after = (_keys[index + 1].Value - _keys[index].Value) / (_keys[index + 1].Time - _keys[index].Time);
        var product = before * after;
        return Vector4.ConditionalSelect(Vector4.GreaterThan(product, Vector4.Zero), 2 * product / (before + after), Vector4.Zero);
    }
}
