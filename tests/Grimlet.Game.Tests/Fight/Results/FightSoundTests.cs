/*
 * Plays one pass from the buff roll through a fall, a revive, the win and its payout, and checks
 * the music and the order of sounds on the way.
 */
namespace Grimlet.Game.Tests;

public sealed class FightSoundTests
{
    [Fact]
    public void A_fight_has_music_under_its_first_popup_and_one_sound_for_each_turn_it_takes()
    {
        using var game = TestGame.AtPass(10);
        game.SetAmount(SpecialItemIdConstVal.VEX, 10);
        game.EnterFight(Fights.QuietPass);
        game.WaitFor(Wndid.FightBuffUI);
        game.Run(1f);
        Assert.True(game.App.gAudioSource.gMusicSource.IsPlaying);
        game.DeclineBuffs();

        var heard = new List<string>();
        game.App.gAudioSource.gAudioSource.Played += (sound, _) => heard.Add(sound.Name);
        game.Fall();
        game.TapOnceShown("Btn1");
        game.RunUntil(() => BaseScene.TimeScale > 0f);
        Assert.True(game.App.gAudioSource.gMusicSource.IsPlaying);

        game.WinWith(100);
        game.TapOnceShown("NornalNode/Btn2");
        game.Run(1f);

        string[] turns = ["Fall", "Heartbeat", "Win", "fight_result", "coin_box"];
        // Other sounds are left out before comparing, so a shot does no harm but a repeated,
        // missing or misplaced turn does.
        Assert.Equal(turns, heard.Where(turns.Contains));
    }
}
