/*
 * Plays fights through the test game and checks the windows that open over them: the revive offer,
 * the win and loss popups, the pause, the speed choice, the buff roll and the story lines. Most
 * tests enter a pass with Fights.Begun, which also declines the buff roll, then push the fight on
 * with Fall, GameWin or GameLose and run frames until a panel opens. The seconds passed to Run
 * decide which stage of a popup is looked at, so they belong to what is tested.
 * BaseScene.TimeScale tells whether the fight stands still or goes on.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class FightPopupTests
{
    [Fact]
    public void Who_revives_for_free_is_asked_for_no_vex()
    {
        using var game = Fights.Begun();
        game.Deliver(OrbisPurchaseUtilsPlugin.m_AdId);
        game.Fall();
        // The wait comes first because the missing Btn1 proves nothing until the popup has laid
        // out its buttons.
        game.RunUntil(() => game.IsShown("ADBtn"));
        Assert.False(game.IsShown("Btn1"));
    }

    [Theory]
    [InlineData("Btn1", 0, FightResultManager.RetryType.VEX)]
    [InlineData("ADBtn", 0, FightResultManager.RetryType.AD)]
    [InlineData("Btn3", 1, FightResultManager.RetryType.REVIVAL_COUPON)]
    public void Each_revive_takes_its_price_and_lets_the_fight_go_on(string button, int coupons, FightResultManager.RetryType kind)
    {
        using var game = Fights.Begun();
        int price = GeneralSetting.Int(GeneralConfigConstVal.REVIVE_VEX);
        // The player holds exactly one price, so a revive for vex leaves 0 and the other two ways
        // leave the whole price. The coupon row starts with one coupon, which is why the expected
        // coupon count is 0 in all three rows.
        game.SetAmount(VEX, price);
        game.SetAmount(REVIVAL_COUPON, coupons);
        game.Fall();

        game.TapOnceShown(button);
        // A running clock shows that the revive has gone through. Hit points and the stored retry
        // type are checked after that.
        game.RunUntil(() => BaseScene.TimeScale > 0f);

        Assert.Equal((kind == FightResultManager.RetryType.VEX ? 0 : price, 0), ((int)game.Amount(VEX), (int)game.Amount(REVIVAL_COUPON)));
        Assert.Equal((int)kind, FightResultManager.instance.GetRetryType());
        Assert.Equal(game.Hero.GetPlayerData().GetMaxHp(), game.Hero.GetPlayerData().GetHp());
    }

    [Fact]
    public void The_revive_countdown_waits_for_the_currency_offer_and_then_runs_out_into_a_loss()
    {
        using var game = Fights.Begun();
        // With neither vex nor coupon Btn1 cannot be paid for, so the tap leads to the currency
        // offer instead of a revive.
        game.SetAmount(VEX, 0);
        game.SetAmount(REVIVAL_COUPON, 0);
        game.Fall();
        game.TapOnceShown("Btn1");
        // Fifteen seconds are more than the countdown has left, since below it is over within 9 +
        // 3 = 12. A countdown that ran on under the offer would already have ended in a loss.
        game.Run(15f);
        Assert.Equal(Wndid.NoVEXUI, game.TopPanel);

        game.PressBack();
        game.Run(9f);
        Assert.True(game.IsOpen(Wndid.FightRespawnPanel));

        game.WaitFor(Wndid.FightLosePanel, 3f);
    }

    [Fact]
    public void What_was_gathered_is_paid_even_if_the_game_ends_while_the_hero_falls_for_good()
    {
        const int KillQuest = 8011;
        const int gold = 1000;
        using var game = Fights.Begun(serial: 30);
        double before = game.Amount(GOLD), killsBefore = game.Data.GetQuestMgr().GetQuestItemDTO(KillQuest)!.cur;
        game.Run(4f);
        // One kill is made before the fall, so that the quest count has something to gain besides
        // the gold.
        game.Spawn(1001, 3, 3).HitDeadth();
        var hero = game.Hero.GetPlayerData();
        // With no revive left the fall ends the fight at once, without the respawn popup.
        hero.SetLeftRebornTimes(0);
        hero.AddGold(gold);
        hero.SetHp(0);
        game.Run(1f);
        Assert.True(game.Fight.Ended);
        // The run of one second stops in the gap where the fight has ended but nothing is paid
        // yet. This check proves that the kill below hits that gap.
        Assert.Equal(before, game.Amount(GOLD));

        game.Kill();
        game.Restart();
        // The gold is compared with at least, as the fight may have earned some of its own on top
        // of the 1000.
        Assert.True(game.Amount(GOLD) >= before + gold, $"{before} gold became {game.Amount(GOLD)}");
        Assert.True(game.Data.GetQuestMgr().GetQuestItemDTO(KillQuest)!.cur > killsBefore);
    }

    [Fact]
    public void Pip_is_shown_among_the_finds_of_his_rescue_and_joins_nobody_twice()
    {
        using var game = Fights.Begun(serial: 20, passId: 400009);
        // The boy is owned before the win lists him among the finds. If the win granted him again,
        // the amount in the hub would be 2.
        game.Grant(NPC_BOY, 1);
        game.WaitFor(Wndid.DialogueUI);
        game.ReadDialogues();
        game.WaitFor(Wndid.FightBuffUI);
        game.DeclineBuffs();
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        game.Run(2f);
        Assert.Equal(Tip.ItemName(NPC_BOY), game.TextOf("ResIcon1/ItemName"));

        game.EnterQuietHub();
        Assert.Equal(1, game.Amount(NPC_BOY));
    }

    [Fact]
    public void The_tallest_hat_stays_on_screen_over_a_long_list_of_finds()
    {
        const int RimefireWyrm = 1018;
        const float RoundTheFigure = 0.1f;
        using var game = TestGame.AtPass(10);
        game.Carry(RimefireWyrm);
        game.EnterFight(Fights.QuietPass);
        game.DeclineBuffs();
        // Five kinds of finds and the rank sent below lengthen the popup, which leaves the least
        // room for the hero and his hat.
        Array.ForEach([WOOD, STONE, IRON, WATER, GREENCHIP], item => game.Find(item, 1));
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        game.Run(1f);
        game.App.gMsgDispatcher.Broadcast(MsgIds.UpdateLeaderboardScore, new LeaderboardDownDTO { myRank = 37 });
        game.Run(3f);

        var panel = game.Panel<FightWin>().Node;
        var hero = panel.GetInChildren<HeroLikeness>()!.Node.Require<ModelRenderer>();
        // The top edge lies half the panel's height above its centre. It is taken through ToWorld
        // because the renderer's bounds are in world space too, and local panel units could not be
        // compared with them.
        float top = Vector3.Transform(new Vector3(0f, panel.Rect!.Size.Y / 2, 0f), panel.ToWorld).Y;
        Assert.InRange(hero.Bounds.Max.Y, 0f, top + RoundTheFigure);
    }

    [Theory]
    [InlineData(10, "Chapter complete: ", "Cinderthroat")]
    [InlineData(11, "Level 11", "Comeback")]
    public void A_win_names_the_chapter_that_it_completes_and_what_it_unlocks_and_lists_who_and_what_is_rare_first(
        int serial, string named, string unlocked)
    {
        using var game = TestGame.AtPass(serial);
        // The current pass is fought here and not the replayed QuietPass, because a chapter is
        // completed and something unlocked by getting further.
        game.EnterFight(game.Data.GetPassMgr().GetCurPassItem()!.id);
        game.DeclineBuffs();
        // The two rare finds are picked up last, as third and fourth, and are still expected in
        // the second and first place of the list.
        Array.ForEach([WOOD, STONE, PURPLECHIP, NPC_DOCTOR01], item => game.Find(item, 1));
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        game.Run(3f);
        Assert.Contains(named, game.TextOf("Place"));
        Assert.Contains($"Unlocked: {unlocked}", game.TextOf("Place"));
        Assert.Equal([Tip.ItemName(NPC_DOCTOR01), Tip.ItemName(PURPLECHIP)], [game.TextOf("ResIcon1/ItemName"), game.TextOf("ResIcon2/ItemName")]);
    }

    [Fact]
    public void A_win_shows_at_once_how_much_vex_a_boost_has_brought()
    {
        using var game = Fights.Begun();
        double before = game.Amount(VEX);
        Array.ForEach([WOOD, STONE, IRON, WATER, GREENCHIP, BLUECHIP, WEAPON_CHIP, NPC_DOCTOR01], item => game.Find(item, 1));
        game.Hero.GetBuffMgr().AddBuff(BuffType.fightBuff_vexDrop, 1e8f, 4, 5);
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        game.Run(3f);

        string bag = game.TextOf("ResIcon2/ItemName");
        Assert.Contains("Vex", bag);
        // The worth of one bag stands in its name, so the digits are taken out of it. A name with
        // a 2 and a count of 3 would have to match a gain of 6 vex.
        int vexInABag = int.Parse(string.Concat(bag.Where(char.IsAsciiDigit)));
        // The amount is read while the win popup is still open, so the vex must be paid by then
        // and not at a later button.
        Assert.Equal(game.Amount(VEX) - before, int.Parse(game.TextOf("ResIcon2/Num")) * vexInABag);
    }

    [Fact]
    public void The_price_of_a_revive_follows_what_the_player_holds()
    {
        using var game = Fights.Begun();
        // One vex short of the price puts the popup in its unaffordable look first. The single vex
        // granted below is then the whole difference.
        game.SetAmount(VEX, GeneralSetting.Int(GeneralConfigConstVal.REVIVE_VEX) - 1);
        game.Fall();
        var (button, price) = (game.Widget("Btn1").Require<Image>(), game.Widget("Btn1txt").Require<Text>());
        Assert.NotNull(button.StandIn);
        var red = price.Color;

        game.Grant(VEX, 1);
        // One frame has to be enough for the open popup to notice the new amount by itself. It is
        // not opened again.
        game.Step();
        Assert.Null(button.StandIn);
        Assert.NotEqual(red, price.Color);
    }

    [Fact]
    public void A_revive_can_be_declined_without_sitting_out_the_countdown()
    {
        using var game = Fights.Begun();
        double vex = game.Amount(VEX);
        game.Fall();
        game.TapOnceShown("FightRespawn/GiveUp");
        // Three seconds are far below the countdown, which still runs after nine seconds in the
        // countdown test, so a loss this soon can come only from the button.
        game.WaitFor(Wndid.FightLosePanel, 3f);
        Assert.Equal(vex, game.Amount(VEX));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void Defeat_advises_to_train_talents_once_there_are_any(int serial, bool advised)
    {
        using var game = Fights.Begun(serial);
        // Gold and experience are at hand in both rows, so the pass reached is what decides about
        // the talent advice: none at 3, shown at 4.
        game.Grant(GOLD, 1e6);
        game.Grant(EXP, 5000);
        game.Fight.GameLose();
        game.WaitFor(Wndid.FightLosePanel);
        Assert.True(game.IsShown("Advice_weapons"));
        Assert.Equal(advised, game.IsShown("Advice_skills"));
    }

    [Fact]
    public void A_lost_road_trip_gives_no_advice_about_guns()
    {
        using var game = TestGame.AtHub(20);
        // The pass is looked up by its type, so the test does not depend on a fixed id in the
        // table.
        game.EnterFight(game.Tables.PassData.items.First(pass => pass.passType == PassTypeConstVal.Vehicle).id);
        game.Fight.GameLose();
        game.WaitFor(Wndid.FightLosePanel);
        Assert.False(game.IsShown("Advice_weapons"));
    }

    [Fact]
    public void A_lost_challenge_can_be_read_before_a_tap_leaves_it()
    {
        using var game = TestGame.AtPass(20);
        game.EnterFight(game.Tables.PassData.items.First(pass => pass.passType == PassTypeConstVal.Challenge).id);
        game.DeclineBuffs();
        game.Fight.GameLose();
        game.WaitFor(Wndid.FightLose_Challenge);
        // Three taps about a tenth of a second apart stand for a player who is still tapping when
        // the fight ends. All of them land early and must not close the popup.
        for (int taps = 0; taps < 3; taps++)
        {
            game.Tap(new Vector2(540, 60));
            game.Run(0.1f);
        }

        Assert.True(game.IsOpen(Wndid.FightLose_Challenge));
    }

    [Fact]
    public void A_fight_won_by_a_falling_heros_last_shot_asks_for_no_revive()
    {
        using var game = Fights.Begun();
        game.Hero.GetPlayerData().SetHp(0);
        // After one second the hero is falling, but the respawn popup has not yet been asked for.
        // The win has to arrive in between to call it off.
        game.Run(1f);

        game.Fight.GameWin();
        // The wait ends at whichever popup comes first, so a wrong revive offer reaches the check
        // below instead of being waited past.
        game.TryRunUntil(() => game.IsOpen(Wndid.FightRespawnPanel) || game.IsOpen(Wndid.FightWinPanel), 8f);

        Assert.Equal(Wndid.FightWinPanel, game.TopPanel);
    }

    [Fact]
    public void Leaving_from_the_pause_grants_nothing()
    {
        using var game = Fights.Begun();
        // Gold and chips are gathered within the fight only. The amounts noted next are what the
        // player owned before, and they must be the same in the hub.
        game.Hero.GetPlayerData().SetGold(900);
        game.Find(GREENCHIP, 3);
        var before = (game.Amount(GOLD), game.Amount(EXP), game.Amount(GREENCHIP));

        game.TapOnceShown("pause");
        game.TapOnceShown("FightPause/Btn1");

        game.WaitFor(Wndid.MainPanel);
        Assert.Equal(before, (game.Amount(GOLD), game.Amount(EXP), game.Amount(GREENCHIP)));
    }

    [Theory]
    [InlineData(PassTypeConstVal.Normal, "keep nothing")]
    [InlineData(PassTypeConstVal.Challenge, "keep nothing")]
    [InlineData(PassTypeConstVal.Challenge, "checkpoint", 1)]
    [InlineData(PassTypeConstVal.CampDefence, "camp")]
    [InlineData(PassTypeConstVal.Vehicle, "trip")]
    public void The_pause_says_what_leaving_costs(int passType, string cost, int checkpoints = 0)
    {
        // The id is read straight from the shipped tables, because it is needed before there is a
        // game to ask.
        int passId = ContentLibrary.Shipped.Catalog<TableCatalog>().Get<Pass>().items.First(pass => pass.passType == passType).id;
        using var game = TestGame.InFight(passId);
        // A pass without a challenge record gives null here, and the assignment is then skipped.
        // The two challenge rows differ only in this number: 0 threatens the loss of everything, 1
        // speaks of a checkpoint.
        game.Data.GetPassMgr().GetChallengeBreakHp(passId)?.curProgress = checkpoints;
        game.Open(Wndid.FightPausePanel);
        Assert.Contains(cost, game.TextOf("FightPause/Leaving"));
        game.Tap("FightPause/Btn2");
        // Once the fight is won the same text must change, since leaving no longer costs anything.
        game.Fight.GameWin();
        game.Open(Wndid.FightPausePanel);
        Assert.Contains("safe", game.TextOf("FightPause/Leaving"));
    }

    [Theory]
    [InlineData(0.5, false)]
    [InlineData(2, true)]
    public void Only_a_real_absence_pauses_the_fight(double secondsAway, bool pauses)
    {
        using var game = Fights.Begun();

        game.Leave(TimeSpan.FromSeconds(secondsAway));
        // The panel gets two frames to open. The limit lies somewhere between the half second and
        // the two seconds of the rows.
        game.Step(2);

        Assert.Equal(pauses, game.IsOpen(Wndid.FightPausePanel));
    }

    [Fact]
    public void An_unlocked_speed_waits_until_the_last_pause_is_given_back()
    {
        using var game = Fights.Begun();
        // This pause belongs to the test and is held throughout, on top of what the speed window
        // does with the clock.
        game.Fight.Pause();
        game.TapOnceShown("fast");
        game.TapOnceShown("FastFightUI/Btn2");
        game.RunUntil(() => !game.IsOpen(Wndid.FastFightUI));
        // The speed is changed twice while the pause is held. The choice must be remembered, but
        // the clock has to stay at 0 until Resume.
        game.TapOnceShown("fast");
        game.Tap("fast");
        Assert.Equal(0f, BaseScene.TimeScale);

        game.Fight.Resume();

        Assert.Equal(GeneralSetting.Floats(GeneralConfigConstVal.REAL_FAST_LV)[1], BaseScene.TimeScale);
    }

    [Fact]
    public void The_speed_has_the_decimal_sign_of_the_language()
    {
        using var game = Fights.Begun();
        game.Data.GetMiscMgr().Language = "de";
        // Setting the language alone tells no open widget about it; the message does.
        game.App.gMsgDispatcher.Broadcast(MsgIds.Language);
        // With a speed already open for today the tap on the button changes the speed at once, and
        // its label can be read.
        game.Data.GetMiscMgr().FastToday = 1;

        game.TapOnceShown("fast");

        Assert.Equal("×1,25", game.TextOf("fast"));
    }

    [Theory]
    [InlineData("GetAll", 3, 0)]
    [InlineData("Buff2/FreeButton", 1, 15)]
    [InlineData("GiveUp", 0, 15)]
    public void The_buff_roll_grants_what_was_chosen_and_resumes(string button, int buffs, int vexLeft)
    {
        using var game = TestGame.AtPass(10);
        // Fifteen vex is just what taking all three buffs costs, so that row ends at 0. The free
        // buff and the refusal leave the 15 untouched.
        game.SetAmount(VEX, 15);
        game.EnterFight(Fights.QuietPass);
        game.RunUntil(() => game.CanTap("GetAll"));
        Assert.Equal(0f, BaseScene.TimeScale);

        game.Tap(button);
        game.RunUntil(() => BaseScene.TimeScale > 0f);

        // The hero's buffs are counted by asking for each one in the table, which gives 3, 1 or 0
        // for the three choices.
        Assert.Equal(buffs, game.Tables.FightBuff.items.Count(buff => game.Hero.GetBuffMgr().CheckHasBuff((BuffType)buff.BuffType)));
        Assert.Equal(vexLeft, game.Amount(VEX));
        Assert.Equal(buffs > 0, game.IsShown("FightBuffTips"));
    }

    [Fact]
    public void A_boost_takes_a_tap_from_the_moment_it_is_lit_and_stays_where_it_is()
    {
        using var game = TestGame.AtPass(10);
        game.EnterFight(Fights.QuietPass);
        game.RunUntil(() => game.IsShown("Buff3/FreeButton"));
        Vector2 Place() => game.World.Get<UiSystem>().ScreenBounds(game.Widget("Buff3/FreeButton"))!.Value.Center;
        // The place is noted shortly after the button appears and compared once it can be tapped,
        // so a button that still slides in the meantime is caught.
        game.Run(0.25f);
        var place = Place();
        game.RunUntil(() => game.Widget("Buff3/FreeButton").Require<Button>().Interactable);
        game.Step(2);
        Assert.Equal(place, Place());

        // The click goes to the noted place and not to the widget by name, as a finger would that
        // was already there.
        game.Click(place);
        game.RunUntil(() => BaseScene.TimeScale > 0f);
        Assert.True(game.IsShown("FightBuffTips"));
    }

    [Fact]
    public void A_story_line_outlasts_the_roll_that_covers_it()
    {
        using var game = TestGame.AtPass(10);
        game.EnterFight(Fights.QuietPass);
        game.Panel<FightPlotUI>().ShowFightPlotTips("Mind the gap");
        var line = game.Panel<FightPlotUI>().Node.GetInChildren<FightPlotUI_FightPlotUIItem>();
        // Six seconds under the roll are twice the life of a short line. If that time counted, the
        // line would be gone before anyone could read it.
        game.Run(6f);

        game.Tap("GiveUp");
        // After the roll the line still has most of its three seconds: it stands after 1.5 and is
        // gone after 3.
        game.Run(1.5f);
        Assert.True(line.IsAlive());
        game.Run(1.5f);
        Assert.False(line.IsAlive());
    }

    [Theory]
    [InlineData("Got it.", 3f)]
    [InlineData("One hit sets the red barrels on fire. Lure the horde to them, and then get away!", 5f)]
    [InlineData("赤いドラム缶は一発で火がつく。ゾンビを引き寄せて、すぐに離れて、遠くから撃って！", 5f)]
    public void A_long_story_line_stands_longer_and_waits_while_the_fight_is_paused(string text, float seconds)
    {
        using var game = Fights.Begun();
        game.Run(4f);
        game.Panel<FightPlotUI>().ShowFightPlotTips(text);
        var line = game.Panel<FightPlotUI>().Node.GetInChildren<FightPlotUI_FightPlotUIItem>();

        game.PressBack();
        Assert.True(game.IsOpen(Wndid.FightPausePanel));
        // The pause lasts longer than the longest line stands, so a line that aged during it would
        // be gone afterwards.
        game.Run(6f);
        game.PressBack();
        // The two runs close in on the expected length. For 5 seconds the line is alive at 4.4 and
        // gone at 5.2.
        game.Run(seconds - 0.6f);
        Assert.True(line.IsAlive());
        game.Run(0.8f);
        Assert.False(line.IsAlive());
    }

    [Fact]
    public void The_newest_story_line_stands_out_on_top_and_none_stands_there_twice()
    {
        using var game = Fights.Begun();
        // The third text repeats the first while that still stands, so it must add no third line.
        Array.ForEach(["There's the key.", "Got it.", "There's the key."], game.Panel<FightPlotUI>().ShowFightPlotTips);

        var lines = game.Panel<FightPlotUI>().Node.GetAllInChildren<FightPlotUI_FightPlotUIItem>().ToList();
        // The list runs from the newest to the oldest. The repeated text has not moved its line
        // up, so "Got it." counts as the newest and is the less faded one.
        Assert.Equal(["Got it.", "There's the key."], lines.Select(line => line.Plottxt.Value));
        Assert.True(lines[0].Group.Alpha > lines[1].Group.Alpha);
    }

    [Fact]
    public void An_old_story_line_makes_room_sooner()
    {
        using var game = Fights.Begun();
        string[] texts = [new string('a', 80), new string('b', 80)];
        Array.ForEach(texts, game.Panel<FightPlotUI>().ShowFightPlotTips);

        // An 80-character line would stand for about five seconds alone. Here the older one is
        // gone after 3.5, because a newer line came after it.
        game.Run(3.5f);
        Assert.Equal([texts[1]], game.Panel<FightPlotUI>().Node.GetAllInChildren<FightPlotUI_FightPlotUIItem>().Select(line => line.Plottxt.Value));
    }

    [Theory]
    [InlineData(PassTypeConstVal.Normal, new[] { 1, 2, 3, 4, 5, 6 })]
    [InlineData(PassTypeConstVal.EvilChallenge, new[] { 1, 2, 3, 4, 6 })]
    [InlineData(PassTypeConstVal.Challenge, new[] { 1, 2, 3, 4 })]
    public void A_roll_offers_three_different_buffs_that_the_pass_allows(int passType, int[] allowed)
    {
        using var game = TestGame.Started();

        // Sixty fixed seeds give the same rolls in each run and are enough for all allowed buffs
        // to turn up.
        var rolls = Enumerable.Range(0, 60).Select(seed => FightBuffUI.Draw(seed, passType)).ToList();

        // A roll holds three different buffs, and its first place never goes to buff 5 or 6.
        Assert.All(rolls, roll => Assert.True(roll.Distinct().Count() == 3 && roll[0] < 5));
        // The union has to equal the allowed list, so this finds a forbidden buff as well as one
        // that never comes up.
        Assert.Equal(allowed, rolls.SelectMany(roll => roll).Distinct().Order());
    }

    [Fact]
    public void The_roll_offers_no_way_on_until_it_ends_and_a_tap_ends_it()
    {
        using var game = TestGame.AtPass(10);
        game.EnterFight(Fights.QuietPass);
        game.WaitFor(Wndid.FightBuffUI);
        // At 0.3 seconds the reels are still turning, and neither button may be there yet.
        game.Run(0.3f);
        Assert.Equal((false, false), (game.IsShown("FightBuffUI/GiveUp"), game.IsShown("FightBuffUI/GetAll")));

        game.Tap(new Vector2(540, 300));
        game.Step(2);
        Assert.Equal((true, true), (game.IsShown("FightBuffUI/GiveUp"), game.IsShown("FightBuffUI/GetAll")));
        // A stopped reel must rest with its chosen symbol in the middle, at height 0, even when a
        // tap has cut the roll short.
        Assert.All(game.Panel<FightBuffUI>().Node.GetAllInChildren<SlotMachine>(), reel =>
            Assert.Equal(0f, reel.ChildTsfs()[reel.CurRollIndex()].LocalPosition.Y, 0.01f));
    }

    [Fact]
    public void A_warning_waits_until_the_boost_is_chosen()
    {
        using var game = TestGame.AtPass(10);
        game.EnterFight(Fights.QuietPass);
        game.WaitFor(Wndid.FightBuffUI);
        // The warning falls due while the roll is open. It has to be kept for later, neither shown
        // over the roll nor dropped.
        BossWarning.ShowIfDue(rule: 3, hasFury: false);
        game.Run(3f);
        Assert.False(game.IsShown("BossWarning/Band"));

        game.TapOnceShown("GiveUp");
        game.Run(1f);
        Assert.True(game.IsShown("BossWarning/Band"));
        // The clock must still stand while the band is shown. If it ran already, this wait would
        // end at once and the check below would find the band.
        game.RunUntil(() => BaseScene.TimeScale > 0f);
        Assert.False(game.IsShown("BossWarning/Band"));
    }
}
