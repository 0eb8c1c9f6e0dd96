namespace Grimlet.Game;

/// <summary>The layout of a page of the hero's eight skills. Nothing opens or fills it; it only hands out its widgets.</summary>
public sealed class CharUI_skill : BaseUi
{
    [Bind("Slot")] public CharUI_skill_Slot[] Slots = [];
    [Bind] public Image DetailIcon = null!, DetailUp = null!, CostIcon = null!, LockImg = null!;
    [Bind] public Text DetailName = null!, DetailLevel = null!, DetailDesc = null!, Cost = null!;
    [Bind] public Button UpBtn = null!, LevelTab = null!, SkillTab = null!;
}

/// <summary>One skill of the page.</summary>
public sealed class CharUI_skill_Slot : Widget
{
    [Bind] public Image Bg = null!, Picture = null!, LevelBg = null!, UpMark = null!, NewImg = null!;
    [Bind] public Text LevelTxt = null!, ClosedTxt = null!, OpenLevelTxt = null!, SkillName = null!, NewMark = null!;
}
