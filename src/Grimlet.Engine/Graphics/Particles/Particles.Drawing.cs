/*
 * Draws a playing effect from its time alone, with no particle kept between frames. Draw walks the
 * layers, DrawParticles finds the bursts that may still be alive, and DrawParticle gives one
 * particle its age, size and colour before DrawSprite or DrawSolid places it. The random numbers
 * come from a Scatter with the same seeds in every frame, so a particle keeps its look. They are
 * taken in a set order, so a draw added or moved changes the ones after it.
 */
namespace Grimlet.Engine;

public sealed partial class Particles
{
    /// <summary>Leaves room in a particle's seed for the layer it belongs to.</summary>
    private const int SeedsPerLayer = 4096;

    protected internal override void Draw(DrawContext context)
    {
        if (!IsPlaying)
            return;

        // Size is applied before the node's pose, so it scales distances and speeds as well as the
        // particles themselves.
        var matrix = Matrix4x4.CreateScale(Size) * context.MatrixOf(Node);
        for (int index = 0; index < Effect!.Layers.Length; index++)
            DrawParticles(context, Effect.Layers[index], index * SeedsPerLayer, matrix);
    }

    /// <summary>
    /// Reads evenly spaced values at t from 0 to 1: with three values, 0.75 lands at place 1.5,
    /// halfway between the last two. At t = 1 the neighbour is clamped to the last value. There
    /// must be at least one value.
    /// </summary>
    private static float Ramp(float[] values, float t)
    {
        float place = t * (values.Length - 1);
        return float.Lerp(values[(int)place], values[Math.Min((int)place + 1, values.Length - 1)], place % 1);
    }

    private static Particle Fly(ParticleLayer layer, int number, float age, ref Scatter scatter)
    {
        // Even layers spread by number, so a count of 4 gives 0.125, 0.375, 0.625 and 0.875, and
        // take no random number here.
        float share = layer.Even ? (number + 0.5f) / layer.Count : scatter.Next();
        float heading = float.Lerp(layer.Heading.X, layer.Heading.Y, share) + layer.Orbit * age;
        var climb = Maths.Direction(scatter.In(layer.Climb));
        var direction = (Maths.Direction(heading) * climb.X).WithZ(-climb.Y);
        float speed = scatter.In(layer.Speed);

        var start = layer.At + layer.Box * scatter.InBox() + (Maths.Direction(heading) * scatter.In(layer.Radius)).WithZ();
        // Solved directly for the age, so no earlier frame is needed: a pull of 10 has moved a
        // particle by 20 at age 2.
        var position = start + direction * (speed * layer.Travel(age)) + layer.Drift * age + layer.Pull * (age * age / 2);
        var velocity = direction * (speed * MathF.Exp(-layer.Drag * age)) + layer.Drift + layer.Pull * age;
        // Up is negative z, so a downward pull stops at the effect's own zero height instead of
        // carrying particles below it.
        if (layer.Pull.Z > 0)
            position.Z = MathF.Min(position.Z, 0);

        float turn = scatter.In(layer.Turn) + scatter.In(layer.Spin) * age;
        return new Particle(position, velocity == Vector3.Zero ? direction : velocity, heading, turn, scatter.In(layer.Size));
    }

    private static void DrawSprite(DrawContext context, ParticleLayer layer, in Particle particle, in Matrix4x4 matrix, Color color)
    {
        float angle = layer.Facing == Facing.Outward ? particle.Heading + particle.Turn : particle.Turn;
        var (right, up) = context.Orient(layer.Facing, matrix, angle, particle.Velocity);
        right *= particle.Size * layer.Stretch / 2;
        up *= particle.Size / 2;
        // Here right and up are half extents, hence the doubling: a Shift.Y of 0.5 raises the
        // centre by half the height, which puts the lower edge on the particle.
        var center = Vector3.Transform(particle.Position, matrix) + (right * layer.Shift.X + up * layer.Shift.Y) * 2;
        if (layer.On == DrawLayer.Ground && !context.IsUi)
            center.Z = 0;
        context.Quads(layer.On).AddQuad(layer.Paint, center, right, up, UvRect.Whole, color);
    }

