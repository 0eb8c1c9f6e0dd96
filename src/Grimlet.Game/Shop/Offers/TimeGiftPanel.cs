/*
 * Two store offers share one time window and one buying path. The base class works out when the
 * window ends and, on a tap, reports the click it was constructed with before it buys. Each sealed
 * panel supplies only its product and contents, in InitOnceInfo, after the base set-up has run.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>An offer that runs for as long as the time-limited gift window.</summary>
public abstract class TimeGiftPanel(ClickEnum buyClick) : StoreOfferPanel
{
    protected override double EndTime => DateTimeUtil.EndOf(Misc.TimeGiftStartTime, GeneralSetting.Int(TIME_GIFT_SHOW_DAYS));

    protected override void OnGoTo()
    {
        ReportLogUtil.instance.SendClickLog(buyClick);
        Buy(GoodsPosition);
    }
}

/// <summary>The time-limited weapon.</summary>
public sealed class TimeGiftUI1() : TimeGiftPanel(ClickEnum.GAME_TIME_GIFT1_BUY)
{
    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        // The key names the product and also finds the rotating gift that belongs to it, so both
        // come from one read.
        string key = GeneralSetting.Text(TIME_GIFT1_PRODUCT);
        Offer(key, OfferGifts.OfRotatingOffer(key));
    }
}

/// <summary>The time-limited pack of premium currency.</summary>
public sealed class TimeGiftUI2() : TimeGiftPanel(ClickEnum.GAME_TIME_GIFT2_BUY)
{
    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        Offer(GeneralSetting.Text(TIME_GIFT2_PRODUCT), OfferGifts.ItemsOf(TIME_GIFT2_PRODUCT, BehaviorTypeConstVal.OPT_TIME_GIFT2));
    }
}
