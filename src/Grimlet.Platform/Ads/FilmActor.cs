namespace Grimlet.Platform;

/// <summary>A cut-out in a video spot, moved by curves over the spot's seconds.</summary>
public sealed class FilmActor : Widget
{
    private Vector2? _rest;

    /// <summary>Distance to the right of its place.</summary>
    [Tunable] public Engine.Curve? X { get; set; }

    /// <summary>Distance above its place.</summary>
    [Tunable] public Engine.Curve? Y { get; set; }

    /// <summary>Degrees counter-clockwise.</summary>
    [Tunable] public Engine.Curve? Turn { get; set; }

    /// <summary>A factor on its size; 0 hides it.</summary>
    [Tunable] public Engine.Curve? Size { get; set; }

    /// <summary>Above 1 it is taller and thinner, below 1 flatter and wider.</summary>
    [Tunable] public Engine.Curve? Stretch { get; set; }

    /// <summary>How far it swings on top of the curves: sideways, upwards, and in degrees.</summary>
    [Tunable] public Vector3 Swing { get; set; }

    /// <summary>Swings in a second.</summary>
    [Tunable] public float SwingRate { get; set; } = 3;

    public void Pose(float time)
    {
        _rest ??= Rect.AnchoredPosition;
        var swing = Swing * MathF.Sin(time * SwingRate * MathF.Tau);
        float size = Size?.Evaluate(time) ?? 1;
        float stretch = Stretch?.Evaluate(time) ?? 1;
        Node.Active = size > 0;
        Rect.AnchoredPosition = _rest.Value
            + new Vector2((X?.Evaluate(time) ?? 0) + swing.X, (Y?.Evaluate(time) ?? 0) + MathF.Abs(swing.Y));
        Node.LocalAngle = (Turn?.Evaluate(time) ?? 0) + swing.Z;
        Node.LocalScale = new Vector3(size / stretch, size * stretch, 1);
    }
}
