namespace Grimlet.Engine;

/// <summary>
/// Darkens what is behind a popup. It fades in, but is there at once where it takes over from another, so that no light breaks in between
/// two popups.
/// </summary>
public sealed class Backdrop : Widget
{
    private const float FadeSeconds = 0.1f;

    /// <summary>How soon after one popup the next still follows it.</summary>
    private const double FollowSeconds = 0.1;

    private static readonly PerGame<Scenery> s_scenery = new(static () => new Scenery());

    private float _shade;

    /// <summary>How much of its darkness is there, from 0 to 1.</summary>
    public float Shade
    {
        get => _shade;
        private set => Rect.Entrance = (1, _shade = Maths.Clamp01(value));
    }

    protected override void OnEnable()
    {
        s_scenery.Value.Shown.Add(this);
        Shade = Time.UnscaledElapsed - s_scenery.Value.LastGone < FollowSeconds ? 1 : 0;
    }

    protected override void OnLateUpdate()
    {
        if (Shade < 1)
            Shade += Time.UnscaledDelta / FadeSeconds;
    }

    protected override void OnDisable()
    {
        s_scenery.Value.Shown.Remove(this);
        if (Shade == 0)
            return;

        // The next popup may have opened before this one went.
        s_scenery.Value.LastGone = Time.UnscaledElapsed;
        s_scenery.Value.Shown.ForEach(static next => next.Shade = 1);
    }

    private sealed class Scenery
    {
        public double LastGone = double.NegativeInfinity;
        public readonly List<Backdrop> Shown = [];
    }
}
