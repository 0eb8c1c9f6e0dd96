namespace Grimlet.Engine;

/// <summary>A smooth curve through keys, level beyond its ends. Content writes it as [[time, value], ...].</summary>
public sealed class Curve : IContentValue<Curve>
{
    public static readonly Curve Linear = new(new(0, 0), new(1, 1));

    private readonly Vector2[] _keys;

    public Curve(params Vector2[] keys) => _keys = keys;

    /// <summary>The time of the last key.</summary>
    public float Length => _keys[^1].X;

    public float Evaluate(float time)
    {
        if (time <= _keys[0].X)
            return _keys[0].Y;
        if (time >= Length)
            return _keys[^1].Y;

        int next = 1;
        while (_keys[next].X < time)
            next++;

        Vector2 a = _keys[next - 1], b = _keys[next];
        float span = b.X - a.X, t = (time - a.X) / span, rest = 1f - t;
        return float.Lerp(a.Y, b.Y, Maths.SmoothStep(t)) + span * t * rest * (Slope(next - 1) * rest - Slope(next) * t);
    }

    static Curve IContentValue<Curve>.Read(ContentNode node, ContentLibrary content)
    {
        var keys = node.Items.Select(key => key.AsVector2()).ToArray();
        if (keys.Length == 0 || keys.Zip(keys.Skip(1)).Any(pair => pair.First.X >= pair.Second.X))
            throw node.Error("a curve needs [time, value] keys in rising time");
        return new Curve(keys);
    }

    private float Slope(int index)
    {
        Vector2 before = _keys[Math.Max(index - 1, 0)], key = _keys[index], after = _keys[Math.Min(index + 1, _keys.Length - 1)];
        bool inner = index > 0 && index < _keys.Length - 1;

        // Peaks and plateaus stay level, so that the curve does not overshoot them.
        if (inner && (key.Y - before.Y) * (after.Y - key.Y) <= 0f)
            return 0f;
        return (after.Y - before.Y) / (after.X - before.X);
    }
}
