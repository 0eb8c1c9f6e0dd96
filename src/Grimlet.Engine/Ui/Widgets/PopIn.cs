namespace Grimlet.Engine;

/// <summary>
/// Lets a widget spring into view whenever it is shown. Only the picture moves: code finds the node at its final place at once.
/// </summary>
public sealed class PopIn : Widget
{
    /// <summary>The share of the time after which it is opaque.</summary>
    private const float FadeShare = 0.5f;

    private float _age;

    /// <summary>The scale that it starts at; 1 makes it a plain fade.</summary>
    [Tunable]
    public float From { get; set; } = 0.8f;

    /// <summary>How long it takes.</summary>
    [Tunable]
    public float Seconds { get; set; } = 0.24f;

    /// <summary>How long it stays unseen first.</summary>
    [Tunable]
    public float Delay { get; set; }

    /// <summary>Plays it again.</summary>
    public void Restart() => Show(0);

    protected override void OnEnable() => Restart();

    protected override void OnDisable() => Rect.Entrance = (1, 1);

    protected override void OnLateUpdate()
    {
        if (_age < Delay + Seconds)
            Show(_age + Time.UnscaledDelta);
    }

    private void Show(float age)
    {
        _age = age;
        float progress = Maths.InverseLerp(Delay, Delay + Seconds, age);
        Rect.Entrance = progress < 1 ? (float.Lerp(From, 1, Ease.OutBack.Apply(progress)), Maths.Clamp01(progress / FadeShare)) : (1, 1);
    }
}
