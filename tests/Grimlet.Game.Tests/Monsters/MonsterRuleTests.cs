/*
 * Checks rules that reach beyond a single hit or kind: health scaling, pauses, targets, rage, boss
 * entrances and the cost of a large crowd. Tests of one boss skill switch off the other acts with
 * SetActEnable(false) and then enable that skill, usually with DtTime at zero so that it starts at
 * once. Tests of freezing rely on a rule: a blow tied to the boss's body stops harming, while
 * shots, shocks and fists already released go on, and what can harm has to stay marked. Entrance
 * tests check states at fixed seconds, during the entrance and after it.
 */
namespace Grimlet.Game.Tests;

/// <summary>What holds for the whole field: pauses, goals, rage, entrances and the cost of a horde.</summary>
public sealed class MonsterRuleTests : SparringTests
{
    [Theory]
    [InlineData(100012, 0)]
    [InlineData(100012, 1)]
    [InlineData(400002, 0)]
    [InlineData(600001, 0)]
    [InlineData(700001, 0)]
    public void Monsters_are_as_tough_as_their_pass_and_what_its_kind_goes_by(int passId, int mode)
    {
        const int gunLevel = 12;
        // Progress and gun level are set before the fight is entered, because the expected values
        // below are built from them.
        Game.ReachPass(20);
        Game.Train(gunLevel);
        Game.Data.GetEvilOriginMgr().GetData().m_MaxGunLevel = gunLevel;
        Game.EnterFight(passId, mode);
        PassItem pass = Game.Tables.PassData[passId], current = Game.Tables.PassData[100020];
        // Base health times the pass's own column, times a factor chosen by the type of pass. A
        // branch pass multiplies by the same column of the pass reached, 100020. An ordinary pass
        // has the factor 1 in mode 0 and the repeat factor in a higher mode.
        double Expected(int kind, Func<PassItem, double> toughness) =>
            Game.Tables.MosterData[kind].baseHp * toughness(pass) * (pass.passType switch
            {
                PassTypeConstVal.Branch => toughness(current),
                PassTypeConstVal.Challenge => Game.Data.GetPassMgr().GetPowerA(),
                PassTypeConstVal.EvilChallenge => Game.Tables.EvilOriginHpParam_data[gunLevel].hpParam,
                _ => mode > 0 ? GeneralSetting.Double(GeneralConfigConstVal.REPASS_HARDPARAM) : 1,
            });

        // A normal monster, an elite and a boss each read a different column of the pass table.
        double[] expected =
            [Expected(Shambler, row => row.hpParam1), Expected(Totem, row => row.hpParam), Expected(Gridlock, row => row.hpParam2)];
        double[] actual = [.. new[] { Shambler, Totem, Gridlock }.Select(kind => Game.Spawn(kind, 0f, 9f).GetMaxHp())];
        // The tolerance is a thousandth of the expected health, since the totals of the kinds
        // differ in size.
        Assert.All(expected.Zip(actual), health => Assert.Equal(health.First, health.Second, 0.001 * health.First));
    }

    [Fact]
    public void A_pause_holds_even_monsters_that_overlap()
    {
        // At 0.1 apart the two overlap, so anything that still separates bodies during the pause
        // would move them.
        Monster[] pair = [m_ring.Spawn(Shambler), m_ring.Spawn(Shambler, 0.1f)];
        Game.Fight.Pause();
        Game.Step(2);
        var places = Array.ConvertAll(pair, monster => monster.Node.Position);
        Game.Run(1f);
        Assert.Equal(places, pair.Select(monster => monster.Node.Position));
    }

    [Fact]
    public void A_monster_that_leans_on_the_hero_hurts_him_again_and_again_until_it_is_frozen()
    {
        var monster = m_ring.Spawn(Shambler, 0f, 2f);
        Game.RunUntil(() => m_ring.Wounds > 3);
        // Only one monster has been created, so all four wounds came from the same one.
        Assert.Equal(1, Game.Fight.GetWaveMgr().CurCreateMonsterCount);

        // The freeze of 30 seconds far outlasts the three that are checked.
        monster.AddBuff(AiBuffType.FrozenA, 30f, 0);
        m_ring.Wounds = 0;
        Game.Run(3f);
        Assert.Equal(0, m_ring.Wounds);
    }

