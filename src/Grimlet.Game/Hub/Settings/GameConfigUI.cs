/*
 * InitOnceInfo wires the buttons once, and from then on OnOpenLevel turns between the pages by
 * showing one and hiding the others. The two delicate choices on the data page don't act directly:
 * AskToConfirm keeps the action in m_ConfirmAction and opens the confirmation, and Answer returns
 * to the data page and runs the action or drops it. The sound and vibration switches store their
 * state in the audio controller at once.
 */
namespace Grimlet.Game;

/// <summary>The settings, on four pages: sound and language, about, data and privacy, and a confirmation for the last.</summary>
public sealed class GameConfigUI : BaseUi
{
    private const int TipAdsAgreed = 999998;
    private const int TipAdsRefused = 999997;
    private const int TipDeleteData = 999999;

    [Bind("i_Level")] private Node[] m_Pages = [];
    [Bind] private Button BtnC = null!, m_Btn2 = null!, m_BtnLanguage = null!, m_about = null!;
    [Bind] private Button m_BtnmusicOn = null!, m_BtnmusicOff = null!, m_BtnvolOn = null!;
    [Bind] private Button m_BtnvolOff = null!, m_BtnVibeOn = null!, m_BtnVibeOff = null!;
    [Bind] private Button m_BtnU = null!, m_BtnTS = null!, m_BtnPP = null!, m_BtnAC = null!;
    [Bind] private Button m_BtnDM = null!, m_BtnOOIA = null!, m_BtnDMD = null!;
    [Bind] private Button m_ConfirmBtn = null!, m_CancelBtn = null!;
    [Bind("i_Level2/ReturnBtn")] private Button m_AboutReturn = null!;
    [Bind("i_Level3/ReturnBtn")] private Button m_DataReturn = null!;
    [Bind] private Text Version = null!, m_languageTxt = null!, m_desc = null!;
    [Bind] private Node m_aboutRed = null!;
    [Bind] private ScrollView m_ScrollView = null!;

    private Action? m_ConfirmAction;

    /// <summary>
    /// The order is that of m_Pages, because OnOpenLevel compares a page's index with the number of
    /// the enum: Data is 2 and shows m_Pages[2].
    /// </summary>
    private enum Page { Main, About, Data, Confirm }

    private static AudioSourceController Audio => Global.gApp.gAudioSource;

    /// <summary>
    /// InitOnceInfo calls this as well, to fill the label at the start. If no listed language has
    /// the current code, the label keeps the text it had.
    /// </summary>
    public override void ChangeLanguage()
    {
        base.ChangeLanguage();
        if (LanguageChoice.All.FirstOrDefault(language => language.IsChosen) is { } chosen)
            m_languageTxt.Value = chosen.Name;
    }

    protected override void InitOnceInfo()
    {
        Version.Value = Global.gApp.gResMgr.GetGameVersion() is { } version ? $"v{version.EngineVersion}.{version.ResVersion}" : "v error";
        // The update button and the red mark on the way to it share one condition, so the mark
        // never points at a hidden button.
        m_aboutRed.Active = m_BtnU.Node.Active = Misc.ShowUpdateRed();
        BtnC.OnClick(TouchClose);
        m_Btn2.OnClick(TouchClose);
        m_BtnLanguage.OnClick(OnBtnLanguage);
        // These settings are numbers, 1 for on and 0 for off. A stored value other than 1 is shown
        // as off.
        BindSwitch(m_BtnmusicOn, m_BtnmusicOff, Audio.musicVolumn == 1, state => Audio.musicVolumn = state);
        BindSwitch(m_BtnvolOn, m_BtnvolOff, Audio.audioVolumn == 1, state => Audio.audioVolumn = state);
        BindSwitch(m_BtnVibeOn, m_BtnVibeOff, Audio.vibe == 1, state => Audio.vibe = state);
        m_about.OnClick(() => OnOpenLevel(Page.About));

        m_BtnU.OnClick(WebLink.OpenUpdateUrl);
        m_BtnTS.OnClick(OnOpenTS);
        m_BtnPP.OnClick(OnOpenPP);
        m_BtnAC.OnClick(OnOpenAC);
        m_BtnDM.OnClick(() => OnOpenLevel(Page.Data));
        m_AboutReturn.OnClick(() => OnOpenLevel(Page.Main));

        m_BtnOOIA.OnClick(OnOpenOOIA);
        m_BtnDMD.OnClick(OnOpenDMD);
        m_DataReturn.OnClick(() => OnOpenLevel(Page.About));
        m_ConfirmBtn.OnClick(OnConfirm);
        m_CancelBtn.OnClick(OnCancel);
        OnOpenLevel(Page.Main);
        ChangeLanguage();
    }

