namespace Grimlet.Game;

/// <summary>A layout for a skin with three gifts. No offer uses it, so it sells nothing.</summary>
public sealed class LimitRole03 : BaseUi;
