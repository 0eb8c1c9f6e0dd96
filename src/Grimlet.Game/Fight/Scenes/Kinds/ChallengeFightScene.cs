using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

/// <summary>The daily challenge: one life, and checkpoints from which an interrupted run goes on.</summary>
public sealed class ChallengeFightScene(PassItem passData, int passMode) : OnFootFightScene(passData, passMode), IChallengeFight
{
    private const string ArrowName = "Arrow";
    private const float StepIconWidth = 120f;
    private const float StepBarHeight = 50f;

    /// <summary>A longer chain is shrunk to the width of this many steps, which is what fits between the timers and the buttons.</summary>
    private const float StepsThatFit = 6f;

    private static readonly Color TaskIconLightColor = Color.FromBytes(103, 254, 178);
    private static readonly Color TaskIconGrayColor = Color.FromBytes(0, 0, 0, 125);

    private readonly Dictionary<int, Node> m_TaskIconImages = [];
    private readonly Subscriptions m_Listeners = new();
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

    private ChallengeBreakDTO? SavedRun => Managers.GetPassMgr().GetChallengeBreakHp(m_PassData.id);

    public override void Init()
    {
        GetWaveRandomSeed();
        base.Init();
        m_ChallengeStepModes = [.. m_TaskModeMgr.GetAllTaskMode().OfType<ChallengeStepFinishMode>()];
        m_Listeners.Add(MsgIds.TaskIconLight, TaskIconLight);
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
            Managers.GetPassMgr().RecordBreakChallengePass(m_PassData.id);
    }

    public void SetDeadthFuryMonsterId(int monsterId) => m_DeadthFuryMonsterId = monsterId;

    /// <summary>The last fury monster that died since the last checkpoint, or -1.</summary>
    public int GetDeadthFuryMonsterId() => m_DeadthFuryMonsterId;

    /// <summary>Draws gems from a drop row, of the kinds that today's challenge offers.</summary>
    public void GenerateFinishReward(int dropTimes, int dropId, List<ItemDTO> itemDTOs)
    {
        var drop = Tables.DropData[dropId];
        var kinds = Managers.GetPassMgr().GetGemDropInfo();
        var offered = drop.prop.Zip(drop.rate, (item, rate) => (Id: Convert.ToInt32(item), Weight: (int)rate))
            .Where(entry => Tables.ItemData.Get(entry.Id) is { } item && kinds.Contains(item.showtype)).ToList();
        int sum = offered.Sum(entry => entry.Weight);
        for (int i = 0; i < dropTimes && offered.Count > 0; i++)
        {
            int roll = Rng.Range(0, sum);
            int passed = 0;
            int gem = offered.Find(entry => (passed += entry.Weight) >= roll).Id;
            itemDTOs.Add(new ItemDTO(gem, 1, BehaviorTypeConstVal.OPT_BALANCE_CHALLENGE));
        }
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
    }

    protected override void Lose()
    {
        Result.SetChallengeStep(SavedRun?.curProgress ?? 0);
        base.Lose();
    }

    private static void Paint(Node icon, Color color)
    {
        icon.Require<Image>().Color = color;
        icon.Child(ArrowName).Require<Image>().Color = color;
    }

    /// <summary>Replaces the HUD's objective icons with a chain of checkpoints.</summary>
    private void ShowSteps(FightUI hud)
    {
        hud.RemoveLightListener();
        hud.TaskIconNode.Active = false;
        hud.ChallengeStage.Active = true;
        foreach (var step in m_ChallengeStepModes)
        {
            var icon = hud.challenge.Clone(hud.ChallengeStage);
            icon.Active = true;
            icon.Child(ArrowName).Active = step != m_ChallengeStepModes[^1];
            Paint(icon, TaskIconGrayColor);
            m_TaskIconImages[step.GetIndex()] = icon;
        }
        hud.ChallengeStage.Rect?.Size = new Vector2(StepIconWidth * m_ChallengeStepModes.Count, StepBarHeight);
        hud.ChallengeStage.LocalScale = new Vector3(Math.Min(1f, StepsThatFit / m_ChallengeStepModes.Count));
    }

    private void TaskIconLight(int index, FightTaskUiType kind)
    {
        if (m_TaskIconImages.GetValueOrDefault(index).OrNull() is { } icon)
            Paint(icon, TaskIconLightColor);
    }
}
