namespace Grimlet.Game.Tests;

/// <summary>Brings a fight to its ends the way a player meets them.</summary>
internal static class Fights
{
    /// <summary>A main pass whose chest is taken and after which no offer opens.</summary>
    public const int QuietPass = 100002;

    /// <summary>In a replayed pass, with the buff roll declined.</summary>
    public static TestGame Begun(int serial = 10, int passId = QuietPass)
    {
        var game = TestGame.AtPass(serial);
        game.EnterFight(passId);
        game.DeclineBuffs();
        return game;
    }

    public static void DeclineBuffs(this TestGame game)
    {
        if (!game.TryRunUntil(() => game.IsOpen(Wndid.FightBuffUI), 1f))
            return;

        game.TapOnceShown("GiveUp");
    }

    /// <summary>Waits for a win or loss popup to finish its show, and taps it away.</summary>
    public static void TapAway(this TestGame game, string panel)
    {
        game.WaitFor(panel);
        game.RunUntil(() => game.IsShown("Destxt"));
        game.Tap(new Vector2(540, 60));
    }

    /// <summary>Wins with exactly this much gold and goes on to the result popup.</summary>
    public static void WinWith(this TestGame game, double gold, double bagShare = 0)
    {
        game.Fight.GameWin();
        game.WaitFor(Wndid.FightWinPanel);
        FightResultManager.instance.AwardGold = gold;
        FightResultManager.instance.GoldDropBuffAddition = bagShare;
        game.TapAway(Wndid.FightWinPanel);
        game.WaitFor(Wndid.FightResultPanel);
    }

    public static void Find(this TestGame game, int itemId, int count) =>
        game.Hero.GetPlayerData().AddDropRes(game.Tables.ItemData[itemId].name, count);

    public static void Fall(this TestGame game)
    {
        game.Hero.GetPlayerData().SetHp(0);
        game.WaitFor(Wndid.FightRespawnPanel);
    }
}
