/*
 * Fires the main guns and second weapons at dummies, walkers and a boss, and checks damage, aim,
 * push, obstacles, pauses and clean-up. A FiringRange puts the weapon in the hero's hands at a
 * given step, and the test then spawns a target and runs until damage is booked. Expected damage
 * is worked out from the tables and the player's factors, and SourceOf gives the id it must be
 * booked under. Loops over steps, slants or weapons start a new game each time, so no damage or
 * bullets carry over. The order of set-up matters, as the weapon fires on its own once there is
 * something to hit.
 */
using System.Reflection;
using static Grimlet.Game.Tests.Firing;

namespace Grimlet.Game.Tests;

/// <summary>Every weapon fired at real monsters in a real fight.</summary>
public sealed class WeaponFiringTests
{
    // The factor is what the top step does to the first hit; the most is how many hits can land in its frame.
    [Theory]
    [InlineData("ak47", 1, 1)]
    [InlineData("mg", 1, 7)]
    [InlineData("scatter", 3, 7)]
    [InlineData("laser", 1.5, 1)]
    [InlineData("shotgun", 1, 6)]
    [InlineData("firegun", 1, 1)]
    [InlineData("crossbow", 1, 3)]
    [InlineData("rpg", 1, 1)]
    [InlineData("elecgun", 1, 1)]
    [InlineData("bouncegun", 1, 1)]
    [InlineData("awp", 1, 1)]
    [InlineData("laserX", 1, 1)]
    [InlineData("firecrossbow", 1, 1)]
    [InlineData("icecrossbow", 1, 1)]
    [InlineData("tornado", 1, 1)]
    [InlineData("bubble", 1, 2)]
    [InlineData("elecrossbow", 3, 3)]
    [InlineData("boomcrossbow", 1, 1)]
    [InlineData("patriot", 1, 1)]
    [InlineData("deadbyfuture", 15, 3)]
    [InlineData("winterwyvern", 1.5, 1)]
    public void A_main_gun_deals_its_table_damage_under_its_own_id_and_leaves_nothing_behind(string gun, double topFactor, int most)
    {
        // Checks the plain gun and its top step, each in a fresh game so that the damage totals
        // start at zero.
        foreach (int step in new[] { 0, MainGun.TopStep })
        {
            using var game = TestGame.Started();
            // Comes before the range is built, so the weapon is set up for the grown player whose
            // factors go into the expected hit.
            game.Grow();
            var range = new FiringRange(game, "weapon_" + gun, step, Unkillable, GrownPlayer.OwnLevel);
            var source = SourceOf(gun, raised: step > 0);
            // One hit is the gun's table value for the player's level, times the step's factor,
            // the player's factors and, at the top step, the row's own factor. A table value of 10
            // with a step factor of 1.2, a hero factor of 1.5, a top factor of 3 and the rest at 1
            // gives 54.
            double hit = game.Tables.GunDataConfig[GrownPlayer.OwnLevel].Column<double[]>(range.Item.name)![0]
                * game.Tables.GunsStepUpConfig.items[step].atkParam * game.HeroFactor() * game.TalentFactor()
                * CampBonus(game) * (step > 0 ? topFactor : 1);

            // The lightning gun's token hits of 1 come before its first real one.
            double tokens = gun == "elecgun" ? 2 * CampBonus(game) : 0;
            game.SpawnDummy(0f, 5f);
            // Waiting for more than the tokens keeps the lightning gun from passing on them. For
            // the other guns the limit is just 0.01.
            game.RunUntil(() => game.DamageBy(source) > tokens + 0.01, 5f);

            // Several bullets may land in the same frame, so the total is turned into a whole
            // number of hits first. With a hit of 20, a total of 60 gives 3 and passes if the row
            // allows 3. A total of 50 rounds to 2 hits, or 40, and fails the next check.
            double hits = Math.Round(game.DamageBy(source) / hit);
            Assert.InRange(hits, 1, most);
            Assert.Equal(hits * hit, game.DamageBy(source), tokens + 0.01);
            // Gives shots still in the air and their effects 2 s to end before the check for
            // leftovers.
            game.Run(2f);
            AssertNothingIsLeft(game, range.Gun);
        }
    }

