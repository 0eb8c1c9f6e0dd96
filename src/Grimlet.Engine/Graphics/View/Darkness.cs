using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>Darkens a camera's picture outside some circles. Derive from it, put it on the camera's node and say where they are.</summary>
public abstract class Darkness : Component, ICameraEffect
{
    /// <summary>Screen units to a pixel of the mask. The circles' edges are soft, so it can be coarse.</summary>
    private const int Cell = 10;

    private readonly List<LitCircle> _circles = [];
    private Bitmap _mask = NewMask();

    /// <summary>The colour of the dark; its alpha says how much it hides.</summary>
    protected abstract Color Shade { get; }

    /// <summary>The width, in screen units, of the edge inside a circle's radius over which the light fades.</summary>
    protected abstract float Softness { get; }

    void ICameraEffect.Draw(Camera camera, QuadStream screen)
    {
        _circles.Clear();
        FindCircles(camera, _circles);
        if (_circles.Count == 0)
            return;

        if (_mask.Height != Screen.Height / Cell)
            _mask = NewMask();

        float softness = MathF.Max(Softness, Cell);
        var pixels = MemoryMarshal.Cast<byte, Color32>(_mask.Pixels.AsSpan());
        pixels.Fill(Color32.White);
        foreach (var circle in _circles)
            Cut(pixels, circle, softness);
        _mask.MarkChanged();

        var half = Screen.Size / 2;
        screen.AddQuad(new Paint(_mask), half.WithZ(), new Vector3(half.X, 0, 0), new Vector3(0, half.Y, 0), UvRect.Whole, Shade);
    }

    /// <summary>Adds this frame's circles. With none, the picture stays as it is.</summary>
    protected abstract void FindCircles(Camera camera, List<LitCircle> circles);

    private static Bitmap NewMask() => new(Screen.Width / Cell, Screen.Height / Cell);

    private void Cut(Span<Color32> pixels, LitCircle circle, float softness)
    {
        var center = new Vector2(circle.Center.X, Screen.Height - circle.Center.Y) / Cell - new Vector2(0.5f);
        float radius = circle.Radius / Cell;
        var size = new Vector2(_mask.Width, _mask.Height);
        var min = Vector2.Clamp(center - new Vector2(radius), Vector2.Zero, size);
        var max = Vector2.Clamp(center + new Vector2(radius + 1), Vector2.Zero, size);
        for (int y = (int)min.Y; y < (int)max.Y; y++)
        {
            for (int x = (int)min.X; x < (int)max.X; x++)
            {
                float inside = (radius - Vector2.Distance(new Vector2(x, y), center)) * Cell / softness;
                ref var pixel = ref pixels[y * _mask.Width + x];
                byte dark = (byte)(pixel.A * (1 - Maths.SmoothStep(Maths.Clamp01(inside))));
                pixel = new Color32(dark, dark, dark, dark);
            }
        }
    }
}

/// <summary>A circle in screen units that a <see cref="Darkness"/> leaves lit.</summary>
public readonly record struct LitCircle(Vector2 Center, float Radius);
