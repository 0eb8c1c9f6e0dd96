namespace Grimlet.Game;

/// <summary>The daily challenge: one life, and checkpoints from which an interrupted run goes on.</summary>
public sealed class ChallengeFightScene(PassItem passData, int passMode) : OnFootFightScene(passData, passMode), IChallengeFight
{
    private const int FinishGemCount = 2;
    private const int FinishDropId = 700003;

    private readonly Subscriptions m_Listeners = new();
    private readonly List<ItemDTO> m_FinishGems = [];
    private List<ChallengeStepFinishMode> m_ChallengeStepModes = [];
    private int m_RandomSeed = -1;
    private int m_DeadthFuryMonsterId = -1;

    public double HeroHp => m_MainPlayerComp.GetPlayerData().GetHp();

    public int HeroRevivesLeft => m_MainPlayerComp.GetPlayerData().GetLeftReviveTimes();

    public Vector3 HeroPosition => m_MainPlayer.Position;

    public int WaveSeed => GetWaveRandomSeed();

    protected override string CameraPath => CameraFolder + "ChallengeCamera";

    protected override bool HasHints => true;

    protected override int RevivesUsed => 0;

    private ChallengeBreakDTO? SavedRun => Passes.GetChallengeBreakHp(m_PassData.id);

    public override void Init()
    {
        GetWaveRandomSeed();
        Managers.GetGemMgr().TryGem = SavedRun?.trialGem ?? 0;
        base.Init();
        m_ChallengeStepModes = [.. m_TaskModeMgr.GetAllTaskMode().OfType<ChallengeStepFinishMode>()];
        if (Panels.GetPanelCompent<FightUI>(Wndid.FightPanel) is { } hud)
            ShowSteps(hud);
    }

    /// <summary>A resumed run keeps its seed, and so meets the same monsters.</summary>
    public override int GetWaveRandomSeed()
    {
        if (m_RandomSeed < 0)
            m_RandomSeed = SavedRun is { waveSeed: >= 0 } run ? run.waveSeed : base.GetWaveRandomSeed();
        return m_RandomSeed;
    }

    public double GetFightProgress() => m_ChallengeStepModes.Count(step => step.GetCurTaskState() == TaskState.Ended) + 0.1;

    /// <summary>Saves a checkpoint, unless the run is over and there is nothing left to resume.</summary>
    public void DelayRecordBreakInfo()
    {
        if (!Ended)
            Passes.RecordBreakChallengePass(m_PassData.id);
    }

    public void SetDeadthFuryMonsterId(int monsterId) => m_DeadthFuryMonsterId = monsterId;

    /// <summary>The last fury monster that died since the last checkpoint, or -1.</summary>
    public int GetDeadthFuryMonsterId() => m_DeadthFuryMonsterId;

    /// <summary>Draws gems from a drop row, of the kinds that today's challenge offers.</summary>
    public void GenerateFinishReward(int dropTimes, int dropId, List<ItemDTO> itemDTOs)
    {
        var drop = Tables.DropData[dropId];
        var kinds = Passes.GetGemDropInfo();
        var offered = drop.prop.Zip(drop.rate, (item, rate) => (Id: Convert.ToInt32(item), Weight: (int)rate))
            .Where(entry => Tables.ItemData.Get(entry.Id) is { } item && kinds.Contains(item.showtype)).ToList();
        var weights = offered.ConvertAll(entry => entry.Weight);
        for (int i = 0; i < dropTimes && offered.Count > 0; i++)
        {
            int gem = offered[Odds.FirstReaching(Rng.Range(0, weights.Sum()), weights)].Id;
            itemDTOs.Add(new ItemDTO(gem, 1, BehaviorTypeConstVal.OPT_BALANCE_CHALLENGE));
        }
    }

    /// <summary>The gems that close a won run. They are drawn and granted when they are first asked for, at the latest by the popup.</summary>
    public List<ItemDTO> FinishGems()
    {
        if (m_FinishGems.Count == 0)
        {
            GenerateFinishReward(FinishGemCount, FinishDropId, m_FinishGems);
            Inventory.AddItem(m_FinishGems);
        }

        return m_FinishGems;
    }

    public override void TakeFightBuffs(IReadOnlyList<int> ids)
    {
        base.TakeFightBuffs(ids);
        Passes.KeepFightBuffs(m_PassData.id, ids);
    }

    public override void DelayWin() => ShowWinPopup(Result.ShowChallengeWinPopup);

    public override void DelayLose()
    {
        Pause();
        Result.ShowChallengeLosePopup(FightGold);
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        m_Listeners.Clear();
        Managers.GetGemMgr().TryGem = -1;
        Result.SetChallengeStep(0);
    }

    /// <summary>A resumed run has the buffs that were taken for it.</summary>
    protected override void OfferFightBuffs()
    {
        if (SavedRun is { fightBuffs: { Count: > 0 } taken })
            base.TakeFightBuffs(taken);
        else
            base.OfferFightBuffs();
    }

    protected override void InitWaves() => m_WaveMgr.InitChallengePassInfo();

    protected override void PlanDrops() => m_PassResDropMgr.InitChallenge(m_PassData, m_MapBornNode);

    protected override void InitPlayerData()
    {
        m_MainPlayerComp.InitChallengePlayerInfo();
        var hero = m_MainPlayerComp.GetPlayerData();
        if (SavedRun is { curProgress: >= 1 } run)
        {
            hero.SetHp((int)Math.Ceiling(run.roleHp));
            m_MainPlayer.Position = new Vector3((float)run.posX, (float)run.posY, 0f);
        }
        hero.SetLeftRebornTimes(0);
    }

    protected override void Win()
    {
        Result.SetChallengeStep(SavedRun?.curProgress ?? 0);
        base.Win();
        FinishGems();
    }

    protected override void Lose()
    {
        Result.SetChallengeStep(SavedRun?.curProgress ?? 0);
        base.Lose();
    }

    /// <summary>Replaces the HUD's objective icons with a chain of checkpoints.</summary>
    private void ShowSteps(FightUI hud)
    {
        hud.RemoveLightListener();
        hud.TaskIconNode.Node.Active = false;
        var chain = hud.ChallengeStage;
        chain.Node.Active = true;
        foreach (var step in m_ChallengeStepModes)
            chain.Add(step.GetIndex(), hud.challenge);
        chain.Close(m_ChallengeStepModes.Count);
        m_Listeners.Add(MsgIds.TaskIconLight, (index, _) => chain.Light(index));
    }
}
