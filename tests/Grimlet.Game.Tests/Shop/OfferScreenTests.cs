/*
 * Opens the shop's offers, funds, login calendar and sale on their panels and checks that they
 * give what they show, at the right time and no more often. Days pass by moving the clock or by
 * coming back later, and a restart on the same day tells whether a claim was saved. After a
 * restart the panels have to be opened and the managers fetched again. Press taps a button and
 * lets the game run briefly, so that the next assertion sees the result.
 */
using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public class OfferScreenTests
{
    [Theory]
    [InlineData(Wndid.TimeGiftUI1)]
    [InlineData(Wndid.TimeGiftUI2)]
    [InlineData(Wndid.LoopLimitActivityUI)]
    [InlineData(Wndid.LimitWeapon2)]
    [InlineData(Wndid.LimitRole)]
    [InlineData(Wndid.SnowMan)]
    public void An_offer_delivers_the_gifts_it_shows_only_when_paid_and_then_closes(string panel)
    {
        using var game = TestGame.AtHub();
        int flights = 0;
        game.App.gMsgDispatcher.AddListener(MsgIds.ShowRewardGetEffect, (_, _, _) => flights++);
        game.Data.GetMiscMgr().CurLoopLimitActivityProduct = "weapon.2999.10007.1";
        game.Data.GetMiscMgr().CurLimitWeapon = "discount.9999.10014.1";
        game.Open(panel);
        // ToList fixes the expected totals before paying: with 5 owned and 20 on the cell, 25 must
        // be held afterwards. Left lazy, they would be worked out from amounts already raised.
        var shown = game.Widget("Gift1").Parent!.GetAllInChildren<ItemShowNode>()
            .Select(cell => (cell.ItemId, Expected: game.Amount(cell.ItemId) + cell.AmountShown())).ToList();

        // The cancelled payment comes first and must leave the panel open, so that the same panel
        // can then be paid for.
        game.Platform.Options.Store = StoreMode.Cancel;
        Press(game, "BuyBtn");
        Assert.True(game.IsOpen(panel));
        Assert.All(shown, gift => Assert.True(game.Amount(gift.ItemId) < gift.Expected));
        Assert.Equal(0, flights);

        game.Platform.Options.Store = StoreMode.Pay;
        Press(game, "BuyBtn");
        Assert.False(game.IsOpen(panel));
        Assert.All(shown, gift => Assert.Equal(gift.Expected, game.Amount(gift.ItemId)));
        Assert.NotEqual(0, flights);
    }

    /// <summary>
    /// Each total is one payment short of the full length because a day is missed: 6 * 40 = 240
    /// comes from seven days.
    /// </summary>
    [Theory]
    [InlineData(Wndid.MoneyGrowthUI, "Grow1/BuyBtn", "Grow1/GetBtn", 6 * 40)]
    [InlineData(Wndid.MoneyGrowthUI, "Grow2/BuyBtn", "Grow2/GetBtn", 13 * 90)]
    [InlineData(Wndid.MonthCardUI, "VEXBuyBtn", "VEXGetBtn", 29 * 80)]
    public void Funds_and_cards_pay_once_a_day_for_their_length_except_on_a_day_that_is_missed(string panel, string buy, string claim, int total)
    {
        const int missedDay = 3;
        using var game = TestGame.Started();
        double before = game.Amount(VEX);
        game.Open(panel);
        Press(game, buy);
        // The longest run is 30 days, so 33 also covers days after the end, when nothing may be
        // left to claim.
        for (int day = 0; day < 33; day++)
        {
            // The second attempt presses only if the claim is still shown, so a double payment
            // would spoil the total.
            for (int attempt = 0; attempt < 2 && day != missedDay && game.IsShown(claim); attempt++)
                Press(game, claim);
            game.Restart();
            game.Open(panel);
            // After a restart on the same day, the claim may be there only if it was not taken.
            Assert.Equal(day == missedDay, game.IsShown(claim));
            game.RestartAfterDays(1);
            game.Open(panel);
        }

        Assert.Equal(before + total, game.Amount(VEX));
    }

    [Fact]
    public void The_login_calendar_pays_twice_with_a_video_and_forfeits_skipped_days()
    {
        using var game = TestGame.Started();
        // Lets the first day go by; the claim below then opens the weapon of item 1005 and adds no
        // gold.
        game.RestartAfterDays(1);
        game.Open(Wndid.SevenDayPanel);
        Assert.Equal(0, game.Gain(GOLD, () => Press(game, "NormalBtn")));
        Assert.True(game.Data.GetWeaponMgr().GetWeaponOpenState(game.Tables.ItemData[1005]));

        game.RestartAfterDays(1);
        game.Open(Wndid.SevenDayPanel);
        Assert.Equal(40, game.Gain(7002, () => Press(game, "NormalBtn")));
        Assert.Equal(40, game.Gain(7002, () => Press(game, "AdBtn")));
        Assert.Equal(0, game.Gain(7002, () => Press(game, "AdBtn")));
    }

    [Theory]
    [InlineData(true, "Claimed")]
    [InlineData(false, "Missed")]
    public void The_login_calendar_tells_a_claimed_day_from_a_missed_one(bool claims, string word)
    {
        using var game = TestGame.Started();
        game.Open(Wndid.SevenDayPanel);
        if (claims)
            Press(game, "NormalBtn");
        // Checks two returns, since the word for day 1 must last beyond the next day.
        for (int day = 0; day < 2; day++)
        {
            game.RestartAfterDays(1);
            game.Open(Wndid.SevenDayPanel);
            Assert.Equal(word, game.TextOf("day1/Num"));
        }
    }

    [Fact]
    public void A_sale_pack_stops_at_its_limit_and_the_daily_ones_return()
    {
        using var game = TestGame.Started();
        game.Open(Wndid.HD_DiamondOffer);
        for (int take = 0; take < 2; take++)
        {
            Assert.Equal(160, game.Gain(VEX, () => Press(game, "ItemNode3/PayBuyButton")));
            game.App.gUiMgr.ClosePanel(Wndid.CommonGetItemUI);
        }

        Assert.True(game.IsShown("ItemNode9/SoldOut"));
        game.Clock.Advance(TimeSpan.FromDays(1));
        // The screen stays open over the change of day and has to bring the packs back without
        // being reopened.
        game.Run(2f);
        Assert.False(game.IsShown("ItemNode9/SoldOut"));
    }

    [Fact]
    public void A_new_sale_has_everything_in_stock_again()
    {
        using var game = TestGame.Started();
        var sale = game.Data.GetSaleActivityMgr();
        int offer = game.Tables.DiamondOffer_data.items[0].id;
        sale.AddBuyCountById(offer);
        game.Restart();
        Assert.Equal(1, game.Data.GetSaleActivityMgr().GetBuyCountById(offer));

        // Moves the stored end a week back, in milliseconds, so that the restart finds the sale
        // over and begins a new one with its counts at 0.
        game.Data.GetSaleActivityMgr().GetData().m_ActivityEndTime -= 7 * DateTimeUtil.m_Day_Mills;
        game.Data.GetSaleActivityMgr().ChangeAndSaveData();
        game.Restart();
        Assert.Equal(0, game.Data.GetSaleActivityMgr().GetBuyCountById(offer));
    }

    [Fact]
    public void The_sales_free_packs_give_what_they_show_and_only_the_daily_one_returns()
    {
        using var game = TestGame.AtHub(Shopping.EveryEntryIntroduced);
        int TakeAll(int days)
        {
            game.ComeBack(days);
            game.Enter("SaleActivity", Wndid.HD_DiamondOffer);
            int taken = 0;
            // The bound of ten keeps the loop finite if the button never goes away.
            for (; taken < 10 && game.IsShown("ItemNode1/FreeBuyButton"); taken++)
                Assert.Equal(game.Shown("ItemNode1"), game.Watch("ItemNode1/FreeBuyButton"));
            return taken;
        }

        // The visits run in order: five packs at first, two daily and three that come once; none
        // on a second visit that day; the two daily ones a day later.
        Assert.Equal([2 + 3, 0, 2], new[] { 0, 0, 1 }.Select(TakeAll));
    }

    [Fact]
    public void The_older_first_purchase_popup_lends_a_weapon_and_sells_the_smallest_pack_with_its_gifts()
    {
        using var game = TestGame.AtPass(10);
        game.Open(Wndid.FirstPurchaseUI);
        game.Tap("Confirm");
        Assert.Equal(GameConstVal.WWeapon_Mushroom, game.Data.GetWeaponMgr().GetFreeSecondWpnName());

        game.Open(Wndid.FirstPurchaseUI);
        Assert.False(game.IsShown("Confirm") || game.IsShown("AdvertisingTry"));
        // Arguments are evaluated from left to right, so the gifts and the number in CmNum are
        // read before the purchase closes the popup.
        Assert.Equal(game.Shown("Gifts").With(VEX, double.Parse(game.TextOf("CmNum"))), game.Take("GetBtn"));
        Assert.False(game.IsOpen(Wndid.FirstPurchaseUI));
    }

    [Fact]
    public void The_shortcut_for_trying_an_upgrade_bag_grants_it_without_a_purchase()
    {
        using var game = TestGame.Started();
        game.Open(Wndid.WeaponGiftBagUI, new WeaponGiftOffer(GameConstVal.WAK47, 90058, WeaponGiftOffer.TipLevelCap));
        // The shown goods are read first here too, because the grant closes the panel.
        Assert.Equal(game.Shown(Wndid.WeaponGiftBagUI), game.Gains(game.Panel<WeaponGiftBagUI>().OnEditor));
        Assert.Equal((0, false), (game.Data.GetMiscMgr().SumPurchaseTimes, game.IsOpen(Wndid.WeaponGiftBagUI)));
    }

    [Theory]
    [InlineData("AdBtn", "video")]
    [InlineData("BuyBtn", "bought")]
    public void The_fund_offered_in_place_of_a_video_tells_its_opener_what_was_chosen(string button, string choice)
    {
        using var game = TestGame.Started();
        var told = new List<string>();
        game.Open(Wndid.MoneyGrowthAd);
        // Both callbacks write to one list, so a wrong, missing or double call shows up.
        game.Panel<MoneyGrowthAd>().m_AdAction = () => told.Add("video");
        game.Panel<MoneyGrowthAd>().m_BuyAction = () => told.Add("bought");
        game.TapAndCollect(button);

        Assert.Equal([choice], told);
        Assert.False(game.IsOpen(Wndid.MoneyGrowthAd));
    }

    private static void Press(TestGame game, string button)
    {
        game.Tap(button);
        game.Run(0.6f);
    }
}
