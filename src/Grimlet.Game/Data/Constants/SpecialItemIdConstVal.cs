/*
 * Names the catalogue ids as compile-time constants and groups some of them into read-only sets
 * that other code can test an id against. The sets are built once, when the class is first used,
 * and their initialisers run from top to bottom, so a set built from another has to stand below
 * it. Membership is listed by hand: a new constant joins no group until it is added there.
 * GetItemFilter is one user, telling NPC_BOY apart from the other survivors.
 */
namespace Grimlet.Game;

/// <summary>The catalogue ids that code refers to by name.</summary>
public static class SpecialItemIdConstVal
{
    // Not an item: marks a price that is paid in the store.
    public const int REAL_MONEY = 0;

    // Currencies, chips and coupons
    public const int GOLD = 7001;
    public const int DIAMOND = 7002;
    public const int EXP = 7003;
    public const int ENERGY = 7004;
    public const int VEX = 7005;
    /// <summary>
    /// Not a member of CHIPS; CAMP_DROP_RES_UI adds it separately in front of them.
    /// </summary>
    public const int WEAPON_CHIP = 7006;
    public const int RED_HEART = 7007;
    public const int GREENCHIP = 7008;
    public const int BLUECHIP = 7009;
    public const int PURPLECHIP = 7010;
    public const int ORANGECHIP = 7011;
    public const int COLORCHIP = 7012;
    /// <summary>
    /// The numbers jump from 7012 to 7014 here, so an id in this block can't be worked out by
    /// counting constants.
    /// </summary>
    public const int REVIVAL_COUPON = 7014;
    public const int TRIPLE_COUPON = 7015;
    public const int LOTTERYTICKET = 7016;

    // Pets
    public const int LUCK_CAT = 10012;

    // Camp resources
    public const int BREAD = 90001;
    public const int WOOD = 90002;
    /// <summary>
    /// The six camp resources fill 90001 to 90006 and the survivors follow at once with 90007, so
    /// test against CAMP_SOURCES rather than a loose range.
    /// </summary>
    public const int STONE = 90003;
    public const int IRON = 90004;
    public const int WATER = 90005;
    public const int MEDICALKITS = 90006;

    // Survivors and their photos
    public const int NPC_BOY = 90007;
    public const int NPC_COOK = 90008;
    public const int NPC_DOCTOR01 = 90009;
    public const int NPC_DOCTOR03 = 90010;
    public const int NPC_HUMAN00 = 90011;
    public const int NPC_HUMAN01 = 90012;
    public const int NPC_HUMAN02 = 90013;
    public const int NPC_HUMAN03 = 90014;
    public const int NPC_HUMAN04 = 90015;
    public const int NPC_HUMAN05 = 90016;
    /// <summary>
    /// The NPC_HUMAN ids are not one run: 00 to 05 are 90011 to 90016, then 06 to 15 are 90038 to
    /// 90047. A range from the first to the last would also take in the other survivors and the
    /// photos.
    /// </summary>
    public const int NPC_HUMAN06 = 90038;
    public const int NPC_HUMAN07 = 90039;
    public const int NPC_HUMAN08 = 90040;
    public const int NPC_HUMAN09 = 90041;
    public const int NPC_HUMAN10 = 90042;
    public const int NPC_HUMAN11 = 90043;
    public const int NPC_HUMAN12 = 90044;
    public const int NPC_HUMAN13 = 90045;
    public const int NPC_HUMAN14 = 90046;
    public const int NPC_HUMAN15 = 90047;
    public const int NPC_OLDWOMAN = 90017;
    public const int NPC_POLICE01 = 90018;
    public const int NPC_POLICE02 = 90019;
    public const int NPC_POLICE03 = 90020;
    public const int NPC_RICH = 90021;
    public const int NPC_WORKER = 90022;
    public const int NPC_DRSTRANGE = 90023;
    public const int NPC_RECYCLE = 90024;
    public const int NPC_WORKER01 = 90025;
    /// <summary>
    /// The six photos run from 90026 to 90031, and FIGIT_WIN_RES names each of them.
    /// </summary>
    public const int NPC_PHOTO1 = 90026;
    public const int NPC_PHOTO2 = 90027;
    public const int NPC_PHOTO3 = 90028;
    public const int NPC_PHOTO4 = 90029;
    public const int NPC_PHOTO5 = 90030;
    public const int NPC_PHOTO6 = 90031;

