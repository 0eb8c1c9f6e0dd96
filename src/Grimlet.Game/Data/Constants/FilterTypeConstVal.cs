/*
 * Names the kinds of condition that quests and similar checks can ask for, numbered 0 to 27
 * without gaps. They are floats because they share an array with the condition's other values;
 * whole numbers this small are exact in a float, so comparing with == works.
 */
namespace Grimlet.Game;

/// <summary>Condition types: the first element of a condition array.</summary>
public static class FilterTypeConstVal
{
    public const float NONE = 0;
    public const float COSUME_ONCE = 1;
    /// <summary>
    /// BaseAttrMgr.ResetLevel reports this kind to the quest manager whenever experience is stored,
    /// even if the level stays the same.
    /// </summary>
    public const float CHAR_LEVEL = 2;
    public const float PASS_ID = 3;
    public const float SUM_LOGIN_DAY = 4;
    public const float KILL_ZOMBIE = 5;
    public const float CONSTIOUS_LOGIN = 6;
    public const float WATCH_AD = 7;
    public const float TEMP_CONSTIOUS_LOGIN = 8;
    public const float TRY_PASS_ID = 9;
    public const float WEAPON_UNLOCK = 10;
    public const float CUR_ITEM_NUM = 11;
    public const float FIRST_PURCHASE = 12;
    public const float PURCHASE = 13;
    public const float GET_ITEM = 14;
    public const float GET_ITEM_BY_TYPE = 15;
    public const float CAMP = 16;
    public const float FINISH_CAMP_STEP = 17;
    public const float FINISH_BRANCH_PASS_ID = 18;
    public const float CUR_ITEM_NUM_BY_TYPE = 19;
    public const float TEMP_TYPE_PASS = 20;
    public const float TEMP_UPGRADE_TYPE_ID_TIMES = 21;
    public const float TEMP_UPSTEP_TYPE_ID_TIMES = 22;
    public const float HAVE_QUALEVEL_GUN = 23;
    public const float TEMP_SKILL_UPGRADE = 24;
    public const float SKILL_UPGRADE = 25;
    public const float TEMP_FINISH_QUEST_BY_TPYE = 26;
    public const float TEMP_SUM_MONEY = 27;
}
