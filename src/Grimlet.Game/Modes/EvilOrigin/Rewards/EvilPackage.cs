/*
 * Presents a timed offer with its items, discount, price and countdown. Init stores the offer
 * before the base Init runs, because InitOnceInfo finds the chapter and the store product through
 * it. The buy button only starts the purchase.
 */
namespace Grimlet.Game;

/// <summary>A completed chapter's discounted package. Its argument is the timed offer; the purchase's delivery closes it.</summary>
public sealed class EvilPackage : BaseUi
{
    private const int TipOffer = 10143;
    private const int TipDiscount = 10144;
    private const int TipEndsIn = 10145;
    private const int TipPrice = 10146;

    [Bind] private Text m_Tips = null!, m_PriceInfo = null!, m_TimeStr = null!, m_BtnBuyTxt = null!;
    [Bind] private Button m_BtnBuy = null!, m_BtnClose = null!;
    [Bind(".")] private ItemCards m_Cards = null!;

    private EvilOriginRewardDTO m_RewardDTO = null!;

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        m_RewardDTO = arg as EvilOriginRewardDTO ?? throw new ArgumentException("The package needs its offer.", nameof(arg));
        base.Init(name, info, arg);
    }

    protected override void InitOnceInfo()
    {
        var chapter = Tables.EvilOriginChallenge[m_RewardDTO.m_ChallengeId];
        var product = OrbisPurchaseUtilsPlugin.FindByKey(chapter.chapterDiscountReward);
        m_Tips.Value = Tip.Text(TipOffer, GameConstVal.NumToStr[chapter.ranklevel]);
        // The sale is a fraction, so 0.8 reads as 80. Rounding removes binary remainders: 0.07
        // times 100 comes out slightly above 7 but is shown as 7.
        m_PriceInfo.Value = Tip.Text(TipDiscount, Math.Round(chapter.chapterDiscountSale * 100.0, 3));
        m_Cards.Show(chapter.chapterDiscountShow);
        m_BtnBuyTxt.Value = product?.price ?? Tip.Text(TipPrice, 0);
        // With no product found, the button gets no handler and the price text falls back to 0.
        m_BtnBuy.OnClick(product is null ? null : () => AdPurchaseMediator.Buy(product, m_BtnBuy.Node.Position));
        m_BtnClose.OnClick(TouchClose);
        EverySecond(ShowTimeLeft);
    }

    /// <summary>
    /// Both times are in milliseconds; an offer already past its end shows zero, not a negative
    /// time.
    /// </summary>
    private void ShowTimeLeft() =>
        m_TimeStr.Value = Tip.Text(TipEndsIn, Tables.GetTimeLongInCurLanguageHMS(Math.Max(0, m_RewardDTO.m_EndTime - NowMills)));
}
