namespace Grimlet.Game;

/// <summary>A progress prop that is removed when it is done.</summary>
public sealed class CollectPropA : ProgressProp
{
    protected override void OnDone() => Remove();
}
