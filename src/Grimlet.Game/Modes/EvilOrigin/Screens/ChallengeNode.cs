/*
 * Draws the challenge stage from the event record and the chapter table. InitOnceInfo comes first,
 * as it places the rewards and wires the buttons; ShowNodeUi then refreshes the whole node, while
 * UpdateChapterRewardUi can be called alone for the reward states and the overall bar. Grades
 * count from 1 and the item arrays from 0, hence the shifts by one. A grade beyond the last
 * chapter means that all are done.
 */
namespace Grimlet.Game;

/// <summary>The event screen during the challenge stage: the track of grades with their rewards, and the way into the next pass.</summary>
public sealed class ChallengeNode : Widget
{
    private const int TipDoneOfAll = 10114;
    private const int PassesPerGrade = 10;
    private const int TrackHeight = 1100;

    /// <summary>From this grade on, completed grades make room on the track; the last this many always stay.</summary>
    private const int GradesKept = 3;

    /// <summary>By grade, from the lowest.</summary>
    [Bind("Level")] private EvilLevelItemNode[] m_RankLevelItems = [];

    /// <summary>By grade, from the lowest.</summary>
    [Bind("Rank")] private EvilLevelRewardItemNode[] m_ProgressRewardRankItems = [];

    [Bind] private EvilEffectBadge m_Skill = null!;
    [Bind] private Image m_ChallengeContent = null!, m_LvlProgressImg = null!, m_RankProgressImg = null!;
    [Bind] private Button m_ChallengeStart = null!;
    [Bind] private Node m_Pass = null!;
    [Bind] private Text m_ScheduleTxt = null!;

    private static EvilOriginChallengeItem[] Chapters => Tables.EvilOriginChallenge.items;

    private static int Grade => Evil.GetData().m_ChallengeDiffIndex;

    /// <summary>
    /// The record counts the next pass from 1, so this is also that pass's position in the
    /// challengePass array.
    /// </summary>
    private static int PassesWon => Evil.GetData().m_ChallengePassIndex - 1;

    /// <summary>Once all are done, the last grade stays on show.</summary>
    private static int ShownGrade => Math.Min(Grade, Chapters.Length);

    public void InitOnceInfo(EvilLevelUI ui)
    {
        foreach (var (index, reward) in m_ProgressRewardRankItems.Index())
        {
            int grade = index + 1;
            var chapter = Tables.EvilOriginChallengeRankLevel.GetValueOrDefault(grade);
            reward.Node.Active = m_RankLevelItems[index].Node.Active = chapter is not null;
            if (chapter is null)
                continue;

            reward.InitItem(chapter);
            // Heights are measured from the middle of the track. With 5 chapters a step is 220, so
            // grade 1 sits at -330 and grade 5 at 550. The step is a whole number.
            reward.Rect.AnchoredPosition = new Vector2(0f, TrackHeight / Chapters.Length * grade - TrackHeight / 2f);
        }

        m_Skill.OnClick(() => ui.OnOpenSkillDes(ShownGrade));
        m_ChallengeStart.OnClick(OnStartGame);
    }

    public void ShowNodeUi()
    {
        m_Skill.Show(ShownGrade);
        UpdateChallengeInfoUi();
        UpdateChapterRewardUi();
        UpdateChapterUi();
    }

    public void UpdateChapterRewardUi()
    {
        foreach (var chapter in Chapters)
            m_ProgressRewardRankItems[chapter.ranklevel - 1].UpdateState(Evil.GetDifficultyRewardsStsteById(chapter.id));

        // Completed grades count with all their passes: two grades of 10 and a pass index of 4
        // give 20 + 3 = 23.
        int won = PassesWon
            + Chapters.Where(chapter => Evil.IsRankLevelPass(chapter.ranklevel)).Sum(chapter => chapter.challengePass.Length);
        m_RankProgressImg.Fill = (float)won / Evil.m_MaxPassCount;
    }

    private static void OnStartGame()
    {
        // Nothing starts if there is no current chapter, no pass at that position or no positive
        // id.
        if (Evil.GetEvilOriginChallengeData()?.challengePass.ElementAtOrDefault(PassesWon) is > 0 and int passId)
            EvilFightEntry.Request(passId, Grade);
    }

    private void UpdateChallengeInfoUi()
    {
        bool allDone = Grade > Chapters.Length;
        int won = allDone ? PassesPerGrade : PassesWon;
        m_ChallengeContent.SetSprite(GameConstVal.NumToIcon[ShownGrade]);
        m_ChallengeStart.Node.Active = !allDone;
        m_Pass.Active = allDone;
        m_ScheduleTxt.Value = Tip.Text(TipDoneOfAll, won, PassesPerGrade);
        // Without the cast, whole-number division would keep the bar at 0 until the grade is full.
        m_LvlProgressImg.Fill = (float)won / PassesPerGrade;
    }

    private void UpdateChapterUi()
    {
        foreach (int grade in Chapters.Select(chapter => chapter.ranklevel))
        {
            var item = m_RankLevelItems[grade - 1];
            // With 7 chapters and the player in grade 4, completed grades 1 to 3 are hidden, 4
            // shows as it is not completed, and 5 to 7 are among the last three.
            item.Node.Active = Grade < GradesKept || grade > Chapters.Length - GradesKept || !Evil.IsRankLevelPass(grade);
            // The sign is 1 for a grade behind the player, 0 for his present one and -1 for one
            // still ahead.
            item.SetUiInfo(Math.Sign(Grade - grade), grade);
        }
    }
}
