/*
 * Checks sounds from recipe to mixed output, without an audio device. Some tests read the rendered
 * frames of a Sound directly, while others attach a SoundSource to a node and pull frames out of a
 * Mixer by calling Fill, so time in the mix advances only as frames are asked for. The small Hum
 * recipe serves as the known tone: it peaks at 0.5, and the expected levels follow from that.
 */
namespace Grimlet.Engine.Tests;

public sealed class SoundTests
{
    private const string Hum = "Hum: { level: 0.5, layers: [{ freq: 441, hold: 0.5, decay: 0.01 }] }\n";

    [Fact]
    public void No_shipped_sound_is_silent_or_clipped()
    {
        var catalog = ContentLibrary.Shipped.Catalog<SoundCatalog>();
        Assert.NotEmpty(catalog.Definitions.Names);
        // The names are checked on several threads at once, so finding and rendering sounds has to
        // work in parallel.
        Parallel.ForEach(catalog.Definitions.Names, name =>
        {
            var frames = catalog.Find(name)!.Frames.ToArray();
            Assert.True(frames.All(frame => Sound.Peak(frame) < 1), $"{name} clips");
            // This is the root mean square of the left channel, so a lone click in a long silence
            // does not pass as sound.
            Assert.True(MathF.Sqrt(frames.Average(frame => frame.X * frame.X)) > 0.005f, $"{name} is all but silent");
        });
    }

    [Fact]
    public void A_track_plays_its_patterns_in_tune_and_in_time()
    {
        var catalog = Catalog(Hum + "Tune: { tempo: 60, patterns: { up: A4 E5 }, tracks: [{ play: Hum, notes: up . up>-12, step: 4 }] }");
        var frames = catalog.Find("Tune")!.Frames.ToArray();
        // Counts how often the wave rises through 0.1 in half a second and doubles it to get
        // hertz. A rest never crosses 0.1 and gives 0. The result moves in steps of 2, hence the
        // tolerance of 3 below.
        int Pitch(int second) => 2 * Enumerable.Range(second * Sound.SampleRate + 50, Sound.SampleRate / 2)
            .Count(i => frames[i].X <= 0.1f && frames[i + 1].X > 0.1f);

        // One note lasts a second. The pattern gives A4 and E5, then comes the rest, then the
        // pattern again 12 semitones lower, at half the pitch.
        Assert.Equal([441, 661, 0, 220, 330], Enumerable.Range(0, 5).Select(Pitch), (a, b) => Math.Abs(a - b) <= 3);
    }

    [Theory]
    [InlineData("layers: [{ wave: warble }]", "not one of")]
    [InlineData("use: Broken", "builds on itself")]
    [InlineData("tracks: [{ play: Hum, notes: C4 H4 }]", "'H4' is neither")]
    [InlineData("bars: 1\n  tracks: [{ play: Hum, notes: C4 D4 E4 }]", "do not fit")]
    public void A_broken_recipe_is_reported_with_its_line(string body, string reason)
    {
        var report = new ContentReport();
        Catalog($"{Hum}Broken:\n  {body}").Check(report);

        Assert.StartsWith($"content/sounds/test.yaml:{3 + body.Count('\n')}: ", Assert.Single(report.Faults));
        Assert.Contains(reason, report.Faults[0]);
    }

    [Fact]
    public void A_sound_that_cannot_be_rendered_is_silent_and_logged()
    {
        using var scene = new UiScene("size: fill");
        // The null layer makes rendering fail, which should surface as silent frames and one
        // logged error, not as an exception here.
        var sound = new Sound("Broken", new SoundRecipe { Loop = 0.1f, Layers = [null!] });

        Assert.All(sound.Frames.ToArray(), frame => Assert.Equal(Vector2.Zero, frame));
        Assert.Single(scene.Errors);
        scene.Errors.Clear();
    }

    [Fact]
    public async Task The_mixer_follows_its_source_and_never_clips()
    {
        using var world = new World();
        var mixer = world.Provide(new Mixer(world));
        var hum = Catalog(Hum).Find("Hum")!;
        await hum.Prepare();
        var source = new Node().Add<SoundSource>(it => (it.Clip, it.Loop, it.PlayOnEnable) = (hum, true, true));
        float Heard()
        {
            var frames = new Vector2[Sound.SampleRate / 10];
            mixer.Fill(frames);
            // Only the second half of the tenth of a second counts, which leaves the first half
            // for a change of volume to settle.
            return frames.Skip(frames.Length / 2).Max(Sound.Peak);
        }

        // Twelve rounds make 1.2 seconds, more than twice the hum's hold, so the level stays up
        // only if the sound loops.
        Assert.All(Enumerable.Range(0, 12), _ => Assert.Equal(0.5f, Heard(), 0.05f));
        source.Pause();
        Assert.Equal(0, Heard(), 0.001f);
        source.Resume();
        source.Volume = 0.5f;
        Assert.Equal(0.25f, Heard(), 0.03f);
        world.SetFocus(false);
        Assert.Equal(0, Heard());
        world.SetFocus(true);
        // Unlimited, this would peak at about 0.5 * 30 = 15.
        source.PlayOneShot(hum, 30);
        Assert.Equal(Mixer.Ceiling, Heard(), 0.001f);
        source.Node.DestroyNow();
        Assert.Equal(0, Heard(), 0.001f);
    }

    [Fact]
    public void Sound_fades_with_the_focus_without_a_click_and_a_tune_begins_with_its_downbeat()
    {
        using var world = new World();
        var mixer = world.Provide(new Mixer(world) { WaitsForRendering = true });
        var tune = Catalog(Hum + "Tune: { tempo: 60, bars: 3, tracks: [{ play: Hum, notes: A4 - - ., step: 4 }] }").Find("Tune")!;
        new Node().Add<SoundSource>(it => (it.Clip, it.PlayOnEnable) = (tune, true));
        var heard = new Vector2[3 * Sound.SampleRate / 10];
        for (int part = 0; part < 3; part++)
        {
            world.SetFocus(part != 1);
            mixer.Fill(heard.AsSpan(part * heard.Length / 3, heard.Length / 3));
        }

        // The largest change between two frames of a full-scale 440 Hz sine. The tune plays at
        // about half that level, so the focus may fade in and out within the limit, but a sudden
        // cut would exceed it.
        float steepest = 2 * MathF.PI * 440 / Sound.SampleRate;
        Assert.InRange(heard.Zip(heard.Skip(1), (a, b) => Math.Abs(b.X - a.X)).Max(), 0, steepest);
        // The opening must be as loud as the end, so the start of the tune may not be faded in.
        Assert.Equal(heard[^1000..].Max(Sound.Peak), heard[..1000].Max(Sound.Peak), 0.02f);
    }

    [Fact]
    public void A_sound_started_over_and_over_does_not_pile_up()
    {
        using var world = new World();
        var mixer = world.Provide(new Mixer(world) { WaitsForRendering = true });
        var hum = Catalog(Hum).Find("Hum")!;
        var source = new Node().Add<SoundSource>();
        for (int i = 0; i < 8; i++)
            source.PlayOneShot(hum, 0.2f);

        var frames = new Vector2[Sound.SampleRate / 5];
        mixer.Fill(frames);

        // Each start adds 0.2 * 0.5 = 0.1, so eight would reach 0.8. The expected 0.3 is the level
        // of three.
        Assert.Equal(0.3f, frames.Skip(frames.Length / 2).Max(Sound.Peak), 0.03f);
    }

    private static SoundCatalog Catalog(string yaml) => ContentLibrary.Empty.With(("sounds/test.yaml", yaml)).Catalog<SoundCatalog>();
}
