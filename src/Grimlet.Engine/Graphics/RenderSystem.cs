/*
 * Decides which renderers are seen and turns the world into draw lists. OnVisibility tells
 * renderers whether a camera sees them, while Draw tests them again for each camera, so a list
 * does not depend on when a renderer was last looked at. Draw fills one pass per camera in order
 * and then raises DrawUi. The context and the scratch lists are shared by the passes, so these
 * must be filled one after another and the lists emptied in between.
 */
using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>Decides every frame what the cameras see, window or not, and fills a draw list when a host asks for one.</summary>
public sealed class RenderSystem : WorldSystem
{
    /// <summary>How far up the screen the mood's vignette reaches, as a share of its height.</summary>
    private const float VignetteReach = 0.2f;

    private readonly List<Camera> _camerasInOrder = [];
    private readonly List<Renderer> _seen = [];
    private readonly List<(int Order, int Paint, int Id)> _seenKeys = [];
    private readonly DrawContext _context = new();

    /// <summary>Raised after the cameras have drawn, for the canvases to fill the UI stream.</summary>
    public event Action<DrawList>? DrawUi;

    internal RendererList Renderers { get; } = new();

    internal List<Camera> Cameras { get; } = [];

    internal List<Sunlight> Suns { get; } = [];

    internal int ShadowLayers { get; set; } = ~0;

    /// <summary>
    /// The last main camera in the list wins; null when there is none.
    /// </summary>
    internal Camera? MainCamera => Cameras.FindLast(static camera => camera.IsMain);

    /// <summary>Refills a list with the world as it stands. Drawing changes nothing that the game can notice.</summary>
    public void Draw(DrawList list)
    {
        list.Clear();
        _camerasInOrder.Clear();
        _camerasInOrder.AddRange(Cameras);
        // Sorts a copy, because MainCamera depends on the order of Cameras. The id settles equal
        // orders, which this sort would otherwise leave in no fixed order.
        _camerasInOrder.Sort(static (a, b) => (a.Order, a.InstanceId).CompareTo((b.Order, b.InstanceId)));
        foreach (var camera in _camerasInOrder)
            Draw(camera, list.AddPass());

        try
        {
            // A listener that throws keeps later listeners from running, but the camera passes
            // already filled remain.
            DrawUi?.Invoke(list);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }

    /// <summary>Adds to a list the renderers of a class that a camera saw in the last frame.</summary>
    public void CollectVisible<T>(List<T> found) where T : Renderer
    {
        foreach (var (renderer, _) in Renderers.Entries)
        {
            if (renderer is T { IsVisible: true } wanted)
                found.Add(wanted);
        }
    }

    protected internal override void OnVisibility()
    {
        foreach (var camera in Cameras)
            camera.TakeView();

        // Must come before the loop, since dropping a renderer moves the last entry into its
        // place.
        Renderers.DropStopped();

        // By index, since a listener may enable further renderers.
        int frame = Time.Frame;
        for (int i = 0; i < Renderers.Entries.Length; i++)
        {
            ref var entry = ref Renderers.Entries[i];
            if (entry.NextLook > frame)
                continue;

            // Written before SetVisible, whose listeners may grow the list and leave this
            // reference pointing at the old storage. With a FramesALook of 4, a look in frame 100
            // sets the next for 104.
            entry.NextLook = frame + entry.Renderer.FramesALook;
            entry.Renderer.SetVisible(IsSeen(entry.Renderer));
        }
    }

    private static void DrawVignette(QuadStream screen, Color shade)
    {
        float top = Screen.Height * VignetteReach;
        // Both ends share one colour and differ in alpha, so the shade fades without changing hue.
        // On a screen 1000 high it is gone at 200.
        Color32 dark = shade, clear = shade.WithAlpha(0);
        screen.AddQuad(
            default,
            new QuadVertex(Vector2.Zero, default, dark),
            new QuadVertex(new Vector2(Screen.Width, 0), default, dark),
            new QuadVertex(new Vector2(Screen.Width, top), default, clear),
            new QuadVertex(new Vector2(0, top), default, clear));
    }

    private bool IsSeen(Renderer renderer)
    {
        // A running UI renderer counts as seen without asking the cameras; a stopped one does not.
        if (!renderer.IsRunning || renderer.IsInUi)
            return renderer.IsRunning;

        var bounds = renderer.Bounds;
        foreach (var camera in Cameras)
        {
            if (camera.Sees(renderer.Node.Layer, bounds))
                return true;
        }

        return false;
    }

    private void Draw(Camera camera, CameraPass pass)
    {
        var mood = Sunlight.Current?.Blended ?? Mood.Plain;
        var node = camera.Node;
        pass.ViewProjection = camera.ViewProjection;
        (pass.Eye, pass.Right, pass.Up, pass.Forward) = (node.Position, node.AxisX, node.AxisY, node.AxisZ);
        pass.Light = camera.IsMain ? mood.LightFor(camera) : Light.Studio;
        // A main camera with a fully transparent background gets the mood's haze, made opaque;
        // other cameras keep their own.
        pass.Background = camera.IsMain && camera.Background.A <= 0 ? mood.Haze.WithAlpha(1) : camera.Background;
        camera.TakeView();

        _context.Begin(pass);
        foreach (var renderer in SeenInOrder(camera))
        {
            // Caught for each renderer, so that one failure does not cost the pass the rest.
            try
            {
                renderer.Draw(_context);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, renderer);
            }
        }

        // Cleared only after the loop, which reads a span over _seen. Anything left would be drawn
        // again by the next camera.
        _seen.Clear();
        _seenKeys.Clear();
        if (camera.IsMain && mood.Vignette.A > 0)
            DrawVignette(pass.Screen, mood.Vignette);
        foreach (var component in node.Components)
        {
            if (component is ICameraEffect effect && component.IsRunning)
                effect.Draw(camera, pass.Screen);
        }
    }

    private Span<Renderer> SeenInOrder(Camera camera)
    {
        foreach (var (renderer, isDrawn) in Renderers.Entries)
        {
            // IsRunning is checked because the list may still hold renderers that have stopped
            // since the last drop.
            if (!isDrawn || !renderer.IsRunning || renderer.IsInUi || !camera.Sees(renderer.Node.Layer, renderer.Bounds))
                continue;
            _seen.Add(renderer);
            _seenKeys.Add((renderer.SortOrder, renderer.PaintKey, renderer.InstanceId));
        }

        var seen = CollectionsMarshal.AsSpan(_seen);
        // Sorts the keys and moves the renderers along with them: by order, then paint, so that
        // equal paints sit together, then id, so that ties do not flicker.
        CollectionsMarshal.AsSpan(_seenKeys).Sort(seen);
        return seen;
    }
}
