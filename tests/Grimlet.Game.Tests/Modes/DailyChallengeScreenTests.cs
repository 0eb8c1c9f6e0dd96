namespace Grimlet.Game.Tests;

public sealed class DailyChallengeScreenTests
{
    [Fact]
    public void Attempts_and_rerolls_run_out_and_come_back_the_next_day()
    {
        using var game = AtEntrance();
        for (int attempt = 0; attempt < 3; attempt++)
        {
            game.TapOnceShown("RefreshBtn");
            game.Panel<AdUI>().OnConfirm();
            game.Run(1f);
            game.TapOnceShown("enterBtn1");
            game.DeclineBuffs();
            game.Fight.GameLose();
            game.TapAway(Wndid.FightLose_Challenge);
            game.Open(Wndid.ChallengeEntranceUI);
        }

        game.TapOnceShown("enterBtn1");
        game.ExpectTip(5344);
        Assert.True(game.IsShown("FAIL") && !game.IsShown("RefreshBtn"));

        game.TapOnceShown("GemIconBG1");
        game.TapOnceShown("BtnTry");
        game.Run(2f);
        Assert.True(game.Data.GetGemMgr().TryGem <= 0);

        game.Restart(TimeSpan.FromDays(1));
        game.Open(Wndid.ChallengeEntranceUI);
        Assert.True(game.IsShown("RefreshBtn") && !game.IsShown("FAIL"));
    }

    [Fact]
    public void A_trial_gem_is_lent_for_one_challenge()
    {
        using var game = AtEntrance();
        int kind = game.Data.GetPassMgr().GetGemDropInfo()[1];

        game.TapOnceShown("GemIconBG2");
        game.TapOnceShown("BtnTry");
        game.WaitFor(Wndid.FightPanel);
        Assert.Equal(900012 + kind % 100 * 100, game.Data.GetGemMgr().TryGem);

        game.DeclineBuffs();
        game.TapOnceShown("pause");
        game.TapOnceShown("FightPause/Btn1");
        Assert.Equal(-1, game.Data.GetGemMgr().TryGem);
    }

    [Fact]
    public void Checkpoints_pay_their_gold_and_a_run_left_after_two_goes_on_from_there()
    {
        using var game = AtEntrance();
        game.TapOnceShown("enterBtn1");
        game.DeclineBuffs();
        for (int step = 0; step < 2; step++)
        {
            game.RunUntil(() => KillAll(game) && game.IsOpen(Wndid.ChallengeStepFinishModeUI), 200f);
            double due = game.Amount(SpecialItemIdConstVal.GOLD) + game.Hero.GetPlayerData().GetGold();
            game.Hero.GetPlayerData().SetHp(2);
            game.PressBack();
            Assert.Equal((due, 0), (game.Amount(SpecialItemIdConstVal.GOLD), game.Hero.GetPlayerData().GetGold()));
        }

        game.Run(1f);
        var left = State(game);
        game.TapOnceShown("pause");
        game.TapOnceShown("FightPause/Btn1");
        game.Open(Wndid.ChallengeEntranceUI);
        Assert.StartsWith("2/", game.TextOf("passProgressText"));

        game.TapOnceShown("enterBtn1");

        Assert.Equal(left, State(game));

        static (float Hp, int Seed, float X, float Y) State(TestGame game) =>
            (game.Hero.GetPlayerData().GetHp(), game.Fight.GetWaveRandomSeed(),
                MathF.Round(game.Hero.Node.Position.X), MathF.Round(game.Hero.Node.Position.Y));
    }

    private static bool KillAll(TestGame game)
    {
        foreach (var monster in game.Fight.GetWaveMgr().GetWaves().Values.SelectMany(wave => wave.GetMonsters()).ToList())
            monster.HitDeadth();
        return true;
    }

    private static TestGame AtEntrance()
    {
        var game = TestGame.AtHub(serial: 27);
        game.Open(Wndid.ChallengeEntranceUI);
        return game;
    }
}
