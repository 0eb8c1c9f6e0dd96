namespace Grimlet.Game;

/// <summary>On a button that gives up for good what the player is offered. Who taps on and on has not read the offer yet.</summary>
public sealed class Forfeit : Component, IPrice
{
    public bool IsDear { get; set; } = true;
}
