/*
 * Puts one weapon at a chosen step on a firing range, sets dummies or monsters at measured places,
 * and runs the game until an effect shows or the time is up. Effects are read from outside the
 * weapon: damage dealt, health lost by a bystander, buffs on a target, or bullets found in the
 * world. Many cases come in pairs, a step with the effect and one without, so a test notices an
 * effect that is missing as well as one that comes too early. Where nothing is expected, the whole
 * time limit has to pass.
 */
using static Grimlet.Game.Tests.Firing;

namespace Grimlet.Game.Tests;

/// <summary>What a step or a raised form adds to a weapon.</summary>
public sealed class WeaponSkillTests
{
    [Theory]
    [InlineData("mg", 4, 7)]
    [InlineData("scatter", 4, 7)]
    [InlineData("shotgun", 4, 6)]
    [InlineData("patriot", 1, 5)]
    [InlineData("bubble", 1, 5)]
    [InlineData("bouncegun", 1, 2)]
    [InlineData("howitzer", 6, 8)]
    [InlineData("boomerang", 1, 2)]
    public void The_raised_form_fires_more_in_one_interval(string weapon, int plain, int raised)
    {
        // Each step gets a game of its own, so bullets and cooldowns of the plain form cannot leak
        // into the count of the raised one.
        foreach (var (step, expected) in new[] { (0, plain), (MainGun.TopStep, raised) })
        {
            using var game = TestGame.Started();
            var range = new FiringRange(game, "weapon_" + weapon, step, Unkillable);
            game.SpawnDummy(0f, 5.5f);
            var fired = new HashSet<BaseBullet>();
            bool Count()
            {
                // The "or" belongs to the type pattern, so both kinds of bullet must also be
                // enabled and come from this gun. The set counts a bullet once, however many
                // frames it is seen in.
                fired.UnionWith(game.World.FindAll<BaseBullet>().Where(bullet =>
                    bullet is StraightBullet or BoomerangeBullet && bullet.Enabled && bullet.GetBulletId() == range.Gun.SourceId));
                return fired.Count > 0;
            }

            // Counting starts in the frame of the first bullet and goes on after each later frame,
            // so bullets that vanish early are still included. Stopping at 0.7 of the firing
            // interval keeps the next volley out.
            game.RunUntil(Count);
            game.AfterFrame += () => Count();
            game.Run(range.Gun.GetDtTime() * 0.7f);
            Assert.Equal(expected, fired.Count);
        }
    }

    [Fact]
    public void The_weapons_that_burning_gems_feed_are_those_that_burn()
    {
        // Mismatches are gathered instead of asserted one by one, so a single run names all
        // weapons whose entry in SetsAlight disagrees with what they do.
        var wrong = new List<string>();
        foreach (var weapon in FiringRange.Weapons(ContentLibrary.Shipped))
        {
            bool isMain = weapon.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON;
            // A main weapon is tried at its own starting level and at the top step; Distinct saves
            // a second run when the two are equal. Other weapons are tried at 0 and 1.
            foreach (int step in isMain ? new[] { weapon.qualevel, MainGun.TopStep }.Distinct() : [0, 1])
            {
                using var game = TestGame.Started();
                _ = new FiringRange(game, weapon.name, step, Unkillable);
                var target = game.SpawnDummy(0f, 3f);
                // Either of two buffs counts as burning. A weapon that does not burn uses up the
                // full 8 seconds.
                bool burns = game.TryRunUntil(() => target.CheckHasFireBuff() || target.GetBuff(AiBuffType.WinterFireBuff) is not null, 8f);
                if (burns != WeaponSkillConfig.SetsAlight(weapon.name, step))
                    wrong.Add($"{weapon.name} at step {step} burns: {burns}");
            }
        }

        Assert.Empty(wrong);
    }

