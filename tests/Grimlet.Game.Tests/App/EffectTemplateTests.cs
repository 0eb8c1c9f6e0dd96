/*
 * Instantiates the template of each entry in EffectPath but the fight UI atlas, and checks that
 * the node's live time covers its particles.
 */
namespace Grimlet.Game.Tests;

public class EffectTemplateTests
{
    [Fact]
    public void Every_pooled_effect_has_a_template_that_lives_until_its_particles_have_played_out()
    {
        using var world = new World();
        ComponentRegistry.Register(typeof(EffectNode).Assembly);

        Assert.All(EffectConfig.EffectPath.Where(entry => entry.Key != EffectConfig.FightUiAtlas), entry =>
        {
            var effect = world.Instantiate(entry.Value);
            var particles = effect.Child(GameConstVal.ParticleName).Require<Particles>();
            float liveTime = effect.Require<EffectNode>().GetLiveTime();
            // Endless particles never play out, so they are exempt; the 0.01 s allows for
            // rounding.
            Assert.True(
                particles.Effect!.IsEndless || particles.Duration <= liveTime + 0.01f,
                $"It plays {particles.Duration} s, and lives {liveTime} s.");
        });
    }
}
