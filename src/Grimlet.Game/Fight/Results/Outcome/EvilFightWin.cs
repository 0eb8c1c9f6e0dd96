/*
 * Ends an evil-origin stage in one of two layouts, chosen by m_IsDominate. Init settles that flag
 * from the panel argument, and for the dominate stage ShowStanding fills in wave and ranks and
 * works out m_AddTime, by which DelayCalcAnim lengthens the closing delay. Leave reads the flag
 * again to decide between paying the finds and reopening the level panel.
 */
namespace Grimlet.Game;

/// <summary>The end of either evil-origin stage; its argument says which. Only the challenge stage pays its finds.</summary>
public sealed class EvilFightWin : WinPanel
{
    private const int LastShownGlobalRank = 2000;
    private const float WaveSeconds = 1.25f;
    private const float GroupRankSeconds = 1.7f;
    private const float GlobalRankSeconds = 2.4f;

    [Bind] private Node m_ChallengeNode = null!, m_DominateNode = null!;
    [Bind] private Node m_Record = null!, m_GroupRank = null!, m_GlobalRank = null!, m_BestWave = null!;
    [Bind] private Text m_WaveNumTxt = null!, m_GroupNumTxt = null!, m_GlobaNumlTxt = null!, m_BestWaveTxt = null!;

    private bool m_IsDominate;

    /// <summary>The time that the dominate stage's figures take to appear.</summary>
    private float m_AddTime;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        // An argument that is missing or not a number counts as the challenge stage.
        m_IsDominate = int.TryParse(arg?.ToString(), out int stage) && stage != EvilOriginMgr.ChallengeStage;
        base.Init(name, info, arg);
        m_ChallengeNode.Active = !m_IsDominate;
        m_DominateNode.Active = m_IsDominate;
        if (m_IsDominate)
            ShowStanding();
    }

    protected override void DelayCalcAnim()
    {
        m_DelayCloseTime += m_AddTime;
        InitResNode(FirstIconSeconds);
    }

    protected override void Leave()
    {
        // The finds are read from the current fight's hero, so they must be granted before the
        // scene changes.
        if (!m_IsDominate)
            FightResultManager.instance.AddFightItem(true);
        Global.gApp.gGameCtrl.ChangeToMainScene(false);
        if (m_IsDominate)
            Panels.OpenPanel(Wndid.EvilLevelUI);
    }

    private void ShowStanding()
    {
        int globalRank = Evil.GetMyRank(isGroup: false);
        m_WaveNumTxt.Value = $"{(FightScene.Current as EODominateFightScene)?.CurWaveIndex ?? 0}";
        m_GroupNumTxt.Value = $"{Evil.GetMyRank(isGroup: true)}";
        m_GlobaNumlTxt.Value = $"{globalRank}";
        m_BestWaveTxt.Value = $"{Evil.EvilOriginWave}";
        m_Record.Active = m_GroupRank.Active = Evil.m_IsNewWaveRecord;
        m_BestWave.Active = !Evil.m_IsNewWaveRecord;
        // A new record at global rank 2001 hides this node, and the delay below then falls back to
        // the group rank's 1.7 seconds.
        m_GlobalRank.Active = Evil.m_IsNewWaveRecord && globalRank <= LastShownGlobalRank;
        m_AddTime = m_GlobalRank.Active ? GlobalRankSeconds : m_GroupRank.Active ? GroupRankSeconds : WaveSeconds;
    }
}
