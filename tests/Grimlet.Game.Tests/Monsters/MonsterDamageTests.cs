/*
 * Applies damage, buffs and shots to freshly spawned monsters and compares the health they lose
 * with a worked-out amount. The source number passed to Sparring.Shoot decides which bonuses
 * count, so many cases sit on either side of a boundary such as 1000 and 1001. Gridlock stands for
 * a boss, Totem for an elite and Shambler for a normal monster. The ring and the game come from
 * the base class; tests of freezes, burns and pushes also let game time pass, and their waits are
 * tuned to the buffs' durations.
 */
namespace Grimlet.Game.Tests;

/// <summary>What hits, critical hits, ice and fire do to a monster.</summary>
public sealed class MonsterDamageTests : SparringTests
{
    /// <summary>
    /// The buff's value of 1 adds 100 percent: 100 becomes 200 for sources 1 and 1000 and stays 100
    /// from 1001 on. On the boss source 6001 keeps 0.5 of 100, a share of 0.005, while 7001 counts
    /// in full.
    /// </summary>
    [Theory]
    [InlineData(Totem, 1, 200)]
    [InlineData(Totem, 1000, 200)]
    [InlineData(Totem, 1001, 100)]
    [InlineData(Totem, 6001, 100)]
    [InlineData(Gridlock, 6001, 0.5)]
    [InlineData(Gridlock, 7001, 100)]
    public void An_injury_doubles_only_main_gun_hits_and_bosses_shrug_off_soldiers(int kind, int source, double lost)
    {
        var monster = m_ring.Spawn(kind);
        monster.AddBuff(AiBuffType.PatrotInjury, 5f, 1);
        Sparring.Shoot(monster, 100, source);
        Assert.Equal(lost, monster.GetMaxHp() - monster.GetCurHp(), 3);

        // A second, far larger injury must leave the value at the cap, not at the sum of both.
        monster.AddBuff(AiBuffType.PatrotInjury, 5f, 100);
        Assert.Equal(WeaponPatriotGunSkillCfg.MaxDamageVal, monster.GetBuff(AiBuffType.PatrotInjury)!.GetVal(), 3);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(1001, true)]
    [InlineData(1901, false)]
    [InlineData(2001, true)]
    [InlineData(6001, false)]
    public void The_heros_bonuses_against_bosses_and_others_count_for_his_weapons_and_pets(int source, bool counts)
    {
        const double shot = 1000;
        // The talent level and the core effects are in place before EnterArena, so the fight
        // begins with them.
        Game.Data.GetSkillMgr().SetSkillLevel(GameConstVal.SExBossHarm, 5);
        Game.Data.GetWeaponCoreMgr().m_CollecEffects[GameConstVal.PlayerSkillBossHarm] = [0.3];
        Game.Data.GetWeaponCoreMgr().m_CollecEffects[GameConstVal.PlayerSkillNonBossHarm] = [0.2];
        Game.EnterArena();
        double talent = Game.Tables.SkillDataConfig[5].skill_exbossharm[0];
        // Against the boss the talent's factor and the 0.3 are added, not multiplied. Against
        // others the factor is 1 + 0.2.
        foreach (var (kind, bonus) in new[] { (Gridlock, talent + 0.3), (Totem, 1.2) })
        {
            var monster = m_ring.Spawn(kind);
            // Among these sources only 6001 is above 6000: its shot of 1000 takes 5 health from
            // the boss, and no bonus is applied.
            double soldiersShare = kind == Gridlock && source > 6000 ? 0.005 : 1;
            Sparring.Shoot(monster, shot, source);
            Assert.Equal(shot * soldiersShare * (counts ? bonus : 1), monster.GetMaxHp() - monster.GetCurHp(), 1);
            Sparring.Kill(monster);
        }
    }

