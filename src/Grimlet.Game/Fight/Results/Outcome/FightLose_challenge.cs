namespace Grimlet.Game;

/// <summary>A lost daily challenge. Its steps have been paid already, so nothing follows but the hub.</summary>
public sealed class FightLose_challenge : OutcomePanel
{
    protected override void Leave() => Global.gApp.gGameCtrl.ChangeToMainScene(false);
}
