/*
 * Mixes a recipe's layers and notes into one stereo buffer, beside a mono feed for the room, and
 * then finishes that buffer in place. Render first places the dry sound, then adds the room,
 * removes rumble and normalises; each stage needs the finished result of the one before. In a
 * loop, sound that runs past the end wraps to the start.
 */
namespace Grimlet.Engine;

/// <summary>Renders a recipe to stereo samples. The same recipe always gives the same samples.</summary>
internal sealed class Synthesiser
{
    private const float FadeSeconds = 0.01f;
    private const float RumbleShare = 0.003f;

    private readonly SoundRecipe _recipe;
    private readonly Vector2[] _mix;
    private readonly float[] _roomFeed;

    private Synthesiser(SoundRecipe recipe)
    {
        _recipe = recipe;
        _mix = new Vector2[Sound.FramesIn(recipe.Seconds)];
        _roomFeed = new float[_mix.Length];
    }

    private bool Loops => _recipe.Loop > 0;

    /// <summary>A loop's effects first run over its end, so that their state at its start is what the end leaves behind.</summary>
    private int RunUp => Loops ? Math.Min(_mix.Length, Sound.FramesIn(3)) : 0;

    /// <summary>One vector a frame: x for the left ear, y for the right.</summary>
    public static Vector2[] Render(SoundRecipe recipe) => new Synthesiser(recipe).Render();

    private Vector2[] Render()
    {
        if (_recipe.Layers.Count > 0)
            Place(ToneRenderer.Render(_recipe.Layers, pitch: 1, noteSeconds: 0), start: 0, Vector2.One, wet: 1);

        foreach (var track in _recipe.Tracks)
            Sequence(track);

        if (_recipe.Reverb > 0 || _recipe.Echo.Y > 0)
            AddRoom();

        RemoveRumble();
        Normalise();
        return _mix;
    }

    private void Sequence(SoundTrack track)
    {
        // Notes of equal pitch and length share one rendering. Strength is left out of the key
        // because it is applied as a gain when the samples are placed.
        var rendered = new Dictionary<(int Semitones, int Steps), float[]>();
        // A pan of 0.5 gives 0.5 on the left and 1 on the right; the centre leaves both at 1.
        var ears = new Vector2(Math.Min(1, 1 - track.Pan), Math.Min(1, 1 + track.Pan));
        // RecipeReader accepts only a ratio very near a whole number, so rounding just drops the
        // float error.
        int rounds = Loops ? (int)MathF.Round(_recipe.Loop / (track.Score.Steps * track.StepSeconds)) : 1;
        for (int round = 0; round < rounds; round++)
        {
            foreach (var note in track.Score.Notes)
            {
                if (!rendered.TryGetValue((note.Semitones, note.Steps), out float[]? samples))
                {
                    samples = ToneRenderer.Render(track.Instrument, MathF.Pow(2, note.Semitones / 12f), note.Steps * track.StepSeconds);
                    rendered.Add((note.Semitones, note.Steps), samples);
                }

                float gain = track.Gain * note.Strength;
                Place(samples, Sound.FramesIn((round * track.Score.Steps + note.Step) * track.StepSeconds), ears * gain, track.Wet * gain);
            }
        }
    }

    private void Place(float[] samples, int start, Vector2 ears, float wet)
    {
        // Without a loop, samples that would run past the buffer are cut off.
        int count = Loops ? samples.Length : Math.Min(samples.Length, _mix.Length - start);
        for (int i = 0, frame = start; i < count; i++, frame++)
        {
            // The frame advances by one, so a single subtraction is enough, and a sound longer
            // than the loop wraps again.
            if (frame >= _mix.Length)
                frame -= _mix.Length;

            _mix[frame] += ears * samples[i];
            _roomFeed[frame] += wet * samples[i];
        }
    }

    private void AddRoom()
    {
        var left = new Room(_recipe, ear: 0);
        var right = new Room(_recipe, ear: 1);
        // Negative frames replay the end of the loop only to fill the delays; their output is
        // dropped.
        for (int i = -RunUp; i < _mix.Length; i++)
        {
            float feed = _roomFeed[i < 0 ? i + _mix.Length : i];
            var reflected = new Vector2(left.Reflect(feed), right.Reflect(feed));
            if (i >= 0)
                _mix[i] += reflected;
        }
    }

    // What lies below hearing only uses up headroom and clicks when the sound stops.
    private void RemoveRumble()
    {
        var rumble = Vector2.Zero;
        for (int i = -RunUp; i < _mix.Length; i++)
        {
            // The average moves 0.3% of the way to each frame, so it follows only slow drift, and
            // subtracting it leaves the rest.
            rumble += (_mix[i < 0 ? i + _mix.Length : i] - rumble) * RumbleShare;
            if (i >= 0)
                _mix[i] -= rumble;
        }
    }

    private void Normalise()
    {
        float peak = _mix.Max(Sound.Peak);
        // A silent mix has a peak of 0 and would otherwise divide by it.
        float scale = peak > 0 ? _recipe.Level / peak : 0;
        // For a loop, a divisor of 1 keeps the factor at 1 or more, so Min turns the fade off and
        // the seam stays level.
        float fadeFrames = Loops ? 1 : Sound.FramesIn(FadeSeconds);
        for (int i = 0; i < _mix.Length; i++)
            _mix[i] *= scale * Math.Min(1, (_mix.Length - i) / fadeFrames);
    }
}
