/*
 * Fills the window once from the current camp level: its name, the population against the
 * capacity, and a row for each level.
 */
namespace Grimlet.Game;

/// <summary>The camp's level and population, and the levels that it can grow to.</summary>
public sealed class CampDetailUI : BaseUi
{
    private const int TipSurvivors = 4391;
    private const int TipCapacity = 4392;

    [Bind] private Button m_CloseBtn = null!;
    [Bind] private Text m_LevelText = null!, m_Cur = null!, m_Max = null!;
    [Bind] private CampDetailUI_DetailItemUI m_DetailItemUI = null!;

    protected override void InitOnceInfo()
    {
        int campLevel = Survivors.CalCampLevel();
        // The table has two entries to a level, so 12 entries give levels 1 to 6.
        var levels = Enumerable.Range(1, Tables.NpcMax.Length / 2);
        m_CloseBtn.OnClick(TouchClose);
        CampLevelLook.ShowName(m_LevelText, campLevel);
        // Each group is rounded before the sum: two groups of 1.5 count as 4, not 3.
        m_Cur.Value = Tip.Text(TipSurvivors, Survivors.NpcMap.Values.Sum(owned => CampGoods.Rounded(owned.num)));
        m_Max.Value = Tip.Text(TipCapacity, CampLevelLook.Capacity(campLevel));
        new RowPool<CampDetailUI_DetailItemUI>(m_DetailItemUI)
            .Fill(levels, (row, level) => row.Show(level, campLevel, CampLevelLook.Capacity(level - 1)));
    }
}
