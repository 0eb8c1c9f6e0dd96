namespace Grimlet.Game;

/// <summary>One square of a <see cref="Map"/>: its row and column, its centre, and whether it is free.</summary>
public sealed record MapCell(int HIndex, int WIndex, float PosX, float PosY, bool CanEnter)
{
    public const float CellSize = 1f;

    /// <summary>How far around the centre has to be clear.</summary>
    public const float CellRadius = 0.25f;
}
