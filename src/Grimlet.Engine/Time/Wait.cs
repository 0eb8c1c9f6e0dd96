namespace Grimlet.Engine;

/// <summary>What a routine yields to say when it wants to go on. Every wait lasts at least until the next frame.</summary>
public readonly struct Wait
{
    private readonly double _until;
    private readonly Func<bool>? _condition;

    private Wait(double until, Func<bool>? condition)
    {
        _until = until;
        _condition = condition;
    }

    public static Wait NextFrame => default;

    internal bool IsOver => Time.ElapsedExact >= _until - 1e-5 && (_condition?.Invoke() ?? true);

    public static Wait Seconds(float seconds) => new(Time.ElapsedExact + seconds, null);

    public static Wait Until(Func<bool> condition) => new(0, condition);

    public static Wait For(Routine routine) => Until(() => routine.IsDone);

    /// <summary>Waits for work on another thread; the routine goes on on the game's own.</summary>
    public static Wait For(Task task) => Until(() => task.IsCompleted);
}
