namespace Grimlet.Game;

/// <summary>One of the group's best seven.</summary>
public sealed class EvilLevelRankTop : Widget
{
    private const int TipWave = 10623;
    private const string OwnColor = "#6BFB8AFF";

    [Bind] private Node m_AvatarImg = null!, m_EmptyObj = null!;
    [Bind] private Text m_WaveTxt = null!, m_NameTxt = null!;

    public void UpdateUi(EvilLeaderboardItemDTO? row)
    {
        m_AvatarImg.Active = row is not null;
        m_EmptyObj.Active = row is null;
        m_WaveTxt.Value = row is null ? "" : Tip.Text(TipWave, row.wave);
        m_NameTxt.Value = row?.name ?? "";
        m_NameTxt.Color = ColorUtil.GetSpecialColor(row?.max == EvilLeaderboardItemDTO.OwnRow, OwnColor);
    }
}
