using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Grimlet.Desktop;

/// <summary>
/// Hears every press and release of the left mouse button from Xlib itself. Raylib keeps only a button's last state, so it loses
/// a click that begins and ends within one frame, as a touchpad's tap or a remote desktop's click can.
/// </summary>
internal static unsafe class X11Button
{
    private const int ButtonPress = 4;
    private const int ButtonRelease = 5;
    private const uint LeftButton = 1;

    private static delegate* unmanaged<nint, ButtonEvent*, nint, int> s_decode;

    /// <summary>What has happened, oldest first, with the place in window pixels.</summary>
    public static ConcurrentQueue<(bool Down, Vector2 Place)> Events { get; } = new();

    /// <summary>Starts listening on the open window's connection; false where the window is not an X11 one.</summary>
    public static bool TryListen()
    {
        if (!OperatingSystem.IsLinux() || !Environment.Is64BitProcess || !NativeLibrary.TryLoad("libGL.so.1", out _))
            return false;

        nint display = glXGetCurrentDisplay();
        if (display == 0)
            return false;

        // Xlib decodes both kinds of event with the same function.
        s_decode = XESetWireToEvent(display, ButtonPress, &Decode);
        XESetWireToEvent(display, ButtonRelease, &Decode);
        return true;
    }

    [UnmanagedCallersOnly]
    private static int Decode(nint display, ButtonEvent* decoded, nint wire)
    {
        int accepted = s_decode(display, decoded, wire);
        if (accepted != 0 && decoded->Button == LeftButton)
            Events.Enqueue((decoded->Type == ButtonPress, new Vector2(decoded->X, decoded->Y)));
        return accepted;
    }

    [DllImport("libGL.so.1")]
    private static extern nint glXGetCurrentDisplay();

    [DllImport("libX11.so.6")]
    private static extern delegate* unmanaged<nint, ButtonEvent*, nint, int> XESetWireToEvent(
        nint display, int type, delegate* unmanaged<nint, ButtonEvent*, nint, int> decode);

    /// <summary>The fields that are needed of the event, where a 64-bit Xlib puts them.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct ButtonEvent
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(64)] public int X;
        [FieldOffset(68)] public int Y;
        [FieldOffset(84)] public uint Button;
    }
}
