namespace Grimlet.Game;

/// <summary>The fight's screen layer. It keeps no rules of its own: objectives, the hero, guns and props broadcast what it shows.</summary>
public sealed partial class FightUI : BaseUi
{
    /// <summary>As much of the top of the screen belongs to the bars and the objective: no other words are shown there.</summary>
    public const float BarsHeight = 200f;

    private const float HiddenSeconds = 0.3f;
    private const float BagBumpSize = 0.5f;
    private const float BagBumpSeconds = 0.35f;

    /// <summary>A shorter absence than this is a flicker of the focus, and pauses nothing.</summary>
    private const double AwayMills = 1000;

    [Bind] private Node m_DynamicNode = null!, m_StaticNode = null!, m_Gold = null!;
    [Bind("DynamicNode")] private UiGroup m_DynamicLook = null!;
    [Bind("StaticNode")] private UiGroup m_StaticLook = null!;
    [Bind] private Text m_cointxt = null!;
    [Bind] private Image m_ChipIcon = null!;
    [Bind] private Button m_pause = null!, m_fast = null!;
    [Bind] private Node m_speed_1 = null!, m_speed_2 = null!, m_fastAd = null!;
    [Bind] private FightUI_FightClip? m_FightClip;

    private FightAttrUiMgr? m_AttrUiMgr;
    private PassItem m_PassData = null!;
    private bool m_ResumeFromeAd;
    private double m_EnterBackTime;
    private bool m_ShouldOpenPauseUi;
    private float m_FightTime;

    /// <summary>The HUD, while a fight shows it.</summary>
    public static FightUI? Current => Panels.GetOpenPanelCompent<FightUI>(Wndid.FightPanel);

    [Bind] public Button gameShop { get; private set; } = null!;

    /// <summary>The dot on the shop while the rescue team comes for nothing.</summary>
    [Bind] private Node m_FreeCall = null!;

    /// <summary>The row of a daily challenge's steps, which its scene fills with copies of <see cref="challenge"/>.</summary>
    [Bind] public ObjectiveChain ChallengeStage { get; private set; } = null!;

    [Bind] public Node challenge { get; private set; } = null!;

    [Bind] public Node NpcProgress { get; private set; } = null!;

    [Bind] public Node BossHpNode { get; private set; } = null!;

    [Bind] public Node CryStalNode { get; private set; } = null!;

    [Bind] public Node PetNameNode { get; private set; } = null!;

    [Bind] public Node CrystalTotalHpNode { get; private set; } = null!;

    [Bind] public Node CrystalModeHpNode { get; private set; } = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_AttrUiMgr = new FightAttrUiMgr(BossHpNode, this);
        m_PassData = FightTally.Pass;
        Panels.OpenPanel(Wndid.FightPlotUI);
        InitHero();
        InitObjectives();
        Listeners.Add(MsgIds.FightGainGold, GoldChanged);
        Listeners.Add(MsgIds.WpnChipCountChanged, BumpBag);
        Listeners.Add(MsgIds.FocusGameObject, FocusGameObject);
        Listeners.Add(MsgIds.FastFightChange, FastFightChange);

        int serial = Passes.GetPassSerial();
        m_pause.OnClick(FightResultManager.instance.ShowPausePanel);
        gameShop.OnClick(OpenShopUi);
        gameShop.Node.Active = serial >= GeneralSetting.Int(GeneralConfigConstVal.GAMING_SKILLOPENPASS);
        m_fast.OnClick(OnFast);
        m_fast.Node.Active = m_PassData.passType != PassTypeConstVal.Vehicle
            && serial > GeneralSetting.Int(GeneralConfigConstVal.FAST_OPEN_PASS);
        FastFightChange(Misc.CurFastLv);
        ApplySpeed();

