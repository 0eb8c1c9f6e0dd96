namespace Grimlet.Game;

/// <summary>
/// Stands between a fight and its closing popups: it opens the right one, takes the player's choice back, and keeps what the stage
/// report wants to know.
/// </summary>
public sealed partial class FightResultManager
{
    public const int REVIVE_ITEMID = SpecialItemIdConstVal.VEX;

    /// <summary>The fixed multiplier of <see cref="FightResult_camp"/>.</summary>
    public const int MULT_PARAM = 3;

    private static readonly PerGame<FightResultManager> s_instance = new(() => new FightResultManager());

    /// <summary>The reward of a fight that has ended, until it is granted.</summary>
    private DebtDTO? m_Due;

    private bool m_Win;
    private Action<bool>? mReviveResult;
    private RetryType m_RetryType;
    private RewardType m_RewardType;
    private FightState m_FightState;
    private int m_GetCoin;
    private int m_ChallengeStep;

    public enum FightState { FAIL, SUCCESS, QUIT }

    /// <summary>What the last revive was paid with.</summary>
    public enum RetryType { NONE, VEX, AD, REVIVAL_COUPON }

    /// <summary>What the reward was raised with.</summary>
    public enum RewardType { NONE, VEX, AD, TRIPLE_COUPON }

    public static FightResultManager instance => s_instance.Value;

    /// <summary>The price of a revive in premium currency.</summary>
    public static int REVIVE_ITEMCOUNT => GeneralSetting.Int(GeneralConfigConstVal.REVIVE_VEX);

    /// <summary>The gold that the hero collected, before any multiplier.</summary>
    public double AwardGold { get; set; }

    /// <summary>The share of <see cref="AwardGold"/> that gold bags add. No multiplier raises it.</summary>
    public double GoldDropBuffAddition { get; set; }

    /// <summary>How far the fight had come at its end; 100 for a win.</summary>
    public float KillProgress { get; set; }

    public void ShowWinPopup(double gold) => ShowOutcome(Wndid.FightWinPanel, gold, win: true);

    public void ShowLosePopup(double gold) => ShowOutcome(Wndid.FightLosePanel, gold, win: false);

    public void ShowCampWinPopup(double gold) => ShowOutcome(Wndid.FightWin_camp, gold, win: true);

    public void ShowCampLosePopup(double gold) => ShowOutcome(Wndid.FightLose_camp, gold, win: false);

    public void ShowChallengeWinPopup(double gold) => ShowOutcome(Wndid.FightWin_Challenge, gold, win: true);

    public void ShowChallengeLosePopup(double gold) => ShowOutcome(Wndid.FightLose_Challenge, gold, win: false);

    public void ShowEvilFightWinPopup(double gold, int evilType) => ShowOutcome(Wndid.EvilFightWin, gold, win: true, evilType);

    public void ShowResultPopup(bool result)
    {
        Panels.OpenPanel(Wndid.FightResultPanel, result);
        Panels.GetOpenPanelCompent<FightResult>(Wndid.FightResultPanel)?.GameWin = result;
    }

    public void ShowCampResultPopup() => Panels.OpenPanel(Wndid.FightResultPanel);

    public void ShowPausePanel()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.GAME_PAUSE);
        Global.gApp.gAudioSource.Pause();
        Panels.OpenPanel(Wndid.FightPausePanel);
    }

    /// <param name="result">Learns, once, whether the hero gets up again.</param>
    public void ShowReivePopup(Action<bool> result)
    {
        mReviveResult = result;
        Panels.OpenPanel(Wndid.FightRespawnPanel);
    }

    public void SelectRevive(bool result)
    {
        var decide = mReviveResult;
        mReviveResult = null;
        decide?.Invoke(result);
    }

    public double GetBuffRewardsAddition() => GoldDropBuffAddition;

    public void SetRetryType(RetryType retryType) => m_RetryType = retryType;

    public int GetRetryType() => (int)m_RetryType;

    public void SetRewardType(RewardType rewardType)
    {
        Log.Info("SetRewardType = " + rewardType);
        m_RewardType = rewardType;
    }

    public int GetRewardType() => (int)m_RewardType;

    public void SetFightState(FightState fightState) => m_FightState = fightState;

    public int GetFightState() => (int)m_FightState;

    public void SetChallengeStep(double challengeStep) => m_ChallengeStep = (int)Math.Floor(challengeStep);

    public int GetChallengeStep() => m_ChallengeStep;

    public void SetCoin(int coin) => m_GetCoin = coin;

    public int GetCoin() => m_GetCoin;

    private void ShowOutcome(string panel, double gold, bool win, int argument = 0)
    {
        Conclude(gold, win);
        Panels.OpenPanel(panel, argument);
    }
}
