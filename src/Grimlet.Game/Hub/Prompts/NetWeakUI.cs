namespace Grimlet.Game;

/// <summary>Holds the start until an account could be made. Its argument is what to do then.</summary>
public sealed class NetWeakUI : BaseUi
{
    [Bind] private Button m_Confirm = null!, m_GiveUpBtn = null!;

    private Action? m_RightAction;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_RightAction = arg as Action;
        m_Confirm.OnClick(LogoUi_Logic.GreetServer);
        m_GiveUpBtn.OnClick(World.Quit);
    }

    protected override void OnUpdate()
    {
        if (!IsOpen || !Managers.GetRemoteSaveMgr().HasAccount)
            return;

        m_RightAction?.Invoke();
        TouchClose();
    }
}
