namespace Grimlet.Game.Tests;

/// <summary>Which way those who are hit are thrown.</summary>
public sealed class PushTests
{
    [Theory]
    [InlineData("Prefabs/Bullet/RoleBullet/snowman_burst")]
    [InlineData("Prefabs/Bullet/RoleBullet/bullet_RobotSkill02")]
    [InlineData("Pet/Shots/landing")]
    [InlineData("Prefabs/Pet/DeathWalker/Whirl")]
    public void A_blast_throws_monsters_away_from_its_middle(string blast)
    {
        using var game = TestGame.WatchingHelpers();
        var middle = new Vector3(0f, 6f, 0f);
        var ring = Enumerable.Range(0, 4).Select(side => Maths.Direction(side * 90f + 45f).WithZ() * 1.6f)
            .Select(offset => game.Spawn(GameDriver.Shambler, offset.X, middle.Y + offset.Y)).ToList();
        game.Step(5);

        SetOff(game, blast, middle);
        game.RunUntil(() => ring.TrueForAll(monster => monster.GetHpRate() < 1), 1f);
        var before = ring.ConvertAll(monster => monster.Node.Position);
        game.Step(3);

        foreach (var (monster, start) in ring.Zip(before))
        {
            var push = (monster.Node.Position - start).Normalized();
            Assert.True(Vector3.Dot(push, (start - middle).Normalized()) > 0.7f, $"thrown {push} from {start - middle}");
        }
    }

    [Theory]
    [InlineData(-0.5f, 0f)]
    [InlineData(0f, 0.5f)]
    public void A_snipers_mark_throws_the_hero_away_from_its_middle(float x, float y)
    {
        using var game = TestGame.InArena();
        var mark = game.App.gResMgr.Instantiate<SniperrifleBullet>("Monster/Shot/Mark");
        mark.Init(null!, new Vector3(-x, -y, 0f), 0f, 0f, 0f, 1f, 0.1f);

        game.RunUntil(() => game.Hero.Node.Position.Length() > 0.3f, 1f);

        Assert.True(Vector3.Dot(game.Hero.Node.Position.Normalized(), new Vector3(x, y, 0f).Normalized()) > 0.95f);
    }

    private static void SetOff(TestGame game, string blast, Vector3 middle)
    {
        var place = new Node("Place") { Position = middle };
        if (blast.StartsWith("Prefabs/Pet/"))
        {
            string[] parts = blast.Split('/');
            var pet = game.Summon(parts[2]);
            pet.Node.Position = middle;
            pet.Node.Find(parts[3])!.Require<PetHitArea>().Run(1);
        }
        else if (Projectile.Make<BaseBullet>(blast) is ManiacJumpBullet landing)
        {
            landing.Init(1, middle);
        }
        else
        {
            Projectile.Make<BaseBullet>(blast).Init(1, place);
        }
    }
}
