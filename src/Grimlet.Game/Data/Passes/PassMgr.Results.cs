/*
 * Turns the end of a fight into progress. GameSucess takes the kind of fight from the scene, lets
 * the branch and challenge code settle their share, counts the win for quests, and then moves on
 * the line whose current pass was won. GameLose settles the challenge and moves no line. Around
 * them stand saved counters: entries into fights, plays of a pass, and the last pass of each line
 * that dropped garbage.
 */
namespace Grimlet.Game;

// Entering, winning and losing fights, and the statistics of that.
public partial class PassMgr
{
    private const int NormalEndingDialogueId = 1008;
    private const int HardEndingDialogueId = 1009;

    private static int ScenePassType => Global.gApp.CurScene?.GetPassData()?.passType ?? PassTypeConstVal.Normal;

    public void EnterPass()
    {
        m_PassEnterTimes = ++m_Data.enterTimes;
        SaveData();
    }

    public int GetCurEnterTimes() => m_Data.enterTimes;

    /// <summary>
    /// If the third try wins, SetCurPassId puts the saved count back to 0 and this still answers 3,
    /// from the copy, until EnterPass sets both to 1.
    /// </summary>
    public int GetPassEnterTimes() => m_Data.enterTimes >= 1 ? m_Data.enterTimes : m_PassEnterTimes;

    public void GameSucess(int passId, int reviveTimes, int duration)
    {
        int kind = ScenePassType;
        if (kind == PassTypeConstVal.Normal)
            m_Data.CurFightResult = 1;
        GameWinForBranchInfo(passId);
        GameWinForChallenge(passId);
        CountWin(kind);

        // Cleared on each win, so that a replay or another kind of pass does not inherit it;
        // AdvanceNormalLine sets it afterwards.
        FirstPassMainPass = false;
        if (passId == m_Data.curPassId && GetCurNormalPassItem() is { } normal)
        {
            // Sent before the line moves on, while curPassId still names the pass just won.
            ELKLogMgr.GetInstance().SendELKLog4Pass(ELKLogMgr.PASS_SUCCESS, reviveTimes, duration);
            AdvanceNormalLine(normal.nextID);
        }
        else if (passId == m_Data.curHardPassId && GetCurHardPassItem() is { } hard)
        {
            AdvanceHardLine(hard.nextID);
        }
        else
        {
            // No line moves here, so nothing else has saved what the branch and challenge calls
            // above have changed.
            ReopenGrownLines();
            SaveData();
        }
    }

    public void GameLose(int passId, int reviveTimes, int duration)
    {
        int kind = ScenePassType;
        if (kind == PassTypeConstVal.CampDefence)
            Camp.SetCampBuildActive(0);
        if (kind == PassTypeConstVal.Normal)
            m_Data.CurFightResult = 0;
        GameLoseForChallenge(passId);
        ReopenGrownLines();
        CountEvilOriginFight(kind);
        SaveData();
        if (passId == m_Data.curPassId)
            ELKLogMgr.GetInstance().SendELKLog4Pass(ELKLogMgr.PASS_FAIL, reviveTimes, duration);
    }

    public int GetCufFightResult() => m_Data.CurFightResult;

    /// <summary>
    /// Goes back to 1, the value of a win, so a reset cannot be told from a normal pass won.
    /// </summary>
    public void ResetFightResult() => SaveIfChanged(ref m_Data.CurFightResult, 1);

    public int GetPassTimes(int passId) => m_Data.passTimesDic.GetValueOrDefault(SaveKey.Of(passId));

    public void PassTimesChange(int passId)
    {
        m_Data.passTimesDic[SaveKey.Of(passId)] = GetPassTimes(passId) + 1;
        SaveData();
    }

    public int GetHardPassTimes(int passId) => m_Data.hardPassDic.GetValueOrDefault(SaveKey.Of(passId))?.totalTimes ?? 0;

    public int GetHardPassSuccessTimes(int passId) => m_Data.hardPassDic.GetValueOrDefault(SaveKey.Of(passId))?.successTimes ?? 0;

