/*
 * Checks the timing, trailing and drawing cost of particle effects, and the reports on broken
 * effect recipes. Most tests start one of the base class's two test effects, run the world and
 * compare Places, which draws the scene and averages each quad's four corners to find a particle's
 * x. Rounding to two decimals lets those positions be compared exactly.
 */
namespace Grimlet.Engine.Tests;

public class ParticlesTests : GraphicsScene
{
    [Fact]
    public void A_burst_plays_for_its_duration_and_again_when_asked()
    {
        var burst = Play("test_burst");
        World.Run(0.5f);
        Assert.Equal([1, 1, 1], Places());

        World.Run(burst.Duration);
        Assert.False(burst.IsPlaying);
        Assert.Empty(Places());

        burst.Play();
        Assert.Equal([0, 0, 0], Places());
    }

    [Fact]
    public void Speed_and_seeking_steer_its_time()
    {
        var burst = Play("test_burst");
        World.Run(0.25f);
        burst.Speed = 2;
        World.Run(0.25f);
        // A quarter second at speed 1 and another at speed 2 make 0.75 of effect time, and at 2
        // units a second that is x = 1.5.
        Assert.Equal(1.5f, Places()[0]);

        burst.Speed = 0;
        burst.Time = 0.1f;
        World.Run(5);
        Assert.Equal(0.2f, Places()[0]);
    }

    [Fact]
    public void A_stopped_stream_lets_its_particles_finish_unless_cleared()
    {
        var stream = Play("test_stream");
        // Particles are born every 0.1 seconds and live for 0.45. At 2.02 those from 1.6 to 2.0
        // are alive, which makes five; 0.2 later only those from 1.8 on remain. The extra 0.02
        // keeps the checks off the moments of birth.
        World.Run(2.02f);
        stream.Stop();
        Assert.Equal(5, Places().Length);

        World.Run(0.2f);
        Assert.Equal(3, Places().Length);

        stream.Stop(clear: true);
        Assert.Empty(Places());
    }

    [Fact]
    public void Trailing_particles_stay_behind_but_a_jump_leaves_none_on_the_way()
    {
        var stream = Play("test_stream");
        while (Time.Elapsed < 0.51f)
        {
            // This moves the emitter at 2 units a second, so the particle born at 0.1 stays at x =
            // 0.2. The one born at 0 has died by 0.51.
            stream.Node.Position += Vector3.UnitX * (2f / Time.TargetRate);
            World.Step();
        }

        Assert.Equal([0.2f, 0.4f, 0.6f, 0.8f, 1], Places());

        stream.Node.Position = new Vector3(1000, 0, 0);
        World.Step();
        Assert.Empty(Places());
    }

    [Fact]
    public void Drawing_takes_nothing_from_the_random_generator_and_allocates_nothing()
    {
        var list = new DrawList();
        var render = World.Get<RenderSystem>();
        Play("explosion").Time = 0.2f;
        Rng.Reseed(7);
        // The first number after the seed is noted and the seed set again, so any number taken
        // while drawing would shift the one compared at the end.
        int expected = Rng.Range(0, int.MaxValue);
        Rng.Reseed(7);
        render.Draw(list);

        Assert.Equal(0, Allocation.AtRest(() =>
        {
            list.Clear();
            render.Draw(list);
        }));
        // Without this, an empty scene would meet the allocation check too.
        Assert.NotEmpty(list.Passes[0].Meshes);
        Assert.Equal(expected, Rng.Range(0, int.MaxValue));
    }

    [Theory]
    [InlineData("bad:\n  layers:\n    - { sprite: Fx/dot }\n    - { count: 2 }", 4, "either a 'sprite' or a 'solid'")]
    [InlineData("bad:\n  layers:\n    - { sprite: Fx/dot, life: 0 }", 3, "'life'")]
    [InlineData("bad:\n  include: [bad]", 2, "includes itself")]
    public void A_broken_recipe_is_reported_with_its_line(string yaml, int line, string reason)
    {
        var catalog = ContentLibrary.Shipped.With(("effects/bad.yaml", yaml)).Catalog<EffectCatalog>();

        var fault = Assert.Throws<ContentException>(() => catalog.Find("bad"));

        Assert.Contains($"bad.yaml:{line}", fault.Message);
        Assert.Contains(reason, fault.Message);
    }

    /// <summary>The x of every particle that is drawn.</summary>
    private float[] Places() =>
        [.. Draw().Air.Vertices.ToArray().Chunk(4).Select(quad => MathF.Round(quad.Average(corner => corner.Position.X), 2))];
}
