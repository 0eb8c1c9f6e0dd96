/*
 * Reads the total from the skill manager.
 */
namespace Grimlet.Game;

/// <summary>Talent upgrades bought in all.</summary>
public sealed class SkillUpgradeFilter : RisingFilter
{
    public override double GetDefault(float[] condition) => Managers.GetSkillMgr().GetTimes();

    public override string GetUnfinishTips(float[] condition) => "";

    /// <summary>
    /// Takes the total, not the event's amount, so a repeated event adds nothing.
    /// </summary>
    protected override double CampTaskProgress(float[] condition, double current, double amount) => Highest(condition, current);
}