    [Fact]
    public void A_boss_below_the_execution_line_dies_of_any_main_gun_hit_and_an_elite_does_not()
    {
        // The value 0.3 sets the line at 30 percent of health; the loss of 0.71 below leaves 29
        // percent, just under it.
        Game.Hero.GetBuffMgr().AddBuff(BuffType.fightBuff_boss, 100f, 0.3f);
        Monster[] both = [m_ring.Spawn(Gridlock), m_ring.Spawn(Totem, 4f)];
        foreach (var monster in both)
        {
            monster.OnDamage(monster.GetMaxHp() * 0.71, WeaponBulletId.FireBuff);
            // A shot of zero damage, so a death can come only from the execution rule.
            Sparring.Shoot(monster, 0);
        }

        Assert.Equal([true, false], both.Select(monster => monster.InDeath));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(1900, true)]
    [InlineData(1901, false)]
    [InlineData(2900, true)]
    [InlineData(2901, false)]
    public void Guns_and_pets_hit_critically_at_most_85_times_in_101_and_nothing_else_ever(int source, bool canCrit)
    {
        const int shots = 1000;
        // A bonus of 1 would make each shot critical if the chance were not capped at 85 in 101,
        // about 0.84.
        Game.Hero.GetBuffMgr().AddBuff(BuffType.RpgIncCrit, 100f, 1f);
        Game.Hero.GetBuffMgr().AddBuff(BuffType.ShotIncCritDamage, 100f, 0.2f);
        var monster = m_ring.Spawn(Totem);
        var losses = new List<double>();
        for (int i = 0; i < shots; i++)
        {
            // Refilled before each shot, so the loss measured is that of one shot and the monster
            // outlives all of them.
            monster.AddHpByPercent(1f);
            Sparring.Shoot(monster, 10, source);
            losses.Add(Math.Round(monster.GetMaxHp() - monster.GetCurHp(), 3));
        }

        Assert.Equal(canCrit ? [10, 30] : [10], losses.Distinct().Order());
        // With 1000 shots the share strays by about 0.012 (one standard deviation), so a tolerance
        // of 0.05 leaves more than four of them before chance fails the test.
        Assert.Equal(canCrit ? 85.0 / 101 : 0, losses.Count(loss => loss > 10) / (double)shots, 0.05);
    }

    [Fact]
    public void A_critical_hit_of_the_main_gun_can_ignite_freeze_and_blast_and_freezes_a_boss_half_as_long()
    {
        var buffs = Game.Hero.GetBuffMgr();
        buffs.AddBuff(BuffType.RpgIncCrit, 100f, 1f);
        buffs.AddBuff(BuffType.IceCrossbowCritFrozen, 100f, 1f);
        (buffs.CampCritFiredBuffDamageParam, buffs.CampCritExplodDamageParam) = (0.5f, 2f);
        var (target, neighbour, boss) = (m_ring.Spawn(Totem), m_ring.Spawn(Totem, 1.5f), m_ring.Spawn(Gridlock, 0f, 16f));

        foreach (var monster in new[] { target, boss })
        {
            // Even with full bonuses a shot may fail to be critical, so it is repeated until the
            // monster burns, at most 20 times.
            for (int shot = 0; shot < 20 && !monster.CheckHasFireBuff(); shot++)
                Sparring.Shoot(monster, 10);
        }

        // A moment at which the boss has already thawed while the elite is still frozen.
        Game.Run(0.7f);

        Assert.Equal(1, target.GetBuff(AiBuffType.FireBuff)!.GetVal(), 3);
        Assert.NotNull(target.GetBuff(AiBuffType.FrozenD));
        Assert.Null(boss.GetBuff(AiBuffType.FrozenD));
        // One blast of twice the shot's 10 damage. The neighbour is never shot itself, so this is
        // the whole of its loss.
        Assert.Equal(20, neighbour.GetMaxHp() - neighbour.GetCurHp(), 3);
    }

    [Theory]
    [InlineData(Shambler, 0, true)]
    [InlineData(Shambler, 0.1, false)]
    [InlineData(Shambler, 0.8, true)]
    [InlineData(Totem, 0, false)]
    [InlineData(Totem, 0.8, false)]
    public void Only_a_normal_monster_is_killed_outright_and_only_when_unhurt_or_nearly_beaten(int kind, double lost, bool dies)
    {
        // The line of 0.25 is why a loss of 0.8 kills: 20 percent is left. A loss of 0.1 is
        // neither unhurt nor below the line, so that monster lives.
        var buffs = Game.Hero.GetBuffMgr();
        (buffs.CampKillBRate, buffs.CampKillALine) = (100f, 0.25f);
        var monster = m_ring.Spawn(kind);
        monster.OnDamage(lost * monster.GetMaxHp(), WeaponBulletId.FireBuff);
        Sparring.Shoot(monster, 0);
        Assert.Equal(dies, monster.InDeath);
    }

