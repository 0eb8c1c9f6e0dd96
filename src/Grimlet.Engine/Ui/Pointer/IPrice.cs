namespace Grimlet.Engine;

/// <summary>A component on a button, or on anything below it, that says what a tap takes from the player.</summary>
public interface IPrice
{
    /// <summary>Whether a tap too many would hurt. An upgrade for gold, say, is tapped on and on.</summary>
    bool IsDear { get; }

    /// <summary>Whether the offer runs out, so that whoever taps on and on has no time to pause before he takes it.</summary>
    bool IsUrgent => false;
}
