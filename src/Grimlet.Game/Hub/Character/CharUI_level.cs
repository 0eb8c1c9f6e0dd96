namespace Grimlet.Game;

/// <summary>The layout of a page for training the hero. Nothing opens or fills it; it only hands out its widgets.</summary>
public sealed class CharUI_level : BaseUi
{
    [Bind] public Text LevelTxt = null!, ExpDetail = null!;
    [Bind] public Image ExpBar = null!;
    [Bind] public Button PrePage = null!, NextPage = null!, LevelTab = null!, SkillTab = null!;
    [Bind("Item")] public CharUI_level_ItemUI[] Items = [];
}

/// <summary>One way to buy experience.</summary>
public sealed class CharUI_level_ItemUI : Widget
{
    [Bind] public Button Btn = null!;
    [Bind] public Image Picture = null!, CostIcon = null!;
    [Bind] public Text ItemName = null!, Exp = null!, Cost = null!;
}
