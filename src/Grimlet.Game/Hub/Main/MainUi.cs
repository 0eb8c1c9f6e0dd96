/*
 * Sets up the hub page and keeps it current. InitOnceInfo paints the background, registers the
 * listeners and binds the buttons; Init fills the page through InitNode, starts the tick and lets
 * Greet open what is due. UIFresh is the full refresh that the other parts hang on, while Tick
 * renews only the modes and countdowns. The hero is redrawn apart from this, in OnLateUpdate, when
 * UIFresh has raised m_FreshHero.
 */
namespace Grimlet.Game;

/// <summary>The home page of the hub: the hero at his fire, the way into the next pass, and the doors to every feature.</summary>
public sealed partial class MainUi : BaseUi
{
    private const int TipLevel = 129003;
    private const float SkinEffectSeconds = 2f;
    /// <summary>
    /// Just over one frame at 30 frames a second, which takes 0.0333 seconds.
    /// </summary>
    private const float CampSwitchDelay = 0.034f;

    [Bind] private Image Bg = null!, exp = null!;
    [Bind] private Node Bgeffect = null!, EffectPos = null!;
    [Bind] private HeroStage MainRoleNode = null!;
    [Bind] private Text level = null!, QuestTxt = null!;

    private Node? m_LvUpEffect;
    private bool m_FreshHero;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        InitNode();
        Survivors.FreshCampInfo();
        EverySecond(Tick);
        Global.gApp.gAudioSource.EnsureBgMusic(AudioConfig.HubMusic);
        Greet();
    }

    /// <summary>Goes on to the camp page, once the hub has had a frame to settle.</summary>
    public void ChangeToCampUi()
    {
        // Blocks taps during the delay, so nothing else can be opened before the page changes. The
        // callback must lift it again.
        AddTouchMask();
        After(CampSwitchDelay, () =>
        {
            RemoveTouchMask();
            CommonUI.Current?.ChangeToCampUi();
        });
    }

    protected override void InitOnceInfo()
    {
        InitBg();
        // Experience is not drawn here directly but sent on as UIFresh, so other listeners to that
        // message refresh too.
        Listeners.Add(MsgIds.ExpChanged, (_, _) => Events.Broadcast(MsgIds.UIFresh));
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        Listeners.Add(MsgIds.SkinChange, ChangeSkin);
        Listeners.Add(MsgIds.PassTypeChange, ChangeLine);
        BindStartButtons();
        BindEntries();
        BindPreviews();
        Misc.FirstMain = 1;
    }

    protected override void OnLateUpdate()
    {
        // However often UIFresh ran in this frame, the hero is refreshed once.
        if (m_FreshHero)
            MainRoleNode.Refresh();
        m_FreshHero = false;
        // He stands there himself.
        MainRoleNode.Node.Active = Panels.TopPopup is not ThanksUI;
    }

    private void InitBg()
    {
        var pass = PassSerials.CurrentOrLast;
        Bg.SetSprite(pass.mainUIbg);
        Bg.Color = PassSerials.Light;
        // The old effect goes first, because InitBg runs again on each change of line and effects
        // would pile up.
        Bgeffect.DestroyChildren();
        if (pass.mainUIeffect.Length > 0)
            UiTools.GetEffect(pass.mainUIeffect, Bgeffect);
    }

    private void ChangeLine()
    {
        InitBg();
        UIFresh();
    }

    private void InitNode()
    {
        var attributes = Managers.GetBaseAttrMgr();
        MainRoleNode.GenerateHeroNode();
        // The level is set from the experience item held, and the branch passes are counted,
        // before UIFresh draws the page.
        attributes.ResetLevel(Inventory.GetItem(SpecialItemIdConstVal.EXP));
        Passes.FreshAndGetBranchPassCountByMainUi();
        Passes.FreshAndGetBranchPassCountByCamp();

        m_LvUpEffect?.Destroy();
        InputFieldCmp.Node.Active = Global.IsDebug;
        UIFresh();
    }

    private void Tick()
    {
        FreshModes();
        FreshCountdowns();
    }

    private void UIFresh()
    {
        var progress = LevelProgress.Current;
        level.Value = Tip.Text(TipLevel, progress.Level);
        exp.Fill = progress.Share;
        FreshModes();
        // Must come before InitPassInfo, whose red dot reads the m_LevelDetailDTO set here.
        FreshQuests();
        InitPassInfo();
        FreshNextUnlock();
        FreshEntries();
        FlushOnlineCoinState();
        m_FreshHero = true;

        // Null while the camp is closed, which hides the line's parent just as an empty step does.
        string? campStep = Camp.GetCampSystemOpen() ? Managers.GetCampGuidMgr().GetNextMainStepDesc() : null;
        QuestTxt.Node.Parent?.Active = !string.IsNullOrEmpty(campStep);
        QuestTxt.Value = campStep ?? "";
    }

    private void ChangeSkin()
    {
        MainRoleNode.GenerateHeroNode();
        ShowEffect(EffectConstVal.SKIN_CHANGE).Destroy(SkinEffectSeconds);
    }

    /// <summary>Plays an effect of the effect table over the hero, in place of the one before.</summary>
    private Node ShowEffect(string name)
    {
        // Level-up and skin effects share this one field, so a new one replaces whichever is still
        // playing.
        m_LvUpEffect?.Destroy();
        return m_LvUpEffect = UiTools.GetEffect(Tables.EffectData[name].path, EffectPos);
    }
}
