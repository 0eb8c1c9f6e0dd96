/*
 * Checks the daily challenge from its entrance screen: its attempts and rerolls, the stamp for a
 * win, the gem on trial, the boosts, and the checkpoints of a run. Tests open the entrance through
 * AtEntrance, enter a fight, end it by a win, a defeat, the pause menu or a killed game, and open
 * the entrance again to see what was kept. The rule behind several of them is that leaving a run
 * keeps what belongs to it, while winning or losing clears it. State is often written straight
 * into the pass data, and the entrance is then opened again to show it.
 */
namespace Grimlet.Game.Tests;

public sealed class DailyChallengeScreenTests
{
    private const int BringDownTheBoss = 126043;
    /// <summary>
    /// These are kinds of gem, as the offer in challenegeGemDrop lists them. A gem that is lent or
    /// inlaid goes by a longer id, such as 900312.
    /// </summary>
    private const int AttackGems = 903;
    private const int FireRateGems = 904;
    private const int CriticalDamageGems = 908;
    private const int BurningGems = 917;

    [Fact]
    public void Attempts_and_rerolls_run_out_and_come_back_the_next_day()
    {
        using var game = AtEntrance();
        // Three attempts with two rerolls between them. As three rerolls are allowed, one is
        // unused at the end, so the button is hidden because of the attempts.
        for (int attempt = 0; attempt < 3; attempt++)
        {
            // The last reroll is still there when the attempts run out.
            if (attempt > 0)
            {
                game.TapOnceShown("RefreshBtn");
                game.Panel<AdUI>().OnConfirm();
                game.Run(1f);
            }

            game.TapOnceShown("enterBtn1");
            game.DeclineBuffs();
            game.Fight.GameLose();
            game.TapAway(Wndid.FightLose_Challenge);
            // Puts a known kind in the first slot, so that the check on the trial button below
            // does not hang on what was drawn.
            game.Data.GetPassMgr().GetData().challenegeGemDrop[0] = AttackGems;
            game.Open(Wndid.ChallengeEntranceUI);
        }

        game.TapOnceShown("enterBtn1");
        Assert.Contains(game.FloatingTips, tip => tip.StartsWith("No attempts left. New challenge in 17h 59m", StringComparison.Ordinal));
        Assert.True(game.IsShown("FAIL") && !game.IsShown("RefreshBtn"));

        game.TapOnceShown("GemIconBG1");
        game.WaitFor(Wndid.ChallengeGemShow);
        Assert.False(game.IsShown("BtnTry"));
        Assert.StartsWith("No attempts left.", game.TextOf("Note"));

        // The message gave just under 18 hours to the next challenge, so a day later it has begun.
        game.Restart(TimeSpan.FromDays(1));
        game.Open(Wndid.ChallengeEntranceUI);
        Assert.True(game.IsShown("RefreshBtn") && !game.IsShown("FAIL"));
    }

    [Fact]
    public void A_win_puts_out_the_red_dot_and_is_stamped_on_the_entrance_until_the_next_run_is_under_way()
    {
        using var game = AtEntrance();
        // The defeat comes first: it leaves the red dot lit and the stamp off. The win turns both
        // round. FAIL stays hidden throughout, because only two of the three attempts are used.
        foreach (bool wins in (bool[])[false, true])
        {
            game.TapOnceShown("enterBtn1");
            game.DeclineBuffs();
            (wins ? game.Fight.GameWin : (Action)game.Fight.GameLose)();
            if (wins)
                game.TapOnceShown("CloseBtn1");
            else
                game.TapAway(Wndid.FightLose_Challenge);
            game.WaitFor(Wndid.MainPanel);
            Assert.Equal(!wins, game.IsShown("DayFightRedBg"));

            game.Open(Wndid.ChallengeEntranceUI);
            Assert.Equal((wins, !wins, false), (game.IsShown("PASS"), game.IsShown("EndNode"), game.IsShown("FAIL")));
        }

        // Stands for a run that has got somewhere, which takes the stamp away again.
        game.Data.GetPassMgr().GetCurChallengeDTO()!.curProgress = 1.1;
        game.Open(Wndid.ChallengeEntranceUI);
        Assert.Equal((false, true), (game.IsShown("PASS"), game.IsShown("EndNode")));
    }

    [Fact]
    public void The_gems_on_offer_can_be_drawn_anew_three_times()
    {
        using var game = AtEntrance();
        for (int draw = 0; draw < 3; draw++)
        {
            game.TapOnceShown("RefreshBtn");
            // The new draw comes only after the ad panel is confirmed, and the button is gone
            // after the third.
            game.Panel<AdUI>().OnConfirm();
            game.Run(1f);
        }

        Assert.False(game.IsShown("RefreshBtn"));
    }

