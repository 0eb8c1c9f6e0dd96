namespace Grimlet.Game;

/// <summary>The name, the picture, the buildings and the size of a camp level.</summary>
internal static class CampLevelLook
{
    private const int TipNeeded = 4378;

    /// <summary>The table's bounds count ordinary survivors only. Those of the story have their room from the start, so it never changes as one comes.</summary>
    public static int Capacity(int level) => level == 0 ? 0 : Tables.NpcMax[2 * level - 1] + Tables.NotFreshNpcList.Count;

    /// <summary>Of one node for each level, shows that of the level; none for level 0.</summary>
    public static void ShowOnly(Node[] byLevel, int level)
    {
        foreach (var (index, node) in byLevel.Index())
            node.Active = index + 1 == level;
    }

    public static void ShowName(Text label, int level)
    {
        label.Tip = NameTip(level);
        label.Color = GeneralSetting.Colors(GeneralConfigConstVal.CAMP_LEVEL_NAME_COLOR)[level - 1];
    }

    /// <summary>What a buff or a good waits for, as "Needs a Settlement".</summary>
    public static string Needed(int level) => Tip.Text(TipNeeded, Tip.Text(NameTip(level)));

    public static void ShowPicture(Image picture, int level) => picture.SetSprite(Tip.Format(CommonResourceConstVal.CAMP_LEVEL, level));

    private static int NameTip(int level) => GeneralSetting.Ints(GeneralConfigConstVal.CAMP_LEVEL_NAME)[level - 1];
}