    [Theory]
    [InlineData(4f, false)]
    [InlineData(14f, true)]
    public void Only_a_boss_that_charges_throws_the_hero_back(float speed, bool throws)
    {
        var boss = m_ring.Spawn(Gridlock);
        // With its acts off, the boss moves only at the speed this test gives it.
        boss.Node.GetAllInChildren<AiBase>().ForEach(act => act.Enabled = false);
        Game.RunUntil(() =>
        {
            // The condition also drives the boss: the speed is set again at each check, until the
            // hero is wounded.
            boss.SetAbsSpeed(new Vector2(0f, -speed));
            return m_ring.Wounds > 0;
        }, 5f);
        Assert.Equal(throws, Game.Hero.IsMoveLocked);
    }

    [Fact]
    public void In_a_camp_defence_a_monster_goes_for_the_nearest_crystal_unless_it_is_lured()
    {
        Game.EnterFight(Game.Tables.PassData.items.First(pass => pass.passType == PassTypeConstVal.CampDefence).id);
        Game.RunUntil(() => Game.Fight.GetCrytalCtrl() is not null);
        var crystal = Game.Fight.GetCrytalCtrl()!.GetAllCrystal()[^1].Node;
        // Three times the crystal's position lies in the same direction but farther out: for a
        // crystal at (2, 3) the monster starts at (6, 9).
        var monster = m_ring.Spawn(Shambler, crystal.Position.X * 3f, crystal.Position.Y * 3f);
        Game.Hero.GetFight().SetRadiusScaleAndSynRadius(0f);
        Game.RunUntil(() => monster.GetTargetNode() == crystal, 2.5f);

        var lure = new Node("Lure");
        monster.SetCharmMinePauseGo(lure);
        Assert.Same(lure, monster.GetTargetNode());
        // Nothing is stepped after this, so the monster must drop a destroyed lure at the next
        // question for its target.
        lure.DestroyNow();
        Assert.Same(crystal, monster.GetTargetNode());
    }

    [Fact]
    public void A_levels_rage_takes_those_on_the_field_and_all_that_come_later()
    {
        // Rage begins between 2 and 3 seconds, so after one second the pace is normal and after
        // five it is 1.8.
        new Node("Rage").Add<AIToWorldTime>(rage => (rage.MinTime, rage.MaxTime) = (2f, 3f));
        var early = m_ring.Spawn(Totem);
        Game.Run(1f);
        Assert.Equal(1f, early.SpeedFactor);

        Game.Run(4f);
        // The second monster is spawned inside the comparison: it must have the faster pace at
        // once, without a frame in between.
        Assert.Equal((1.8f, 1.8f), (early.SpeedFactor, m_ring.Spawn(Totem, 4f).SpeedFactor));
        Assert.Equal(1.8f, m_ring.Spawn(Gridlock, 8f).SpeedFactor);
    }

    [Fact]
    public void A_boss_rages_when_its_fight_drags_on_and_comes_back_from_the_pool_calm()
    {
        var boss = m_ring.Spawn(Gridlock);
        Game.Run(70f);
        Assert.Equal(1f, boss.SpeedFactor);
        // Together with the wait before it, this places the start of rage between 70 and 78
        // seconds.
        Game.RunUntil(() => boss.SpeedFactor > 1f, 8f);

        Sparring.Kill(boss);
        Game.Run(3f);
        Assert.Same(boss, m_ring.Spawn(Gridlock));
        // The same object is back. If it had kept its old clock or its rage, it would be fast
        // within these five seconds.
        Assert.False(Game.TryRunUntil(() => boss.SpeedFactor > 1f, 5f));
    }

    [Fact]
    public void Every_blow_counts_on_a_boss_however_strong_the_hero_is()
    {
        var boss = m_ring.Spawn(Gridlock);
        // Four blows leave 80, 60, 40 and 20 percent. A fifth would kill, so the loop stops before
        // it.
        for (int blows = 1; blows <= 4; blows++)
        {
            Sparring.Shoot(boss, boss.GetMaxHp() * 0.2);
            Game.Run(0.2f);
            Assert.Equal(1 - 0.2 * blows, boss.GetHpRate(), 0.001);
        }
    }

    [Fact]
    public void A_boss_bursts_also_when_a_blast_kills_him()
    {
        var boss = m_ring.Spawn(Gridlock);
        var blast = new Node("Blast").Add<BaseBullet>();
        // Twice the full health kills in one blow. The burst has to appear although the call
        // passes ingnoreEffect as true.
        boss.OnHit_Pos(boss.GetMaxHp() * 2, blast.Node, ingnoreEffect: true);
        Assert.True(boss.InDeath);
        Assert.Contains(Game.World.FindAll<EffectNode>(), effect => effect.Node.Position == boss.Node.Position);
    }

