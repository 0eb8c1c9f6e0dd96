namespace Grimlet.Game;

/// <summary>Offers something for a video. It is opened with the offer's text, and given its actions right after.</summary>
public sealed class AdUI : BaseUi
{
    [Bind] private Button m_Btn1 = null!;
    [Bind] private Button m_Btn2 = null!;
    [Bind] private Text m_confirmtxt = null!;

    private Action<bool>? m_AdAction;
    private Action? m_CloseAction;
    private AdShowSceneType m_AdType;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_confirmtxt.Value = arg as string ?? "";
        m_Btn1.OnClick(OnClose);
        m_Btn2.OnClick(OnConfirm);
    }

    /// <param name="adAction">Learns whether the video earned its reward.</param>
    /// <param name="closeAction">Runs when the player declines.</param>
    public void SetAction(Action<bool> adAction, Action closeAction, AdShowSceneType type) =>
        (m_AdAction, m_CloseAction, m_AdType) = (adAction, closeAction, type);

    public void OnClose()
    {
        m_CloseAction?.Invoke();
        Shortcuts.Events.Broadcast(MsgIds.UIFresh);
        TouchClose();
    }

    public void OnConfirm()
    {
        if (m_AdAction != null)
            AdManagerMediator.ShowRewardVedio(m_AdAction, m_AdType);
        TouchClose();
    }
}
