using System.Runtime.InteropServices;

namespace Grimlet.Desktop;

/// <summary>
/// A driver that draws on the processor prepares triangles on our thread and fills pixels on its own, but begins to fill only when it is
/// handed its work. Handing it over in portions lets both go on side by side.
/// </summary>
internal sealed unsafe class SoftwareDriver
{
    private const int TrianglesAPortion = 10_000;

    /// <summary>The driver keeps megabytes for each portion that it has ever had waiting at once.</summary>
    private const int MostPortions = 5;

    private readonly delegate* unmanaged<void> _flush;
    private int _triangles;
    private int _portions;

    public SoftwareDriver()
    {
        if (GraphicsCard.IsPresent)
            return;

        NativeHeap.KeepFreed();
        if (NativeLibrary.TryLoad("libGL.so.1", out nint library))
            _flush = (delegate* unmanaged<void>)NativeLibrary.GetExport(library, "glFlush");
    }

    /// <summary>Notes triangles that have just been drawn. With a graphics card it does nothing.</summary>
    public void Count(int triangles)
    {
        _triangles += triangles;
        if (_triangles < TrianglesAPortion || _portions == MostPortions)
            return;

        (_triangles, _portions) = (0, _portions + 1);
        if (_flush is not null)
            _flush();
    }

    public void EndFrame() => (_triangles, _portions) = (0, 0);
}
