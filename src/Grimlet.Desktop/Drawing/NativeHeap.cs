using System.Runtime.InteropServices;

namespace Grimlet.Desktop;

/// <summary>The C library's heap, in which a software driver keeps its textures and meshes.</summary>
internal static unsafe class NativeHeap
{
    private static readonly delegate* unmanaged<nuint, int> s_trim = NativeLibrary.TryLoad("libc.so.6", out nint library)
        ? (delegate* unmanaged<nuint, int>)NativeLibrary.GetExport(library, "malloc_trim")
        : null;

    /// <summary>Gives freed pages back to the system, which the GNU library does not do by itself.</summary>
    public static void Trim()
    {
        if (s_trim is not null)
            s_trim(0);
    }
}
