/*
 * Places turrets, rescue soldiers, floor traps and oil drums in a test arena and checks whom they
 * hurt, by how much, under which source id, and when they stop. A test builds its own game, mostly
 * through Arena, puts monsters and devices at fixed spots, and then lets time run. Damage is read
 * from the game's running total per source id, so a hit under the wrong id counts as no hit.
 * AssertHitsFor turns that total into a number of frames with hits by comparing its growth with a
 * value from the pass's data row.
 */
namespace Grimlet.Game.Tests;

public sealed class TurretAndTrapTests
{
    /// <summary>
    /// A row names the prefab, the id its damage is booked under and the data column that holds its
    /// damage. The three usually match, but S_RoleTurret books as S_RoleTurretGun and takes its
    /// value from S_Soldier01.
    /// </summary>
    [Theory]
    [InlineData("S_FireTurret", WeaponBulletId.S_FireTurret, "S_FireTurret")]
    [InlineData("S_Turret002", WeaponBulletId.S_Turret002, "S_Turret002")]
    [InlineData("S_BoomTurret", WeaponBulletId.S_BoomTurret, "S_BoomTurret")]
    [InlineData("S_Turret003", WeaponBulletId.S_Turret003, "S_Turret003")]
    [InlineData("S_Turret005", WeaponBulletId.S_Turret005, "S_Turret005")]
    [InlineData("S_Turret006", WeaponBulletId.S_Turret006, "S_Turret006")]
    [InlineData("S_RoleTurret", WeaponBulletId.S_RoleTurretGun, "S_Soldier01")]
    public void A_turret_turns_to_a_monster_hurts_it_and_goes_when_its_time_is_up(string name, WeaponBulletId source, string column)
    {
        using var game = Arena();
        game.SpawnDummy(8f, -3f);
        var turret = game.Place("Prefabs/Support/" + name, 4f, 0f).Require<S_FireTurret>();
        game.Step(5);
        turret.StartBorn(4f);

        AssertHitsFor(game, source, column, 5.2f);
        // AssertHitsFor has used up its full 5.2 s, so this is 6.65 s after StartBorn(4f). The
        // stand may then have any scale from 0 to 1, and one second later the turret must be gone.
        game.Run(1.45f);
        Assert.InRange(turret.Node.Child("Stand").LocalScale.X, 0f, 1f);
        game.Run(1f);
        Assert.False(turret.IsAlive());
        // Bullet objects may stay under the bullet node after use, so only enabled ones count as
        // left over.
        Assert.DoesNotContain(game.App.gBulletNode.GetAllInChildren<BaseBullet>(), bullet => bullet.Enabled);
    }

    [Theory]
    [InlineData("Prefabs/Support/S_Turret005", 3.5f, AiBuffType.FireBuff)]
    [InlineData("Prefabs/Support/S_Turret006", 3.5f, AiBuffType.MoveSpeed)]
    [InlineData("Trap/ShockPit", 0f, AiBuffType.MoveSpeed)]
    public void Flames_ignite_and_shocks_slow(string template, float distance, AiBuffType status)
    {
        using var game = Arena();
        var monster = game.SpawnDummy(5f + distance, 0f);
        // A trap has no S_FireTurret, so Get gives null and the start is skipped. Its row has
        // distance 0, which puts the monster on the pit, while the turrets get theirs 3.5 away.
        game.Place(template, 5f, 0f).Get<S_FireTurret>()?.StartBorn(4f);

        game.RunUntil(() => monster.GetBuff(status) is not null, 3f);
    }

