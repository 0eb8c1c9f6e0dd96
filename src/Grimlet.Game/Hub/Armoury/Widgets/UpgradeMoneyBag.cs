namespace Grimlet.Game;

/// <summary>The way to a money bag that an upgrade has opened, with the time that is left to fill it.</summary>
public sealed class UpgradeMoneyBag : Widget
{
    private const int TipTimeIsUp = 10134;

    /// <summary>Whether it stands for the talents' bag rather than the weapons'.</summary>
    [Tunable] private bool m_ForTalents;

    [Bind(".")] private Button m_Button = null!;
    [Bind] private Node m_MoneyBagRed = null!;
    [Bind] private Text m_MoneyBagCountdown = null!;

    private bool IsBagOpen => m_ForTalents ? Managers.GetADMgr().IsSkillOpenDeposit() : Managers.GetADMgr().IsWeaponOpenDeposit();

    public void UIFresh()
    {
        Node.Active = IsBagOpen;
        m_MoneyBagRed.Active = Managers.GetADMgr().IsDepositReward();
    }

    protected override void OnCreate() => m_Button.OnClick(OnMoneyBag);

    protected override void OnFixedStep()
    {
        if (!IsBagOpen)
            return;

        double left = Managers.GetADMgr().GetData().m_DepositEndTime - NowMills;
        m_MoneyBagCountdown.Value = left > 0 ? Tables.GetTimeLongInCurLanguageOut(left) : Tip.Text(TipTimeIsUp);
    }

    private void OnMoneyBag()
    {
        if (IsBagOpen)
            Panels.OpenPanel(Wndid.MoneyBagUI);
        else
            Node.Active = false;
    }
}
