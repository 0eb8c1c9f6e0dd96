namespace Grimlet.Game;

/// <summary>A level's offer of one heart for a video. Either answer completes the objective that opened it.</summary>
public sealed class AdModeUi : PausingPanel
{
    private const int TipHeartsFull = 126911;

    [Bind] private Button m_Btn1 = null!, m_AdBtn = null!;

    private Action? m_CloseCall;

    private static PlayerData Health => FightTally.Hero.GetPlayerData();

    /// <param name="action">Runs when the offer is answered, and closes it.</param>
    public void SetAction(Action? action) => m_CloseCall = action;

    public override void TouchClose()
    {
        if (!HoldsPause)
            return;

        (m_CloseCall ?? base.TouchClose)();
        Resume();
    }

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(TouchClose);
        m_AdBtn.OnClick(Confirm);
    }

    /// <summary>Nobody watches a video for nothing.</summary>
    private void Confirm()
    {
        if (Health.CheckCanAddHp())
            AdManagerMediator.ShowRewardVedio(AdCallBack, AdShowSceneType.ChallengeBuff);
        else
            FloatingTip.Show(TipHeartsFull);
    }

    private void AdCallBack(bool complete)
    {
        if (!complete || !IsOpen)
            return;

        Health.AddHp(1);
        TouchClose();
    }
}
