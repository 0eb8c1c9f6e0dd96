namespace Grimlet.Engine;

/// <summary>The work of a routine waits on this.</summary>
public abstract class Wait;
