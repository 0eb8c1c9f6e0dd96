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

    private readonly Lock _lock = new();
    private readonly List<Voice> _voices = [];
    private float _limiterGain = 1;

    /// <summary>Overwrites the buffer with the next stereo frames. While the game stands still for lack of focus, so does its sound.</summary>
    public void Fill(Span<Vector2> frames)
    {
        frames.Clear();
        if (!world.HasFocus)
        {
            return;
        }

        lock (_lock)
        {
            for (int i = _voices.Count - 1; i >= 0; i--)
            {
                if (!_voices[i].AddTo(frames))
                {
                    _voices.RemoveAt(i);
                }
            }
        }

        Limit(frames);
    }

    internal void Start(Voice voice)
    {
        voice.Sound.Prepare();
        lock (_lock)
        {
            int oldestOneShot = _voices.Count < MostVoices ? -1 : _voices.FindIndex(playing => playing.IsOneShot);
            if (oldestOneShot >= 0)
            {
                _voices.RemoveAt(oldestOneShot);
            }

            _voices.Add(voice);
        }
    }

    private void Limit(Span<Vector2> frames)
    {
        foreach (ref Vector2 frame in frames)
        {
            _limiterGain += (1 - _limiterGain) / (RecoverySeconds * Sound.SampleRate);
            float peak = Sound.Peak(frame);
            if (peak * _limiterGain > Ceiling)
            {
                _limiterGain = Ceiling / peak;
            }

            frame *= _limiterGain;
        }
    }
}
