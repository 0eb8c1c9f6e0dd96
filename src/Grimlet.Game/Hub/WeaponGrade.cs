namespace Grimlet.Game;

/// <summary>How the hub presents a weapon that is still to be won.</summary>
internal static class WeaponGrade
{
    public static void ShowLetter(Text label, ItemItem weapon)
    {
        label.Value = GameConstVal.NumToStr[weapon.ranklevel];
        label.Color = QualityColor(weapon.ranklevel - 1);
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
        if (Global.gApp.gGameData.EffectData.Get(EffectConstVal.QUALITY) is { } glow)
            UiTools.GetEffect(Tip.Format(glow.path, quality), parent);
    }
}
