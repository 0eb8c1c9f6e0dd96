using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>Everything on the canvases in its one draw order, in screen units, with z pointing into the screen.</summary>
public sealed class UiStream : QuadStream
{
    private readonly List<MeshDraw> _meshes = [];

    public ReadOnlySpan<MeshDraw> Meshes => CollectionsMarshal.AsSpan(_meshes);

    /// <summary>Adds a model over all that came before it. Meshes added one straight after another hide each other by depth.</summary>
    public void AddMesh(in MeshDraw draw)
    {
        Extend(new Paint(), isMeshes: true, _meshes.Count);
        _meshes.Add(draw);
    }

    public override void Clear()
    {
        base.Clear();
        _meshes.Clear();
    }
}
