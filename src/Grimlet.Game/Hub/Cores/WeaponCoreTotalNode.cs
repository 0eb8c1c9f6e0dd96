/*
 * Lists a group's bonus steps beside its present level; ShowNode may be called again for another
 * grade and refills the same rows.
 */
namespace Grimlet.Game;

/// <summary>The levels at which a group earns its bonuses.</summary>
public sealed class WeaponCoreTotalNode : CoreOverlay
{
    private const int TipRules = 10175;
    private const int TipGroupLevel = 10176;

    [Bind] private Text m_TotalRulesTxt = null!, m_GroupLevel = null!;
    [Bind] private CoreLevelLine m_TotalLevelItem = null!;

    private RowPool<CoreLevelLine>? m_Pool;

    public void ShowNode(TotalGrade grade)
    {
        Node.Active = true;
        m_TotalRulesTxt.Value = Tip.Text(TipRules, GameConstVal.NumToStr[grade.Rank]);
        m_GroupLevel.Value = Tip.Text(TipGroupLevel, grade.Group.m_Level);
        m_Pool ??= new RowPool<CoreLevelLine>(m_TotalLevelItem);
        // Levels and bonuses are paired by position. With requirements 5, 10 and 20, a group at
        // level 10 has the first two lines stressed.
        m_Pool.Fill(grade.Row.gradeRequire.Zip(grade.Row.gradeParam), (line, step) =>
            line.Show(Tip.Text(TipAtLevel, step.First, grade.BonusText(step.Second)), stressed: grade.Group.m_Level >= step.First));
    }
}
