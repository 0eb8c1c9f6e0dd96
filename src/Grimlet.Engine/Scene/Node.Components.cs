namespace Grimlet.Engine;

public sealed partial class Node
{
    // Replaced, never changed, so that callbacks may add and remove components while someone walks the old array.
    private Component[] _components = [];

    // Those that listen to the pose are listed apart, since a moving node tells them several times a frame.
    private Component[] _poseListeners = [];
    private Hook _hooks;

    /// <summary>A snapshot of this node's components, safe to walk while handlers add or destroy some.</summary>
    public ReadOnlySpan<Component> Components => _components;

    /// <summary>Whether one of its components is told of contacts.</summary>
    internal bool HearsContacts { get; private set; }

    /// <summary>Its rectangle on a canvas, if it is a widget.</summary>
    public UiRect? Rect { get; private set; }

    /// <summary>Adds a component; <paramref name="configure"/> runs before its create and enable calls.</summary>
    public T Add<T>(Action<T>? configure = null) where T : Component =>
        (T)Add(typeof(T), configure is null ? null : component => configure((T)component));

    /// <inheritdoc cref="Add{T}"/>
    public Component Add(Type type, Action<Component>? configure = null)
    {
        var reflected = ComponentType.Of(type);
        foreach (var required in reflected.Required)
        {
            if (Get(required) is null)
                Add(required);
        }

        var component = Attach(reflected);
        foreach (var binding in reflected.Bindings)
            binding.Apply(component);
        configure?.Invoke(component);
        if (_destroying)
            component.DestroyNow();

        component.Create();
        component.SyncRunning();
        return component;
    }

    /// <summary>The first component of a class or interface, or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match && !component.IsDestroyed)
                return match;
        }
        return null;
    }

    /// <inheritdoc cref="Get{T}"/>
    public Component? Get(Type type) => Array.Find(_components, type.IsInstanceOfType).OrNull();

    /// <summary>A component that has to be there.</summary>
    public T Require<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}.");

    public T GetOrAdd<T>() where T : Component => Get<T>() ?? Add<T>();

    public List<T> GetAll<T>() where T : class => [.. _components.OfType<T>()];

    /// <summary>The first such component on this node or below it, in hierarchy order.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } own)
            return own;

        foreach (var child in _children)
        {
            if ((includeInactive || child._active) && child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>All such components on this node and below it, in hierarchy order, appended to <paramref name="into"/> if given.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false, List<T>? into = null) where T : class
    {
        into ??= [];
        foreach (var component in _components)
        {
            if (component is T match)
                into.Add(match);
        }

        foreach (var child in _children)
        {
            if (includeInactive || child._active)
                child.GetAllInChildren(includeInactive, into);
        }
        return into;
    }

    /// <summary>The nearest such component on this node or above it.</summary>
    public T? GetInParents<T>() where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    internal Component Attach(ComponentType type)
    {
        var component = type.Construct();
        component.Node = this;
        _components = [.. _components, component];
        _hooks |= type.Hooks;
        HearsContacts |= component is IContactListener;
        if (type.Hooks.HasFlag(Hook.PoseChanged))
            _poseListeners = [.. _poseListeners, component];
        if (component is UiRect rect)
        {
            rect.AnchoredPosition = _localPosition.XY();
            Rect = rect;
        }

        Rect?.MarkDirty();
        return component;
    }

    internal void Forget(Component component)
    {
        _components = Array.FindAll(_components, other => other != component);
        _poseListeners = Array.FindAll(_poseListeners, other => other != component);
        Rect?.MarkDirty();
        Rect = Get<UiRect>();
    }

    private void ChildrenChanged()
    {
        Rect?.MarkDirty();
        Notify(Hook.ChildrenChanged);
    }

    private void Notify(Hook hook)
    {
        if ((_hooks & hook) == 0)
            return;
        foreach (var component in _components)
            component.Call(hook);
    }

    private void NotifyTree(Hook hook)
    {
        Notify(hook);
        for (int i = 0; i < _children.Count; i++)
            _children[i].NotifyTree(hook);
    }
}
