namespace Grimlet.Engine;

/// <summary>
/// Plays a <see cref="ParticleEffect"/> at its node, in the world or on a canvas. No particle is stored: each is worked out from
/// the effect's time when it is drawn, so an unseen effect costs next to nothing and any moment can be jumped to.
/// </summary>
public sealed partial class Particles : Renderer
{
    private PoseHistory? _history;
    private double _anchor;
    private float _timeAtAnchor;
    private float _speed = 1;
    private float _stoppedAt;
    private bool _started;
    private int _plays;

    /// <summary>The recipe to play.</summary>
    [Tunable] public ParticleEffect? Effect { get; set; }

    /// <summary>The effect's "main" colour, where it is not to be the recipe's.</summary>
    [Tunable] public Color? Color { get; set; }

    /// <summary>The effect's "accent" colour, where it is not to be the recipe's.</summary>
    [Tunable] public Color? Accent { get; set; }

    /// <summary>Scales the whole effect. On a canvas, about 100 makes a world effect the size of an icon.</summary>
    [Tunable] public float Size { get; set; } = 1;

    /// <summary>Plays from the start whenever it is enabled.</summary>
    [Tunable] public bool AutoPlay { get; set; } = true;

    /// <summary>How fast its time runs; 0 freezes it.</summary>
    [Tunable]
    public float Speed
    {
        get => _speed;
        set
        {
            Anchor(Time);
            _speed = value;
        }
    }

    /// <summary>Seconds into the play. Setting it jumps there.</summary>
    public float Time
    {
        get => _timeAtAnchor + (_started ? (float)(Engine.Time.ElapsedExact - _anchor) * _speed : 0);
        set
        {
            Anchor(value);
            _history?.Clear();
        }
    }

    /// <summary>Seconds that one play lasts at speed 1.</summary>
    public float Duration => Effect?.Duration ?? 0;

    /// <summary>Whether any particle is showing or still to come.</summary>
    public bool IsPlaying => _started && Effect is { } effect
        && Time < MathF.Min(effect.IsEndless ? float.PositiveInfinity : effect.Duration, _stoppedAt + effect.LongestLife);

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, new Vector3(2 * Size * (Effect?.Reach ?? 0)));

    public override Bounds Bounds => !IsPlaying ? Bounds.Empty
        : _history is { Count: > 0 } ? base.Bounds.Including(_history.At(Time - Effect!.LongestLife).Translation)
        : base.Bounds;

    protected internal override int PaintKey => Effect?.GetHashCode() ?? 0;

    /// <summary>Plays from a time, the start unless given, together with the effects below this node.</summary>
    public void Play(float from = 0) => ForTree(Node, from, static (particles, time) => particles.Start(time));

    /// <summary>Ends the play, below this node too. Particles that are out finish their lives unless cleared.</summary>
    public void Stop(bool clear = false) => ForTree(Node, clear, static (particles, now) =>
    {
        particles._stoppedAt = MathF.Min(particles._stoppedAt, particles.Time);
        particles._started &= !now;
    });

    protected override void OnEnable()
    {
        base.OnEnable();
        if (AutoPlay)
            Start(0);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _started = false;
    }

    protected override void OnLateUpdate()
    {
        if (Effect is { Trails: true } && IsPlaying)
            (_history ??= new PoseHistory()).Record(Time, Node.ToWorld);
    }

    private static void ForTree<T>(Node node, T value, Action<Particles, T> act)
    {
        foreach (var component in node.Components)
        {
            if (component is Particles particles)
                act(particles, value);
        }

        for (int i = 0; i < node.Children.Count; i++)
            ForTree(node.Children[i], value, act);
    }

    private void Start(float time)
    {
        (_started, _stoppedAt) = (true, float.PositiveInfinity);
        _plays++;
        Time = time;
    }

    private void Anchor(float time) => (_timeAtAnchor, _anchor) = (time, Engine.Time.ElapsedExact);
}
