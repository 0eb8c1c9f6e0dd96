namespace Grimlet.Engine;

/// <summary>Where a node has lately been, for what it leaves behind.</summary>
internal sealed class PoseHistory
{
    private const int Capacity = 64;
    private const float Spacing = 0.025f;

    /// <summary>A longer step than this is a jump, as out of a pool, and leaves nothing along the way.</summary>
    private const float LongestStep = 8;

    private readonly (float Time, Matrix4x4 Pose)[] _samples = new (float, Matrix4x4)[Capacity];
    private int _newest;

    public int Count { get; private set; }

    /// <summary>The time of the last jump; nothing from before it shows.</summary>
    public float JumpedAt { get; private set; } = float.NegativeInfinity;

    /// <summary>A sample, counted back from the newest.</summary>
    public ref readonly (float Time, Matrix4x4 Pose) this[int back] => ref _samples[(_newest - back + Capacity) % Capacity];

    public void Clear() => (Count, JumpedAt) = (0, float.NegativeInfinity);

    public void Record(float time, in Matrix4x4 pose)
    {
        if (Count > 0 && Vector3.Distance(this[0].Pose.Translation, pose.Translation) > LongestStep)
            (Count, JumpedAt) = (0, time);

        // The newest sample follows the node until it is far enough in time from the one before to be kept.
        if (Count < 2 || this[0].Time - this[1].Time >= Spacing)
            (_newest, Count) = ((_newest + 1) % Capacity, Math.Min(Count + 1, Capacity));
        _samples[_newest] = (time, pose);
    }

    /// <summary>The pose at a time, or the nearest that is known. There must be a sample.</summary>
    public Matrix4x4 At(float time)
    {
        int back = 0;
        while (back < Count - 1 && this[back].Time > time)
            back++;
        return back == 0
            ? this[0].Pose
            : Matrix4x4.Lerp(this[back].Pose, this[back - 1].Pose, Maths.InverseLerp(this[back].Time, this[back - 1].Time, time));
    }
}
