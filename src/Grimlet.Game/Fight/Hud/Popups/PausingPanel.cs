namespace Grimlet.Game;

/// <summary>A popup that stops the fight while it is open. However it goes away, it gives its pause back exactly once.</summary>
public abstract class PausingPanel : BaseUi
{
    private BaseScene? m_PausedScene;

    /// <summary>Whether the fight still waits for this popup.</summary>
    protected bool HoldsPause => m_PausedScene is not null;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        Pause();
        base.Init(name, info, arg);
    }

    public override void Release()
    {
        Resume();
        base.Release();
    }

    public void Pause()
    {
        if (HoldsPause)
            return;

        m_PausedScene = Global.gApp.CurScene;
        m_PausedScene.Pause();
    }

    public void Resume()
    {
        if (m_PausedScene is not { } scene)
            return;

        m_PausedScene = null;
        scene.Resume();
    }
}