    // Offers and boosts
    public const int GROWTH1 = 90052;
    public const int GROWTH2 = 90053;
    /// <summary>
    /// Listed among the offers, yet MISC groups it with the two coupons.
    /// </summary>
    public const int SURVIVAL_BADGE_ID = 90054;
    public const int RANDOM_PACKAGE = 90062;
    public const int FOUR_TIMES = 90066;
    public const int FIVE_TIMES = 90067;
    public const int ROBOTS_LIMIT = 90068;
    public const int GEM_CHIP = 90069;

    // Core stones and weapon cores
    public const int SPARID_1 = 200001;
    public const int SPARID_2 = 200002;
    public const int SPARID_3 = 200003;
    /// <summary>
    /// COREID_n is 210000 + n, from 210001 to 210014 without a gap. FIGIT_WIN_RES still names each
    /// one, so a further core has to be added there as well.
    /// </summary>
    public const int COREID_1 = 210001;
    public const int COREID_2 = 210002;
    public const int COREID_3 = 210003;
    public const int COREID_4 = 210004;
    public const int COREID_5 = 210005;
    public const int COREID_6 = 210006;
    public const int COREID_7 = 210007;
    public const int COREID_8 = 210008;
    public const int COREID_9 = 210009;
    public const int COREID_10 = 210010;
    public const int COREID_11 = 210011;
    public const int COREID_12 = 210012;
    public const int COREID_13 = 210013;
    public const int COREID_14 = 210014;

    // Robot chips
    public const int BATTLEFORTRESSCHIP = 300001;
    /// <summary>
    /// Neither robot chip is in CHIPS, which holds only the five coloured ones.
    /// </summary>
    public const int WINGSOFSALVATIONCHIP = 300002;

    /// <summary>
    /// Text, not ids, so these two can't be looked up in the int sets below. Ordinary string
    /// comparison heeds case, so the spelling has to stay exactly as it is.
    /// </summary>
    public const string NPC_WORKER_STR = "Npc_worker";
    public const string NPC_WORKER01_STR = "Npc_worker01";

    /// <summary>Shown as currency cards when a box opens.</summary>
    public static readonly IReadOnlySet<int> BOX_FOD_ITEM = new HashSet<int> { GOLD, DIAMOND, EXP, ENERGY, VEX, RED_HEART };

    /// <summary>
    /// Has to stay above CAMP_DROP_RES_UI, whose initialiser reads it: were it below, it would
    /// still be null there and the whole class would fail to initialise. WEAPON_CHIP must stay out
    /// of it too, since ToDictionary throws on a duplicate key.
    /// </summary>
    public static readonly IReadOnlySet<int> CHIPS = new HashSet<int> { GREENCHIP, BLUECHIP, PURPLECHIP, ORANGECHIP, COLORCHIP };

    /// <summary>Camp drops that get a lasting pickup effect.</summary>
    public static readonly IReadOnlyDictionary<int, bool> CAMP_DROP_RES_UI = CHIPS.Prepend(WEAPON_CHIP).ToDictionary(id => id, _ => true);

    public static readonly IReadOnlySet<int> MISC = new HashSet<int> { REVIVAL_COUPON, TRIPLE_COUPON, SURVIVAL_BADGE_ID };
    public static readonly IReadOnlySet<int> PACHAGE = new HashSet<int> { RANDOM_PACKAGE };
    public static readonly IReadOnlySet<int> CAMP_SOURCES = new HashSet<int> { BREAD, WOOD, STONE, IRON, WATER, MEDICALKITS };

    /// <summary>Rewards that the fight result treats apart from the others.</summary>
    public static readonly IReadOnlySet<int> FIGIT_WIN_RES = new HashSet<int>
    {
        NPC_BOY, NPC_OLDWOMAN, NPC_COOK, NPC_WORKER, NPC_WORKER01, NPC_DRSTRANGE, NPC_RECYCLE,
        NPC_PHOTO1, NPC_PHOTO2, NPC_PHOTO3, NPC_PHOTO4, NPC_PHOTO5, NPC_PHOTO6,
        SPARID_1, SPARID_2, SPARID_3,
        COREID_1, COREID_2, COREID_3, COREID_4, COREID_5, COREID_6, COREID_7,
        COREID_8, COREID_9, COREID_10, COREID_11, COREID_12, COREID_13, COREID_14,
    };
}
