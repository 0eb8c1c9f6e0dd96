namespace Grimlet.Engine;

/// <summary>A body or a collider. Changes only mark it as stale; it catches up with its node before the next step or query.</summary>
public abstract class PhysicsPart : Component
{
    private bool _stale;

    private protected PhysicsSystem Simulation => field ??= World.Get<PhysicsSystem>();

    internal void MarkStale()
    {
        if (IsRunning && !_stale)
        {
            _stale = true;
            Simulation.Enqueue(this);
        }
    }

    internal void RefreshIfStale()
    {
        bool due = _stale && IsRunning;
        _stale = false;
        if (due)
        {
            Refresh();
        }
    }

    internal abstract void LeavePlay();

    protected override void OnEnable() => MarkStale();

    protected override void OnDisable() => LeavePlay();

    protected override void OnPoseChanged() => MarkStale();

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

    private protected abstract void Refresh();
}
