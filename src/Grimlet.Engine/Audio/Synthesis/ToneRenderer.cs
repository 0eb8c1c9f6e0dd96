/*
 * Adds each sounding of each tone into one shared mono buffer. Render works out a sounding's
 * start, pitch and seed, and Add runs it through oscillators, filter, distortion and envelope in
 * that order. Oscillators and filter are made afresh for each sounding, so no state carries over
 * between repeats.
 */
namespace Grimlet.Engine;

/// <summary>Turns tones into mono samples.</summary>
internal static class ToneRenderer
{
    /// <summary>Sweeps and wobbles move once in this many samples, which the ear cannot tell from every sample.</summary>
    private const int ControlBlock = 16;

    /// <summary>Plays the layers together at a multiple of their pitch, holding those that sustain.</summary>
    public static float[] Render(IReadOnlyList<Tone> layers, float pitch, float noteSeconds)
    {
        // Sized for the layer that ends last. Max throws on an empty list, so callers make sure
        // that there is a layer.
        float[] samples = new float[Sound.FramesIn(layers.Max(tone => tone.End(noteSeconds))) + 1];
        uint seed = 0;
        foreach (var tone in layers)
        {
            for (int repeat = 0; repeat < tone.Repeat; repeat++)
            {
                int start = Sound.FramesIn(tone.At + repeat * tone.Every);
                // With a climb of 1.5 the third sounding has 1.5 * 1.5 = 2.25 times the pitch.
                // Seeds count up from 1, so soundings differ in their noise while a new rendering
                // repeats it exactly.
                Add(samples.AsSpan(start), tone, pitch * MathF.Pow(tone.Climb, repeat), tone.DecayStart(noteSeconds), ++seed);
            }
        }

        return samples;
    }

    private static void Add(Span<float> samples, Tone tone, float pitch, float decayStart, uint seed)
    {
        float seconds = decayStart + tone.Decay;
        float glide = tone.Glide > 0 ? tone.Glide : seconds;
        float firstPitch = tone.Freq.From * pitch;
        var main = new Oscillator(tone.Wave, firstPitch, seed);
        var above = new Oscillator(tone.Wave, firstPitch, seed, phase: 0.31f);
        var below = new Oscillator(tone.Wave, firstPitch, seed, phase: 0.83f);
        var modulator = new Oscillator(Waveform.Sine, firstPitch, seed);
        var filter = new ToneFilter(tone.Filter, tone.Resonance);
        float step = 0;

        int count = Math.Min(samples.Length, Sound.FramesIn(seconds));
        for (int i = 0; i < count; i++)
        {
            float time = (float)i / Sound.SampleRate;
            // The first sample is also a control step, so the step and the filter are set before
            // their first use.
            if (i % ControlBlock == 0)
            {
                float wobble = 1 + tone.Vibrato.X * MathF.Sin(MathF.Tau * tone.Vibrato.Y * time);
                step = tone.Freq.At(time / glide) * pitch * wobble / Sound.SampleRate;
                filter.Tune(tone.Cutoff?.At(time / glide) ?? 0);
            }

            float strength = Envelope(tone, time, decayStart);
            // Modulation follows the envelope, so the tone grows purer as it dies away.
            float bend = tone.Fm.Y == 0 ? 0 : modulator.Next(step * tone.Fm.X, 0) * tone.Fm.Y * strength;
            float sample = main.Next(step, bend);
            // The copies start at other phases, so the three do not begin in step.
            if (tone.Detune > 0)
                sample = (sample + above.Next(step * (1 + tone.Detune), bend) + below.Next(step * (1 - tone.Detune), bend)) / 2;

            if (tone.Cutoff.HasValue)
                sample = filter.Apply(sample);

            // Tanh keeps the sample between -1 and 1 however strong the drive.
            if (tone.Drive > 0)
                sample = MathF.Tanh(sample * (1 + tone.Drive));

            samples[i] += sample * strength * tone.Gain;
        }
    }

    private static float Envelope(Tone tone, float time, float decayStart)
    {
        // An attack of 0 skips the division and starts at full strength.
        float strength = time < tone.Attack ? time / tone.Attack : 1;
        // Halfway through the decay, a curve of 3 leaves 0.5 cubed, or 0.125.
        if (time > decayStart)
            strength = MathF.Pow(Math.Max(0, 1 - (time - decayStart) / tone.Decay), tone.Curve);

        // Tremolo only lowers the strength: a depth of 0.5 swings it between 1 and 0.5.
        return tone.Tremolo.X == 0 ? strength : strength * (1 - tone.Tremolo.X * (1 - MathF.Cos(MathF.Tau * tone.Tremolo.Y * time)) / 2);
    }
}
