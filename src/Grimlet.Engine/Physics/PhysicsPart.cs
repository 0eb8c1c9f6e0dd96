namespace Grimlet.Engine;

/// <summary>A body or a collider. Changes only mark it as stale; it catches up with its node before the next step or query.</summary>
public abstract class PhysicsPart : Component
{
    private bool _stale;
    private bool _changed;

    private protected PhysicsSystem Simulation => field ??= World.Get<PhysicsSystem>();

    internal void MarkStale()
    {
        _changed = true;
        OnPoseChanged();
    }

    internal void RefreshIfStale()
    {
        bool due = _stale && IsRunning;
        _stale = false;
        if (due)
        {
            bool onlyMoved = !_changed;
            _changed = false;
            Refresh(onlyMoved);
        }
    }

    internal abstract void LeavePlay();

    protected override void OnEnable() => MarkStale();

    protected override void OnDisable() => LeavePlay();

    protected sealed override void OnPoseChanged()
    {
        if (IsRunning && !_stale)
        {
            _stale = true;
            Simulation.Enqueue(this);
        }
    }

    protected override void OnParentChanged() => MarkStale();

    protected override void OnLayerChanged() => MarkStale();

    /// <summary>Sets a field on which the simulation depends.</summary>
    private protected void Change<T>(ref T member, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(member, value))
        {
            member = value;
            MarkStale();
        }
    }

    /// <param name="onlyMoved">Nothing but its node's pose has changed, which for a horde is the case several times a frame.</param>
    private protected abstract void Refresh(bool onlyMoved);
}
