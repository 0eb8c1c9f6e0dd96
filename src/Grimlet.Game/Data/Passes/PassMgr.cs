namespace Grimlet.Game;

/// <summary>Where the player stands on the normal and hard lines, the story branches, the side passes and the daily challenge.</summary>
public partial class PassMgr : BaseDataMgr<PassDTO>
{
    /// <summary>A pass's serial within its line is its id modulo this.</summary>
    public const int LineSize = 100000;

    private const int LateClimbStart = 2;
    private const int LateClimbEnd = 20;
    private const double LateClimb = 1.06;

    /// <summary>What a hard pass pays after the campaign, in last normal passes.</summary>
    private const double LateGold = 1.5;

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
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.HARD_PASS_ID, 0);
    }

    /// <summary>What a pass pays, and what rewards that are written in passes' worth go by.</summary>
    public double GoldOf(PassItem? pass) => pass is null ? 0
        : GrowthBeyondLine() * (ComesLateTo(pass) ? LateGold * Tables.PassData[Tables.m_MaxNormalId].totalGold : ParOf(pass).totalGold);

    /// <summary>What the camp's guard earns in an hour while this is the last pass won, without badges.</summary>
    public double GuardGoldOf(PassItem? pass) => pass is null ? 0 : pass.coinEfficiency * GrowthBeyondLine();

    /// <summary>
    /// The pass by whose health and gold a pass goes: its own, but whoever comes late to the hard line finds no less there than in the last
    /// normal pass that he won.
    /// </summary>
    public PassItem ParOf(PassItem pass) =>
        pass.passType == PassTypeConstVal.Hard && GetCurNormalMaxPassedItem() is { } won && won.hpParam > pass.hpParam ? won : pass;

    /// <summary>Whether it is a pass of the hard line, and the campaign is over.</summary>
    public bool ComesLateTo(PassItem pass) => pass.passType == PassTypeConstVal.Hard && GetHasPassedMaxPass();

    /// <summary>
    /// What a pass's par health is multiplied by. Whoever comes from the campaign's end has a better gun at each pass of the hard line, so they
    /// climb as well.
    /// </summary>
    public double LateClimbOf(PassItem pass)
    {
        if (!ComesLateTo(pass))
            return 1;

        int climbed = Math.Clamp(pass.id % LineSize, LateClimbStart, LateClimbEnd) - LateClimbStart;
        return Math.Max(1, Tables.PassData[Tables.m_MaxNormalId].hpParam * Math.Pow(LateClimb, climbed) / ParOf(pass).hpParam);
    }

    /// <summary>The hard line gives little experience beside the normal one, and as much as that after it.</summary>
    public float ExperienceOf(PassItem pass) => ComesLateTo(pass)
        ? Math.Max(pass.levelEXP, Tables.PassData[Tables.m_MaxNormalId].levelEXP)
        : pass.levelEXP;

    /// <summary>Whether it pays more experience once the campaign is over.</summary>
    public bool WillTeachMore(PassItem pass) =>
        pass.passType == PassTypeConstVal.Hard && ExperienceOf(pass) < Tables.PassData[Tables.m_MaxNormalId].levelEXP;

    public bool GetHasPassedMaxPass() => IsLineFinished(ref m_Data.passMaxPass, m_Data.curPassId == Tables.m_MaxNormalId);

    public bool GetHasPassedHardMaxPass() => IsLineFinished(ref m_Data.passMaxHardPass, m_Data.curHardPassId == Tables.m_MaxHardId);

    /// <summary>Notes that the player has come to a chapter; true for a new one. The first that he ever sees is no news.</summary>
    public bool EnterChapter(int chapter)
    {
        if (m_Data.seenChapters.Contains(chapter))
            return false;

        m_Data.seenChapters.Add(chapter);
        SaveData();
        return m_Data.seenChapters.Count > 1;
    }

    /// <summary>Whether the campaign's closing words are still to be said.</summary>
    public bool OwesThanks => m_Data is { passMaxPass: true, hasOpenTankUi: false };

    /// <summary>Thanks the player, once, for finishing the normal line, and once for both, with a reward.</summary>
    public void ShowTankUiState()
    {
        if (!m_Data.passMaxPass)
            return;

        if (SaveIfChanged(ref m_Data.hasOpenTankUi, true))
        {
            Panels.OpenPanel(Wndid.ThanksUI);
        }
        else if (m_Data.passMaxHardPass && SaveIfChanged(ref m_Data.hasThankedForBothLines, true))
        {
            int[] reward = GeneralSetting.Ints(GeneralConfigConstVal.ALL_PASSES_REWARD);
            Panels.OpenPanel(Wndid.ThanksUI, Owed.Add(Inventory.DealItems(reward, BehaviorTypeConstVal.OPT_PASS_REWARD) ?? []));
        }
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

    /// <summary>
    /// Gold keeps pace with a player who has outgrown the last normal pass: that pays what a new one would at his level, and all others in
    /// proportion.
    /// </summary>
    private static double GrowthBeyondLine()
    {
        double asNew = Tables.PassData[Tables.m_MinNormalId].totalGold * CampGoods.GoldFactor;
        return Math.Max(1, asNew / Tables.PassData[Tables.m_MaxNormalId].totalGold);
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
