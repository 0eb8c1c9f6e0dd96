using System.Runtime.InteropServices;
using Raylib_cs;

namespace Grimlet.Desktop;

/// <summary>The OpenGL state that the painters switch, in the engine's terms.</summary>
internal static class Gl
{
    public const int Byte = 0x1400;
    public const int UnsignedByte = 0x1401;
    public const int Float = 0x1406;

    private const int One = 1;
    private const int OneMinusSourceColor = 0x0301;
    private const int OneMinusSourceAlpha = 0x0303;
    private const int Add = 0x8006;
    private const int ColorBuffer = 0x4000;
    private const uint ReadFramebuffer = 0x8CA8;
    private const uint DrawFramebuffer = 0x8CA9;

    /// <summary>Raylib unbinds the shader and the vertex array when the mode changes: bind them afterwards.</summary>
    public static void SetBlend(Blend blend)
    {
        if (blend == Blend.Opaque)
        {
            Rlgl.DisableColorBlend();
            return;
        }

        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactors(One, blend == Blend.Screen ? OneMinusSourceColor : OneMinusSourceAlpha, Add);
        Rlgl.SetBlendMode(BlendMode.Custom);
    }

    public static void SetDepth(bool test, bool write)
    {
        if (test)
            Rlgl.EnableDepthTest();
        else
            Rlgl.DisableDepthTest();

        if (write)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
    }

    public static void WriteColor(bool on) => Rlgl.ColorMask(on, on, on, on);

    public static void Clear(Color32 color)
    {
        Rlgl.EnableDepthMask();
        Rlgl.ClearColor(color.R, color.G, color.B, 255);
        Rlgl.ClearScreenBuffers();
    }

    public static void ClearDepth()
    {
        WriteColor(false);
        Clear(default);
        WriteColor(true);
    }

    /// <summary>The bottom left of the back buffer as RGBA rows, top first, in memory that the caller frees.</summary>
    public static unsafe byte* ReadResolved(int width, int height)
    {
        // Reading the window directly gets one sample of each pixel from some drivers, and so jagged edges; a copy averages them.
        var copy = Raylib.LoadRenderTexture(width, height);
        Rlgl.BindFramebuffer(ReadFramebuffer, 0);
        Rlgl.BindFramebuffer(DrawFramebuffer, copy.Id);
        BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ColorBuffer);
        Rlgl.EnableFramebuffer(copy.Id);
        byte* pixels = Rlgl.ReadScreenPixels(width, height);
        Rlgl.DisableFramebuffer();
        Raylib.UnloadRenderTexture(copy);
        return pixels;
    }

    public static void Attribute(uint index, int count, int type, bool normalized, int stride, int offset)
    {
        Rlgl.SetVertexAttribute(index, count, type, normalized, stride, offset);
        Rlgl.EnableVertexAttribute(index);
    }

    // Raylib-cs declares this function without its parameters.
    [DllImport(Raylib.NativeLibName, EntryPoint = "rlBlitFramebuffer", CallingConvention = CallingConvention.Cdecl)]
    private static extern void BlitFramebuffer(
        int fromX, int fromY, int fromWidth, int fromHeight, int x, int y, int width, int height, int buffers);
}
