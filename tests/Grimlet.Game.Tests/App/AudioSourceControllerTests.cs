/*
 * Runs an AudioSourceController in a bare World and checks what reaches its sound channels.
 * NewPlayer adds the controller to a new node and hooks the channels it finds there, so each start
 * lands in _played with its clip name and scale, in order. The tests call the controller, step the
 * world where time matters, and then compare that list, the stored settings or the state of a
 * channel.
 */
namespace Grimlet.Game.Tests;

public sealed class AudioSourceControllerTests : IDisposable
{
    private readonly World _world = new();
    private readonly List<(string Name, float Scale)> _played = [];

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Every_clip_that_code_names_exists()
    {
        // Reading with a null target works because the fields are static. OfType drops those that
        // aren't strings, and Root goes because it is the folder prefix, not a clip.
        var names = typeof(AudioConfig).GetFields().Select(field => field.GetValue(null)).OfType<string>().Except([AudioConfig.Root]);

        Assert.All(names.Concat(AudioConfig.DestroyAudios), name => Assert.NotNull(Sound.Find(AudioConfig.Root + name)));
    }

    [Fact]
    public void A_clip_starts_once_in_a_window_at_its_own_factor()
    {
        var audio = NewPlayer();
        audio.PlayOneShot(AudioConfig.Deadth_2, 0.5f);
        audio.PlayOneShot(AudioConfig.Deadth_2);
        audio.PlayReardClip(SpecialItemIdConstVal.GOLD);
        audio.PlayReardClip(SpecialItemIdConstVal.ENERGY);
        audio.PlayOneShot("no_such_clip");
        _world.Run(0.12f);
        audio.PlayOneShot(AudioConfig.Deadth_2);

        // The clip's own factor is 8, so a scale of 0.5 gives 4. The repeat at once is dropped,
        // gold and energy share one coin_box start, and the unknown name plays nothing. After 0.12
        // s the window is over.
        Assert.Equal([("DeathWalker_2", 4), ("coin_box", 1), ("DeathWalker_2", 8)], _played);
    }

    [Fact]
    public void A_pending_volume_of_zero_silences_all_but_the_loop_channel_from_the_next_start()
    {
        // Set through one controller and picked up by another, so the pending volume must not live
        // in the instance alone. Once taken over it reads -1 again.
        NewPlayer().audioVolumnTmp = 0;
        var audio = NewPlayer();
        audio.CommonClickAutio();
        audio.PlayByMainGun(Sound.Find("Sounds/Loops/Flame"));
        audio.PlayLoop(Sound.Find("Sounds/Loops/Engine"), 0, 0.5f, 0.3f, 0.3f);

        Assert.Null(audio.PlayLoopSource(AudioConfig.BossWanning));
        Assert.Equal([("Engine", 1)], _played);
        Assert.Equal((0, -1), (Settings.GetFloat("audio_stgate", 1), audio.audioVolumnTmp));
    }

    [Fact]
    public void An_engine_keeps_to_its_section_of_the_clip()
    {
        var audio = NewPlayer();
        audio.PlayLoop(Sound.Find("Sounds/Loops/Engine"), 0, startTime: 0.5f, dtTime: 0.3f, dtRange: 0.3f);
        for (int frame = 0; frame < 200; frame++)
        {
            _world.Step();
            // The upper bound is 0.5 + 0.3 + 0.3 = 1.1, with 0.05 s to spare.
            Assert.InRange(audio.gSecondAudioSource.Position, 0.5f, 1.15f);
        }
    }

    [Fact]
    public void Music_comes_back_at_its_scenes_volume_and_a_stopped_gun_loop_starts_again()
    {
        var audio = NewPlayer();
        audio.PlayBgMusic("Music/Street", 0.5f);
        audio.CloseBgm();
        audio.OpenBgm();
        Assert.Equal((0.5f, 1), (audio.gMusicSource.Volume, Settings.GetFloat("music_state")));

        audio.PlayByMainGun(Sound.Find("Sounds/Loops/Flame"));
        audio.StopMainGunAudio();
        _world.Run(0.2f);
        audio.PlayByMainGun(Sound.Find("Sounds/Loops/Flame"));
        Assert.True(audio.gMainGunAudioSource.IsPlaying);
    }

    [Fact]
    public void A_tune_that_is_played_again_starts_from_its_beginning()
    {
        var audio = NewPlayer();
        audio.PlayBgMusic("Music/Street", 1f);
        _world.Run(0.5f);
        // Shows that the position does move, so the zero below can only come from a fresh start.
        Assert.True(audio.gMusicSource.Position > 0f);

        audio.PlayBgMusic("Music/Hub", 1f);
        audio.PlayBgMusic("Music/Street", 1f);
        Assert.Equal(0f, audio.gMusicSource.Position);
    }

    private AudioSourceController NewPlayer()
    {
        var audio = new Node().Add<AudioSourceController>();
        // Only channels that exist once Add has returned are heard; one created later would be
        // missing from _played.
        audio.Node.GetAll<SoundSource>().ForEach(channel => channel.Played += (sound, scale) => _played.Add((sound.Name, scale)));
        return audio;
    }
}
