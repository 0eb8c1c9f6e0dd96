namespace Grimlet.Game;

/// <summary>Hands web addresses to the device's browser.</summary>
public static class WebLink
{
    /// <summary>An address may come from a server, and any other scheme could start a program or open a file.</summary>
    public static void Open(string? url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address)
            && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps))
        {
            World.Current.Service<IUrlOpener>().Open(address.AbsoluteUri);
        }
        else
        {
            Log.Warning("A link that is not a web address was not opened.");
        }
    }

    /// <summary>Opens the page of the version that the server has announced.</summary>
    public static void OpenUpdateUrl() => Open(DateTimeUtil.m_ChannelEngineUrl?.url);
}
