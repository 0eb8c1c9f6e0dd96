using System.Diagnostics.CodeAnalysis;

namespace Grimlet.Engine;

/// <summary>A node or a component: something that can be destroyed while others still refer to it.</summary>
public abstract class SceneObject
{
    private bool _doomed;

    public World World { get; } = World.Current;

    /// <summary>Unique within a world, and rising in creation order.</summary>
    public int InstanceId { get; } = World.Current.NextInstanceId();

    internal bool IsDestroyed { get; private protected set; }

    /// <summary>Destroys this at the end of the frame. Harmless when repeated.</summary>
    public void Destroy()
    {
        if (_doomed || IsDestroyed)
            return;
        _doomed = true;
        World.DestroyLater(this, 0f);
    }

    /// <summary>Destroys this after a time.</summary>
    public void Destroy(float seconds) => World.DestroyLater(this, seconds);

    /// <summary>Destroys this at once.</summary>
    public abstract void DestroyNow();
}

/// <summary>A destroyed node or component reads as none. These are the only tests for that; a comparison with null is not enough.</summary>
public static class Liveness
{
    public static bool IsAlive([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };

    /// <summary>For use with ?. and ??: the thing itself, or null once it is destroyed.</summary>
    public static T? OrNull<T>(this T? thing) where T : SceneObject => thing.IsAlive() ? thing : null;
}
