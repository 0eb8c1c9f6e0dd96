/*
 * Follows the welcome mail's reward through kills, lost messages, expiry and a wiped server, and
 * checks that the balance ends up one payment higher. BeforeTheMail brings a player with no vex to
 * the open mail, a test then disturbs the collection, and CollectWhatWaits afterwards takes
 * whatever the game still offers. A second payment or a missing one shows in the final amount.
 */
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

/// <summary>The server's welcome mail pays exactly once, whatever is killed, lost or repeated on the way.</summary>
public sealed class MailTests
{
    private const int WelcomeVex = 50;
    private const int TipNoServer = 4198;

    [Fact]
    public void A_game_killed_at_any_frame_of_a_collection_is_paid_once()
    {
        bool arrived = false;
        // Kills a new game after 0, 1, 2 and more frames until the reward arrives before the kill,
        // so each earlier frame has been tried.
        for (int frames = 0; !arrived; frames++)
        {
            using var game = BeforeTheMail();
            game.Tap("BtnReceive");
            game.Step(frames);
            arrived = game.Amount(VEX) > 0;
            game.Kill();

            game.Restart();
            CollectWhatWaits(game);
            // The frame count stands on both sides only so that a failure names the frame.
            Assert.Equal((frames, WelcomeVex), (frames, game.Amount(VEX)));
        }
    }

    [Theory]
    [InlineData(ServerMode.LosesReplies)]
    [InlineData(ServerMode.LosesRequests)]
    [InlineData(ServerMode.Down)]
    public void A_failed_collection_says_so_and_pays_at_the_next_try(ServerMode mode)
    {
        using var game = BeforeTheMail();
        game.Server.Switch(mode);
        game.Tap("BtnReceive");
        // The button is locked while the request is under way and must be free again once the
        // failure tip shows.
        Assert.False(CanCollect(game));
        game.RunUntil(() => game.FloatingTips.Contains(Tip.Text(TipNoServer)));
        Assert.True(CanCollect(game));

        game.Server.Switch(ServerMode.Up);
        game.Tap("BtnReceive");
        game.RunUntil(() => game.Amount(VEX) > 0);
        game.Run(1f);

        Assert.False(game.IsOpen(Wndid.MailDetailUI));
        Assert.False(game.Data.GetMailMgr().IsMailRed());
        game.Restart();
        CollectWhatWaits(game);
        Assert.Equal(WelcomeVex, game.Amount(VEX));
    }

    [Fact]
    public void A_reward_whose_answer_was_lost_comes_even_after_the_mail_has_run_out()
    {
        using var game = BeforeTheMail();
        game.Server.Switch(ServerMode.LosesReplies);
        game.Tap("BtnReceive");
        game.Run(1f);
        game.Kill();

        game.Server.Switch(ServerMode.Up);
        game.Restart(TimeSpan.FromDays(40));
        // Read after the restart, so that only the collection itself is measured.
        double before = game.Amount(VEX);
        CollectWhatWaits(game);
        Assert.Equal(before + WelcomeVex, game.Amount(VEX));
    }

    [Fact]
    public void A_server_with_a_fresh_database_gets_the_save_again_and_pays_no_mail_twice()
    {
        using var game = BeforeTheMail();
        game.Tap("BtnReceive");
        game.RunUntil(() => game.Amount(VEX) > 0);

        game.Server.Wipe();
        game.Restart();
        CollectWhatWaits(game);
        Assert.Equal(WelcomeVex, game.Amount(VEX));
        // The mail is back after the wipe but no longer marked as waiting, since the save knows it
        // was paid.
        Assert.True(game.Data.GetMailMgr().HaveMail());
        Assert.False(game.Data.GetMailMgr().IsMailRed());

        // The reinstalled game has to get pass 14 and the 50 vex back from the server, which shows
        // that the save was uploaded again after the wipe.
        game.Reinstall();
        game.Run(2f);
        game.Restart();
        CollectWhatWaits(game);
        Assert.Equal((14, WelcomeVex), (game.Data.GetPassMgr().GetPassSerial(), game.Amount(VEX)));
    }

    /// <summary>A player with an empty purse, who has the welcome mail open.</summary>
    private static TestGame BeforeTheMail()
    {
        var game = TestGame.AtPass(14);
        game.Data.GetBaseAttrMgr().Name = "Kit";
        // The purse is emptied before the server comes up; the check at the end confirms that
        // opening the mail alone pays nothing.
        game.SetAmount(VEX, 0);
        game.Server.Switch(ServerMode.Up);
        game.Restart();
        game.Run(2f);
        game.Restart();
        OpenMail(game);
        Assert.Equal(0, game.Amount(VEX));
        return game;
    }

    private static bool CanCollect(TestGame game) => game.Widget("BtnReceive").Require<Button>().Interactable;

    private static void OpenMail(TestGame game)
    {
        game.EnterQuietHub();
        game.Run(1f);
        game.Tap("Mail");
        game.Tap("MailItemUI1");
    }

    private static void CollectWhatWaits(TestGame game)
    {
        game.EnterQuietHub();
        game.Run(1f);
        // No red mark means that nothing waits, so a test can call this whether or not the reward
        // was already paid.
        if (!game.Data.GetMailMgr().IsMailRed())
            return;

        OpenMail(game);
        game.Tap("BtnReceive");
        game.Run(1f);
    }
}
