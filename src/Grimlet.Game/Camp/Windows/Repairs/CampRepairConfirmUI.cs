namespace Grimlet.Game;

/// <summary>Spells out what a repair will take when currency stands in for materials, and leaves the repair to its opener.</summary>
public abstract class CampRepairConfirmUI : BaseUi
{
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!;
    [Bind] private RepairBill m_Bill = null!;

    private Func<bool>? m_OnRepairCall;
    private Action? m_OnClose;

    public override void TouchClose()
    {
        m_OnClose?.Invoke();
        base.TouchClose();
    }

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(TouchClose);
        m_Btn2.OnClick(RepairBuild);
    }

    protected void Offer(RepairCost[] costs, Func<bool> repair, Action? declined)
    {
        m_OnRepairCall = repair;
        m_OnClose = declined;
        if (costs.Length > 0)
            m_Bill.ShowPayment(costs);
        PriceTag.ShowBill(m_Btn2, !m_Bill.IsAffordable);
    }

    private void RepairBuild()
    {
        if (m_OnRepairCall?.Invoke() == true)
            base.TouchClose();
        else
            FloatingTip.Show(CommonTips.TipCannotPay);
    }
}

/// <summary>Confirms the repair of an activity building.</summary>
public sealed class CampReapirTakeDiamondUI : CampRepairConfirmUI
{
    public void SetRepairType(RepairGoodsType repairGoods, Func<bool> action, Action? onClose) =>
        Offer(repairGoods == RepairGoodsType.None ? [] : [Camp.GetRepairCost(repairGoods)], action, onClose);
}

/// <summary>Confirms the repair of the main building.</summary>
public sealed class CampReapirAllBuildTakeDiamondUI : CampRepairConfirmUI
{
    public void SetRepairInfo(Func<bool> action, Action? onClose) =>
        Offer(Camp.GetBuildRepairCosts(), action, onClose);
}
