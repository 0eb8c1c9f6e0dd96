using System.Reflection;

namespace Grimlet.Game.Tests;

/// <summary>Every weapon fired at real monsters in a real fight.</summary>
public sealed class WeaponFiringTests
{
    private const double Unkillable = 1e6;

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
        foreach (int step in new[] { 0, MainGun.TopStep })
        {
            using var game = TestGame.Started();
            var range = new FiringRange(game, "weapon_" + gun, step, Unkillable);
            var source = SourceOf(gun, raised: step > 0);
            double hit = game.Tables.GunDataConfig[1].Column<double[]>(range.Item.name)![0]
                * game.Tables.GunsStepUpConfig.items[step].atkParam * CampBonus(game) * (step > 0 ? topFactor : 1);

            // The lightning gun's token hits of 1 come before its first real one.
            double tokens = gun == "elecgun" ? 2 * CampBonus(game) : 0;
            game.SpawnDummy(0f, 5f);
            game.RunUntil(() => game.DamageBy(source) > tokens + 0.01, 5f);

            double hits = Math.Round(game.DamageBy(source) / hit);
            Assert.InRange(hits, 1, most);
            Assert.Equal(hits * hit, game.DamageBy(source), tokens + 0.01);
            game.Run(2f);
            AssertNothingIsLeft(game, range.Gun);
        }
    }

    [Theory]
    [InlineData("hgrenade", 5f)]
    [InlineData("boomerang", 5f)]
    [InlineData("mine", 2.2f)]
    [InlineData("howitzer", 5f)]
    [InlineData("icegrenade", 5f)]
    [InlineData("traps", 2.2f)]
    [InlineData("elecmine", 2.2f)]
    [InlineData("mushroom", 2.2f)]
    [InlineData("frozengrenade", 5f)]
    [InlineData("charmroom", 3f)]
    [InlineData("destroyer", 5f)]
    [InlineData("snowman", 5f)]
    [InlineData("snowleopard", 3f)]
    public void A_second_weapon_deals_its_table_damage_in_both_forms_and_leaves_nothing_behind(string weapon, float distance)
    {
        foreach (int step in new[] { 0, 1 })
        {
            using var game = TestGame.Started();
            var range = new FiringRange(game, "weapon_" + weapon, step, Unkillable);
            var source = SourceOf(weapon, raised: step > 0);
            TableRecord row = weapon == "mine" ? game.Fight.GetGunPassDataItem()! : game.Tables.GunSecondPassDataConfig[1];
            double hit = row.Column<double[]>(range.Item.name)![0]
                * game.Tables.GunSubDataConfig[1].Column<double[]>("base_params_" + range.Item.qualevel)![0] * CampBonus(game);

            // The howitzer's ring always has a shell along +x.
            game.SpawnDummy(weapon == "howitzer" ? distance : 0f, weapon == "howitzer" ? 0f : distance);
            game.RunUntil(() => game.DamageBy(source) > 0, 15f);

            // In that frame a trap may also explode, a snowman hit with both hands, and a mushroom's venom add its share.
            double[] allowed = [1, 2, 1.3];
            Assert.Contains(allowed, hits => Math.Abs(hits * hit - game.DamageBy(source)) < 0.01);
            game.Hero.GetWeaponMgr().GetFirstGun().Node.Active = false;
            AssertNothingIsLeft(game, range.Gun);
        }
    }

    [Theory]
    [InlineData(nameof(A_main_gun_deals_its_table_damage_under_its_own_id_and_leaves_nothing_behind), ItemTypeConstVal.BASE_MAIN_WEAPON)]
    [InlineData(nameof(A_second_weapon_deals_its_table_damage_in_both_forms_and_leaves_nothing_behind), ItemTypeConstVal.SUB_WEAPON)]
    public void Every_weapon_of_the_item_table_has_a_row(string test, int kind)
    {
        using var game = TestGame.Started();
        var method = GetType().GetMethod(test)!;
        var tried = method.GetCustomAttributes<InlineDataAttribute>().Select(row => "weapon_" + row.GetData(method).Single()[0]);

        Assert.Equal(game.Tables.ItemTypeMapData[kind].Select(item => item.name).Order(), tried.Order());
    }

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
        foreach (var (step, expected) in new[] { (0, plain), (MainGun.TopStep, raised) })
        {
            using var game = TestGame.Started();
            var range = new FiringRange(game, "weapon_" + weapon, step, Unkillable);
            game.SpawnDummy(0f, 5.5f);
            var fired = new HashSet<BaseBullet>();
            bool Count()
            {
                fired.UnionWith(game.World.FindAll<BaseBullet>().Where(bullet =>
                    bullet is StraightBullet or BoomerangeBullet && bullet.Enabled && bullet.GetBulletId() == range.Gun.SourceId));
                return fired.Count > 0;
            }

            game.RunUntil(Count);
            game.AfterFrame += () => Count();
            game.Run(range.Gun.GetDtTime() * 0.7f);
            Assert.Equal(expected, fired.Count);
        }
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
        foreach (var spot in Enumerable.Range(0, around).Select(i => Maths.Direction(360f * i / around) * 3f))
            game.SpawnDummy(spot.X, distance + spot.Y);
        game.RunUntil(() => game.DamageDealt > 0, 15f);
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
        var bystander = game.SpawnDummy(x, y);
        game.SpawnDummy(0f, distance);

        Assert.Equal(expected, game.TryRunUntil(() => bystander.GetCurHp() < bystander.GetMaxHp(), 3f));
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

        for (int shot = 1; shot <= interval + 1; shot++)
        {
            double before = game.DamageDealt;
            game.RunUntil(() => game.DamageDealt > before, 2f);
            Assert.Equal(shot == interval ? multiple : 1, (game.DamageDealt - before) / range.Gun.GetDamage(), 0.001);
        }
    }

    [Theory]
    [InlineData("weapon_ak48_s")]
    [InlineData("weapon_tornado_super_s")]
    public void A_lent_gun_hits(string template)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WAK47, 0, Unkillable);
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
        game.BeforeFrame += () => worst = MathF.Max(worst, Maths.AngleBetween(range.Gun.FirePoint!.AxisX, game.Hero.Figure.AxisY));

        foreach (var key in new[] { Key.A, Key.D, Key.D, Key.S, Key.W, Key.A })
            game.HoldKey(key, 0.5f);

        Assert.True(game.DamageDealt > 0);
        Assert.InRange(worst, 0f, 3f);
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
        var wall = new Node("Wall", game.App.gMapNode) { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer };
        wall.Position = new Vector3(0f, 3.5f, 0f);
        wall.Add<BoxCollider>(box => box.Size = new Vector2(8f, 0.4f));
        game.SpawnDummy(0f, 7f);

        Assert.Equal(passes, game.TryRunUntil(() => game.DamageDealt > 0, 3f));
        AssertNothingIsLeft(game, range.Gun);
    }

    [Fact]
    public void A_pause_holds_gun_and_bullets_still()
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WMG, 0, Unkillable);
        game.SpawnDummy(0f, 7f);
        game.RunUntil(() => game.DamageDealt > 0, 3f);

        game.Fight.Pause();
        game.Step(2);
        double dealt = game.DamageDealt;
        var places = game.App.gBulletNode.Children.Select(node => node.Position).ToList();
        game.Run(2f);

        Assert.Equal(dealt, game.DamageDealt);
        Assert.Equal(places, game.App.gBulletNode.Children.Select(node => node.Position));
    }

    [Fact]
    public void A_gun_that_was_never_stepped_fights_at_step_zero()
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WMG, -1);

        Assert.Equal(game.Tables.GunDataConfig[1].weapon_mg[0] * CampBonus(game), range.Gun.GetDamage(), 0.001);
        Assert.Equal(4, range.Gun.GetBulletCount());
    }

    [Fact]
    public void The_hero_aims_freely_again_after_a_lent_wyvern()
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, GameConstVal.WAK47, 0, Unkillable);
        var first = game.SpawnDummy(0f, 6f);
        game.Hero.ChangeWeapon(GameConstVal.WWinterwyvern, 0.5f, 1f);
        game.Run(1f);

        first.DeadthSimple();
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

        game.Hero.GetFight().SetLockEnemy(null);
        game.Run(0.5f);
        double dealt = game.DamageDealt;

        game.RunUntil(() => game.DamageDealt > dealt, 3f);
    }

    [Theory]
    [InlineData(0, 0f)]
    [InlineData(4, WeaponTornadoGunSkillCfg.InMaxCreaseFireSpeed)]
    public void Whirlwinds_that_hit_quicken_the_gun_up_to_a_cap(int step, float gain)
    {
        using var game = TestGame.Started();
        var range = new FiringRange(game, GameConstVal.WTornadoGun, step, Unkillable);
        float before = game.Hero.GetBuffMgr().GetIncFireSpeed();
        game.SpawnDummy(0f, 5f);

        game.Run(6f);

        Assert.True(game.DamageDealt > 0);
        Assert.Equal(gain, game.Hero.GetBuffMgr().GetIncFireSpeed() - before, 0.001f);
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
        var shield = new Node("Shield", game.App.gMapNode) { Tag = GameConstVal.ShieldTag, Layer = GameConstVal.MonsterLayer };
        shield.Position = new Vector3(0f, 3.5f, 0f);
        shield.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new Vector2(8f, 0.7f), true));
        game.SpawnDummy(0f, 6.5f);

        Assert.Equal(passes, game.TryRunUntil(() => game.DamageDealt > 0, 3f));
    }

    [Fact]
    public void A_charm_draws_a_walker_off_the_hero()
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, GameConstVal.WWeapon_Charmroom, 0, Unkillable);
        game.RunUntil(() => game.App.gBulletNode.GetInChildren<CharmMineBullet>() is not null);
        var charm = game.App.gBulletNode.GetInChildren<CharmMineBullet>()!.Node.Position;
        game.Hero.Node.Position = charm + new Vector3(14f, 0f, 0f);
        var walker = game.Spawn(1001, charm.X + 2.5f, charm.Y);

        game.RunUntil(() => Vector3.Distance(walker.Node.Position, charm) < 1.5f, 2f);
    }

    /// <summary>What the camp adds to every gun, even in a new game.</summary>
    private static double CampBonus(TestGame game) => 1 + game.Hero.GetBuffMgr().GetIncFireAtk();

    private static WeaponBulletId SourceOf(string weapon, bool raised) => Enum.Parse<WeaponBulletId>("weapon_" + (weapon, raised) switch
    {
        ("mine", _) => raised ? "Min_s" : "Mine",
        ("snowman", _) => "snowman_s",
        ("deadbyfuture" or "winterwyvern", true) => weapon + "_super_s",
        _ => raised ? weapon + "_s" : weapon,
    });

    /// <summary>Once the fire stops, only pooled things remain, and they are parked.</summary>
    private static void AssertNothingIsLeft(TestGame game, Gun gun)
    {
        gun.Node.Active = false;
        IEnumerable<string> Litter() => game.App.gBulletNode.Children
            .Where(node => node.Name != "arena_border" && node.Get<BaseProp>() is null)
            .Where(node =>
                node.Position != App.ParkingSpot || node.Get<EffectNode>() is null && !BulletConfig.BulletPath.ContainsKey(node.Name))
            .Select(node => node.Name);

        game.TryRunUntil(() => !Litter().Any(), 20f);
        Assert.Empty(Litter());
    }
}
