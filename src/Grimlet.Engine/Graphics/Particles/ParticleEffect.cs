namespace Grimlet.Engine;

/// <summary>The recipe of an effect, from content/effects, shared by every <see cref="Particles"/> that plays it.</summary>
public sealed class ParticleEffect : IContentValue<ParticleEffect>
{
    /// <summary>What "main" stands for unless a use says otherwise.</summary>
    public Color Color { get; init; } = Color.White;

    /// <summary>What "accent" stands for unless a use says otherwise.</summary>
    public Color Accent { get; init; } = Color.White;

    /// <summary>Effects whose layers come before this one's own, in this one's colours.</summary>
    public ParticleEffect[] Include { get; init; } = [];

    /// <summary>Drawn in this order.</summary>
    public ParticleLayer[] Layers { get; set; } = [];

    /// <summary>Seconds until it has played out or, for an endless one, has reached its full strength.</summary>
    public float Duration { get; private set; }

    /// <summary>Whether it goes on until it is stopped.</summary>
    public bool IsEndless { get; private set; }

    internal float Reach { get; private set; }

    internal float LongestLife { get; private set; }

    internal bool Trails { get; private set; }

    static ParticleEffect IContentValue<ParticleEffect>.Read(ContentNode node, ContentLibrary content) =>
        content.Catalog<EffectCatalog>().Require(node);

    internal void Complete()
    {
        Layers = [.. Include.SelectMany(effect => effect.Layers), .. Layers];
        foreach (var layer in Layers)
        {
            Duration = MathF.Max(Duration, layer.Duration);
            Reach = MathF.Max(Reach, layer.Reach);
            LongestLife = MathF.Max(LongestLife, layer.Life.Y);
            IsEndless |= layer.IsEndless;
            Trails |= layer.Trails;
        }
    }
}
