namespace Grimlet.Game;

/// <summary>The blast of a charm mine.</summary>
public sealed class CharmroomExplode : Blast;
