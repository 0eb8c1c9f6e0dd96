/*
 * Keeps an energy popup current while it is open and handles its two offers. InitOnceInfo fills
 * the fixed amounts, then the EnergyChanged event redraws the energy bar, while two one-second
 * beats redraw the refill time and the video button. Prices, grants and the video limit come from
 * EnergyExchange.
 */
using static Grimlet.Game.EnergyExchange;

namespace Grimlet.Game;

/// <summary>Shows the energy and its refill, and sells more for premium currency or a video.</summary>
public sealed class EnergyShow : BaseUi
{
    private const int TipVideosLeft = 3043;
    private const int TipFull = 3079;
    private const int TipGet = 145020;
    private const int IconsPerVideoEnergy = 3;

    [Bind] private Button m_Btn1 = null!, m_Btn2 = null!, m_AdBtn = null!;
    [Bind] private Node m_NextCaption = null!;
    [Bind] private Image m_Pronum = null!;
    [Bind] private Text m_Energytxt = null!, m_Timeneed = null!, m_EnergyNum = null!;
    [Bind] private PriceTag m_Btn1txt = null!;
    [Bind] private Text m_AdEnergyNum = null!, m_AdText = null!, m_AdBtntxt = null!;

    private static double Energy => Managers.GetBaseAttrMgr().GetEnergy();

    protected override void InitOnceInfo()
    {
        m_Btn1txt.Show(Price, $"×{(int)Price.num}");
        m_EnergyNum.Value = $"×{(int)Bought.num}";
        m_AdEnergyNum.Value = $"×{(int)ForVideo.num}";
        m_Btn1.OnClick(OnEnergy);
        m_Btn2.OnClick(TouchClose);
        m_AdBtn.OnClick(OnAd);
        Listeners.Add(MsgIds.EnergyChanged, _ => FlushUI());
        FlushUI();
        // EverySecond also runs its action at once, so the labels are filled before the first
        // second has passed.
        EverySecond(FreshTime);
        EverySecond(FlushCD);
    }

    private void FlushUI()
    {
        int limit = BaseAttrMgr.EnergyLimit;
        m_Pronum.Fill = (float)(Energy / limit);
        m_Energytxt.Value = Energy >= limit ? $"<color=#ff426c>{Energy}/{limit}</color>" : $"{Energy}/{limit}";
    }

    private void FreshTime()
    {
        int left = Managers.GetBaseAttrMgr().GetNextFreshTime();
        m_NextCaption.Active = left != BaseAttrMgr.NotRefilling;
        // NotRefilling is a marker, not a duration, so it must be caught before the remainder is
        // formatted.
        if (left == BaseAttrMgr.NotRefilling)
            m_Timeneed.Tip = TipFull;
        else
            m_Timeneed.Value = WJMath.FormateTimeMMSS(left % DateTimeUtil.m_Hour_Secs);
    }

    private void FlushCD()
    {
        // A countdown makes sense only if a video is left to wait for; with none left, ShowLeft
        // decides what the button shows.
        bool waiting = VideosLeft > 0 && Cooldown.SecondsLeft > 0;
        m_AdBtn.Interactable = !waiting;
        if (waiting)
            m_AdBtntxt.Value = Cooldown.Clock;
        else
            VideoCooldown.ShowLeft(m_AdBtn, VideosLeft, TipGet);
        m_AdText.Value = Tip.Text(TipVideosLeft, VideosLeft);
    }

    private void OnEnergy()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.NO_ENERGY_VEX);
        // ReduceItem both checks and takes the price, so energy is granted only after it succeeds;
        // otherwise the player is sent to the shop tab.
        if (!Inventory.ReduceItem(Price))
        {
            Events.Broadcast(MsgIds.CommonUIIndexChange, CommonUI.ShopTab);
            TouchClose();
            return;
        }

        GrantBought(m_Btn1.Node.Position, iconsPerUnit: 1);
    }

    private void OnAd()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.NO_ENERGY_AD);
        // Checked again at the tap, because the button's state is refreshed only once a second.
        if (Cooldown.Allows(VideosLeft))
            AdManagerMediator.ShowRewardVedio(CompleteAd, AdShowSceneType.GET_ENERGY);
    }

    private void CompleteAd(bool res)
    {
        // A video that did not count grants nothing and leaves the remaining videos and the
        // cooldown untouched.
        if (!res)
            return;

        GrantForVideo(m_AdBtn.Node.Position, IconsPerVideoEnergy);
        // Shows the new cooldown at once instead of at the next beat.
        FlushCD();
    }
}
