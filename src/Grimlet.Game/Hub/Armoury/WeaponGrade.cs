namespace Grimlet.Game;

/// <summary>The colour, backdrop and glow that tell how good a weapon is.</summary>
internal static class WeaponGrade
{
    private const int CommonQuality = 2;

    /// <summary>Only main weapons have a quality of their own.</summary>
    public static int QualityOf(ItemItem weapon) => IsGun(weapon) ? weapon.qualevel : CommonQuality;

    /// <summary>What the path of its glow takes for a quality.</summary>
    public static string GlowOf(ItemItem weapon) => IsGun(weapon) ? $"{weapon.qualevel}" : "common";

    public static void ShowBackdrop(Image backdrop, ItemItem weapon) =>
        backdrop.SetSprite(string.Format(CommonResourceConstVal.MAIN_UI_WEAPON_DOWN_PATH, QualityOf(weapon)));

    /// <summary>Puts the glow of the weapon's quality under a node, in place of any that it had.</summary>
    public static void AddGlow(Node parent, ItemItem weapon)
    {
        parent.DestroyChildren();
        AddGlow(parent, GlowOf(weapon));
    }

    public static Color QualityColor(int index)
    {
        var colors = GeneralSetting.Colors(GeneralConfigConstVal.QUALITY_COLOR);
        return colors[Math.Clamp(index, 0, colors.Length - 1)];
    }

    /// <param name="parent">The widget behind the weapon's picture.</param>
    /// <param name="quality">A quality's number, or "common".</param>
    public static void AddGlow(Node parent, string quality)
    {
        if (Tables.EffectData.Get(EffectConstVal.QUALITY) is { } glow)
            UiTools.GetEffect(Tip.Format(glow.path, quality), parent);
    }

    private static bool IsGun(ItemItem weapon) => weapon.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON;
}
