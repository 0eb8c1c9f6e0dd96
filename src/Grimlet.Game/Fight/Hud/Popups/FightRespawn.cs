/*
 * Counts down in late updates and turns what the player does into a call of SelectRevive. Init
 * fills m_RemainFrames and picks the offers. The three revive buttons pay by item, video or coupon
 * and meet in Revive, while giving up or waiting brings the count to zero and declines. m_ShowAD
 * freezes the count until AfterAD or OnClickEnd clears it.
 */
namespace Grimlet.Game;

/// <summary>
/// Offers the fallen hero another life until a countdown runs out, or the player has seen enough. It ends in exactly one decision.
/// </summary>
public sealed class FightRespawn : BaseUi
{
    private const int CountdownSeconds = 11;
    private const string HeartbeatSound = "Ui/Heartbeat";

    /// <summary>It opens under the hand that steers the hero, so it takes no tap for a moment.</summary>
    private const float HandsOffSeconds = 0.7f;

    [Bind] private Text m_RemainSec = null!;
    [Bind] private PriceTag m_Btn1txt = null!;
    [Bind] private Image m_RemainRing = null!;
    [Bind] private Node m_NormalNode = null!, m_SpecialNode = null!;
    [Bind] private Button m_Btn1 = null!, m_ADBtn = null!, m_Btn3 = null!, m_GiveUp = null!;

    /// <summary>
    /// Counted in updates, not in measured time: at a target rate of 60 it starts at 660.
    /// </summary>
    private int m_RemainFrames;

    /// <summary>The countdown waits while a video or the currency offer shows.</summary>
    private bool m_ShowAD;

    private static ItemDTO Price =>
        new(FightResultManager.REVIVE_ITEMID, FightResultManager.REVIVE_ITEMCOUNT, BehaviorTypeConstVal.OPT_RESPAWN);

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        m_RemainFrames = Time.TargetRate * CountdownSeconds;
        m_Btn1txt.Show(Price, Tip.Text(CommonTips.TipTimes, FightResultManager.REVIVE_ITEMCOUNT));
        // The coupon offer needs a coupon and no month card. Otherwise the normal offer shows, and
        // a card also hides m_Btn1.
        m_SpecialNode.Active = Inventory.GetItem(SpecialItemIdConstVal.REVIVAL_COUPON) >= 1 && !Misc.HasAdMonthCard();
        m_NormalNode.Active = !m_SpecialNode.Active;
        m_Btn1.Node.Active = !Misc.HasAdMonthCard();
        Listeners.Add(MsgIds.AfterAD, AfterAD);
    }

    protected override void InitOnceInfo()
    {
        m_Btn1.OnClick(OnClicRevive);
        m_ADBtn.OnClick(OnAdBtn);
        m_Btn3.OnClick(OnReborn);
        // Giving up takes the same path as running out, at the next late update that is not on
        // hold.
        m_GiveUp.OnClick(() => m_RemainFrames = 0);
        Node.GetAllInChildren<PriceTag>(includeInactive: true).ForEach(static tag => tag.IsUrgent = true);
        AddTouchMask();
        After(HandsOffSeconds, RemoveTouchMask);
    }

    protected override void OnLateUpdate()
    {
        if (m_ShowAD || !IsOpen)
            return;

        if (m_RemainFrames < 1)
        {
            TouchClose();
            FightResultManager.instance.SelectRevive(false);
            return;
        }

        // At a rate of 60 this sounds at 660, 600 and so on down to 60. The decrement follows, so
        // the first number shown is 10 and the last is 0.
        if (m_RemainFrames % Time.TargetRate == 0)
            Global.gApp.gAudioSource.PlayOneShot(HeartbeatSound);

        m_RemainFrames--;
        m_RemainSec.Value = $"{m_RemainFrames / Time.TargetRate}";
        m_RemainRing.Fill = (float)m_RemainFrames / (Time.TargetRate * CountdownSeconds);
    }

    private void AfterAD() => m_ShowAD = false;

    private void OnClicRevive()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.GAME_VEX_REVIVE);
        if (Inventory.ReduceItem(Price))
        {
            Revive(FightResultManager.RetryType.VEX);
            return;
        }

        m_ShowAD = true;
        ReportLogUtil.instance.SendClickLog(ClickEnum.GAME_NO_VEX);
        Panels.OpenPanel(Wndid.NoVEXUI);
    }

    private void OnAdBtn()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.GAME_AD_REVIVE);
        // Set before the call: if the callback came at once, setting it afterwards would undo the
        // clearing and leave the countdown stuck.
        m_ShowAD = true;
        AdManager.instance.ShowRewardVedio(OnClickEnd, AdShowSceneType.REVIVE);
    }

    private void OnClickEnd(bool ok)
    {
        // A video that ends after the popup has closed must not revive; one that fails only lets
        // the countdown go on.
        if (ok && IsOpen)
            Revive(FightResultManager.RetryType.AD);
        m_ShowAD = false;
    }

    private void OnReborn()
    {
        if (!Inventory.ReduceItem(new ItemDTO(SpecialItemIdConstVal.REVIVAL_COUPON, 1, BehaviorTypeConstVal.OPT_REVIVAL_COUPON)))
            return;

        Revive(FightResultManager.RetryType.REVIVAL_COUPON);
        // A revival by coupon also counts as a watched ad for quests.
        Managers.GetQuestMgr().QuestChange(FilterTypeConstVal.WATCH_AD, 1);
    }

    private void Revive(FightResultManager.RetryType paidWith)
    {
        TouchClose();
        FightResultManager.instance.SelectRevive(true);
        FightResultManager.instance.SetRetryType(paidWith);
    }
}
