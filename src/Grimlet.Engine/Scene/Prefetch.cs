using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;

namespace Grimlet.Engine;

/// <summary>
/// Asks the processor for objects that a loop will come to soon; a loop over a horde otherwise waits for memory at every member. Ask for a
/// member <see cref="Far"/> ahead, and for what it refers to once it has arrived. It is only a hint, and changes no result.
/// </summary>
internal static unsafe class Prefetch
{
    public const int Far = 15;
    public const int Midway = 10;
    public const int Near = 5;

    private const int Line = 64;

    /// <summary>The member at an index, or none beyond the end.</summary>
    public static T? Peek<T>(this List<T> list, int index) where T : class => index < list.Count ? list[index] : null;

    /// <summary>Asks for a small object, or for the start of a large one.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static void Head(object? thing) => Ask(thing, 0);

    /// <summary>Asks for as many bytes as a node has.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static void Whole(object? thing)
    {
        Ask(thing, 0);
        Ask(thing, 2 * Line);
        Ask(thing, 3 * Line);
    }

    // A prefetch never faults, so it does not matter if the collector moves the object meanwhile.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Ask(object? thing, int offset)
    {
        if (!Sse.IsSupported || thing is null)
            return;

        byte* start = (byte*)Unsafe.As<object, nint>(ref thing) + offset;
        Sse.Prefetch0(start);
        Sse.Prefetch0(start + Line);
    }
}
