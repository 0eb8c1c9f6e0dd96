namespace Grimlet.Engine;

/// <summary>What one layer of an animator is playing, and the pose it is fading from.</summary>
internal sealed class AnimatorLayer
{
    private BonePose[] _pose = [];
    private BonePose[] _fadeFrom = [];
    private float _fadeLeft;
    private float _fadeLength;

    public AnimationClip? Clip { get; private set; }

    /// <summary>Normalised. A loop's counts its rounds; any other clip's stays from 0 to 1.</summary>
    public float Time { get; private set; }

    /// <summary>Counts the starts, by which a caller can tell that an event's handler has played something else.</summary>
    public int Starts { get; private set; }

    /// <summary>Whether time has not moved since the start, so that an event at that very time is still due.</summary>
    public bool IsFresh { get; private set; }

    public bool IsFading => _fadeLeft > 0;

    public void Start(AnimationClip? clip, float time, float fadeSeconds, int boneCount)
    {
        bool fades = fadeSeconds > 0 && Clip is RigClip && clip is RigClip;
        if (fades)
        {
            var pose = Pose(boneCount);
            Array.Resize(ref _fadeFrom, boneCount);
            pose.CopyTo(_fadeFrom);
        }

        _fadeLeft = _fadeLength = fades ? fadeSeconds : 0;
        Clip = clip;
        Time = clip is { Loops: false } ? Math.Clamp(time, 0, 1) : time;
        IsFresh = true;
        Starts++;
    }

    public void Advance(float seconds, float speed)
    {
        _fadeLeft -= seconds;
        float time = Time + seconds * speed / Clip!.Length;
        Time = Clip.Loops ? time : Math.Clamp(time, 0, 1);
        IsFresh &= seconds * speed == 0;
    }

    public Span<BonePose> Pose(int boneCount)
    {
        Array.Resize(ref _pose, boneCount);
        if (Clip is RigClip clip)
            clip.Sample(Time, _pose);
        else
            Array.Fill(_pose, BonePose.Rest);

        for (int bone = 0; IsFading && bone < boneCount; bone++)
            _pose[bone] = BonePose.Lerp(_pose[bone], _fadeFrom[bone], _fadeLeft / _fadeLength);
        return _pose;
    }
}
