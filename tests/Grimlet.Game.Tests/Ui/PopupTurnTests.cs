/*
 * Makes the popups of the hub, the camp and the end of a fight fall due together and answers them
 * one after another. In the hub and the camp, Meet first calms the game, then triggers two callers
 * and enters the place. AnswerAll waits for each popup, checks that it stands alone and uncovered,
 * and closes it. Callers are keyed by the panel they should open, and one game serves all pairs of
 * a test, so the calm step has to undo what earlier pairs left. The other tests cover the queue
 * itself: tips, shows, busy fingers and closed panels.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>Lets everything that opens by itself fall due in pairs: one asks at a time, whole and on top, and each gets its turn.</summary>
public sealed class PopupTurnTests
{
    private const string Rifle = GameConstVal.WAK47;

    [Fact]
    public void In_the_hub()
    {
        using var game = TestGame.AtPass(Shopping.EveryEntryIntroduced, Shopping.LimitedWeaponIntroduced);
        game.SettleCamp(survivors: 10);
        var (misc, lottery, weapons) = (game.Data.GetMiscMgr(), game.Data.GetLotteryMgr(), game.Data.GetWeaponMgr());
        var (gifts, camp, passes) = (game.Data.GetWpnGiftBagMgr(), game.Data.GetCampNpcBehaviorMgr(), game.Data.GetPassMgr().GetData());
        weapons.SetWeaponStep(Rifle, 2);
        weapons.SetWeaponLevel(Rifle, weapons.GetCurQualityMaxLv(2));

        // Clears the rifle's bag and the counters that hold it back. Calm sets TodayOpen to 1
        // again, which keeps the bag out of the other pairs.
        void OfferUpgradeBag()
        {
            gifts.GetWeaponGiftBagItemDTO(Rifle).Clear();
            (gifts.FightResult, gifts.TodayOpen, gifts.LastFail) = (0, 0, 0);
        }

        // Puts the hub into a state in which nothing should ask. WeaponSecTryUse, for example,
        // leaves CurFightResult at 0 and gets 1 back here. A new caller needs its own reset in
        // this method, or it will turn up in pairs that do not expect it.
        void Calm()
        {
            game.ReachLastPass();
            game.Data.GetBaseAttrMgr().Name = "Juniper";
            game.Data.GetWinterSaleMgr().FirstLanding = misc.LoopLimitNewbie = misc.ShowLimitWeaponToday = gifts.TodayOpen = 1;
            misc.SetLastOffline(DateTimeUtil.NowMills);
            lottery.GetData().m_LotteryCount = 0;
            camp.CalcCampFightTime();
            passes.CurFightResult = 1;
        }

        // Each action only changes data so that its panel falls due; the panel itself comes up
        // after entering the hub.
        var callers = new Dictionary<string, Action>
        {
            [Wndid.DialogueUI] = () => misc.AddDialogue(game.Tables.DialogueConfig.items[0].id),
            [Wndid.CommonGetItemUI] = () => Owed.SettleLate(Owed.Add(new ItemDTO(GOLD, 10, 0))),
            [Wndid.SevenDayPanel] = () => game.Data.GetQuestMgr().GetQuestItemDTO(3002)!.state = QuestStateConstVal.CAN_RECEIVE,
            [Wndid.WeaponSecTryUse] = () => (passes.CurFightResult, weapons.GetData().FreeSecondWpnTime) = (0, -1e12),
            [Wndid.ConfirmCampFightUI] = () => (camp.GetData().CampFightTime, camp.GetData().CampFightTimes) = (-1, 0),
            [Wndid.LotteryUI] = lottery.UpdateWeaponTrialData,
            [Wndid.ExtraBox_UI] = () => lottery.GetData().m_LotteryCount = lottery.m_MaxLotteryCount,
        };
        // Kept out of the dictionary because it goes back to pass 6, while Calm brings the others
        // to the last pass. It meets the first seven callers only, before the later ones are
        // added.
        var rotatingOffer = KeyValuePair.Create(Wndid.LoopLimitActivityUI, () =>
        {
            game.ReachPass(6);
            misc.LoopLimitNewbie = 0;
        });
        foreach (var caller in callers)
            Meet(game, caller, rotatingOffer, Calm, game.EnterHub);

        // These come later in a player's life.
        callers[Wndid.OfflinePanel] = () => misc.SetLastOffline(DaysAgo(1));
        callers[Wndid.Naming] = () => game.Data.GetBaseAttrMgr().Name = "";
        callers[Wndid.WeaponGiftBagUI] = OfferUpgradeBag;
        callers[Wndid.LimitWeapon2] = () => misc.ShowLimitWeaponToday = 0;
        callers[Wndid.HD_WinterSale] = () => game.Data.GetWinterSaleMgr().FirstLanding = 0;
        callers[Wndid.ThanksUI] = () => (passes.passMaxPass, passes.hasOpenTankUi) = (true, false);
        // Thirteen callers by now, which makes 13 * 12 / 2 = 78 pairs.
        MeetInPairs(game, callers, Calm, game.EnterHub);
    }

    [Theory]
    [InlineData(Wndid.CampCoinConfirmUI)]
    [InlineData(Wndid.CampCoinBox)]
    public void In_the_camp(string gold)
    {
        using var game = TestGame.AtPass(25);
        game.SettleCamp(survivors: 30);
        var people = game.Data.GetNpcMgr();
        MeetInPairs(
            game,
            new()
            {
                [Wndid.DialogueUI] = () =>
                {
                    game.Shelter(10);
                    people.OpenCampTime = DaysAgo(10);
                },
                [Wndid.CampToUpgrade] = () => people.CampShowLevel = 0,
                [gold] = () =>
                {
                    people.GetData().GuardGetRewardTime = DaysAgo(1);
                    // The same uncollected reward can ask through either of two windows, and this
                    // flag decides which. The test therefore runs once for each.
                    game.Data.GetCampNpcBehaviorMgr().CoinBoxWaits = gold == Wndid.CampCoinBox;
                },
            },
            calm: () => people.CampShowLevel = people.CalCampLevel(),
            enter: () =>
            {
                // Going through the hub first makes the camp be entered anew for each pair.
                game.EnterQuietHub();
                game.EnterCamp();
            });
    }

    [Theory]
    [InlineData(Wndid.MonthCardUI, 21)]
    [InlineData(Wndid.DailyGiftUI, 23)]
    public void After_a_fight(string popup, int serial)
    {
        using var game = TestGame.AtPass(serial);
        var misc = game.Data.GetMiscMgr();
        (misc.GetData().sumLoginDay, misc.LastPurchaseVexDay, misc.LastPurchaseVexDiscount) = (3, 0, 0);
        // Zero leaves the daily gift to be offered; the other case counts it as used, so that the
        // month card is the one to come.
        misc.DiscountDailyGiftTimes = popup == Wndid.DailyGiftUI ? 0 : 1;
        game.EnterFight(PassSerials.BaseId + serial);
        game.DeclineBuffs();
        game.WinWith(gold: 10);
        AnswerAll(game, [popup]);
        // The popup lay over the result of the fight, and answering it must not have closed that
        // too.
        Assert.True(game.IsOpen(Wndid.FightResultPanel));
    }

    [Fact]
    public void A_tip_is_read_before_the_next_window_opens_and_goes_with_one_that_the_player_opens()
    {
        using var game = TestGame.AtHub(30);
        // Both are queued at once. The window may not be open yet in the moment the tip vanishes,
        // and must follow by itself afterwards.
        game.App.gUiMgr.InTurn(() => FloatingTip.Show(CommonTips.TipMail));
        game.App.gUiMgr.InTurn(() => game.App.gUiMgr.OpenPanel(Wndid.ThanksUI));
        game.RunUntil(() => game.IsShown("TipsText"));
        game.RunUntil(() => !game.IsShown("TipsText"));
        Assert.False(game.IsOpen(Wndid.ThanksUI));
        AnswerAll(game, [Wndid.ThanksUI]);

        FloatingTip.Show(CommonTips.TipMail);
        // Long enough for the tip to be up, short enough for it to be still there when the player
        // opens the settings.
        game.Run(0.3f);
        game.Tap("Config");
        game.Step();
        Assert.True(game.IsOpen(Wndid.GameConfigPanel));
        Assert.False(game.IsShown("TipsText"));
    }

    [Fact]
    public void Nobody_is_asked_to_rate_the_game_where_there_is_no_store_page()
    {
        using var game = TestGame.AtPass(18);
        game.EnterFight(PassSerials.BaseId + 18);
        game.DeclineBuffs();
        game.WinWith(gold: 10);
        game.Run(2f);
        game.Tap("Btn2");
        // Success is that nothing happens: TryRunUntil returns false when four seconds pass
        // without the window.
        Assert.False(game.TryRunUntil(() => game.IsOpen(Wndid.EvaluateUI), 4f));
    }

    [Theory]
    [InlineData("TabWeapon", null)]
    [InlineData("TabSkill", "UpBtn")]
    public void A_money_bag_waits_for_the_show_on_its_page_but_the_tabs_do_not(string tab, string? button)
    {
        using var game = TestGame.AtHub(30);
        (game.Data.GetWeaponMgr().StartWeapon, game.Data.GetWeaponMgr().EndWeapon) = (Rifle, GameConstVal.WMG);
        game.Train(20);
        game.Grant(GOLD, 1e6);
        game.Tap(tab);
        // On the weapon page opening the tab is enough to start the show; the talents need their
        // draw button as well.
        if (button is not null)
            game.Tap(button);
        // The bag falls due in the middle of the show. Half a second later the mask must still be
        // up and the bag absent, while the tab for leaving the page stays within reach.
        game.Data.GetADMgr().ActivateDeposit(DepositActivateType.None);
        game.Run(0.5f);

        Assert.True(game.App.gGameCtrl.GetHasGlobalTouchMask());
        Assert.False(game.IsOpen(Wndid.MoneyBagUI));
        Assert.True(game.CanTap("TabCombat"));
        game.RunUntil(() => !game.App.gGameCtrl.GetHasGlobalTouchMask());
        AnswerAll(game, [Wndid.MoneyBagUI]);
    }

    [Fact]
    public void A_money_bag_does_not_come_up_under_a_finger_that_taps_on()
    {
        using var game = TestGame.AtHub(30);
        game.Grant(GOLD, 1e6);
        game.TapThrough("TabWeapon");
        game.Data.GetADMgr().ActivateDeposit(DepositActivateType.None);
        // Six taps with 0.3 s between them keep the bag waiting for about two seconds. Once the
        // finger rests it has one second to appear.
        for (int tap = 0; tap < 6; tap++)
        {
            game.Tap($"{Rifle}/UpBtn");
            game.Run(0.3f);
            Assert.False(game.IsOpen(Wndid.MoneyBagUI));
        }

        game.WaitFor(Wndid.MoneyBagUI, 1f);
    }

    [Fact]
    public void What_a_screen_would_still_ask_goes_with_it()
    {
        using var game = TestGame.AtHub();
        game.Open(Wndid.EnergyShowPanel);
        bool isAsked = false;
        // The request is tied to the energy panel through the argument over. Closing that panel
        // before its turn has come must drop the request, so the flag stays false.
        game.App.gUiMgr.InTurn(() => isAsked = true, over: game.App.gUiMgr.TopPopup);
        game.App.gUiMgr.ClosePanel(Wndid.EnergyShowPanel);
        game.Run(1f);
        Assert.False(isAsked);
    }

    /// <summary>
    /// Takes each pair once and no caller with itself: the first meets all that follow it, the
    /// second only those after it, and so on.
    /// </summary>
    private static void MeetInPairs(TestGame game, Dictionary<string, Action> callers, Action calm, Action enter)
    {
        foreach (var (index, first) in callers.Index())
        {
            foreach (var second in callers.Skip(index + 1))
                Meet(game, first, second, calm, enter);
        }
    }

    private static void Meet(
        TestGame game, KeyValuePair<string, Action> first, KeyValuePair<string, Action> second, Action calm, Action enter)
    {
        // Calm has to come first, since it would undo what the two callers set, and entering comes
        // last, when both are due.
        calm();
        first.Value();
        second.Value();
        enter();
        AnswerAll(game, [first.Key, second.Key]);
    }

    /// <summary>
    /// Runs until each panel in the set has been on top once, and empties the set on the way.
    /// Popups that are not in it are answered without being inspected, and the result of a fight is
    /// never taken for one.
    /// </summary>
    private static void AnswerAll(TestGame game, HashSet<string> due)
    {
        var panels = game.App.gUiMgr;
        // A copy, because the set shrinks: a panel that has had its turn still counts if it is
        // open beside another.
        var callers = due.ToList();
        var answers = new PopupAnswers(game);
        while (due.Count > 0)
        {
            game.RunUntil(() => panels.TopPopup is not (null or FightResult), 4f, string.Join(" and ", due));
            Assert.True(panels.OpenPanels.Count(panel => callers.Contains(panel.GetName())) < 2, game.Failure("two ask at once").Message);
            // True only the first time a due popup is on top. It then gets 0.4 s and the end of
            // any touch mask to settle, as an audit during its entrance would judge a moving
            // picture.
            if (due.Remove(panels.TopPopup!.GetName()))
            {
                game.Run(0.4f);
                game.RunUntil(() => !game.App.gGameCtrl.GetHasGlobalTouchMask());
                var popup = panels.TopPopup!;
                Assert.Empty(UiAudit.Inspect(popup.Node));
                Assert.True(game.World.Get<UiSystem>().HitTest(Screen.Size / 2)?.IsWithin(popup.Node), $"{popup.GetName()} is covered");
                // Escape must go to this popup or to none at this level, not to something beneath
                // it.
                Assert.Same(popup, panels.GetTopRespondEscapeUi(UIInfo.PopupLevel) ?? popup);
            }

            answers.Answer();
            game.Step();
        }
    }

    /// <summary>
    /// In milliseconds, to match NowMills: one day ago is 86,400,000 less than now.
    /// </summary>
    private static double DaysAgo(int days) => DateTimeUtil.NowMills - TimeSpan.FromDays(days).TotalMilliseconds;
}
