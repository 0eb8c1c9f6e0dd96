/*
 * Keeps the paths of icons, backgrounds, effects and fonts in one place, as templates for
 * string.Format. The caller supplies the numbers or names for the placeholders, and too few
 * arguments throw a FormatException. The paths carry no file extension.
 */
namespace Grimlet.Game;

/// <summary>Resource path formats of icons and frames.</summary>
public static class CommonResourceConstVal
{
    /// <summary>
    /// An argument of 7 gives "UI/Icon/t_7".
    /// </summary>
    public const string RESOURCE_PATH = "UI/Icon/t_{0}";
    public const string WEAPON_BG_PATH = "UI/Icon/Weapon/propl{0}";
    public const string RESOURCE_SKILL_PATH = "UI/Icon/Skill/{0}";
    public const string RESOURCE_LEVEL_DETAIL_BG_PATH = "UI/bg/bg_dark{0}";
    public const string RESOURCE_LEVEL_DETAIL_ICON = "UI/bg/icon{0}";
    public const string WEAPON_DOWN_PATH = "UI/Icon/Weapon/propq{0}";
    public const string MAIN_UI_WEAPON_DOWN_PATH = "UI/bg/quality_{0}";
    /// <summary>
    /// Takes two arguments in order: 3 and 1 give "UI/LevelDetail/dt3_bg1".
    /// </summary>
    public const string LEVEL_DETAIL_BG_PATH = "UI/LevelDetail/dt{0}_bg{1}";
    public const string PURCHASE_ICON_RESOURCE_PATH = "UI/Icon/VEX/M{0}";
    public const string PURCHASE_VEX_EFFECT_RESOURCE_PATH = "Prefabs/Effect/ui/UI_diamond_{0}";
    public const string BOX_OPEN_PATH = "UI/Icon/boxopen{0}";
    public const string BOX_CLOSE_PATH = "UI/Icon/boxclose{0}";
    public const string FONT_PATH = "Font/{0}";
    public const string SUB_BOTTOM = "UI/Icon/Weapon/Sub/bottom_{0}";
    public const string SUB_BG = "UI/Icon/Weapon/Sub/itemBg_{0}";
    public const string CAMP_LEVEL = "UI/Icon/Camp/campsite{0}";
    /// <summary>
    /// A complete path without a placeholder, to be used as it stands.
    /// </summary>
    public const string CAMP_KILL_ICON = "UI/Icon/Camp/zombie";
    public const string CAMP_GET_TYPE_ITEM_ICON = "UI/Icon/Camp/people";
    public const string CAMP_SKILL_BG = "UI/Main/bg{0}";
    public const string SKILL_ITEM_BG = "UI/Icon/Skill/skill_bg{0}";
    public const string SKILL_ITEM_LV_BG = "UI/Icon/Skill/skill_1bg{0}";
    public const string SKILL_ITEM_POSITIVE_BG = "UI/Icon/Skill/positive/skill_bg{0}";
    public const string CAMP_SKILL_BG_HAVE = "UI/Icon/Camp/bg5";
    public const string CAMP_SKILL_BG_NONE = "UI/Icon/Camp/bg";
    /// <summary>
    /// Four arguments joined without separators: 1, 0, 2 and 1 give "UI/Icon/Quality/1021". Their
    /// order matters, and parts of more than one digit can run together into the same path.
    /// </summary>
    public const string QUALITY_ITEM_ICON = "UI/Icon/Quality/{0}{1}{2}{3}";
    public const string QUALITY_ITEM_ICON_NONE = "UI/Icon/Quality/bg3";
    /// <summary>
    /// The same path as QUALITY_ITEM_ICON_NONE but a separate constant, so changing one leaves the
    /// other.
    /// </summary>
    public const string CLOTH_ICON = "UI/Icon/Quality/bg3";
    public const string LIMIT_WEAPON_ACTIVITY = "UI/LimitWeapon/{0}";
    /// <summary>
    /// The argument sits before a fixed suffix: "abc" gives "UI/Icon/Weapon/Sub/abc_head".
    /// </summary>
    public const string LIMIT_WEAPON_HEAD = "UI/Icon/Weapon/Sub/{0}_head";
    public const string CLOSED_BUTTON = "Plate/button_disabled";
}
