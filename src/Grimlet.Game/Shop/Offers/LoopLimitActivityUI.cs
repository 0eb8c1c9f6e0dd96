namespace Grimlet.Game;

/// <summary>The rotating offer: one weapon of a list at a time, each with two gifts.</summary>
public sealed class LoopLimitActivityUI : StoreOfferPanel
{
    protected override double EndTime => Misc.LoopLimitEndTime;

    protected override bool IsOnSale => Misc.CanPurchaseProduct(Misc.CurLoopLimitActivityProduct);

    protected override void InitOnceInfo()
    {
        base.InitOnceInfo();
        Offer(Misc.CurLoopLimitActivityProduct, OfferGifts.OfRotatingOffer(Misc.CurLoopLimitActivityProduct));
    }

    protected override void OnGoTo()
    {
        ReportLogUtil.instance.SendClickLog(ClickEnum.GAME_TIME_GIFT1_BUY);
        Buy(GoodsPosition);
    }
}
