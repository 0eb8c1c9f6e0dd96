/*
 * Shows the native consent dialog and passes the player's answer to subscribers. Initialize
 * creates the component, and OnCreate loads the controller and opens the dialog with the holder's
 * name as receiver. The native side answers to that name, and OnNativeMessage raises the event. An
 * answer is not kept here for late subscribers, so subscribe before calling Initialize.
 */
namespace Grimlet.Game;

/// <summary>The consent dialog and the consent to personalised ads. The answers are stored on the native side.</summary>
public sealed class OrbisGDPRUtils : SdkComponent
{
    public const string gameObjectName = "OrbisGDPRUtils";

    /// <summary>
    /// Kept per game and not on the component, so that handlers can be added before the component
    /// exists.
    /// </summary>
    private static readonly PerGame<Subscribers<bool>> s_onAgree = new(() => new());

    private IConsentController? m_Controller;

    public static event Action<bool> onGDPRAgreeEvent
    {
        add => s_onAgree.Value.Handlers += value;
        remove => s_onAgree.Value.Handlers -= value;
    }

    public static OrbisGDPRUtils? Instance => Registered<OrbisGDPRUtils>();

    /// <summary>Asks for the consent, once; the answer comes through <see cref="onGDPRAgreeEvent"/>.</summary>
    public static void Initialize() => Ensure<OrbisGDPRUtils>(gameObjectName);

    public void showGDPRDialog(string msgReceiverName) => m_Controller?.showGDPRDialog(msgReceiverName);

    /// <summary>
    /// Without a controller this check and the two others answer false, which reads as no consent
    /// and no enforced country.
    /// </summary>
    public bool checkIfGDPRAgreedAdStayInformed() => m_Controller?.checkIfGDPRAgreedAdStayInformed() ?? false;

    public void setGDPRAgreedAdStayInformed(bool isAgreed) => m_Controller?.setGDPRAgreedAdStayInformed(isAgreed);

    public bool checkIsGDPREnforcedCountry() => m_Controller?.checkIsGDPREnforcedCountry() ?? false;

    public bool checkIfGDPRAgreedPolicyUpdates() => m_Controller?.checkIfGDPRAgreedPolicyUpdates() ?? false;

    protected internal override void OnNativeMessage(string method, string text)
    {
        SdkIntegrateManager.Log($"{method} {text}");
        // TryParse takes "true" or "False" in any letter case; a text such as "1" raises no event
        // at all.
        if (method == "onGDPRAgree" && bool.TryParse(text, out bool agreed))
            s_onAgree.Value.Handlers?.Invoke(agreed);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_Controller = LoadJavaClassHelper.LoadExpected<IConsentController>(LoadJavaClassHelper.ConsentClass);
        m_Controller?.setDebug(true);
        showGDPRDialog(Node.Name);
    }
}
