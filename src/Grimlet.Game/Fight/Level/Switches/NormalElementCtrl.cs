/*
 * Gives a switch station its looks: ElementCtrl runs the charge and calls these methods, which set
 * only the bar and the glow. The glow returns in TimeOver but not in Close, so a used-up station
 * stays dark.
 */
namespace Grimlet.Game;

/// <summary>A station that glows while it is ready. Its bar fills as it charges.</summary>
public sealed class NormalElementCtrl : ElementCtrl
{
    [Bind] private PropGauge m_ProgressNode = null!;
    [Bind] private Node m_Effect = null!;

    protected override void Init() => PowerDecreaseEnd();

    protected override void PowerIncrease(float percent) => m_ProgressNode.Show(percent);

    /// <summary>
    /// Leaves the bar at its last fill until the elements flip back.
    /// </summary>
    protected override void PowerIncreaseEnd() => m_Effect.Active = false;

    protected override void PowerDecrease(float percent) => m_ProgressNode.Show(percent);

    protected override void PowerDecreaseEnd() => m_ProgressNode.Show(0f);

    protected override void TimeOver()
    {
        PowerDecreaseEnd();
        m_Effect.Active = true;
    }

    protected override void Close() => PowerDecreaseEnd();
}
