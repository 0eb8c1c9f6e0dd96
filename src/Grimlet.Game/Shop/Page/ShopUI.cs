/*
 * The page is set up in two stages: InitOnceInfo creates the row pools and wires the buttons, and
 * Init fills the gold rows, the trial and the store packs. The pools have to exist by the time
 * Init fills them. From then on UIFresh redraws the cards whenever the message of that name
 * arrives, and a timer renews the cooldowns each second. Counts, prices and cooldowns are computed
 * on each read from saved data and settings, so a redraw is enough to bring the page up to date.
 */
using static Grimlet.Game.GeneralConfigConstVal;

namespace Grimlet.Game;

/// <summary>The shop page. Its argument may name the section to scroll to: "m_Energy", "m_Boxs", "m_gold" or "m_PurchaseVex".</summary>
public sealed partial class ShopUI : BaseUi
{
    private const int TipNoDiamondShop = 3078;
    private const int TipVideosLeft = 3043;
    private const int DearestPack = 6;
    private const string ChestSection = "m_Boxs";

    [Bind] private ScrollView m_Viewport = null!;
    [Bind] private ShopOfferButton m_AdEnergyBtn = null!, m_VEXEnergyBtn = null!, m_AdBoxBtn = null!;
    [Bind] private ShopOfferButton m_VEXBoxBtn = null!, m_VexBoxTenBtn = null!;
    [Bind] private ShopOfferButton m_Ad4Vex = null!;
    [Bind] private ShopUI_ShopItemUI m_ShopItemUI = null!;
    [Bind] private ShopUI_ShopVexItemUI m_ShopVexItemUI = null!;
    [Bind("m_PurchaseVex")] private Node m_PurchaseVex = null!;
    [Bind] private Node m_Trial = null!;
    [Bind] private Button m_TryWpnBtn = null!, m_AdTryWpnBtn = null!;

    private RowPool<ShopUI_ShopItemUI> m_ShowItemList = null!;
    private RowPool<ShopUI_ShopVexItemUI> m_ShowVexItemList = null!;

    /// <summary>
    /// The configured limit less the videos already watched: a limit of 3 with 1 watched leaves 2.
    /// </summary>
    public static int BoxVideosLeft => GeneralSetting.Int(BOX_AD_ADD_TIMES) - Misc.adBoxTimes;

    /// <summary>
    /// Created on each read, so it takes in the time of the latest video as soon as that is stored.
    /// </summary>
    public static VideoCooldown BoxCooldown => new(Misc.lastAdBoxMills, GeneralSetting.Int(AD_ADD_BOX_CD));

    private static ItemDTO BoxPrice =>
        new(SpecialItemIdConstVal.VEX, GeneralSetting.Double(BOX_BUY_ONCE), BehaviorTypeConstVal.OPT_VEX_EXCHANGE_BOX)
        {
            paramStr1 = $"{GameDatas.m_VEXBox}",
            paramStr2 = $"{GameDatas.m_VEXBox}",
        };

    public override void Init<T>(string name, UIInfo info, T arg)
    {
        base.Init(name, info, arg);
        OnGoldMenu();
        ShowTrial();
        ShowStorePacks();
        UIFresh();
        EverySecond(ShowCooldowns);
        // This comes last because ShowAni skips a section that is switched off, and ShowStorePacks
        // decides whether the premium currency section is on.
        if (arg is string section)
            ShowAni(section);
    }

    public override void ChangeLanguage()
    {
        base.ChangeLanguage();
        // The caption with the videos left is composed from a translated text, so it has to be
        // built again in the new language.
        InitEnergyUI();
    }

    /// <summary>Colours every price by whether it can be paid now, and counts the day's videos.</summary>
    public void UIFresh()
    {
        // This method listens to MsgIds.UIFresh, so nothing it calls may broadcast that message,
        // or the refresh would set itself off again. The helpers broadcast only the messages about
        // video counts.
        FlushVEXUI();
        InitEnergyUI();
        InitBoxUI();
        foreach (var row in m_ShowItemList.Rows)
            row.UIFresh();
        m_VEXEnergyBtn.ShowPrice(EnergyExchange.Price);
        m_VEXBoxBtn.ShowPrice(BoxPrice);
        m_VexBoxTenBtn.ShowPrice(OpenTenMixBoxUI.Price);
        InitPurchaseGun();
    }

    /// <summary>
    /// The row's index picks both its amount for the player's level and its click id, so the order
    /// of the table matters. Without an entry for gold the list is empty.
    /// </summary>
    public void OnGoldMenu() => m_ShowItemList.Fill(
        (Tables.ShopTypeMapData.GetValueOrDefault(ChargeShowTypeConstVal.GOLD) ?? []).Index(), (row, pack) =>
            row.Init(pack.Item, pack.Index));

    public static void OnDiamondMenu() => FloatingTip.Show(TipNoDiamondShop);