    // The hits are those of the first frame that has any, in the plain and in the raised form. A mushroom's cloud adds its share to the
    // blast, and a raised trap explodes as it bites.
    [Theory]
    [InlineData("hgrenade", 5f, 1, 1)]
    [InlineData("boomerang", 5f, 1, 1)]
    [InlineData("mine", 2.2f, 1, 1)]
    [InlineData("howitzer", 5f, 1, 1)]
    [InlineData("icegrenade", 5f, 1, 1)]
    [InlineData("traps", 2.2f, 1, 2)]
    [InlineData("elecmine", 2.2f, 1, 1)]
    [InlineData("mushroom", 2.2f, 1.3, 1.3)]
    [InlineData("frozengrenade", 5f, 1, 1)]
    [InlineData("charmroom", 3f, 1, 1.3)]
    [InlineData("destroyer", 5f, 1, 1)]
    [InlineData("snowman", 5f, 1, 2)]
    [InlineData("snowleopard", 3f, 1, 1)]
    public void A_second_weapon_deals_its_table_damage_in_both_forms_and_leaves_nothing_behind(
        string weapon, float distance, double hits, double raisedHits)
    {
        foreach (int step in new[] { 0, 1 })
        {
            using var game = TestGame.Started();
            game.Grow();
            var range = new FiringRange(game, "weapon_" + weapon, step, Unkillable, GrownPlayer.OwnLevel);
            var source = SourceOf(weapon, raised: step > 0);

            // Mines follow the pass rather than the player.
            double basis = weapon == "mine"
                ? game.Fight.GetGunPassDataItem().weapon_mine[0]
                : game.BasisOf(range.Item.name) * game.TalentFactor() * game.RifleStepFactor();
            // The weapon's own factor and both camp factors apply to mines as well. Only the basis
            // differs, as it leaves out the talent and rifle step factors for them.
            double hit = basis * game.OwnFactor(range.Item) * game.CampFactor("buff_second") * CampBonus(game);

            // The rifle would push the dummy about, in and out of a blast.
            game.Hero.GetWeaponMgr().GetFirstGun().Node.Active = false;

            // The howitzer's ring always has a shell along +x.
            game.SpawnDummy(weapon == "howitzer" ? distance : 0f, weapon == "howitzer" ? 0f : distance);
            game.RunUntil(() => game.DamageBy(source) > 0, 15f);

            // The blast of a raised trap may come a frame after its bite.
            if (weapon == "traps")
                game.Step();

            // Damage is compared as a share of one hit. With a hit of 20, a mushroom must have
            // booked 26 in its first frame, which is 1.3, and a raised trap 40, which is 2.
            Assert.Equal(step > 0 ? raisedHits : hits, game.DamageBy(source) / hit, 3);
            AssertNothingIsLeft(game, range.Gun);
        }
    }

    /// <summary>
    /// The two theories are found by name through reflection, so they must stay public and keep the
    /// bare weapon name as their first argument.
    /// </summary>
    [Theory]
    [InlineData(nameof(A_main_gun_deals_its_table_damage_under_its_own_id_and_leaves_nothing_behind), ItemTypeConstVal.BASE_MAIN_WEAPON)]
    [InlineData(nameof(A_second_weapon_deals_its_table_damage_in_both_forms_and_leaves_nothing_behind), ItemTypeConstVal.SUB_WEAPON)]
    public void Every_weapon_of_the_item_table_has_a_row(string test, int kind)
    {
        using var game = TestGame.Started();
        var method = GetType().GetMethod(test)!;
        var tried = method.GetCustomAttributes<InlineDataAttribute>().Select(row => "weapon_" + row.GetData(method).Single()[0]);

        // Both lists are sorted and compared item by item, so a weapon without a row fails, and so
        // does a row that is doubled or has no item in the table.
        Assert.Equal(game.Tables.ItemTypeMapData[kind].Select(item => item.name).Order(), tried.Order());
    }

