namespace Grimlet.Platform;

/// <summary>Asks for the player's consent until it has been given, and keeps the answers among the stored settings.</summary>
internal sealed class LocalConsent(LocalPlatform platform) : IConsentController, IAdConsentBridge
{
    private const string PersonalisedAdsKey = "consent_personalised_ads";

    public void showGDPRDialog(string receiver)
    {
        if (checkIfGDPRAgreedPolicyUpdates())
        {
            Reply(true);
            return;
        }
        platform.NextFrame(() => PlatformDialog.Open("Platform/Consent", agreed =>
        {
            Settings.Set(PlatformOptions.ConsentSetting, agreed ? 1 : 0);
            Reply(agreed);
        }));

        void Reply(bool agreed) => platform.Answer(receiver, "onGDPRAgree", agreed ? "true" : "false");
    }

    public bool checkIfGDPRAgreedPolicyUpdates() => platform.Options.ConsentGiven || Settings.GetInt(PlatformOptions.ConsentSetting) == 1;

    public bool checkIfGDPRAgreedAdStayInformed() => Settings.GetInt(PersonalisedAdsKey) == 1;

    public void setGDPRAgreedAdStayInformed(bool isAgreed) => Settings.Set(PersonalisedAdsKey, isAgreed ? 1 : 0);

    public bool checkIsGDPREnforcedCountry() => true;

    /// <summary>The local videos are the same for everybody.</summary>
    public void setAdnetConsentStatus(bool isAgreed)
    {
    }

    public void setDebug(bool enabled)
    {
    }
}
