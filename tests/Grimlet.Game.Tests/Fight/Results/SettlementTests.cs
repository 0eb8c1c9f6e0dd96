/*
 * Settles fights and checks what the player ends up with: gold, experience, finds, chest prizes,
 * coupons, quest counts and the offers that follow. The usual path is Fights.Begun and then
 * WinWith, which wins, sets the award in FightResultManager and taps through to the result panel,
 * where a button pays and leads to the hub. Amounts are noted before a payment and compared after
 * it. Coupons, the outcome of videos and the days gone by are set by the test, so that the payout
 * can be worked out beforehand.
 */
using Grimlet.Platform;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class SettlementTests
{
    [Fact]
    public void The_victor_holds_his_gun_as_its_last_step_has_made_it()
    {
        using var game = Fights.Begun();
        var guns = game.Data.GetWeaponMgr();
        // The gun gets its last step before the win, and the model in the victor's hand must then
        // be the one with the super suffix.
        guns.SetWeaponStep(guns.GetCurMainWeapon(), (int)WeaponMgr.WeaponQuality.Colours);
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        Assert.EndsWith(FightWeaponMgr.SuperSuffix, game.Widget("GunHand").Children[0].Name);
    }

    [Fact]
    public void The_victor_still_holds_the_gun_that_was_lent_for_the_fight()
    {
        using var game = TestGame.AtHub();
        // The gun is lent in the hub, before the fight begins, and must still be the one in hand
        // when the fight is over.
        game.Data.GetWeaponMgr().SetTrialWeapon(GameConstVal.WDeadbyfuture);
        game.EnterFight(100002);
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        Assert.EndsWith(GameConstVal.WDeadbyfuture + FightWeaponMgr.SuperSuffix, game.Widget("GunHand").Children[0].Name);
    }

    [Fact]
    public void The_fight_stays_dark_between_the_victory_and_its_rewards()
    {
        using var game = Fights.Begun();
        game.Fight.GameWin();
        game.TapAway(Wndid.FightWinPanel);
        Assert.True(game.IsOpen(Wndid.FightResultPanel));
        // The shade is read right after the tap that opens the panel, with no frame run in
        // between. A backdrop that faded in from clear would let the fight shine through here.
        Assert.Equal(1f, game.Panel<FightResult>().Node.GetInChildren<Backdrop>()!.Shade);
    }

    [Theory]
    [InlineData("Btn2", 0, 1100)]
    [InlineData("Btn1", 0, 4100)]
    [InlineData("Btn3", 2, 4100)]
    public void A_win_pays_exactly_what_its_button_shows(string button, int coupons, int paid)
    {
        using var game = Fights.Begun();
        // This raises the factor of the claim from three to four, as the label checked below
        // shows.
        game.Grant(FOUR_TIMES, 1);
        game.SetAmount(TRIPLE_COUPON, coupons);
        game.WinWith(gold: 1000, bagShare: 0.1);
        double before = game.Amount(GOLD);
        (string amount, string label) = coupons > 0 ? ("CmNum4", "Btn3txt") : ("CmNum3", "Btn2txt");
        // The bag share is 10% of the plain gold and is not raised with it: 1000 + 100 = 1100 and
        // 4 × 1000 + 100 = 4100. With a coupon in hand the raised amount and its label stand on
        // other widgets.
        Assert.Equal(("1000 <size=32>+100</size>", "4000 <size=32>+100</size>", "Claim ×4"), (game.TextOf("CmNum"), game.TextOf(amount), game.TextOf(label)));

        // The back key must not dismiss the popup, as the reward has not been claimed yet.
        game.PressBack();
        game.Run(1.5f);
        // The point is taken once and used for both taps, since the button may be gone by the
        // second.
        var place = game.World.Get<UiSystem>().TapPoint(game.Widget(button))!.Value;
        game.Tap(place);
        // An impatient second tap on the same place must not pay twice or spend a second coupon.
        if (game.IsOpen(Wndid.FightResultPanel))
            game.Tap(place);
        game.WaitFor(Wndid.MainPanel);
        game.Run(1f);

        Assert.Equal(before + paid, game.Amount(GOLD));
        Assert.Equal(Math.Max(0, coupons - 1), game.Amount(TRIPLE_COUPON));
        Assert.Equal(1f, BaseScene.TimeScale);
    }

    [Fact]
    public void Gold_is_paid_in_whole_coins_so_that_the_raised_amount_is_a_multiple_of_the_plain_one()
    {
        using var game = Fights.Begun();
        game.Hero.GetPlayerData().SetGold(272.8);
        game.Fight.GameWin();
        game.TapAway(Wndid.FightWinPanel);
        game.WaitFor(Wndid.FightResultPanel);
        // The gold is rounded before it is raised: 272.8 becomes 273, and 3 × 273 is 819. Raising
        // first would give 818.4, which is no multiple of the amount shown beside it.
        Assert.Equal(("273", "819"), (game.TextOf("CmNum"), game.TextOf("CmNum3")));
    }

    [Fact]
    public void Gold_bags_show_no_coin_that_does_not_arrive()
    {
        using var game = Fights.Begun();
        game.WinWith(gold: 273, bagShare: 0.2);
        // A fifth of 273 is 54.6, and the share is cut down to 54, so that the popup promises no
        // coin that is not paid.
        Assert.Equal("273 <size=32>+54</size>", game.TextOf("CmNum"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Without_gold_there_is_nothing_to_raise(int coupons)
    {
        using var game = Fights.Begun();
        game.SetAmount(TRIPLE_COUPON, coupons);
        game.WinWith(gold: 0);
        game.Run(1.5f);

        // Three times nothing is nothing, so none of the raising buttons may appear, and a coupon
        // held by the player stays unspent.
        Assert.Equal((false, false, false), (game.IsShown("Btn1"), game.IsShown("Btn3"), game.IsShown("Btn10")));
        game.Tap("Btn2");
        game.WaitFor(Wndid.MainPanel);
        Assert.Equal(coupons, game.Amount(TRIPLE_COUPON));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(500)]
    public void The_skip_card_leaves_no_plain_claim_beside_a_raised_one_until_it_runs_out(int gold)
    {
        using var game = Fights.Begun();
        game.Data.GetMiscMgr().BuyADMonthCard();
        game.WinWith(gold);
        game.Run(1.5f);
        // With the card the raised claim costs nothing, so it stands alone when there is gold.
        // Without gold there is nothing to raise and the plain claim has to be there, or no way
        // would lead on.
        Assert.Equal((gold > 0, gold == 0), (game.IsShown("Btn1"), game.IsShown("Btn2")));

        // The card runs out while the popup is open, and no video is to be had either. The plain
        // claim must come back, or the player would be stuck.
        game.Data.GetMiscMgr().AdMonthCard = null;
        game.Platform.Options.Video = VideoMode.NoFill;
        // Without gold there is no such button, so the tap is allowed to find nothing.
        game.TryTap("Btn1");
        game.Tap("Btn2");
        game.WaitFor(Wndid.MainPanel);
    }

    [Theory]
    [InlineData(VideoMode.Skip)]
    [InlineData(VideoMode.NoFill)]
    public void A_video_that_fails_pays_nothing_and_leaves_the_claim_open(VideoMode video)
    {
        using var game = Fights.Begun();
        game.WinWith(gold: 500);
        double before = game.Amount(GOLD);
        game.Platform.Options.Video = video;

        game.TapOnceShown("Btn1");
        // The wait gives a late payment time to show up before the amount is compared.
        game.Run(1.5f);
        Assert.Equal(before, game.Amount(GOLD));

        game.Tap("Btn2");
        // No frames are run after the tap, so the plain claim has to pay at once and not on
        // arrival in the hub.
        Assert.Equal(before + 500, game.Amount(GOLD));
    }

    [Theory]
    [InlineData(3f)]
    [InlineData(70f)]
    public void A_loss_keeps_chips_and_all_gold_but_not_stones_and_pays_experience_for_the_time_held_out(float seconds)
    {
        using var game = Fights.Begun();
        game.Find(GREENCHIP, 3);
        game.Find(SPARID_1, 2);
        // The protection outlasts the longer run of 70 seconds, so the hero does not fall before
        // the loss is called.
        game.Hero.GetPlayerData().SetProtectTime(100f);
        game.Hero.GetFight().SetRadiusScaleAndSynRadius(0f);
        game.Run(seconds);
        // The gold is set after the run, which overwrites whatever was gathered in it. Of 12.4 the
        // player gets 12.
        game.Hero.GetPlayerData().SetGold(12.4);
        double exp = game.Amount(EXP), chips = game.Amount(GREENCHIP), gold = game.Amount(GOLD);
        // A loss is worth at most half the experience of the level, growing over the first minute.
        // Three seconds give about 0.5 × 3 / 60 = 2.5% of it, 70 seconds are capped at 50%.
        double due = 0.5 * Math.Min(game.Fight.GetCurTime() / 60, 1) * game.Tables.PassData[Fights.QuietPass].levelEXP;

        game.Fight.GameLose();
        game.TapAway(Wndid.FightLosePanel);
        game.TapOnceShown("Btn2");

        Assert.Equal((chips + 3, gold + 12, 0.0), (game.Amount(GREENCHIP), game.Amount(GOLD), game.Amount(SPARID_1)));
        Assert.Equal(exp + due, game.Amount(EXP), 0.01);
    }

    [Theory]
    [InlineData(false, 1, 1)]
    [InlineData(true, 3, 2)]
    public void The_list_shows_the_bags_that_pay_which_after_a_win_are_all_of_them(bool win, int vexBags, int goldBags)
    {
        using var game = Fights.Begun();
        double vex = game.Amount(VEX), gold = game.Amount(GOLD);
        // One vex bag falls at the hero's feet and one 15 away, the gold bag also 15 away. A loss
        // pays the near vex bag and the gold bag; a win pays them all and one more of each kind, 3
        // and 2.
        Drop(BuffType.fightBuff_vexDrop, 0, 15);
        Drop(BuffType.fightBuff_goldDrop, 15);
        // The hero needs a moment to pick up the bag at his feet before the fight ends.
        game.Run(0.5f);
        game.Hero.GetPlayerData().SetGold(100);

        (win ? game.Fight.GameWin : (Action)game.Fight.GameLose)();
        string outcome = win ? Wndid.FightWinPanel : Wndid.FightLosePanel;
        game.WaitFor(outcome);
        game.RunUntil(() => game.IsShown("Destxt"));
        Assert.False(game.IsShown("ResIcon3"));
        Assert.Equal([(Tip.ItemName(90082), $"{vexBags}"), (Tip.ItemName(90083), $"{goldBags}")],
            new[] { "ResIcon1", "ResIcon2" }.Select(icon => (game.TextOf(icon + "/ItemName"), game.TextOf(icon + "/Num"))));
        game.TapAway(outcome);
        game.TapOnceShown("Btn2");
        // A vex bag holds 2 vex. A gold bag adds a tenth of the 100 gold, so two of them make 120;
        // the share is a float, hence the tolerance.
        Assert.Equal(vex + 2 * vexBags, game.Amount(VEX));
        Assert.Equal(gold + 100 + 10 * goldBags, game.Amount(GOLD), 0.01);

        // Gives the hero the buff and has it drop one bag at each distance. The number of bags
        // passed to AddBuff is one above what is dropped here, which leaves a bag over for the win
        // to add.
        void Drop(BuffType type, params float[] distances)
        {
            game.Hero.GetBuffMgr().AddBuff(type, 1e8f, distances.Length + 1, distances.Length + 2, 0.1f);
            var bags = (BagDropBuff)game.Hero.GetBuffMgr().GetBuff(type)!;
            foreach (var (dropped, distance) in distances.Index())
            {
                // A drop is left to chance, so it is tried until the count has risen. The index of
                // the distance equals the number of bags that have fallen before it.
                while (bags.DropCount() == dropped)
                    bags.CheckDrop(game.Hero.Node.Position + new Vector3(distance, 0, 0), 1);
            }
        }
    }

    [Theory]
    [InlineData(100002, 1, true)]
    [InlineData(100002, -1, true)]
    [InlineData(100002, 0, false)]
    [InlineData(600001, 1, false)]
    [InlineData(700001, 1, false)]
    [InlineData(700001, -1, false)]
    public void The_kills_of_a_fight_count_for_the_quests_once_it_is_settled(int passId, int outcome, bool counts)
    {
        const int KillQuest = 8011;
        using var game = Fights.Begun(serial: 30, passId);
        double before = game.Data.GetQuestMgr().GetQuestItemDTO(KillQuest)!.cur;
        game.Run(4f);
        game.Spawn(1001, 3, 3).HitDeadth();
        // The kills are read before the scene changes, because they belong to the running fight.
        int killed = game.Fight.GetWaveMgr().GetCurKillMonsterInfo().Values.Sum();

        // With outcome 0 the fight is neither won nor lost but simply left, and its kills must not
        // count.
        if (outcome != 0)
            (outcome > 0 ? game.Fight.GameWin : (Action)game.Fight.GameLose)();
        game.App.gGameCtrl.ChangeToMainScene(false);

        Assert.Equal(before + (counts ? killed : 0), game.Data.GetQuestMgr().GetQuestItemDTO(KillQuest)!.cur);
    }

    [Fact]
    public void Gold_that_falls_after_the_win_reaches_also_who_leaves_before_the_popup()
    {
        using var game = Fights.Begun();
        double before = game.Amount(GOLD);
        game.Hero.GetPlayerData().SetGold(10);
        game.Fight.GameWin();
        // The gold rises from 10 to 25 after the win, and no popup is waited for. The player must
        // get 25: not the 10 of the moment of the win, and not both added up.
        game.Hero.GetPlayerData().SetGold(25);
        game.EnterHub();
        Assert.Equal(before + 25, game.Amount(GOLD));
    }

    [Fact]
    public void A_tap_on_a_win_reveals_the_finds_and_the_next_goes_on_even_when_it_lands_on_them()
    {
        using var game = Fights.Begun();
        foreach (int itemId in (int[])[WOOD, STONE, IRON, WATER, GREENCHIP, SPARID_1])
            game.Find(itemId, 1);
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        // The finds appear one after another, and at 1.85 seconds the sixth is still to come. The
        // first tap therefore has something to reveal.
        game.Run(1.85f);
        Assert.False(game.IsShown("ResIcon6/BG"));

        game.Tap(new Vector2(540, 60));
        game.Step(2);

        Assert.True(game.IsShown("ResIcon6/BG") && game.IsShown("Destxt"));
        Assert.False(game.IsOpen(Wndid.FightResultPanel));

        // The pause keeps the second tap apart from the first, so that it counts as a tap of its
        // own.
        game.Run(0.5f);
        game.Tap(game.World.Get<UiSystem>().ScreenBounds(game.Widget("ResIcon6"))!.Value.Center);
        Assert.True(game.IsOpen(Wndid.FightResultPanel));
    }

    [Fact]
    public void The_newest_find_is_in_view_however_slow_the_frames_are()
    {
        using var game = Fights.Begun();
        foreach (int itemId in (int[])[WOOD, STONE, IRON, WATER, GREENCHIP, BLUECHIP, WEAPON_CHIP, SPARID_1, COREID_3])
            game.Find(itemId, 1);
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);

        int shown = 0;
        while (!game.IsShown("Destxt"))
        {
            // Steps of a tenth of a second let several finds come due within one frame.
            game.World.Step(realSeconds: 0.1f);
            // All finds that have appeared in this frame are checked, not just the last, as each
            // must have been scrolled into view with some part of it on the screen.
            for (; game.IsShown($"ResIcon{shown + 1}/BG"); shown++)
                Assert.False(game.World.Get<UiSystem>().ScreenBounds(game.Widget($"ResIcon{shown + 1}"))!.Value.IsEmpty, $"find {shown + 1}");
        }

        // The loop checks nothing if no find appears, so the number of finds is compared as well.
        Assert.Equal(9, shown);
    }

    [Fact]
    public void A_win_with_all_there_is_to_show_ends_above_its_hint_and_at_the_first_finds()
    {
        using var game = Fights.Begun(serial: 20, passId: 100020);
        game.Grant(NPC_OLDWOMAN, 1);
        foreach (int itemId in (int[])[WOOD, STONE, IRON, WATER, GREENCHIP, BLUECHIP, WEAPON_CHIP, SPARID_1, COREID_3])
            game.Find(itemId, 1);
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        game.Run(0.5f);
        // The rank adds a row to the popup, which together with the nine finds leaves the least
        // room above the hint.
        game.App.gMsgDispatcher.Broadcast(MsgIds.UpdateLeaderboardScore, new LeaderboardDownDTO { myRank = 37 });
        game.RunUntil(() => game.IsShown("Destxt"));
        game.Run(0.2f);

        var ui = game.World.Get<UiSystem>();
        Assert.True(game.IsShown("Rank") && game.IsShown("Efficiency"));
        // An empty intersection means that the body of the popup does not reach into the hint
        // below it.
        Assert.True(ui.ScreenBounds(game.Widget("Destxt"))!.Value.Intersect(ui.ScreenBounds(game.Widget("Stage/Body"))!.Value).IsEmpty);
        // A find that is scrolled out of view has no point to tap, so this shows that the list has
        // gone back to its beginning.
        Assert.NotNull(ui.TapPoint(game.Widget("ResIcon1")));
    }

    [Theory]
    [InlineData(false, 0, VEX)]
    [InlineData(true, 0, VEX)]
    [InlineData(false, 3, ORANGECHIP)]
    public void A_drawn_chest_prize_is_granted_once_even_if_the_popup_goes_before_the_light_stops(bool interrupted, int prize, int itemId)
    {
        using var game = Fights.Begun(serial: 33);
        var ads = game.Data.GetADMgr();
        // With the progress at 2 this win fills the chest, and the result panel offers to open it.
        ads.GetData().m_ClearanceProgress = 2;
        ads.m_AllRewardItemProb.Clear();
        // One of the eight weights is 1 and the rest are 0, so the draw can end only on the wanted
        // prize.
        ads.m_AllRewardItemProb.AddRange(Enumerable.Range(0, 8).Select(index => index == prize ? 1 : 0));
        game.WinWith(gold: 10);
        double before = game.Amount(itemId);

        game.TapOnceShown("BoxPageBtn1");
        // The progress is used up as soon as the prize is drawn, while the light is still running.
        // Closing the panels then is the interrupted case.
        game.RunUntil(() => !ads.IsClearanceProgress());
        if (!interrupted)
        {
            game.WaitFor(Wndid.CommonGetItemUI);
            Assert.Equal("0%", game.TextOf("ClearedBoxTxt"));
        }

        game.App.gUiMgr.ClossAllPanel();

        // The list holds two numbers for each prize, the second being the count. Prize 0 has it at
        // index 1 and prize 3 at index 7.
        Assert.Equal(before + ads.m_AllRewardItem[(2 * prize) + 1], game.Amount(itemId));
    }

    [Fact]
    public void A_full_chest_that_is_declined_is_lost()
    {
        using var game = Fights.Begun();
        game.Data.GetADMgr().GetData().m_ClearanceProgress = 2;
        game.WinWith(gold: 10);

        game.TapOnceShown("BoxPageBtn2");
        // The offer has been turned down but the chest still shows as full. It is lost on leaving
        // with Btn2, not before.
        game.RunUntil(() => game.TextOf("ClearedBoxTxt") == "Open");
        game.TapOnceShown("Btn2");

        Assert.Equal(0, game.Data.GetADMgr().GetData().m_ClearanceProgress);
    }

    [Theory]
    [InlineData(0f, "100%", "8")]
    [InlineData(0.5f, "50%", "4")]
    public void A_won_camp_defence_adds_finishing_drops_and_grants_them_with_the_rest(float harm, string health, string drops)
    {
        using var game = Fights.Begun(serial: 25, CampNpcBehaviorMgr.DefencePassId);
        // Each crystal loses the same share of its own maximum, so the health shown is 1 - harm.
        // It sets the number of drops too: 8 at full health, 4 at half.
        game.Fight.GetCrytalCtrl()!.GetAllCrystal().ForEach(crystal => crystal.AddDamage(crystal.MaxHp * harm));
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWin_camp);
        // The finds are read once the popup is open and must by then include the finishing drops,
        // as the number of icons is compared with them below.
        var finds = game.Hero.GetPlayerData().GetAllDropRes()
            .ToDictionary(find => game.Tables.GetItemDataByName(find.Key)!.id, find => find.Value);
        // The amounts are noted before the result panel pays, so that the last check sees each
        // find arrive exactly once.
        var before = finds.Keys.ToDictionary(id => id, game.Amount);
        game.RunUntil(() => game.IsShown("Destxt"), 60f);
        Assert.Equal(health, game.TextOf("prNum"));
        Assert.Equal(drops, game.TextOf("boxNum"));
        Assert.Equal(finds.Count, game.Panel<FightWin_camp>().Node.GetAllInChildren<ResIcon>().Count);

        game.TapAway(Wndid.FightWin_camp);
        game.TapOnceShown("Btn2");

        Assert.All(finds, find => Assert.Equal(before[find.Key] + find.Value, game.Amount(find.Key)));
    }

    [Theory]
    [InlineData(37, 100060, "NumTxt", "37")]
    [InlineData(0, 100000, "PerTxt", "Ahead of 99% of players")]
    [InlineData(0, 109000, "Rank", null)]
    public void A_first_clear_shows_the_rank_or_a_flattering_percentile_or_nothing(int rank, int lastScore, string widget, string? text)
    {
        using var game = Fights.Begun(serial: 20, passId: 100020);
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        game.Run(0.5f);

        // A rank above 0 is shown as it is. With rank 0 the last score decides: 100000 lies below
        // this pass and gives a percentile, 109000 lies above it and gives nothing.
        game.App.gMsgDispatcher.Broadcast(MsgIds.UpdateLeaderboardScore, new LeaderboardDownDTO { myRank = rank, lastScore = lastScore });
        game.Run(1.5f);

        // A widget that is not shown yields null, which is what the last row expects.
        Assert.Equal(text, game.IsShown(widget) ? game.TextOf(widget) : null);
    }

    [Fact]
    public void A_first_clear_that_earns_a_level_chest_opens_it_in_the_hub()
    {
        using var game = TestGame.Started();
        // A quest is looked for whose prize is not a weapon, and its condition names the pass that
        // has to be won for it.
        var chest = game.Tables.QuestTypeMapData[4]
            .First(quest => !ItemTypeConstVal.isWeapon(game.Tables.ItemData[(int)quest.award[0]].showtype));
        game.SkipTutorial();
        game.ReachPass((int)chest.condition[1]);
        game.EnterFight(game.Data.GetPassMgr().GetCurPassId());
        game.DeclineBuffs();

        game.WinWith(gold: 10);
        game.TapOnceShown("Btn2");

        Assert.True(game.IsOpen(Wndid.OpenBoxUI));
    }

    [Theory]
    [InlineData(VideoMode.Reward, 0, 5000)]
    [InlineData(VideoMode.Skip, 0, 500)]
    [InlineData(VideoMode.NoFill, 2, 5000)]
    public void The_lucky_tenfold_takes_a_coupon_or_one_video(VideoMode video, int coupons, int paid)
    {
        using var game = Fights.Begun(passId: 100007);
        game.SetAmount(TRIPLE_COUPON, coupons);
        game.WinWith(gold: 500);
        // The tenfold offer turns up by chance when the panel opens, so the panel is opened again
        // until it does. The limit keeps the test from running forever.
        for (int draw = 0; draw < 500 && !game.IsShown("TenNode"); draw++)
        {
            game.App.gUiMgr.ClosePanel(Wndid.FightResultPanel);
            game.Open(Wndid.FightResultPanel);
        }

        double before = game.Amount(GOLD);
        game.Platform.Options.Video = video;
        game.TapOnceShown("Btn10");
        game.WaitFor(Wndid.MainPanel);

        // Ten times 500 is 5000. A coupon pays for it even when there is no video, and a skipped
        // video leaves the plain 500 and still leads to the hub.
        Assert.Equal(before + paid, game.Amount(GOLD));
        Assert.Equal(Math.Max(0, coupons - 1), game.Amount(TRIPLE_COUPON));
    }

    [Fact]
    public void One_pass_offers_the_month_card_over_its_result()
    {
        using var game = Fights.Begun(serial: 25, passId: 100021);
        game.WinWith(gold: 10);
        game.Run(2f);

        Assert.True(game.IsOpen(Wndid.MonthCardUI));
        Assert.False(game.CanTap("Btn2"));
    }

    [Theory]
    [InlineData(true, 2, false, false)]
    [InlineData(true, 3, false, true)]
    [InlineData(true, 3, true, false)]
    [InlineData(false, 3, false, false)]
    public void A_buyer_who_has_lapsed_is_offered_the_discounted_gift_while_it_lasts(bool bought, int days, bool soldOut, bool offered)
    {
        using var game = TestGame.AtPass(20);
        // The purchase is dated today by the count of login days, and each restart below moves the
        // calendar on by one day. Two days are too few for the offer, three are enough.
        if (bought)
            game.Data.GetMiscMgr().LastPurchaseVexDay = game.Data.GetMiscMgr().GetSumLoginDayNum();
        for (int day = 0; day < days; day++)
            game.Restart(TimeSpan.FromDays(1));
        var misc = game.Data.GetMiscMgr();
        // Listing all the configured gifts as bought leaves none to discount, so no offer may
        // open.
        if (soldOut)
            misc.ActivityMap[GameConstVal.DailyGift].pList = [.. game.Tables.ActivityConfig[GameConstVal.DailyGift].ParamInt];
        game.EnterFight(Fights.QuietPass);
        game.DeclineBuffs();

        game.WinWith(gold: 10);
        game.Run(2f);

        Assert.Equal((offered, !offered), (game.IsOpen(Wndid.DailyGiftUI), game.CanTap("Btn2")));
        Assert.Equal(offered ? 1 : 0, misc.DiscountDailyGiftTimes);
    }

    [Fact]
    public void A_level_up_is_announced_with_the_new_level()
    {
        using var game = Fights.Begun();
        game.WinWith(gold: 0);
        // The level is read from the popup before the reward is claimed and has to agree with what
        // the hub shows afterwards.
        string announced = game.TextOf("Experience/Level");
        game.Tap("Btn2");
        game.WaitFor(Wndid.MainPanel);

        // Without this the test would also pass if no level had been gained.
        Assert.NotEqual("Lv 1", announced);
        Assert.Equal(game.TextOf("MainUi/level"), announced);
    }

    [Fact]
    public void The_experience_bar_counts_within_the_level_as_the_top_bar_does()
    {
        using var game = Fights.Begun();
        game.Grant(EXP, 20_000);
        game.WinWith(gold: 10);

        // On the first level the span and the total could not be told apart, so the test makes
        // sure that the player is well beyond it.
        Assert.True(LevelProgress.Current.Level > 2);
        Assert.EndsWith($"/{UiTools.FormateMoney(LevelProgress.Current.Span)}", game.TextOf("LevelProgress"));
    }

    [Fact]
    public void A_level_offers_a_heart_once_the_hero_has_chosen_his_boost()
    {
        const int challenge = 600001;
        using var game = Fights.Begun(serial: 27, challenge);
        var offer = game.Fight.GetTaskMgr().GetAllTaskMode().OfType<AdMode>().First();

        // The roll is opened before the offer begins, so the offer has to hold back for as long as
        // the roll stands and then come by itself.
        game.Open(Wndid.FightBuffUI);
        offer.BeginTask();
        game.Run(2.5f);
        Assert.False(game.IsOpen(Wndid.AdModeUi));

        game.App.gUiMgr.ClosePanel(Wndid.FightBuffUI);
        game.Run(2.5f);
        Assert.True(game.IsOpen(Wndid.AdModeUi));
    }

    [Theory]
    [InlineData(VideoMode.Reward, 1, 2)]
    [InlineData(VideoMode.Skip, 1, 1)]
    [InlineData(VideoMode.Reward, 5, 5)]
    public void A_levels_video_offer_heals_whoever_watches_and_shows_none_to_the_unhurt(VideoMode video, int hearts, int healed)
    {
        using var game = Fights.Begun();
        game.Hero.GetPlayerData().SetHp(hearts);
        game.Platform.Options.Video = video;
        game.Open(Wndid.AdModeUi);

        game.TapOnceShown("AdModeUi/AdBtn");
        game.Run(1f);

        // The popup closes only if the video has healed. After a skipped video, or with all five
        // hearts full, the number stays the same and the popup remains open.
        Assert.Equal((healed, healed == hearts), ((int)game.Hero.GetPlayerData().GetHp(), game.IsOpen(Wndid.AdModeUi)));
    }
}
