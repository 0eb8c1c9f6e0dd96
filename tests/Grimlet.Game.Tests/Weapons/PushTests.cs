/*
 * Checks the direction of a push by comparing the movement of those hit with the AxisX of the node
 * that hit them. SetOff starts an area attack from its path, whether it is a bullet or part of a
 * pet; the hero's case builds its mark directly.
 */
namespace Grimlet.Game.Tests;

/// <summary>Which way those who are hit are thrown.</summary>
public sealed class PushTests
{
    [Theory]
    [InlineData("Prefabs/Bullet/RoleBullet/snowman_burst")]
    [InlineData("Prefabs/Bullet/RoleBullet/bullet_RobotSkill02")]
    [InlineData("Pet/Shots/landing")]
    [InlineData("Prefabs/Pet/DeathWalker/Whirl")]
    public void An_area_throws_all_that_it_strikes_along_its_heading(string area)
    {
        using var game = TestGame.WatchingHelpers();
        var middle = new Vector3(0f, 6f, 0f);
        // Four monsters stand at 45, 135, 225 and 315 degrees around the middle. A push outwards
        // from the centre would send some of them against the heading and fail.
        var ring = Enumerable.Range(0, 4).Select(side => Maths.Direction(side * 90f + 45f).WithZ() * 1.6f)
            .Select(offset => game.Spawn(GameDriver.Shambler, offset.X, middle.Y + offset.Y)).ToList();
        game.Step(5);

        var heading = SetOff(game, area, middle).Node.AxisX;
        game.RunUntil(() => ring.TrueForAll(monster => monster.GetHpRate() < 1), 1f);
        var before = ring.ConvertAll(monster => monster.Node.Position);
        game.Step(3);

        // A product above 0.7 allows about 45 degrees of deviation, one above 0.95 only about 18.
        foreach (var (monster, start) in ring.Zip(before))
            Assert.True(Vector3.Dot((monster.Node.Position - start).Normalized(), heading) > 0.7f, $"thrown to {monster.Node.Position - start}");
    }

    [Theory]
    [InlineData(-0.5f, 0f)]
    [InlineData(0f, 0.5f)]
    public void A_snipers_mark_throws_the_hero_along_its_heading(float x, float y)
    {
        using var game = TestGame.InArena();
        var mark = game.App.gResMgr.Instantiate<SniperrifleBullet>("Monster/Shot/Mark");
        // Starts across from the direction in which the hero is to fly.
        mark.Init(null!, new Vector3(-x, -y, 0f), 0f, 0f, 0f, 1f, 0.1f);

        game.RunUntil(() => game.Hero.Node.Position.Length() > 0.3f, 1f);

        Assert.True(Vector3.Dot(game.Hero.Node.Position.Normalized(), mark.Node.AxisX) > 0.95f);
    }

    private static BaseBullet SetOff(TestGame game, string area, Vector3 middle)
    {
        // A pet's area is no bullet of its own. The third part of the path names the pet to
        // summon, the fourth the child node that carries the area.
        if (area.StartsWith("Prefabs/Pet/"))
        {
            string[] parts = area.Split('/');
            var pet = game.Summon(parts[2]);
            pet.Node.Position = middle;
            var reach = pet.Node.Find(parts[3])!.Require<PetHitArea>();
            reach.Run(1);
            return reach;
        }

        var bullet = Projectile.Make<BaseBullet>(area);
        // This bullet starts from a position, the others from a node, so those get one made for
        // the purpose.
        if (bullet is ManiacJumpBullet landing)
            landing.Init(1, middle);
        else
            bullet.Init(1, new Node("Place") { Position = middle });
        return bullet;
    }
}
