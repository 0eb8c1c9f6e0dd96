using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>Draws the batches of quad streams through one reused vertex buffer.</summary>
internal sealed unsafe class QuadPainter : IDisposable
{
    /// <summary>As many quads as 16-bit indexes reach.</summary>
    private const int Capacity = 16384;

    private readonly GpuCache<Bitmap, GpuTexture> _textures = new(bitmap => new GpuTexture(bitmap));
    private readonly ShaderProgram[] _programs =
    [
        new("quad"), new("quad", "TEXTURED"), new("quad", "MASKED"),
        new("quad", "GREY"), new("quad", "TEXTURED", "GREY"), new("quad", "MASKED", "GREY"),
    ];
    private readonly uint _array;
    private readonly uint _vertexBuffer;
    private readonly uint _indexBuffer;

    private QuadStream _stream = new();
    private Uniforms _uniforms;
    private int _loadedFirst;
    private int _loadedEnd;

    public QuadPainter()
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        ushort[] indexes = new ushort[Capacity * 6];
        for (int i = 0; i < indexes.Length; i++)
            indexes[i] = (ushort)(i / 6 * 4 + corners[i % 6]);

        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        _vertexBuffer = Rlgl.LoadVertexBuffer(null, Capacity * 4 * sizeof(QuadVertex), true);
        Gl.Attribute(0, 3, Gl.Float, false, sizeof(QuadVertex), 0);
        Gl.Attribute(1, 2, Gl.Float, false, sizeof(QuadVertex), 12);
        Gl.Attribute(2, 4, Gl.UnsignedByte, true, sizeof(QuadVertex), 20);
        fixed (ushort* first = indexes)
            _indexBuffer = Rlgl.LoadVertexBufferElement(first, indexes.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>
    /// Brings the pictures that a stream will show up to date. Do it before anything is drawn: for a change in mid-frame a software
    /// driver first finishes all that it has been handed, even what the stream is going to cover.
    /// </summary>
    public void Refresh(QuadStream stream)
    {
        foreach (ref readonly var batch in stream.Batches)
        {
            if (batch.Paint.Bitmap is { HasChanged: true } bitmap)
                _textures.Get(bitmap).Refresh();
        }
    }

    /// <summary>Draws a whole stream. For the depth test its quads count as moved by <paramref name="lift"/>.</summary>
    public void Draw(QuadStream stream, in Matrix4x4 toClip, bool depthTest, Vector3 lift = default)
    {
        Begin(stream, toClip, lift);
        Gl.SetDepth(depthTest, write: false);
        foreach (ref readonly var batch in stream.Batches)
            Draw(batch);
    }

    /// <summary>Sets the stream whose batches follow one by one.</summary>
    public void Begin(QuadStream stream, in Matrix4x4 toClip, Vector3 lift = default)
    {
        _stream = stream;
        _uniforms = new Uniforms(toClip, new Vector4(lift, 0));
        _loadedFirst = _loadedEnd = 0;
    }

    public void Draw(in DrawBatch batch)
    {
        var paint = batch.Paint;
        Gl.SetBlend(paint.Blend);
        var program = _programs[(paint.Bitmap is null ? 0 : paint.Bitmap.IsMask ? 2 : 1) + (paint.Grey ? 3 : 0)];
        program.Use();
        ShaderProgram.SetBlock(program.Data, _uniforms);
        if (paint.Bitmap is not null)
            _textures.Get(paint.Bitmap).Bind();
        Rlgl.EnableVertexArray(_array);

        int end = batch.First + batch.Count;
        for (int first = batch.First; first < end; first = _loadedEnd)
        {
            if (first >= _loadedEnd)
                Load(first);
            Rlgl.DrawVertexArrayElements((first - _loadedFirst) * 6, (Math.Min(end, _loadedEnd) - first) * 6, null);
        }
    }

    public void EndFrame() => _textures.EndFrame();

    public void Dispose()
    {
        _textures.Dispose();
        foreach (var program in _programs)
            program.Dispose();
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertexBuffer);
        Rlgl.UnloadVertexBuffer(_indexBuffer);
    }

    private void Load(int firstQuad)
    {
        _loadedFirst = firstQuad;
        _loadedEnd = Math.Min(_stream.QuadCount, firstQuad + Capacity);
        fixed (QuadVertex* first = _stream.Vertices[(firstQuad * 4)..])
            Rlgl.UpdateVertexBuffer(_vertexBuffer, first, (_loadedEnd - firstQuad) * 4 * sizeof(QuadVertex), 0);
    }

    /// <summary>The <c>data</c> array of quad.vert.</summary>
    private readonly record struct Uniforms(Matrix4x4 ToClip, Vector4 Lift);
}
