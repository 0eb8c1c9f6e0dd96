/*
 * Counts the hero's time in the circle and wakes the turret above it in the hierarchy once
 * ActiveTime is reached. The trigger callbacks only set the direction of counting; OnUpdate moves
 * the timer and the display. Activation ends both for good.
 */
namespace Grimlet.Game;

/// <summary>
/// The circle under a dormant turret. It fills while the hero stands in it and drains outside; full, it wakes the turret.
/// </summary>
public sealed class ActivateTurret : BaseActiveRange, ITriggerEnter, ITriggerExit
{
    [Bind] private Node m_OpenRange = null!;
    [Bind] private Node m_GreenRange = null!;
    [Bind] private Node m_ProgressNode = null!;
    [Bind] private Text m_Percent = null!;
    [Bind] private ProgressBar m_Bar = null!;

    private float m_CurTime;
    private int m_Symbole;

    public void OnTriggerEnter(Collider other) => Notice(other, inside: true);

    public void OnTriggerExit(Collider other) => Notice(other, inside: false);

    protected override void OnUpdate()
    {
        // The direction is 0 until the hero first enters, then 1 or -1. The floor at 0 keeps time
        // spent outside from becoming a debt.
        m_CurTime = MathF.Max(m_CurTime + BaseScene.GetDtTime() * m_Symbole, 0f);
        if (m_CurTime >= ActiveTime)
        {
            Activate();
            return;
        }

        m_ProgressNode.Active = m_CurTime > 0f;
        if (m_CurTime <= 0f)
            return;

        m_Bar.Value = m_CurTime / ActiveTime;
        // The cast cuts off decimals: 1.5 s of 2 shows 75%, 1.99 s shows 99%.
        m_Percent.Value = $"{(int)(100f * m_CurTime / ActiveTime)}%";
    }

    private void Notice(Collider other, bool inside)
    {
        if (GetActive() || other.Node.Tag != GameConstVal.MainRoleTag)
            return;

        m_Symbole = inside ? 1 : -1;
        m_OpenRange.Active = !inside;
        m_GreenRange.Active = inside;
    }

    private void Activate()
    {
        m_Collider2D.Enabled = false;
        Node.GetInParents<S_FireTurret>()?.StartBorn();
        Enabled = false;
        // Broadcasts the prop id, which may unlock circles that wait for it, and makes Notice
        // ignore later contacts.
        SetActiveTrue();
        m_ProgressNode.Active = false;
        m_OpenRange.Active = false;
        m_GreenRange.Active = false;
    }
}
