namespace Grimlet.Game;

// The camp buffs that carry into fights.
public partial class NpcMgr
{
    /// <summary>The buff that is not bought but grows with the population.</summary>
    public const string PopulationBuff = "buff_atkNpc";

    /// <summary>Creates the missing buffs, and makes each available or not by the camp level.</summary>
    public void InitCampBuff(bool isSave)
    {
        int campLevel = CalCampLevel();
        foreach (var row in Tables.CampBuffConfig.items)
        {
            CampBuffMap.TryAdd(row.id, new SkillItemDTO { id = row.id, level = row.unlockCost == 0 ? 1 : 0 });
            CampBuffMap[row.id].state = campLevel < row.campLevel ? WeaponStateConstVal.NONE : WeaponStateConstVal.EXIST;
        }

        if (isSave)
            SaveData();
    }

    public bool LockBuff(SkillItemDTO buff) => buff.level == 0 || buff.state == WeaponStateConstVal.NONE;

    /// <summary>The values of a buff at its level, or its neutral value while it is locked; null for an unknown buff.</summary>
    public float[]? GetBuffParam(string key)
    {
        if (!CampBuffMap.TryGetValue(key, out var buff) || Tables.GetCampBuffById(key) is not { } row)
            return null;

        return LockBuff(buff) ? [row.initValue] : Tables.CampBuffDataConfig.Get(buff.level)?.Column<float[]>(key);
    }

    public void ResetNpcAtkLevel()
    {
        int population = GetTotalNum(true);
        int level = 1 + Tables.CampBuffDataConfig.items.SkipLast(1).TakeWhile(row => population >= row.buff_atkNpc_cost[0]).Count();
        if (CampBuffMap.TryGetValue(PopulationBuff, out var buff) && buff.level != level)
            Store(ref buff.level, level);
    }
}
