namespace Grimlet.Game;

// Winning, losing and leaving. Only the first of them counts.
public partial class FightScene
{
    private const float WinPopupDelay = 3f;
    private const float SafeForGood = -100000f;
    private const int MadeItTip = 129153;

    /// <summary>Whether the fight has been won or lost.</summary>
    public bool Ended { get; private set; }

    public DefeatCause DefeatCause { get; private set; }

    protected static FightResultManager Result => FightResultManager.instance;

    private float m_LosePopupDelay;

    /// <summary>The gold that the hero has gathered.</summary>
    protected double FightGold => m_MainPlayerComp.OrNull()?.GetPlayerData().GetGold() ?? 0;

    protected virtual int RevivesUsed => m_MainPlayerComp.GetPlayerData().GetReviveTimes();

    private float CurProgress => m_TaskModeMgr.GetCurTaskMode()?.Progress ?? 0f;

    public sealed override void GameWin()
    {
        if (Ended)
            return;
        Ended = true;
        Win();
        Result.Conclude(FightGold, win: true);
    }

    public sealed override void GameLose()
    {
        if (Ended)
            return;
        Ended = true;
        Lose();
    }

    /// <summary>Loses the fight although the hero may still stand.</summary>
    public void GameLose(DefeatCause cause)
    {
        DefeatCause = cause;
        GameLose();
    }

    /// <summary>Loses the fight at once, but lets the hero be seen to fall before the popup opens.</summary>
    public void GameLose(float popupDelay)
    {
        m_LosePopupDelay = popupDelay;
        GameLose();
    }

    /// <summary>Opens the win popup.</summary>
    public virtual void DelayWin()
    {
        Panels.ClosePanel(Wndid.FightPanel);
        Result.ShowWinPopup(FightGold);
        App.gAudioSource.StopAllAudio();
        Pause();
    }

    /// <summary>Opens the lose popup.</summary>
    public virtual void DelayLose()
    {
        App.gAudioSource.StopAllAudio();
        Pause();
        Result.ShowLosePopup(FightGold);
    }

    public override void OnDestroy()
    {
        App.gAudioSource.StopAllAudio();
        if (!Ended)
        {
            Result.KillProgress = CurProgress;
            Result.SetFightState(FightResultManager.FightState.QUIT);
            ELKLogMgr.GetInstance().SendELKLog4Pass(ELKLogMgr.PASS_QUIT, RevivesUsed, (int)m_CurTime);
        }

        Result.SettleRest(FightGold);
        CountPlay();
        Log.Info($"m_Ended={Ended}");
        SendStageReport();
        TrackMilestones();
        ResetResult();
        base.OnDestroy();

        App.gCameraActs.Reset();
        m_MapGo.Active = false;
        m_BornNode?.Destroy();
        m_TaskModeMgr.Destroy();
        m_PropMgr.Destroy();
        m_WaveMgr.Destroy();
        m_PlayerMgr.Destroy();
        m_MapGo.Destroy();
        App.DestroyFightNode();
        Panels.ClosePanel(Wndid.FightPanel);
    }

    /// <summary>The win, once it is certain that it counts.</summary>
    protected virtual void Win()
    {
        var kind = GetSceneType();
        m_MainPlayerComp.GmaeWinCheckBuffRewards();
        if (kind != PassType.Car)
            m_PropMgr.WinAddResProps();
        Result.KillProgress = 100;
        Result.SetFightState(FightResultManager.FightState.SUCCESS);
        m_MainPlayerComp.GetPlayerData().ResetProtectTime(SafeForGood);
        Events.Broadcast(MsgIds.FightUiTopTips, Tip.Text(MadeItTip), false);

        if (kind == PassType.EODominate)
            AfterFall(DelayWin);
        else
            m_TimerMgr.After(WinPopupDelay, DelayWin);

        if (kind is not (PassType.Challenge or PassType.EODominate or PassType.Car))
            Managers.GetADMgr().AddClearanceProgress();
        Passes.GameSucess(m_PassData.id, RevivesUsed, (int)m_CurTime);
    }

    /// <summary>The loss, once it is certain that it counts.</summary>
    protected virtual void Lose()
    {
        Result.KillProgress = CurProgress;
        Result.SetFightState(FightResultManager.FightState.FAIL);
        Passes.GameLose(m_PassData.id, RevivesUsed, (int)m_CurTime);
        Result.Conclude(FightGold, win: false);
        AfterFall(DelayLose);
    }

    /// <summary>Replaces the HUD with one of the special win popups, and stops the fight behind it.</summary>
    protected void ShowWinPopup(Action<double> show)
    {
        Panels.ClosePanel(Wndid.FightPanel);
        show(FightGold);
        Pause();
    }

    /// <summary>Opens a popup, but lets a hero who has just fallen be seen first.</summary>
    private void AfterFall(Action showOutcome)
    {
        Panels.ClosePanel(Wndid.FightPanel);
        if (m_LosePopupDelay <= 0f)
        {
            showOutcome();
            return;
        }

        Pause();
        App.gGameCtrl.AddGlobalTouchMask(m_MainPlayerComp);
        DelayCallBack.On(m_MainPlayer, m_LosePopupDelay, () =>
        {
            App.gGameCtrl.RemoveGlobalTouchMask(m_MainPlayerComp);
            Resume();
            showOutcome();
        }, ignoreSceneTimeScale: true);
    }

    private static void ResetResult()
    {
        Result.SetFightState(FightResultManager.FightState.FAIL);
        Result.SetRetryType(FightResultManager.RetryType.NONE);
        Result.SetCoin(0);
        Result.SetRewardType(FightResultManager.RewardType.NONE);
        Result.KillProgress = 0;
    }
}