    [Theory]
    [InlineData("Monster/Shot/Mark")]
    [InlineData("Monster/Shot/Lava")]
    public void A_mark_whose_marksman_freezes_shows_until_it_strikes(string template)
    {
        var boss = m_ring.Spawn(Marshal);
        // The boss's own acts are off, so the mark made below is the only one in play.
        boss.SetActEnable(false);
        var mark = Projectile.Make<SniperrifleBullet>(template);
        mark.Init(boss.Node.GetInChildren<AISniperrifleAct>()!, m_ring.HeroPosition, 0f, 0f, 0f, 1.32f, 1.2f);
        var warning = mark.Node.GetInChildren<GroundWarning>()!;
        Game.Run(0.5f);

        boss.AddBuff(AiBuffType.FrozenA, 2f, 0);
        Game.Step(2);
        // Taken two frames after the freeze. Looks pairs the warning's progress with the height of
        // the node Thing, or 0 if there is none, and both must be unchanged 1.5 seconds later.
        var held = Looks();
        Game.Run(1.5f);
        Assert.Equal(held, Looks());

        m_ring.HeroPosition += new Vector3(4f, 0f, 0f);
        var harm = mark.Node.Require<Collider>();
        Game.RunUntil(() => harm.Enabled, 3f);
        // From the frame in which the collider can harm until the mark is gone, the warning is
        // checked frame by frame.
        for (; mark.IsAlive(); Game.Step())
            Assert.True(warning.Enabled, "it harms unseen");

        (float?, float) Looks() => (warning.Progress, mark.Node.Search("Thing")?.Position.Z ?? 0f);
    }

    [Fact]
    public void The_shock_of_a_slam_stays_while_its_boss_is_frozen_and_so_does_its_mark()
    {
        var boss = m_ring.Spawn(Gridlock, 0f, 4f);
        var slam = boss.Node.GetInChildren<AIHitGroundAct>()!;
        boss.SetActEnable(false);
        (slam.DtTime, slam.Enabled) = (0f, true);
        Game.RunUntil(() => slam.IsActing, 2f);
        // The hero waits out of reach, so that the only wound is the one taken when he is put
        // beside the shock.
        m_ring.HeroPosition = new Vector3(9f, -9f, 0f);
        Game.RunUntil(() => m_ring.Loose<HitGroundBullet>().Count > 0, 2f);
        var shock = m_ring.Loose<HitGroundBullet>()[0];
        boss.AddBuff(AiBuffType.FrozenA, 1f, 0);
        Game.Run(0.5f);
        Assert.True(m_ring.Loose<GroundWarning>()[0].Enabled, "it harms unseen");

        // About half a second into a freeze of one second the shock must still wound, and only
        // once. The last wait goes past the end of the freeze, when shock and mark have to be
        // gone.
        m_ring.HeroPosition = shock.Node.Position + new Vector3(2.4f, 0f, 0f);
        Game.Run(0.2f);
        Assert.Equal(1, m_ring.Wounds);
        Game.Run(0.6f);
        Assert.False(shock.IsAlive());
        Assert.Empty(m_ring.Loose<GroundWarning>());
    }

    [Fact]
    public void A_slam_strikes_where_it_is_marked_though_the_crowd_pushes_its_boss()
    {
        var boss = m_ring.Spawn(Gridlock, 0f, 4f);
        var slam = boss.Node.GetInChildren<AIHitGroundAct>()!;
        boss.SetActEnable(false);
        (slam.DtTime, slam.Enabled) = (0f, true);
        Game.RunUntil(() => slam.IsActing, 2f);
        // Read before the boss is pushed one unit aside, so the strike must land on the marked
        // spot and not on where he now stands.
        var mark = slam.FirePoint.Position.XY();

        boss.Node.Position += new Vector3(1f, 0f, 0f);
        Game.RunUntil(() => m_ring.Loose<HitGroundBullet>().Count > 0, 2f);
        Assert.Equal(mark, m_ring.Loose<HitGroundBullet>()[0].Node.Position.XY());
    }

