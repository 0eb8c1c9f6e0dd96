using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Grimlet.Desktop;

/// <summary>The one native window of a process. It shows draw lists and takes their picture; it runs no loop of its own.</summary>
public sealed class GameWindow : IDisposable
{
    private readonly FramePainter _painter;
    private readonly InputReader _input;
    private CursorShape _cursor;

    /// <summary>Opens the window at <paramref name="size"/>, or at the largest 9:16 size that fits the monitor.</summary>
    /// <exception cref="WindowException">The machine lacks what is needed.</exception>
    public GameWindow(WindowSize? size = null, bool smoothEdges = true)
    {
        CheckLibraries();
        RaylibLog.Install();
        var (width, height) = size ?? WindowSize.Half;
        Raylib.SetConfigFlags((smoothEdges ? ConfigFlags.Msaa4xHint : 0) | ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow
            | (size is null ? ConfigFlags.HiddenWindow : 0));
        Raylib.InitWindow(width, height, "Grimlet");
        if (!Raylib.IsWindowReady())
            throw new WindowException("the graphics driver does not offer OpenGL 3.3");

        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(WindowSize.Smallest, WindowSize.Smallest);
        if (size is null)
            FitToMonitor();
        FitScreen();
        _painter = new FramePainter();
        _input = new InputReader();
    }

    /// <summary>True once the player has asked to close the window.</summary>
    public bool CloseRequested { get; private set; }

    /// <summary>False from losing the focus or being minimised until it is back. A window that never had focus counts as active.</summary>
    public bool IsActive => Raylib.IsWindowFocused() && !Raylib.IsWindowMinimized();

    public Viewport Viewport => Viewport.Fit(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Where the mouse and keyboard go; nowhere when a tool plays instead.</summary>
    public InputFeed? Feed { get; set; }

    public CursorShape Cursor
    {
        get => _cursor;
        set
        {
            if (value == _cursor)
                return;
            _cursor = value;
            Raylib.SetMouseCursor(value switch
            {
                CursorShape.Hand => MouseCursor.PointingHand,
                CursorShape.Text => MouseCursor.IBeam,
                _ => MouseCursor.Default,
            });
        }
    }

    /// <summary>A program that loads content before it opens the window asks this first, or each thread that loads would fail.</summary>
    /// <exception cref="WindowException">The system is too old, or lacks a library.</exception>
    public static void CheckLibraries()
    {
        Check("libSkiaSharp", typeof(SKBitmap), "libfontconfig");
        Check("raylib", typeof(Raylib), "glibc 2.35 or later");

        static void Check(string library, Type user, string needs)
        {
            if (!NativeLibrary.TryLoad(library, user.Assembly, searchPath: null, out _))
                throw new WindowException($"{library} cannot be loaded, which needs {needs}");
        }
    }

    public void Show(DrawList list)
    {
        Paint(list);
        Present();
    }

    /// <summary>Shows a draw list and returns its picture, without the black bars.</summary>
    public Bitmap Capture(DrawList list)
    {
        Paint(list);
        var picture = ReadPixels();
        Present();
        return picture;
    }

    /// <summary>Takes in the window's events without drawing.</summary>
    public void Poll()
    {
        Raylib.PollInputEvents();
        ReadInput();
    }

    public unsafe void SetIcon(Bitmap icon)
    {
        fixed (byte* pixels = icon.Pixels)
        {
            Raylib.SetWindowIcon(new Raylib_cs.Image
            {
                Data = pixels,
                Width = icon.Width,
                Height = icon.Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            });
        }
    }

    public void Dispose()
    {
        _painter.Dispose();
        Raylib.CloseWindow();
    }

    private static void FitToMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        var space = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        if (space.X > 0 && space.Y > 0)
        {
            var (width, height) = WindowSize.LargestOn((int)space.X, (int)space.Y);
            var corner = Raylib.GetMonitorPosition(monitor) + (space - new Vector2(width, height)) / 2;
            Raylib.SetWindowSize(width, height);
            Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        }

        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    private void FitScreen() => Screen.FitTo(Viewport.Width, Viewport.Height);

    private void Paint(DrawList list)
    {
        Raylib.BeginDrawing();
        var viewport = Viewport;
        _painter.Paint(list, viewport, hasBars: viewport.Width < Raylib.GetRenderWidth() || viewport.Height < Raylib.GetRenderHeight());
    }

    private void Present()
    {
        Raylib.EndDrawing();
        ReadInput();
    }

    private void ReadInput()
    {
        FitScreen();
        CloseRequested |= Raylib.WindowShouldClose();
        if (Feed is not null)
            _input.Read(Feed);
    }

    private unsafe Bitmap ReadPixels()
    {
        var (x, y, width, height) = Viewport;
        var picture = new Bitmap(width, height);

        // The rows come top first, so the viewport's are the first ones of a read that ends at its top.
        byte* pixels = Gl.ReadResolved(x + width, y + height);
        for (int row = 0; row < height; row++)
            new ReadOnlySpan<byte>(pixels + (row * (x + width) + x) * 4, width * 4).CopyTo(picture.Pixels.AsSpan(row * width * 4));
        Raylib.MemFree(pixels);
        return picture;
    }
}
