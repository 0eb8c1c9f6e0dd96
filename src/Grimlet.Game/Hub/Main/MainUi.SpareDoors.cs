/*
 * Gives optional buttons their actions, and passes over those that are null. BindSpareDoors reuses
 * handlers of the other parts, such as OnClickGetLDA and OnClickEnterBranchPass, and opens the
 * gift and weapon panels with fixed sample products.
 */
using static Grimlet.Game.Shortcuts;

namespace Grimlet.Game;

// Doors for which the shipped screen has no button. Adding a button of that name to the template is enough to offer one.
public sealed partial class MainUi
{
    private const string DiscountedGift = "1";
    private const string SampleLimitedWeapon = "discount.9999.10013.1";

    private static readonly string[] s_sampleGifts = ["weapon.1999.10005.1", "weapon.2999.10007.1", "weapon.4999.10008.1"];

    [Bind] private Button? TimeGift2, DailyGiftDis, LimitWeaponExamine, Examine1, Examine2, Examine3, ShopBtn, NextCrateBtn, VehicleBtn;

    private static void OnTimeGift2()
    {
        Open(Wndid.TimeGiftUI2, ClickEnum.GAME_TIME_GIFT2);
        Misc.TimeGift2Red = 1;
    }

    private void BindSpareDoors()
    {
        TimeGift2?.OnClick(OnTimeGift2);
        DailyGiftDis?.OnClick(() => Ui.OpenPanel(Wndid.DailyGiftUI, DiscountedGift));
        LimitWeaponExamine?.OnClick(() => Ui.OpenPanel(Wndid.LimitWeapon, SampleLimitedWeapon));
        // A missing button keeps its place as null, so Examine2 still gets the second sample when
        // Examine1 is absent.
        foreach (var (button, product) in ((Button?[])[Examine1, Examine2, Examine3]).Zip(s_sampleGifts))
            button?.OnClick(() => Ui.OpenPanel(Wndid.TimeGiftUI1, product));
        ShopBtn?.OnClick(() => Events.Broadcast(MsgIds.CommonUIIndexChange, CommonUI.ShopTab));
        NextCrateBtn?.OnClick(OnClickGetLDA);
        VehicleBtn?.OnClick(OnClickEnterBranchPass);
    }
}
