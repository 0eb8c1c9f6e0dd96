/*
 * Stages the fight's HUD, its popups and the screens that follow a win or a loss. Over starts the
 * fight that belongs to the given pass and clears the buff choice away before the entry's own step
 * runs. Win ends the fight through the game's own GameWin, whereas End pauses it and calls a popup
 * method of FightResultManager directly. Settle builds on End to reach the result panels, and
 * SettleLuckily builds on Settle. Finds, progress and coupons are set before the popup that shows
 * them.
 */
namespace Grimlet.Tools;

/// <summary>The fight's HUD and popups, each over a real fight.</summary>
public sealed class FightShots : IPanelShots
{
    private const int MainPass = 100025;
    private const int ChainedPass = 100012;
    private const int DailyPass = 600001;
    private const int LongDailyPass = 600601;
    private const int Gold = 1860;
    /// <summary>
    /// Limits how often SettleLuckily reopens the result panel, so that bad luck cannot keep it
    /// looping forever.
    /// </summary>
    private const int LuckyTries = 200;

    /// <summary>A full bag.</summary>
    private static readonly int[] s_manyFinds =
    [
        SpecialItemIdConstVal.STONE, SpecialItemIdConstVal.IRON, SpecialItemIdConstVal.WATER, SpecialItemIdConstVal.GREENCHIP,
        SpecialItemIdConstVal.BLUECHIP, SpecialItemIdConstVal.SPARID_1,
    ];

    /// <summary>
    /// Looked up on each use and not kept. The uses sit inside recipes, so the lookup happens while
    /// a game is running and not when Shots builds its list.
    /// </summary>
    private static FightResultManager Results => FightResultManager.instance;