    [Theory]
    [InlineData(3001, "Swing", 1f)]
    [InlineData(3003, "Lunge", 0.9f)]
    [InlineData(3006, "Teeth", 0.5f)]
    [InlineData(3007, "Smash", 0.9f)]
    [InlineData(3008, "Snap", 0.9f)]
    [InlineData(3008, "Breath", 1.4f)]
    [InlineData(4001, "Rampage", 1f)]
    public void A_boss_who_freezes_while_he_strikes_harms_nobody_beside_him(int kind, string blow, float after)
    {
        var boss = m_ring.Spawn(kind, 0f, 4f);
        // Skills are found by the name of their node, so renaming one in the monster's template
        // breaks this lookup.
        var strike = boss.Node.GetAllInChildren<AITriggerSkill>().Find(skill => skill.Node.Name == blow)!;
        boss.SetActEnable(false);
        (strike.DtTime, strike.Enabled) = (0f, true);
        Game.RunUntil(() => strike.IsActing, 2f);

        m_ring.HeroPosition = new Vector3(9f, -9f, 0f);
        // The wait differs for each blow, so that the freeze falls into the strike itself.
        Game.Run(after);
        boss.AddBuff(AiBuffType.FrozenA, 3f, 0);
        Game.Step(2);
        // Puts the hero in front of the boss, 0.75 beyond his rim, only after the freeze has taken
        // hold.
        m_ring.HeroPosition = boss.Node.Position + boss.Node.AxisY * (boss.Radius + 0.75f);
        Game.Run(1f);
        Assert.Equal(0, m_ring.Wounds);
    }

    [Fact]
    public void The_fist_of_a_boss_who_freezes_flies_on_until_it_hits_and_does_not_age()
    {
        var boss = m_ring.Spawn(4001, 0f, 6f);
        var punch = boss.Node.GetInChildren<AI4001StretchHandAct>()!;
        boss.SetActEnable(false);
        (punch.DtTime, punch.Enabled) = (0f, true);
        // The fist is searched for below the boss's node, since it hangs there and not loose in
        // the world.
        Game.RunUntil(() => boss.Node.GetInChildren<StretchHandBullet>() is not null, 3f);
        var fist = boss.Node.GetInChildren<StretchHandBullet>()!;
        m_ring.HeroPosition = new Vector3(9f, -9f, 0f);

        boss.AddBuff(AiBuffType.FrozenA, 2f, 0);
        Game.Step(2);
        // Four rounds of 0.4 seconds stay within the freeze of two seconds. In each the fist must
        // cover more than one unit and still be alive.
        for (int i = 0; i < 4; i++)
        {
            var place = fist.Node.Position;
            Game.Run(0.4f);
            Assert.True(fist.IsAlive());
            Assert.True(Vector3.Distance(place, fist.Node.Position) > 1f);
        }

        // Two units ahead along the fist's own direction of flight, at ground height, so it must
        // hit him next.
        m_ring.HeroPosition = (fist.Node.Position + fist.Node.AxisX * 2f).WithZ(0f);
        Game.Run(0.3f);
        Assert.Equal((1, false), (m_ring.Wounds, fist.IsAlive()));
    }

    [Theory]
    [InlineData(3001, "Swing", "Arm")]
    [InlineData(3003, "Lunge", "Jaws")]
    [InlineData(3007, "Smash", "Claws")]
    public void A_blow_marks_the_ground_until_it_harms_no_more(int kind, string blow, string weapon)
    {
        var boss = m_ring.Spawn(kind, 0f, 4f);
        var strike = boss.Node.GetAllInChildren<AITriggerSkill>().Find(skill => skill.Node.Name == blow)!;
        boss.SetActEnable(false);
        strike.Enabled = true;
        var harm = strike.Node.Search(weapon)!;

        Game.RunUntil(() => harm.Active);
        // Single also demands that exactly one visible warning exists at the moment the weapon
        // becomes active.
        var mark = Game.World.FindAll<GroundWarning>().Single(warning => warning is { Enabled: true, Node.ActiveInTree: true });
        var place = mark.Node.Position;
        // While the weapon is active the mark may neither vanish nor move by a hundredth of a
        // unit.
        for (; harm.Active; Game.Step())
            Assert.True(mark.Enabled && Vector3.Distance(place, mark.Node.Position) < 0.01f, "it harms unseen");
    }

    [Fact]
    public void A_boss_shows_his_face_on_his_title_card_though_a_path_to_the_hero_is_due()
    {
        const float facingTheCamera = 148.7f;
        Game.Spawn(Shambler, 0f, 9f).DeadthSimple();
        Game.Run(0.6f);

        var boss = Game.Spawn(Gridlock, 0f, -8f);
        Game.RunUntil(() => Game.IsShown("BossTitle/Name"), 4f);

        Assert.Equal(facingTheCamera, boss.Node.LocalAngle, 0.1f);
    }

