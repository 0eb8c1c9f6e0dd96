/*
 * Splits a signal into low, middle and high parts, one sample at a time, carrying two states
 * between calls. Tune has to run before the first Apply, and may run again mid-sound because it
 * leaves the states alone.
 */
namespace Grimlet.Engine;

/// <summary>A state-variable filter, which stays stable while its frequency sweeps.</summary>
internal sealed class ToneFilter(FilterBand band, float resonance)
{
    private const float HighestShare = 0.45f;

    private readonly float _damping = 1 / resonance;
    private float _gain;
    private float _scale;
    private float _bandState;
    private float _lowState;

    public void Tune(float frequency)
    {
        // The tangent shoots up towards half the sample rate; the cap holds the gain to about 6.3.
        _gain = MathF.Tan(MathF.PI * Math.Min(frequency / Sound.SampleRate, HighestShare));
        _scale = 1 / (1 + _gain * (_gain + _damping));
    }

    public float Apply(float sample)
    {
        float middle = _scale * (_bandState + _gain * (sample - _lowState));
        float low = _lowState + _gain * middle;
        _bandState = 2 * middle - _bandState;
        _lowState = 2 * low - _lowState;
        return band switch
        {
            FilterBand.Low => low,
            FilterBand.Band => middle,
            _ => sample - _damping * middle - low,
        };
    }
}
