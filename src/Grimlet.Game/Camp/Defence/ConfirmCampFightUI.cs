namespace Grimlet.Game;

/// <summary>The camp is under attack: defend it now, put it off for a while, or let the lodge be wrecked.</summary>
public sealed class ConfirmCampFightUI : BaseUi
{
    [Bind] private Button m_Confirm = null!, m_GiveUpBtn = null!, m_Close = null!;

    public void StartFight() => Camp.StartCampFight();

    public void OnWait()
    {
        Camp.RecordCampWaitTime();
        CommonUI.Current?.CheckCampBtnState();
        base.TouchClose();
    }

    public override void TouchClose()
    {
        Camp.AwayFromCampFight();
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        m_Confirm.OnClick(StartFight);
        m_GiveUpBtn.OnClick(OnWait);
        m_Close.OnClick(TouchClose);
    }
}
