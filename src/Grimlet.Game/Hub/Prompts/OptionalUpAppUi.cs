namespace Grimlet.Game;

/// <summary>Offers a newer version, once. Its argument is what to do when the player declines.</summary>
public sealed class OptionalUpAppUi : BaseUi
{
    [Bind] private Button m_Close = null!, m_Confirm = null!, m_GiveUpBtn = null!;

    private Action? m_Action;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_Action = arg as Action;
        m_Confirm.OnClick(WebLink.OpenUpdateUrl);
        m_Close.OnClick(TouchClose);
        m_GiveUpBtn.OnClick(TouchClose);
    }

    public override void TouchClose()
    {
        Misc.UpdateTip = 1;
        base.TouchClose();
        m_Action?.Invoke();
    }
}
