namespace Grimlet.Game;

/// <summary>One player of the leaderboard, on the podium or in the list.</summary>
public sealed class RankUI_RankItem : Widget
{
    private const int TipPassesWon = 10078;
    private const int TipWeaponLevel = 10083;

    [Bind] private Text m_NameTxt = null!, m_GunsLvTxt = null!, m_PassNumTxt = null!;
    [Bind] private Image m_WeaponImg = null!;

    /// <summary>A row has its rank, and bare numbers under the list's headings; a place on the podium spells its numbers out.</summary>
    [Bind] private Text? m_RankTxt;

    public void Show(LeaderboardItemDTO entry, ItemItem weapon, bool isPlayer)
    {
        bool onPodium = m_RankTxt is null;
        Node.Active = true;
        m_RankTxt?.Value = $"{entry.rank}";
        m_NameTxt.Value = entry.name ?? "";
        m_WeaponImg.SetSprite(isPlayer ? WeaponLook.Picture(weapon) : WeaponLook.PictureAt(weapon, entry.weaponLv));
        m_GunsLvTxt.Value = onPodium ? Tip.Text(TipWeaponLevel, entry.weaponLv) : $"{entry.weaponLv}";
        m_PassNumTxt.Value = onPodium ? Tip.Text(TipPassesWon, entry.score) : $"{entry.score}";
    }
}
