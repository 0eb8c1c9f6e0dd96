namespace Grimlet.Engine;

/// <summary>Told when a renderer on its own node comes into a camera's view or leaves the last one's, with or without a window.</summary>
public interface IVisibilityListener
{
    void OnBecameVisible();

    void OnBecameInvisible();
}

/// <summary>Something that shows in the world or, below a canvas, in the UI.</summary>
public abstract class Renderer : Component, IUiDrawable
{
    private static readonly PerGame<DrawContext> s_uiContext = new(() => new DrawContext());

    private Bounds _localBounds;
    private Bounds _bounds;
    private int _boundsVersion;

    /// <summary>Multiplies the colours; its alpha fades the whole.</summary>
    [Tunable] public Color Tint { get; set; } = Color.White;

    /// <summary>Among quads in the world, a higher order draws over a lower one.</summary>
    [Tunable] public int SortOrder { get; set; }

    /// <summary>Makes it blink, in radians of the pulse a second; 0 holds it steady. A mesh turns red, anything else fades.</summary>
    [Tunable] public float BlinkSpeed { get; set; }

    public float Alpha
    {
        get => Tint.A;
        set => Tint = Tint.WithAlpha(value);
    }

    /// <summary>Whether a camera saw it in the last frame.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>The box around it in the world.</summary>
    public virtual Bounds Bounds
    {
        get
        {
            var local = LocalBounds;
            ref readonly var toWorld = ref Node.ToWorld;
            if (_boundsVersion != Node.PoseVersion || local != _localBounds)
                (_localBounds, _bounds, _boundsVersion) = (local, local.Transformed(toWorld), Node.PoseVersion);
            return _bounds;
        }
    }

    /// <summary>The box around it in its node's space.</summary>
    public abstract Bounds LocalBounds { get; }

    internal bool IsInUi { get; private set; }

    /// <summary>Its place in the <see cref="RendererList"/>, or -1.</summary>
    internal int ListIndex { get; set; } = -1;

    /// <summary>The frames from one look at whether it is seen to the next.</summary>
    internal virtual int FramesALook => 1;

    /// <summary>
    /// It only sets something else off, as a shadow or the map does, so nobody asks whether it is seen and it never counts as visible.
    /// </summary>
    internal virtual bool IsDecoration => false;

    /// <summary>Renderers of one sort order are drawn by this key, so that those with the same paint share a draw call.</summary>
    protected internal virtual int PaintKey => 0;

    /// <summary>How far the blinking has changed it in this frame, up to 0.7.</summary>
    protected float Blink => BlinkSpeed == 0 ? 0f : 0.35f - 0.35f * MathF.Cos(Time.Elapsed * BlinkSpeed);

    /// <summary>The tint as it shows in this frame, blinking included.</summary>
    protected Color ShownTint => Tint.WithAlpha(Tint.A * (1f - Blink));

    void IUiDrawable.DrawInUi(UiStream ui, in Matrix4x4 worldToScreen, float alpha)
    {
        var context = s_uiContext.Value;
        context.Begin(ui, worldToScreen, alpha);
        Draw(context);
    }

    internal void SetVisible(bool visible)
    {
        if (visible == IsVisible)
            return;

        IsVisible = visible;
        foreach (var component in Node.Components)
        {
            if (component is IVisibilityListener listener && component.IsAlive())
                Tell(listener, visible);
        }
    }

    protected internal abstract void Draw(DrawContext context);

    protected override void OnEnable()
    {
        OnParentChanged();
        World.Get<RenderSystem>().Renderers.Add(this);
    }

    protected override void OnDisable()
    {
        World.Get<RenderSystem>().Renderers.NoteStopped(this);
        SetVisible(false);
    }

    protected override void OnParentChanged() => IsInUi = Node.GetInParents<IUiSurface>() is not null;

    private static void Tell(IVisibilityListener listener, bool visible)
    {
        try
        {
            if (visible)
                listener.OnBecameVisible();
            else
                listener.OnBecameInvisible();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, listener);
        }
    }
}
