namespace Grimlet.Game.Tests;

public sealed class MonsterRuleTests : IDisposable
{
    private const int Shambler = 1001;
    private const int Dozer = 1005;
    private const int Totem = 1101;
    private const int Gridlock = 3001;

    private readonly Sparring m_ring = new();

    private TestGame Game => m_ring.Game;

    public void Dispose() => m_ring.Dispose();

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
    }

    [Fact]
    public void A_boss_below_the_execution_line_dies_of_any_main_gun_hit_and_an_elite_does_not()
    {
        Game.Hero.GetBuffMgr().AddBuff(BuffType.fightBuff_boss, 100f, 0.3f);
        Monster[] both = [m_ring.Spawn(Gridlock), m_ring.Spawn(Totem, 4f)];
        foreach (var monster in both)
        {
            monster.OnDamage(monster.GetMaxHp() * 0.71, WeaponBulletId.FireBuff);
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
        Game.Hero.GetBuffMgr().AddBuff(BuffType.RpgIncCrit, 100f, 1f);
        Game.Hero.GetBuffMgr().AddBuff(BuffType.ShotIncCritDamage, 100f, 0.2f);
        var monster = m_ring.Spawn(Totem);
        var losses = new List<double>();
        for (int i = 0; i < shots; i++)
        {
            monster.AddHpByPercent(1f);
            Sparring.Shoot(monster, 10, source);
            losses.Add(Math.Round(monster.GetMaxHp() - monster.GetCurHp(), 3));
        }

        Assert.Equal(canCrit ? [10, 30] : [10], losses.Distinct().Order());
        Assert.Equal(canCrit ? 85.0 / 101 : 0, losses.Count(loss => loss > 10) / (double)shots, 0.05);
    }

    [Fact]
    public void A_critical_hit_of_the_main_gun_can_ignite_freeze_and_blast()
    {
        var buffs = Game.Hero.GetBuffMgr();
        buffs.AddBuff(BuffType.RpgIncCrit, 100f, 1f);
        buffs.AddBuff(BuffType.IceCrossbowCritFrozen, 100f, 1f);
        (buffs.CampCritFiredBuffDamageParam, buffs.CampCritExplodDamageParam) = (0.5f, 2f);
        var (target, neighbour) = (m_ring.Spawn(Totem), m_ring.Spawn(Totem, 1.5f));

        for (int shot = 0; shot < 20 && !target.CheckHasFireBuff(); shot++)
            Sparring.Shoot(target, 10);
        Game.Run(0.5f);

        Assert.Equal(1, target.GetBuff(AiBuffType.FireBuff)!.GetVal(), 3);
        Assert.NotNull(target.GetBuff(AiBuffType.FrozenD));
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
        monster.AddBuff(AiBuffType.MoveSpeed, 0.1f, -0.2);
        monster.AddBuff(AiBuffType.FrozenA, 1f);
        monster.AddBuff(AiBuffType.FrozenD, 1f);
        Game.Run(0.9f);
        Assert.Equal(9f, monster.Node.Position.Y, 0.05f);

        Game.Run(1.1f);
        Assert.Equal((0.5f, 0.5f, 1f), (monster.SpeedFactor, monster.SkinePlayerAnim!.Player!.AnimSpeed, monster.Body.Mass));
        Assert.InRange(monster.Node.Position.Y, 7f, 8.5f);
    }

    [Fact]
    public void A_burn_ticks_and_one_that_kills_leaves_nothing_for_the_next_life()
    {
        var monster = m_ring.Spawn(Shambler, 0f, 9f);
        double tick = monster.GetMaxHp() - 1;
        monster.AddBuff(AiBuffType.WinterFireBuff, 10f, tick, WinterFireBuff.TickTime);
        monster.AddBuff(AiBuffType.FrozenC, 10f, 20);
        Game.Run(1.2f);
        Assert.Equal(monster.GetMaxHp() - 2 * tick, monster.GetCurHp(), 3);

        Game.Run(2f);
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
        Assert.Equal(3f * 0.5f / monster.Weight, monster.Node.Position.X, 0.15f);

        Game.Run(1f);
        Assert.InRange(monster.Node.Position.Y, 5f, 8f);
    }

    [Fact]
    public void A_pause_holds_even_monsters_that_overlap()
    {
        Monster[] pair = [m_ring.Spawn(Shambler), m_ring.Spawn(Shambler, 0.1f)];
        Game.Fight.Pause();
        Game.Step(2);
        var places = Array.ConvertAll(pair, monster => monster.Node.Position);
        Game.Run(1f);
        Assert.Equal(places, pair.Select(monster => monster.Node.Position));
    }

    [Fact]
    public void Sleepers_sleep_on_until_one_is_hit_and_then_wake_each_other()
    {
        var row = Enumerable.Range(0, 4).Select(i => m_ring.Spawn(Dozer, 4f * i - 6f, 10f)).ToList();
        Game.Run(3f);
        Assert.All(row, sleeper => Assert.Equal(10f, sleeper.Node.Position.Y));

        row[0].OnDamage(1, WeaponBulletId.FireBuff);
        Game.Run(1f);
        Assert.All(row, sleeper => Assert.InRange(sleeper.Node.Position.Y, 0f, 9.5f));
    }

    [Fact]
    public void A_splitter_killed_last_ends_its_wave_only_after_its_children()
    {
        var wave = new Wave(WaveMgr.SpecialWaveId, Game.Fight.GetWaveMgr(), Game.Fight.GetPassData(), Game.Hero.Node, guid: 777);
        int ended = 0;
        Game.App.gMsgDispatcher.AddListener(MsgIds.WaveEnded, (guid, _) => ended += guid == 777 ? 1 : 0);
        wave.CreateFassionMonster(2007, new Vector3(0f, 9f, 0f));
        Game.RunUntil(() => wave.GetMonserById(3004) is not null);
        Sparring.Kill(wave.GetMonserById(3004)!);

        int kills = 0;
        for (; wave.GetMonsters() is [var next, ..]; kills++)
        {
            Assert.Equal(0, ended);
            Sparring.Kill(next);
        }

        Assert.Equal((13, 1), (kills, ended));
    }

    [Fact]
    public void A_boomer_takes_its_neighbours_with_it()
    {
        var (boomer, neighbour) = (m_ring.Spawn(2014, 0f, 9f), m_ring.Spawn(Dozer, 1.5f, 9f));
        Sparring.Kill(boomer);
        Game.Run(0.6f);
        Assert.True(neighbour.InDeath);
    }

    [Fact]
    public void A_monster_that_dies_with_an_explosive_burn_passes_it_on()
    {
        var (burning, neighbour) = (m_ring.Spawn(Dozer, 0f, 9f), m_ring.Spawn(Totem, 1.6f, 9f));
        burning.AddBuff(AiBuffType.FireBuffC, 5f, 50, 0.2f);
        Game.Run(0.5f);
        Assert.True(burning.InDeath);
        Assert.NotNull(neighbour.GetBuff(AiBuffType.FireBuffC));
    }

    [Fact]
    public void In_a_camp_defence_a_monster_goes_for_the_nearest_crystal_unless_it_is_lured()
    {
        Game.EnterFight(Game.Tables.PassData.items.First(pass => pass.passType == PassTypeConstVal.CampDefence).id);
        Game.RunUntil(() => Game.Fight.GetCrytalCtrl() is not null);
        var crystal = Game.Fight.GetCrytalCtrl()!.GetAllCrystal()[^1].Node;
        var monster = m_ring.Spawn(Shambler, crystal.Position.X * 3f, crystal.Position.Y * 3f);
        Game.Hero.GetFight().SetRadiusScaleAndSynRadius(0f);
        Game.RunUntil(() => monster.GetTargetNode() == crystal, 2.5f);

        var lure = new Node("Lure");
        monster.SetCharmMinePauseGo(lure);
        Assert.Same(lure, monster.GetTargetNode());
        lure.DestroyNow();
        Assert.Same(crystal, monster.GetTargetNode());
    }

    [Fact]
    public void A_hooked_hero_is_reeled_in()
    {
        var angler = m_ring.Spawn(2027, 0f, 8f);
        angler.Node.GetInChildren<AIThrowHookAct>()!.DtTime = 0.6f;
        Game.RunUntil(() => m_ring.Wounds > 0, 5f);
        Game.RunUntil(() => !angler.UsingSkill(), 3f);

        Assert.InRange(m_ring.HeroPosition.Y, 2f, 5.5f);
        Assert.Equal(2.8f, m_ring.DistanceTo(angler), 0.3f);
    }

    [Fact]
    public void A_raised_shield_stops_the_heros_bullets()
    {
        var bulwark = m_ring.Spawn(2016, 0f, 11f);
        Game.RunUntil(bulwark.UsingSkill);
        Game.Hero.GetFight().SetRadiusScaleAndSynRadius(1f);
        Game.Run(1.5f);
        Assert.Equal(bulwark.GetMaxHp(), bulwark.GetCurHp());

        Game.RunUntil(() => bulwark.GetCurHp() < bulwark.GetMaxHp(), 3f);
    }

    [Fact]
    public void A_ridge_that_has_arrived_neither_hurts_nor_brings_its_burrower_up_again()
    {
        var burrower = m_ring.Spawn(2012, 0f, 8f);
        Game.RunUntil(() => m_ring.Loose<DunDiBullet>().Count > 0);
        m_ring.HeroPosition = new Vector3(5f, 0f, 0f);
        Game.RunUntil(() => burrower.Body.Enabled);
        Assert.Equal(Vector3.Zero, burrower.Node.Position);

        Game.Run(0.5f);
        m_ring.Loose<DunDiBullet>()[0].Node.Position = m_ring.HeroPosition;
        Game.Run(0.5f);
        Assert.Equal((0, false, Vector3.Zero), (m_ring.Wounds, burrower.UsingSkill(), burrower.Node.Position));
    }

    [Fact]
    public void The_hoarder_outstays_its_time_while_it_is_watched_and_then_slips_away()
    {
        var hoarder = m_ring.Spawn(WaveMgr.SpecialEnemyId);
        hoarder.Node.Require<AIStrollAct>().Speed = 0f;
        Game.Run(20f);
        Assert.False(hoarder.InDeath);

        hoarder.Node.Position = new Vector3(22f, -12f, 0f);
        Game.Run(3.5f);
        Assert.Equal(1, Game.Fight.GetWaveMgr().GetCurKillMonsterInfo()[WaveMgr.SpecialEnemyId]);
    }

    [Fact]
    public void A_levels_rage_takes_those_on_the_field_and_all_that_come_later()
    {
        new Node("Rage").Add<AIToWorldTime>(rage => (rage.MinTime, rage.MaxTime) = (2f, 3f));
        var early = m_ring.Spawn(Totem);
        Game.Run(1f);
        Assert.Equal(1f, early.SpeedFactor);

        Game.Run(4f);
        Assert.Equal((1.8f, 1.8f), (early.SpeedFactor, m_ring.Spawn(Totem, 4f).SpeedFactor));
    }

    [Fact]
    public void A_boss_rages_when_its_fight_drags_on_and_comes_back_from_the_pool_calm()
    {
        var boss = m_ring.Spawn(Gridlock);
        Game.Run(70f);
        Assert.Equal(1f, boss.SpeedFactor);
        Game.RunUntil(() => boss.SpeedFactor > 1f, 8f);

        Sparring.Kill(boss);
        Game.Run(3f);
        Assert.Same(boss, m_ring.Spawn(Gridlock));
        Assert.False(Game.TryRunUntil(() => boss.SpeedFactor > 1f, 5f));
    }

    [Fact]
    public void An_entrance_stops_the_fight_and_the_input_once_however_many_bosses_come()
    {
        Game.Spawn(Gridlock, 0f, 8f);
        var second = Game.Spawn(3002, 5f, 8f);
        Game.Run(3f);
        Assert.Null(second.Node.Get<AIBossShow3001>());
        Assert.Equal((0f, true), (BaseScene.TimeScale, Game.App.gGameCtrl.GetHasGlobalTouchMask()));
        Assert.Equal("GRIDLOCK", Game.TextOf("BossTitle/Name"));

        Game.Run(4f);
        Assert.Equal((1f, false), (BaseScene.TimeScale, Game.App.gGameCtrl.GetHasGlobalTouchMask()));
    }

    [Fact]
    public void In_a_horde_of_five_hundred_only_thirty_find_paths_and_a_frame_allocates_nothing_for_each()
    {
        const int horde = 500;
        const int frames = 30;
        for (int i = 0; i < horde; i++)
        {
            var place = Maths.Direction(137.5f * i) * (4f + 0.7f * MathF.Sqrt(i));
            Game.Spawn(Shambler, place.X, place.Y);
        }

        Game.Run(11f);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Game.Step(frames);

        // The smallest object takes 24 bytes.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / frames / horde, 0, 23);
        Assert.Equal(PathInit.MaxPathNum, PathInit.CurPathNum);
    }
}