    private static void DrawSolid(DrawContext context, ParticleLayer layer, in Particle particle, in Matrix4x4 matrix, Color color)
    {
        var rotation = layer.Solid == ParticleSolid.Spike
            ? Maths.AboutZ(particle.Heading) * Maths.Euler(0, -particle.Turn, 0)
            : Maths.Euler(particle.Turn, particle.Turn * 0.7f, particle.Heading);
        // Stretching comes before turning, so it lengthens the solid along its own axis. The
        // position is set afterwards, so neither affects it.
        var local =
            Matrix4x4.CreateScale(particle.Size, particle.Size, particle.Size * layer.Stretch) * Matrix4x4.CreateFromQuaternion(rotation);
        local.Translation = particle.Position;
        context.AddMesh(
            new MeshDraw(ParticleSolids.Get(layer.Solid, layer.Glow), local * matrix) { Tint = color, IgnoresHaze = layer.Glow });
    }

    private void DrawParticles(DrawContext context, ParticleLayer layer, int seed, in Matrix4x4 matrix)
    {
        float time = Time;
        float lastBirth = MathF.Min(time, _stoppedAt) - layer.Delay;
        // Before the delay has passed nothing is born. Layers other than Once vanish at the stop,
        // while Once particles live out their lives.
        if (lastBirth < 0 || layer.Stay != ParticleStay.Once && time >= _stoppedAt)
            return;

        // Skips bursts older than the longest life. With no delay, a rate of 5, a longest life of
        // 1 and time 3, bursts 10 to 15 remain, if For allows.
        int first = (int)MathF.Ceiling(MathF.Max(time - layer.Delay - layer.Life.Y, 0) * layer.Rate);
        int last = (int)(MathF.Min(lastBirth, layer.For) * layer.Rate);
        for (int burst = first; burst <= last; burst++)
        {
            // Burst 0 is kept apart because a rate of 0 would make it 0 / 0.
            float born = layer.Delay + (burst == 0 ? 0 : burst / layer.Rate);
            var history = layer.Trails && _history is { Count: > 0 } ? _history : null;
            if (born < history?.JumpedAt)
                continue;

            // A trailing burst stays where the node was at its birth; others move along with the
            // node.
            var origin = history is null ? matrix : Matrix4x4.CreateScale(Size) * context.FromWorld(history.At(born));
            for (int number = 0; number < layer.Count; number++)
                DrawParticle(context, layer, number, time - born, origin, new Scatter(InstanceId + (_plays << 16), seed + number, burst));
        }
    }

    private void DrawParticle(DrawContext context, ParticleLayer layer, int number, float age, in Matrix4x4 matrix, Scatter scatter)
    {
        float life = scatter.In(layer.Life);
        if (layer.Stay == ParticleStay.Once && age >= life)
            return;

        // At age 2.5 with a life of 1, a cycling particle is at 0.5 and others hold at 1.
        float progress = layer.Stay == ParticleStay.Cycle ? Maths.Clamp01(age / life % 1) : Maths.Clamp01(age / life);
        var particle = Fly(layer, number, age, ref scatter);
        particle.Size *= Ramp(layer.Grow, progress);
        var color = context.Faded(ColorAt(layer, progress, scatter.Next()) * ShownTint);
        if (particle.Size <= 0 || color.A <= 0)
            return;

        if (layer.Solid == ParticleSolid.None)
            DrawSprite(context, layer, particle, matrix, color);
        else
            DrawSolid(context, layer, particle, matrix, color);
    }

    private Color ColorAt(ParticleLayer layer, float progress, float luck)
    {
        var (main, accent, colors) = (Color ?? Effect!.Color, Accent ?? Effect!.Accent, layer.Color);
        // Mixed layers pick one whole colour by luck, leaving no fraction to blend; others pass
        // through the list as they age.
        float place = layer.Mixed ? MathF.Floor(luck * colors.Length) : progress * (colors.Length - 1);
        var next = colors[Math.Min((int)place + 1, colors.Length - 1)];
        var color = Engine.Color.Lerp(colors[(int)place].Resolve(main, accent), next.Resolve(main, accent), place % 1);
        return color.WithAlpha(color.A * Ramp(layer.Fade, progress));
    }

    private record struct Particle(Vector3 Position, Vector3 Velocity, float Heading, float Turn, float Size);
}
