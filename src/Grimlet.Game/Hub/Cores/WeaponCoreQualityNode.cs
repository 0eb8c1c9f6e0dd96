/*
 * Draws one row for each common core group in table order; InitOnceInfo must come before
 * ShowUiNode, because it makes the row pool and keeps the overlay that the rows are given.
 */
namespace Grimlet.Game;

/// <summary>The list of common core groups, from the lowest rank.</summary>
public sealed class WeaponCoreQualityNode : Widget
{
    [Bind] private SkillUI_CoreQualitItemUI m_CoreQualitItemUI = null!;

    private RowPool<SkillUI_CoreQualitItemUI> m_Pool = null!;
    private WeaponCoreTotalNode m_Rules = null!;

    public void InitOnceInfo(WeaponCoreTotalNode rules)
    {
        m_Rules = rules;
        m_Pool = new RowPool<SkillUI_CoreQualitItemUI>(m_CoreQualitItemUI);
    }

    public void ShowUiNode() => m_Pool.Fill(Tables.CommonCoreLocationMapData, (row, group) => row.ShowUiNode(group, m_Rules));
}
