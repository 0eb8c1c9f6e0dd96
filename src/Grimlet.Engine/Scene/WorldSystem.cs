namespace Grimlet.Engine;

/// <summary>An engine module that takes part in the frame. <see cref="World.Get{T}"/> makes each on first use.</summary>
public abstract class WorldSystem
{
    public World World { get; } = World.Current;

    /// <summary>Within a phase, systems with a lower order run first.</summary>
    protected internal virtual int Order => 0;

    protected internal virtual void OnInput()
    {
    }

    /// <summary>After the components' fixed step.</summary>
    protected internal virtual void OnFixedStep()
    {
    }

    /// <summary>After the last fixed step of a frame, also when there was none.</summary>
    protected internal virtual void OnBeforeUpdate()
    {
    }

    /// <summary>After the components' updates and the routines.</summary>
    protected internal virtual void OnUpdate()
    {
    }

    protected internal virtual void OnAnimate()
    {
    }

    /// <summary>After the components' late updates.</summary>
    protected internal virtual void OnLayout()
    {
    }

    protected internal virtual void OnVisibility()
    {
    }

    /// <summary>After destroys and scene loads; the host draws next.</summary>
    protected internal virtual void OnEndFrame()
    {
    }

    /// <summary>After the components have heard that the focus is gone. No frame runs until it is back.</summary>
    protected internal virtual void OnFocusLost()
    {
    }

    protected internal virtual void OnShutdown()
    {
    }
}
