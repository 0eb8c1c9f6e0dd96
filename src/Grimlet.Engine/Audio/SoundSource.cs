namespace Grimlet.Engine;

/// <summary>
/// A channel that plays one <see cref="Clip"/> at a time and any number of one-shots over it, until it is stopped or disabled.
/// What it reports runs on frame time, so the game behaves the same with and without a sound device.
/// </summary>
public sealed class SoundSource : Component
{
    // How much quieter a varied one-shot may be in each ear.
    private const float DipPerVary = 4;
    private const float DeepestDip = 0.5f;

    private readonly Fader _fader = new();
    private Voice? _voice;
    private bool _started;
    private float _position;

    /// <summary>Raised whenever a clip or a one-shot starts, with its volume as a share of the source's.</summary>
    public event Action<Sound, float>? Played;

    /// <summary>What <see cref="Play"/> plays. Changing it stops the one before.</summary>
    [Tunable]
    public Sound? Clip
    {
        get;
        set
        {
            if (field != value)
                StopClip();

            field = value;
        }
    }

    /// <summary>Applies at once to everything that the source is playing.</summary>
    [Tunable]
    public float Volume { get => _fader.Volume; set => _fader.Volume = Maths.Clamp01(value); }

    /// <summary>Whether the clip starts over at its end.</summary>
    [Tunable]
    public bool Loop { get => _fader.Loop; set => _fader.Loop = value; }

    /// <summary>Whether the clip starts each time the source is enabled.</summary>
    [Tunable]
    public bool PlayOnEnable { get; set; }

    /// <summary>Whether the clip is under way and not paused; one-shots do not count.</summary>
    public bool IsPlaying => _started && !_fader.Paused;

    /// <summary>Seconds into the clip; setting it while the clip plays jumps there.</summary>
    public float Position
    {
        get => Math.Max(0, _position);
        set
        {
            _position = Math.Max(0, value);
            if (_started)
                StartVoice();
        }
    }

    private Mixer? Mixer => World.FindService<Mixer>();

    /// <summary>Starts the clip from its beginning, after a delay in seconds.</summary>
    public void Play(float delay = 0)
    {
        StopClip();
        if (Clip is null || !IsRunning)
            return;

        _fader.Paused = false;
        _started = true;
        _position = -Math.Max(0, delay);
        if (delay <= 0)
            StartClip();
    }

    /// <summary>Plays a sound once over whatever is playing, also while the source is paused.</summary>
    public void PlayOneShot(Sound sound, float volumeScale = 1)
    {
        if (!IsRunning)
            return;

        float speed = 1 + Rng.Cosmetic.Range(-sound.Vary, sound.Vary);
        float deepestDip = Math.Min(sound.Vary * DipPerVary, DeepestDip);
        var ears = Vector2.One - new Vector2(Rng.Cosmetic.Range(0, deepestDip), Rng.Cosmetic.Range(0, deepestDip));
        Mixer?.Start(new Voice(sound, _fader, volumeScale, speed, startSeconds: 0) { IsOneShot = true, Ears = ears });
        Played?.Invoke(sound, volumeScale);
    }

    /// <summary>Ends the clip and the one-shots, and with them any pause.</summary>
    public void Stop()
    {
        StopClip();
        _fader.Stops++;
        _fader.Paused = false;
    }

    /// <summary>Holds what is playing now.</summary>
    public void Pause()
    {
        _fader.Pauses++;
        _fader.Paused = true;
    }

    public void Resume() => _fader.Paused = false;

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable() => Stop();

    protected override void OnUpdate()
    {
        if (!IsPlaying || Clip is null)
            return;

        bool waiting = _position < 0;
        _position += Time.UnscaledDelta;
        if (waiting && _position >= 0)
        {
            _position = 0;
            StartClip();
        }
        else if (_position >= Clip.Seconds)
        {
            _started = Loop;
            _position = Loop ? _position % Clip.Seconds : 0;
        }
    }

    private void StartClip()
    {
        StartVoice();
        Played?.Invoke(Clip!, 1);
    }

    private void StartVoice()
    {
        _voice?.Stopped = true;
        _voice = new Voice(Clip!, _fader, scale: 1, speed: 1, _position);
        Mixer?.Start(_voice);
    }

    private void StopClip()
    {
        _voice?.Stopped = true;
        _voice = null;
        _started = false;
        _position = 0;
    }
}
