namespace Grimlet.Engine;

/// <summary>A clip of one model's bones, sampled at even steps and shared by every instance of that model.</summary>
public sealed class RigClip : AnimationClip
{
    public const int FramesPerSecond = 30;

    private const int FewestFrames = 12;

    private readonly Skeleton _skeleton;
    private readonly BonePose[] _poses;
    private Matrix4x4[]? _baked;

    internal RigClip(string name, ClipSource source, Rig rig)
        : base(name, source)
    {
        _skeleton = rig.Skeleton;
        FrameCount = Math.Max(FewestFrames, (int)MathF.Round(Length * FramesPerSecond)) + 1;
        _poses = new BonePose[FrameCount * _skeleton.Count];
        var poser = new ClipPoser(source, rig);
        for (int frame = 0; frame < FrameCount; frame++)
            poser.Pose((float)frame / (FrameCount - 1), PoseOf(frame));
    }

    /// <summary>The number of samples, the one at the very end included.</summary>
    public int FrameCount { get; }

    /// <summary>The pose at any time, between the two nearest samples.</summary>
    public void Sample(float normalizedTime, Span<BonePose> pose)
    {
        float position = Wrap(normalizedTime) * (FrameCount - 1);
        int frame = Math.Min((int)position, FrameCount - 2);
        var before = PoseOf(frame);
        var after = PoseOf(frame + 1);
        for (int bone = 0; bone < before.Length; bone++)
            pose[bone] = BonePose.Lerp(before[bone], after[bone], position - frame);
    }

    public int FrameAt(float normalizedTime) => (int)MathF.Round(Wrap(normalizedTime) * (FrameCount - 1));

    /// <summary>The finished bone matrices of a frame. They cost an instance nothing, which is how hordes are animated.</summary>
    public ReadOnlyMemory<Matrix4x4> BakedFrame(int frame)
    {
        _baked ??= Bake();
        return _baked.AsMemory(frame * _skeleton.Count, _skeleton.Count);
    }

    private Matrix4x4[] Bake()
    {
        var matrices = new Matrix4x4[_poses.Length];
        for (int frame = 0; frame < FrameCount; frame++)
            _skeleton.Skin(PoseOf(frame), matrices.AsSpan(frame * _skeleton.Count));
        return matrices;
    }

    private Span<BonePose> PoseOf(int frame) => _poses.AsSpan(frame * _skeleton.Count, _skeleton.Count);
}
