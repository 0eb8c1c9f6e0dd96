namespace Grimlet.Tools;

// Acting in the midst of something else, at an exact frame.
public partial class GameDriver
{
    private readonly List<(int Frame, Action Act)> _plans = [];

    /// <summary>Acts once so many more frames have run, whatever the driver is doing then.</summary>
    public void After(int frames, Action act) => _plans.Add((Frames + Math.Max(1, frames), act));

    /// <summary>Lets go of every key and of the pointer.</summary>
    public void LetGo()
    {
        foreach (var key in Enum.GetValues<Key>().Where(Input.IsHeld))
            Input.Feed.ReleaseKey(key);
        Input.Feed.ReleasePointer();
    }

    private void CarryOutPlans()
    {
        while (_plans.FindIndex(plan => plan.Frame <= Frames) is >= 0 and var due)
        {
            var act = _plans[due].Act;
            _plans.RemoveAt(due);
            act();
        }
    }
}
