namespace Grimlet.Game;

/// <summary>The banner before a dangerous wave. The fight stands still while it shows.</summary>
public sealed class BossWarning : Component
{
    private const int UnlessFury = 1;
    private const int OnlyFury = 2;

    /// <summary>Real seconds for which the banner holds the fight.</summary>
    [Tunable] private float m_Seconds = 1.8f;

    /// <summary>Real seconds for which the siren sounds.</summary>
    [Tunable] private float m_SirenSeconds = 4.6f;

    private BaseScene m_Scene = null!;
    private float m_CurTime;

    /// <param name="rule">The wave's warning column.</param>
    public static void ShowIfDue(int rule, bool hasFury)
    {
        if (rule == 0 || rule == (hasFury ? UnlessFury : OnlyFury))
            return;

        string path = hasFury ? EffectConfig.BossWarning2 : EffectConfig.BossWarning;
        Global.gApp.gResMgr.Instantiate<BossWarning>(path, Panels.GetUiCanvasTsf()).Show();
    }

    protected override void OnCreate() => Enabled = false;

    protected override void OnUpdate()
    {
        if (m_Scene != Global.gApp.CurScene)
        {
            Node.Destroy();
            return;
        }

        // It would cover the choice of a boost, and so it waits for that.
        bool waits = Panels.CheckPanelExit(Wndid.FightBuffUI);
        foreach (var part in Node.Children)
            part.Active = !waits;
        if (waits)
        {
            m_CurTime = 0;
            return;
        }

        if (m_CurTime == 0)
            SoundSiren();
        m_CurTime += Time.Delta;
        if (m_CurTime < m_Seconds)
            return;

        Node.Destroy();
        Global.gApp.gAudioSource.EnsureBgMusic(AudioConfig.BossMusic);
        m_Scene.Resume();
    }

    private void Show()
    {
        Enabled = true;
        Node.MoveToFirst();
        m_Scene = Global.gApp.CurScene;
        m_Scene.Pause();
    }

    private void SoundSiren()
    {
        var siren = new Node("Siren", Global.gApp.gBulletNode);
        Global.gApp.gAudioSource.PlayLoopSource(AudioConfig.BossWanning, siren);
        siren.Destroy(m_SirenSeconds);
    }
}
