namespace Grimlet.Game;

/// <summary>A talent as it stands at one moment: its values, and what its next upgrade is and costs.</summary>
public sealed record Talent(SkillItem Skill, int Level, int Step)
{
    public bool IsHp => Skill.id == GameConstVal.SExHp;

    public bool IsLearned => Level > 0;

    public int LevelCap => Steps[Step].maxLevel;

    /// <summary>At the top level of its step, an upgrade raises the step and leaves the level.</summary>
    public bool StepsUpNext => !IsHp && Level == LevelCap;

    /// <summary>Whether the next upgrade uses up one of the draws that the player's level allows, however it is paid.</summary>
    public bool CountsAsDraw => !IsHp && !StepsUpNext;

    public bool IsMastered => StepsUpNext ? Step == Steps.Length - 1 : BaseValue(Level + 1) is null || DirectCost is not [_, _, ..];

    public float Value => ValueAt(Level, Step);

    /// <summary>What the next upgrade costs without a draw, as [item id, amount].</summary>
    public int[]? DirectCost => !IsLearned ? Skill.active_cost
        : StepsUpNext ? Steps[Step].Column<int[]>(Skill.id + GameConstVal.Cost)
        : Tables.SkillDataConfig.Get(Level)?.Column<int[]>(Skill.id + GameConstVal.Cost);

    public string Description
    {
        get
        {
            if (IsMastered)
                return Tip.Text(Skill.max_desc, Shown(Value));

            string next = Shown(StepsUpNext ? ValueAt(Level, Step + 1) : ValueAt(Level + 1, Step));
            return IsLearned ? Tip.Text(Skill.desc, Shown(Value), next) : Tip.Text(Skill.desc_nolearn, next);
        }
    }

    /// <summary>Whether the player can buy another heart outright.</summary>
    public static bool HeartIsInReach =>
        TalentTipBox.SellsUpgrades
        && Of(Tables.SkillData[GameConstVal.SExHp]) is { IsMastered: false, DirectCost: [var currency, var price, ..] }
        && Inventory.GetItem(currency) >= price;

    private static SkillStepUpItem[] Steps => Tables.SkillStepUpConfig.items;

    public static Talent Of(SkillItem skill) =>
        new(skill, Managers.GetSkillMgr().GetSkillLevel(skill.id), Managers.GetSkillMgr().GetSkillStep(skill.id));

    public float ValueAt(int level, int step) => BaseValue(level) + (IsHp ? 0f : Steps[step].Column<float>(Skill.id)) ?? Skill.init;

    /// <summary>A value as the gain over not having the talent.</summary>
    public string Shown(float value) => Passes.GetParamStr(Skill, value);

    /// <summary>Records the next upgrade.</summary>
    public void Upgrade()
    {
        var skills = Managers.GetSkillMgr();
        if (CountsAsDraw)
            skills.SetTimes();
        if (StepsUpNext)
            skills.SetSkillStep(Skill.id, Step + 1);
        else
            skills.LevelUp(Skill.id);
    }

    /// <summary>Marks a price with what it buys, for the reports.</summary>
    public ItemDTO Labelled(ItemDTO price)
    {
        price.paramStr1 = $"{Managers.GetSkillMgr().GetTimes()}";
        price.paramStr2 = Skill.id;
        price.paramStr3 = $"{(StepsUpNext ? Step : Level)}";
        return price;
    }

    private float? BaseValue(int level) => Tables.SkillDataConfig.Get(level)?.Column<float[]>(Skill.id) is [var value, ..] ? value : null;
}
