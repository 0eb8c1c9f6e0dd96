namespace Grimlet.Game;

/// <summary>One tab of a <see cref="TabGroup"/>.</summary>
public sealed class TabItem : Widget
{
    [Bind(".")] public Button button = null!;

    /// <summary>What changes about the tab as it is selected.</summary>
    [Tunable] public TabItemEffect[] itemEffects = [];
}
