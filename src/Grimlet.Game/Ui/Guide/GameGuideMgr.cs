namespace Grimlet.Game;

/// <summary>Shows the tutorial's hand and speech bubble on the top canvas, except while an ordinary popup is open.</summary>
public sealed class GameGuideMgr
{
    private const string HandTemplate = "Prefabs/UI/NGhandUI";
    private const string BubbleTemplate = "Prefabs/UI/NGPlotUI";
    private const float BubbleSeconds = 2f;

    private Node? m_CurTsf;
    private NGhandUI? m_GuideTsf;
    private NGPlotUI? m_TipTsf;

    /// <summary>Keeps the lifted button's place, so that the row or column around it does not close up.</summary>
    private Node? m_StandIn;

    private Vector2 m_OriPos;
    private int m_Active = 1;

    public GameGuideMgr() => RegisterListener();

    /// <summary>The button that the hand points at, if one is shown.</summary>
    public Node? Target => m_CurTsf;

    /// <summary>Whether a hand is shown that lets nothing but its button be tapped.</summary>
    public bool BlocksTaps => m_GuideTsf is { Blocks: true };

    private static Node TopCanvas => Panels.GetTopCanvasTsf();

    public bool IsHaveGuide() => m_CurTsf is not null;

    /// <summary>Whether this is the present hand, and not one that has been replaced in this frame.</summary>
    public bool IsShown(NGhandUI hand) => hand == m_GuideTsf;

    public void ShowHandGuide(Node targetUiTsf)
    {
        if (m_Active <= 0 || !targetUiTsf.IsAlive())
            return;

        RmHandGuide(m_CurTsf);
        m_CurTsf = targetUiTsf;
        var rect = targetUiTsf.GetOrAdd<UiRect>();
        var (parent, index, size) = (targetUiTsf.Parent, targetUiTsf.SiblingIndex, rect.Size);
        m_OriPos = rect.AnchoredPosition;

        var hand = Global.gApp.gResMgr.Instantiate<NGhandUI>(HandTemplate, TopCanvas);
        m_GuideTsf = hand;
        hand.Node.MoveToFirst();
        hand.SetBtnTsf(targetUiTsf);

        m_StandIn = new Node("GuideStandIn", parent) { SiblingIndex = index };
        m_StandIn.Add<UiRect>(standIn => (standIn.Size, standIn.Anchor) = (size, rect.Anchor));
        hand.Follow(m_StandIn);
    }

    public void RmHandGuide(Node? targetUi)
    {
        if (m_CurTsf is null || targetUi != m_CurTsf)
            return;

        if (m_StandIn.IsAlive() && m_CurTsf.IsAlive())
        {
            m_CurTsf.SetParent(m_StandIn.Parent, keepWorldPose: true);
            m_CurTsf.SiblingIndex = m_StandIn.SiblingIndex;
            m_CurTsf.Require<UiRect>().AnchoredPosition = m_OriPos;
        }

        m_StandIn?.DestroyNow();
        m_GuideTsf?.Node.Destroy();
        m_GuideTsf = null;
        m_CurTsf = m_StandIn = null;
    }

    /// <summary>Lets the hand that is shown only point.</summary>
    public void Unblock() => m_GuideTsf?.Unblock();

    /// <summary>
    /// Shows the bubble <paramref name="y"/> above its usual place; <paramref name="rm"/> removes it again after a moment.
    /// </summary>
    public void ShowTip(int id, float y, bool rm, bool addMask)
    {
        if (m_Active <= 0)
            return;

        RmTip();
        var bubble = Global.gApp.gResMgr.Instantiate<NGPlotUI>(BubbleTemplate, TopCanvas);
        m_TipTsf = bubble;
        bubble.Rect.AnchoredPosition += new Vector2(0f, y);
        bubble.ShowText(id);

        if (addMask)
            Global.gApp.gGameCtrl.AddGlobalTouchMask(bubble, onSceneClock: rm);
        if (rm)
            DelayCallBack.On(bubble.Node, BubbleSeconds, RmTip);
    }

    public void RmTip()
    {
        if (m_TipTsf is null)
            return;

        Global.gApp.gGameCtrl.RemoveGlobalTouchMask(m_TipTsf);
        m_TipTsf.Node.Destroy();
        m_TipTsf = null;
    }

    /// <summary>False suspends the guide and true lifts one suspension.</summary>
    public void HideGameGuideAD(bool active)
    {
        m_Active += active ? 1 : -1;
        if (m_Active > 0)
            Global.gApp.gMsgDispatcher.Broadcast(MsgIds.CheckGameGuide);
        else
            ClearAll();
    }

    public void ClearAll()
    {
        RmHandGuide(m_CurTsf);
        RmTip();
    }

    private void RegisterListener()
    {
        var bus = Global.gApp.gMsgDispatcher;
        bus.AddListener(MsgIds.AddGameGuideUi, ShowHandGuide);
        bus.AddListener(MsgIds.rmGameGuideUi, RmHandGuide);
        bus.AddListener(MsgIds.AddGuidePlotUi, ShowTip);
        bus.AddListener(MsgIds.RmGuidePlotUi, RmTip);
        bus.AddListener(MsgIds.HideGameGuideAD, HideGameGuideAD);
        int[] ids =
        [
            MsgIds.AddGameGuideUi.Id, MsgIds.rmGameGuideUi.Id, MsgIds.AddGuidePlotUi.Id,
            MsgIds.RmGuidePlotUi.Id, MsgIds.HideGameGuideAD.Id,
        ];
        Array.ForEach(ids, bus.MarkAsPermanent);
    }
}
