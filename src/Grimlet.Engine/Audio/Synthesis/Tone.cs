namespace Grimlet.Engine;

/// <summary>What a <see cref="Tone"/> is made of before it is filtered.</summary>
internal enum Waveform { Sine, Triangle, Square, Saw, Noise, Pluck }

/// <summary>Which part of the spectrum a tone's filter lets through.</summary>
internal enum FilterBand { Low, High, Band }

/// <summary>A frequency that slides from one value to another, quickly at first.</summary>
internal readonly record struct Sweep(float From, float To) : IContentValue<Sweep>
{
    /// <summary>Reads [from, to], or one number that holds.</summary>
    public static Sweep Read(ContentNode node, ContentLibrary content) =>
        node.AsVector2() is { X: > 0, Y: > 0 } ends ? new Sweep(ends.X, ends.Y) : throw node.Error("a frequency must be above 0");

    public float At(float progress)
    {
        float left = 1 - Math.Min(progress, 1);
        return From * MathF.Pow(To / From, 1 - left * left);
    }
}

/// <summary>One layer of a sound: an oscillator with its envelope and filter. Times are seconds, frequencies hertz.</summary>
internal sealed record Tone
{
    public Waveform Wave { get; init; }

    /// <summary>The pitch; for an instrument, the pitch when it plays A4.</summary>
    public Sweep Freq { get; init; } = new(440, 440);

    /// <summary>How long the sweeps take; 0 for the tone's whole length.</summary>
    public float Glide { get; init; }

    /// <summary>When the tone begins.</summary>
    public float At { get; init; }

    /// <summary>Time to rise to full strength.</summary>
    public float Attack { get; init; } = 0.002f;

    /// <summary>Time at full strength.</summary>
    public float Hold { get; init; }

    /// <summary>Whether the tone also stays at full strength for as long as a track holds its note.</summary>
    public bool Sustain { get; init; }

    /// <summary>Time to die away.</summary>
    public float Decay { get; init; } = 0.2f;

    /// <summary>The shape of the decay: 1 is a straight line, more is snappier.</summary>
    public float Curve { get; init; } = 3;

    public float Gain { get; init; } = 1;

    public FilterBand Filter { get; init; }

    /// <summary>The filter's frequency; no filter without it.</summary>
    public Sweep? Cutoff { get; init; }

    /// <summary>How much the filter rings.</summary>
    public float Resonance { get; init; } = 0.7f;

    /// <summary>Pitch wobble: depth as a share of the pitch, and rate.</summary>
    public Vector2 Vibrato { get; init; }

    /// <summary>Loudness wobble: depth from 0 to 1, and rate.</summary>
    public Vector2 Tremolo { get; init; }

    /// <summary>Frequency modulation, for bells and metal: ratio to the pitch, and strength.</summary>
    public Vector2 Fm { get; init; }

    /// <summary>Thickens the tone with two copies this share of the pitch above and below.</summary>
    public float Detune { get; init; }

    /// <summary>Distortion; 0 is clean.</summary>
    public float Drive { get; init; }

    /// <summary>How many times the tone sounds.</summary>
    public int Repeat { get; init; } = 1;

    /// <summary>Time between repeats.</summary>
    public float Every { get; init; } = 0.1f;

    /// <summary>Each repeat's pitch as a multiple of the one before.</summary>
    public float Climb { get; init; } = 1;

    /// <summary>Time from the start of one sounding to the start of its decay.</summary>
    public float DecayStart(float noteSeconds) => Math.Max(Attack + Hold, Sustain ? noteSeconds : 0);

    /// <summary>When the last repeat has died away.</summary>
    public float End(float noteSeconds) => At + (Repeat - 1) * Every + DecayStart(noteSeconds) + Decay;

    /// <summary>The same tone, higher or lower and longer or shorter.</summary>
    public Tone Scaled(float pitch, float stretch) => this with
    {
        Freq = new Sweep(Freq.From * pitch, Freq.To * pitch),
        Cutoff = Cutoff is { } cutoff ? new Sweep(cutoff.From * pitch, cutoff.To * pitch) : null,
        Glide = Glide * stretch,
        At = At * stretch,
        Attack = Attack * stretch,
        Hold = Hold * stretch,
        Decay = Decay * stretch,
        Every = Every * stretch,
    };
}
