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
        m_CurTime += Time.Delta;
        bool sameFight = m_Scene == Global.gApp.CurScene;
        if (sameFight && m_CurTime < m_Seconds)
            return;

        Node.Destroy();
        if (!sameFight)
            return;

        Global.gApp.gAudioSource.EnsureBgMusic(AudioConfig.BossMusic);
        m_Scene.Resume();
    }

    private void Show()
    {
        Enabled = true;
        Node.MoveToFirst();
        m_Scene = Global.gApp.CurScene;
        m_Scene.Pause();

        var siren = new Node("Siren", Global.gApp.gBulletNode);
        Global.gApp.gAudioSource.PlayLoopSource(AudioConfig.BossWanning, siren);
        siren.Destroy(m_SirenSeconds);
    }
}
