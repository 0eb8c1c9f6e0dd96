namespace Grimlet.Game;

/// <summary>
/// The time of one show that keeps the player waiting, such as a wheel that turns. From his first tap on it runs faster, and nothing else
/// does. What the show leads up to is better timed without it, so that everybody sees that.
/// </summary>
public sealed class ShowClock
{
    private const float HurriedSpeed = 4f;
    private const double Rounding = 1e-5;

    private bool m_IsHurried;

    /// <summary>How far the show gets in this frame; to be asked once in each.</summary>
    public float Step()
    {
        m_IsHurried |= Input.PointerReleased;
        return m_IsHurried ? Time.Delta * HurriedSpeed : Time.Delta;
    }

    public Wait Seconds(float seconds)
    {
        double left = seconds;
        return Wait.Until(() => (left -= Step()) <= Rounding);
    }
}
