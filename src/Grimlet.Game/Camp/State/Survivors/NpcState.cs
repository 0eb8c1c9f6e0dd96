namespace Grimlet.Game;

/// <summary>The states of a survivor's task or of an achievement step.</summary>
public static class NpcState
{
    public const int None = 0;
    public const int OnGoing = 1;

    /// <summary>Done, with its reward waiting.</summary>
    public const int UnReceived = 2;

    public const int Received = 3;
}
