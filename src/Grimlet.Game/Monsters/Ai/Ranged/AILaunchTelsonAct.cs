/*
 * Adds to the cast one warning lane for each angle of Fan, shown as the act begins.
 */
namespace Grimlet.Game;

/// <summary>Shoots a fan of stings, each down a warning line.</summary>
public sealed class AILaunchTelsonAct() : CastAct(delayTime: 0.3f, endTime: 1.2f)
{
    private const float LineTime = 1.5f;
    private const float LineLength = 9.5f;
    private const float LineScale = 0.15f;

    /// <summary>The sting.</summary>
    [Tunable] public Template m_TelsonBullet = null!;

    protected override Template Bullet => m_TelsonBullet;

    protected override void Begin()
    {
        base.Begin();
        // The angles are offsets from the node's own: at a Node.Angle of 90, an entry of -10 puts
        // its lane at 80.
        foreach (float angle in Fan)
            WarningEffect.Show(WarningEffect.ShotLane, this, m_DelayTime, LineTime, LineLength, LineScale).Node.Angle = Node.Angle + angle;
    }
}
