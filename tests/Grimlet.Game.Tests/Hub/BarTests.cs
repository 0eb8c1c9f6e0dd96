/*
 * Drives a whole game through TestGame to check what the hub's tabs and counters show. A test sets
 * amounts or taps a widget, then reads back texts, windows, tips or sounds. Timed results need
 * game time, so such tests call Run or Step before they assert.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class BarTests
{
    [Theory]
    [InlineData("TabSkill", "Unlocks after level 3")]
    [InlineData("TabCamp", "Nobody lives in the camp yet")]
    public void A_locked_tab_says_when_it_opens_and_leaves_the_page(string tab, string reason)
    {
        using var game = TestGame.AtHub();
        game.Tap(tab);
        game.Run(0.3f);

        // The tip alone is not enough: a tab that gives its reason and still switches the page
        // fails on the checks below.
        Assert.Contains(reason, game.FloatingTips);
        Assert.True(game.IsOpen(Wndid.MainPanel));
        Assert.True(game.IsShown("TabCombat/Selected"));
        Assert.False(game.IsShown($"{tab}/Selected"));
    }

    [Fact]
    public void Level_and_prices_follow_the_language_and_gold_counts_in_whole_coins()
    {
        using var game = TestGame.AtHub();
        // The fraction is cut off, not rounded: 1758.6 has to read 1758, where rounding would give
        // 1759.
        game.SetAmount(SpecialItemIdConstVal.GOLD, 1758.6);
        game.SetAmount(SpecialItemIdConstVal.VEX, 12_000);
        game.Data.GetMiscMgr().Language = "de";
        game.App.gMsgDispatcher.Broadcast(MsgIds.Language);
        game.App.gMsgDispatcher.Broadcast(MsgIds.UIFresh);

        Assert.Equal("Stufe 1", game.TextOf("MainUi/level"));
        Assert.Equal(("1758", "12,0\u00a0Tsd."), (game.TextOf("Coinbg"), game.TextOf("VEXbg")));
        // Three significant digits are kept: 4,376,000 is 4.376 million and rounds to 4,38, while
        // 19,400 becomes 19,4.
        Assert.Equal("4,38\u00a0Mio.", UiTools.FormateMoney(4_376_000));
        Assert.Equal("270\u00a0Tsd./19,4\u00a0Tsd.", UiTools.FormateHeld(270_000, 19_400));

        // The store answers a frame later.
        game.Step();
        Assert.Equal("0,99\u00a0$", OrbisPurchaseUtilsPlugin.FindByKey("vex.99.7005.25")!.price);
    }

    [Fact]
    public void Energy_that_came_back_during_a_fight_shows_at_once()
    {
        using var game = TestGame.InFight(100005);
        game.SetAmount(ENERGY, 10);
        game.Clock.Advance(TimeSpan.FromHours(1));
        game.EnterQuietHub();

        // Proves that the hour gave energy back; without it the next check would also pass on an
        // unchanged 10.
        Assert.True(game.Amount(ENERGY) > 10);
        Assert.StartsWith($"{game.Amount(ENERGY)}/", game.TextOf("Energybg"));
    }

    [Fact]
    public void The_camps_tab_counts_the_rewards_that_wait_on_its_board()
    {
        using var game = TestGame.AtPass(20);
        game.SettleCamp(survivors: 8);
        // GetRange throws when fewer than two favours are on-going, so the camp has to be settled
        // first.
        game.Data.GetNpcMgr().NpcQuestList.FindAll(slot => slot.state == NpcState.OnGoing).GetRange(0, 2)
            .ForEach(favour => favour.state = NpcState.UnReceived);
        game.EnterQuietHub();
        Assert.Equal("2", game.TextOf("TabCamp/Badge"));

        game.Tap("TabCamp");
        Assert.False(game.IsShown("TabCamp/Badge"));
    }

    [Fact]
    public void A_counter_leads_to_the_shop_and_the_battle_tab_back()
    {
        using var game = TestGame.AtHub();
        game.Tap("Coinbg");
        Assert.Equal((true, false), (game.IsOpen(Wndid.ShopPanel), game.IsOpen(Wndid.MainPanel)));

        game.Tap("TabCombat");
        Assert.Equal((false, true), (game.IsOpen(Wndid.ShopPanel), game.IsOpen(Wndid.MainPanel)));

        // The shop has no shelf for these.
        game.Tap("Moneybg");
        Assert.Contains(game.FloatingTips, tip => tip.StartsWith("Diamonds\nFrom chests", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_held_counter_catches_up_when_its_icons_land_or_when_none_fly(bool flies)
    {
        using var game = TestGame.AtHub();
        game.SetAmount(GOLD, 100);
        // The hold comes before the grant, so the counter stays at 100 while the amount is already
        // 150. Without a launch no icon lands to end the hold, yet the counter must still catch up
        // within the same 4.2 seconds.
        RewardFlight.HoldCounter(GOLD);
        game.Grant(GOLD, 50);
        if (flies)
            RewardFlight.Launch(GOLD, 50, default);
        game.Run(0.2f);
        Assert.Equal("100", game.TextOf("Coinbg/Amount"));

        game.Run(4f);
        Assert.Equal("150", game.TextOf("Coinbg/Amount"));
    }

    [Fact]
    public void A_reward_is_heard_once_as_it_sets_off_and_not_at_all_when_nothing_flies()
    {
        using var game = TestGame.AtHub();
        var heard = new List<string>();
        game.App.gAudioSource.gAudioSource.Played += (sound, _) => heard.Add(sound.Name);
        // An amount of 0 must stay silent: a sound from this call would put a fourth name into the
        // list.
        RewardFlight.Launch(ENERGY, 0, default);
        RewardFlight.Launch([new ItemDTO(GOLD, 50, 0), new ItemDTO(VEX, 5, 0), new ItemDTO(ENERGY, 5, 0)], default);
        game.Run(4f);
        Assert.Equal(["coin_box", "box", "Pop"], heard);
    }

    [Fact]
    public void Energy_is_red_below_the_price_of_a_fight_and_refills_by_itself()
    {
        using var game = TestGame.AtHub();
        Assert.False(game.IsShown("EneryCount"));
        game.SetAmount(ENERGY, 3);
        Assert.Equal("<color=#ff426c>3/60</color>", game.TextOf("Energybg/Amount"));
        Assert.True(game.IsShown("EneryCount"));

        // Runs just past the next refill, so that one point comes back. At 4 the colour tag is
        // gone too, which puts the limit between 3 and 4.
        game.Run(game.Data.GetBaseAttrMgr().GetNextFreshTime() + 3);
        Assert.Equal("4/60", game.TextOf("Energybg/Amount"));
    }
}