    [Fact]
    public void Brittle_ice_shatters_at_a_touch_and_breaking_ice_deals_its_damage()
    {
        var (brittle, iced) = (m_ring.Spawn(Totem), m_ring.Spawn(Totem, 4f));
        brittle.AddBuff(AiBuffType.FrozenB, 1f);
        iced.AddBuff(AiBuffType.FrozenC, 1f, 120);
        // Zero damage, so only the brittle ice can kill. The other monster is not touched: its ice
        // runs out after one second and takes the 120.
        Sparring.Shoot(brittle, 0, source: 4001);
        Game.Run(1.2f);

        Assert.True(brittle.InDeath);
        Assert.Equal(iced.GetMaxHp() - 120, iced.GetCurHp(), 3);
    }

    [Fact]
    public void Freezes_that_end_together_leave_the_monster_walking_at_its_slowed_pace()
    {
        var monster = m_ring.Spawn(Shambler, 0f, 9f);
        monster.AddBuff(AiBuffType.MoveSpeed, 10f, -0.5);
        // This slowdown runs out while the monster is frozen, so its end must neither wake the
        // monster nor stay behind in the final pace.
        monster.AddBuff(AiBuffType.MoveSpeed, 0.1f, -0.2);
        monster.AddBuff(AiBuffType.FrozenA, 1f);
        monster.AddBuff(AiBuffType.FrozenD, 1f);
        Game.Run(0.9f);
        Assert.Equal(9f, monster.Node.Position.Y, 0.05f);

        Game.Run(1.1f);
        // Only the -0.5 is left, giving 1 - 0.5 for both walking and animation, and the mass is
        // back at 1.
        Assert.Equal((0.5f, 0.5f, 1f), (monster.SpeedFactor, monster.SkinePlayerAnim!.Player!.AnimSpeed, monster.Body.Mass));
        Assert.InRange(monster.Node.Position.Y, 7f, 8.5f);
    }

    [Fact]
    public void A_burn_ticks_and_one_that_kills_leaves_nothing_for_the_next_life()
    {
        var monster = m_ring.Spawn(Shambler, 0f, 9f);
        // One tick leaves 1 health and the second kills. Health is not cut off at zero: with a
        // maximum of 100 two ticks of 99 give -98.
        double tick = monster.GetMaxHp() - 1;
        monster.AddBuff(AiBuffType.WinterFireBuff, 10f, tick, WinterFireBuff.TickTime);
        // This ice is still on the monster when it dies, so the next life would lose 20 if it were
        // carried over.
        monster.AddBuff(AiBuffType.FrozenC, 10f, 20);
        Game.Run(1.2f);
        Assert.Equal(monster.GetMaxHp() - 2 * tick, monster.GetCurHp(), 3);

        Game.Run(2f);
        // Spawn must hand out the very same object; with a new one the health check below would
        // say nothing about leftovers.
        Assert.Same(monster, m_ring.Spawn(Shambler, 0f, 9f));
        Game.Run(1f);
        Assert.Equal(monster.GetMaxHp(), monster.GetCurHp(), 3);
    }

    [Fact]
    public void A_hit_pushes_a_monster_along_the_shot_by_its_weight_and_then_it_chases_again()
    {
        var monster = m_ring.Spawn(2018, 0f, 9f);
        Sparring.Shoot(monster, 1);
        Game.Run(0.5f);
        // The shot pushes along x by 1.5 divided by the weight, while the chase runs along y, so
        // the two can be measured apart.
        Assert.Equal(3f * 0.5f / monster.Weight, monster.Node.Position.X, 0.15f);

        Game.Run(1f);
        Assert.InRange(monster.Node.Position.Y, 5f, 8f);
    }

    [Fact]
    public void A_monster_that_dies_with_an_explosive_burn_passes_it_on()
    {
        var (burning, neighbour) = (m_ring.Spawn(Dozer, 0f, 9f), m_ring.Spawn(Totem, 1.6f, 9f));
        burning.AddBuff(AiBuffType.FireBuffC, 5f, 50, 0.2f);
        Game.Run(0.5f);
        Assert.True(burning.InDeath);
        // The test gives the neighbour no buff, so this one must come from the death beside it.
        Assert.NotNull(neighbour.GetBuff(AiBuffType.FireBuffC));
    }
}
