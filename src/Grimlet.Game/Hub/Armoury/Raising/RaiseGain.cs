namespace Grimlet.Game;

/// <summary>A gun's attack, and what its super state adds to it.</summary>
public sealed class RaiseGain : Widget
{
    [Bind] private Text m_CurVal = null!, m_IncreaseVal = null!;

    public void Show(ItemItem gun)
    {
        double before = WeaponLook.RaiseAttack(gun, raised: false);
        m_CurVal.Value = UiTools.FormateMoney(before);
        m_IncreaseVal.Value = UiTools.FormateGain(before, WeaponLook.RaiseAttack(gun, raised: true));
    }
}
