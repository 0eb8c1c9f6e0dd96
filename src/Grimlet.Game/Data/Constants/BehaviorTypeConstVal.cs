/*
 * Numbers the reasons for which items enter or leave the player's stock, so that a grant or
 * payment can be told apart later in the reports. The thousands digit groups them: 1 for
 * progression, 2 for grants, 3 for spending, 4 and 5 for videos and purchases, 6 for the camp, 7
 * for chips and funds, 8 for the season pass and 9 for events. Because the values travel in
 * ItemDTO.type and in reports, renumbering one changes the meaning of records that already carry
 * it. They are a separate number space from ItemTypeConstVal, although both are spoken of as a
 * type.
 */
namespace Grimlet.Game;

/// <summary>Why an item was granted or paid; carried in <see cref="ItemDTO.type"/> and into the reports.</summary>
public static class BehaviorTypeConstVal
{
    // Cheats and log record kinds
    public const int DEBUG_ADD = -10000;
    /// <summary>
    /// The log kinds run from 10 to 40, below the first reason at 1001, so the two ranges do not
    /// meet. They do overlap with item kinds: 20 is LOG_DESTROY here and BLUECHIP in
    /// ItemTypeConstVal, so a bare number needs its context.
    /// </summary>
    public const int LOG_FINISH_PASS = 10;
    public const int LOG_DESTROY = 20;
    public const int LOG_ADD_ITEM = 30;
    public const int LOG_REDUCE_ITEM = 40;

    // Progression
    public const int OPT_DIAMOND_EXCHANGE_COIN = 1001;
    public const int OPT_BALANCE = 1002;
    public const int OPT_WEAPON_LEVEL_UP = 1003;
    public const int OPT_RECEIVE_SUPPLY = 1004;
    public const int OPT_SUPPORT_LEVEL_UP = 1005;
    public const int OPT_SKILL_LEVEL_UP = 1006;
    public const int OPT_CHAR_LEVEL_UP = 1007;
    public const int OPT_OFFLINE = 1008;
    public const int OPT_SEVEN_DAY_LOGIN = 1009;
    public const int OPT_SKILL_UPDATE = 1010;
    public const int OPT_WEAPON_RECYCLE = 1011;
    public const int OPT_SKILL_UPDATE_STEP = 1011;
    public const int OPT_BALANCE_CHALLENGE = 1012;
    public const int OPT_WEAPONCORE_LEVEL_UP = 1013;

    // Grants and skills
    public const int OPT_CHARGE = 2001;
    public const int OPT_WATCH_ADS_4_DIAMOND = 2002;
    public const int OPT_RANDOM_BOX = 2003;
    public const int OPT_GM = 2004;
    public const int OPT_SKILL_STEP_UP = 2005;
    public const int OPT_FIGHT_SKILL = 2006;
    public const int OPT_MAIL = 2007;

    // Spending
    public const int OPT_VEX_EXCHANGE_ENERGY = 3001;
    /// <summary>
    /// Covers spending under one general number; the VEX purchases around it have their own, which
    /// lets a report separate them.
    /// </summary>
    public const int OPT_GAME_CONSUME = 3002;
    public const int OPT_VEX_EXCHANGE_BOX = 3003;
    public const int OPT_VEX_BUY_TEN_BOX = 3004;
    public const int OPT_VEX_RENAME = 3005;

    // Videos and purchases
    public const int OPT_WATCH_ADS_4_VEX = 4001;
    public const int OPT_RESPAWN = 4002;
    public const int OPT_LEVEL_DETAIL = 4003;
    public const int OPT_PURCHASE_4_VEX = 4004;
    public const int OPT_PURCHASE_4_GROWTH = 4005;
    public const int OPT_PURCHASE_4_MISC = 4006;
    public const int OPT_PURCHASE_4_DAILY = 4007;
    /// <summary>
    /// The numbering jumps from 4007 to 5001 within this group, so a range test for purchases has
    /// to span both thousands, and one that starts at 4001 also takes in the videos.
    /// </summary>
    public const int OPT_PURCHASE_4_WEAPON = 5001;
    public const int OPT_FIRST_PURCHASE = 5002;
    public const int OPT_TIME_GIFT1 = 5003;
    public const int OPT_TIME_GIFT2 = 5004;
    public const int OPT_WEAPON_UNLOCK = 5005;
    public const int OPT_LIMIT_WEAPON = 5006;
    public const int OPT_LIMIT_SKIN = 5007;

