namespace Grimlet.Platform;

/// <summary>
/// Stands in for the browser and the app store: it shows where a link leads, and opens nothing. The game's own pages would be about data
/// and rules, so a link comes with what there is to say about those.
/// </summary>
internal sealed class LinkNotice : IUrlOpener
{
    private const int TipLink = 125031;
    private const int TipStorePage = 125032;

    public void Open(string? url)
    {
        if (string.IsNullOrEmpty(url))
            PlatformDialog.Tell(Tip.Text(TipStorePage));
        else
            PlatformDialog.Tell(Tip.Text(TipLink, url), "Platform/Link");
    }
}
