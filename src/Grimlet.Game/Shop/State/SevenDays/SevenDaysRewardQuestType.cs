/*
 * Numbers that quests carry as the first value of their condition; SevenDaysRewardMgr compares
 * them with the type passed to ChangeQuest to pick the quests to advance.
 */
namespace Grimlet.Game;

/// <summary>What a quest of the seven-days event counts.</summary>
public static class SevenDaysRewardQuestType
{
    public const int NONE = 0;
    public const int KILL_ZOMBIE = 1;
    public const int FINISH_PASS = 2;
    public const int UP_SKILL = 3;
    public const int UP_MAINWEAPON = 4;
    public const int UP_ROBOT = 5;
    public const int FINISH_EO = 6;
    public const int WATCH_AD = 7;
    public const int SUM_LOGIN_DAY = 8;
}