    // The camp
    public const int OPT_CAMP_INIT = 6001;
    public const int OPT_CAMP_RECEIVE_AWARD = 6002;
    public const int OPT_CAMP_PICKUP_NPC_RES = 6003;
    public const int OPT_CAMP_PICKUP_DIAMOND = 6004;
    public const int OPT_GUARD_GENERATE_COIN = 6005;
    /// <summary>
    /// The four exchange reasons separate what is given from what is received: 6006 and 6008
    /// reduce, 6007 and 6009 add. A report that wants the whole exchange has to gather both sides.
    /// </summary>
    public const int OPT_EXCHANGE_REDUCE_HEART = 6006;
    public const int OPT_EXCHANGE_ADD_ITEM = 6007;
    public const int OPT_EXCHANGE_REDUCE_ITEM = 6008;
    public const int OPT_EXCHANGE_ADD_COIN = 6009;
    public const int OPT_NPC_CONSUME = 6010;
    public const int OPT_CAMP_PICKUP_AD_HEART = 6011;
    public const int OPT_CAMP_NPC_LEAVE = 6012;
    public const int OPT_CAMP_BUFF_UNLOCK = 6013;
    public const int OPT_CAMP_BUFF_UPGRADE = 6014;
    public const int OPT_CAMP_UPGRADE_QUALITY = 6015;
    public const int OPT_CAMP_GENBADGE = 6016;
    /// <summary>
    /// The four repair reasons lack the OPT_ prefix but continue the camp's sequence, 6017 to 6020,
    /// between 6016 and 6021. A search by prefix misses them; a range test does not.
    /// </summary>
    public const int CAMP_REPAIR_FIRE = 6017;
    public const int CAMP_REPAIR_MOVIE = 6018;
    public const int CAMP_REPAIR_SLIDER = 6019;
    public const int CAMP_REPAIR_COOK = 6020;
    public const int OPT_CAMP_PICKUP_BUILD_RES = 6021;
    public const int OPT_CAMP_REPAIR_BUILD = 6022;
    public const int OPT_CAMP_SKILL_LV_UP = 6023;
    public const int OPT_CAMP_SKILL_CONSUME_DIAMOND = 6024;
    /// <summary>
    /// This and OPT_BRANCH_COMPENSATE do not name the camp, yet they take numbers from its block,
    /// so code that treats 6001 to 6028 as camp activity counts them too.
    /// </summary>
    public const int OLDPLAYER_REWARD = 6025;
    public const int OPT_BRANCH_COMPENSATE = 6026;
    public const int OPT_CAMP_ROBORT_ARM = 6027;
    public const int OPT_CAMP_UP_SECWPN = 6028;

    // Chips, funds and coupons
    public const int OPT_CHIP_BALANCE = 7001;
    public const int OPT_GROWTH1 = 7002;
    public const int OPT_GROWTH2 = 7003;
    public const int OPT_REVIVAL_COUPON = 7004;
    public const int OPT_TRIPLE_COUPON = 7005;
    public const int OPT_BUY_WPNBAG = 7006;

    // The season pass
    public const int OPT_GET_SURVIVAL_BADGE = 8001;
    /// <summary>
    /// Removal of badges has its own number beside 8001 for getting them, so the two directions
    /// stay distinct without looking at the sign of the amount.
    /// </summary>
    public const int OPT_CLEAR_SURVIVAL_BADGE = 8002;
    public const int OPT_SURVIVAL_BADGE_TAST = 8003;
    public const int OPT_SURVIVAL_BADGE_TAST_PRO = 8004;

    // Events, gems and lotteries
    public const int OPT_CHRISTMAS_GIFT_BAG = 9001;
    public const int OPT_RANDOM_PACKAGE = 9002;
    public const int OPT_CHRISTMAS_BOX = 9003;
    public const int OPT_SUM_MONEY = 9004;
    public const int OPT_VEX_MONTH_CARD = 9005;
    public const int OPT_ACTIVITY = 9006;
    public const int OPT_Challenge_COUPON = 9007;
    public const int OPT_GEM_FUSE = 9008;
    public const int OPT_GEM_INLAY = 9009;
    public const int OPT_GEM_COMPENSATION = 9010;
    public const int OPT_GEM_BUY_GEM = 9011;
    public const int OPT_GEM_CHIP_BUY_GEM = 9012;
    public const int OPT_GEM_CHIP_PURCHASE = 9013;
    public const int OPT_GEM_CHIP_RECEIVE = 9014;
    public const int OPT_PASS_REWARD = 9015;
    public const int OPT_EVILLEVEL_CHAPTERREWARD = 9016;
    public const int OPT_EVILLEVEL_PASSREWARD = 9017;
    public const int OPT_EVILLEVEL_LUCKPRICE = 9018;
    public const int OPT_EVILLEVEL_SUPERPRICE = 9019;
    public const int OPT_EVILLEVEL_TURNREWARD = 9020;
    public const int OPT_DIAMONDOFFER_BUY = 9021;
    public const int OPT_LOTTERY_REWARD = 9022;
    public const int OPT_LOTTERY_HIDEREWARD = 9023;
    /// <summary>
    /// From here the names drop the OPT_ prefix while the numbers run on from 9023 to 9031. The
    /// next number not yet taken in this block is 9032.
    /// </summary>
    public const int CLEARED_BOX_REWARD = 9024;
    public const int MONEY_BAG_TASK_REWARD = 9025;
    public const int FIGHT_BUFF_ALL = 9026;
    public const int VEXBAGPROP = 9027;
    public const int CASHLOTTERYROBOTREWARD = 9028;
    public const int ROBOTLOTTERYREWARD = 9029;
    public const int ROBOTLOTTERYCONSUME = 9030;
    public const int ROBOTLOTTERYBUYKEY = 9031;
}
