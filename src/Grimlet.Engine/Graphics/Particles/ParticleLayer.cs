namespace Grimlet.Engine;

/// <summary>How long a particle stays.</summary>
public enum ParticleStay
{
    /// <summary>For one life.</summary>
    Once,

    /// <summary>Until the effect stops, going through its ramps once in every life.</summary>
    Cycle,

    /// <summary>Until the effect stops, resting at the end of its ramps.</summary>
    Hold,
}

/// <summary>
/// One kind of particle in an effect. Lengths are in the node's units, angles in degrees and times in seconds. A pair is a range
/// from which each particle draws; a ramp is a list of values spread evenly over a particle's life.
/// </summary>
public sealed class ParticleLayer
{
    private Bitmap? _bitmap;

    /// <summary>The picture of a flat particle.</summary>
    public Sprite? Sprite { get; init; }

    /// <summary>The shape of a solid particle, in place of a sprite.</summary>
    public ParticleSolid Solid { get; init; }

    /// <summary>Glows: a sprite only brightens what is behind it, and a solid ignores the light.</summary>
    public bool Glow { get; init; }

    /// <summary>Where a sprite takes its turn in the world. On the ground it lies there however high the node is.</summary>
    public DrawLayer On { get; init; } = DrawLayer.Air;

    public Facing Facing { get; init; }

    /// <summary>Particles in each burst.</summary>
    public int Count { get; init; } = 1;

    /// <summary>Bursts a second; with none there is one burst.</summary>
    public float Rate { get; init; }

    /// <summary>When the first burst comes.</summary>
    public float Delay { get; init; }

    /// <summary>How long bursts go on coming; until the effect is stopped unless given.</summary>
    public float For { get; init; } = float.PositiveInfinity;

    public Vector2 Life { get; init; } = new(0.5f);

    public ParticleStay Stay { get; init; }

    /// <summary>Particles stay where the node was when they were born instead of moving with it.</summary>
    public bool Trails { get; init; }

    /// <summary>The middle of where particles are born.</summary>
    public Vector3 At { get; init; }

    /// <summary>The size of a box around that in which they are scattered.</summary>
    public Vector3 Box { get; init; }

    /// <summary>How far out along its heading a particle is born.</summary>
    public Vector2 Radius { get; init; }

    /// <summary>The direction about z in which it flies.</summary>
    public Vector2 Heading { get; init; } = new(0, 360);

    /// <summary>Spaces a burst's headings evenly instead of at random.</summary>
    public bool Even { get; init; }

    /// <summary>How steeply it flies upwards; 90 is straight up.</summary>
    public Vector2 Climb { get; init; }

    public Vector2 Speed { get; init; }

    /// <summary>How quickly it slows: it comes to rest after speed / drag units.</summary>
    public float Drag { get; init; }

    /// <summary>A steady velocity on top of its own, as of rising smoke.</summary>
    public Vector3 Drift { get; init; }

    /// <summary>An acceleration. One towards +z is gravity: the particle then stops at the node's z = 0.</summary>
    public Vector3 Pull { get; init; }

    /// <summary>Degrees a second that it circles around <see cref="At"/>.</summary>
    public float Orbit { get; init; }

    /// <summary>Its width.</summary>
    public Vector2 Size { get; init; } = Vector2.One;

    /// <summary>Multiplies its length: along x for a sprite, upwards for a solid.</summary>
    public float Stretch { get; init; } = 1;

    /// <summary>Shifts a sprite by shares of its own size, so that it turns and grows about another point than its middle.</summary>
    public Vector2 Shift { get; init; }

    /// <summary>A ramp that multiplies its size.</summary>
    public float[] Grow { get; init; } = [1];

    /// <summary>The angle at which it starts.</summary>
    public Vector2 Turn { get; init; }

    /// <summary>Degrees a second that it turns.</summary>
    public Vector2 Spin { get; init; }

    /// <summary>A ramp of colours.</summary>
    public ParticleColor[] Color { get; init; } = [ParticleColor.Main];

    /// <summary>Gives each particle one colour from the list for life, instead of running through them.</summary>
    public bool Mixed { get; init; }

    /// <summary>A ramp of opacity.</summary>
    public float[] Fade { get; init; } = [1];

    internal bool IsEndless => Stay != ParticleStay.Once || Rate > 0 && float.IsInfinity(For);

    /// <summary>When its last particle has gone or, for an endless layer, its first.</summary>
    internal float Duration => Delay + (Rate > 0 && !IsEndless ? For : 0) + Life.Y;

    /// <summary>No particle shows further than this from the node.</summary>
    internal float Reach =>
        At.Length() + Box.Length() / 2 + Radius.Y
            + MathF.Max(MathF.Abs(Speed.X), MathF.Abs(Speed.Y)) * Travel(Life.Y) + Drift.Length() * Life.Y
        + Pull.XY().Length() * Life.Y * Life.Y / 2 + Size.Y * Grow.Max() * MathF.Max(Stretch, 1) * (0.71f + Shift.Length());

    internal Paint Paint =>
        new(_bitmap ??= Sprite?.GetBitmap(Sprite.Size * SpriteRenderer.PixelsPerUnit), Glow ? Blend.Screen : Blend.Normal);

    /// <summary>The distance flown at a starting speed of one.</summary>
    internal float Travel(float age) => Drag > 0 ? (1 - MathF.Exp(-Drag * age)) / Drag : age;
}