    public void HardPassChange(int passId, bool isSuccess)
    {
        var counts = m_Data.hardPassDic.GetOrAdd(passId, id => new PassItemDTO { passId = id });
        counts.totalTimes++;
        if (isSuccess)
            counts.successTimes++;
        SaveData();
    }

    /// <summary>Garbage drops once for each pass, while that pass is the current one of its line.</summary>
    public bool CheckCanDropGarbage(PassItem passItem) =>
        (passItem.id == m_Data.curPassId && passItem.id > m_Data.MaxDropGargabeNormalPassId)
        || (passItem.id == m_Data.curHardPassId && passItem.id > m_Data.MaxDropGargabeHardPassId);

    public void DropGarbage(PassItem passItem)
    {
        if (!CheckCanDropGarbage(passItem))
            return;

        // The check has let through only the current pass of one of the lines, so whatever is not
        // the normal one is the hard one. The mark is a highest id, which relies on ids rising
        // along a line.
        if (passItem.id == m_Data.curPassId)
            m_Data.MaxDropGargabeNormalPassId = passItem.id;
        else
            m_Data.MaxDropGargabeHardPassId = passItem.id;
        SaveData();
    }

    private static void CountWin(int kind)
    {
        const int anyKind = 0;
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.TEMP_TYPE_PASS, kind, 1);
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.TEMP_TYPE_PASS, anyKind, 1);
        if (kind is PassTypeConstVal.Normal or PassTypeConstVal.Branch or PassTypeConstVal.Hard)
            Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.FINISH_PASS, 1);
        // GameLose makes the same call, so these two kinds count towards the task whether won or
        // lost.
        CountEvilOriginFight(kind);
    }

    private static void CountEvilOriginFight(int kind)
    {
        if (kind is PassTypeConstVal.EvilChallenge or PassTypeConstVal.EvilDominate)
            Managers.GetSevenDaysRewardMgr().ChangeQuest(SevenDaysRewardQuestType.FINISH_EO, 1);
    }

    private void AdvanceNormalLine(int nextId)
    {
        // Read before the flag is overwritten, since winning the last pass again must neither
        // count as a first win nor repeat the ending dialogue.
        bool wasFinished = m_Data.passMaxPass;
        m_Data.passMaxPass = nextId > Tables.m_MaxNormalId;
        if (!m_Data.passMaxPass)
            m_Data.hasOpenTankUi = false;
        // The current pass never goes beyond the last one. If that were 100050, a nextID of 100051
        // would set passMaxPass and leave the id at 100050.
        SetCurPassId(Math.Min(nextId, Tables.m_MaxNormalId));
        FirstPassMainPass = !wasFinished;
        if (!m_Data.passMaxPass || wasFinished)
            return;

        Misc.AddDialogue(NormalEndingDialogueId);
        if (m_Data.passMaxHardPass)
            Misc.AddDialogue(HardEndingDialogueId);
    }

    /// <summary>The last word waits for the normal line, since the cure is found at its end.</summary>
    private void AdvanceHardLine(int nextId)
    {
        bool wasFinished = m_Data.passMaxHardPass;
        m_Data.passMaxHardPass = nextId > Tables.m_MaxHardId;
        SetCurHardPassId(Math.Min(nextId, Tables.m_MaxHardId));
        // With the normal line still open the dialogue is held back, and AdvanceNormalLine adds it
        // when that line ends. So it comes with whichever line is finished second.
        if (m_Data.passMaxHardPass && !wasFinished && m_Data.passMaxPass)
            Misc.AddDialogue(HardEndingDialogueId);
    }

    private void ReopenGrownLines()
    {
        // The &= can clear a flag but never set one: a finished line opens again once a row exists
        // for the id after its current pass. The caller saves.
        m_Data.passMaxPass &= GetNextPassItem() == null;
        m_Data.passMaxHardPass &= GetNextHardPassItem() == null;
    }
}
