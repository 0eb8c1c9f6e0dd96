/*
 * Plays the Evil Origin event through its screens: taps named widgets, lets frames run, and
 * compares what the player holds before and after. Most tests start from AtEvent, which brings a
 * game to the challenge stage with EvilLevelUI open; the others build the game they need or read
 * only the shipped tables. Where the fight itself is not the point, wins are reported straight to
 * the event's manager with EOChallengeGameSucess, and the screens then show the result. Restart,
 * Kill and the game's clock stand for a player who leaves and returns. Expected prices and prizes
 * come from the shipped tables, so a change of balance there moves the expectation too.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class EvilOriginScreenTests
{
    /// <summary>
    /// A chapter has ten passes, with ids 700001 to 700010, and each win puts a wheel in the way
    /// that must be dealt with before the next start. After the tenth win the counter reads 0/10
    /// because the next chapter has begun, while the first chapter's chest is still waiting.
    /// </summary>
    [Fact]
    public void Ten_wins_raise_the_grade_and_its_chest_pays_once()
    {
        using var game = AtEvent();
        for (int pass = 1; pass <= 10; pass++)
        {
            game.TapOnceShown("ChallengeStart");
            // This offer does not come before every fight, so it is refused only if it is open.
            // Left alone, it would keep the fight panel from being reached.
            if (game.IsOpen(Wndid.NewGunTrial))
                game.TapOnceShown("GiveUpBtn");
            game.WaitFor(Wndid.FightPanel);
            Assert.Equal(700000 + pass, game.Fight.GetPassData().id);
            game.DeclineBuffs();
            game.Fight.GameWin();
            game.TapAway(Wndid.EvilFightWin);
            game.WaitFor(Wndid.EvilTurnTableUI);
            // The wheel panel shows more than one page, so the button is chosen anew on each turn
            // until the panel has closed.
            while (game.IsOpen(Wndid.EvilTurnTableUI))
                game.TapOnceShown(game.IsShown("BoxPageBtn2") ? "BoxPageBtn2" : "WaiveBtn");
        }

        game.TapOnceShown("EvilPackage/BtnClose");
        Assert.Equal("0/10", game.TextOf("ScheduleTxt"));
        // Counted only now, after ten fights and wheels, so that the difference below is the
        // chest's alone.
        double stones = game.Amount(SPARID_1);
        game.TapOnceShown("Rank1");
        game.TapOnceShown("BtnTry");

        Assert.Equal(stones + StonesInFirstChest, game.Amount(SPARID_1));
        Assert.True(game.IsShown("Rank1/AlreadyReceive"));
    }

    /// <summary>
    /// The win is already decided when the pause menu is used, so leaving must not cost the player
    /// the wheel.
    /// </summary>
    [Fact]
    public void Leaving_a_won_fight_early_leads_to_the_earned_wheel()
    {
        using var game = AtEvent();
        game.TapOnceShown("ChallengeStart");
        game.WaitFor(Wndid.FightPanel);
        game.DeclineBuffs();
        game.Fight.GameWin();
        game.PressBack();
        game.TapOnceShown("FightPause/Btn1");

        game.WaitFor(Wndid.EvilTurnTableUI, 4f);
    }

    [Fact]
    public void A_wheel_waits_for_its_player_and_a_chest_is_paid_even_after_the_round()
    {
        using var game = AtEvent();
        // Ten wins earn the first chest without a tap on it, so it is still unpaid when the game
        // goes down.
        for (int pass = 1; pass <= 10; pass++)
            game.Data.GetEvilOriginMgr().EOChallengeGameSucess();
        double stones = game.Amount(SPARID_1);
        game.Restart();
        game.EnterQuietHub();
        // Opening the wheel and killing the game at once leaves it seen but not played, which must
        // not count as used.
        game.Open(Wndid.EvilTurnTableUI);
        game.Kill();

        // Ten days later the round is over and its screen can no longer pay the chest, so the
        // launch has to. The wheel is greeted once more here, and the launch after this one must
        // not bring it back.
        game.Restart(TimeSpan.FromDays(10));
        Assert.Equal(stones + StonesInFirstChest, game.Amount(SPARID_1));
        Assert.Contains(Wndid.EvilTurnTableUI, game.Greetings());

        game.Restart();
        Assert.DoesNotContain(Wndid.EvilTurnTableUI, game.Greetings());
    }

    [Fact]
    public void The_super_wheel_waits_for_a_player_who_has_left_during_the_lucky_ones_spin()
    {
        using var game = AtEvent();
        var evil = game.Data.GetEvilOriginMgr();
        evil.EOChallengeGameSucess();
        // Gives the super wheel a reward as well, so that it is due as soon as the lucky one has
        // been spun. The kill comes in the middle of that first spin, so the greeting after the
        // restart can only be for the wheel still to come.
        evil.GetData().m_SuperRewardId = evil.GetData().m_LuckyRewardId;
        evil.CheckAndOpenTurnTableUI();
        game.SetAmount(VEX, LuckPrice);
        game.TapOnceShown("LuckBuyBtn");
        game.Kill();

        game.Restart();
        Assert.Contains(Wndid.EvilTurnTableUI, game.Greetings());
    }

    [Fact]
    public void The_back_key_throws_no_wheel_away_during_the_chests_draw_or_after_it()
    {
        using var game = AtEvent();
        var ads = game.Data.GetADMgr();
        // Fills the progress that the chest page asks for, so that BoxPageBtn1 starts a draw. The
        // back key is then pressed once during the draw and once after its prize has been closed;
        // the lucky wheel must survive both, or LuckBuyBtn would not appear below.
        ads.GetData().m_ClearanceProgress = ads.ClearanceProgressMaxCount();
        game.Data.GetEvilOriginMgr().EOChallengeGameSucess();
        game.Data.GetEvilOriginMgr().CheckAndOpenTurnTableUI();
        game.TapOnceShown("BoxPageBtn1");
        game.RunUntil(() => !ads.IsClearanceProgress());
        game.PressBack();
        game.TapOnceShown("CommonGetItemUI/CloseBtn");
        game.PressBack();

        game.SetAmount(VEX, LuckPrice);
        game.TapOnceShown("LuckBuyBtn");
        // Only when the spin is over and the close button can be tapped may the back key close the
        // panel.
        game.RunUntil(() => game.CanTap("TurnTableUI/CloseBtn"));
        game.PressBack();
        Assert.False(game.IsOpen(Wndid.EvilTurnTableUI));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_paid_spin_pays_one_prize_even_if_the_panel_goes_while_it_turns(bool interrupted)
    {
        // The price goes at the tap and the prize comes later, so between the two the VEX is 0 and
        // the holdings are unchanged. The prize is then paid either by closing the panel or by
        // letting the spin run out, and the long wait at the end shows that the two ways do not
        // both pay.
        using var game = AtEvent();
        game.Data.GetEvilOriginMgr().EOChallengeGameSucess();
        game.Data.GetEvilOriginMgr().CheckAndOpenTurnTableUI();
        game.SetAmount(VEX, LuckPrice);
        string before = Holdings(game);

        game.TapOnceShown("LuckBuyBtn");
        game.PressBack();
        Assert.Equal((0.0, before), (game.Amount(VEX), Holdings(game)));
        if (interrupted)
            game.App.gUiMgr.ClosePanel(Wndid.EvilTurnTableUI);
        else
            game.Run(5.1f);

        string after = Holdings(game);
        Assert.NotEqual(before, after);
        game.App.gUiMgr.ClossAllPanel();
        game.Run(6f);
        Assert.Equal(after, Holdings(game));

        // Puts all that a spin can change into one text to compare. VEX is left out because the
        // price alters it before the prize is paid. Random gems have no amount to look up, so the
        // gem manager's own data is put in front instead.
        static string Holdings(TestGame game) => game.Data.GetGemMgr().GetDataStr()
            + string.Join(',', game.Tables.EvilOriginTurntable.items.Select(row => row.content[0])
                .Where(id => id != VEX && game.Tables.ItemData[id].showtype != ItemTypeConstVal.RANDOM_GEM).Select(game.Amount));
    }

    [Fact]
    public void The_super_wheel_has_its_own_price_and_gold_on_the_lucky_one_is_worth_passes()
    {
        using var game = AtEvent();
        var record = game.Data.GetEvilOriginMgr().GetData();
        // The second argument of Open picks the wheel: 1 is the super wheel, 0 the lucky one. The
        // purse holds exactly the super price, so any other charge would leave a remainder or be
        // refused.
        record.m_SuperRewardId = 1;
        game.SetAmount(VEX, GeneralSetting.Int(GeneralConfigConstVal.EVILSUPERPRICE));
        game.Open(Wndid.EvilTurnTableUI, 1);
        game.TapOnceShown("SuperBuyBtn");
        Assert.Equal(0, game.Amount(VEX));

        // A gold sector is worth a number of passes, so one of 2 passes pays twice the total gold
        // of pass 100027.
        var prizes = LuckySectors(1).Select(sector => sector.PassesOfGold * game.Tables.PassData[100027].totalGold);
        double won = 0;
        // The sector is drawn by chance, so the wheel is set up again and spun until gold comes,
        // at most 100 times. If none came, won would stay 0 and the last check would fail, as it
        // admits only amounts above 0. Closing the panel pays at once and saves waiting for each
        // spin.
        for (int spin = 0; spin < 100 && won == 0; spin++)
        {
            game.App.gUiMgr.ClosePanel(Wndid.EvilTurnTableUI);
            record.m_LuckyRewardId = 1;
            game.SetAmount(VEX, LuckPrice);
            game.Open(Wndid.EvilTurnTableUI, 0);
            won = game.Gain(GOLD, () =>
            {
                game.TapOnceShown("LuckBuyBtn");
                game.App.gUiMgr.ClosePanel(Wndid.EvilTurnTableUI);
            });
        }

        Assert.Contains(won, prizes.Where(gold => gold > 0));
    }

    /// <summary>The fight itself pays none, and of all prizes gold keeps pace with the player.</summary>
    [Fact]
    public void The_wheel_of_a_won_fight_pays_three_quarters_of_a_levels_gold_on_average_or_more() =>
        Assert.All(Enumerable.Range(1, 6).Select(LuckySectors), sectors =>
            Assert.True(sectors.Sum(sector => sector.Weight * sector.PassesOfGold) >= 0.75 * sectors.Sum(sector => sector.Weight)));

    /// <summary>
    /// No super reward has been set in this game, so the super wheel opens empty. The button can
    /// still be tapped, and the 40 VEX must stay.
    /// </summary>
    [Fact]
    public void A_wheel_without_sectors_takes_nothing()
    {
        using var game = AtEvent();
        game.SetAmount(VEX, 40);
        game.Open(Wndid.EvilTurnTableUI, 1);

        game.TapOnceShown("SuperBuyBtn");

        Assert.Equal(40, game.Amount(VEX));
    }

    /// <summary>
    /// Grade 6 is far above this player's gun, which brings up the warning. The switch is set on
    /// the first day and the warning must return on the next; after it is set again, the third
    /// start falls on the same day and goes straight to the fight.
    /// </summary>
    [Fact]
    public void The_weak_weapon_warning_can_be_waived_for_the_day_only()
    {
        using var game = AtEvent();
        game.Data.GetEvilOriginMgr().GetData().m_ChallengeDiffIndex = 6;
        game.TapOnceShown("ChallengeStart");
        game.TapOnceShown("TipsSwitchBt");
        game.Tap("EvilWarningTip/Back");
        game.Clock.Advance(TimeSpan.FromDays(1));
        game.TapOnceShown("ChallengeStart");
        game.TapOnceShown("TipsSwitchBt");
        game.Tap("EvilWarningTip/Back");

        game.TapOnceShown("ChallengeStart");

        game.WaitFor(Wndid.FightPanel, 1f);
    }

    [Fact]
    public void The_open_screen_follows_the_switch_to_the_dominate_stage_and_keeps_the_best_wave()
    {
        using var game = AtEvent();
        var evil = game.Data.GetEvilOriginMgr();
        // Twenty wins finish two chapters, which leaves two chests unclaimed and raises the grade
        // above 1. The stage then changes while the screen stays open, so it must redraw itself
        // without being opened again.
        for (int win = 0; win < 20; win++)
            evil.EOChallengeGameSucess();

        game.ReachEvilStage(EvilOriginMgr.DominateStage);
        game.Run(0.1f);
        Assert.False(game.IsShown("ChallengeNode"));
        Assert.True(evil.GetData().m_EvilOriginDiffIndex > 1);
        var badge = Sprite.Load(GameConstVal.NumToIcon[evil.GetData().m_EvilOriginDiffIndex]);
        Assert.Same(badge, game.Widget("DominateContent").Require<Image>().Sprite);

        // The page names the time that a fight lasts.
        var fight = game.World.FindTemplate("Levels/Dominate")!.Design.SelfAndDescendants()
            .Select(node => node.Get(typeof(ZhiBaMode))).OfType<ComponentDesign>().Single();
        Assert.Contains($" {fight["CountDownTime"]!.AsFloat() / 60} minutes", game.TextOf("Goal"));

        // The chests have left the screen, so their contents come by themselves.
        var chests = game.Tables.EvilOriginChallenge.items.Take(2).SelectMany(chapter => chapter.chapterReward.Chunk(2)).ToList();
        // A chapter's reward is a flat list of id and amount in turn, hence the pairs; the amounts
        // of both chapters must add up to what the panel lists.
        Assert.Equal(chests.Sum(pair => pair[1]), game.Panel<CommonGetItemUI>().Items.Sum(item => item.num));
        game.Panel<CommonGetItemUI>().TouchClose();

        // Sets the best wave by hand and then loses at once, so that a result far below 12 is
        // reported and must not replace it.
        evil.EvilOriginWave = 12;
        game.Tap("DominateStart");
        game.TapOnceShown("Sure");
        game.DeclineBuffs();
        game.Fight.GameLose();
        game.TapAway(Wndid.EvilFightWin);

        Assert.Equal("12", game.TextOf("WaveNum"));
    }

    /// <summary>
    /// The bot cannot die, so the waves it reaches in 200 seconds depend on the gun alone. A frame
    /// with fewer than 6 monsters counts as idle, and at most a fifth may be. With a best rival
    /// wave of 30, the player must end between 25 and 32.
    /// </summary>
    [Theory]
    [InlineData(36)]
    [InlineData(66)]
    public void The_endless_stage_keeps_a_gun_busy_and_stops_it_near_the_best_of_the_field_that_it_is_ranked_against(int gunLevel)
    {
        using var game = TestGame.AtHub(serial: 27);
        game.Train(gunLevel);
        game.ReachEvilStage(EvilOriginMgr.DominateStage);
        LevelsSection.Enter(game, 800001);
        int frames = 0, idleFrames = 0;
        game.AfterFrame += () =>
        {
            frames++;
            idleFrames += game.Fight.GetWaveMgr().CurCreateMonsterCount < 6 ? 1 : 0;
        };

        new FightBot(game) { CannotDie = true }.Play(200f);

        Assert.InRange((float)idleFrames / frames, 0f, 0.2f);
        int best = game.Tables.EvilOriginFakePlayerGroupCfg[gunLevel].waveRange2[1];
        Assert.InRange(game.Data.GetEvilOriginMgr().EvilOriginWave, best - 5, best + 2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Finds_are_listed_exactly_when_they_are_paid(bool won)
    {
        using var game = Fights.Begun(serial: 30, passId: 700001);
        game.Find(GREENCHIP, 3);
        // Read after the find, so a find credited at pick-up would already be in this number and
        // the win would then seem to pay nothing.
        double before = game.Amount(GREENCHIP);
        (won ? game.Fight.GameWin : (Action)game.Fight.GameLose)();
        string outcome = won ? Wndid.EvilFightWin : Wndid.FightLosePanel;
        game.WaitFor(outcome);
        game.Run(1f);
        Assert.Equal(won, game.IsShown("Finds"));

        game.TapAway(outcome);
        Assert.Equal(before + (won ? 3 : 0), game.Amount(GREENCHIP));
    }

    /// <summary>
    /// Effect 1 gives a chance of 0.1 to execute and effect 2 a tenth more speed, both at grade 1.
    /// The same effect 2 at grade 6 gives nothing, because the gun of a player at pass 30 is not of
    /// that grade. Grade and effect are set before the fight is entered.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0.1, 0)]
    [InlineData(2, 1, 0, 0.1)]
    [InlineData(2, 6, 0, 0)]
    public void Each_rounds_effect_acts_in_its_fights_for_a_gun_of_their_grade(int effect, int grade, double executes, double speed)
    {
        using var game = TestGame.AtPass(30);
        game.Data.GetEvilOriginMgr().GetData().m_ChallengeDiffIndex = grade;
        game.Data.GetEvilOriginMgr().GetData().m_ExtraEffectId = effect;
        game.EnterFight(700001);
        var buffs = game.Hero.GetBuffMgr();
        Assert.Equal((executes, speed), (Math.Round(buffs.EvilKillAll, 3), Math.Round(buffs.GetIncMoveSpeed(), 3)));
    }

    [Fact]
    public void A_chapters_package_delivers_what_it_shows_and_is_then_gone()
    {
        using var game = AtEvent();
        var evil = game.Data.GetEvilOriginMgr();
        for (int win = 0; win < 10; win++)
            evil.EOChallengeGameSucess();
        game.Reopen(Wndid.EvilLevelUI);
        // Ten wins finish one chapter, so Single also proves that exactly one package is on offer.
        var chapter = game.Tables.EvilOriginChallenge[evil.GetData().m_PassRewards.Single().m_ChallengeId];
        var goods = GameItemFactory.GetInstance().DealItems(chapter.chapterDiscountShow, 0)!
            .Where(item => game.Tables.ItemData[item.itemId].showtype != ItemTypeConstVal.RANDOM_GEM).ToList();
        // The list is built before the purchase; a lazy query would read the amounts after it and
        // count the goods twice. Random gems are left out above, since what they turn into cannot
        // be foretold.
        var due = goods.Select(item => game.Amount(item.itemId) + item.num).ToList();

        game.Run(1f);
        game.Tap(game.Panel<EvilLevelUI>().Node.GetInChildren<EvilLevelUI_box>()!.Node);
        game.TapOnceShown("EvilPackage/BtnBuy");
        game.RunUntil(() => !game.IsOpen(Wndid.EvilPackage));

        Assert.NotEmpty(due);
        Assert.Equal(due, goods.Select(item => game.Amount(item.itemId)));
        Assert.Empty(evil.GetData().m_PassRewards);
    }

    [Fact]
    public void The_rank_mails_of_a_round_are_collected_once()
    {
        using var game = AtEvent();
        game.ReachEvilStage(EvilOriginMgr.DominateStage);
        game.Data.GetEvilOriginMgr().EODominateGameSucess(99);
        game.Restart(TimeSpan.FromDays(2));
        game.EnterQuietHub();
        var mails = game.Data.GetMiscMgr().ClientMails;
        // Follows one kind of item through all the mails and adds up its amounts, because both
        // mails may hold it.
        var prize = mails.SelectMany(mail => GameJson.ToObject<ItemDTO[]>(mail.items!)!).GroupBy(item => item.itemId).First();
        double due = game.Amount(prize.Key) + prize.Sum(item => item.num);

        // The count is taken once, before collecting shortens the list. Each turn opens the panel
        // afresh and takes the first mail.
        for (int left = mails.Count; left > 0; left--)
        {
            game.Reopen(Wndid.MailUI);
            game.TapOnceShown("MailItemUI1");
            game.TapOnceShown("BtnReceive");
        }

        game.Restart();
        game.EnterQuietHub();
        Assert.Equal(due, game.Amount(prize.Key));
        Assert.Empty(game.Data.GetMiscMgr().ClientMails);
    }

    private static int LuckPrice => GeneralSetting.Int(GeneralConfigConstVal.EVILLUCKPRICE);

    /// <summary>
    /// Reads the amount that follows SPARID_1 at the head of the first chapter's reward, and gives
    /// 0 if the reward starts with another item.
    /// </summary>
    private static int StonesInFirstChest =>
        ContentLibrary.Shipped.Catalog<TableCatalog>().Get<EvilOriginChallenge>().items[0].chapterReward is [SPARID_1, var stones, ..] ? stones : 0;

    /// <summary>
    /// Turns a grade's flat list of row id and weight into weights and gold, where a row without
    /// gold counts as 0 passes. For example, weight 30 on 2 passes of gold and weight 70 on
    /// something else average 0.6 passes, which would be below the 0.75 asked for above.
    /// </summary>
    private static List<(int Weight, int PassesOfGold)> LuckySectors(int grade)
    {
        var tables = ContentLibrary.Shipped.Catalog<TableCatalog>();
        return tables.Get<EvilOriginChallenge>().items.Single(chapter => chapter.ranklevel == grade).luckyTurntable.Chunk(2)
            .Select(pair => (pair[1], tables.Get<EvilOriginTurntable>()[pair[0]] is { content: [GOLD, ..], number: var passes } ? passes : 0)).ToList();
    }

    /// <summary>
    /// The stage must be reached before the panel is opened, as the panel shows the stage of the
    /// moment. The caller owns the game and disposes of it.
    /// </summary>
    private static TestGame AtEvent()
    {
        var game = TestGame.AtHub(serial: 27);
        game.ReachEvilStage(EvilOriginMgr.ChallengeStage);
        game.Open(Wndid.EvilLevelUI);
        return game;
    }
}
