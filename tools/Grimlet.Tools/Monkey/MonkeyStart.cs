namespace Grimlet.Tools;

/// <summary>How far the monkey's player has come before it takes over.</summary>
public enum MonkeyStart { Fresh, Mid, Late }
