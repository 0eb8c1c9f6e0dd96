namespace Grimlet.Desktop;

/// <summary>The machine cannot show the game. The message is one line for the player.</summary>
public sealed class WindowException(string reason) : Exception($"Grimlet cannot open its window: {reason}.");
