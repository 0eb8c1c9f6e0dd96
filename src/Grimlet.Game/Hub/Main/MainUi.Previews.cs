/*
 * Wires the developer entries to the panels and handlers they open. BindPreviews is called from
 * InitOnceInfo and hands each entry to BindPreview, which shows it only while Global.IsDebug holds
 * and gives it its click. Gifts and weapons are opened with fixed sample products in place of a
 * current offer.
 */
namespace Grimlet.Game;

// Entries that only a developer sees: they open an offer or a pass without waiting for it to come round.
public sealed partial class MainUi
{
    private const string DiscountedGift = "1";
    private const string SampleLimitedWeapon = "discount.9999.10013.1";

    private static readonly string[] s_sampleGifts = ["weapon.1999.10005.1", "weapon.2999.10007.1", "weapon.4999.10008.1"];

    [Bind] private HubEntry TimeGift2 = null!, DailyGiftDis = null!, LimitWeaponExamine = null!, ShopBtn = null!, VehicleBtn = null!;
    [Bind("Examine")] private HubEntry[] m_Examines = [];

    private static void OnTimeGift2()
    {
        Open(Wndid.TimeGiftUI2, ClickEnum.GAME_TIME_GIFT2);
        Misc.TimeGift2Red = 1;
    }

    private void BindPreviews()
    {
        BindPreview(TimeGift2, OnTimeGift2);
        BindPreview(DailyGiftDis, OnDailyGiftDisUI);
        BindPreview(LimitWeaponExamine, OnLimitWeaponExamine);
        // Zip pairs by position and stops at the shorter list: the third entry opens the third
        // sample, and a fourth would get neither a handler nor its visibility set.
        foreach (var (entry, product) in m_Examines.Zip(s_sampleGifts))
            BindPreview(entry, () => Panels.OpenPanel(Wndid.TimeGiftUI1, product));
        BindPreview(ShopBtn, () => Events.Broadcast(MsgIds.CommonUIIndexChange, CommonUI.ShopTab));
        BindPreview(VehicleBtn, OnClickEnterBranchPass);
    }

    private static void BindPreview(HubEntry entry, Action open)
    {
        entry.Shown = Global.IsDebug;
        entry.OnClick(open);
    }

    private static void OnDailyGiftDisUI() => Panels.OpenPanel(Wndid.DailyGiftUI, DiscountedGift);

    private static void OnLimitWeaponExamine() => Panels.OpenPanel(Wndid.LimitWeapon, SampleLimitedWeapon);
}
