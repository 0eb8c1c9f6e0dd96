namespace Grimlet.Game;

/// <summary>One reward that the player has paid for or won, and has not been given yet.</summary>
public class DebtDTO
{
    public List<ItemDTO> items = [];

    /// <summary>The kills of a fight, by monster id, that still have to be counted for the quests.</summary>
    public Dictionary<string, int> kills = [];

    /// <summary>The talent that a paid draw has picked.</summary>
    public string? talent;

    /// <summary>The server's mail that holds the items. Only the server knows whether it has been collected.</summary>
    public string? mail;
}
