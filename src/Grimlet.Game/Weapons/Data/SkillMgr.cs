/*
 * Holds each talent's level, state and step in a save record and joins them with the tables to
 * give prices and fight values. Buying an upgrade takes separate calls: CanLevelUp checks,
 * GetSkillUpdateItem prices, LevelUp raises the level and SetTimes counts it, while the caller
 * pays. That count is shared by all talents and drives the price and the health level that
 * ResetHpLevel guarantees. AfterInit works on the record that OnInit sets up, so it has to come
 * later.
 */
using static Grimlet.Game.WeaponStateConstVal;

namespace Grimlet.Game;

/// <summary>Keeps the talents, prices the next upgrade and gives each talent's value to the fight. The talent screen pays.</summary>
public class SkillMgr : BaseDataMgr<SkillDTO>
{
    public SkillMgr() => OnInit();

    private static SkillStepUpItem[] Steps => Tables.SkillStepUpConfig.items;

    public override void OnInit()
    {
        Init("skill");
        m_Data ??= new SkillDTO();
    }

    public void AfterInit()
    {
        // Runs on each call, so the default talent returns to this state whatever was saved for
        // it.
        SetSkillState(GeneralSetting.Text(GeneralConfigConstVal.DEFAULT_SKILL), EXIST);
        int hpLevel = GetSkillLevel(GameConstVal.SExHp);
        if (!m_Data.isRemoveHpTimes)
        {
            // With 12 upgrades counted and health at level 3, 9 remain. The flag is saved along
            // with the count, or the next start would subtract again.
            m_Data.times -= hpLevel;
            m_Data.isRemoveHpTimes = true;
        }

        SaveData();
        // Comes after the correction above because the guarantee is worked out from the upgrade
        // count.
        ResetHpLevel(hpLevel);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.SKILL_UPGRADE, 0);
    }

    public int GetSkillLevel(string skillName) => Record(skillName).level;

    public void SetSkillLevel(string skillName, int level) => SaveIfChanged(ref Record(skillName).level, level);

    public int GetSkillStep(string skillName) => Record(skillName).step;

    public void SetSkillStep(string skillName, int step) => SaveIfChanged(ref Record(skillName).step, step);

    public int GetSkillState(string skillName) => Record(skillName).state;

    /// <summary>Talents have no unlock condition: asking makes a locked one new.</summary>
    public int GetSkillState(SkillItem itemConfig, int curCharLevel)
    {
        if (GetSkillState(itemConfig.id) == NONE)
            SetSkillState(itemConfig.id, NEW);
        return GetSkillState(itemConfig.id);
    }

    public void SetSkillState(string skillName, int state) => SaveIfChanged(ref Record(skillName).state, state);

    public Dictionary<string, int> GetSkillLvMap() =>
        m_Data.itemMap.Where(entry => entry.Value.state > NONE).ToDictionary(entry => entry.Key, entry => entry.Value.level);

    public int GetTimes() => m_Data.times;

    /// <summary>Counts one bought upgrade.</summary>
    public void SetTimes()
    {
        m_Data.times++;
        SaveData();
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.SKILL_UPGRADE, 0);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.TEMP_SKILL_UPGRADE, 1);
        Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.UP_SKILL, 1);
    }

    /// <summary>How many upgrades the player's level allows in all; they come in batches.</summary>
    public int GetUpgradeAllowance()
    {
        int batch = GeneralSetting.Int(GeneralConfigConstVal.LEVEL_SKILL_TIMES);
        // Integer division drops the unfinished batch: level 17 with batches of 5 allows 15
        // upgrades.
        return Managers.GetBaseAttrMgr().GetLevel() / batch * batch;
    }

    /// <summary>The price of the next upgrade; null after the last one.</summary>
    public ItemDTO? GetSkillUpdateItem() => Tables.SkillDataConfig.Get(m_Data.times + 1) is { } row
        ? new ItemDTO(SpecialItemIdConstVal.GOLD, row.coinCost, BehaviorTypeConstVal.OPT_SKILL_UPDATE)
        : null;

    public bool CanUpdateSkill() =>
        m_Data.times < GetUpgradeAllowance()
        && Passes.GetCurPassId() > GeneralSetting.Int(GeneralConfigConstVal.SKILL_UI_OPEN_LEVEL)
        && Array.Exists(Tables.SkillData.items, skill => CanLevelUp(skill, ignoreHp: true));

    public bool CanLevelUp(SkillItem skillItem, bool ignoreHp)
    {
        if ((ignoreHp && skillItem.id == GameConstVal.SExHp) || GetSkillUpdateItem() is not { } price)
            return false;

        // An empty array means that the next level has no values for this talent, which ends its
        // upgrades.
        return ValuesAt(skillItem.id, GetSkillLevel(skillItem.id) + 1).Length > 0
            && skillItem.weight > 0
            && Inventory.CanReduce(price);
    }

    /// <summary>Neither pays nor counts the upgrade.</summary>
    public bool LevelUp(string skillName)
    {
        int level = GetSkillLevel(skillName);
        if (level >= Tables.SkillDataConfig.items.Length)
            return false;

        SetSkillLevel(skillName, level + 1);
        ORBISAnalyticsManager.trackEvent("af_vj_skill");
        return true;
    }

    /// <summary>Raises the health talent to the level that the upgrade count guarantees; true when that was a rise.</summary>
    public bool ResetHpLevel(int hpLevel)
    {
        int[] thresholds = GeneralSetting.Ints(GeneralConfigConstVal.HP_SKILL_SECURITY_AT_THE_END);
        if (hpLevel > thresholds.Length)
            SetSkillLevel(GameConstVal.SExHp, thresholds.Length);

        // The comparison is strict: with thresholds 5, 12 and 20, the 12th upgrade still
        // guarantees level 1 and the 13th gives level 2.
        int guaranteed = thresholds.Count(threshold => threshold < m_Data.times);
        if (hpLevel >= guaranteed)
            return false;

        SetSkillLevel(GameConstVal.SExHp, guaranteed);
        return true;
    }

    public int CalStep(SkillItem cfg) => CalStep(cfg, GetSkillLevel(cfg.id));

    public int CalStep(SkillItem cfg, int curLv)
    {
        // Takes the first row that reaches the level, so rows must ascend by maxLevel. With limits
        // 10, 20 and 30, level 10 gives step 0, level 11 step 1, and level 35 falls back to the
        // last step.
        int step = Array.FindIndex(Steps, row => curLv <= row.maxLevel);
        return step >= 0 ? step : Steps.Length - 1;
    }

    /// <summary>The talent's value now: that of its level plus that of its step.</summary>
    public float CalSkillParam(string skillName)
    {
        var record = Record(skillName);
        if (record.level == 0)
            return Tables.SkillData[skillName].init;

        // Uses the stored step, which LevelUp leaves alone; a new level alone does not change this
        // second part.
        return ValuesAt(skillName, record.level).FirstOrDefault()
            + Steps[record.step].Column<float>(skillName);
    }

    public float GetHitTimeSkillParam() => CalSkillParam(GameConstVal.SExHitTime);

    protected override void Repair()
    {
        foreach (var (id, record) in m_Data.itemMap)
        {
            if (Tables.SkillData.Get(id) is not { } skill)
                continue;

            record.level = Math.Clamp(record.level, 0, Tables.SkillDataConfig.items.Length);
            // The level is clamped first because CalStep reads it back from this record. The step
            // may be ahead of the level but not behind it, except for health, whose lower bound is
            // 0.
            record.step = Math.Clamp(record.step, skill.id == GameConstVal.SExHp ? 0 : CalStep(skill), Steps.Length - 1);
        }
    }

    private static float[] ValuesAt(string skillName, int level)
    {
        if (Tables.SkillDataConfig.Get(level) is { } row)
            return row.Column<float[]>(skillName) ?? [];

        Log.Error(skillName + "在等级表中不存在");
        return [];
    }

    /// <summary>
    /// Even a read adds a missing talent, at level 0, so don't call this for new names while
    /// enumerating itemMap. The record is a class instance, which lets the setters pass its fields
    /// by ref and change the stored data.
    /// </summary>
    private SkillItemDTO Record(string name) =>
        m_Data.itemMap.TryGetValue(name, out var record) ? record : m_Data.itemMap[name] = new SkillItemDTO(name, 0);
}
