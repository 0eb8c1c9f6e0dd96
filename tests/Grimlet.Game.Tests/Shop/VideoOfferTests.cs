/*
 * Plays the card that stands in for videos and the money bag that videos fill, on a game whose
 * clock the tests move. The card tests compare what buttons pay or show with and without the card.
 * The bag tests either tap their way through the shop or drive the ad manager directly, which
 * opens a bag, counts videos into it and holds its size. Where goods are paid, the bag's contents
 * are read from the open panel first and then compared with what the player gained.
 */
using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;
using static Grimlet.Game.Tests.Shopping;

namespace Grimlet.Game.Tests;

/// <summary>The offers that are about videos: the card that skips them and the bag that they fill.</summary>
public class VideoOfferTests
{
    [Fact]
    public void The_skip_card_stands_in_for_videos_for_thirty_days_but_lifts_no_cooldown()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.Enter("MonthCard", Wndid.MonthCardUI);
        game.TapAndCollect("ADBuyBtn");
        game.Platform.Options.Video = VideoMode.Skip;

        // The filter plays a day each time it is evaluated, so the query must be enumerated just
        // once, by the ToList below. It runs two days past the card's term to show that the
        // payments stop.
        var daysPaid = Enumerable.Range(0, MiscMgr.MonthCardDays + 2).Where(day =>
        {
            // Day 0 comes back without any time passing; each later round moves on by one day.
            game.ComeBack(Math.Min(day, 1));
            game.TapThrough("TabShop");
            bool paid = game.Take("AdEnergyBtn", ENERGY) > 0;
            // A second take in the same visit must bring nothing, card or not.
            Assert.Empty(game.Take("AdEnergyBtn"));
            return paid;
        });
        Assert.Equal(Enumerable.Range(0, MiscMgr.MonthCardDays), daysPaid.ToList());
    }

    [Fact]
    public void The_skip_card_takes_the_video_mark_off_the_buttons_of_the_open_page()
    {
        using var game = TestGame.AtHub(EveryEntryIntroduced);
        game.TapThrough("TabShop");
        Assert.True(game.IsShown("AdEnergyBtn/BuyBtn/Icon"));
        // The order arrives while the shop tab stays open, so the mark has to go without the page
        // being entered again.
        game.Deliver(OrbisPurchaseUtilsPlugin.m_AdId);
        Assert.False(game.IsShown("AdEnergyBtn/BuyBtn/Icon"));
    }

    [Theory]
    [InlineData(Wndid.SevenDayPanel, "NormalBtn", "AdBtn")]
    [InlineData(Wndid.OpenBoxUI, "Btn1", "Btn2")]
    [InlineData(Wndid.GetRewardUI, "Btn1", "Btn2")]
    [InlineData(Wndid.MoneyBagUI, "Btn1", "Btn2")]
    [InlineData(Wndid.CampCoinBox, "Btn1", "Btn2")]
    public void The_skip_card_leaves_only_the_better_of_two_claims_that_are_free(string panel, string plain, string raised)
    {
        const int levelCrate = 4002;
        // Opens the panel, notes whether the plain and the raised claim show, and closes it again,
        // so that the second call sees a panel opened after the card was bought.
        using var game = TestGame.AtHub(20);
        (bool, bool) Offered()
        {
            game.Open(panel, new ItemDTO(GOLD, 100, 0) { param3 = levelCrate });
            game.Run(1f);
            var offered = (game.IsShown($"{panel}/{plain}"), game.IsShown($"{panel}/{raised}"));
            game.App.gUiMgr.ClosePanel(panel);
            return offered;
        }

        Assert.Equal((true, true), Offered());
        game.Data.GetMiscMgr().BuyADMonthCard();
        Assert.Equal((false, true), Offered());
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, -1)]
    public void Two_full_money_bags_make_the_next_one_larger_and_two_empty_ones_smaller(bool filled, int change)
    {
        using var game = TestGame.AtHub(20);
        var bags = game.Data.GetADMgr();
        // Each round moves to the next day, asks for a bag, fills it or leaves it empty, and notes
        // its size. A size only changes after two bags in a row with the same fate, so a start at
        // 3 would read 3, 3, 4 when filled and 3, 3, 2 when not.
        var sizes = Enumerable.Range(0, 3).Select(_ =>
        {
            game.Clock.Advance(TimeSpan.FromDays(1));
            bags.CheckActivateDeposit(DepositActivateType.WeaponLevelUpLoser);
            for (int video = 0; filled && video < bags.MaxDepositCount(); video++)
                bags.AddDepositCount();
            return bags.GetData().m_DepositStall;
        }).ToList();
        Assert.Equal([sizes[0], sizes[0], sizes[0] + change], sizes);
    }

    /// <summary>
    /// The first row claims the plain amount with a tap; the second watches a video at the claim
    /// and gets twice the amount.
    /// </summary>
    [Theory]
    [InlineData("TabWeapon", "Btn1", 1)]
    [InlineData("TabSkill", "Btn2", 2)]
    public void A_broke_player_gets_a_money_bag_that_the_shops_videos_fill_and_that_pays_once(string page, string claim, int times)
    {
        using var game = TestGame.AtHub(20);
        // Gold is emptied anew on every visit, so that nothing gained in between keeps the player
        // from being broke.
        void VisitBroke()
        {
            game.SetAmount(GOLD, 0);
            game.TapThrough(page);
        }

        VisitBroke();
        game.WaitFor(Wndid.MoneyBagUI);
        var shown = game.Shown(Wndid.MoneyBagUI);
        Assert.Equal("Plate/button_disabled", game.Widget(claim).Require<Image>().Sprite!.Path);
        Assert.Empty(game.Take(claim));
        game.TapThrough("Close", "TabShop");
        game.Watch("AdEnergyBtn");

        game.ComeBack();
        game.TapThrough(page, "MoneyBag");
        // One video is not enough: the claim still pays nothing until the second one below.
        Assert.Empty(game.Take(claim));
        game.TapThrough("Close", "TabShop");
        game.Watch("Ad4Vex");
        // The box that this video brings has to be gone before the page can be tapped.
        game.RunUntil(() => !game.IsOpen(Wndid.OpenBoxUI));
        game.TapThrough(page, "MoneyBag");
        Assert.Equal(shown.Times(times), times > 1 ? game.Watch(claim) : game.Take(claim));

        game.ComeBack();
        VisitBroke();
        // Once claimed, the bag leaves neither its popup nor its button for the rest of the day;
        // the next day brings a new one.
        Assert.False(game.IsOpen(Wndid.MoneyBagUI) || game.IsShown("MoneyBag"));
        game.ComeBack(days: 1);
        VisitBroke();
        game.WaitFor(Wndid.MoneyBagUI);
    }

    [Fact]
    public void A_full_money_bag_that_nobody_claims_pays_once_when_its_time_is_up()
    {
        using var game = TestGame.AtHub(20);
        var bag = game.Data.GetADMgr();
        bag.ActivateDeposit(DepositActivateType.None);
        game.WaitFor(Wndid.MoneyBagUI);
        var shown = game.Shown(Wndid.MoneyBagUI);
        for (int video = 0; video < bag.MaxDepositCount(); video++)
            bag.AddDepositCount();

        // Both waits and the next check lie inside one measurement, so a bag paid at its end and
        // again at the check would show as double.
        Assert.Equal(shown, game.Gains(() =>
        {
            game.Clock.Advance(TimeSpan.FromHours(2));
            game.Run(3f);
            game.Clock.Advance(TimeSpan.FromDays(1));
            bag.CheckActivateDeposit(DepositActivateType.WeaponLevelUpLoser);
        }));
        Assert.True(bag.IsOpenDeposit());
    }

    [Theory]
    [InlineData(VideoMode.Reward)]
    [InlineData(VideoMode.RewardAfterClose)]
    public void Tapping_on_between_a_video_and_its_reward_brings_nothing_more(VideoMode mode)
    {
        using var game = TestGame.AtHub(20);
        game.Platform.Options.Video = mode;
        var bag = game.Data.GetADMgr();
        bag.ActivateDeposit(DepositActivateType.WeaponLevelUpLoser);
        // The count is set directly rather than by watching, so the only video in the total below
        // is the one at the claim.
        bag.GetData().m_CurDepositCount = bag.MaxDepositCount();
        game.Open(Wndid.MoneyBagUI);
        var shown = game.Shown(Wndid.MoneyBagUI);

        var gains = game.Gains(() =>
        {
            // Taps in every frame for 60 frames, before, during and after the video; TryTap lets
            // the frames pass in which the button cannot be tapped.
            for (int frame = 0; frame < 60; frame++)
            {
                game.TryTap("MoneyBagUI/Btn2");
                game.Step();
            }
        });

        Assert.Equal(shown.Times(2), gains);
        Assert.Equal(1, game.Data.GetMiscMgr().SumAdTimes);
    }
}
