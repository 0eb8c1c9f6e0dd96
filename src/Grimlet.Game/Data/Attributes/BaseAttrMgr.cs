namespace Grimlet.Game;

/// <summary>Level, currencies and energy. Amounts change through <see cref="GameItemFactory"/>, which saves after the setters.</summary>
public class BaseAttrMgr : BaseDataMgr<AttrDTO>
{
    private const int TipNameless = 129093;

    /// <summary>What <see cref="GetNextFreshTime"/> answers while energy is at its cap.</summary>
    public const int NotRefilling = -1000;

    public BaseAttrMgr() => OnInit();

    public static int EnergyLimit => GeneralSetting.Int(GeneralConfigConstVal.ENERGY_LIMIT);

    /// <summary>Set when the level rises; the main screen clears it as it celebrates.</summary>
    public bool LvUp { get; set; }

    public string Name
    {
        get => m_Data.name;
        set => SaveIfChanged(ref m_Data.name, value);
    }

    /// <summary>The name, or what stands in for it until the player has chosen one.</summary>
    public string ShownName => string.IsNullOrEmpty(Name) ? Tip.Text(TipNameless) : Name;

    public int RenameTimes
    {
        get => m_Data.renameTimes;
        set => SaveIfChanged(ref m_Data.renameTimes, value);
    }

    public override void OnInit() => InitOrCreate("attr", () => new AttrDTO());

    public void AfterInit() => FreshEnergy();

    public int GetLevel() => m_Data.level;

    public double GetGold() => m_Data.gold;

    public void SetGold(double gold) => m_Data.gold = gold;

    public double GetDiamond() => m_Data.diamond;

    public void SetDiamond(double diamond) => m_Data.diamond = diamond;

    public double GetHeart() => m_Data.redHeart;

    public void SetHeart(double heartCount) => m_Data.redHeart = heartCount;

    public double GetVEX() => m_Data.VEX;

    public void SetVEX(double VEX) => m_Data.VEX = VEX;

    public double GetExp() => m_Data.exp;

    public void SetExp(double exp) => m_Data.exp = exp;

    public double GetEnergy() => m_Data.energy;

    public void SetEnergy(double energy) => m_Data.energy = (int)energy;

    public double GetLastEnergyTime() => m_Data.lastEnergyTime;

    public void SetLastEnergyTime(double lastEnergyTime) => m_Data.lastEnergyTime = lastEnergyTime;

    /// <summary>Stores the experience and moves to the lowest level that it does not complete.</summary>
    public void ResetLevel(double curExp)
    {
        int level = LevelOf(curExp);
        LvUp |= level > m_Data.level;
        m_Data.exp = curExp;
        m_Data.level = level;
        SaveData();
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.CHAR_LEVEL, 0);
        Events.Broadcast(MsgIds.ExpChanged, curExp, level);
    }

    /// <summary>Adds the energy refilled since the refill clock; the part of a unit already waited carries over.</summary>
    public void FreshEnergy()
    {
        int before = m_Data.energy;
        int limit = EnergyLimit;
        double now = NowMills;
        while (m_Data.energy < limit && now - m_Data.lastEnergyTime >= RefillMills(m_Data.energy))
        {
            m_Data.lastEnergyTime += RefillMills(m_Data.energy);
            m_Data.energy++;
        }

        if (m_Data.energy >= limit)
            m_Data.lastEnergyTime = now;
        if (m_Data.energy != before)
            Events.Broadcast(MsgIds.EnergyChanged, GetEnergy());
        SaveData();
    }

    /// <summary>Whole seconds until the next unit of energy, or <see cref="NotRefilling"/>.</summary>
    public int GetNextFreshTime()
    {
        if (m_Data.energy < EnergyLimit && MillsToNextUnit() < 0)
            FreshEnergy();
        return m_Data.energy < EnergyLimit ? (int)(MillsToNextUnit() / 1000) : NotRefilling;
    }

    protected override void Repair()
    {
        // A level may need more experience than when it was reached. The player is given what he lacks.
        m_Data.exp = Math.Max(m_Data.exp, Tables.HeroDataConfig.Get(m_Data.level - 1)?.expRequire ?? 0);
        m_Data.level = LevelOf(m_Data.exp);
        m_Data.energy = Math.Max(0, m_Data.energy);
        foreach (var item in m_Data.owed.SelectMany(debt => debt.items))
        {
            if (Tables.ItemData.Get(item.itemId)?.showtype == ItemTypeConstVal.RANDOM_GEM)
                item.num = Math.Min(item.num, MostOfAKind);
        }
    }

    internal static int LevelOf(double exp)
    {
        var levels = Tables.HeroDataConfig.items;
        return (Array.Find(levels, row => exp < row.expRequire) ?? levels[^1]).level;
    }

    /// <summary>The fuller the bar, the slower it fills.</summary>
    private static double RefillMills(int held)
    {
        int secondsPerHeld = GeneralSetting.Int(GeneralConfigConstVal.ENEGRY_FRESH_PARAMS);
        return (GeneralSetting.Int(GeneralConfigConstVal.ENERGY_FRESH_SECONDS) + secondsPerHeld * held) * 1000.0;
    }

    private double MillsToNextUnit() => m_Data.lastEnergyTime + RefillMills(m_Data.energy) - NowMills;
}
