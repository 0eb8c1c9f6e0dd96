namespace Grimlet.Engine;

/// <summary>A tween authored in a template: a bob, a spin, a pulse, a pop-in. Values are relative to the node's own pose.</summary>
public sealed class Tweener : Component
{
    private Tween? _tween;
    private Vector3 _appliedOffset;
    private Vector3 _restScale;
    private Quaternion _restRotation;

    /// <summary>Raised when a tween that plays once has reached its end.</summary>
    public event Action? Completed;

    public enum Channel
    {
        /// <summary>An offset from the node's position.</summary>
        Position,

        /// <summary>Degrees on top of the node's rotation.</summary>
        Rotation,

        /// <summary>A factor on the node's scale.</summary>
        Scale,
    }

    /// <summary>What is changed.</summary>
    [Tunable] public Channel Animates { get; set; }

    [Tunable] public Vector3 From { get; set; }

    [Tunable] public Vector3 To { get; set; }

    [Tunable] public float Seconds { get; set; } = 1f;

    [Tunable] public float Delay { get; set; }

    [Tunable] public Ease Ease { get; set; } = Ease.Linear;

    [Tunable] public TweenLoop Loop { get; set; }

    /// <summary>Whether it plays from the start each time it is enabled.</summary>
    [Tunable] public bool PlayOnEnable { get; set; } = true;

    public bool IsPlaying => _tween is { IsDone: false };

    public void Play()
    {
        Stop();
        _restScale = Node.LocalScale;
        _restRotation = Node.LocalRotation;
        Apply(From);
        _tween = Tween.Value(Node, From, To, Seconds, Apply).Delayed(Delay).Eased(Ease).Looped(Loop).Then(() => Completed?.Invoke());
    }

    /// <summary>Stops and puts the node back as it was.</summary>
    public void Stop()
    {
        if (_tween is null)
            return;
        _tween.Stop();
        _tween = null;
        Apply(Animates == Channel.Scale ? Vector3.One : Vector3.Zero);
    }

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable() => Stop();

    private void Apply(Vector3 value)
    {
        switch (Animates)
        {
            case Channel.Position:
                Node.LocalPosition += value - _appliedOffset;
                _appliedOffset = value;
                break;
            case Channel.Rotation:
                Node.LocalRotation = _restRotation * Maths.Euler(value);
                break;
            case Channel.Scale:
                Node.LocalScale = _restScale * value;
                break;
        }
    }
}
