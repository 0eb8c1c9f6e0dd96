/*
 * Runs one random crowd twice, in a world with the physics library's own broad phase and in one
 * with `BroadPhase`, and demands the same positions after each step. `Jostle` draws its random
 * numbers in an order that does not depend on where bodies are, so both runs get the same events
 * as long as the seed is equal. Any difference therefore comes from the contacts that the broad
 * phase reports.
 */
using nkast.Aether.Physics2D.Dynamics;
using Solver = nkast.Aether.Physics2D.Dynamics;
using SolverVector = nkast.Aether.Physics2D.Common.Vector2;

namespace Grimlet.Engine.Tests;

public sealed class BroadPhaseTests
{
    /// <summary>Since bodies push each other one after the other, a contact that is missing, late or out of turn soon shows.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Bodies_move_exactly_as_with_the_librarys_own_tree(int seed)
    {
        var expected = Jostle(new Solver.World(default(SolverVector)), seed);
        Assert.Equal(expected, Jostle(new Solver.World(new BroadPhase()) { Gravity = default }, seed));
    }

    /// <summary>Drives a crowd to the middle, while bodies come, go, are put elsewhere, or change their type or what they collide with.</summary>
    private static List<SolverVector> Jostle(Solver.World world, int seed)
    {
        var random = new Random(seed);
        List<Solver.Body> bodies = [];
        List<SolverVector> places = [];
        for (int step = 0; step < 250; step++)
        {
            // The crowd grows by one body a step until there are 60, and a removed one is replaced
            // in the next step.
            if (bodies.Count < 60)
                bodies.Add(Add());

            var picked = bodies[random.Next(bodies.Count)];
            // Four of the twelve draws change something, so two steps in three on average let the
            // crowd settle undisturbed.
            switch (random.Next(12))
            {
                case 0:
                    bodies.Remove(picked);
                    world.Remove(picked);
                    break;
                case 1:
                    var elsewhere = Place();
                    picked.SetTransformIgnoreContacts(ref elsewhere, 0);
                    break;
                case 2:
                    picked.BodyType = picked.BodyType == Solver.BodyType.Static ? Solver.BodyType.Dynamic : Solver.BodyType.Static;
                    break;
                case 3:
                    picked.FixtureList[0].CollidesWith = picked.FixtureList[0].CollidesWith == Category.All ? Category.None : Category.All;
                    break;
            }

            foreach (var body in bodies)
                body.LinearVelocity = body.Position * -2;
            world.Step(0.02f);
            // Places are kept for each step and not just the last, so a passing difference is
            // caught too.
            places.AddRange(bodies.Select(body => body.Position));
        }

        return places;

        SolverVector Place() => new(random.NextSingle() * 10 - 5, random.NextSingle() * 10 - 5);

        Solver.Body Add()
        {
            var body = world.CreateBody(Place(), 0, Solver.BodyType.Dynamic);
            body.FixedRotation = true;
            // About one body in ten keeps continuous collision, so that path through the broad
            // phase is covered as well.
            body.IgnoreCCD = random.Next(10) > 0;
            body.CreateCircle(0.3f + random.NextSingle() / 2, density: 1);
            return body;
        }
    }
}
