namespace Grimlet.Game;

/// <summary>The two bars that frame every page of the hub: level and currencies above, the pages' tabs below.</summary>
public sealed partial class CommonUI : BaseUi, IRewardCounters
{
    private const int m_OrderLayer = 35;
    private const float RefreshAfterFocus = 0.5f;
    private const float BadgeInterval = 5f;
    private const float DayInterval = 1f;

    [Bind] private Canvas m_Canvas1 = null!;
    [Bind] private Button m_UserMsg = null!, m_CampBtn = null!;

    /// <summary>The bars, whether shown or waiting out a fight.</summary>
    public static CommonUI? Current => Panels.GetPanelCompent<CommonUI>(Wndid.CommonPanel);

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_CurPannelIndex = NoTab;
        m_CurPannel = "";
        ResetOrderLayer();
        StartCounters();
        OnCommonIndexChange(MainTab);
        CheckCampBtnState();
        UIFresh();
        RegisterListeners();
        SetHeartNodeEnable(false);
    }

    public void SetOrderLayer(int order) => m_Canvas1.SortingOrder = order;

    public void ResetOrderLayer() => SetOrderLayer(m_OrderLayer);

    /// <summary>Offers the camp defence that the player has put off, for as long as it waits.</summary>
    public void CheckCampBtnState()
    {
        m_CampBtn.Node.Active = Camp.CalcGetCampWaitState();
        if (m_CampBtn.Node.Active)
            m_CampBtn.Node.Require<CampCountDown>().StartCoolDown();
    }

    protected override void InitOnceInfo()
    {
        InitCounters();
        m_UserMsg.OnClick(OnUserMsg);
        m_CampBtn.OnClick(() => Camp.StartCampFight());
        m_button.OnIndexChanged += OnButton;
        DelayCallBack.On(Node, BadgeInterval, FreshGiftBadge + (Action)FreshShopBadge, ignoreSceneTimeScale: true, callTimes: 0);
        DelayCallBack.On(Node, DayInterval, FollowDay, ignoreSceneTimeScale: true, callTimes: 0);
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (!focused || !IsOpen)
            return;

        After(RefreshAfterFocus, () =>
        {
            FreshEnery();
            FreshShopBadge();
        });
    }

    private void RegisterListeners()
    {
        Listeners.Add(MsgIds.GoldChanged, GoldChanged);
        Listeners.Add(MsgIds.DiamondChanged, DiamondChanged);
        Listeners.Add(MsgIds.VEXChanged, VEXChanged);
        Listeners.Add(MsgIds.EnergyChanged, EnergyChanged);
        Listeners.Add(MsgIds.RedHeardChanged, RedHeartChanged);
        Listeners.Add(MsgIds.GemChipChanged, GemChipChanged);
        Listeners.Add(MsgIds.DogeAdTimesChanged, FreshShopBadge);
        Listeners.Add(MsgIds.EnergyAdTimesChanged, FreshShopBadge);
        Listeners.Add(MsgIds.TaskStateChanged, TaskStateChanged);
        Listeners.Add(MsgIds.CampRedTips, FreshCampNewsImp);
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        Listeners.Add(MsgIds.CommonUIIndexChange, OnCommonIndexChange);
        Listeners.Add(MsgIds.CommonUIIndexChange4Param, OnCommonIndexChange4Param);
        Listeners.Add(MsgIds.CheckGameGuide, CheckNewbieButton);
    }

    /// <summary>Lets a new day begin on any page but the camp, whose people keep their favours while the player is with them.</summary>
    private void FollowDay()
    {
        if (m_CurPannelIndex != CampTab)
            Global.RepeatLoginStepIfDue();
    }

    private static void OnUserMsg() => Panels.OpenPanel(Wndid.UserMsgUI);
}
