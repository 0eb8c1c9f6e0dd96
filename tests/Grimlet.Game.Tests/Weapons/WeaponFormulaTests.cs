/*
 * Checks weapon arithmetic by direct calls: the angles and offsets of a fan of bullets, the bonus
 * damage a pooled bullet carries, and the numbers put into skill texts. Only the bullet test
 * starts a game, because its cap is measured against a spawned monster's health.
 */
namespace Grimlet.Game.Tests;

/// <summary>The arithmetic of volleys, extra damage and skill texts.</summary>
public sealed class WeaponFormulaTests
{
    [Fact]
    public void A_fan_is_centred_and_fired_line_by_line()
    {
        var fan = new Fan(Count: 3, Curves: 2, Gap: 0.25f, AngleStep: 10f);

        // Places run through the offsets first: 0 to 2 share the angle -5, and place 3 starts over
        // at 5. Two curves 10 degrees apart lie half a step to either side.
        Assert.Equal(
            [(-5f, -0.25f), (-5f, 0f), (-5f, 0.25f), (5f, -0.25f), (5f, 0f), (5f, 0.25f)],
            Enumerable.Range(0, fan.Size).Select(place => (fan.AngleOf(place), fan.OffsetOf(place))));
        // The plain product of -1 and -1 would be 1, so negative counts must be treated as none.
        Assert.Equal(0, (fan with { Count = -1, Curves = -1 }).Size);
    }

    [Fact]
    public void Extra_damage_is_capped_by_a_share_of_health_and_forgotten_in_the_pool()
    {
        using var game = TestGame.InArena();
        var monster = game.Spawn(1001, 0f, 20f);
        var pool = game.App.gGameCtrl.BulletCache;
        var bullet = pool.GetBullet(BulletConfig.Bullet_Mg);
        bullet.Init(100, game.Hero.Node);

        // On a base of 100, a share of 0 means no cap (100 + 10 * 100 = 1100), and a multiple of 0
        // adds nothing whatever the share.
        foreach (var (share, multiple, expected) in new[] { (0, 10, 1100), (0.6, 0, 100), (0.6, 10, 100 + 0.6 * monster.GetMaxHp()) })
        {
            bullet.SetExternDamageInfo(share, multiple);
            Assert.Equal(expected, bullet.GetDamage(monster), 0.001);
        }

        // The pool must hand back this very bullet, or the last check would say nothing about a
        // bonus left over from its earlier use.
        bullet.Recycle();
        Assert.Same(bullet, pool.GetBullet(BulletConfig.Bullet_Mg));
        Assert.Equal(100, bullet.GetDamage(monster));
    }

    [Theory]
    [InlineData("weapon_tornado", 1, "{0}|{1}", "1|4")]
    [InlineData("weapon_tornado", 4, "{0}|{1}", "1|12")]
    [InlineData("weapon_crossbow", 2, "{0}", "30")]
    [InlineData("weapon_elecrossbow", 3, "{0}|{1}", "3|2")]
    [InlineData("weapon_firecrossbow", 2, "{0}", "30")]
    [InlineData("weapon_rpg", 1, "{0}", "1.2")]
    [InlineData("weapon_deadbyfuture", 1, "{0}|{1}", "20|600")]
    [InlineData("weapon_tornado_super", 1, "{0}", "{0}")]
    [InlineData("weapon_scatter", 5, "{0}|{1}", "7|2")]
    [InlineData("weapon_patriot", 5, "{0}|{1}", "80|300")]
    [InlineData("weapon_deadbyfuture", 5, "{0}", "40")]
    [InlineData("weapon_mg", 5, "{0}", "{0}")]
    public void A_skill_text_takes_the_numbers_of_its_step(string weapon, int step, string text, string expected) => Assert.Equal(
        expected,
        step < MainGun.TopStep
            ? WeaponSkillConfig.GetNormalSkillStrShowVal(text, weapon, step)
            : WeaponSkillConfig.GetSuperSkillStrShowVal(text, weapon));
}
