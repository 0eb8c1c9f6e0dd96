namespace Grimlet.Game;

/// <summary>
/// The time of one show that keeps the player waiting, such as a wheel that turns. From his first tap on it runs faster, and nothing else
/// does. What the show leads up to is better timed without it, so that everybody sees that.
/// </summary>
public sealed class ShowClock
{
    private const float HurriedSpeed = 4f;
    private const double Rounding = 1e-5;

    /// <summary>Whether the player has tapped.</summary>
    public bool IsHurried { get; private set; }

    /// <summary>How far the show gets in this frame; to be asked once in each.</summary>
    public float Step()
    {
        IsHurried |= Input.PointerReleased;
        return IsHurried ? Time.Delta * HurriedSpeed : Time.Delta;
    }

    public Wait Seconds(float seconds)
    {
        double left = seconds;
        return Wait.Until(() => (left -= Step()) <= Rounding);
    }
}
