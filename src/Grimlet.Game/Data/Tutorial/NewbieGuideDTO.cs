namespace Grimlet.Game;

/// <summary>How far the tutorial has come.</summary>
public class NewbieGuideDTO
{
    /// <summary>The step in progress; 0 for none.</summary>
    public int curId;

    /// <summary>By step id: 1 when done, else 0.</summary>
    public Dictionary<string, int> map = [];
}