    [Fact]
    public void A_trial_gem_is_lent_until_the_challenge_is_won_or_lost_however_often_that_is_left()
    {
        using var game = AtEntrance();
        // The icons count from 1 and this list from 0, so GemIconBG2 is the attack gem, lent as
        // 900312.
        game.Data.GetPassMgr().GetData().challenegeGemDrop = [FireRateGems, AttackGems, BurningGems];
        game.Open(Wndid.ChallengeEntranceUI);
        int TrialGem() => game.Data.GetGemMgr().TryGem;

        game.TapOnceShown("GemIconBG2");
        game.TapOnceShown("BtnTry");
        // Waits until the loan is in the challenge's data, because the game is killed next and the
        // loan has to survive that.
        game.RunUntil(() => game.Data.GetPassMgr().GetCurChallengeDTO()!.trialGem > 0);
        game.Kill();
        game.Restart();
        game.EnterQuietHub();
        game.Open(Wndid.ChallengeEntranceUI);
        game.TapOnceShown("enterBtn1");
        Assert.Equal(900312, TrialGem());

        game.DeclineBuffs();
        game.TapOnceShown("pause");
        game.TapOnceShown("FightPause/Btn1");
        // Outside the run no gem is on trial, yet the loan stands: the entrance offers no second
        // trial of it, and the next entry lends it again.
        Assert.Equal(-1, TrialGem());
        game.Open(Wndid.ChallengeEntranceUI);
        game.TapOnceShown("GemIconBG2");
        Assert.False(game.IsShown("BtnTry"));
        Assert.Equal("It works in your gun for one daily challenge.", game.TextOf("Note"));
        game.TapOnceShown("ChallengeGemShow/BtnC");
        game.TapOnceShown("GemIconBG1");
        Assert.Equal("It takes the place of the Fury Ruby that you borrowed.", game.TextOf("Note"));
        game.TapOnceShown("ChallengeGemShow/BtnC");
        game.TapOnceShown("enterBtn1");
        Assert.Equal(900312, TrialGem());

        game.DeclineBuffs();
        game.Hero.GetPlayerData().SetHp(0);
        // The defeat counts within 1.5 s, but its panel may open only after that and has one more
        // second to do so.
        game.Run(1.5f);
        Assert.True(game.Fight.Ended);
        Assert.False(game.IsOpen(Wndid.FightLose_Challenge), "The defeat hides how the hero falls.");
        game.WaitFor(Wndid.FightLose_Challenge, 1f);
        game.TapAway(Wndid.FightLose_Challenge);
        game.Open(Wndid.ChallengeEntranceUI);
        game.TapOnceShown("enterBtn1");
        // The defeat ended the loan, so the new run starts without one.
        Assert.Equal(0, TrialGem());
    }

    [Fact]
    public void Boosts_taken_for_the_challenge_last_until_it_is_won_or_lost_however_often_that_is_left()
    {
        using var game = AtEntrance();
        game.SetAmount(SpecialItemIdConstVal.VEX, 100);
        game.TapOnceShown("enterBtn1");
        game.WaitFor(Wndid.FightBuffUI);
        game.TapOnceShown("GetAll");
        var taken = Boosts();
        Assert.Equal(3, taken.Count);

        game.Kill();
        game.Restart();
        game.EnterQuietHub();
        game.Open(Wndid.ChallengeEntranceUI);
        game.TapOnceShown("enterBtn1");
        // Gives the boost panel time to open, so that its absence means it was not offered again.
        game.Run(2f);
        Assert.False(game.IsOpen(Wndid.FightBuffUI));
        Assert.Equal(taken, Boosts());

        game.Fight.GameLose();
        game.TapAway(Wndid.FightLose_Challenge);
        game.Open(Wndid.ChallengeEntranceUI);
        game.TapOnceShown("enterBtn1");
        game.WaitFor(Wndid.FightBuffUI);
        Assert.Empty(Boosts());

        // Lists the boosts in force as pairs of id and value. A boost the hero lacks counts as 0
        // and is left out, so an empty list means none. It asks game.Hero on each call, as every
        // entry may bring another hero.
        List<(int, double)> Boosts() =>
            [.. game.Tables.FightBuff.items.Select(buff => (buff.id, Value: game.Hero.GetBuffMgr().GetBuff((BuffType)buff.BuffType)?.GetVal() ?? 0))
                .Where(buff => buff.Value != 0)];
    }