    public static void OnShowDesc() => Panels.OpenPanel(Wndid.BoxDescUI);

    /// <summary>Scrolls to a section and lets it bounce.</summary>
    public void ShowAni(string name)
    {
        // An unknown name or a section that is switched off is ignored, without scrolling.
        if (m_Viewport.Content.Node.Find(name) is not { Active: true } section)
            return;
        m_Viewport.ScrollTo(section, 0.5f);
        // A section without a tweener is only scrolled to.
        section.Get<Tweener>()?.Play();
        if (name == ChestSection)
            ShowVEXBoxAni();
    }

    /// <summary>Lets the premium chest drop into its card.</summary>
    public void ShowVEXBoxAni() => m_VEXBoxBtn.DropPicture();

    protected override void InitOnceInfo()
    {
        m_ShowItemList = new RowPool<ShopUI_ShopItemUI>(m_ShopItemUI);
        m_ShowVexItemList = new RowPool<ShopUI_ShopVexItemUI>(m_ShopVexItemUI);
        Listeners.Add(MsgIds.UIFresh, UIFresh);
        m_Ad4Vex.OnClick(OnADGetVEXBtn);
        m_AdEnergyBtn.OnClick(OnAdEnergy);
        m_VEXEnergyBtn.OnClick(OnBuyEnergy);
        m_AdBoxBtn.OnClick(OnAdBox, describe: "1");
        m_VEXBoxBtn.OnClick(OnBuyBox, describe: "2");
        m_VexBoxTenBtn.OnClick(OnBuyTenBox, describe: "3");
        m_TryWpnBtn.OnClick(OnTrySecondWpn);
        m_AdTryWpnBtn.OnClick(OnAdTrySecondWpn);
        m_PurchaseGun.OnClick(OnPurchaseGun);
        m_PurchaseSkin.OnClick(OnPurchaseSkin);
    }

    private void FlushVEXUI()
    {
        // Once all are taken, it is tomorrow's first.
        m_Ad4Vex.ShowValue((VexVideoLadder.Next ?? VexVideoLadder.Rungs[0]).goodsNum);
        m_Ad4Vex.ShowVideosLeft(VexVideoLadder.Left, $"{VexVideoLadder.Left}/{VexVideoLadder.Rungs.Count}");
        ShowCooldowns();
        Events.Broadcast(MsgIds.DogeAdTimesChanged);
    }

    private void InitEnergyUI()
    {
        m_AdEnergyBtn.ShowValue(EnergyExchange.ForVideo.num);
        m_AdEnergyBtn.ShowVideosLeft(EnergyExchange.VideosLeft, Tip.Text(TipVideosLeft, EnergyExchange.VideosLeft));
        m_VEXEnergyBtn.ShowValue(EnergyExchange.Bought.num);
        ShowCooldowns();
        Events.Broadcast(MsgIds.EnergyAdTimesChanged);
    }

    private void InitBoxUI()
    {
        m_AdBoxBtn.ShowVideosLeft(BoxVideosLeft, $"{BoxVideosLeft}/{GeneralSetting.Int(BOX_AD_ADD_TIMES)}");
        ShowCooldowns();
        Events.Broadcast(MsgIds.EnergyAdTimesChanged);
    }

    /// <summary>
    /// Called each second and after each change of a count, because a card shows its clock only
    /// while it has both videos left and seconds to wait.
    /// </summary>
    private void ShowCooldowns()
    {
        m_Ad4Vex.ShowCooldown(VexVideoLadder.Cooldown, VexVideoLadder.Left);
        m_AdEnergyBtn.ShowCooldown(EnergyExchange.Cooldown, EnergyExchange.VideosLeft);
        m_AdBoxBtn.ShowCooldown(BoxCooldown, BoxVideosLeft);
    }

    private void ShowTrial()
    {
        // Just one of the two buttons is active: the free one before the first free trial, if
        // Weapons agrees, and otherwise the one for a video.
        bool free = Misc.ShopWpnTryTimes < 1 && Weapons.ShowTrySecondWonBtn();
        m_Trial.Active = Weapons.CanBorrow(TrialWeapon);
        m_TryWpnBtn.Node.Active = free;
        m_AdTryWpnBtn.Node.Active = !free;
    }

    private void ShowStorePacks()
    {
        // Without a product list from the store the section gets no rows.
        var packs = OrbisPurchaseUtilsPlugin.m_ProductList?.FindAll(OrbisPurchaseUtilsPlugin.IsNormalPruchase) ?? [];
        m_PurchaseVex.Active = AdPurchaseMediator.HasProduct();
        // Places are counted back from the dearest pack, so the last one is always 6: four packs
        // get 3, 4, 5 and 6, and six packs get 1 to 6. This relies on the packs being sorted from
        // cheap to dear and on there being no more than six.
        m_ShowVexItemList.Fill(packs.Index(), (row, pack) => row.Init(pack.Item, DearestPack - packs.Count + pack.Index + 1));
    }
}
