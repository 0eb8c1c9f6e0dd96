namespace Grimlet.Game;

/// <summary>The defence of the camp, with every pet and a turret at the hero's side.</summary>
public sealed class CampFightScene(PassItem passData, int passMode) : OnFootFightScene(passData, passMode)
{
    private const string TurretPath = "Prefabs/Support/S_RoleTurret";
    private const string LurePath = "Prefabs/Common/AttractMonsterNode";

    private static readonly Vector3 s_turretSpot = new(0f, 3.5f, 0f);

    /// <summary>The share of their health that the crystals had left at the win, and the finishing drops that it brought.</summary>
    public (float CrystalHealth, int Drops) Finish { get; private set; }

    public override void Init()
    {
        base.Init();
        App.gResMgr.InstantiateObj(TurretPath, App.gBulletNode).Position = s_turretSpot;
        App.gResMgr.InstantiateObj(LurePath, m_MainPlayer);
    }

    public override void DelayWin() => ShowWinPopup(Result.ShowCampWinPopup);

    public override void DelayLose()
    {
        Pause();
        Result.ShowCampLosePopup(FightGold);
    }

    public override void OnDestroy()
    {
        Camp.CalcCampFightTimeAndSaveData();
        base.OnDestroy();
    }

    protected override void Win()
    {
        base.Win();
        Camp.CoinBoxWaits = true;
        float crystalHealth = CrystalHealth();
        Finish = (crystalHealth, AddFinishingDrops(crystalHealth));
    }

    protected override ModeEnum InitPassMode() => ModeEnum.NORMAL;

    protected override void InitWaves() => m_WaveMgr.InitCampPassInfo();

    protected override void InitPlayerData() => m_MainPlayerComp.InitCampPlayerInfo();

    protected override void PlanDrops() => m_PassResDropMgr.InitCamp(m_PassData, m_MapBornNode);

    private float CrystalHealth()
    {
        var crystals = GetCrytalCtrl()?.GetAllCrystal() ?? [];
        float max = crystals.Sum(crystal => crystal.GetMaxHp());
        return max > 0f ? crystals.Sum(crystal => Math.Max(0f, crystal.GetCurHp())) / max : 0f;
    }

    /// <summary>Adds drops to the finds, the more the better the crystals were guarded, and returns their number.</summary>
    private int AddFinishingDrops(float crystalHealth)
    {
        int[] pairs = Tables.PassSpecialCfg[Managers.GetBaseAttrMgr().GetLevel()].campFinishRand;
        float fullCount = m_MainPlayerComp.GetPlayerSkillMgr()
            .GetPlayerSkillRandom(m_PassData.stepUpFallTimes, GameConstVal.PlayerSkillStepSource, 0);
        int drops = 0;
        for (int rolls = (int)MathF.Ceiling(fullCount * crystalHealth); rolls > 0; rolls--)
        {
            if (Odds.DrawId(pairs) is not { } itemId)
                continue;

            m_MainPlayerComp.GetPlayerData().AddDropRes(Tables.ItemData[itemId].name, 1);
            drops++;
        }

        return drops;
    }
}
