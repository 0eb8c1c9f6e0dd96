/*
 * Stages the screens of the evil-origin event and the daily challenge. Open and OpenDominating
 * move the event to its challenge or dominate stage, record wins through the game's own manager
 * and then open the panel with that progress in place. ShowGem fills its panel after opening, and
 * the daily challenge entries work on the pass manager instead.
 */
namespace Grimlet.Tools;

/// <summary>The screens of the evil-origin event and the daily challenge.</summary>
public sealed class ModeShots : IPanelShots
{
    public IEnumerable<PanelShot> Shots() =>
    [
        new(Wndid.EvilLevelUI, game => Open(game, wins: 3, Wndid.EvilLevelUI, 0)),
        new(Wndid.EvilLevelUI + "-late", game => Open(game, wins: 34, Wndid.EvilLevelUI, 0)),
        new(Wndid.EvilLevelUI + "-rules", game =>
        {
            Open(game, wins: 3, Wndid.EvilLevelUI, 0);
            game.Tap("DescBtn");
            game.Run(0.5f);
        }),
        new(Wndid.EvilLevelUI + "-dominate", game => OpenDominating(game, Wndid.EvilLevelUI)),
        new(Wndid.EvilRankUI, game => OpenDominating(game, Wndid.EvilRankUI)),
        new(Wndid.EvilRankRewardUI, game => OpenDominating(game, Wndid.EvilRankRewardUI)),
        new(Wndid.EvilWarningTip, game => Open(game, wins: 20, Wndid.EvilWarningTip, game.Tables.PassData[700021])),
        new(Wndid.EvilRewardShow, game => Open(game, wins: 10, Wndid.EvilRewardShow, game.Tables.EvilOriginChallenge[1])),
        new(Wndid.EvilPackage, game =>
        {
            Open(game, wins: 20, Wndid.EvilLevelUI, 0);
            // Opened over the level screen, once the 20 wins are recorded, with the first entry of
            // the event's own reward list.
            game.Open(Wndid.EvilPackage, game.Data.GetEvilOriginMgr().GetData().m_PassRewards[0]);
        }),
        new(Wndid.EvilTurnTableUI, game => Open(game, wins: 1, Wndid.EvilTurnTableUI, 0)),
        new(Wndid.ChallengeGemShow, game => ShowGem(game, 900512)),
        new(Wndid.ChallengeGemShow + "-useless", game => ShowGem(game, 901712)),
        new(Wndid.ChallengeEntranceUI, game => game.Open(Wndid.ChallengeEntranceUI)),
        new(Wndid.ChallengeEntranceUI + "-beaten", game =>
        {
            game.Data.GetPassMgr().GameWinForChallenge(game.Data.GetPassMgr().GetChallengePassId());
            game.Open(Wndid.ChallengeEntranceUI);
        }),
        new(Wndid.ChallengeEntranceUI + "-spent", game =>
        {
            // The result is dropped: the call is made for what it does to the manager's state, and
            // before the count is written so that it cannot undo it.
            game.Data.GetPassMgr().GetChallengePassId();
            game.Data.GetPassMgr().GetData().chllengeDayTimes = 3;
            game.Open(Wndid.ChallengeEntranceUI);
        }),
    ];

    /// <summary>
    /// The stage is reached before the wins are counted, as they belong to it. The argument keeps
    /// its own type, so a number, a pass or a challenge record can be handed to the panel.
    /// </summary>
    private static void Open<T>(GameDriver game, int wins, string panel, T arg)
    {
        game.ReachEvilStage(EvilOriginMgr.ChallengeStage);
        for (int win = 0; win < wins; win++)
            game.Data.GetEvilOriginMgr().EOChallengeGameSucess();
        game.Open(panel, arg);
    }

    private static void ShowGem(GameDriver game, int gemId)
    {
        game.Open(Wndid.ChallengeGemShow);
        // Needs the open panel, so it cannot come before Open.
        game.Panel<ChallengeGemShow>().InitDiamond(gemId);
    }

    private static void OpenDominating(GameDriver game, string panel)
    {
        game.ReachEvilStage(EvilOriginMgr.DominateStage);
        // Called once with 14, unlike the challenge stage, where Open calls its method once for
        // each win.
        game.Data.GetEvilOriginMgr().EODominateGameSucess(14);
        game.Open(panel);
    }
}
