namespace Grimlet.Game;

/// <summary>The cloud's ad section: the networks that are switched on, the preferred one first.</summary>
public sealed class SDKAdsObject<T>
{
    public List<T?>? ad_platform;
}

/// <summary>One network in the cloud's ad section.</summary>
public sealed class SDKAdsConfig
{
    public string? id;
}
