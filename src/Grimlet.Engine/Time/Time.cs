namespace Grimlet.Engine;

/// <summary>Engine time, which moves only with frames. For the date and time of day see <see cref="Clock"/>.</summary>
public static class Time
{
    public const float FixedDelta = 0.02f;

    /// <summary>However late a frame is, it reports no more than this.</summary>
    public const float MaxDelta = 0.1f;

    /// <summary>How much longer than planned a frame may take and still count as on time.</summary>
    private const float Lateness = 1.15f;

    private static readonly PerGame<State> s_shared = new(() => new State());

    /// <summary>The length of this frame, or <see cref="FixedDelta"/> inside a fixed step.</summary>
    public static float Delta => s_shared.Value.InFixedStep ? FixedDelta : s_shared.Value.Delta;

    /// <summary>The length of this frame, whatever the <see cref="Scale"/>.</summary>
    public static float UnscaledDelta => s_shared.Value.UnscaledDelta;

    /// <summary>Seconds since the world began.</summary>
    public static float Elapsed => (float)s_shared.Value.Elapsed;

    /// <summary><see cref="Elapsed"/> for differences that must stay exact after hours of play.</summary>
    public static double ElapsedExact => s_shared.Value.Elapsed;

    /// <summary>Seconds that the player has seen pass, whatever the <see cref="Scale"/>.</summary>
    public static double UnscaledElapsed => s_shared.Value.UnscaledElapsed;

    /// <summary>The number of the running frame, from 1.</summary>
    public static int Frame => s_shared.Value.Frame;

    /// <summary>How far this frame lies between the last fixed step and the next, from 0 to 1.</summary>
    public static float FixedFraction => Maths.Clamp01((float)(s_shared.Value.Unstepped / FixedDelta));

    /// <summary>Frames a second that the host aims for.</summary>
    public static int TargetRate
    {
        get => s_shared.Value.TargetRate;
        set => s_shared.Value.TargetRate = Math.Max(1, value);
    }

    /// <summary>The speed of all engine time, physics included.</summary>
    public static float Scale
    {
        get => s_shared.Value.Scale;
        set => s_shared.Value.Scale = Math.Max(0f, value);
    }

    internal static void BeginFrame(float realSeconds)
    {
        var state = s_shared.Value;
        float planned = 1f / state.TargetRate;
        state.UnscaledDelta = realSeconds > planned * Lateness ? Math.Min(realSeconds, MaxDelta) : planned;
        state.Delta = state.UnscaledDelta * state.Scale;
        state.Elapsed += state.Delta;
        state.UnscaledElapsed += state.UnscaledDelta;
        state.Unstepped += state.Delta;
        state.Frame++;
    }

    /// <summary>Enters the next fixed step if one is due; otherwise leaves fixed time.</summary>
    internal static bool BeginFixedStep()
    {
        var state = s_shared.Value;
        state.InFixedStep = state.Unstepped >= FixedDelta;
        if (state.InFixedStep)
            state.Unstepped -= FixedDelta;
        return state.InFixedStep;
    }

    private sealed class State
    {
        public int TargetRate = 60;
        public float Scale = 1f;
        public float Delta;
        public float UnscaledDelta;
        public double Elapsed;
        public double UnscaledElapsed;
        public double Unstepped;
        public int Frame;
        public bool InFixedStep;
    }
}
