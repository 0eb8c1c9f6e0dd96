namespace Grimlet.Game;

/// <summary>How far the camp guide has come.</summary>
public class CampGuidDTO
{
    /// <summary>-1 before the first step.</summary>
    public int curStep = -1;

    public bool curStepFinished = true;
}

/// <summary>The chain of story steps that opens the camp's features one after another.</summary>
public class CampGuidMgr : BaseDataMgr<CampGuidDTO>
{
    /// <summary>The step in which the boy's grandmother misses him. There is none for a player who has already brought him back.</summary>
    public const int BoyMissingStep = 5;

    /// <summary>The step that welcomes the boy back, which waits while he is still missing on the branch pass of this index.</summary>
    private const int BoyReturnsStep = 6;

    private const int BoyMissingBranchIndex = 8;

    private const int TipNewsInCamp = 133036;

    private readonly List<Vector3> m_PosDst = [new(0, 2.46f, 0), new(-4.17f, -15.4f, 0), new(4.51f, -15.42f, 0), new(-4.41f, -24.88f, 0)];

    private readonly List<Vector3> m_CampWallDst =
    [
        new(-12.8f, 14.8f, 0), new(-2.4f, 15.6f, 0), new(4.75f, 18, 0), new(14.2f, 16, 0),
        new(14.34f, 5, 0), new(15.2f, -2.45f, 0), new(13.48f, -24.2f, 0), new(11.27f, -36.56f, 0),
        new(-11.4f, -35, 0), new(-12.5f, -21.8f, 0), new(-12.8f, -8, 0), new(-14, 0, 0),
    ];

    public CampGuidMgr() => OnInit();

    private static CampStepItem[] Steps => Tables.CampStepConfig.items;

    private int FinishedSteps => m_Data.curStep + (m_Data.curStepFinished ? 1 : 0);

    /// <summary>Grants a step's badge unless it has none or the player owns it.</summary>
    public static void GrantBadge(CampStepItem step)
    {
        if (step.brageId > 0 && Inventory.GetItem(step.brageId) <= 0)
            Inventory.AddItem(new ItemDTO(step.brageId, 1, BehaviorTypeConstVal.OPT_CAMP_GENBADGE));
    }

    public override void OnInit()
    {
        Init("campGuid");
        m_Data ??= new CampGuidDTO();
    }

    /// <summary>The start-up step: makes good the badges of finished steps that the save lacks.</summary>
    public void AfterInit()
    {
        foreach (var step in Steps.Take(FinishedSteps))
            GrantBadge(step);
    }

    public bool GetStepFinished(int step) => step < FinishedSteps;

    /// <summary>The step that is due, or -1. Moves on to the next step when its condition holds.</summary>
    public int GetCurGuidStep()
    {
        if (m_Data.curStepFinished && !BeginNextStep())
            return -1;

        if (m_Data.curStep != BoyMissingStep || !Passes.BoyIsRescued)
            return m_Data.curStep;

        StepGuidEnd();
        return GetCurGuidStep();
    }

    /// <summary>Plays the step that is due on the camp panel.</summary>
    public void StartCurGuidStep() => StartCurGuidImp(GetCurGuidStep());

    public void StartCurGuidImp(int step)
    {
        if (step >= 0)
            ICampPanel.Current?.StartGuideStep(step);
    }

    public void StepGuidEnd()
    {
        SetStep(m_Data.curStep, finished: true);
        Survivors.CampStepEnd(m_Data.curStep);
    }

    /// <summary>What leads on, for the main screen: a visit when a step is due, else the goal before the next; null when that is met or none is left.</summary>
    public string? GetNextMainStepDesc() =>
        GetCurGuidStep() >= 0 ? Tip.Text(TipNewsInCamp) : GetNextGoal() is { } goal ? CampGoods.Goal(goal) : null;

    /// <summary>The goal behind <see cref="GetNextMainStepDesc"/>.</summary>
    public CampTasksItem? GetNextGoal()
    {
        var goal = Steps
            .SkipLast(1)
            .Skip(FinishedSteps - 1)
            .Select(step => Tables.CampTasksConfig.Get(step.nextTaskId))
            .FirstOrDefault(task => task is not null);
        return goal is null || Survivors.HasMet(goal) ? null : goal;
    }

    /// <summary>Where the first buildings go up.</summary>
    public List<Vector3> GetBuidPoss() => m_PosDst;

    /// <summary>Where the wall goes up.</summary>
    public List<Vector3> GetBuidWallPoss() => m_CampWallDst;

    public void ResetGuid() => SetStep(-1, finished: true);

    private bool BeginNextStep()
    {
        int next = m_Data.curStep + 1;
        if (next >= Steps.Length || !FilterFactory.GetInstance().Filter(Steps[next].condition) || WaitsForBoy(next))
            return false;

        SetStep(next, finished: false);
        return true;
    }

    private static bool WaitsForBoy(int step) =>
        step == BoyReturnsStep
        && !Survivors.GetShowBoyNpcState()
        && Passes.GetFBIndex() == BoyMissingBranchIndex;

    private void SetStep(int step, bool finished)
    {
        m_Data.curStep = step;
        m_Data.curStepFinished = finished;
        SaveData();
    }
}
