namespace Grimlet.Game;

/// <summary>A lost camp defence.</summary>
public sealed class FightLose_camp : OutcomePanel
{
    protected override void Leave() => FightResultManager.instance.ShowCampResultPopup();
}
