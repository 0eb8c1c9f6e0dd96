using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>Keeps Raylib's chatter off the console, and ends the process cleanly where Raylib would go on to crash.</summary>
internal static unsafe class RaylibLog
{
    /// <summary>The numbers are GLFW's for a missing API, version and pixel format.</summary>
    private static readonly string[] s_noOpenGl =
        ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545", "GLFW: Failed to initialize Window"];

    public static void Install()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&OnWarning);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnWarning(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (text.StartsWith("GLFW: Failed to initialize GLFW", StringComparison.Ordinal))
            Abandon("there is no display");
        else if (s_noOpenGl.Any(start => text.StartsWith(start, StringComparison.Ordinal)))
            Abandon("the graphics driver does not offer OpenGL 3.3");
        else if (text.StartsWith("SHADER:", StringComparison.Ordinal) && text.Contains("error", StringComparison.Ordinal))
            Terminal.Tell(text);
    }

    // Raylib carries on without a window and crashes, and an exception cannot pass through its native frames.
    private static void Abandon(string reason)
    {
        Terminal.Tell(new WindowException(reason).Message);
        Environment.Exit(1);
    }
}
