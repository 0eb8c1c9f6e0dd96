namespace Grimlet.Engine;

/// <summary>The shapes that the host's mouse cursor can take.</summary>
public enum CursorShape
{
    Arrow,
    Hand,
    Text,
}
