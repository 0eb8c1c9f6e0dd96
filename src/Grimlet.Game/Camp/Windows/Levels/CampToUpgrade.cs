/*
 * Reads the camp level on opening and shows its picture and name, so the new level must already
 * count by then.
 */
namespace Grimlet.Game;

/// <summary>Celebrates a new camp level.</summary>
public sealed class CampToUpgrade : BaseUi
{
    [Bind] private Button m_CloseBtn = null!;
    [Bind] private Image m_MatIcon = null!;
    [Bind] private Text m_MatName = null!;

    protected override void InitOnceInfo()
    {
        int level = Survivors.CalCampLevel();
        CampLevelLook.ShowPicture(m_MatIcon, level);
        CampLevelLook.ShowName(m_MatName, level);
        m_CloseBtn.OnClick(TouchClose);
    }
}