    /// <summary>Of a switch's two buttons, the one that is shown names its state, and a tap on it turns it the other way.</summary>
    private static void BindSwitch(Button on, Button off, bool isOn, Action<int> store)
    {
        // Showing the first state stores nothing; only a tap goes through Turn, which stores the
        // new state and then swaps the buttons.
        Show(isOn);
        on.OnClick(() => Turn(false));
        off.OnClick(() => Turn(true));

        void Show(bool state) => (on.Node.Active, off.Node.Active) = (state, !state);

        void Turn(bool state)
        {
            store(state ? 1 : 0);
            Show(state);
        }
    }

    private static void OptOutOfInterestBasedAds()
    {
        // This flips the choice as it stands when the player confirms, so the same button both
        // agrees and refuses. Without a consent instance nothing changes.
        if (OrbisGDPRUtils.Instance is { } consent)
            consent.setGDPRAgreedAdStayInformed(!consent.checkIfGDPRAgreedAdStayInformed());
    }

    /// <summary>
    /// The reset makes the pages anew, so this is static and uses nothing of the panel that was
    /// tapped. It opens the settings again and turns that panel to the data page, since a new one
    /// starts on the main page.
    /// </summary>
    private static void DeleteMyData()
    {
        PlayerReset.DeleteMyData();
        Panels.OpenPanel(Wndid.GameConfigPanel);
        Panels.GetOpenPanelCompent<GameConfigUI>(Wndid.GameConfigPanel)?.OnOpenLevel(Page.Data);
    }

    private void OnOpenLevel(Page shown)
    {
        foreach (var (index, page) in m_Pages.Index())
            page.Active = index == (int)shown;
    }

    /// <summary>
    /// The scroll goes back to the top because the same view serves both descriptions and may have
    /// been left further down by the last one.
    /// </summary>
    private void AskToConfirm(int description, Action action)
    {
        m_ConfirmAction = action;
        OnOpenLevel(Page.Confirm);
        m_desc.Tip = description;
        m_ScrollView.Offset = 0f;
    }

    private void Answer(bool confirmed)
    {
        // The action is taken out and the field cleared before it runs, so one question can be
        // answered only once. The page is turned first too, because deleting the data replaces
        // this very panel and nothing may follow it here.
        var action = confirmed ? m_ConfirmAction : null;
        m_ConfirmAction = null;
        OnOpenLevel(Page.Data);
        action?.Invoke();
    }

    private static void OnBtnLanguage() => Panels.OpenPanel(Wndid.LanguageConfigUI);

    private static void OnOpenTS() => WebLink.Open(GeneralSetting.Text(GeneralConfigConstVal.TERMS_OF_SERVICE));

    private static void OnOpenPP() => WebLink.Open(GeneralSetting.Text(GeneralConfigConstVal.PRIVACY_PALICY));

    private static void OnOpenAC() => WebLink.Open(GeneralSetting.Text(GeneralConfigConstVal.AD_CHOICES));

    private void OnOpenOOIA()
    {
        // Without a consent instance the player counts as not having agreed, and gets the text for
        // that.
        bool agreed = OrbisGDPRUtils.Instance?.checkIfGDPRAgreedAdStayInformed() ?? false;
        AskToConfirm(agreed ? TipAdsAgreed : TipAdsRefused, OptOutOfInterestBasedAds);
    }

    private void OnOpenDMD() => AskToConfirm(TipDeleteData, DeleteMyData);

    private void OnConfirm() => Answer(confirmed: true);

    private void OnCancel() => Answer(confirmed: false);
}
