namespace Grimlet.Game;

/// <summary>Something that an objective asks for. Taking it is only announced, and its label is the template's.</summary>
public sealed class CollectProp : TimedProp
{
    protected override void OnCreate()
    {
    }
}
