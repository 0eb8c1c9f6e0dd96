namespace Grimlet.Game;

/// <summary>Warns that a pass is too strong for the player, who may go in anyway. Its argument is the pass.</summary>
public sealed class PowerWarningUI : BaseUi
{
    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!;

    private PassItem m_PassItem = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_PassItem = (arg as PassItem)!;
        m_Btn1.OnClick(StartAnyway);
        m_Btn2.OnClick(TouchClose);
    }

    private void StartAnyway()
    {
        if (PassEntry.TryPay(PassEntry.CurrentCostSetting))
            PassEntry.Start(m_PassItem.id);
    }
}