    [Fact]
    public void An_entrance_stops_the_fight_and_the_input_once_however_many_bosses_come_but_not_the_music()
    {
        var music = Game.App.gAudioSource.gMusicSource;
        // The music has to be playing before the bosses come, or finding it playing later would
        // prove nothing.
        Game.RunUntil(() => music.IsPlaying, 3f);
        var darkness = Game.App.CurScene.GetCameraObj()!.GetInChildren<DarkEffect>()!;
        darkness.Enabled = true;
        var first = Game.Spawn(Gridlock, 0f, 8f).Node;
        var second = Game.Spawn(3002, 5f, 8f);
        Game.Run(3f);
        // LostFocus answers whether there was a focus and removes it as well, so AddFocus puts it
        // back. The last line of the test then shows that the entrance has released it by itself.
        Assert.True(darkness.LostFocus(first) && darkness.AddFocus(first, 1), "it comes in the dark");
        Assert.Null(second.Node.Get<AIBossShow3001>());
        Assert.Equal((0f, true), (BaseScene.TimeScale, Game.App.gGameCtrl.GetHasGlobalTouchMask()));
        Assert.Equal("GRIDLOCK", Game.TextOf("BossTitle/Name"));
        var radio = Game.Panel<FightPlotUI>().Node.Require<UiGroup>();
        Assert.Equal(0f, radio.Alpha);
        Assert.True(music.IsPlaying);

        // Seven seconds in, the entrance is over: time runs, input is free and the radio is
        // visible again.
        Game.Run(4f);
        Assert.Equal((1f, false), (BaseScene.TimeScale, Game.App.gGameCtrl.GetHasGlobalTouchMask()));
        Assert.Equal(1f, radio.Alpha);
        Assert.False(darkness.LostFocus(first));
    }

    [Fact]
    public void Bosses_who_come_up_on_a_mine_or_in_the_cold_see_the_entrance_through_unharmed()
    {
        List<Monster> bosses = [Game.Spawn(Gridlock, 0f, 8f)];
        // Kills are tried right after the spawn, when the second boss comes, and two seconds
        // later, so no phase of the entrance may let one through.
        bosses.ForEach(Sparring.Kill);
        Game.Run(1f);
        bosses.Add(Game.Spawn(3002, 5f, 8f));
        bosses.ForEach(Sparring.Kill);
        Game.Run(2f);
        bosses.ForEach(Sparring.Kill);
        bosses.ForEach(boss => boss.AddBuff(AiBuffType.FrozenA, 9f));
        Assert.All(bosses, boss => Assert.Equal((false, 1.0, false), (boss.InDeath, boss.GetHpRate(), boss.HasSkillBrokenBuff())));

        Game.Run(4f);
        // The same call now kills, which shows that the entrance was what protected them before.
        bosses.ForEach(Sparring.Kill);
        Assert.All(bosses, boss => Assert.True(boss.InDeath));
    }

    [Fact]
    public void Neither_the_hud_nor_the_names_of_pickups_lie_over_a_boss_who_makes_his_entrance()
    {
        // Three things are watched: the pickup's name, which is switched on or off, and two groups
        // of the display, which fade through their alpha.
        var name = Game.Fight.GetPropMgr().AddAppointProp(new Vector3(2f, 4f, 0f), nameof(GameProp.AtkProp)).GetInChildren<PropLabel>()!
            .Node.Require<Text>();
        (bool Name, float Timers, float Bars) Written() =>
            (name.Enabled, Game.Widget("StaticNode").Require<UiGroup>().Alpha, Game.Widget("DynamicNode").Require<UiGroup>().Alpha);

        Game.Run(1f);
        Assert.Equal((true, 1f, 1f), Written());

        Game.Spawn(Gridlock, 0f, 8f);
        Game.Run(3f);
        Assert.Equal((false, 0f, 0f), Written());

        Game.Run(4f);
        Assert.Equal((true, 1f, 1f), Written());
    }

    [Fact]
    public void In_a_horde_of_five_hundred_only_thirty_find_paths_and_a_frame_allocates_nothing_for_each()
    {
        const int horde = 500;
        const int frames = 30;
        for (int i = 0; i < horde; i++)
        {
            // Steps of 137.5 degrees with a radius that grows by the square root spread the horde
            // evenly, from 4 units out to about 19.6 for the last one.
            var place = Maths.Direction(137.5f * i) * (4f + 0.7f * MathF.Sqrt(i));
            Game.Spawn(Shambler, place.X, place.Y);
        }

        Game.Run(11f);
        // Counts what this thread allocates. The whole divisions below give bytes per monster and
        // frame: less than 24 x 30 x 500 = 360,000 bytes in total comes out as 23 or lower.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Game.Step(frames);

        // The smallest object takes 24 bytes.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / frames / horde, 0, 23);
        // The number of paths must be exactly at its limit: five hundred monsters want one, so the
        // limit is both used up and kept.
        Assert.Equal(PathInit.MaxPathNum, PathInit.CurPathNum);
    }
}
