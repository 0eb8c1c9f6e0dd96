namespace Grimlet.Engine;

/// <summary>Behaviour attached to a node. Override the callbacks that you need; the others cost nothing.</summary>
public abstract class Component : SceneObject
{
    private bool _enabled = true;
    private bool _created;
    private bool _destroying;

    public Node Node { get; internal set; } = null!;

    /// <summary>Whether this component wants to run; it does only while its node is active too.</summary>
    [Tunable]
    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            if (_created)
                SyncRunning();
        }
    }

    /// <summary>True between OnEnable and OnDisable.</summary>
    public bool IsRunning { get; private set; }

    internal ComponentType Reflected { get; set; } = null!;

    internal int BirthFrame { get; } = Time.Frame;

    internal bool HasStarted { get; set; }

    /// <summary>The step lists that hold this component at present.</summary>
    internal Hook Listed { get; set; }

    /// <summary>Runs a routine up to its first wait. It ends when this component is destroyed or its node is deactivated.</summary>
    public Routine StartRoutine(IEnumerable<Wait> steps) => World.Routines.Start(this, steps);

    public void StopRoutines() => World.Routines.StopAll(this);

    public sealed override void DestroyNow()
    {
        if (_destroying)
            return;
        Shutdown();
        MarkDestroyed();
        Node.Forget(this);
    }

    public override string ToString() => $"{GetType().Name} on {Node?.Path}";

    /// <summary>Once, when the node is first active; the template's fields are set.</summary>
    protected virtual void OnCreate()
    {
    }

    protected virtual void OnEnable()
    {
    }

    /// <summary>Once, on a later frame than creation or just before the first step.</summary>
    protected virtual void OnStart()
    {
    }

    /// <summary>Every <see cref="Time.FixedDelta"/>, before the physics moves.</summary>
    protected virtual void OnFixedStep()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    /// <summary>After all updates, tweens and animation.</summary>
    protected virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDisable()
    {
    }

    /// <summary>Only for a component whose OnCreate has run.</summary>
    protected virtual void OnDestroy()
    {
    }

    /// <summary>The window lost or regained the focus. No frame runs between the two.</summary>
    protected virtual void OnFocusChanged(bool focused)
    {
    }

    /// <summary>The game is about to close; everything is still alive.</summary>
    protected virtual void OnQuit()
    {
    }

    /// <summary>The node's world pose went stale. Not repeated until that pose has been read again.</summary>
    protected virtual void OnPoseChanged()
    {
    }

    /// <summary>The node or one of its ancestors got another parent.</summary>
    protected virtual void OnParentChanged()
    {
    }

    /// <summary>The node moved to another layer.</summary>
    protected virtual void OnLayerChanged()
    {
    }

    /// <summary>A direct child was added, removed, reordered, activated or deactivated.</summary>
    protected virtual void OnChildrenChanged()
    {
    }

    internal void Create()
    {
        if (_created || _destroying || !Node.ActiveInTree)
            return;
        _created = true;
        Call(Hook.Create);
    }

    internal void SyncRunning()
    {
        bool running = _created && _enabled && !_destroying && Node.ActiveInTree;
        if (running == IsRunning)
            return;

        IsRunning = running;
        if (running)
            World.Scheduler.Add(this);
        Call(running ? Hook.Enable : Hook.Disable);
    }

    internal void Shutdown()
    {
        if (_destroying)
            return;
        _destroying = true;
        SyncRunning();
        Call(Hook.Destroy);
    }

    internal void MarkDestroyed() => IsDestroyed = true;

    /// <summary>Runs one callback; an exception in it is logged and the frame goes on.</summary>
    internal void Call(Hook hook)
    {
        if (!_created || (Reflected.Hooks & hook) == 0)
            return;

        try
        {
            switch (hook)
            {
                case Hook.Update: OnUpdate(); break;
                case Hook.FixedStep: OnFixedStep(); break;
                case Hook.LateUpdate: OnLateUpdate(); break;
                case Hook.PoseChanged: OnPoseChanged(); break;
                case Hook.Create: OnCreate(); break;
                case Hook.Enable: OnEnable(); break;
                case Hook.Start: OnStart(); break;
                case Hook.Disable: OnDisable(); break;
                case Hook.Destroy: OnDestroy(); break;
                case Hook.FocusChanged: OnFocusChanged(World.HasFocus); break;
                case Hook.Quit: OnQuit(); break;
                case Hook.ParentChanged: OnParentChanged(); break;
                case Hook.LayerChanged: OnLayerChanged(); break;
                case Hook.ChildrenChanged: OnChildrenChanged(); break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }
}
