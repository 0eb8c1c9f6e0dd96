namespace Grimlet.Game;

/// <summary>A HUD layout for vehicle fights. It only gives access to its widgets.</summary>
public sealed class FightCarUI : Widget
{
    [Bind] public Node BossHpNode = null!;
    [Bind] public Text cointxt = null!, wavetxt = null!, countdownname = null!, countdowntime = null!, timetxt = null!, Distance = null!;
    [Bind] public Image exit = null!, isdone = null!, ArrowBg = null!;
    [Bind] public Button pause = null!;
    [Bind] public Node RightTop = null!, LeftTop = null!, LeftBottom = null!, RightBottom = null!, RotateNode = null!;
    [Bind] public FightCarUI_HeartItem HeartItem = null!;
    [Bind] public FightCarUI_Itemtime Itemtime = null!;
}

/// <summary>A heart of <see cref="FightCarUI"/>.</summary>
public sealed class FightCarUI_HeartItem : Widget
{
    [Bind] public Image heartbreak = null!, heart = null!;
}

/// <summary>An item timer of <see cref="FightCarUI"/>.</summary>
public sealed class FightCarUI_Itemtime : Widget
{
    [Bind] public Image Timepro = null!, Itemicon = null!;
}
