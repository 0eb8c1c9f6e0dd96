/*
 * Draws one board row with place, name, wave and weapon, styled by rank; every call sets each
 * background and the self marker on or off, so nothing of an earlier entry remains.
 */
namespace Grimlet.Game;

/// <summary>One row of an evil-origin board.</summary>
public sealed class EvilRankUI_RankItem : Widget
{
    /// <summary>For the first three places, and for all others.</summary>
    private static readonly string[] s_colors =
        [ColorUtil.m_GoldColor, ColorUtil.m_SilverColor, ColorUtil.m_CopperColor, ColorUtil.m_DeaultColor];

    /// <summary>In the order of the colours.</summary>
    [Bind("RankBg")] private Node[] m_RankBgs = [];

    [Bind] private Node m_SelfBg = null!;
    [Bind] private Text m_RankTxt = null!, m_NameTxt = null!, m_Wavetxt = null!, m_GunName = null!;
    [Bind] private Image m_GunImg = null!, m_GunStage = null!;

    public void UpdateUi(EvilLeaderboardItemDTO itemDTO, bool isSelf, int rank)
    {
        // Ranks start at 1. Rank 1 gives look 0, rank 3 gives 2, and ranks 4 and 100 both give 3;
        // a rank of 0 would fail at the colour lookup.
        int look = Math.Min(rank, s_colors.Length) - 1;
        foreach (var (index, background) in m_RankBgs.Index())
            background.Active = index == look;
        m_SelfBg.Active = isSelf;
        m_RankTxt.Value = $"{rank}";
        m_NameTxt.Value = itemDTO.name;
        m_Wavetxt.Value = $"{itemDTO.wave}";
        m_GunName.Color = m_NameTxt.Color = m_Wavetxt.Color = ColorUtil.GetColor(s_colors[look]);

        var weapon = Tables.ItemData[itemDTO.weapon];
        m_GunStage.SetSprite(GameConstVal.EvilNumToIcon[weapon.ranklevel]);
        // The player's own picture comes from WeaponLook, those of others straight from the item
        // table.
        m_GunImg.SetSprite(isSelf ? WeaponLook.Picture(weapon) : weapon.image_grow);
        m_GunName.Tip = weapon.sourceLanguage;
    }
}
