namespace Grimlet.Tools;

/// <summary>The panels of the online services.</summary>
public sealed class ServiceShots : IPanelShots
{
    private const int TipWatchToTheEnd = 3040;

    public IEnumerable<PanelShot> Shots() => [new(Wndid.AdUI, game => game.Open(Wndid.AdUI, Tip.Text(TipWatchToTheEnd)))];
}
