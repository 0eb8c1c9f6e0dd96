namespace Grimlet.Engine;

/// <summary>
/// Writes files beside the game, so that no frame waits for a disk. What fails is tried again every second until it succeeds or newer
/// content takes its place, and the end of the game waits for the rest. Without a viewer each write is done at once, so that runs replay.
/// </summary>
public sealed class DiskWorker : WorldSystem
{
    private const int RetryMills = 1000;

    /// <summary>What is not yet on disk, by name. It also guards the other fields that the thread uses.</summary>
    private readonly Dictionary<string, Action> _jobs = [];

    private readonly Dictionary<string, string> _faults = [];
    private readonly HashSet<string> _reported = [];
    private readonly ManualResetEventSlim _ended = new();
    private readonly Thread? _thread;
    private double _nextTry;

    public DiskWorker()
    {
        if (!World.Options.RealTime)
            return;

        _thread = new Thread(Work) { IsBackground = true, Name = "Disk" };
        _thread.Start();
    }

    /// <summary>After the systems that may still write while the game closes.</summary>
    protected internal override int Order => int.MaxValue;

    /// <summary>Whether the last attempt to write something of this name failed.</summary>
    public bool IsFailing(string name)
    {
        lock (_jobs)
            return _faults.ContainsKey(name);
    }

    /// <summary>Whether something of this name is on its way to a healthy disk.</summary>
    public bool IsWriting(string name)
    {
        lock (_jobs)
            return _jobs.ContainsKey(name) && !_faults.ContainsKey(name);
    }

    /// <summary>Has a job done soon, in place of an earlier one of the same name that still waits. It fails by an exception.</summary>
    public void Write(string name, Action job)
    {
        lock (_jobs)
        {
            _jobs[name] = job;
            Monitor.Pulse(_jobs);
        }

        if (_thread is null || _ended.IsSet)
            TryAll();
    }

    protected internal override void OnEndFrame()
    {
        if (_thread is null && _jobs.Count > 0 && Time.ElapsedExact >= _nextTry)
            TryAll();
        Report();
    }

    protected internal override void OnShutdown()
    {
        _ended.Set();
        lock (_jobs)
            Monitor.Pulse(_jobs);
        _thread?.Join();
        TryAll();
        Report();
    }

    private void Work()
    {
        while (!_ended.IsSet)
        {
            lock (_jobs)
            {
                while (_jobs.Count == 0 && !_ended.IsSet)
                    Monitor.Wait(_jobs);
            }

            if (!TryAll())
                _ended.Wait(RetryMills);
        }
    }

    private bool TryAll()
    {
        KeyValuePair<string, Action>[] jobs;
        lock (_jobs)
            jobs = [.. _jobs];

        bool allDone = true;
        foreach (var (name, job) in jobs)
            allDone &= Try(name, job);
        if (!allDone && _thread is null)
            _nextTry = Time.ElapsedExact + RetryMills / 1000.0;
        return allDone;
    }

    private bool Try(string name, Action job)
    {
        try
        {
            job();
        }
        catch (Exception fault)
        {
            lock (_jobs)
                _faults[name] = fault.Message;
            return false;
        }

        lock (_jobs)
        {
            _faults.Remove(name);
            if (_jobs.GetValueOrDefault(name) == job)
                _jobs.Remove(name);
        }

        return true;
    }

    /// <summary>Logs each trouble once, on the game's own thread.</summary>
    private void Report()
    {
        lock (_jobs)
        {
            if (_faults.Count + _reported.Count == 0)
                return;

            _reported.RemoveWhere(name => !_faults.ContainsKey(name));
            foreach (var (name, fault) in _faults)
            {
                if (_reported.Add(name))
                    Log.Error($"Could not write the {name}: {fault}");
            }
        }
    }
}
