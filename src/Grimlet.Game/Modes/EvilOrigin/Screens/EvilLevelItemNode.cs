namespace Grimlet.Game;

/// <summary>One grade on the challenge stage's track.</summary>
public sealed class EvilLevelItemNode : Widget
{
    private const float CompletedAlpha = 150f / 255f;

    [Bind] private Image m_LevelImage = null!, m_RankLevelImage = null!;
    [Bind("LevelImage")] private Tweener? m_Breathing;
    [Bind] private Node m_CurrentObject = null!, m_ClearanceObject = null!, m_GrayObject = null!;

    /// <param name="state">-1 for a grade not yet reached, 0 for the current one, 1 for a completed one.</param>
    public void SetUiInfo(int state, int rankLevel)
    {
        m_GrayObject.Active = state < 0;
        m_CurrentObject.Active = state == 0;
        m_ClearanceObject.Active = state > 0;
        m_Breathing?.Enabled = state == 0;
        m_LevelImage.Color = Color.White.WithAlpha(state > 0 ? CompletedAlpha : 1f);
        m_RankLevelImage.SetSprite(GameConstVal.NumToIcon[rankLevel]);
    }
}
