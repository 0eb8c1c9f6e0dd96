namespace Grimlet.Engine;

/// <summary>The curves along which a tween's progress can run.</summary>
public enum Ease
{
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutSine,
    InBack,
    OutBack,
    OutElastic,
    OutBounce,

    /// <summary>Swings past the start towards the end value and dies away, ending where it began.</summary>
    Punch,
}

/// <summary>The shapes of the <see cref="Ease"/>s.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>Maps progress from 0 to 1 onto the share of the way covered.</summary>
    public static float Apply(this Ease ease, float t)
    {
        t = Maths.Clamp01(t);
        float rest = 1f - t;
        return ease switch
        {
            Ease.InQuad => t * t,
            Ease.OutQuad => 1f - rest * rest,
            Ease.InOutQuad => t < 0.5f ? 2f * t * t : 1f - 2f * rest * rest,
            Ease.InCubic => t * t * t,
            Ease.OutCubic => 1f - rest * rest * rest,
            Ease.InOutSine => 0.5f - 0.5f * MathF.Cos(t * MathF.PI),
            Ease.InBack => Back(t),
            Ease.OutBack => 1f - Back(rest),
            Ease.OutElastic => t == 1f ? 1f : 1f - MathF.Pow(2f, -10f * t) * MathF.Cos(t * MathF.Tau / 0.3f),
            Ease.OutBounce => Bounce(t),
            Ease.Punch => MathF.Sin(t * MathF.PI * 3f) * rest * rest * 1.4f,
            _ => t,
        };
    }

    private static float Back(float t) => t * t * (t + Overshoot * (t - 1f));

    /// <summary>A fall and three ever smaller hops, each a parabola.</summary>
    private static float Bounce(float t)
    {
        float time = t * 2.75f;
        var (peakTime, peak) = time < 1f ? (0f, 0f) : time < 2f ? (1.5f, 0.75f) : time < 2.5f ? (2.25f, 0.9375f) : (2.625f, 0.984375f);
        return peak + (time - peakTime) * (time - peakTime);
    }
}
