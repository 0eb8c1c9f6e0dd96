using System.Runtime.InteropServices;

namespace Grimlet.Desktop;

/// <summary>The C library's heap, in which a software driver keeps its textures and meshes.</summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostBytesKept = 32 << 20;

    private static readonly nint s_library = NativeLibrary.TryLoad("libc.so.6", out nint library) ? library : 0;

    private static readonly delegate* unmanaged<nuint, int> s_trim = (delegate* unmanaged<nuint, int>)Find("malloc_trim");

    private static readonly delegate* unmanaged<int, int, int> s_setOption = (delegate* unmanaged<int, int, int>)Find("mallopt");

    /// <summary>
    /// Keeps what a frame frees for the next one. A software driver takes and frees megabytes in each, and to get the pages from the
    /// system anew took longer than to draw.
    /// </summary>
    public static void KeepFreed()
    {
        if (s_setOption is null)
            return;
        s_setOption(TrimThreshold, MostBytesKept);
        s_setOption(MapThreshold, MostBytesKept);
    }

    /// <summary>Gives freed pages back to the system, which the GNU library does not do by itself.</summary>
    public static void Trim()
    {
        if (s_trim is not null)
            s_trim(0);
    }

    private static nint Find(string function) =>
        s_library != 0 && NativeLibrary.TryGetExport(s_library, function, out nint address) ? address : 0;
}
