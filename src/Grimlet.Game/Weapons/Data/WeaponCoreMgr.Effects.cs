namespace Grimlet.Game;

// What the cores add up to: tables from an effect's name to its summed values.
public partial class WeaponCoreMgr
{
    /// <summary>The effects of the equipped cores.</summary>
    public readonly Dictionary<string, double[]> m_EquipEffects = [];

    /// <summary>The effects of all cores owned, with the groups' bonuses.</summary>
    public readonly Dictionary<string, double[]> m_CollecEffects = [];

    /// <summary>The groups' bonuses alone, for display.</summary>
    public readonly Dictionary<string, double[]> m_UiTotalEffects = [];

    /// <summary>The effects of all cores owned alone, for display.</summary>
    public readonly Dictionary<string, double[]> m_UiCollecEffects = [];

    /// <summary>How many levels higher guns fight than they are. A hundredth stands for one, so that it reads like the shares.</summary>
    public int ExtraGunLevels =>
        (int)Math.Round(100 * m_CollecEffects.GetValueOrDefault(GameConstVal.PlayerSkillGunLevels, []).FirstOrDefault());

    public void UpdateCoreCollecEffects() => SumCollection(m_CollecEffects, m_CollecEffects);

    public void UpdateCoreUiEffects() => SumCollection(m_UiTotalEffects, m_UiCollecEffects);

    public void UpdateCoreEquipEffects()
    {
        m_EquipEffects.Clear();
        foreach (var row in LevelRows(m_Data.m_EquipCores))
            AddEffect(m_EquipEffects, row.effectType1, row.gradeParam1);
    }

    /// <summary>The bonus that a group has earned by the sum of its levels.</summary>
    public double GetCoreTotalGradeProperty(int coreGroupId) =>
        GetCoreGroupDTOById(coreGroupId) is { } group && BonusOf(group) is { } bonus
            ? bonus.gradeRequire.Zip(bonus.gradeParam).Where(grade => group.m_Level >= grade.First).Sum(grade => grade.Second)
            : 0;

    /// <summary>100 for the values shown as percentages, 1 for counts and seconds.</summary>
    public int GetPropertyProportion(string effectType, int index) => (effectType, index) switch
    {
        (GameConstVal.PlayerSkillTank or GameConstVal.PlayerSkillAOEBomb, 1 or 2) => 1,
        (GameConstVal.PlayerSkillRepeatBomb, 1) => 1,
        _ => 100,
    };

    public string GetPropertyStr(string effectType, int desTipsId, double[] gradeParam) => gradeParam.Length == 0
        ? Tip.Text(desTipsId)
        : Tip.Text(desTipsId, [.. gradeParam.Select((value, i) => Math.Round(value * GetPropertyProportion(effectType, i), 6))]);

    private static IEnumerable<WeaponCore_dataItem> LevelRows(Dictionary<string, CoreDTO> cores) =>
        cores.Values.Select(core => LevelRow(core.id, core.level)).OfType<WeaponCore_dataItem>();

    private static WeaponCoreTotalGradeItem? BonusOf(CoreGroupDTO group) =>
        Tables.WeaponCoreGroup.Get(group.m_Id) is { } row
        && Tables.WeaponCoreTotalGrade.Get(row.totalGrade) is { effectType.Length: > 0 } bonus
        && bonus.gradeRequire.Length == bonus.gradeParam.Length
            ? bonus
            : null;

    /// <summary>The sum grows to the longest contribution, so that none is lost.</summary>
    private static void AddEffect(Dictionary<string, double[]> table, string effectType, double[] values)
    {
        if (string.IsNullOrEmpty(effectType))
            return;

        double[] sum = table.GetValueOrDefault(effectType, []);
        Array.Resize(ref sum, Math.Max(sum.Length, values.Length));
        for (int i = 0; i < values.Length; i++)
            sum[i] += values[i];
        table[effectType] = sum;
    }

    private void SumCollection(Dictionary<string, double[]> groupBonuses, Dictionary<string, double[]> coreEffects)
    {
        groupBonuses.Clear();
        coreEffects.Clear();
        foreach (var group in m_Data.m_AllCoreItems.Values)
        {
            double earned = GetCoreTotalGradeProperty(group.m_Id);
            if (earned != 0 && BonusOf(group) is { } bonus)
                AddEffect(groupBonuses, bonus.effectType, [earned]);
            foreach (var row in LevelRows(group.m_ItemMap))
                AddEffect(coreEffects, row.effectType2, row.gradeParam2);
        }
    }
}
