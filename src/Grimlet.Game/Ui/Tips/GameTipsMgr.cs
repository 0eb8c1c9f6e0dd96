namespace Grimlet.Game;

/// <summary>Turns the three tip events into floating tips on the top canvas, where each takes the place of the last.</summary>
public sealed class GameTipsMgr
{
    private const string TipTemplate = "Prefabs/UI/GameTipsUi";

    private GameTipsUi? m_Shown;

    public GameTipsMgr() => RegisterListener();

    public void ShowGameTips(string text) => Create().ShowText(text);

    public void ShowGameTips(int id)
    {
        Log.Info($"{id}");
        Create().ShowText(id);
    }

    public void ShowGameTips(int id, string param) => Create().ShowText(id, param);

    private GameTipsUi Create()
    {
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
