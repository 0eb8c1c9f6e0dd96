namespace Grimlet.Game;

/// <summary>The story branch passes, in the order they open.</summary>
public sealed class PassBranch : Table<int, PassBranchItem>;

/// <summary>One branch pass.</summary>
public sealed class PassBranchItem : TableRecord
{
    public int num { get; init; }

    /// <summary>Serial of the normal pass at which it is offered.</summary>
    public int mainPassId { get; init; }

    public int passId { get; init; }

    /// <summary>Tip id of the confirmation text.</summary>
    public int tipsId { get; init; }

    /// <summary>1 or more: the start button enters it without asking.</summary>
    public int isMust { get; init; }

    public int isRank { get; init; }

    /// <summary>Pairs of item id and count that the player owns once it is won.</summary>
    public int[] mustGetPropId { get; init; } = [];
}
