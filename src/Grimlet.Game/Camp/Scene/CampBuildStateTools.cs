namespace Grimlet.Game;

/// <summary>Dressing that belongs to one camp level.</summary>
public sealed class CampBuildStateTools : Component
{
    /// <summary>The camp level at which it is shown.</summary>
    [Tunable] public int CheckLv = 1;

    protected override void OnCreate() => Node.Active = Survivors.CalCampLevel() == CheckLv;
}
