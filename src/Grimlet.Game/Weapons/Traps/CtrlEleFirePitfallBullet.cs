/*
 * Keeps one open flag that every switch call sets through Light, and that gates the contacts, the
 * collider, the flame and the pulsing step alike.
 */
namespace Grimlet.Game;

/// <summary>A fire pit that a switch lights and puts out.</summary>
public sealed class CtrlEleFirePitfallBullet() : PulsingPitfall(EffectConfig.JiGuan_huoyan_1), ICtrlElementNode
{
    private bool m_IsOpen;

    protected override string ItemName => GameConstVal.WOfficeBonfire;

    protected override bool IgnoresContacts => !m_IsOpen;

    public void SetEleOpen() => Light(true);

    public void SetEleClose() => Light(false);

    public void SyncStartEleState(EleState state) => Light(state == EleState.Open);

    public override void SetMeshRenderEnable(bool show)
    {
        base.SetMeshRenderEnable(show);
        // Runs after the base call to set collider and flame by the switch again, whichever way
        // show went.
        Light(m_IsOpen);
    }

    protected override void Step()
    {
        if (m_IsOpen)
            base.Step();
    }

    private void Light(bool open)
    {
        m_IsOpen = open;
        GetCollider2D().Enabled = open;
        if (open)
            m_Effect?.Play();
        else
            m_Effect?.Stop();
    }
}