    [Theory]
    [InlineData("weapon_ak48_s")]
    [InlineData("weapon_tornado_super_s")]
    public void A_lent_gun_hits(string template)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WAK47, 0, Unkillable);
        // The gun is changed before there is a monster, so the rifle from the range has nothing to
        // hurt and the damage counted comes after the change.
        game.Hero.ChangeWeapon(template, 60f, 1f);
        game.SpawnDummy(0f, 5f);

        game.RunUntil(() => game.DamageDealt > 0, 3f);
        AssertNothingIsLeft(game, range.Gun);
    }

    [Theory]
    [InlineData("ak47")]
    [InlineData("rpg")]
    public void Shots_leave_the_way_that_a_running_hero_faces(string gun)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, "weapon_" + gun, 0, Unkillable);
        game.SpawnDummy(0f, 4f);
        float worst = 0f;
        // Looks at the angle in every frame and keeps the largest, so a short slip during a turn
        // is caught too. The gun points along its fire point's x axis, the hero's figure along its
        // y axis.
        game.BeforeFrame += () => worst = MathF.Max(worst, Maths.AngleBetween(range.Gun.FirePoint!.AxisX, game.Hero.Figure.AxisY));

        // Six holds of half a second each. They include straight reversals from A to D and from S
        // to W, where a gun that lags behind the figure would show the widest angle.
        foreach (var key in new[] { Key.A, Key.D, Key.D, Key.S, Key.W, Key.A })
            game.HoldKey(key, 0.5f);

        // Without any damage the gun might never have fired, and the angle would say little about
        // shots.
        Assert.True(game.DamageDealt > 0);
        Assert.InRange(worst, 0f, 3f);
    }

    [Fact]
    public void No_gun_drives_a_walker_round_the_hero()
    {
        // The weapon list comes from the shipped content because no game exists yet at this point.
        // Each gun then gets its own.
        foreach (var gun in FiringRange.Weapons(ContentLibrary.Shipped).Where(item => item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON))
        {
            using var game = TestGame.Started();
            _ = new FiringRange(game, gun.name, 0, Unkillable);
            var walker = game.Spawn(GameDriver.Shambler, 0f, 5f);
            // The angle is taken at the origin between the walker and straight up, where it
            // starts. Getting past 60 degrees within 4 s means it was pushed round instead of
            // back, and the gun's name is shown on failure.
            Assert.False(game.TryRunUntil(() => Maths.AngleBetween(walker.Node.Position, new Vector3(0f, 1f, 0f)) > 60f, 4f), gun.name);
        }
    }

    // The top step of the laser stuns with every beam, as it promises.
    [Fact]
    public void No_weapon_but_one_holds_a_boss_for_half_of_a_fight()
    {
        foreach (var weapon in FiringRange.Weapons(ContentLibrary.Shipped).Where(item => item.name != GameConstVal.WLaser))
        {
            using var game = TestGame.Started();
            // Second weapons are tried at step 1 and main guns at their top step.
            _ = new FiringRange(game, weapon.name, weapon.showtype == ItemTypeConstVal.SUB_WEAPON ? 1 : MainGun.TopStep, Unkillable);
            var boss = game.Spawn(3001, 0f, 6f);
            // Time may stand still after the boss is spawned. Counting begins only once it runs,
            // so those frames don't water down the share.
            game.RunUntil(() => BaseScene.TimeScale > 0f, 8f);
            int held = 0;
            int frames = 0;
            // Both sums are taken from the old values and stored together, so each frame adds one
            // to frames and at most one to held.
            game.BeforeFrame += () => (held, frames) = (held + (boss.HasSkillBrokenBuff() ? 1 : 0), frames + 1);

            game.Run(20f);

            // The boss must be free for more than half of the frames. Of 1200 frames at most 599
            // may be held.
            Assert.True(held < frames / 2, $"{weapon.name} held it for {held} of {frames} frames");
        }
    }

    [Theory]
    [InlineData("ak47", false)]
    [InlineData("laser", false)]
    [InlineData("laserX", false)]
    [InlineData("elecgun", false)]
    [InlineData("rpg", false)]
    [InlineData("awp", true)]
    [InlineData("tornado", true)]
    public void A_wall_stops_all_but_the_sniper_and_the_whirlwind(string gun, bool passes)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, "weapon_" + gun, 0, Unkillable);
        // The wall fills y from 3.3 to 3.7, between the hero's side and the monster at 7. Guns
        // that are stopped run for the whole 3 s, and their spent shots must be cleared away as
        // well.
        AddWall(game, new Vector3(0f, 3.5f, 0f), thickness: 0.4f);
        game.SpawnDummy(0f, 7f);

        Assert.Equal(passes, game.TryRunUntil(() => game.DamageDealt > 0, 3f));
        AssertNothingIsLeft(game, range.Gun);
    }

    // The wall stands across the line of fire, or slants along it so that only the shot's side touches it.
    [Theory]
    [InlineData("ak47")]
    [InlineData("mg")]
    [InlineData("scatter")]
    [InlineData("rpg")]
    [InlineData("crossbow")]
    [InlineData("laser")]
    [InlineData("laserX")]
    [InlineData("elecgun")]
    public void A_monster_wedged_between_the_hero_and_a_wall_is_hit(string gun)
    {
        foreach (float slant in new[] { 0f, 75f })
        {
            using var game = TestGame.Started();
            _ = new FiringRange(game, "weapon_" + gun, 0, Unkillable);
            var place = new Vector3(0f, 1f, 0f);
            // The wall's middle is 1.45 from the monster and half its thickness is 1, so its near
            // face is only 0.45 from the monster's middle at either slant.
            AddWall(game, place + Maths.Direction(slant + 90f).WithZ() * 1.45f, thickness: 2f, slant);

            // As in a level, the wall is there before the monster.
            game.Step(2);
            game.SpawnDummy(place.X, place.Y, kind: 2009);

            // Damage up to twice the camp bonus could be just the lightning gun's token hits, so
            // more than that is asked of every gun here.
            Assert.True(game.TryRunUntil(() => game.DamageDealt > 2 * CampBonus(game), 3f), $"{gun} beside a wall at {slant} degrees");
        }
    }

    [Theory]
    [InlineData("ak47")]
    [InlineData("firegun")]
    public void Fire_drives_a_monster_back_and_not_round_the_hero(string gun)
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, "weapon_" + gun, 0, Unkillable);
        var walker = game.Spawn(GameDriver.Shambler, 0f, 1.5f);
        float widest = 0f;
        // Keeps the widest angle from straight up that the walker reaches at any time. It starts
        // only 1.5 away, where about 0.55 to the side already makes 20 degrees.
        game.BeforeFrame += () => widest = MathF.Max(widest, Maths.AngleBetween(walker.Node.Position, Vector3.UnitY));

        game.Run(4f);

        Assert.InRange(widest, 0f, 20f);
    }

    [Theory]
    [InlineData("laser", 0)]
    [InlineData("laserX", 0)]
    [InlineData("laserX", MainGun.TopStep)]
    [InlineData("elecgun", 0)]
    public void A_beam_lights_an_oil_drum_on_its_way(string gun, int step)
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, "weapon_" + gun, step, Unkillable);
        // The drum lies at 3 and the monster at 5 on the same line, so a beam aimed at the monster
        // has to cross the drum.
        var drum = game.Place(EffectConfig.OilPath, 0f, 3f).Require<OilDrum>();
        game.SpawnDummy(0f, 5f);

        game.RunUntil(() => drum.IsBurning, 3f);
    }

    [Fact]
    public void A_pause_holds_gun_and_bullets_still()
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WMG, 0, Unkillable);
        game.SpawnDummy(0f, 7f);
        game.RunUntil(() => game.DamageDealt > 0, 3f);

        game.Fight.Pause();
        // Two frames let anything already under way settle before damage and positions are noted.
        game.Step(2);
        double dealt = game.DamageDealt;
        // ToList takes the positions now. Without it the query would run again in the comparison
        // below and match the bullets with themselves, even if they had moved.
        var places = game.App.gBulletNode.Children.Select(node => node.Position).ToList();
        game.Run(2f);

        Assert.Equal(dealt, game.DamageDealt);
        Assert.Equal(places, game.App.gBulletNode.Children.Select(node => node.Position));
    }

    [Fact]
    public void A_gun_that_has_rested_for_long_does_not_make_up_for_it()
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WAK47, 0, Unkillable);
        // The gun has no target for 10 s. If it stored up the shots it missed, they would all come
        // out once the monster appears.
        game.Run(10f);
        var target = game.SpawnDummy(0f, 4f);
        game.RunUntil(() => game.DamageDealt > 0, 3f);
        double hit = game.DamageDealt;
        game.Run(0.5f);
        // The first damage serves as the unit. With a dtime of 0.1, half a second allows the first
        // hit, 5 more and 3 to spare, so at most 9, whereas 10 s of saved shots would be about
        // 100.
        Assert.InRange(game.DamageDealt / hit, 2, 1 + 0.5 / range.Item.dtime + 3);
        Assert.False(target.InDeath);
    }

    [Fact]
    public void A_talent_shortens_the_time_between_shots()
    {
        using var game = TestGame.Started();
        // The talent is learned before the gun is set up, so that its timing is worked out with
        // it.
        game.Learn(GameConstVal.SExHitTime);
        var range = new FiringRange(game, GameConstVal.WAK47, 0);

        // The factor divides the time, so a dtime of 0.12 and a factor of 1.2 give 0.1 s between
        // shots.
        Assert.Equal(range.Item.dtime / game.TalentFactor(GameConstVal.SExHitTime), range.Gun.GetBaseAtkTime(), 0.001);
    }

    [Fact]
    public void A_gun_that_was_never_stepped_fights_at_step_zero()
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WMG, -1);

        // The expected damage is the first value of row 1 with the camp bonus and no step factor.
        // A step of -1 must neither fail nor change it.
        Assert.Equal(game.Tables.GunDataConfig[1].weapon_mg[0] * CampBonus(game), range.Gun.GetDamage(), 0.001);
        Assert.Equal(4, range.Gun.GetBulletCount());
    }

    [Fact]
    public void The_hero_aims_freely_again_after_a_lent_wyvern()
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, GameConstVal.WAK47, 0, Unkillable);
        var first = game.SpawnDummy(0f, 6f);
        // The lent gun is held for 0.5 s and the run lasts 1 s, so it is gone again when the first
        // monster dies.
        game.Hero.ChangeWeapon(GameConstVal.WWinterwyvern, 0.5f, 1f);
        game.Run(1f);

        first.DeadthSimple();
        // The new monster stands on the opposite side, so it can only be hurt if the hero gives up
        // his old aim and turns round.
        var behind = game.SpawnDummy(0f, -4f);

        Assert.True(game.TryRunUntil(() => behind.GetCurHp() < behind.GetMaxHp(), 2f));
    }

    [Fact]
    public void A_wyvern_that_loses_its_target_in_mid_breath_finds_one_again()
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WWinterwyvern, 0, Unkillable);
        game.SpawnDummy(0f, 4f);
        game.RunUntil(() => game.DamageDealt > 0, 3f);

        // Takes away the target while the monster is still alive and in reach, so the gun has to
        // pick it again by itself.
        game.Hero.GetFight().SetLockEnemy(null);
        game.Run(0.5f);
        // Breath already on its way may still hurt during the half second before this. Only damage
        // beyond this total shows that a target was found again.
        double dealt = game.DamageDealt;

        game.RunUntil(() => game.DamageDealt > dealt, 3f);
    }

    [Theory]
    [InlineData("ak47", false)]
    [InlineData("icecrossbow", false)]
    [InlineData("bouncegun", false)]
    [InlineData("tornado", true)]
    [InlineData("rpg", true)]
    public void A_shield_stops_bullets_and_bolts_but_not_wind_or_rockets(string gun, bool passes)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, "weapon_" + gun, 0, Unkillable);
        // The shield is a trigger on the monster layer, known by its tag, unlike the solid wall
        // that AddWall builds on the map layer. It covers y from 3.15 to 3.85, in front of the
        // monster at 6.5.
        var shield = new Node("Shield", game.App.gMapNode) { Tag = GameConstVal.ShieldTag, Layer = GameConstVal.MonsterLayer };
        shield.Position = new Vector3(0f, 3.5f, 0f);
        shield.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new Vector2(8f, 0.7f), true));
        game.SpawnDummy(0f, 6.5f);

        Assert.Equal(passes, game.TryRunUntil(() => game.DamageDealt > 0, 3f));
    }

    /// <summary>
    /// Builds a solid box 8 long, centred on middle. At angle 0 it lies across the line of fire
    /// along +y, with its thickness along that line, and the angle turns the whole box.
    /// </summary>
    private static void AddWall(TestGame game, Vector3 middle, float thickness, float angle = 0f)
    {
        var wall = new Node("Wall", game.App.gMapNode) { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer };
        wall.Position = middle;
        wall.Angle = angle;
        wall.Add<BoxCollider>(box => box.Size = new Vector2(8f, thickness));
    }

    /// <summary>
    /// The switch is worked out before the prefix is added, and special names come before the
    /// general rule. A raised mine gives weapon_Min_s, a snowman gives weapon_snowman_s in both
    /// forms, a raised winterwyvern gives weapon_winterwyvern_super_s and a raised ak47 gives
    /// weapon_ak47_s. Enum.Parse throws if the enum has no such name, so a new weapon with an odd
    /// id needs its own arm here.
    /// </summary>
    private static WeaponBulletId SourceOf(string weapon, bool raised) => Enum.Parse<WeaponBulletId>("weapon_" + (weapon, raised) switch
    {
        ("mine", _) => raised ? "Min_s" : "Mine",
        ("snowman", _) => "snowman_s",
        ("deadbyfuture" or "winterwyvern", true) => weapon + "_super_s",
        _ => raised ? weapon + "_s" : weapon,
    });
}
