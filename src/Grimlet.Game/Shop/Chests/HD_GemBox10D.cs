/*
 * Takes the price of one or ten gem boxes, draws a gem for each, grants them and only then shows
 * them. Buy leads all of this, and a payment that fails ends it before anything is drawn. Gems
 * below level 5 go straight to the result popup, while a single higher one puts a firework before
 * it.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>Sells boxes of one random gem each, singly or by the ten.</summary>
public sealed class HD_GemBox10D : BaseUi
{
    private const int FallbackGem = 900101;
    private const int Certain = 10000;
    private const int FirstCelebratedLevel = 5;
    private const float FireworkSeconds = 1.8f;

    [Bind] private Button m_BtnC = null!, m_Open1Btn = null!, m_Open10Btn = null!;
    [Bind] private PriceTag m_Btn1txt = null!, m_Btn10txt = null!;
    [Bind("UI_Firework/01")] private Particles m_ParticleSystem = null!;

    /// <summary>Draws a level band, then a gem of that band.</summary>
    public static int DrawGem()
    {
        var bands = GeneralSetting.IntPairs(GEMBOXLV_RATE);
        int drawn = Odds.FirstReaching(Rng.Range(1, Certain + 1), Array.ConvertAll(bands, band => band.Value));
        // When no band is reached, a negative index makes ElementAtOrDefault give the default pair
        // rather than throw. The band id is then 0, and the fallback gem comes out unless DropData
        // has a row 0.
        int bandId = bands.ElementAtOrDefault(drawn).Id;
        if (Tables.DropData.Get(bandId) is not { } drop)
            return FallbackGem;

        int entry = Odds.FirstReaching(Odds.Roll(Certain), drop.rate);
        return entry < 0 ? FallbackGem : int.Parse(drop.prop[entry]);
    }

    protected override void InitOnceInfo()
    {
        m_Open1Btn.OnClick(OnBuyOne);
        m_Open10Btn.OnClick(OnBuyTen);
        m_BtnC.OnClick(TouchClose);
        m_Btn1txt.Show(Price(GEM_BUYONE));
        m_Btn10txt.Show(Price(GEM_BUYTEN));
    }

    /// <summary>
    /// The tags and the payment both build their price here from the same setting, so the shown and
    /// the charged amount agree.
    /// </summary>
    private static ItemDTO Price(string setting) =>
        new(SpecialItemIdConstVal.VEX, GeneralSetting.Int(setting), BehaviorTypeConstVal.OPT_GEM_BUY_GEM);

    private void OnBuyOne() => Buy(GEM_BUYONE, 1);

    private void OnBuyTen() => Buy(GEM_BUYTEN, 10);

    private void Buy(string priceSetting, int boxes)
    {
        if (!ShopPayment.TryPay(Price(priceSetting)))
            return;

        // Each box draws on its own, so ten boxes can hold the same gem twice, as two entries of
        // one.
        var gems = Enumerable.Range(0, boxes).Select(_ => new ItemDTO(DrawGem(), 1, BehaviorTypeConstVal.OPT_GEM_BUY_GEM)).ToList();
        Inventory.AddItem(gems);
        OpenCommonGetItemUi(gems);
    }

    private void OpenCommonGetItemUi(List<ItemDTO> gems)
    {
        // One gem of level 5 or more is enough: nine of level 1 and one of level 5 are celebrated.
        if (gems.TrueForAll(gem => GemMgr.LevelOf(gem.itemId) < FirstCelebratedLevel))
        {
            CommonGetItemUI.Show(gems);
            return;
        }

        StartRoutine(Celebrate(gems));
    }

    private IEnumerable<Wait> Celebrate(List<ItemDTO> gems)
    {
        // The gems are already granted, so this only delays the popup by 1.8 seconds. The buttons
        // and the touch mask are released before it opens, and the particles play on until its
        // callback clears them.
        m_ParticleSystem.Play();
        AddTouchMask();
        EnableButtons(false);
        yield return new ShowClock().Seconds(FireworkSeconds);
        EnableButtons(true);
        RemoveTouchMask();
        CommonGetItemUI.Show(gems, () => m_ParticleSystem.Stop(clear: true));
    }

    private void EnableButtons(bool enabled) => m_Open1Btn.Interactable = m_Open10Btn.Interactable = m_BtnC.Interactable = enabled;
}