    public IEnumerable<PanelShot> Shots() =>
    [
        Over(MainPass, Wndid.FightPanel, game => game.Run(5f)),
        Over(MainPass, Wndid.FightPanel + "-busy", FillHud),
        Over(ChainedPass, Wndid.FightPanel + "-chain", game =>
        {
            game.Panel<FightUI>().TaskIconNode.Light(1);
            game.Run(4f);
        }),
        Over(LongDailyPass, Wndid.FightPanel + "-daily", game =>
        {
            // Inactive steps are searched too, as a step need not be active yet to have its light
            // on the HUD. Three are lit at most.
            foreach (var step in game.World.FindAll<ChallengeStepFinishMode>(includeInactive: true).Take(3))
                game.Panel<FightUI>().ChallengeStage.Light(step.GetIndex());
            game.Run(4f);
        }),
        Over(MainPass, Wndid.FightPanel + "-chip", game =>
        {
            game.Place("Prefabs/Prop/WeaponChipProp", 0f, 4f);
            game.Run(0.6f);
        }),
        Over(MainPass, Wndid.FightPlotUI, game =>
        {
            game.Panel<FightPlotUI>().ShowFightPlotTips(128056);
            game.Run(0.5f);
        }),
        Over(MainPass, Wndid.FightBuffUI, game => OpenAndWait(game, Wndid.FightBuffUI, 2f)),
        Over(MainPass, Wndid.FightBuffUI + "-hint", game => OpenAndWait(game, Wndid.FightBuffUI, 8f)),
        Over(MainPass, Wndid.FightPausePanel, game => game.Open(Wndid.FightPausePanel)),
        Over(MainPass, Wndid.FastFightUI, game => game.Open(Wndid.FastFightUI)),
        Over(MainPass, Wndid.AdModeUi, game => game.Open(Wndid.AdModeUi)),
        Over(MainPass, Wndid.FightRespawnPanel, game => OpenAndWait(game, Wndid.FightRespawnPanel, 3f)),
        Over(MainPass, Wndid.FightWinPanel, game => Win(game, 3f)),
        Over(MainPass, Wndid.FightWinPanel + "-ranked", game =>
        {
            game.Grant(SpecialItemIdConstVal.NPC_OLDWOMAN, 1);
            // These must be in the bag before Win, which adds its own three kinds and ends the
            // fight at once.
            AddFinds(game, s_manyFinds);
            Win(game, 0.5f);
            // Sent only after Win has waited for the panel, so that the panel is there to receive
            // the rank. The long run after it lets the display finish.
            game.App.gMsgDispatcher.Broadcast(MsgIds.UpdateLeaderboardScore, new LeaderboardDownDTO { myRank = 37 });
            game.Run(7f);
        }),
        Over(MainPass, Wndid.FightLosePanel, game => End(game, Results.ShowLosePopup)),
        Over(MainPass, Wndid.FightLosePanel + "-finds", game => End(game, Results.ShowLosePopup, withFinds: true)),
        Over(CampNpcBehaviorMgr.DefencePassId, Wndid.FightWin_camp, game => End(game, Results.ShowCampWinPopup)),
        Over(CampNpcBehaviorMgr.DefencePassId, Wndid.FightLose_camp, game => End(game, Results.ShowCampLosePopup)),
        Over(MainPass, Wndid.FightLose_Challenge, game => End(game, Results.ShowChallengeLosePopup)),
        Over(MainPass, Wndid.EvilFightWin, game => End(game, gold => Results.ShowEvilFightWinPopup(gold, 0), withFinds: true)),
        Over(MainPass, Wndid.EvilFightWin + "-dominate", game =>
        {
            // Records the win before the popup opens. The popup is then called with 1 where the
            // plain evil win passes 0.
            game.Data.GetEvilOriginMgr().EODominateGameSucess(18);
            End(game, gold => Results.ShowEvilFightWinPopup(gold, 1));
        }),
        Over(DailyPass, Wndid.FightWin_Challenge, game => End(game, Results.ShowChallengeWinPopup)),
        Over(DailyPass, Wndid.ChallengeStepFinishModeUI, game =>
        {
            game.Hero.GetPlayerData().SetGold(Gold);
            game.Open(Wndid.ChallengeStepFinishModeUI);
            game.Panel<ChallengeStepFinishModeUI>().InitReward(2, 700003);
            game.Run(0.5f);
        }),
        Over(MainPass, Wndid.FightResultPanel, game => Settle(game, Wndid.FightResultPanel, wins: 2)),
        Over(MainPass, Wndid.FightResultPanel + "-chest", game => Settle(game, Wndid.FightResultPanel, wins: 3)),
        Over(MainPass, Wndid.FightResultPanel + "-lucky", game => SettleLuckily(game, coupons: 0)),
        Over(MainPass, Wndid.FightResultPanel + "-lucky-coupon", game => SettleLuckily(game, coupons: 1)),
        Over(MainPass, Wndid.FightResult_camp, game => Settle(game, Wndid.FightResult_camp, wins: 0)),
    ];

    /// <summary>
    /// Wraps a recipe in a running fight. Unlike Stocked in the camp shots, it does not open the
    /// named panel, so the step passed in must do that unless the fight already shows it.
    /// </summary>
    private static PanelShot Over(int passId, string name, Action<GameDriver> open) => new(name, game =>
    {
        game.EnterFight(passId);
        game.Hero.GetPlayerData().ResetProtectTime(-1000f);
        game.Run(0.8f);
        // The buff choice would cover the HUD and the other popups. The two entries that show it
        // open it again themselves.
        game.App.gUiMgr.ClosePanel(Wndid.FightBuffUI);
        open(game);
    });

    private static void OpenAndWait(GameDriver game, string panel, float seconds)
    {
        game.Open(panel);
        game.Run(seconds);
    }

    private static void AddFinds(GameDriver game, params int[] more)
    {
        // Adds two of each item by name, looked up by id, so an id must exist in ItemData. With no
        // extra ids, three kinds are added.
        foreach (int itemId in (int[])[SpecialItemIdConstVal.WEAPON_CHIP, SpecialItemIdConstVal.WOOD, SpecialItemIdConstVal.COREID_3, .. more])
            game.Hero.GetPlayerData().AddDropRes(game.Tables.ItemData[itemId].name, 2);
    }

