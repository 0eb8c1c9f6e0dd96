namespace Grimlet.Game;

/// <summary>One milestone of the level-milestone activity.</summary>
public sealed class PassRewardItemDTO
{
    /// <summary>Which reward column of the table row pays this milestone, counted from 1.</summary>
    public int reward;

    /// <summary>The pass serial to clear.</summary>
    public int level;
    public int state;

    /// <summary>Position of the row in the <c>PassReward</c> table.</summary>
    public int index;
}
