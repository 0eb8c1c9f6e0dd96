namespace Grimlet.Game;

/// <summary>The bonuses that a group of cores earns by the sum of its levels.</summary>
public sealed record TotalGrade(CoreGroupDTO Group, WeaponCoreTotalGradeItem Row, int Rank)
{
    /// <summary>How many of the requirements the group has met.</summary>
    public int Reached => Row.gradeRequire.Count(level => Group.m_Level >= level);

    public bool IsComplete => Reached == Row.gradeRequire.Length;

    public int Target => IsComplete ? Row.gradeRequire.LastOrDefault() : Row.gradeRequire[Reached];

    public static TotalGrade? Of(CoreGroupDTO group)
    {
        var config = Tables.WeaponCoreGroup[group.m_Id];
        return Tables.WeaponCoreTotalGrade.Get(config.totalGrade) is { } row ? new TotalGrade(group, row, config.ranklevel) : null;
    }

    public string BonusText(double bonus) => Tip.Text(Row.des, Math.Round(bonus * 100, 6));

    /// <summary>The bonus of the first so many requirements together.</summary>
    public string SumText(int requirements) => BonusText(Row.gradeParam.Take(requirements).Sum());
}
