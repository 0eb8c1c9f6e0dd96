namespace Grimlet.Game;

/// <summary>Turns the HUD's stick, or else the keys, into a move request each frame.</summary>
public sealed class HeroUserControl : Component
{
    /// <summary>How far the usual fight camera is turned, so that up on the stick is up on the screen.</summary>
    private const float DtAngle = -30;

    [Bind(".")] private Player mPlayer = null!;

    private Stick? m_Stick;
    private bool m_InNormalScene;
    private bool m_IsTaFangCamera;

    /// <summary>Whether a finger is down or a steering key is held. Weapons that fire on release ask this.</summary>
    public static bool IsInputHeld => Input.PointerHeld || Input.Direction != Vector2.Zero;

    protected override void OnStart()
    {
        var scene = Global.gApp.CurScene;
        m_IsTaFangCamera = scene is EOChallengeFightScene challenge && challenge.IsTaFangCamera();
        m_InNormalScene = scene.IsNormalHandlePass();
    }

    protected override void OnUpdate()
    {
        if (Time.Scale == 0)
            return;

        // A popup covers the stick but not the keys, which must not stir a paused or fallen hero.
        var input = BaseScene.TimeScale > 0 ? ReadInput() : Vector2.Zero;
        if (!m_InNormalScene)
        {
            mPlayer.MoveCarMode(input.X, input.Y);
            return;
        }
        if (!m_IsTaFangCamera)
            input = input.Rotated(DtAngle);
        mPlayer.Move(input.X, input.Y);
    }

    private Vector2 ReadInput()
    {
        if (!m_Stick.IsAlive())
            m_Stick = Panels.GetPanelCompent(Wndid.FightPanel)?.Node.GetInChildren<Stick>(true);

        var push = m_Stick?.Value ?? Vector2.Zero;
        return push != Vector2.Zero ? push : Input.Direction;
    }
}
