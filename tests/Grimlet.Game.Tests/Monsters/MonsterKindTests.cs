/*
 * Plays through behaviour that belongs to particular kinds, such as sleeping, splitting, healing,
 * hooking and burrowing. A test waits with RunUntil for the phase it needs, often for a bullet
 * found through Loose or a wound counted by the ring, and then runs a fixed time before it checks.
 * Those times are tuned to the skills, so a change to a skill's timing can break a test whose rule
 * still holds.
 */
namespace Grimlet.Game.Tests;

/// <summary>The tricks of single kinds.</summary>
public sealed class MonsterKindTests : SparringTests
{
    [Fact]
    public void Sleepers_sleep_on_until_one_is_hit_and_then_wake_each_other()
    {
        // The row stands at x = -6, -2, 2 and 6. Only the first is hit, so the alarm has to reach
        // the last one, 12 units away, within a second.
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
        // Counts only the end of the wave with this test's guid, so other waves cannot disturb the
        // result.
        Game.App.gMsgDispatcher.AddListener(MsgIds.WaveEnded, (guid, _) => ended += guid == 777 ? 1 : 0);
        wave.CreateFassionMonster(2007, new Vector3(0f, 9f, 0f));
        Game.RunUntil(() => wave.GetMonserById(3004) is not null);
        Sparring.Kill(wave.GetMonserById(3004)!);

        int kills = 0;
        // Takes the first monster until the list is empty. The list is read anew in each round, so
        // children that a kill brings in are killed as well.
        for (; wave.GetMonsters() is [var next, ..]; kills++)
        {
            Assert.Equal(0, ended);
            Sparring.Kill(next);
        }

        // The 13 leaves out the splitter itself, which was killed before the count began.
        Assert.Equal((13, 1), (kills, ended));
    }

    [Fact]
    public void A_boomer_takes_its_neighbours_with_it_and_burns_whoever_runs_into_its_fire()
    {
        var (boomer, neighbour) = (m_ring.Spawn(2014, 0f, 9f), m_ring.Spawn(Dozer, 1.5f, 9f));
        Sparring.Kill(boomer);
        Game.RunUntil(() => m_ring.Loose<Al2014Bullet>().Count > 0);
        Game.Run(0.4f);
        // Spawned after the blast, so only the fire that is still burning can kill it.
        var latecomer = m_ring.Spawn(Dozer, -1f, 9f);
        Game.Run(0.15f);
        Assert.True(neighbour.InDeath && latecomer.InDeath);
    }

    [Fact]
    public void Four_menders_heal_each_other_slowly_enough_to_be_worn_down()
    {
        var menders = Enumerable.Range(0, 4).Select(i => m_ring.Spawn(2018, i - 1.5f, 4f)).ToList();
        menders[0].OnDamage(0.95 * menders[0].GetMaxHp(), WeaponBulletId.FireBuff);

        Game.Run(10f);

        // From 5 percent the health must rise clearly in ten seconds, yet not come near full.
        Assert.InRange(menders[0].GetHpRate(), 0.2, 0.9);
    }

    [Fact]
    public void An_ice_ball_halves_the_heros_speed_for_five_seconds()
    {
        float speed = Game.Hero.GetSpeed();
        var muzzle = new Node("Muzzle") { Position = new Vector3(-2f, 0f, -1f) };
        Game.World.Instantiate("Monster/Shot/Ice", Game.App.gBulletNode).Require<IceBallBullet>().Init(1, muzzle, 0f, 0f, 0f);
        Game.RunUntil(() => m_ring.Wounds > 0);
        // The two checks enclose the five seconds: still slowed after 4.8, back to full speed
        // after 5.2.
        Game.Run(4.8f);
        Assert.Equal(speed / 2f, Game.Hero.GetSpeed());

        Game.Run(0.4f);
        Assert.Equal(speed, Game.Hero.GetSpeed());
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(-12f)]
    public void Snapdragon_stays_rooted_wherever_the_hero_goes(float y)
    {
        var snapdragon = m_ring.Spawn(3008, 0f, 8f);
        var roots = snapdragon.Node.Position;
        m_ring.HeroPosition = new Vector3(0f, y, 0f);
        // The comparison is exact, so the smallest drift within 15 seconds fails the test.
        Assert.False(Game.TryRunUntil(() => snapdragon.Node.Position != roots, 15f));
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

        // The shield only holds for a time. A loss of health now shows that the hero was really
        // hitting, and that the shield was what stopped his bullets before.
        Game.RunUntil(() => bulwark.GetCurHp() < bulwark.GetMaxHp(), 3f);
    }

    [Fact]
    public void A_ridge_that_has_arrived_neither_hurts_nor_brings_its_burrower_up_again()
    {
        var burrower = m_ring.Spawn(2012, 0f, 8f);
        Game.RunUntil(() => m_ring.Loose<DunDiBullet>().Count > 0);
        m_ring.HeroPosition = new Vector3(5f, 0f, 0f);
        Game.RunUntil(() => burrower.Body.Enabled);
        // It comes up at the origin, although the hero has stepped aside to x = 5 in the meantime.
        Assert.Equal(Vector3.Zero, burrower.Node.Position);

        Game.Run(0.5f);
        // The ridge is put on the hero by hand: having arrived, it may neither wound him nor move
        // its burrower again.
        m_ring.Loose<DunDiBullet>()[0].Node.Position = m_ring.HeroPosition;
        Game.Run(0.5f);
        Assert.Equal((0, false, Vector3.Zero), (m_ring.Wounds, burrower.UsingSkill(), burrower.Node.Position));
    }

    [Fact]
    public void The_hoarder_outstays_its_time_while_it_is_watched_and_then_slips_away()
    {
        var hoarder = m_ring.Spawn(WaveMgr.SpecialEnemyId);
        // Without speed it stays where it was spawned, so the test alone decides when it goes out
        // of sight.
        hoarder.Node.Require<AIStrollAct>().Speed = 0f;
        Game.Run(20f);
        Assert.False(hoarder.InDeath);

        hoarder.Node.Position = new Vector3(22f, -12f, 0f);
        Game.Run(3.5f);
        // Slipping away is entered in the wave's kill record just as a kill would be.
        Assert.Equal(1, Game.Fight.GetWaveMgr().GetCurKillMonsterInfo()[WaveMgr.SpecialEnemyId]);
    }
}
