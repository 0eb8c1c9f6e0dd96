/*
 * Fills one row for a common group: a cell for each kind of core, then the bonus earned by the sum
 * of their levels. A core's cell opens its detail popup, and the bonus button opens the rules
 * overlay handed in by the caller.
 */
namespace Grimlet.Game;

/// <summary>One common group: its three cores, and how far it is from its next bonus.</summary>
public sealed class SkillUI_CoreQualitItemUI : Widget
{
    private const int TipNoCore = 10171;
    private const int TipNoBonusYet = 5462;
    private const string RimSprites = "UI/Icon/CoreSkill/Core_skillRim";

    [Bind("Core")] private CoreCell[] m_Cells = [];
    [Bind] private Image m_QualitIcon = null!, m_AllLevelRim = null!, m_AllLevelIcon = null!;
    [Bind] private Button m_AllLevel = null!;
    [Bind] private ProgressBar m_AllLevelImg = null!;
    [Bind] private Text m_AllLevelAttrText = null!;

    public void ShowUiNode(WeaponCoreGroupItem config, WeaponCoreTotalNode rules)
    {
        var group = CoreRules.Cores.GetCoreGroupDTOById(config.id)!;
        m_QualitIcon.SetSprite(GameConstVal.NumToIcon[config.ranklevel]);
        foreach (var (kind, cell) in m_Cells.Index())
            UpdateItemDate(cell, group, kind);

        var grade = TotalGrade.Of(group);
        // A group without a bonus row hides the button and leaves the rest of the bonus part
        // unfilled.
        m_AllLevel.Node.Active = grade is not null;
        if (grade is null)
            return;

        m_AllLevel.OnClick(() => rules.ShowNode(grade));
        // Rank 1 uses the bare sprite name; rank 3, for instance, appends its number and loads
        // Core_skillRim3.
        m_AllLevelRim.SetSprite(config.ranklevel == 1 ? RimSprites : RimSprites + config.ranklevel);
        m_AllLevelIcon.SetSprite(grade.Row.icon);
        m_AllLevelImg.Show(group.m_Level, grade.Target);
        m_AllLevelAttrText.Value = grade.Reached > 0 ? grade.SumText(grade.Reached) : Tip.Text(TipNoBonusYet);
    }

    private static void UpdateItemDate(CoreCell cell, CoreGroupDTO group, int kind)
    {
        var core = group.CoreOfKind(kind);
        // A missing core turns off both the button's state display and its ButtonCtrl, and the
        // next line clears its tap handler.
        cell.Button?.ShowsState = cell.Node.Require<ButtonCtrl>().Enabled = core is not null;
        cell.Button?.OnClick(core is null ? null : () => WeaponCoreMsgUI.Open(group, kind));
        if (core is null)
            cell.ShowEmpty(kind, TipNoCore, grey: true);
        else
            cell.Show(core, CoreRules.Cores.IsCanUpCore(core));
    }
}
