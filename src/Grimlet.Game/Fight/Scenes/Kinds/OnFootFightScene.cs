namespace Grimlet.Game;

/// <summary>What all passes but the vehicle pass share: a hero on foot, a camera that follows, and a shop.</summary>
public abstract class OnFootFightScene : FightScene
{
    protected const string MainCameraPath = CameraFolder + "MainCamera";

    private const int CachedDeathEffects = 20;
    private const float HintSeconds = 40f;

    protected OnFootFightScene(PassItem passData, int passMode) : base(passData, passMode)
    {
        m_InNormalHandlePass = true;
        GenerateShopGamingInfos();
    }

    protected virtual string CameraPath => MainCameraPath;

    /// <summary>Whether the boy may turn up with a hint.</summary>
    protected virtual bool HasHints => false;

    /// <summary>The report mode of the passes that count as replays once the normal line is finished.</summary>
    protected static ModeEnum ModeByLine => Passes.GetHasPassedMaxPass() ? ModeEnum.RE_NORMAL : ModeEnum.NORMAL;

    public override void Init()
    {
        base.Init();
        InitWaves();
        App.gGameCtrl.EffectCache.CacheEffect(EffectConfig.DeadEffect, CachedDeathEffects);
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        Weapons.ClearFreeSecondWpn();
    }

    /// <summary>Tells the wave manager how tough this kind's monsters are.</summary>
    protected abstract void InitWaves();

    protected virtual void PlanDrops() => m_PassResDropMgr.InitNormal(m_PassData, m_MapBornNode);

    protected sealed override void GeneratePassResDropMgr()
    {
        base.GeneratePassResDropMgr();
        PlanDrops();
    }

    protected sealed override void CreateFightCamera()
    {
        MountCamera(CameraPath);
        if (HasHints)
            AddTipNpc(HintSeconds);
    }
}
