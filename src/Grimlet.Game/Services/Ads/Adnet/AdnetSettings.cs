namespace Grimlet.Game;

/// <summary>What one implementation of the first network was told before its component existed.</summary>
public sealed class AdnetSettings
{
    /// <summary>The mediation partners, each with the form in which it takes the consent.</summary>
    private static readonly (string Name, Func<bool, object[]> Values)[] s_partners =
    [
        ("PartnerV", agreed => [agreed]),
        ("PartnerA", agreed => [agreed ? 1 : 2, "1.0.0"]),
        ("PartnerB", agreed => [agreed]),
        ("PartnerC", agreed => [agreed]),
        ("PartnerD", agreed => [!agreed]),
        ("PartnerE", agreed => [agreed ? "1" : "0"]),
    ];

    private readonly HashSet<string> m_PartnersTold = [];

    public AdUnitIds Ids { get; set; } = new();

    public BannerViewSize BannerSize { get; set; } = BannerViewSize.Normal;

    public BannerViewPostion BannerPostion { get; set; } = BannerViewPostion.Bottom;

    public string? TableName { get; set; }

    public int TimerInterval { get; set; }

    public bool IsAgreeGDPR { get; private set; } = true;

    public void SetConsent(bool isAgreed)
    {
        SdkIntegrateManager.Log($"{ORBISAdnetManager.TAG}SetGDPRAgreedStaus: {isAgreed}");
        IsAgreeGDPR = isAgreed;
        LoadJavaClassHelper.getCJavaBridgeClass()?.setAdnetConsentStatus(isAgreed);
    }

    /// <summary>Each partner hears the consent once in a run.</summary>
    public void TellPartners(bool isAgreed)
    {
        foreach (var (name, values) in s_partners)
        {
            if (World.Current.Service<IAdPlugin>().FindPartner(name) is { } partner && m_PartnersTold.Add(name))
                partner.SetConsent(values(isAgreed));
        }
    }
}
