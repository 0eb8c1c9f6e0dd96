using System.Globalization;

namespace Grimlet.Engine;

/// <summary>One running game: its nodes, its systems and its frame loop. Making a world ends the one before it.</summary>
public sealed partial class World : IDisposable
{
    private const long MostBytesInHoles = 24 << 20;

    private static World? s_current;

    private readonly Dictionary<Type, object> _services = [];
    private readonly Stack<List<Component>> _componentLists = new();
    private WorldSystem[] _systems = [];
    private int _lastInstanceId;
    private bool _disposed;

    public World(WorldOptions? options = null)
    {
        s_current?.Dispose();
        s_current = this;
        Generation++;

        // Text and numbers behave the same on every machine; the device's language is still to be had from the UI culture.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Options = options ?? new WorldOptions();
        Content = Options.Content ?? ContentLibrary.Shipped;
    }

    public static World Current => s_current ?? throw new InvalidOperationException("No world is running.");

    public WorldOptions Options { get; }

    public ContentLibrary Content { get; }

    /// <summary>The folder for saves and other files of this player.</summary>
    public string DataFolder => Options.DataFolder;

    public bool HasFocus { get; private set; } = true;

    /// <summary>Set by <see cref="Quit"/>; the host then ends its loop.</summary>
    public bool QuitRequested { get; private set; }

    internal static int Generation { get; private set; }

    internal Scheduler Scheduler { get; } = new();

    internal RoutineRunner Routines { get; } = new();

    /// <summary>The system of that class, made on first use.</summary>
    public T Get<T>() where T : WorldSystem, new()
    {
        foreach (var system in _systems)
        {
            if (system.GetType() == typeof(T))
                return (T)system;
        }

        var made = new T();
        _systems = [.. _systems.Append(made).OrderBy(system => system.Order)];
        return made;
    }

    /// <summary>Offers a service of the host to the game. One that is <see cref="IDisposable"/> is disposed with the world.</summary>
    public T Provide<T>(T service) where T : class
    {
        _services[typeof(T)] = service;
        return service;
    }

    public T Service<T>() where T : class =>
        FindService<T>() ?? throw new InvalidOperationException($"The host provides no {typeof(T).Name}.");

    public T? FindService<T>() where T : class => (T?)_services.GetValueOrDefault(typeof(T));

    public void Quit() => QuitRequested = true;

    /// <summary>Starts a full collection at a moment when it disturbs least, so that none falls due later. Tests are spared it.</summary>
    public void CollectGarbage()
    {
        if (Options.RealTime)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>
    /// Like <see cref="CollectGarbage"/>, but when the heap has many holes it also packs it and gives the rest back to the system, for
    /// which the game stands still for a tenth of a second.
    /// </summary>
    public void ReleaseMemory()
    {
        if (Options.RealTime && GC.GetGCMemoryInfo().FragmentedBytes > MostBytesInHoles)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        else
            CollectGarbage();
    }

    /// <summary>Tells every active component that the window lost or regained the focus. Frames do nothing without it.</summary>
    public void SetFocus(bool focused)
    {
        if (focused == HasFocus)
            return;
        HasFocus = focused;
        CallActive(Hook.FocusChanged);
        if (!focused)
            RunSystems(static system => system.OnFocusLost());
    }

    /// <summary>Closes the game: quit calls, then everything is destroyed.</summary>
    public void Dispose()
    {
        if (_disposed)
            return;
        _disposed = true;

        CallActive(Hook.Quit);
        foreach (var root in RootList.ToArray().Reverse())
            root.DestroyNow();
        FreeHost();
    }

    /// <summary>Ends the game as a killed process does: no component hears of it.</summary>
    public void Kill()
    {
        if (_disposed)
            return;
        _disposed = true;
        FreeHost();
    }

    internal int NextInstanceId() => ++_lastInstanceId;

    internal List<Component> RentComponentList() => _componentLists.TryPop(out var list) ? list : [];

    internal void Return(List<Component> list)
    {
        list.Clear();
        _componentLists.Push(list);
    }

    private void FreeHost()
    {
        RunSystems(static system => system.OnShutdown());
        foreach (var service in _services.Values.OfType<IDisposable>().Distinct().ToArray())
            Log.Guard(service.Dispose, service);
        Generation++;
    }

    private void CallActive(Hook hook)
    {
        foreach (var component in FindAll<Component>())
        {
            if (component.IsAlive())
                component.Call(hook);
        }
    }
}
