namespace Grimlet.Game;

/// <summary>
/// Turns the three tip events into floating tips on the top canvas, where each takes the place of the last. It goes with the next popup,
/// which has nothing to do with it, unless both come in the same frame.
/// </summary>
public sealed class GameTipsMgr
{
    private const string TipTemplate = "Prefabs/UI/GameTipsUi";

    private GameTipsUi? m_Shown;
    private int m_ShownFrame;

    public GameTipsMgr()
    {
        RegisterListener();
        Panels.Opening += MakeWayFor;
    }

    public bool IsShowing => m_Shown.IsAlive();

    public void ShowGameTips(string text) => Create().ShowText(text);

    public void ShowGameTips(int id)
    {
        Log.Info($"{id}");
        Create().ShowText(id);
    }

    public void ShowGameTips(int id, string param) => Create().ShowText(id, param);

    private void MakeWayFor(string panel)
    {
        if (m_ShownFrame != Time.Frame && Wndid.gWndInfo.GetValueOrDefault(panel) is { UILevel: UIInfo.PopupLevel, NoTouchMask: false })
            m_Shown.OrNull()?.Node.Destroy();
    }

    private GameTipsUi Create()
    {
        m_ShownFrame = Time.Frame;
        m_Shown.OrNull()?.Node.Destroy();
        return m_Shown = Global.gApp.gResMgr.Instantiate<GameTipsUi>(TipTemplate, Panels.GetTopCanvasTsf());
    }

    private void RegisterListener()
    {
        var bus = Global.gApp.gMsgDispatcher;
        bus.AddListener(MsgIds.ShowGameTipsByID, ShowGameTips);
        bus.AddListener(MsgIds.ShowGameTipsByStr, ShowGameTips);
        bus.AddListener(MsgIds.ShowGameTipsByIDAndParam, ShowGameTips);
        bus.MarkAsPermanent(MsgIds.ShowGameTipsByID.Id);
        bus.MarkAsPermanent(MsgIds.ShowGameTipsByStr.Id);
        bus.MarkAsPermanent(MsgIds.ShowGameTipsByIDAndParam.Id);
    }
}
