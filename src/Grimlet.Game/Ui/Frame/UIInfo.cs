namespace Grimlet.Game;

/// <summary>The settings of one panel.</summary>
public sealed record UIInfo
{
    public const int PageLevel = 1;
    public const int PopupLevel = 2;

    /// <summary>The path of its template.</summary>
    public required string ResPath { get; init; }

    /// <summary>The child that takes the panel's touch mask; none means the panel's root.</summary>
    public string? TouchMaskName { get; init; }

    /// <summary>The sorting order of its own canvas.</summary>
    public int Order { get; init; } = 10;

    /// <summary>Taps beside its content reach what lies behind.</summary>
    public bool NoTouchMask { get; init; }

    /// <summary>It is drawn on a canvas of its own instead of the shared one.</summary>
    public bool AddRoot { get; init; }

    /// <summary>A tap beside its content closes it.</summary>
    public bool TouchEmptyClose { get; init; }

    public int UILevel { get; init; } = PopupLevel;

    /// <summary>The back key does not close it, unless it shows a way out to press.</summary>
    public bool UnRespondEscape { get; init; }

    /// <summary>Closing it also drops its template from the cache.</summary>
    public bool UnLoadRes { get; init; }
}
