namespace Grimlet.Game;

/// <summary>A weapon's rank letter on a badge of the rank's colour, with a plus for a companion that has been stepped up.</summary>
public sealed class RankBadge : Widget
{
    private const string Plates = "Frame/rank";

    [Bind] private Text m_Letter = null!, m_Quaplus = null!;
    [Bind] private Image m_Plate = null!;

    public void Show(ItemItem weapon, bool plus = false)
    {
        m_Letter.Value = GameConstVal.NumToStr[weapon.ranklevel];
        m_Plate.SetSprite(Plates + weapon.ranklevel);
        m_Quaplus.Node.Active = plus;
    }
}
