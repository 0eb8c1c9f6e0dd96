/*
 * Sets a picture and the pedestal sprite whose path takes the quality's number, and for guns the
 * glow as well.
 */
namespace Grimlet.Game;

/// <summary>A picture on the lit pedestal of a quality.</summary>
public sealed class WeaponStage : Widget
{
    [Bind] private Image m_Pedestal = null!;

    [Bind] public Image Picture { get; private set; } = null!;

    [Bind] public QualityGlow Glow { get; private set; } = null!;

    public void Show(string picture, int quality, string pedestals = CommonResourceConstVal.MAIN_UI_WEAPON_DOWN_PATH)
    {
        Picture.SetSprite(picture);
        m_Pedestal.SetSprite(string.Format(pedestals, quality));
    }

    /// <summary>
    /// The step serves as the quality; step 0 gets pedestal 0 and has its glow cleared.
    /// </summary>
    public void ShowGun(string picture, int step)
    {
        Show(picture, step);
        Glow.ShowStep(step);
    }
}
