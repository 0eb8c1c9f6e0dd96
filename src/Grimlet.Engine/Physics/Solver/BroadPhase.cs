using System.Runtime.Intrinsics;
using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Dynamics;
using SolverVector = nkast.Aether.Physics2D.Common.Vector2;

namespace Grimlet.Engine;

/// <summary>
/// Tells the physics library which solids come near each other. A horde moves all the time, and comparing the box of each that has moved
/// with all others, eight at a time, is much quicker than keeping the library's own tree in order. Contacts come in the same order as
/// with that tree.
/// </summary>
internal sealed class BroadPhase : IBroadPhase
{
    /// <summary>How far a body can go before its pairs are looked for again.</summary>
    private const float Leeway = 0.1f;

    /// <summary>A box reaches ahead by so many steps' moves.</summary>
    private const float StepsAhead = 2;

    private const int Lanes = 8;

    /// <summary>A box that nothing can touch.</summary>
    private static readonly AABB s_nowhere = new(new SolverVector(float.PositiveInfinity), new SolverVector(float.NegativeInfinity));

    private readonly Stack<int> _free = new();
    private readonly List<int> _moved = [];
    private readonly List<long> _pairs = [];

    // By proxy, the sides of its box; one that is not in use is nowhere.
    private float[] _left = [];
    private float[] _bottom = [];
    private float[] _right = [];
    private float[] _top = [];
    private bool[] _hasMoved = [];

    // The boxes as of the last update. Two that overlapped then have their contact already, unless one is nowhere since.
    private AABB[] _reported = [];
    private FixtureProxy[] _proxies = [];

    public int ProxyCount => _proxies.Length - _free.Count;

    public int AddProxy(ref AABB aabb)
    {
        if (_free.Count == 0)
            Grow();

        int proxy = _free.Pop();
        SetBox(proxy, aabb, default);
        TouchProxy(proxy);
        return proxy;
    }

    public void RemoveProxy(int proxyId)
    {
        SetBox(proxyId, s_nowhere, default);
        _proxies[proxyId] = default;
        _free.Push(proxyId);
    }

    public void MoveProxy(int proxyId, ref AABB aabb, SolverVector displacement)
    {
        bool isInside = _left[proxyId] <= aabb.LowerBound.X && _bottom[proxyId] <= aabb.LowerBound.Y
            && aabb.UpperBound.X <= _right[proxyId] && aabb.UpperBound.Y <= _top[proxyId];
        if (isInside)
            return;

        SetBox(proxyId, aabb, displacement);

        // Somebody has put it there between two steps. It may lose its contacts at the start of the next, before it is looked at again.
        if (displacement == default)
            TouchProxy(proxyId);
    }

    public void TouchProxy(int proxyId)
    {
        _reported[proxyId] = s_nowhere;
        NoteMoved(proxyId);
    }

    public void SetProxy(int proxyId, ref FixtureProxy proxy) => _proxies[proxyId] = proxy;

    public FixtureProxy GetProxy(int proxyId) => _proxies[proxyId];

    public bool TestOverlap(int proxyIdA, int proxyIdB) =>
        _left[proxyIdA] <= _right[proxyIdB] && _left[proxyIdB] <= _right[proxyIdA]
        && _bottom[proxyIdA] <= _top[proxyIdB] && _bottom[proxyIdB] <= _top[proxyIdA];

    /// <summary>Reports the pairs that overlap since the last update, those of the oldest proxies first.</summary>
    public void UpdatePairs(BroadphaseDelegate callback)
    {
        _pairs.Clear();
        foreach (int proxy in _moved)
            AddPairsOf(proxy);

        foreach (int proxy in _moved)
        {
            _hasMoved[proxy] = false;
            GetFatAABB(proxy, out _reported[proxy]);
        }

        _moved.Clear();
        _pairs.Sort();
        foreach (long pair in _pairs)
            callback((int)pair, (int)(pair >> 32));
    }

    public void GetFatAABB(int proxyId, out AABB aabb) =>
        aabb = new AABB(new SolverVector(_left[proxyId], _bottom[proxyId]), new SolverVector(_right[proxyId], _top[proxyId]));

    // The engine searches its own tree.
    public void Query(BroadPhaseQueryCallback callback, ref AABB aabb) => throw new NotSupportedException();

    public void RayCast(BroadPhaseRayCastCallback callback, ref RayCastInput input) => throw new NotSupportedException();

    public void ShiftOrigin(SolverVector newOrigin) => throw new NotSupportedException();

    private static bool Overlap(in AABB one, in AABB other) =>
        one.LowerBound.X <= other.UpperBound.X && other.LowerBound.X <= one.UpperBound.X
        && one.LowerBound.Y <= other.UpperBound.Y && other.LowerBound.Y <= one.UpperBound.Y;

    private void SetBox(int proxy, AABB aabb, SolverVector displacement)
    {
        SolverVector ahead = StepsAhead * displacement;
        _left[proxy] = aabb.LowerBound.X - Leeway + Math.Min(ahead.X, 0);
        _bottom[proxy] = aabb.LowerBound.Y - Leeway + Math.Min(ahead.Y, 0);
        _right[proxy] = aabb.UpperBound.X + Leeway + Math.Max(ahead.X, 0);
        _top[proxy] = aabb.UpperBound.Y + Leeway + Math.Max(ahead.Y, 0);
        NoteMoved(proxy);
    }

    private void NoteMoved(int proxy)
    {
        if (!_hasMoved[proxy])
            _moved.Add(proxy);
        _hasMoved[proxy] = true;
    }

    private void AddPairsOf(int proxy)
    {
        var left = Vector256.Create(_left[proxy]);
        var bottom = Vector256.Create(_bottom[proxy]);
        var right = Vector256.Create(_right[proxy]);
        var top = Vector256.Create(_top[proxy]);
        for (int first = 0; first < _left.Length; first += Lanes)
        {
            var near = Vector256.LessThanOrEqual(Vector256.Create(_left, first), right)
                & Vector256.LessThanOrEqual(Vector256.Create(_bottom, first), top)
                & Vector256.GreaterThanOrEqual(Vector256.Create(_right, first), left)
                & Vector256.GreaterThanOrEqual(Vector256.Create(_top, first), bottom);
            for (uint rest = near.ExtractMostSignificantBits(); rest != 0; rest &= rest - 1)
                AddPair(proxy, first + BitOperations.TrailingZeroCount(rest));
        }
    }

    private void AddPair(int proxy, int other)
    {
        // Of two that have moved, the later finds the earlier.
        bool isFirstFind = other < proxy || (other > proxy && !_hasMoved[other]);
        if (isFirstFind && !Overlap(_reported[proxy], _reported[other]))
            _pairs.Add((long)Math.Max(proxy, other) << 32 | (long)Math.Min(proxy, other));
    }

    private void Grow()
    {
        int old = _proxies.Length, size = old + 8 * Lanes;
        Array.Resize(ref _left, size);
        Array.Resize(ref _bottom, size);
        Array.Resize(ref _right, size);
        Array.Resize(ref _top, size);
        Array.Resize(ref _hasMoved, size);
        Array.Resize(ref _reported, size);
        Array.Resize(ref _proxies, size);
        for (int proxy = size - 1; proxy >= old; proxy--)
            RemoveProxy(proxy);
    }
}
