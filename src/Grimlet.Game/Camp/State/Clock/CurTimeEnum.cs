namespace Grimlet.Game;

/// <summary>The halves of a camp day.</summary>
public enum CurTimeEnum
{
    None,
    DayTime,
    Night,
}
