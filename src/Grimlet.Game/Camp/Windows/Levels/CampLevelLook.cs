/*
 * Turns a camp level into its configured name, colour and picture.
 */
namespace Grimlet.Game;

/// <summary>The name and the picture of a camp level.</summary>
internal static class CampLevelLook
{
    public static void ShowName(Text label, int level)
    {
        // Levels count from 1 and the lists from 0, so level 0 would be out of range.
        label.Tip = GeneralSetting.Ints(GeneralConfigConstVal.CAMP_LEVEL_NAME)[level - 1];
        label.Color = GeneralSetting.Colors(GeneralConfigConstVal.CAMP_LEVEL_NAME_COLOR)[level - 1];
    }

    public static void ShowPicture(Image picture, int level) => picture.SetSprite(Tip.Format(CommonResourceConstVal.CAMP_LEVEL, level));
}
