/*
 * Builds effects in Read, which fills the fields, checks the layers and merges in the included
 * ones. Included effects are looked up in this same catalog, so Build can re-enter itself.
 */
namespace Grimlet.Engine;

/// <summary>The particle effects of content/effects.</summary>
public sealed class EffectCatalog(ContentLibrary content) : AssetCatalog<ParticleEffect>(content, "effects")
{
    private readonly HashSet<string> _building = new(StringComparer.OrdinalIgnoreCase);

    protected override ParticleEffect Build(string name, ContentNode definition)
    {
        lock (_building)
        {
            // The lock lets its own thread in again but holds others out, so a name still here
            // means a cycle, as when a includes b and b includes a.
            if (!_building.Add(name))
                throw definition.Error($"'{name}' includes itself");
            try
            {
                return Read(definition);
            }
            finally
            {
                _building.Remove(name);
            }
        }
    }

    private static void Validate(ParticleLayer layer, ContentNode source)
    {
        // Throws when both or neither are given: without a sprite and with None, both sides are
        // true.
        if (layer.Sprite is null == (layer.Solid == ParticleSolid.None))
            throw source.Error("a layer needs either a 'sprite' or a 'solid'");
        if (layer.Life.X <= 0 || layer.Life.Y < layer.Life.X)
            throw source.Error("'life' must be above zero, the shorter first");
        if (layer.Grow.Length == 0 || layer.Fade.Length == 0 || layer.Color.Length == 0)
            throw source.Error("'grow', 'fade' and 'color' need at least one value");
        if (layer.Stay != ParticleStay.Once && layer.Rate > 0)
            throw source.Error("particles that stay would pile up at a 'rate'; give a 'count'");
    }

    private ParticleEffect Read(ContentNode definition)
    {
        var effect = new ValueReader(Content).ReadFields<ParticleEffect>(definition);
        foreach (var (layer, source) in effect.Layers.Zip(definition["layers"]?.Items ?? []))
            Validate(layer, source);
        // Comes after the checks, because it puts included layers first and Zip would then pair
        // layers with the wrong nodes.
        effect.Complete();
        return effect;
    }
}
