/*
 * Keeps a list of waiting passes, branchPass, which may hold the same id twice. The main screen's
 * refill works before the camp opens and the camp's refill after it; the other one returns 0.
 * Entering a pass takes it off the list, while EnterCarPass counts the daily entries separately.
 */
namespace Grimlet.Game;

// The chapter's vehicle passes: on a timer before the camp opens, filled up at once afterwards.
public partial class PassMgr
{
    private const int SidePassDrawMax = 10000;

    private static bool CampIsOpen => Camp.GetCampSystemOpen();

    private SceneItem? CurrentChapter => GetCurNormalPassItem() is { } pass ? Tables.SceneDate.Get(pass.sceneID) : null;

    public int GetLeftEnterCarPassCount() =>
        Math.Max(0, GeneralSetting.Int(GeneralConfigConstVal.CARPASS_DAYLIMITTIMES) - m_Data.enterCarPassTimes);

    public void EnterCarPass()
    {
        m_Data.enterCarPassTimes++;
        SaveData();
    }

    public int FreshAndGetBranchPassCountByMainUi()
    {
        if (CampIsOpen || GetLeftEnterCarPassCount() == 0 || CurrentChapter is not { } chapter)
            return 0;

        double now = NowMills;
        if (m_Data.recordTime <= 0)
            m_Data.recordTime = now;

        double interval = chapter.missionInterval * 1000.0;
        while (m_Data.recordTime + interval <= now && HasRoomForSidePass(chapter))
        {
            DrawSidePass(chapter);
            // Moves by whole intervals so that the remainder still counts. With 10 minutes per
            // pass and 25 gone, two draws are made and 5 minutes stay on the clock.
            m_Data.recordTime += interval;
        }

        // Time spent with a full list earns nothing, so the clock is kept at now.
        if (!HasRoomForSidePass(chapter))
            m_Data.recordTime = now;
        SaveData();
        return m_Data.branchPass.Count;
    }

    public int FreshAndGetBranchPassCountByCamp()
    {
        if (!CampIsOpen || GetLeftEnterCarPassCount() == 0 || CurrentChapter is not { } chapter)
            return 0;

        // The entries left today cap the list too: with a limit of 5 and 3 entries left, it stops
        // at 3.
        while (HasRoomForSidePass(chapter) && m_Data.branchPass.Count < GetLeftEnterCarPassCount())
            DrawSidePass(chapter);
        SaveData();
        return m_Data.branchPass.Count;
    }

    /// <summary>Takes a random side pass off the list; -1 when there is none.</summary>
    public int EnterBranchPass()
    {
        if (m_Data.branchPass.Count == 0)
            return -1;

        int passId = Rng.Pick(m_Data.branchPass);
        return EnterBranchPassImp(passId) ? passId : -1;
    }

    public bool EnterBranchPassImp(int passId)
    {
        if (CurrentChapter is not { } chapter || !m_Data.branchPass.Remove(passId))
            return false;

        // The pass is already removed, hence the + 1. Leaving a full list starts a new interval;
        // otherwise the running one goes on.
        bool wasFull = m_Data.branchPass.Count + 1 == chapter.missionLimit;
        if (wasFull)
            m_Data.recordTime = NowMills;
        SaveData();
        return true;
    }

    /// <summary>A chapter whose draws can never yield a pass has no room either; that is what ends the refill loops.</summary>
    private bool HasRoomForSidePass(SceneItem chapter) =>
        m_Data.branchPass.Count < chapter.missionLimit && chapter.missionWaveRate.Take(chapter.missionWaveID.Length).Sum() > 0;

    private void DrawSidePass(SceneItem chapter)
    {
        int drawn = Odds.FirstAbove(Odds.Roll(SidePassDrawMax), chapter.missionWaveRate);
        // A draw that hits no listed pass adds nothing: the camp's loop tries again, the timed one
        // has used up its interval.
        if (drawn >= 0 && drawn < chapter.missionWaveID.Length)
            m_Data.branchPass.Add(chapter.missionWaveID[drawn]);
    }
}
