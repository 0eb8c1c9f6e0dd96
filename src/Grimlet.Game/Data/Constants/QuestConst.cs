namespace Grimlet.Game;

/// <summary>The fixed quest types; higher ones belong to timed activities.</summary>
public static class QuestConst
{
    public const int TYPE_ACHIEVE = 1;
    public const int TYPE_DAY = 2;
    public const int TYPE_LOGIN = 3;
    public const int TYPE_LEVEL_DETAIL = 4;
}
