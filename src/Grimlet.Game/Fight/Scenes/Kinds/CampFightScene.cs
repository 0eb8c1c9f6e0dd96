using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>The defence of the camp, with every pet and a turret at the hero's side.</summary>
public sealed class CampFightScene(PassItem passData, int passMode) : OnFootFightScene(passData, passMode)
{
    private const string TurretPath = "Prefabs/Support/S_RoleTurret";
    private const string LurePath = "Prefabs/Common/AttractMonsterNode";

    private static readonly Vector3 s_turretSpot = new(0f, 3.5f, 0f);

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
        Managers.GetCampNpcBehaviorMgr().CalcCampFightTimeAndSaveData();
        base.OnDestroy();
    }

    protected override void Win()
    {
        base.Win();
        Managers.GetCampNpcBehaviorMgr().CoinBoxWaits = true;
    }

    protected override ModeEnum InitPassMode() => ModeEnum.NORMAL;

    protected override void InitWaves() => m_WaveMgr.InitCampPassInfo();

    protected override void InitPlayerData() => m_MainPlayerComp.InitCampPlayerInfo();

    protected override void PlanDrops() => m_PassResDropMgr.InitCamp(m_PassData, m_MapBornNode);
}
