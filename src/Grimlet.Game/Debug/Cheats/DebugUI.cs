/*
 * Sets up the hub's cheat panel and handles its account, dialogue, vibration and data buttons.
 * InitOnceInfo wires these first and then calls InitItems, InitPasses and InitProgress, each of
 * which prepares its own group of controls. The handlers read the input fields and sliders at the
 * moment of the click.
 */
namespace Grimlet.Game;

/// <summary>The testers' cheats for the hub. Every button acts at once, through the managers' ordinary operations.</summary>
public sealed partial class DebugUI : BaseUi
{
    private const int TipNotAnAccount = 129200;
    private const string SampleAnalytics = "Cheat/SampleAnalytics";

    [Bind] private Button m_Btn1 = null!, m_AccChangeBtn = null!, m_DialogueBtn = null!, m_PlotBtn = null!, m_VibeBtn = null!;
    [Bind] private Button m_DeleteData = null!, m_AdTestBtn = null!, m_AnalyticsBtn = null!;
    [Bind] private InputField m_AccId = null!, m_AccIdStr = null!;
    [Bind] private Dropdown m_DialogueDropdown = null!;
    [Bind] private InputSlider m_VibeDurSlider = null!, m_VibeAmpSlider = null!;

    /// <summary>
    /// Position of the next dialogue for ShowPlot. It is kept between clicks, so the story goes on
    /// from there and does not start over.
    /// </summary>
    private int m_PlotIndex;

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(TouchClose);
        m_AccChangeBtn.OnClick(OnAccChange);
        m_VibeBtn.OnClick(OnVibeBtn);
        m_DeleteData.OnClick(PlayerReset.DeleteMyData);
        m_DialogueDropdown.Options = [.. Tables.DialogueConfig.items.Select(dialogue => $"{dialogue.id}")];
        m_DialogueBtn.OnClick(OnDialogue);
        m_PlotBtn.OnClick(ShowPlot);
        m_AdTestBtn.OnClick(OrbisSDKTest.Open);
        m_AnalyticsBtn.OnClick(() => World.Instantiate(SampleAnalytics, Node).Destroy());
        InitItems();
        InitPasses();
        InitProgress();
    }

    /// <summary>Plays every story dialogue, each as the one before it ends.</summary>
    private void ShowPlot()
    {
        // The index moves on before Play, so when the dialogue ends and calls back, the next one
        // is found. Past the last row the lookup gives null and the chain stops.
        if (Tables.DialogueConfig.items.ElementAtOrDefault(m_PlotIndex++) is { } dialogue)
            DialogueUI.Play(dialogue.id, ShowPlot);
    }

    /// <summary>Converts an account's number into its code or, when there is no number, the code back.</summary>
    private void OnAccChange()
    {
        // A valid number wins when both fields are filled. A negative one falls through to the
        // code, whose decoding must also give 0 or more. With both fields empty, no tip is shown.
        if (long.TryParse(m_AccId.Value, out long id) && id >= 0)
            m_AccIdStr.Value = WJMath.ConvertIdToStr(id);
        else if (m_AccIdStr.Value.Length > 0 && WJMath.ConvertStrToID(m_AccIdStr.Value) is >= 0 and long decoded)
            m_AccId.Value = $"{decoded}";
        else if (m_AccId.Value.Length + m_AccIdStr.Value.Length > 0)
            FloatingTip.Show(TipNotAnAccount);
    }

    private void OnVibeBtn()
    {
        // Scaled to milliseconds before the cast, so 0.25 seconds becomes 250 and not 0.
        int mills = (int)(m_VibeDurSlider.slider.Value * DateTimeUtil.m_Sec_Mills);
        if (Global.gApp.gAudioSource.vibe == 1)
            World.Current.Service<IVibrator>().Vibrate(mills, (int)m_VibeAmpSlider.slider.Value);
    }

    private void OnDialogue() => DialogueUI.Play(m_DialogueDropdown.Value);
}
