namespace Grimlet.Game;

/// <summary>A question that changes nothing itself: confirming runs its opener's action, and then closes it.</summary>
public abstract class ActionConfirmation : ClosablePopup
{
    [Bind] private Button m_Confirm = null!;
    [Bind] private Button? m_DelayBtn;

    private Action? m_CofirmAction;

    public void SetConfirmAction(Action action) => m_CofirmAction = action;

    public void OnConfirm()
    {
        m_CofirmAction?.Invoke();
        TouchClose();
    }

    protected void ShowReady(bool canPay) => PriceTag.ShowBill(m_Confirm, !canPay);

    protected override void InitOnceInfo()
    {
        m_Confirm.OnClick(OnConfirm);
        m_DelayBtn?.OnClick(TouchClose);
    }
}

/// <summary>Asks whether to add a gun.</summary>
public sealed class WeaponConfirmAddGunUI : ActionConfirmation;
