namespace Grimlet.Game;

/// <summary>Marks a button that steps of the tutorial may point at.</summary>
public sealed class NewbieGuideButton : Component
{
    /// <summary>The steps that may point at this button.</summary>
    [Tunable] public int[] m_NewbieGuideIds = [];

    /// <summary>What tells this button from its like in a list, such as a weapon's name.</summary>
    [Tunable] public string m_Param = "";

    [Bind(".")] public Button m_NewbieButton = null!;

    private static NewbieGuideMgr Tutorial => Managers.GetNewbieGuideMgr();

    protected override void OnCreate() => m_NewbieButton.Clicked += () => Tutorial.OnClick(this);

    protected override void OnStart() => Tutorial.OnStart(this);
}
