namespace Grimlet.Game;

/// <summary>A camp buff as it stands in the save: what it gives, and what its next level costs.</summary>
public sealed class CampBuffOffer(CampBuffItem row)
{
    public CampBuffItem Row => row;

    public int Level => Saved.level;

    public bool IsLocked => Survivors.LockBuff(Saved);

    public bool NeedsBiggerCamp => Saved.state == WeaponStateConstVal.NONE;

    public bool IsMastered => Level >= Tables.CampBuffDataConfig.items.Length;

    /// <summary>In hearts; for the buff that grows with the population, in survivors.</summary>
    public float Price => Level == 0 ? row.unlockCost : Cell(Level, row.id + GameConstVal.Cost);

    public bool IsAffordable => Inventory.GetItem(SpecialItemIdConstVal.RED_HEART) >= Price;

    public bool CanUpgrade => !IsLocked && !IsMastered && IsAffordable;

    /// <summary>The bonus of its level, or of the first while it has none.</summary>
    public string Bonus => BonusAt(Math.Max(1, Level));

    public string Description => this switch
    {
        { IsMastered: true } => Tip.Text(row.max_desc, Bonus),
        { Level: 0 } => Tip.Text(row.desc_nolearn, Bonus),
        _ => Tip.Text(row.desc, Bonus, BonusAt(Level + 1)),
    };

    private SkillItemDTO Saved => Survivors.CampBuffMap[row.id];

    /// <summary>Pays for the next level; false when the hearts do not suffice.</summary>
    public bool TryBuy()
    {
        int reason = Level == 0 ? BehaviorTypeConstVal.OPT_CAMP_BUFF_UNLOCK : BehaviorTypeConstVal.OPT_CAMP_BUFF_UPGRADE;
        var price = new ItemDTO(SpecialItemIdConstVal.RED_HEART, Price, reason) { paramStr1 = row.id };
        if (Level > 0)
            price.paramStr2 = $"{Level}";

        if (!Inventory.ReduceItem(price))
            return false;

        Saved.level++;
        Survivors.SaveData();
        return true;
    }

    private static float Cell(int level, string column) => Tables.CampBuffDataConfig.items[level - 1].Column<float[]>(column)![0];

    private string BonusAt(int level) => CampBUFF.GetPercentStr(row, Cell(level, row.id));
}
