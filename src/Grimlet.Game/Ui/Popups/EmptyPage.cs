namespace Grimlet.Game;

/// <summary>Plays one effect over the screen and closes itself. Its argument is the effect's name in the effect table.</summary>
public sealed class EmptyPage : BaseUi
{
    private const int OrderBehindBars = 34;

    private string? m_EffName;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_EffName = arg as string;
    }

    /// <summary>Covers only the page of the hub, so that the tabs lead on.</summary>
    public void MoveBehindBars() => SetCanvasOrder(OrderBehindBars);

    /// <summary>Plays the effect over whatever is open, which goes on taking taps.</summary>
    public void ShowEffect(float delayDestroy)
    {
        if (m_EffName is null)
            return;

        Node.GetInChildren<TouchMask>()?.Node.Active = false;
        UiTools.GetEffect(Tables.EffectData[m_EffName].path, Node);
        DelayCallBack.On(Node, delayDestroy, TouchClose, ignoreSceneTimeScale: true);
    }
}
