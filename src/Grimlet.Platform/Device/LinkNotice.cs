namespace Grimlet.Platform;

/// <summary>Stands in for the browser and the app store: it shows where a link leads, and opens nothing.</summary>
internal sealed class LinkNotice : IUrlOpener
{
    private const int TipLink = 125031;
    private const int TipStorePage = 125032;

    public void Open(string? url) => PlatformDialog.Tell(string.IsNullOrEmpty(url) ? Tip.Text(TipStorePage) : Tip.Text(TipLink, url));
}