        m_FightClip?.CloseFightClip();
        m_zhibawavetxt.Node.Active = m_PassData.passType == PassTypeConstVal.EvilDominate;
        m_Gold.Active = !PassTypeConstVal.IsEvilOrigin(m_PassData.passType);
        DelayVisible();
    }

    public override void Release()
    {
        RemoveLightListener();
        m_AttrUiMgr?.Destroy();
        m_AttrUiMgr = null;
        base.Release();
    }

    /// <summary>Announces that the next return to the window may come from a video, and must not pause.</summary>
    public void PauseFromAd() => m_ResumeFromeAd = true;

    /// <summary>The video, if there was one, is over: the next return is an ordinary one again.</summary>
    public void ResumeFromAd() => m_ResumeFromeAd = false;

    /// <summary>Where weapon chips fly to.</summary>
    public UiRect GetChipIconRectTsf() => m_ChipIcon.Rect;

    public FightUI_FightClip? GetFightClip() => m_FightClip;

    protected override void OnUpdate()
    {
        if (m_ShouldOpenPauseUi && !Panels.CheckPanelExit(Wndid.FightPausePanel))
            FightResultManager.instance.ShowPausePanel();
        m_ShouldOpenPauseUi = false;
        m_DynamicLook.Alpha = m_StaticLook.Alpha = BossTitle.IsShown ? 0f : 1f;
        m_FreeCall.Active = ShopGamingUI.HasFreeCall;
        RotateBuffTips();
        CountFightTime();
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (!focused)
        {
            m_EnterBackTime = DateTimeUtil.GameClock.latest;
            return;
        }

        m_ShouldOpenPauseUi |= NowMills - m_EnterBackTime > AwayMills && !m_ResumeFromeAd && BaseScene.TimeScale > 0f;
        m_ResumeFromeAd = false;
    }

    private static void FocusGameObject(Node go, bool isset, int r)
    {
        if (Global.gApp.CurScene.GetCameraObj()?.GetInChildren<DarkEffect>() is not { Enabled: true } darkness)
            return;

        if (isset)
            darkness.AddFocus(go, r);
        else
            darkness.LostFocus(go);
    }

    private void DelayVisible()
    {
        m_DynamicNode.Active = m_StaticNode.Active = false;
        After(HiddenSeconds, () =>
        {
            m_DynamicNode.Active = m_StaticNode.Active = true;
            FinishTaskIconRow();
        });
    }

    private void GoldChanged(double gold) => m_cointxt.Value = UiTools.FormateMoney(gold);

    private void BumpBag() => Tween.PunchScale(m_ChipIcon.Node, new Vector3(BagBumpSize), BagBumpSeconds);

    private void OnFast()
    {
        if (Misc.FastToday != 1)
        {
            Panels.OpenPanel(Wndid.FastFightUI);
            return;
        }

        Misc.CurFastLv = (Misc.CurFastLv + 1) % GeneralSetting.Floats(GeneralConfigConstVal.REAL_FAST_LV).Length;
        ApplySpeed();
        FastFightChange(Misc.CurFastLv);
    }

    /// <summary>A paused fight stays still: it takes the saved speed when its last pause is given back.</summary>
    private void ApplySpeed()
    {
        if (Global.gApp.CurScene.GetPauseRef() == 0)
            BaseScene.TimeScale = Misc.GetTimeScale(m_PassData);
    }

    private void FastFightChange(int lv)
    {
        m_speed_1.Active = lv == 0;
        m_speed_2.Active = lv == 1;
        m_fastAd.Active = Misc.FastToday == 0 && !Misc.HasAdMonthCard();
        m_fast.Label?.Value = Tip.Text(CommonTips.TipTimes, GeneralSetting.Floats(GeneralConfigConstVal.REAL_FAST_LV)[lv]);
    }

    private void CountFightTime()
    {
        int before = (int)m_FightTime;
        m_FightTime += BaseScene.GetDtTime();
        if ((int)m_FightTime > before)
            Events.Broadcast(MsgIds.TimeCoolDown, (int)m_FightTime);
    }

    private static void OpenShopUi() => Panels.OpenPanel(Wndid.ShopGamingUI);
}
