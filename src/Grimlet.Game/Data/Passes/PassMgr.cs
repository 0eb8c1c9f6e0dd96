namespace Grimlet.Game;

/// <summary>Where the player stands on the normal and hard lines, the story branches, the side passes and the daily challenge.</summary>
public partial class PassMgr : BaseDataMgr<PassDTO>
{
    /// <summary>A pass's serial within its line is its id modulo this.</summary>
    public const int LineSize = 100000;

    /// <summary>Outlives a win, which clears the saved count, so that the report can still read it.</summary>
    private int m_PassEnterTimes;

    public PassMgr() => OnInit();

    /// <summary>The fight just ended was the first win of the current normal pass.</summary>
    public bool FirstPassMainPass { get; set; }

    /// <summary>The line that the main screen shows. Every "current" query that names no line follows it.</summary>
    public int MainPassType
    {
        get => m_Data.mainSceneType;
        set
        {
            if (SaveIfChanged(ref m_Data.mainSceneType, value))
                Events.Broadcast(MsgIds.PassTypeChange);
        }
    }

    private bool OnNormalLine => MainPassType == PassTypeConstVal.Normal;

    public override void OnInit()
    {
        InitOrCreate("pass", () => new PassDTO());
        m_PassEnterTimes = m_Data.enterTimes;
    }

    public void AfterInit()
    {
        FirstPassMainPass = false;
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.PASS_ID, 0);
        AlignBranch();
        if (CampDay.HasTurnedSince(m_Data.LastFreshTime))
        {
            m_Data.LastFreshTime = NowMills;
            m_Data.enterCarPassTimes = 0;
            GenerateChalengeIdInfo();
        }

        SaveData();
    }

    public PassItem? GetPassItemById(int id) => Tables.PassData.Get(id);

    public int GetCurPassId() => m_Data.curPassId;

    public int GetCurHardPassId() => m_Data.curHardPassId;

    public int GetCurPassTypeId() => OnNormalLine ? m_Data.curPassId : m_Data.curHardPassId;

    public int GetPassSerial() => m_Data.curPassId % LineSize;

    public int GetMinPassId() => OnNormalLine ? Tables.m_MinNormalId : Tables.m_MinHardId;

    public int GetMaxPassId() => OnNormalLine ? Tables.m_MaxNormalId : Tables.m_MaxHardId;

    public PassItem? GetCurNormalPassItem() => GetPassItemById(m_Data.curPassId);

    public PassItem? GetCurHardPassItem() => GetPassItemById(m_Data.curHardPassId);

    public PassItem? GetCurPassItem() => GetPassItemById(GetCurPassTypeId());

    public PassItem? GetPreNormalPassItem() => GetPassItemById(m_Data.curPassId - 1);

    public PassItem? GetPreHardPassItem() => GetPassItemById(m_Data.curHardPassId - 1);

    public PassItem? GetPrePassItem() => GetPassItemById(GetCurPassTypeId() - 1);

    public PassItem? GetNextPassItem() => GetPassItemById(m_Data.curPassId + 1);

    public PassItem? GetNextHardPassItem() => GetPassItemById(m_Data.curHardPassId + 1);

    public PassItem? GetPassItem() => GetCurPassItem() ?? GetPrePassItem();

    /// <summary>The last normal pass won, or the first one before any win.</summary>
    public PassItem? GetCurNormalMaxPassedItem() => (m_Data.passMaxPass ? null : GetPreNormalPassItem()) ?? GetCurNormalPassItem();

    public void SetCurPassId(int passId)
    {
        m_Data.enterTimes = 0;
        m_Data.curPassId = passId;
        SaveData();
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.PASS_ID, 0);
    }

    public void SetCurHardPassId(int passId)
    {
        m_Data.curHardPassId = passId;
        SaveData();
    }

    public bool GetHasPassedMaxPass() => IsLineFinished(ref m_Data.passMaxPass, m_Data.curPassId == Tables.m_MaxNormalId);

    public bool GetHasPassedHardMaxPass() => IsLineFinished(ref m_Data.passMaxHardPass, m_Data.curHardPassId == Tables.m_MaxHardId);

    /// <summary>Thanks the player, once, for finishing the normal line.</summary>
    public void ShowTankUiState()
    {
        if (m_Data.passMaxPass && SaveIfChanged(ref m_Data.hasOpenTankUi, true))
            Panels.OpenPanel(Wndid.ThanksUI);
    }

    /// <summary>The last pass id of each chapter.</summary>
    public List<int> GetPassStep() => OnNormalLine ? Tables.PassStep : Tables.HardPassStep;

    /// <summary>The index of the chapter that holds the current pass.</summary>
    public int GetUserStep() => OnNormalLine ? GetUserNormalStep() : GetUserHardStep();

    public int GetUserNormalStep() => ChapterOf(m_Data.curPassId, Tables.PassStep);

    public int GetUserHardStep() => ChapterOf(m_Data.curHardPassId, Tables.HardPassStep);

    protected override void Repair()
    {
        m_Data.curPassId = Math.Clamp(m_Data.curPassId, Tables.m_MinNormalId, Tables.m_MaxNormalId);
        m_Data.curHardPassId = Math.Clamp(m_Data.curHardPassId, Tables.m_MinHardId, Tables.m_MaxHardId);
    }

    private static int ChapterOf(int passId, List<int> chapterEnds) => Math.Max(0, chapterEnds.FindIndex(last => passId <= last));

    private bool IsLineFinished(ref bool finished, bool onLastPass)
    {
        // A data update may have made the line longer.
        if (!onLastPass)
            SaveIfChanged(ref finished, false);
        return finished;
    }
}
