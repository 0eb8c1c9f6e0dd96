namespace Grimlet.Game;

/// <summary>A weapon's rank letter on a badge, with a plus for a companion that has been stepped up.</summary>
public sealed class RankBadge : Widget
{
    [Bind] private Text m_Letter = null!, m_Quaplus = null!;

    public void Show(ItemItem weapon, bool plus = false)
    {
        m_Letter.Value = GameConstVal.NumToStr[weapon.ranklevel];
        m_Quaplus.Node.Active = plus;
    }
}
