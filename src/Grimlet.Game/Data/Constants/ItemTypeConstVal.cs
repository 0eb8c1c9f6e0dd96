/*
 * Classifies catalogue items by kind and answers which kinds are gems, weapons or skins. Code
 * reads an item's showtype and compares it with these numbers, as BaseAttrMgr.Repair does. The gem
 * collections are built once, in the order they are written, each from the one before.
 */
namespace Grimlet.Game;

/// <summary>Item kinds: the <c>showtype</c> of a catalogue record.</summary>
public static class ItemTypeConstVal
{
    public const int BASE_MAIN_WEAPON = 1;
    public const int SUB_WEAPON = 2;
    public const int DROP_MAIN_WEAPON = 3;
    public const int DROP_ASSIST = 4;
    public const int CARRIER = 5;
    public const int SPECIAL = 6;
    public const int GOLD = 7;
    public const int DIAMOND = 8;
    public const int EXP = 9;
    public const int ENERGY = 11;
    public const int VEX = 12;
    public const int WEAPON_CHIP = 13;
    public const int PET = 15;
    public const int SUB_WEAPON_CHIP = 16;
    public const int PET_CHIP = 17;
    public const int HEART = 18;
    public const int GREENCHIP = 19;
    public const int BLUECHIP = 20;
    public const int PURPLECHIP = 21;
    public const int ORANGECHIP = 22;
    public const int COLORCHIP = 23;
    public const int MISC_ITEM = 25;
    public const int PACKAGE = 26;
    public const int RANDOM_PACKAGE = 27;
    public const int RobotTicket = 28;
    public const int NPC_AWARD = 100;
    public const int NPC = 101;
    public const int PHOTO = 102;
    public const int BADGE = 103;
    public const int RESCUE = 104;
    public const int SKIN = 105;
    public const int SPECIAlGUNSKIN = 106;
    public const int FIREWORKS = 107;
    public const int CORE_STONE = 201;
    public const int CORE = 202;
    public const int RobotChip = 302;
    /// <summary>
    /// Not itself one of the gem kinds below, which start at 901. BaseAttrMgr.Repair caps the
    /// amount of owed items of this kind.
    /// </summary>
    public const int RANDOM_GEM = 900;
    public const int GEM1 = 901;
    public const int GEM2 = 902;
    public const int GEM3 = 903;
    public const int GEM4 = 904;
    public const int GEM5 = 905;
    public const int GEM6 = 906;
    public const int GEM7 = 907;
    public const int GEM8 = 908;
    public const int GEM9 = 909;
    public const int GEM10 = 910;
    public const int GEM11 = 911;
    public const int GEM12 = 912;
    public const int GEM13 = 913;
    public const int GEM14 = 914;
    public const int GEM15 = 915;
    public const int GEM16 = 916;
    public const int GEM17 = 917;
    public const int GEM18 = 918;
    public const int GEM19 = 919;

    /// <summary>
    /// Yields 919 - 901 + 1 = 19 kinds, 901 to 919. The gem constants must stay consecutive; a gem
    /// added after GEM19 needs the upper bound moved.
    /// </summary>
    public static readonly int[] GemType = [.. Enumerable.Range(GEM1, GEM19 - GEM1 + 1)];
    /// <summary>
    /// Must stay below GemType: static fields are initialised from top to bottom, and an array
    /// still null would make ToHashSet throw.
    /// </summary>
    public static readonly IReadOnlySet<int> GemTypeSet = GemType.ToHashSet();
    /// <summary>
    /// The same set object under a second name, not a copy or a keyed map.
    /// </summary>
    public static readonly IReadOnlySet<int> GemTypeMap = GemTypeSet;

    /// <summary>The kinds that are unlocked, levelled and equipped.</summary>
    public static readonly int[] WeaponTypes = [BASE_MAIN_WEAPON, SUB_WEAPON, PET];

    /// <summary>
    /// Repeats the kinds in WeaponTypes, so a new kind belongs in both. DROP_MAIN_WEAPON (3) and
    /// the chip kinds give false.
    /// </summary>
    public static bool isWeapon(int type) => type is BASE_MAIN_WEAPON or SUB_WEAPON or PET;

    /// <summary>
    /// Accepts 105 alone; SPECIAlGUNSKIN (106) gives false.
    /// </summary>
    public static bool isSkin(int type) => type == SKIN;
}
