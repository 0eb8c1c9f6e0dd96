namespace Grimlet.Engine;

/// <summary>A component on a button, or on anything below it, that says what a tap takes from the player.</summary>
public interface IPrice
{
    /// <summary>Whether a tap too many would hurt. An upgrade for gold, say, is tapped on and on.</summary>
    bool IsDear { get; }
}
