/*
 * Adapts the fight to a hero in a vehicle. The base Init calls the overridden steps here, in the
 * order hero, camera, player data and drops; only then does this Init set up the car waves, fill
 * the effect cache and hide the shop, which needs the HUD panel that the base opened. Leaving
 * m_InNormalHandlePass unset marks the pass as not on foot.
 */
namespace Grimlet.Game;

/// <summary>The vehicle pass: the camera stands still, the road rolls by and the hero drives.</summary>
public sealed class CarFightScene(PassItem passData, int passMode) : FightScene(passData, passMode)
{
    private const string CarPath = "Prefabs/Carrie/Car_002";
    private const string RoadName = "SpecialRootNode";
    private const float RoadSpeedScale = 0.85f;
    private const float RoadDelay = 0.1f;
    private const int CachedDeathEffects = 5;
    private const int CachedRamEffects = 20;

    public override void Init()
    {
        base.Init();
        m_PropMgr.DisableDropCampNpc();
        m_WaveMgr.InitCarPassInfo();
        App.gGameCtrl.EffectCache.CacheEffect(EffectConfig.DeadEffect, CachedDeathEffects);
        App.gGameCtrl.EffectCache.CacheEffect(EffectConfig.DeadEffect1, CachedRamEffects);
        Panels.GetPanelCompent<FightUI>(Wndid.FightPanel)?.gameShop.Node.Active = false;
        Passes.EnterCarPass();
    }

    protected override ModeEnum InitPassMode() => ModeEnum.NORMAL;

    protected override void CreateMainPlayer()
    {
        base.CreateMainPlayer();
        // Runs on the fight's timers, so the road is looked up only once Update is ticking, after
        // Init.
        m_TimerMgr.After(RoadDelay, SlowRoad);
    }

    protected override void CreateFightCamera()
    {
        App.gCamCompt.Node.Position = Vector3.Zero;
        App.gCamCompt.Enabled = false;
        MountCamera(CameraFolder + "CarCamera2");
    }

    protected override void InitPlayerData()
    {
        m_MainPlayerComp.InitCarPlayerInfo(CarPath);
        // The vehicle is sought among the hero's parents, so InitCarPlayerInfo has to come first;
        // if none is found, no effect is selected.
        m_MainPlayer.GetInParents<BaseCarrie>()?.SelectCarModeEffect();
    }

    protected override void GeneratePassResDropMgr()
    {
        base.GeneratePassResDropMgr();
        // Uses the manager that the base call has just created.
        m_PassResDropMgr.InitCar(m_PassData, m_MapBornNode);
    }

    private static void SlowRoad()
    {
        foreach (var stretch in World.Current.FindNode(RoadName)?.GetAllInChildren<LoopRoll>() ?? [])
            stretch.SetSpeedScale(RoadSpeedScale);
    }
}
