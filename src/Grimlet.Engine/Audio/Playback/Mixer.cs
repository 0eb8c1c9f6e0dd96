namespace Grimlet.Engine;

/// <summary>
/// Adds up the voices that are playing, through a limiter. The game starts voices and the sound device calls <see cref="Fill"/>
/// from its own thread. A host that has a device offers its mixer as a service; without one nothing is ever rendered.
/// </summary>
public sealed class Mixer(World world)
{
    /// <summary>The limiter holds the output below this.</summary>
    public const float Ceiling = 0.95f;

    private const int MostVoices = 48;
    private const float RecoverySeconds = 0.15f;

    /// <summary>In how many frames all sound fades with the focus, since a cut would click: 5 ms.</summary>
    private const int FocusFade = Sound.SampleRate / 200;

    /// <summary>More copies of one sound than this only smear it and drown the others.</summary>
    private const int MostCopies = 3;

    /// <summary>The hub's, a fight's and its boss's.</summary>
    private const int TunesKept = 3;

    private readonly Lock _lock = new();
    private readonly List<Voice> _voices = [];
    private readonly List<Sound> _recentTunes = [];
    private float _limiterGain = 1;
    private float _presence = 1;

    /// <summary>For recordings: a voice starts on time even if its sound has to be rendered first.</summary>
    public bool WaitsForRendering { get; init; }

    /// <summary>
    /// Overwrites the buffer with the next stereo frames. While the game stands still for lack of focus, so does its sound.
    /// </summary>
    public void Fill(Span<Vector2> frames)
    {
        frames.Clear();
        bool focused = world.HasFocus;
        if (!focused)
            frames = frames[..Math.Min(frames.Length, (int)(_presence * FocusFade))];

        lock (_lock)
        {
            for (int i = _voices.Count - 1; i >= 0; i--)
            {
                if (!_voices[i].AddTo(frames))
                    _voices.RemoveAt(i);
            }
        }

        Limit(frames);
        foreach (ref var frame in frames)
        {
            _presence = Maths.Clamp01(_presence + (focused ? 1f : -1f) / FocusFade);
            frame *= _presence;
        }
    }

    internal void Start(Voice voice)
    {
        var rendering = voice.Sound.Prepare();
        if (WaitsForRendering)
            rendering.Wait();

        if (voice.Sound.IsMusic)
            KeepTune(voice.Sound);

        lock (_lock)
        {
            MakeRoomFor(voice.Sound);
            _voices.Add(voice);
        }
    }

    private void KeepTune(Sound tune)
    {
        _recentTunes.Remove(tune);
        _recentTunes.Add(tune);
        if (_recentTunes.Count > TunesKept)
        {
            _recentTunes[0].Forget();
            _recentTunes.RemoveAt(0);
        }
    }

    /// <summary>
    /// Fades out the oldest copy of the sound if it has too many, or else the oldest one-shot if there are too many voices.
    /// </summary>
    private void MakeRoomFor(Sound sound)
    {
        Voice? oldest = null;
        Voice? oldestCopy = null;
        int copies = 0;
        foreach (var voice in _voices)
        {
            if (!voice.IsOneShot || voice.Stopped)
                continue;

            oldest ??= voice;
            if (voice.Sound == sound)
            {
                oldestCopy ??= voice;
                copies++;
            }
        }

        var surplus = copies >= MostCopies ? oldestCopy : _voices.Count >= MostVoices ? oldest : null;
        surplus?.Stopped = true;
    }

    private void Limit(Span<Vector2> frames)
    {
        foreach (ref var frame in frames)
        {
            _limiterGain += (1 - _limiterGain) / (RecoverySeconds * Sound.SampleRate);
            float peak = Sound.Peak(frame);
            if (peak * _limiterGain > Ceiling)
                _limiterGain = Ceiling / peak;

            frame *= _limiterGain;
        }
    }
}