    /// <summary>
    /// The turret stands at x = 4 and the first monster at x = 8. The first two rows put the second
    /// monster 2.5 behind the first on the same line, the other two put it 1.5 or 3 to the side. A
    /// row that expects false runs for the full 5 s.
    /// </summary>
    [Theory]
    [InlineData("S_FireTurret", 10.5f, 0f, false)]
    [InlineData("S_Turret003", 10.5f, 0f, true)]
    [InlineData("S_BoomTurret", 8.2f, 1.5f, true)]
    [InlineData("S_Turret006", 8.2f, 3f, true)]
    public void Beams_shells_and_arcs_reach_a_second_monster(string name, float x, float y, bool expected)
    {
        using var game = Arena();
        game.SpawnDummy(8f, 0f);
        var second = game.SpawnDummy(x, y);
        game.Place("Prefabs/Support/" + name, 4f, 0f).Require<S_FireTurret>().StartBorn(4f);

        Assert.Equal(expected, game.TryRunUntil(() => second.GetCurHp() < second.GetMaxHp(), 5f));
    }

    // The flame and the laser share a column.
    [Theory]
    [InlineData(WeaponBulletId.S_Soldier01, "S_Soldier01")]
    [InlineData(WeaponBulletId.S_Soldier02, "S_Soldier02")]
    [InlineData(WeaponBulletId.S_Soldier03, "S_Soldier03")]
    [InlineData(WeaponBulletId.S_Soldier04, "S_Soldier03")]
    [InlineData(WeaponBulletId.S_Soldier05, "S_Soldier05")]
    [InlineData(WeaponBulletId.S_Soldier06, "S_Soldier06")]
    public void A_rescue_soldier_deals_his_columns_damage_under_his_own_id(WeaponBulletId source, string column)
    {
        using var game = Arena();
        game.App.gResMgr.Instantiate<CampRescueCtrl>(CampRescueCtrl.Path).Init(4);
        game.Run(2.8f);
        // Single throws unless exactly one soldier carries this id. The monster goes 3.5 further
        // out on the line from the origin through the soldier, so a soldier at (0, 2) gets his at
        // (0, 5.5).
        var soldier = game.World.FindAll<CampSoldierGun>().Single(gun => gun.SourceId == source).Node.Position.XY();
        var spot = soldier + soldier.Normalized() * 3.5f;
        game.SpawnDummy(spot.X, spot.Y);

        AssertHitsFor(game, source, column, 3f);
    }

    [Theory]
    [InlineData("FirePit", WeaponBulletId.Office_bonfire, "Office_bonfire")]
    [InlineData("ShockPit", WeaponBulletId.Office_electrom, "Office__electrom")]
    [InlineData("SpikePit", WeaponBulletId.Office_prick, "Office_prick")]
    [InlineData("SawPit", WeaponBulletId.Office_saw, "Office_saw")]
    [InlineData("SwitchedFire", WeaponBulletId.Office_bonfire, "Office_bonfire")]
    [InlineData("SwitchedSpikes", WeaponBulletId.Office_prick, "Office_prick")]
    [InlineData("SwitchedSaw", WeaponBulletId.Office_saw, "Office_saw")]
    public void A_pit_hits_a_walker_again_and_again_spares_a_flyer_and_obeys_its_switch(string name, WeaponBulletId source, string column)
    {
        using var game = Arena();
        var element = game.Place("Trap/" + name, 5f, 0f).Get<CElement>();
        game.SpawnDummy(5f, 0f);
        var flyer = game.SpawnDummy(5f, 0.3f, kind: 1004);
        game.Run(2f);
        double flyerHp = flyer.GetCurHp();
        // A pit with a CElement starts switched off and must have done nothing in these 2 s. One
        // without it has no switch and may already have hit the walker.
        Assert.True(element is null || game.DamageBy(source) == 0);

        // The first flip turns a switched pit on. From here both kinds must hit in at least three
        // frames within 5 s, while the flyer keeps the health it had before.
        element?.RevertEleState();
        Assert.True(AssertHitsFor(game, source, column, 5f) >= 3);
        Assert.Equal(flyerHp, flyer.GetCurHp());

        // With no switch to flip, pausing the fight is what has to stop the pit.
        if (element is null)
            game.Fight.Pause();
        element?.RevertEleState();
        // Damage may still come in during these 3 s. The total is read only after them and must
        // then stay the same for 3 s more.
        game.Run(3f);
        double stopped = game.DamageBy(source);
        game.Run(3f);
        Assert.Equal(stopped, game.DamageBy(source));
    }

