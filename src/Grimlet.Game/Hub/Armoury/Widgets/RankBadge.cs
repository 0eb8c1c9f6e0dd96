namespace Grimlet.Game;

/// <summary>A weapon's rank letter in the rank's colour, with a plus for a companion that has been stepped up.</summary>
public sealed class RankBadge : Widget
{
    [Bind] private Text m_Letter = null!, m_Quaplus = null!;
    [Bind] private Image m_Rim = null!;

    public void Show(ItemItem weapon, bool plus = false)
    {
        m_Letter.Value = GameConstVal.NumToStr[weapon.ranklevel];
        m_Rim.Color = m_Letter.Color = m_Quaplus.Color = WeaponLook.QualityColor(weapon.ranklevel - 1);
        m_Quaplus.Node.Active = plus;
    }
}
