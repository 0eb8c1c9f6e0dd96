namespace Grimlet.Engine;

/// <summary>The settings that a <see cref="SoundSource"/> shares with its voices, which read them on the device's thread.</summary>
internal sealed class Fader
{
    public float Volume { get; set; } = 1;

    public bool Loop { get; set; }

    public bool Paused { get; set; }

    /// <summary>Counts the source's pauses; a one-shot is held only by those after it began.</summary>
    public int Pauses { get; set; }

    /// <summary>Counts the source's stops; a voice ends at the first one after it began.</summary>
    public int Stops { get; set; }
}

/// <summary>One playing of a sound. Every change of loudness is a short fade, since a jump would click.</summary>
internal sealed class Voice(Sound sound, Fader fader, float scale, float speed, double startSeconds)
{
    private const float EffectFadeShare = 0.006f;
    private const float MusicFadeShare = 0.0002f;
    private const float Inaudible = 0.0005f;

    private readonly Lazy<Vector2[]> _samples = sound.Samples;
    private readonly float _fadeShare = sound.IsMusic ? MusicFadeShare : EffectFadeShare;
    private readonly int _stopsAtStart = fader.Stops;
    private readonly int _pausesAtStart = fader.Pauses;
    private double _position = startSeconds * Sound.SampleRate;
    private float _gain = startSeconds > 0 || sound.StartsMidway ? 0 : fader.Volume * scale;

    public Sound Sound => sound;

    public bool IsOneShot { get; init; }

    /// <summary>Its loudness in the left and in the right ear.</summary>
    public Vector2 Ears { get; init; } = Vector2.One;

    public bool Stopped { get; set; }

    /// <summary>Mixes the next frames in; false once the voice is over.</summary>
    public bool AddTo(Span<Vector2> output)
    {
        bool ending = Stopped || fader.Stops != _stopsAtStart;
        bool silenced = ending || (fader.Paused && (!IsOneShot || fader.Pauses != _pausesAtStart));
        if (!_samples.IsValueCreated || (silenced && _gain < Inaudible))
            return !ending;

        var frames = _samples.Value;
        float wanted = silenced ? 0 : fader.Volume * scale;
        bool loops = !IsOneShot && fader.Loop;
        foreach (ref var frame in output)
        {
            if (_position >= frames.Length)
            {
                if (!loops)
                    return false;

                _position %= frames.Length;
            }

            int index = (int)_position;
            _gain += (wanted - _gain) * _fadeShare;
            frame += Vector2.Lerp(frames[index], frames[(index + 1) % frames.Length], (float)(_position - index)) * Ears * _gain;
            _position += speed;
        }

        return true;
    }
}
