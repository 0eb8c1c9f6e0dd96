using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>A corner of a quad. The colour multiplies the bitmap's.</summary>
public readonly record struct QuadVertex(Vector3 Position, Vector2 Uv, Color32 Color)
{
    public QuadVertex(Vector2 position, Vector2 uv, Color32 color)
        : this(new Vector3(position, 0), uv, color)
    {
    }
}

/// <summary>What a quad shows: a bitmap or, without one, plain colour. <c>Grey</c> drains the colour, as on a disabled button.</summary>
public readonly record struct Paint(Bitmap? Bitmap = null, Blend Blend = Blend.Normal, bool Grey = false);

/// <summary>Consecutive quads of one paint and clip or, with <c>IsMeshes</c>, consecutive meshes of the stream.</summary>
public record struct DrawBatch(Paint Paint, ScreenRect Clip, bool IsMeshes, int First, int Count);

/// <summary>Two-sided quads drawn in the order they were added. Neighbours of one paint share a draw call.</summary>
public class QuadStream
{
    private readonly List<QuadVertex> _vertices = [];
    private readonly List<DrawBatch> _batches = [];

    /// <summary>Four for each quad.</summary>
    public ReadOnlySpan<QuadVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(_batches);

    public int QuadCount => _vertices.Count / 4;

    /// <summary>What is added from now on is cut to this rectangle.</summary>
    public ScreenRect Clip { get; set; } = ScreenRect.Whole;

    /// <summary>Adds a quad from its corners in order around it, either way round.</summary>
    public void AddQuad(in Paint paint, in QuadVertex a, in QuadVertex b, in QuadVertex c, in QuadVertex d)
    {
        Extend(paint, isMeshes: false, QuadCount);
        _vertices.Add(a);
        _vertices.Add(b);
        _vertices.Add(c);
        _vertices.Add(d);
    }

    /// <summary>Adds a quad of one colour that reaches <paramref name="right"/> and <paramref name="up"/> from its centre.</summary>
    public void AddQuad(in Paint paint, Vector3 center, Vector3 right, Vector3 up, UvRect uv, Color32 color) => AddQuad(
        paint,
        new QuadVertex(center - right - up, new Vector2(uv.Left, uv.Bottom), color),
        new QuadVertex(center + right - up, new Vector2(uv.Right, uv.Bottom), color),
        new QuadVertex(center + right + up, new Vector2(uv.Right, uv.Top), color),
        new QuadVertex(center - right + up, new Vector2(uv.Left, uv.Top), color));

    public void AddTriangle(in Paint paint, in QuadVertex a, in QuadVertex b, in QuadVertex c) => AddQuad(paint, a, b, c, c);

    public virtual void Clear()
    {
        _vertices.Clear();
        _batches.Clear();
        Clip = ScreenRect.Whole;
    }

    /// <summary>Counts one more item into the last batch where it fits, else into a new one.</summary>
    protected void Extend(in Paint paint, bool isMeshes, int index)
    {
        if (_batches.Count > 0)
        {
            ref var last = ref CollectionsMarshal.AsSpan(_batches)[^1];
            if (last.IsMeshes == isMeshes && last.Paint == paint && last.Clip == Clip)
            {
                last.Count++;
                return;
            }
        }

        _batches.Add(new DrawBatch(paint, Clip, isMeshes, index, 1));
    }
}