    [Fact]
    public void Closing_a_turret_while_it_unfolds_leaves_it_harmless()
    {
        using var game = Arena();
        game.SpawnDummy(8f, 0f);
        var element = game.Place("Level/SwitchedTurret", 4f, 0f).Require<CElement>();
        element.RevertEleState();
        game.Run(0.5f);
        element.RevertEleState();
        game.Run(3f);
        Assert.Equal(0, game.DamageBy(WeaponBulletId.S_FireTurret));

        // A third flip opens the turret for good. Its hits show that turret and monster are within
        // reach of each other, so the zero above comes from the early closing.
        element.RevertEleState();
        AssertHitsFor(game, WeaponBulletId.S_FireTurret, "S_FireTurret", 3f);
    }

    [Fact]
    public void A_locked_circle_waits_for_the_two_others()
    {
        using var game = Arena();
        var circles = game.Place("Level/TurretPosts", 0f, 0f).GetAllInChildren<ActivateTurret>();

        // Puts the hero on a circle, lets time run and tells whether that circle is active at the
        // end. Calls build on each other, because the hero stays where the last call left him.
        bool StandIn(int index, float seconds)
        {
            game.Hero.Node.Position = circles[index].Node.Position;
            game.Run(seconds);
            return circles[index].GetActive();
        }

        // A circle needs more than 1.5 s and at most 2.2 s. Circle 2 stays shut even after 3 s
        // while the others are inactive. Circle 0 fails twice at 1.5 s, so leaving it loses the
        // time gained, but 0.7 s more without leaving makes 2.2 s and activates it. Only then does
        // circle 2 open.
        Assert.False(StandIn(2, 3f));
        Assert.False(StandIn(0, 1.5f));
        Assert.True(StandIn(1, 2.2f));
        Assert.False(StandIn(0, 1.5f));
        Assert.True(StandIn(0, 0.7f));
        Assert.True(StandIn(2, 2.2f));
    }

    [Fact]
    public void The_radio_brings_turrets_when_the_countdown_is_over()
    {
        using var game = TestGame.InArena();
        // The level is entered before the helpers are watched, so this test can't use Arena, which
        // starts watching at once.
        game.EnterArena("Levels/Airdrop");
        game.WatchHelpers();
        game.SpawnDummy(0f, 15f);
        game.Hero.Node.Position = new Vector3(0f, 9f, 0f);
        // Nothing may be hit in the first 19 s, and the first hit must come within the next 15 s.
        // The task mode is checked after that hit.
        game.Run(19f);
        Assert.Equal(0, game.DamageBy(WeaponBulletId.S_BoomTurret));

        game.RunUntil(() => game.DamageBy(WeaponBulletId.S_BoomTurret) > 0, 15f);
        Assert.IsType<KillMonstersMode>(game.Fight.GetTaskMgr().GetCurTaskMode());
    }

    [Fact]
    public void The_flamethrower_sets_four_fires_a_turn_and_they_burn_out()
    {
        using var game = Arena();
        Node thrower = game.Place("Prefabs/MapData/Pitfall/Office_flamethrower", 4f, 0f);
        int Fires() => game.App.gBulletNode.GetAllInChildren<FlameThrowerBullet>().Count(fire => fire.Enabled);
        game.RunUntil(() => Fires() == 4, 9.5f);

        Vector3 spot = game.App.gBulletNode.GetAllInChildren<FlameThrowerBullet>()[^1].Node.Position;
        Assert.InRange(Vector3.Distance(spot, thrower.Position), 3f, 10f);
        // With the thrower gone no new fires can come from it. The fires already lit must still
        // hurt a monster placed on one of them and be out when the 4 s are over.
        thrower.Destroy();
        game.SpawnDummy(spot.X, spot.Y);
        AssertHitsFor(game, WeaponBulletId.Office_flamethrower, "Office_flamethrower", 4f);
        Assert.Equal(0, Fires());
    }

