namespace Grimlet.Game;

/// <summary>The daily challenge's entrance: how far today's run has come, the attempts left, and the gems that it drops.</summary>
public sealed class ChallengeEntranceUI : BaseUi
{
    private const int TipAttempts = 5330;
    private const int TipNoAttempts = 5344;
    private const int TipNextChallenge = 135116;
    private const int TipFight = 135003;
    private const int TipContinue = 135054;
    private const int TipRerollOffer = 10022;
    private const string GemKindIcon = "UI/Gem/GemMenu";
    private const int TrialLevel = 12;

    /// <summary>The last four digits of a challenge's id fall into bands of this width, and the band gives its length.</summary>
    private const int IdBand = 300;

    /// <summary>The number of steps in each band.</summary>
    private static readonly int[] MaxProgress = [6, 8, 10];

    [Bind] private Button m_enterBtn1 = null!, m_gameInfoBtn1 = null!, m_BtnClose = null!;
    [Bind] private Button m_RefreshBtn = null!, m_BtnTryAD = null!;
    [Bind] private Node m_EndNode = null!, m_PASS = null!, m_FAIL = null!;
    [Bind] private Image m_passProgress = null!, m_Place = null!;
    [Bind] private Text m_passProgressText = null!, m_GameTimeTxt = null!, m_PlaceName = null!, m_EnterTxt = null!;
    [Bind("GemIconBG")] private ChallengeDropIconCtrl[] m_GemSlots = [];
    [Bind("GemIcon")] private Image[] m_GemIcons = [];

    /// <summary>Today's kinds of gem that would do something for the player's gun.</summary>
    private static List<int> UsefulKinds =>
        Passes.GetGemDropInfo().FindAll(kind => Weapons.WouldUseGem(TrialGemOf(kind)));

    private static string TimeToNextChallenge => Tables.GetTimeLongInCurLanguageOut(MiscMgr.UntilNextCampDay);

    internal static string NoAttemptsLeft => Tip.Text(TipNoAttempts, TimeToNextChallenge);

    /// <summary>The steps of a challenge pass, or 0 for an id outside every band.</summary>
    public static int StepsOf(int challengeId) => MaxProgress.ElementAtOrDefault(challengeId % 10000 / IdBand);

    /// <summary>Whether an attempt is left; if not, it tells the player.</summary>
    internal static bool CheckAttemptLeft()
    {
        if (!Passes.CanEnterChallengePass())
            FloatingTip.Show(NoAttemptsLeft);
        return Passes.CanEnterChallengePass();
    }

    /// <summary>Starts today's challenge, if an attempt is left.</summary>
    internal static void EnterChallenge()
    {
        if (!CheckAttemptLeft())
            return;

        Panels.ClossAllPanel();
        Global.gApp.gGameCtrl.ChangeToFightScene(Passes.GetChallengePassId());
    }

    protected override void InitOnceInfo()
    {
        InitNode();
        EverySecond(ShowAttempts);
        m_enterBtn1.OnClick(EnterChallenge);
        m_gameInfoBtn1.OnClick(OnShowInfo);
        m_BtnTryAD.OnClick(OnTryGem);
        m_RefreshBtn.OnClick(OnFreshGem);
        m_BtnClose.OnClick(TouchClose);
    }

    private static void OfferTrial(int gemType)
    {
        Panels.OpenPanel(Wndid.ChallengeGemShow);
        Panels.GetOpenPanelCompent<ChallengeGemShow>(Wndid.ChallengeGemShow)?.InitDiamond(TrialGemOf(gemType));
    }

    private static int TrialGemOf(int gemType) => GemBagUI.TypToStartId(gemType) + TrialLevel - 1;

    private void InitNode()
    {
        if (Passes.GetCurChallengeDTO() is not { } run)
            return;

        var pass = Tables.PassData[run.challengeId];
        m_Place.SetSprite(pass.mainUIbg);
        m_PlaceName.Value = PassSerials.ChapterName(pass);
        int done = (int)run.curProgress, steps = StepsOf(run.challengeId);
        m_passProgressText.Value = $"{done}/{steps}";
        m_EnterTxt.Tip = done > 0 ? TipContinue : TipFight;
        m_passProgress.Fill = steps > 0 ? (float)done / steps : 0f;

        foreach (var (index, gemType) in Passes.GetGemDropInfo().Index())
        {
            m_GemIcons[index].SetSprite(GemKindIcon + gemType);
            m_GemSlots[index].Init(() => OfferTrial(gemType));
        }

        bool canPlay = Passes.CanEnterChallengePass();
        if (!canPlay)
            m_enterBtn1.Image!.SetSprite(CommonResourceConstVal.CLOSED_BUTTON);
        m_RefreshBtn.Node.Active = canPlay && Passes.HasGemDropFreshTimesByAd();
        m_BtnTryAD.Node.Active = m_RefreshBtn.Node.Active && UsefulKinds.Count > 0;

        // Who fights on after a win sees how far that run has come, not the win.
        bool canContinue = canPlay && done > 0;
        int result = Passes.GetTodayChallengeResult();
        m_PASS.Active = result > 0 && !canContinue;
        m_FAIL.Active = result < 0 && !canPlay;
        m_EndNode.Active = !(m_PASS.Active || m_FAIL.Active);
    }

    private void ShowAttempts()
    {
        int total = GeneralSetting.Int(GeneralConfigConstVal.DAYFIGHT_TIMES), left = total - Passes.GetChallengeTimes();
        m_GameTimeTxt.Value = $"{Tip.Text(TipAttempts, left, total)}\n{Tip.Text(TipNextChallenge, TimeToNextChallenge)}";
    }

    private void OnFreshGem()
    {
        Panels.OpenPanel(Wndid.AdUI, Tip.Text(TipRerollOffer));
        Panels.GetOpenPanelCompent<AdUI>(Wndid.AdUI)?.SetAction(CompleteAd, () => { }, AdShowSceneType.ChallengeGem);
    }

    private void CompleteAd(bool result)
    {
        if (result && Passes.GenerateGemDropByAd() && IsOpen)
            InitNode();
    }

    private static void OnShowInfo() => Panels.OpenPanel(Wndid.CommonDescUI);

    private static void OnTryGem() => OfferTrial(Rng.Pick(UsefulKinds));
}
