/*
 * Keeps running components in step lists, one per step callback, and a queue of those still
 * waiting for their start call. Add files a component under the callbacks it overrides; RunStarts
 * must come before the lists in a frame, because Run passes over a component that has not started.
 * Nothing is removed when a component stops: the next Run or RunStarts finds it not running and
 * drops it, and another Add brings it back.
 */
using System.Runtime.InteropServices;

namespace Grimlet.Engine;

/// <summary>Starts and steps running components in creation order. Stopped ones drop out, so that a parked object costs nothing.</summary>
internal sealed class Scheduler
{
    private readonly Queue<Component> _unstarted = new();

    public StepList FixedSteps { get; } = new(Hook.FixedStep);

    public StepList Updates { get; } = new(Hook.Update);

    public StepList LateUpdates { get; } = new(Hook.LateUpdate);

    public void Add(Component component)
    {
        if (!component.Reflected.Hooks.HasFlag(Hook.Start))
            component.HasStarted = true;
        if (!component.HasStarted)
            _unstarted.Enqueue(component);

        FixedSteps.Add(component);
        Updates.Add(component);
        LateUpdates.Add(component);
    }

    public void RunStarts()
    {
        // Components queued by a start callback are taken in this same loop. One that has stopped
        // leaves unstarted, so a later Add queues it again.
        while (_unstarted.TryDequeue(out var component))
        {
            if (component.HasStarted || !component.IsRunning)
                continue;
            component.HasStarted = true;
            component.Call(Hook.Start);
        }
    }

    /// <summary>The components that override one of the step callbacks.</summary>
    internal sealed class StepList(Hook hook)
    {
        private static readonly Comparer<Component> s_byAge = Comparer<Component>.Create(static (a, b) => a.InstanceId - b.InstanceId);

        private readonly List<Component> _joining = [];
        private readonly List<Component> _members = [];

        public void Add(Component component)
        {
            // The Listed bit stays set from joining until Run drops the component, so repeated
            // calls cannot list it twice.
            if ((component.Reflected.Hooks & hook) == 0 || (component.Listed & hook) != 0)
                return;
            component.Listed |= hook;
            _joining.Add(component);
        }

        public void Run()
        {
            if (_joining.Count > 0)
                AdmitJoining();

            // New components wait in the other list, so nothing changes this one meanwhile.
            var members = CollectionsMarshal.AsSpan(_members);
            int kept = 0, frame = Time.Frame;
            for (int i = 0; i < members.Length; i++)
            {
                var component = members[i];
                if (!component.IsRunning)
                {
                    component.Listed &= ~hook;
                    continue;
                }

                // Closes the gaps in place: with A, B, C and B stopped, C moves from index 2 to 1
                // and the tail from index 2 is cut.
                if (kept++ < i)
                    members[kept - 1] = component;
                if (component.HasStarted && component.BirthFrame < frame)
                    component.Call(hook);
            }
            _members.RemoveRange(kept, _members.Count - kept);
        }

        private void AdmitJoining()
        {
            _joining.Sort(s_byAge);
            // Ids are unique and none is listed twice, so the search fails and returns the
            // complement of the insertion point: id 5 among 3, 7, 9 gives -2, hence index 1.
            foreach (var component in _joining)
                _members.Insert(~_members.BinarySearch(component, s_byAge), component);
            _joining.Clear();
        }
    }
}
