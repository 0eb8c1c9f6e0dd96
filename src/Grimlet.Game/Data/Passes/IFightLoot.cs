namespace Grimlet.Game;

/// <summary>A scene whose hero collects drops, to which the story can add.</summary>
public interface IFightLoot
{
    /// <summary>Adds to the hero's drops, unless they hold that item already.</summary>
    void AddDropResIfNotExit(string itemName, int count);
}
