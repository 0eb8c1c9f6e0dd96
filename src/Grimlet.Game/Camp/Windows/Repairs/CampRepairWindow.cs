namespace Grimlet.Game;

/// <summary>A window that repairs a building and then stays, unseen and blocking all input, while the work is shown in the scene.</summary>
public abstract class CampRepairWindow : BaseUi
{
    private const int TipCannotPay = 5427;

    [Bind] private Node m_RootNode = null!;
    [Bind] private RepairBill m_Bill = null!;

    private bool m_StartRepair;

    protected RepairBill Bill => m_Bill;

    protected abstract float ShowSeconds { get; }

    public override void TouchClose()
    {
        if (!m_StartRepair)
            base.TouchClose();
    }

    protected void OnRepair()
    {
        if (Repair())
            RepairSucess();
        else
            FloatingTip.Show(TipCannotPay);
    }

    /// <summary>Pays and repairs; false when the player cannot pay.</summary>
    protected abstract bool Repair();

    protected abstract void BeginShow(ICampPanel panel);

    protected abstract void EndShow(ICampPanel panel);

    private void RepairSucess()
    {
        m_StartRepair = true;
        m_RootNode.Active = false;
        AddTouchMask();
        if (ICampPanel.Current is { } panel)
        {
            panel.SetWorkerActive(false);
            BeginShow(panel);
        }

        After(ShowSeconds, RepairSucessImp);
    }

    private void RepairSucessImp()
    {
        base.TouchClose();
        if (ICampPanel.Current is { } panel)
            EndShow(panel);
    }
}
