namespace Grimlet.Engine;

/// <summary>Lights the world by a mood. Of those that are enabled the latest one counts, so a map's own overrides the default.</summary>
public sealed class Sunlight : Component
{
    /// <summary>The one that lights the world, or none.</summary>
    public static Sunlight? Current => World.Current.Get<RenderSystem>().Suns is [.., var latest] ? latest : null;

    /// <summary>The look by day.</summary>
    [Tunable] public Mood Mood { get; set; } = Mood.Plain;

    /// <summary>The look by night, for a place that has one.</summary>
    [Tunable] public Mood? NightMood { get; set; }

    /// <summary>From 0 for the day's look to 1 for the night's.</summary>
    [Tunable] public float Night { get; set; }

    /// <summary>One bit for each layer whose nodes throw their <see cref="BlobShadow"/>, under whichever sun.</summary>
    public static int ShadowLayers
    {
        get => World.Current.Get<RenderSystem>().ShadowLayers;
        set => World.Current.Get<RenderSystem>().ShadowLayers = value;
    }

    internal Mood Blended => NightMood is null || Night <= 0 ? Mood : Night >= 1 ? NightMood : Mood.Lerp(Mood, NightMood, Night);

    protected override void OnEnable() => World.Get<RenderSystem>().Suns.Add(this);

    protected override void OnDisable() => World.Get<RenderSystem>().Suns.Remove(this);
}
