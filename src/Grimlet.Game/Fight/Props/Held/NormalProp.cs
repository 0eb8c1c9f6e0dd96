namespace Grimlet.Game;

/// <summary>A progress prop that stays on the map when it is done, invisible.</summary>
public sealed class NormalProp : ProgressProp
{
    protected override void OnDone()
    {
        foreach (var child in Node.Children)
            child.Active = false;
    }
}
