namespace Grimlet.Engine;

/// <summary>Produces one waveform, a sample at a time.</summary>
internal sealed class Oscillator
{
    private const float StringDamping = 0.498f;

    private readonly Waveform _wave;
    private readonly float[] _string = [];
    private uint _noise;
    private float _phase;
    private int _stringIndex;

    public Oscillator(Waveform wave, float frequency, uint seed, float phase = 0)
    {
        _wave = wave;
        _noise = seed * 2654435761u | 1;
        _phase = phase;
        if (wave == Waveform.Pluck)
            _string = PluckedString(frequency);
    }

    /// <summary>The next sample. <paramref name="step"/> is cycles a sample; <paramref name="bend"/> shifts a sine's phase.</summary>
    public float Next(float step, float bend)
    {
        _phase += step;
        _phase -= MathF.Floor(_phase);
        return _wave switch
        {
            Waveform.Sine => MathF.Sin(MathF.Tau * _phase + bend),
            Waveform.Triangle => 1 - 4 * Math.Abs(_phase - 0.5f),
            Waveform.Saw => 2 * _phase - 1 - Rounding(_phase, step),
            Waveform.Square => (_phase < 0.5f ? 1 : -1) + Rounding(_phase, step) - Rounding((_phase + 0.5f) % 1, step),
            Waveform.Noise => NextNoise(),
            _ => NextOfString(),
        };
    }

    // Rounds off a wave's jump over two samples; a sharp one would fold back as a harsh, tuneless whine.
    private static float Rounding(float phase, float step)
    {
        if (phase < step)
        {
            float after = phase / step;
            return after + after - after * after - 1;
        }

        if (phase > 1 - step)
        {
            float before = (phase - 1) / step;
            return before * before + before + before + 1;
        }

        return 0;
    }

    private float NextNoise()
    {
        _noise ^= _noise << 13;
        _noise ^= _noise >> 17;
        _noise ^= _noise << 5;
        return (int)_noise / (float)int.MaxValue;
    }

    private float[] PluckedString(float frequency)
    {
        // Averaging with the next sample shortens the loop by half a sample.
        float[] samples = new float[Math.Max(2, (int)MathF.Round(Sound.SampleRate / frequency + 0.5f))];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = 0.4f * NextNoise() + 0.6f * (1 - 2f * i / samples.Length);

        return samples;
    }

    private float NextOfString()
    {
        float sample = _string[_stringIndex];
        int next = (_stringIndex + 1) % _string.Length;
        _string[_stringIndex] = (sample + _string[next]) * StringDamping;
        _stringIndex = next;
        return sample;
    }
}
