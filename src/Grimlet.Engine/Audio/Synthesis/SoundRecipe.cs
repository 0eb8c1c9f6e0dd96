namespace Grimlet.Engine;

/// <summary>A score and the instrument that plays it. Pan runs from -1 (left) to 1; wet is the share sent to echo and reverb.</summary>
internal sealed record SoundTrack(IReadOnlyList<Tone> Instrument, Score Score, float StepSeconds, float Gain, float Pan, float Wet)
{
    public float End => Score.Notes.Max(note => note.Step * StepSeconds + Instrument.Max(tone => tone.End(note.Steps * StepSeconds)));
}

/// <summary>Everything needed to render a sound: layers that sound once, tracks that play notes, and the room they play in.</summary>
internal sealed record SoundRecipe
{
    private const int AudibleEchoes = 4;

    public IReadOnlyList<Tone> Layers { get; init; } = [];

    public IReadOnlyList<SoundTrack> Tracks { get; init; } = [];

    /// <summary>The strongest sample of the result, from 0 to 1.</summary>
    public float Level { get; init; } = 0.5f;

    /// <summary>The length in seconds of a sound that loops: tracks repeat to fill it, and what rings past its end opens it.</summary>
    public float Loop { get; init; }

    /// <summary>How much of a hall is heard.</summary>
    public float Reverb { get; init; }

    /// <summary>Seconds between echoes, and the strength of each against the one before.</summary>
    public Vector2 Echo { get; init; }

    /// <summary>Each playing is up to this share higher or lower, so that repeats do not sound like a machine.</summary>
    public float Vary { get; init; }

    public float Seconds
    {
        get
        {
            if (Loop > 0)
                return Loop;

            float dry = Layers.Select(tone => tone.End(0)).Concat(Tracks.Select(track => track.End)).Max();
            return dry + Math.Max(Reverb > 0 ? Room.TailSeconds : 0, Echo.X * AudibleEchoes);
        }
    }
}
