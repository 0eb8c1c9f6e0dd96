/*
 * Checks that no payment or win is lost or doubled when the game ends at a bad moment. Each entry
 * of s_flows describes one such case with four delegates: Begin prepares a game, Play makes the
 * payment and waits for the prize, IsPaid and Count read the outcome. The theory plays a flow once
 * while a frame hook gathers copies of the save folder, then starts a new game from each copy and
 * compares its count with those from before and after. Two further tests look at how owed prizes
 * reach the player, after a relaunch and after a long absence.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>
/// Takes a copy of the saves whenever a frame has changed them, and starts the game from each: however early it ended, the player holds
/// either the price or the whole prize.
/// </summary>
public sealed class OwedTests
{
    /// <summary>
    /// Has to be a pass in PassBranchConfig, because the rescue flow looks up its index there and
    /// counts as paid once the index points to a higher pass.
    /// </summary>
    private const int GroupRescue = 400004;

    /// <summary>
    /// IsPaid must be false after Begin and true after Play, and Count must have risen. Both are
    /// also asked of games started from a copy, so they may rely only on what such a start
    /// restores. The entries hold delegates, so no game exists until a test calls Begin.
    /// </summary>
    private static readonly Dictionary<string, Flow> s_flows = new()
    {
        ["a won pass"] = new(
            () => Fights.Begun(serial: 2, passId: 100002),
            game =>
            {
                // The count weighs each wood with 10000 beside the experience. A save that gave
                // just one of the two prizes would match neither total.
                game.Find(WOOD, 3);
                game.Fight.GameWin();
                game.TapAway(Wndid.FightWinPanel);
                game.TapOnceShown("Btn2");
            },
            game => game.Data.GetPassMgr().GetPassSerial() > 2,
            game => game.Amount(EXP) + 10000 * game.Amount(WOOD)),
        ["the last monster's coins"] = new(
            () => Fights.Begun(serial: 2, passId: 100002),
            game =>
            {
                game.Fight.GameWin();
                // The coins drop after the win has been declared, so they must still reach the
                // player although the fight is already decided.
                game.Fight.GetPropMgr().AddGold(game.Hero.Node.Position, 3);
                game.TapAway(Wndid.FightWinPanel);
                game.TapOnceShown("Btn2");
            },
            game => game.Data.GetPassMgr().GetPassSerial() > 2,
            game => game.Amount(GOLD)),
        ["a rescue"] = new(
            () =>
            {
                var game = TestGame.AtPass(20);
                game.EnterFight(GroupRescue);
                // Makes the rescue the current branch. Winning it has to move this index on, which
                // is how the flow knows that the win was recorded.
                game.Data.GetPassMgr().GetData().fBPIndex = Array.FindIndex(
                    game.Tables.PassBranchConfig.items, branch => branch.passId == GroupRescue);
                // Spends six seconds clearing the dialogues and buff offers that open the fight.
                // TryTap is used since the offer need not be there in each of those seconds.
                for (int second = 0; second < 6; second++)
                {
                    game.Run(1f);
                    game.ReadDialogues();
                    game.TryTap("FightBuffUI/GiveUp");
                }

                return game;
            },
            game =>
            {
                // Here a new survivor weighs 100 beside the total number, so a save with only one
                // of the two updated matches neither count.
                game.Fight.GameWin();
                game.Run(1f);
                game.PressBack();
                game.TapOnceShown("Btn1");
            },
            game => game.Tables.PassBranchConfig.items[game.Data.GetPassMgr().GetFBIndex()].passId > GroupRescue,
            game => game.Data.GetNpcMgr().GetTotalNum(true) + 100 * game.Data.GetNpcMgr().GetNewNpcAddCount()),
        ["a camp defence"] = new(
            () => Fights.Begun(serial: 25, CampNpcBehaviorMgr.DefencePassId),
            game =>
            {
                // The prize list campFinishRand is flat and read in pairs whose first number is an
                // item id. The count adds up what the player holds of all those items.
                game.Fight.GameWin();
                game.TapAway(Wndid.FightWin_camp);
                game.TapOnceShown("Btn2");
            },
            game => game.Data.GetCampNpcBehaviorMgr().CoinBoxWaits,
            game => game.Tables.PassSpecialCfg[25].campFinishRand.Chunk(2).Sum(pair => game.Amount(pair[0]))),
        ["fireworks"] = new(
            () =>
            {
                var game = CampSetup.WithBonfire();
                game.EnterQuietHub();
                // Holds exactly the price, so any amount below it means that the fireworks were
                // paid for.
                game.SetAmount(VEX, PriceOfFireworks(game));
                game.Open(Wndid.WeaponRaiseUI);
                return game;
            },
            game =>
            {
                game.TapThrough("ExchangeMatItemUI1", "ConfirmBtn", "ExchangeSuccessUI/CloseBtn");
                game.Run(1f);
            },
            game => game.Amount(VEX) < PriceOfFireworks(game),
            game => game.Data.GetNpcMgr().GetData().npcRedHeartList.Sum(record => record.forceAddHeartNumCount)),
        ["a daily challenge"] = new(
            () => TestGame.InFight(600001),
            game =>
            {
                // Stops as soon as the win panel is up, without tapping it away: the gems must be
                // in hand by then.
                game.Fight.GameWin();
                game.WaitFor(Wndid.FightWin_Challenge);
            },
            game => game.Data.GetPassMgr().GetTodayChallengeResult() == 1,
            Gems),
        ["a lost pass"] = new(
            () => Fights.Begun(),
            game =>
            {
                // Chips found in a fight belong to the player even if he loses it, so this flow
                // has a prize without a win.
                game.Find(GREENCHIP, 3);
                game.Fight.GameLose();
                game.TapAway(Wndid.FightLosePanel);
                game.TapOnceShown("Btn2");
            },
            // The hub takes note of the loss as soon as it is reached.
            game => game.Data.GetPassMgr().GetCufFightResult() == 0 || game.Amount(EXP) > 0,
            game => game.Amount(GREENCHIP)),
        ["a talent draw"] = new(
            () =>
            {
                var game = Upgrading.At(Wndid.SkillUI, serial: 20);
                game.Grant(EXP, 5000);
                game.Grant(GOLD, 1000);
                // The panel was opened before experience and gold were granted, so it is opened
                // anew to work with the new amounts.
                game.Reopen(Wndid.SkillUI);
                return game;
            },
            game =>
            {
                game.Tap("UpBtn");
                // Lets the draw play to its end, so that frames during the whole animation are
                // among the copies.
                game.Run(8f);
            },
            game => game.Amount(GOLD) < 1000,
            game => game.Tables.SkillData.items.Sum(skill => game.Data.GetSkillMgr().GetSkillLevel(skill.id))),
        ["the evil wheel"] = new(
            () =>
            {
                var game = TestGame.AtHub(serial: 27);
                game.ReachEvilStage(EvilOriginMgr.ChallengeStage);
                game.Data.GetEvilOriginMgr().GetData().m_SuperRewardId = 1;
                game.Data.GetEvilOriginMgr().CheckAndOpenTurnTableUI();
                // Paid means fewer than these 40. The count leaves out the currency, since it is
                // the price, and energy, which also refills with time. Gems are added by type.
                game.SetAmount(VEX, 40);
                return game;
            },
            game =>
            {
                game.TapOnceShown("SuperBuyBtn");
                game.Run(5.5f);
            },
            game => game.Amount(VEX) < 40,
            game => game.Tables.EvilOriginTurntable.items.SelectMany(row => row.content.Chunk(2)).Select(pair => pair[0]).Distinct()
                .Except([VEX, ENERGY]).Sum(game.Amount) + Gems(game)),
        ["the clearance box"] = new(
            () =>
            {
                var game = Fights.Begun();
                var ads = game.Data.GetADMgr();
                ads.GetData().m_ClearanceProgress = 2;
                // Replaces the odds so that all the weight is on the first reward, the one item
                // that the flow counts.
                ads.m_AllRewardItemProb.Clear();
                ads.m_AllRewardItemProb.AddRange([1, 0, 0, 0, 0, 0, 0, 0]);
                game.WinWith(gold: 10);
                game.RunUntil(() => game.CanTap("BoxPageBtn1"));
                return game;
            },
            game =>
            {
                game.Tap("BoxPageBtn1");
                game.WaitFor(Wndid.CommonGetItemUI);
            },
            game => !game.Data.GetADMgr().IsClearanceProgress(),
            game => game.Amount(game.Data.GetADMgr().m_AllRewardItem[0])),
        ["the guard's gold"] = new(
            () =>
            {
                var game = CampSetup.WithBonfire();
                // Starts from no gold. The count is rounded down, so fractions of a coin play no
                // part in the comparison.
                game.SetAmount(GOLD, 0);
                return game;
            },
            game =>
            {
                game.Open(Wndid.CampCoinConfirmUI);
                game.Tap("Btn1");
                game.Run(1f);
            },
            game => game.Data.GetNpcMgr().GetGuardRewardCount() < 10,
            game => Math.Floor(game.Amount(GOLD))),
        ["the slide"] = new(
            () =>
            {
                var game = CampSetup.WithBonfire();
                game.EnterQuietHub();
                game.EnterCamp();
                game.ReadDialogues();
                // Paid means fewer than 50 wood, so the claim has to take more than ten of these
                // 60. The prize is a building, counted as 0 or 1.
                game.SetAmount(WOOD, 60);
                // Puts in an achievement that is already waiting to be claimed, which spares the
                // flow from earning it.
                game.Data.GetNpcMgr().AchievementMap["11"] = new NpcQuestItemDTO("", 1101) { cur = 90, state = NpcState.UnReceived };
                return game;
            },
            game =>
            {
                game.Open(Wndid.CampTaskDetails);
                game.Tap("Claim");
                game.WaitFor(Wndid.DialogueUI);
                game.ReadDialogues();
            },
            game => game.Amount(WOOD) < 50,
            game => game.Data.GetNpcMgr().IsShowBuilding(SpecialAchievement.ACHIEVEMENT_SLIDER) ? 1 : 0),
        ["an air drop"] = new(
            () =>
            {
                var game = TestGame.AtHub();
                // The box is set before the hub is entered, and taking it must reset the type to
                // NoFallBox.
                game.Data.GetMiscMgr().FallBoxType = 0;
                game.EnterQuietHub();
                return game;
            },
            game =>
            {
                game.TapOnceShown("OlcoinBtn");
                game.Run(1f);
                game.Tap("GetRewardUI/Btn1");
                game.Run(3f);
            },
            game => game.Data.GetMiscMgr().FallBoxType == MiscMgr.NoFallBox,
            game => game.Amount(GOLD)),
    };

    /// <summary>
    /// Passes only the names to the theory, which looks the flow up again.
    /// </summary>
    public static TheoryData<string> Flows => [.. s_flows.Keys];

    [Theory]
    [MemberData(nameof(Flows))]
    public void A_game_that_ends_at_any_frame_leaves_the_price_or_the_prize(string name)
    {
        var flow = s_flows[name];
        List<(string Folder, DateTime Time)> ends = [];
        double before, won;
        // The played game is closed at the end of this block, before any copy is started.
        using (var game = flow.Begin())
        {
            // A flow that counted as paid from the start, or never did, would let the comparison
            // below pass for nothing.
            Assert.False(flow.IsPaid(game));
            before = flow.Count(game);
            string last = "";
            // Runs after every frame but copies only when the text of the saves differs from the
            // last copy. The time goes with the folder, so that the later start happens at the
            // moment of the save and no time has passed for refills or offline rewards.
            game.AfterFrame += () =>
            {
                string[] files = Directory.GetFiles(game.DataFolder, "*", SearchOption.AllDirectories);
                string state = string.Concat(files.Order().Select(File.ReadAllText));
                if (state == last)
                    return;

                last = state;
                ends.Add((Copy(game.DataFolder), Clock.Now));
            };
            flow.Play(game);
            Assert.True(flow.IsPaid(game));
            won = flow.Count(game);
            // Without a visible gain, a lost prize could not be told from a delivered one.
            Assert.True(won > before);
        }

        foreach (var (folder, time) in ends)
        {
            using var game = TestGame.Started(new DriveOptions { DataFolder = folder, Start = time });
            // Each copy must be consistent in itself: price gone and the whole prize there, or
            // price kept and nothing gained. Count is read right after the start, so whatever is
            // still owed must have been paid by then.
            Assert.Equal(flow.IsPaid(game) ? won : before, flow.Count(game));
        }

        // Reached only if every copy passed. A failed assertion skips it and leaves the folders
        // for a look at the saves.
        ends.ForEach(end => Directory.Delete(end.Folder, recursive: true));
    }

    /// <summary>
    /// The first relaunch cuts off a won fight before its prize was shown, and the hub has to make
    /// up for it. The second proves that the window does not come again.
    /// </summary>
    [Fact]
    public void What_was_owed_is_shown_in_the_hub_once()
    {
        using var game = Fights.Begun();
        game.Find(GREENCHIP, 3);
        game.Fight.GameWin();
        // Owes a random gem on top of the fight's chips. The check asks for an item of some gem
        // type, not for this id.
        Owed.Add(new ItemDTO(game.Tables.ItemTypeMapData[ItemTypeConstVal.RANDOM_GEM][0].id, 1, 0));

        game.Relaunch();
        game.WaitFor(Wndid.MainPanel);
        game.WaitFor(Wndid.CommonGetItemUI);
        var shown = game.Panel<CommonGetItemUI>().Items;
        Assert.Contains(shown, item => item is { itemId: GREENCHIP, num: 3 });
        Assert.Contains(shown, item => ItemTypeConstVal.GemType.Contains(game.Tables.ItemData[item.itemId].showtype));

        game.Relaunch();
        game.WaitFor(Wndid.MainPanel);
        // Gives the window a second to open before its absence is asserted.
        game.Run(1f);
        Assert.False(game.IsOpen(Wndid.CommonGetItemUI));
    }

    /// <summary>
    /// The win is still unpaid on screen when the player leaves for two hours. The offline panel
    /// then takes part in the payment, and the chips must come to three, not six.
    /// </summary>
    [Fact]
    public void A_win_before_a_long_absence_is_paid_once()
    {
        using var game = Fights.Begun();
        game.Find(GREENCHIP, 3);
        game.Fight.GameWin();
        game.Run(1f);

        game.Leave(TimeSpan.FromHours(2));
        game.WaitFor(Wndid.OfflinePanel);
        game.Tap("OfflineUI/AdBtn");
        game.WaitFor(Wndid.CommonGetItemUI);
        // Leaves time for a second payment to arrive, should there be one.
        game.Run(5f);

        Assert.Equal(3, game.Amount(GREENCHIP));
    }

    /// <summary>
    /// The price is a list whose second number is the amount, here of the shop's row with index 1.
    /// </summary>
    private static double PriceOfFireworks(TestGame game) => game.Tables.CampShopConfig[1].price[1];

    /// <summary>
    /// Adds up the gems of every type, because which gem a prize turns into is left open.
    /// </summary>
    private static double Gems(TestGame game) => ItemTypeConstVal.GemType.Sum(game.Data.GetGemMgr().GetGemCountByType);

    private static string Copy(string folder)
    {
        string copy = ScratchFolder.Make();
        // Folders come first, since File.Copy does not create missing ones.
        foreach (string directory in Directory.GetDirectories(folder, "*", SearchOption.AllDirectories))
            Directory.CreateDirectory(Path.Combine(copy, Path.GetRelativePath(folder, directory)));
        foreach (string file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            File.Copy(file, Path.Combine(copy, Path.GetRelativePath(folder, file)));
        return copy;
    }

    /// <param name="Begin">Leads up to the payment.</param>
    /// <param name="Play">Pays or wins, and goes on until the prize is there.</param>
    /// <param name="IsPaid">Whether the price is gone or the win recorded.</param>
    /// <param name="Count">How much the player holds of the prize.</param>
    private sealed record Flow(Func<TestGame> Begin, Action<TestGame> Play, Func<TestGame, bool> IsPaid, Func<TestGame, double> Count);
}
