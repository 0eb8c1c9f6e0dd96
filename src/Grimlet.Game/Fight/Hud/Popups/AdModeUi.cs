namespace Grimlet.Game;

/// <summary>A level's offer of one heart for a video. Either answer completes the objective that opened it.</summary>
public sealed class AdModeUi : PausingPanel
{
    [Bind] private Button m_Btn1 = null!, m_AdBtn = null!;

    private Action? m_CloseCall;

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
        m_AdBtn.OnClick(() => AdManagerMediator.ShowRewardVedio(AdCallBack, AdShowSceneType.ChallengeBuff));
    }

    private void AdCallBack(bool complete)
    {
        if (!complete || !IsOpen)
            return;

        FightTally.Hero.GetPlayerData().AddHp(1);
        TouchClose();
    }
}
