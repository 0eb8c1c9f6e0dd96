namespace Grimlet.Game;

// Repairs, which answer false when the player cannot pay, and the fireworks.
public partial class CampNpcBehaviorMgr
{
    private const string FireworksEffect = "Prefabs/Effect/common/yingdiyanhua_1";
    private const int FireworksWeightTotal = 10000;
    private const int FireworksHeartRounds = 15;
    private const float FireworksSeconds = 5;
    private const float FireworksFirstHeartSeconds = 3;
    private const int RepairHeartRounds = 10;

    private static readonly Vector3 s_fireworksPosition = new(0, -16, 0);

    /// <summary>What it takes to mend all that is broken.</summary>
    public IEnumerable<RepairCost> DueRepairs => CampBuilding.All.Where(IsBroken).Select(CostOf).Concat(IsIntact ? [] : GetBuildRepairCosts());

    public bool GetNeedRepairBonFire() => IsBroken(CampBuilding.BonFire);

    public bool GetNeedRepairSlider() => IsBroken(CampBuilding.Slider);

    public bool GetNeedRepairMovie() => IsBroken(CampBuilding.Movie);

    public bool GetNeedRepairCook() => IsBroken(CampBuilding.Cook);

    public bool RepairBonFire() => Repair(CampBuilding.BonFire);

    public bool RepairSlider() => Repair(CampBuilding.Slider);

    public bool RepairMovie() => Repair(CampBuilding.Movie);

    public bool RepairCook() => Repair(CampBuilding.Cook);

    public int GetBornFireRepairTimes() => m_Data.BonFireRepairTimes;

    public int GetSliderRepairTimes() => m_Data.SliderRepairTimes;

    public int GetMoveRepairTimes() => m_Data.MovieRepairTimes;

    public int GetCookRepairTimes() => m_Data.CookRepairTimes;

    /// <summary>The main building: 1 intact, 0 ruined.</summary>
    public int GetCampBuildActiveSelf() => m_Data.CampBuildState;

    /// <summary>Whether the main building stands, or has yet to be built.</summary>
    public bool IsIntact => m_Data.CampBuildState >= 1;

    public void SetCampBuildActive(int state)
    {
        m_Data.CampBuildState = state;
        SaveData();
    }

    /// <summary>What mending an activity building costs now.</summary>
    public RepairCost GetRepairCost(RepairGoodsType building) => CostOf(building switch
    {
        RepairGoodsType.Slider => CampBuilding.Slider,
        RepairGoodsType.BoneFire => CampBuilding.BonFire,
        RepairGoodsType.Cook => CampBuilding.Cook,
        RepairGoodsType.Movie => CampBuilding.Movie,
        _ => throw new ArgumentOutOfRangeException(nameof(building)),
    });

    /// <summary>What rebuilding the main building costs at the camp's level.</summary>
    public RepairCost[] GetBuildRepairCosts() =>
    [
        .. GeneralSetting.Ints($"{GeneralConfigConstVal.CAMP_REPAIRLEVEL}{Survivors.CalCampLevel()}")
            .Chunk(3)
            .Select(entry => new RepairCost(entry[0], entry[1], SpecialItemIdConstVal.VEX, entry[2])),
    ];

    /// <summary>Rebuilds the main building from three materials; premium currency makes up for those that are short.</summary>
    public bool RepairBuild()
    {
        if (!RepairCost.TryPay(GetBuildRepairCosts(), BehaviorTypeConstVal.OPT_CAMP_REPAIR_BUILD))
            return false;

        CalcCampFightTime();
        double hearts = GeneralSetting.Int(GeneralConfigConstVal.CAMP_BUILD_REPAIRFALL) * Drops.GetResDropItem().bhvrDropTimes;
        Survivors.SpreadHearts((int)hearts, RepairHeartRounds);
        SetCampBuildActive(1);
        return true;
    }

    /// <summary>The hearts that the survivors drop for fireworks. They lie there from the purchase on, whether the show is watched or not.</summary>
    public void DropFireworksHearts()
    {
        var outcomes = GeneralSetting.Ints(GeneralConfigConstVal.CAMPFIREWORK_GETHEART)
            .Chunk(2)
            .Select(pair => (Weight: pair[0], Hearts: pair[1]))
            .ToList();
        int hit = Odds.FirstReaching(Odds.Roll(FireworksWeightTotal), outcomes.ConvertAll(outcome => outcome.Weight));
        var drawn = outcomes[Math.Max(0, hit)];
        Survivors.SpreadHearts(Drops.ScaleGift(drawn.Hearts), FireworksHeartRounds);
    }

    /// <summary>Lets off the fireworks from the camp shop, at which the survivors cheer and their hearts show.</summary>
    public void BuyCherrySucess()
    {
        Global.gApp.gResMgr.InstantiateObj(FireworksEffect).Position = s_fireworksPosition;
        if (ICampPanel.Current is { } panel)
        {
            panel.FreshNpcDropRes(FireworksFirstHeartSeconds, FireworksSeconds);
            panel.PlayNPCheerAnim(FireworksSeconds);
        }
    }

    private RepairCost CostOf(CampBuilding building) => RepairCost.OfActivityBuilding(building.PriceSetting, building.Repairs(m_Data));

    private bool IsBroken(CampBuilding building) => IsOpen(building) && GetCampCurTime() > building.OkTime(m_Data);

    private bool Repair(CampBuilding building)
    {
        double now = GetCampCurTime();
        if (now < building.OkTime(m_Data))
            return true;

        if (!RepairCost.TryPay([CostOf(building)], building.RepairReason))
            return false;

        building.Repairs(m_Data)++;
        StartWorking(building, true);
        foreach (var activity in building.Activities)
        {
            // The time that it lay broken pays nothing.
            activity.PaidUntil(m_Data) = Math.Max(activity.PaidUntil(m_Data), activity.RoundDown(now));
        }

        SaveData();
        DropScaled(GeneralSetting.Int(building.DropsSetting), building.DropPoint);
        ICampPanel.Current?.FreshCampDropRes(false);
        return true;
    }
}