    // Each is stopped at its first hit; what comes after that is the return, the cluster, the cloud or the fire.
    [Theory]
    [InlineData("boomerang", 0, 5f, 0, true)]
    [InlineData("hgrenade", 0, 5f, 8, false)]
    [InlineData("hgrenade", 1, 5f, 8, true)]
    [InlineData("destroyer", 0, 5f, 8, true)]
    [InlineData("mine", 1, 2.2f, 0, false)]
    [InlineData("mushroom", 0, 2.2f, 0, true)]
    [InlineData("charmroom", 0, 2.2f, 0, false)]
    [InlineData("charmroom", 1, 2.2f, 0, true)]
    [InlineData("snowleopard", 0, 3f, 0, true)]
    public void Some_second_weapons_strike_again_after_their_first_hit(string weapon, int step, float distance, int around, bool again)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, "weapon_" + weapon, step, Unkillable);
        game.SpawnDummy(0f, distance);
        // With 8 around, the extra dummies stand every 45 degrees, 3 away from the first one. With
        // 0 the range is empty, so the division by zero is never reached.
        foreach (var spot in Enumerable.Range(0, around).Select(i => Maths.Direction(360f * i / around) * 3f))
            game.SpawnDummy(spot.X, distance + spot.Y);
        game.RunUntil(() => game.DamageDealt > 0, 15f);
        // With the gun off, later damage cannot come from a fresh shot. The two further steps let
        // what belongs to the first hit land before the sum is noted.
        range.Gun.Enabled = false;
        game.Step(2);
        double first = game.DamageDealt;

        Assert.Equal(again, game.TryRunUntil(() => game.DamageDealt > first, 2f));
    }

    [Theory]
    [InlineData("crossbow", 4, 5f, 1.7f, 7.2f, false)]
    [InlineData("crossbow", 5, 5f, 1.7f, 7.2f, true)]
    [InlineData("traps", 0, 2.2f, 2.3f, 1.2f, false)]
    [InlineData("traps", 1, 2.2f, 2.3f, 1.2f, true)]
    [InlineData("elecmine", 0, 2.2f, 2.5f, 4.5f, true)]
    public void Splits_blasts_and_chains_reach_a_bystander(string weapon, int step, float distance, float x, float y, bool expected)
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, "weapon_" + weapon, step, Unkillable);
        // The bystander stands clear of the straight line to the target. For the crossbow it is
        // 1.7 aside and 2.2 beyond, about 2.8 from the target, so it is reached by what the hit
        // sets off.
        var bystander = game.SpawnDummy(x, y);
        game.SpawnDummy(0f, distance);

        // A trap is wound up for four seconds first.
        Assert.Equal(expected, game.TryRunUntil(() => bystander.GetCurHp() < bystander.GetMaxHp(), weapon == "traps" ? 7.5f : 3f));
    }

    [Theory]
    [InlineData(4, 1)]
    [InlineData(5, 1 + WeaponShotGunSkillCfg.InCreaseDamageParam)]
    public void The_top_shotgun_hits_harder_close_by(int step, double factor)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WShotGun, step, Unkillable);
        game.SpawnDummy(0f, 2f);
        game.RunUntil(() => game.DamageDealt > 0);

        // Damage divided by that of one bullet gives the number of hits, which must equal the
        // bullets of the volley times the factor. The run stops in the first frame with damage, so
        // the whole volley has to land in that frame.
        Assert.Equal(range.Gun.GetBulletCurves() * factor, game.DamageDealt / range.Gun.GetDamage(), 0.001);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void The_top_sniper_kills_outright(int step, bool kills)
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, GameConstVal.WAwp, step, Unkillable);
        var walker = game.SpawnDummy(0f, 6f);

        // At step 4 the walker has to outlive all 40 seconds, while at step 5 the run ends with
        // its death.
        Assert.Equal(kills, game.TryRunUntil(() => walker.InDeath, 40f));
    }

    [Theory]
    [InlineData("laser", 5, AiBuffType.Dizzy, true)]
    [InlineData("laser", 4, AiBuffType.Dizzy, false)]
    [InlineData("firegun", 5, AiBuffType.FireBuff, true)]
    [InlineData("firegun", 4, AiBuffType.FireBuff, false)]
    [InlineData("rpg", 1, AiBuffType.FireBuff, true)]
    [InlineData("rpg", 0, AiBuffType.FireBuff, false)]
    [InlineData("elecgun", 0, AiBuffType.MoveSpeed, true)]
    [InlineData("firecrossbow", 4, AiBuffType.FireBuff, true)]
    [InlineData("firecrossbow", 5, AiBuffType.FireBuffB, true)]
    [InlineData("icecrossbow", 0, AiBuffType.FrozenA, false)]
    [InlineData("icecrossbow", 4, AiBuffType.FrozenA, true)]
    [InlineData("icecrossbow", 5, AiBuffType.FrozenC, true)]
    [InlineData("elecrossbow", 4, AiBuffType.MoveSpeed, true)]
    [InlineData("boomcrossbow", 4, AiBuffType.FireBuff, true)]
    [InlineData("boomcrossbow", 5, AiBuffType.FireBuffC, true)]
    [InlineData("bubble", 4, AiBuffType.MoveSpeed, false)]
    [InlineData("bubble", 5, AiBuffType.MoveSpeed, true)]
    [InlineData("patriot", 4, AiBuffType.PatrotInjury, false)]
    [InlineData("patriot", 5, AiBuffType.PatrotInjury, true)]
    [InlineData("winterwyvern", 5, AiBuffType.FrozenA, true)]
    [InlineData("winterwyvern", 5, AiBuffType.WinterFireBuff, true)]
    [InlineData("icegrenade", 0, AiBuffType.FrozenA, true)]
    [InlineData("frozengrenade", 0, AiBuffType.FrozenB, true)]
    [InlineData("destroyer", 0, AiBuffType.Dizzy, false)]
    [InlineData("destroyer", 1, AiBuffType.Dizzy, true)]
    [InlineData("howitzer", 1, AiBuffType.FireBuff, true)]
    [InlineData("snowman", 0, AiBuffType.MoveSpeed, true)]
    [InlineData("snowman", 1, AiBuffType.FrozenA, true)]
    public void A_weapon_leaves_the_status_of_its_step(string weapon, int step, AiBuffType status, bool expected)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, "weapon_" + weapon, step, Unkillable);
        var monster = game.SpawnDummy(0f, 3.8f);

        // The rifle would shatter a deep freeze before it could be seen.
        game.Hero.GetWeaponMgr().GetFirstGun().Node.Active = range.IsMain;

        // An expected status ends the run as soon as it appears, so its limit can be generous. An
        // unexpected one costs its full time in each case, hence the shorter 6 seconds.
        Assert.Equal(expected, game.TryRunUntil(() => monster.GetBuff(status) is not null, expected ? 20f : 6f));
    }

    [Theory]
    [InlineData("ak47", 5, false)]
    [InlineData("elecgun", 0, true)]
    [InlineData("bouncegun", 0, true)]
    [InlineData("tornado", 4, false)]
    [InlineData("tornado", 5, true)]
    [InlineData("elecrossbow", 4, false)]
    [InlineData("elecrossbow", 5, true)]
    [InlineData("rpg", 4, false)]
    [InlineData("rpg", 5, true)]
    public void Chains_ricochets_and_bomblets_reach_a_monster_beside_the_line_of_fire(string gun, int step, bool expected)
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, "weapon_" + gun, step, Unkillable);
        game.SpawnDummy(0f, 5f);
        // The gun has half a second with the first dummy alone. The bystander then appears 3.4
        // aside and, at about 6.5 against 5 from the origin, is the farther of the two.
        game.Run(0.5f);
        var bystander = game.SpawnDummy(3.4f, 5.5f);

        Assert.Equal(expected, game.TryRunUntil(() => bystander.GetCurHp() < bystander.GetMaxHp(), 8f));
    }

    [Theory]
    [InlineData("ak47", 1, 12, 4)]
    [InlineData("ak47", 5, 6, 11)]
    [InlineData("laserX", 4, 4, 3)]
    [InlineData("laserX", 5, 4, 6)]
    [InlineData("awp", 2, 8, 3)]
    public void Every_so_many_shots_one_is_stronger(string gun, int step, int interval, double multiple)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, "weapon_" + gun, step, Unkillable);
        game.SpawnDummy(0f, 5f);

        // One shot more than the interval is fired, to show that the count starts over. For the
        // ak47 at step 1, shots 1 to 11 do plain damage, the 12th does four times as much, and the
        // 13th is plain again.
        for (int shot = 1; shot <= interval + 1; shot++)
        {
            // The run stops in the first frame in which the sum has grown, so the difference is
            // taken as the damage of one shot.
            double before = game.DamageDealt;
            game.RunUntil(() => game.DamageDealt > before, 2f);
            Assert.Equal(shot == interval ? multiple : 1, (game.DamageDealt - before) / range.Gun.GetDamage(), 0.001);
        }
    }

    [Theory]
    [InlineData(0, 0f)]
    [InlineData(4, WeaponTornadoGunSkillCfg.InMaxCreaseFireSpeed)]
    public void Whirlwinds_that_hit_quicken_the_gun_up_to_a_cap(int step, float gain)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WTornadoGun, step, Unkillable);
        // Only the gain over this value is compared, so a bonus the hero already has does not
        // matter.
        float before = game.Hero.GetBuffMgr().GetIncFireSpeed();
        game.SpawnDummy(0f, 5f);

        game.Run(6f);

        // At step 0 no gain is expected, which a gun that never hit would satisfy too. This rules
        // that out.
        Assert.True(game.DamageDealt > 0);
        Assert.Equal(gain, game.Hero.GetBuffMgr().GetIncFireSpeed() - before, 0.001f);
    }

    [Fact]
    public void A_charm_draws_a_walker_off_the_hero()
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, GameConstVal.WWeapon_Charmroom, 0, Unkillable);
        game.RunUntil(() => game.App.gBulletNode.GetInChildren<CharmMineBullet>() is not null);
        var charm = game.App.gBulletNode.GetInChildren<CharmMineBullet>()!.Node.Position;
        // The hero is moved 14 to the same side on which the walker appears 2.5 from the charm.
        // Chasing the hero would lead the walker away from the charm, so coming within 1.5 of it
        // shows the pull.
        game.Hero.Node.Position = charm + new Vector3(14f, 0f, 0f);
        var walker = game.Spawn(1001, charm.X + 2.5f, charm.Y);

        game.RunUntil(() => Vector3.Distance(walker.Node.Position, charm) < 1.5f, 2f);
    }
}
