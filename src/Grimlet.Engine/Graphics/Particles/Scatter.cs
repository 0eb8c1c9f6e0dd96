namespace Grimlet.Engine;

/// <summary>
/// Random-looking numbers that depend only on their seeds. Effects draw from these and never from <see cref="Rng"/>, so that a
/// run goes the same way whether or not anybody is looking.
/// </summary>
internal struct Scatter(int first, int second, int third = 0)
{
    private uint _state = (uint)first * 0x9E3779B1 ^ (uint)second * 0x85EBCA77 ^ (uint)third * 0xC2B2AE3D;

    /// <summary>From 0 up to 1.</summary>
    public float Next()
    {
        uint bits = _state += 0x9E3779B9;
        bits = (bits ^ bits >> 16) * 0x21F0AAAD;
        bits = (bits ^ bits >> 15) * 0x735A2D97;
        return ((bits ^ bits >> 15) >> 8) / (float)(1 << 24);
    }

    public float In(Vector2 range) => float.Lerp(range.X, range.Y, Next());

    /// <summary>A point in a unit box around the origin.</summary>
    public Vector3 InBox() => new Vector3(Next(), Next(), Next()) - new Vector3(0.5f);
}
