/*
 * Init reads the gun's step, lets the subclass write its texts through Describe, and only then
 * points the box, whose size depends on them.
 */
namespace Grimlet.Game;

/// <summary>Explains one of a gun's two skills beside its icon.</summary>
public abstract class WeaponSkillBubble : BubblePanel
{
    private const int TipOpensAtQuality = 5317;
    private const string NotReachedColor = "#898989FF";

    [Bind] private PointedBubble m_Point = null!;

    [Bind] protected Text Title { get; private set; } = null!;

    public void Init(Vector3 point, ItemItem gun)
    {
        Describe(gun, Weapons.GetWeaponStepMinZero(gun.name));
        m_Point.PointAt(point);
    }

    protected abstract void Describe(ItemItem gun, int step);

    protected static Color LineColor(int lineStep, int gunStep) =>
        gunStep < lineStep ? ColorUtil.GetColor(NotReachedColor) : GeneralSetting.Colors(GeneralConfigConstVal.QUALITYTIPS_COLOR)[lineStep];

    protected static string UnlockNote(int step) => $"<color=red>{Tip.Text(TipOpensAtQuality, WeaponLook.QualityName(step))}</color>";
}
