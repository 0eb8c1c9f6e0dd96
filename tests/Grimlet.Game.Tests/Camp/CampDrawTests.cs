/*
 * Compares what the renderer is given for a camp with a hundred survivors and for a fight with a
 * hundred monsters, and requires the camp to need no more meshes and no more triangles.
 */
namespace Grimlet.Game.Tests;

public sealed class CampDrawTests
{
    private const int Walker = 1001;

    [Fact]
    public void The_full_camp_draws_no_more_than_a_fight_with_a_hundred_monsters()
    {
        var fight = Measure(() => TestGame.InFight(100008), game =>
        {
            var hero = game.Hero.Node.Position;
            // Lays a grid of ten by ten around the hero: columns 1 apart from -4.5 to 4.5, rows
            // 1.5 apart from -5 to 8.5.
            for (int i = 0; i < 100; i++)
                game.Spawn(Walker, hero.X + i % 10 - 4.5f, hero.Y + 1.5f * (i / 10) - 5);
        });
        var camp = Measure(() => TestGame.AtHub(25), game =>
        {
            game.SettleCamp(100);
            game.TurnCampDay();
            game.EnterCamp();
            game.Run(20f);
        });

        Assert.True(camp.Meshes <= fight.Meshes && camp.Triangles <= fight.Triangles, $"camp {camp}, fight {fight}");
    }

    private static (int Meshes, int Triangles) Measure(Func<TestGame> start, Action<TestGame> fill)
    {
        using var game = start();
        fill(game);
        game.Step(3);
        var list = new DrawList();
        // Counts from the draw list, so what the renderer leaves out does not weigh on either
        // side.
        game.World.Get<RenderSystem>().Draw(list);
        var meshes = list.Passes.ToArray().SelectMany(pass => pass.Meshes).ToList();

        // An outline is a second drawing of its mesh.
        meshes.AddRange(meshes.FindAll(draw => draw.Outline.A > 0));
        return (meshes.Count, meshes.Sum(draw => draw.Mesh.TriangleCount));
    }
}