    /// <summary>
    /// An inlaid value of 0 means an empty slot. The attack gem is refused once 900312 is inlaid,
    /// being no better. The rifle has a use for critical damage only with 900701 inlaid and for
    /// burning only with 901001, while the launcher can use burning gems with nothing inlaid.
    /// </summary>
    [Theory]
    [InlineData(GameConstVal.WAK47, AttackGems, 0, true)]
    [InlineData(GameConstVal.WAK47, AttackGems, 900312, false)]
    [InlineData(GameConstVal.WAK47, CriticalDamageGems, 0, false)]
    [InlineData(GameConstVal.WAK47, CriticalDamageGems, 900701, true)]
    [InlineData(GameConstVal.WAK47, BurningGems, 0, false)]
    [InlineData(GameConstVal.WAK47, BurningGems, 901001, true)]
    [InlineData(GameConstVal.WRPG, BurningGems, 0, true)]
    public void A_gem_can_be_tried_if_the_gun_has_none_as_good_and_a_use_for_it(string gun, int kind, int inlaid, bool offered)
    {
        using var game = AtEntrance();
        var weapons = game.Data.GetWeaponMgr();
        weapons.SetWeaponOpenState(gun, WeaponStateConstVal.EXIST);
        weapons.SetWeaponStep(gun, 2);
        weapons.SetCurMainWeapon(gun);
        if (inlaid > 0)
        {
            // Granted first, so that the gem being inlaid is one the player owns.
            game.Grant(inlaid, 1);
            weapons.InlaidWpnGem(0, gun, inlaid);
        }

        game.Data.GetPassMgr().GetData().challenegeGemDrop[1] = kind;
        game.Open(Wndid.ChallengeEntranceUI);
        game.TapOnceShown("GemIconBG2");

        Assert.Equal(offered, game.IsShown("BtnTry"));
    }

    [Fact]
    public void Checkpoints_pay_their_gold_and_a_run_left_after_two_goes_on_from_there()
    {
        using var game = AtEntrance();
        game.TapOnceShown("enterBtn1");
        game.DeclineBuffs();
        game.Run(1f);
        Assert.True(game.IsShown("progress_bg"));
        for (int step = 0; step < 2; step++)
        {
            // The condition is tested again and again, so monsters that appear later are killed
            // too, until the checkpoint panel opens.
            game.RunUntil(() => KillAll(game) && game.IsOpen(Wndid.ChallengeStepFinishModeUI), 200f);
            // The gold already banked plus the gold carried in this run. Closing the panel must
            // move all of it to the account and leave 0 with the hero.
            double due = game.Amount(SpecialItemIdConstVal.GOLD) + game.Hero.GetPlayerData().GetGold();
            // An unusual health, so that a hero restored with full health could not pass for the
            // one who left.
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
        Assert.Equal("Continue", game.TextOf("EnterTxt"));

        game.TapOnceShown("enterBtn1");

        Assert.Equal(left, State(game));

        // The third stretch is a boss on his own, and a share of one kill says nothing.
        game.DeclineBuffs();
        game.WaitFor(Wndid.AdModeUi);
        game.PressBack();
        game.RunUntil(() => game.TextOf("wavetxt") == Tip.Text(BringDownTheBoss), 10f);
        Assert.False(game.IsShown("progress_bg"));

        // What a continued run must bring back. The position is rounded to whole units, so a tiny
        // drift does not count.
        static (float Hp, int Seed, float X, float Y) State(TestGame game) =>
            (game.Hero.GetPlayerData().GetHp(), game.Fight.GetWaveRandomSeed(),
                MathF.Round(game.Hero.Node.Position.X), MathF.Round(game.Hero.Node.Position.Y));
    }

    [Fact]
    public void The_entrance_pictures_the_place_of_todays_challenge()
    {
        const int InTheRailyard = 600004;
        using var game = TestGame.AtHub(serial: 27);
        // Asked for first and the answer dropped, so that whatever the call settles about today's
        // challenge is done before the id is overwritten.
        game.Data.GetPassMgr().GetChallengePassId();
        game.Data.GetPassMgr().GetData().challengeId = InTheRailyard;
        game.Open(Wndid.ChallengeEntranceUI);
        Assert.Equal(("Deadline Yard", "UI/bg/chapter4"), (game.TextOf("PlaceName"), game.Widget("Place").Require<Image>().Sprite?.Path));
    }

    /// <summary>
    /// Works on a copy of the list, since a death may change the waves while they are being walked
    /// through. It returns true so that it can stand in a condition before the real test.
    /// </summary>
    private static bool KillAll(TestGame game)
    {
        foreach (var monster in game.Fight.GetWaveMgr().GetWaves().Values.SelectMany(wave => wave.GetMonsters()).ToList())
            monster.HitDeadth();
        return true;
    }

    /// <summary>
    /// The caller owns the game and must dispose of it.
    /// </summary>
    private static TestGame AtEntrance()
    {
        var game = TestGame.AtHub(serial: 27);
        game.Open(Wndid.ChallengeEntranceUI);
        return game;
    }
}