    [Fact]
    public void A_drum_hurts_monsters_and_lights_the_next_drum()
    {
        using var game = Arena();
        game.Place("Prefabs/MapData/Pitfall/Office__oilDrum", 0.8f, 0f);
        var next = game.Place("Prefabs/MapData/Pitfall/Office__oilDrum", 3.4f, 0f).Require<OilDrum>();
        game.SpawnDummy(0.8f, 2.5f);

        // The drums are 2.6 apart and the monster is 2.5 from the first but about 3.6 from the
        // second. Exactly one frame with a hit is allowed in 6 s, although the second drum catches
        // fire.
        Assert.Equal(1, AssertHitsFor(game, WeaponBulletId.Office__oilDrum, "Office__oilDrum", 6f));
        Assert.True(next.IsBurning);
    }

    [Theory]
    [InlineData("Trap/ShockPit", 1, 0.5f)]
    [InlineData("Prefabs/MapData/Pitfall/Office__oilDrum", 1, 1f)]
    [InlineData("Trap/FirePit", 0, 1f)]
    public void Only_shocks_and_blasts_hurt_the_hero(string trap, int hearts, float speedShare)
    {
        using var game = TestGame.InArena();
        var health = game.Hero.GetPlayerData();
        (float hp, float speed) = (health.GetHp(), game.Hero.GetSpeed());
        game.Place(trap, 0.5f, 0f);
        // Stops in the frame in which the hero loses health, so the speed is read while a shock
        // still slows him. For the fire pit no loss is expected, and the wait lasts the full 6 s.
        game.TryRunUntil(() => health.GetHp() < hp, 6f);

        Assert.Equal(hp - hearts, health.GetHp());
        Assert.Equal(speed * speedShare, game.Hero.GetSpeed(), 3);
    }

    [Fact]
    public void Wire_scratches_a_flyer_too()
    {
        using var game = Arena();
        game.Place("Trap/Wire", 5f, 0f);
        game.SpawnDummy(5f, 0f, kind: 1004);
        game.Run(0.5f);
        // Wire books its damage under None, and in half a second it may add up to just 1.
        Assert.Equal(1, game.DamageBy(WeaponBulletId.None), 3);
    }

    /// <summary>
    /// The caller owns the game and must dispose of it, which the tests do with using.
    /// </summary>
    private static TestGame Arena()
    {
        var game = TestGame.InArena();
        game.WatchHelpers();
        return game;
    }

    /// <summary>Runs for a while, and answers in how many frames the source dealt its column's value once or twice.</summary>
    private static int AssertHitsFor(TestGame game, WeaponBulletId source, string column, float seconds)
    {
        // The damage of one hit is the first entry of the column in the current pass's row.
        double unit = game.Fight.GetGunPassDataItem().Column<double[]>(column)![0];
        double booked = game.DamageBy(source);
        int frames = 0;
        // The condition returns false each time, so the run lasts for all the seconds and the
        // lambda serves only to look at the total as time goes on.
        game.TryRunUntil(() =>
        {
            // With a unit of 12, a total that grows from 24 to 48 gives 2 and counts as one frame,
            // while growth of 18 gives 1.5 and doesn't count. Rounding to three places absorbs
            // floating-point error.
            frames += Math.Round((game.DamageBy(source) - booked) / unit, 3) is 1 or 2 ? 1 : 0;
            booked = game.DamageBy(source);
            return false;
        }, seconds);
        Assert.True(frames > 0, $"{source} never dealt {unit}; in all it dealt {booked}");
        return frames;
    }
}
