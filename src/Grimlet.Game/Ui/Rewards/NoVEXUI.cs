/*
 * Draws its state from VexVideoLadder: the videos left, the next reward and the cooldown.
 * FlushVEXUI redraws everything on opening and after each finished video, while FlushCooldown also
 * runs every second to keep the clock and the button current. A tap on the button shows a video if
 * the cooldown allows it, and CompleteAds then climbs the ladder and redraws.
 */
namespace Grimlet.Game;

/// <summary>Offers premium currency for videos. Closing it tells the screen that waits behind it to go on.</summary>
public sealed class NoVEXUI : BaseUi
{
    private const int TipGet = 145020;

    [Bind] private Button m_GetVEXBtn = null!, m_CloseBtn = null!;
    [Bind] private Text m_totalChance = null!, m_leftChance = null!, m_num = null!, m_vexNum = null!, m_VexCDText = null!;
    [Bind] private Node m_newHas = null!, m_VexCDbg = null!;
    [Bind("m")] private Node[] m_Pips = [];

    /// <summary>The back key ends here too, so that a paused revive is never left waiting.</summary>
    public override void TouchClose()
    {
        base.TouchClose();
        Events.Broadcast(MsgIds.AfterAD);
    }

    protected override void InitOnceInfo()
    {
        m_GetVEXBtn.OnClick(OnADGetVEXBtn);
        m_CloseBtn.OnClick(TouchClose);
        FlushVEXUI();
        EverySecond(FlushCooldown);
    }

    private void FlushVEXUI()
    {
        int left = VexVideoLadder.Left;
        m_totalChance.Value = $"/{VexVideoLadder.Rungs.Count}";
        m_leftChance.Value = m_num.Value = $"{left}";
        m_newHas.Active = left > 0;
        m_vexNum.Node.Parent!.Active = left > 0;
        m_vexNum.Value = $"{VexVideoLadder.Next?.goodsNum ?? 0}";
        // With 2 videos left, the pips at index 0 and 1 are on and the rest are off.
        foreach (var (index, pip) in m_Pips.Index())
            pip.Active = index < left;
        FlushCooldown();
        Events.Broadcast(MsgIds.DogeAdTimesChanged);
    }

    private void FlushCooldown()
    {
        var cooldown = VexVideoLadder.Cooldown;
        VideoCooldown.ShowLeft(m_GetVEXBtn, VexVideoLadder.Left, TipGet);
        // With no videos left the wait is hidden, and the button keeps what ShowLeft gave it.
        m_VexCDbg.Active = VexVideoLadder.Left > 0 && cooldown.SecondsLeft > 0;
        if (!m_VexCDbg.Active)
            return;

        m_VexCDText.Value = Tip.Text(VideoCooldown.TipWait, cooldown.Clock);
        PriceTag.ShowBill(m_GetVEXBtn, isShort: true);
    }

    private void OnADGetVEXBtn()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.NO_VEX_AD);
        // The button is redrawn only once a second, so the tap checks the cooldown for itself.
        if (VexVideoLadder.Cooldown.Allows(VexVideoLadder.Left))
            AdManagerMediator.ShowRewardVedio(CompleteAds, AdShowSceneType.NO_VEX_GET);
    }

    private void CompleteAds(bool ended)
    {
        if (!ended)
            return;
        VexVideoLadder.Climb(reward => RewardFlight.Launch(reward.itemId, reward.num, m_GetVEXBtn.Node.Position));
        FlushVEXUI();
    }
}
