using Mesh = Grimlet.Engine.Mesh;

namespace Grimlet.Desktop;

/// <summary>
/// A driver may compile a shader anew for each blend and each kind of bitmap, at the first draw that needs it, and a panel that opened
/// then would hang for that long. So each of the first frames, behind the logo, tries one of them on something that covers no pixel.
/// </summary>
internal sealed class Rehearsal
{
    private readonly Queue<Action> _due = [];

    public Rehearsal(MeshPainter meshes, QuadPainter quads)
    {
        // Drivers tell apart whether a side is a power of two.
        Bitmap?[] bitmaps = [null, new(2, 2), new(2, 3), new(3, 2), new(3, 3), Bitmap.Mask(2, 2)];
        foreach (var blend in Enum.GetValues<Blend>())
        {
            foreach (var bitmap in bitmaps)
            {
                _due.Enqueue(() => Try(quads, new Paint(bitmap, blend), depthTest: false));
                _due.Enqueue(() => Try(quads, new Paint(bitmap, blend, Grey: true), depthTest: false));
                _due.Enqueue(() => Try(quads, new Paint(bitmap, blend), depthTest: true));
            }
        }

        var speck = new Mesh(new MeshVertex[3]);
        foreach (var bones in (Matrix4x4[][])[[], [Matrix4x4.Identity]])
        {
            var plain = new MeshDraw(speck, Matrix4x4.Identity) { Bones = bones };
            _due.Enqueue(() => Try(meshes, plain));
            _due.Enqueue(() => Try(meshes, plain with { Tint = Color.White.WithAlpha(0.5f) }));
            _due.Enqueue(() => Try(meshes, plain with { Outline = Color.White }));
            _due.Enqueue(() => Try(meshes, plain with { ShowThrough = Color.White }));
        }
    }

    public void TryNext()
    {
        if (_due.TryDequeue(out var trial))
            trial();
    }

    private static void Try(QuadPainter quads, Paint paint, bool depthTest)
    {
        var speck = new QuadStream();
        speck.AddQuad(paint, default, default, default, default);
        quads.Draw(speck, Matrix4x4.Identity, depthTest);
    }

    private static void Try(MeshPainter meshes, MeshDraw speck)
    {
        meshes.Begin(Matrix4x4.Identity, Light.Studio, Vector3.Zero, Vector3.UnitZ);
        meshes.Draw([speck], scenery: false);
    }
}
