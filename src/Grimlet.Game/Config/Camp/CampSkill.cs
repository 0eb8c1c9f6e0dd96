namespace Grimlet.Game;

/// <summary>The levels of the rescue team.</summary>
public sealed class CampSkill : Table<int, CampSkillItem>;

/// <summary>One level.</summary>
public sealed class CampSkillItem : TableRecord
{
    public int level { get; init; }
    public string icon { get; init; } = "";
    public int desId { get; init; }

    /// <summary>The camp level that it needs.</summary>
    public int unLockCampLevel { get; init; }

    /// <summary>Item id and count that buy the next level.</summary>
    public int[] costNum { get; init; } = [];
}
