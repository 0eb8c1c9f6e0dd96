namespace Grimlet.Game;

/// <summary>One of the group's best seven.</summary>
public sealed class EvilLevelRankTop : Widget
{
    private const int TipWave = 10623;
    private const string OwnColor = "#6BFB8AFF";

    /// <summary>The run of survivors whose portraits the rivals borrow.</summary>
    private const int FirstFace = 90007, FaceCount = 19;

    [Bind] private Image m_AvatarImg = null!;
    [Bind] private Node m_EmptyObj = null!;
    [Bind] private Text m_WaveTxt = null!, m_NameTxt = null!;

    public void UpdateUi(EvilLeaderboardItemDTO? row)
    {
        m_AvatarImg.Node.Active = row is not null;
        m_EmptyObj.Active = row is null;
        m_WaveTxt.Value = row is null ? "" : Tip.Text(TipWave, row.wave);
        m_NameTxt.Value = row?.name ?? "";
        m_NameTxt.Color = ColorUtil.GetSpecialColor(row?.max == EvilLeaderboardItemDTO.OwnRow, OwnColor);
        if (row is not null)
            m_AvatarImg.SetSprite(row.max == EvilLeaderboardItemDTO.OwnRow ? Misc.Face : FaceOf(row.name));
    }

    /// <summary>Rivals have no pictures; a face drawn from the name stays the same from day to day.</summary>
    private static string FaceOf(string name) => Tables.ItemData[FirstFace + (name.Sum(letter => letter) % FaceCount)].image_grow;
}