    private static void Win(GameDriver game, float seconds)
    {
        AddFinds(game);
        // The finds are already with the hero here, because the win screen is built from what was
        // collected. The panel appears in the game's own time, so the next line waits for it.
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        game.Run(seconds);
    }

    /// <summary>
    /// The show step gets the gold as its argument, so a popup method that takes only a double can
    /// be passed as it is. Others are wrapped in a lambda that fills in the rest.
    /// </summary>
    private static void End(GameDriver game, Action<double> show, bool withFinds = false)
    {
        if (withFinds)
            AddFinds(game);
        // Takes the HUD away and stops the fight first, so neither shows nor changes behind the
        // popup during the 4.5 seconds it gets to play out.
        game.App.gUiMgr.ClosePanel(Wndid.FightPanel);
        game.Fight.Pause();
        show(Gold);
        game.Run(4.5f);
    }

    private static void Settle(GameDriver game, string panel, int wins)
    {
        // Both values are written before End shows the win popup. The wins choose the state of the
        // result panel: 2 gives the plain shot, 3 the one with the chest, and 1 is used for the
        // lucky ones.
        game.Data.GetADMgr().GetData().m_ClearanceProgress = wins;
        Results.GoldDropBuffAddition = 0.4;
        End(game, Results.ShowWinPopup);
        // The win popup has to go before the result panel opens, or both would be on screen
        // together.
        game.App.gUiMgr.ClosePanel(Wndid.FightWinPanel);
        OpenAndWait(game, panel, 2f);
    }

    private static void SettleLuckily(GameDriver game, int coupons)
    {
        game.SetAmount(SpecialItemIdConstVal.TRIPLE_COUPON, coupons);
        Settle(game, Wndid.FightResultPanel, wins: 1);
        // TenNode does not show on each opening, so the panel is opened again until it does. If
        // Settle already brought it up, the loop does not run. After 200 tries the shot goes on
        // with whatever is shown.
        for (int tries = 0; tries < LuckyTries && !game.IsShown("TenNode"); tries++)
            game.App.gUiMgr.OpenPanel(Wndid.FightResultPanel);
        game.Run(1.5f);
    }

    private static void FillHud(GameDriver game)
    {
        var events = game.App.gMsgDispatcher;
        // Lets the HUD finish its entrance, then pauses the fight so that the values sent below
        // are not overwritten by play.
        game.Run(4f);
        game.Fight.Pause();
        game.Panel<FightUI>().SetFightBuff(1, 0, 0);
        // The clip may be missing, in which case both calls are skipped.
        game.Panel<FightUI>().GetFightClip()?.OpenFightClip();
        game.Panel<FightUI>().GetFightClip()?.SetClipColor(0f, 0f, 0.1f, 0.6f);
        // The messages feed the HUD directly, so no turret, helicopter or camp has to exist in
        // this fight. The short run at the end gives the widgets time to draw them.
        events.Broadcast(MsgIds.MainRoleHpChange, 3f, 5f);
        events.Broadcast(MsgIds.AddFightUICountItem, "Turret", "S_FireTurret", 12f);
        events.Broadcast(MsgIds.FightUiModeCountDownTips, Tip.Text(128013), "1:15.25");
        events.Broadcast(MsgIds.PointArrowAngle, 240f, "32m", FightTaskUiType.ArriveHelicopter);
        events.Broadcast(MsgIds.CampCreateTotalCrytalHpNode, 1);
        events.Broadcast(MsgIds.CampCrytalUiHpCreate, 2);
        events.Broadcast(MsgIds.UpdatePlayerSkill, GameConstVal.PlayerSkillTank, "14", 0.6f);
        events.Broadcast(MsgIds.UpdatePlayerSkill, GameConstVal.PlayerSkillRepeatBomb, "", 0f);
        game.Run(0.5f);
    }
}
