namespace Grimlet.Game;

/// <summary>The camp is under attack: defend it now or later. Only the first "later" starts the countdown.</summary>
public sealed class ConfirmCampFightUI : BaseUi
{
    private const int TipStake = 126212;

    [Bind] private Button m_Confirm = null!, m_GiveUpBtn = null!, m_Close = null!;
    [Bind] private Text m_Stake = null!;

    private bool m_IsPutOff;

    public void StartFight() => Camp.StartCampFight();

    public void OnWait()
    {
        if (!m_IsPutOff)
            Camp.RecordCampWaitTime();
        CommonUI.Current?.CheckCampBtnState();
        base.TouchClose();
    }

    public override void TouchClose() => OnWait();

    protected override void InitOnceInfo()
    {
        m_IsPutOff = Camp.GetCampWaitTime() > 0;
        m_Stake.Value = Tip.Text(TipStake, WJMath.FormateTimePlus((int)Math.Ceiling(Camp.GetSecondsToDefend())));
        m_Confirm.OnClick(StartFight);
        m_GiveUpBtn.OnClick(OnWait);
        m_Close.OnClick(TouchClose);
    }
}
