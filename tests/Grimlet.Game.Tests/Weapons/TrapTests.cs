/*
 * Sets traps in a simulated fight and checks whom they hurt, how often and with what status.
 * Damage is read from the totals booked for each source, largely through AssertHitsFor from
 * Firing, which counts the frames with a hit of the expected size. The dummies stand still at
 * chosen spots, so distance and kind decide who is hit.
 */
using static Grimlet.Game.Tests.Firing;

namespace Grimlet.Game.Tests;

/// <summary>Pits, fires, drums and wire, on monsters and on the hero.</summary>
public sealed class TrapTests
{
    [Theory]
    [InlineData("Prefabs/Support/S_Turret005", 3.5f, AiBuffType.FireBuff)]
    [InlineData("Prefabs/Support/S_Turret006", 3.5f, AiBuffType.MoveSpeed)]
    [InlineData("Trap/ShockPit", 0f, AiBuffType.MoveSpeed)]
    public void Flames_ignite_and_shocks_slow(string template, float distance, AiBuffType status)
    {
        using var game = TestGame.WatchingHelpers();
        var monster = game.SpawnDummy(5f + distance, 0f);
        // Only the turrets carry this component and have to be started. The pit works by itself,
        // with the monster standing right on it.
        game.Place(template, 5f, 0f).Get<S_FireTurret>()?.StartBorn(4f);

        game.RunUntil(() => monster.GetBuff(status) is not null, 3f);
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
        using var game = TestGame.WatchingHelpers();
        // Null for the plain pits. The switched ones have it and start switched off, so they must
        // have done no damage by the first check.
        var element = game.Place("Trap/" + name, 5f, 0f).Get<CElement>();
        game.SpawnDummy(5f, 0f);
        var flyer = game.SpawnDummy(5f, 0.3f, kind: 1004);
        game.Run(2f);
        double flyerHp = flyer.GetCurHp();
        Assert.True(element is null || game.DamageBy(source) == 0);

        element?.RevertEleState();
        Assert.True(AssertHitsFor(game, source, column, 5f) >= 3);
        Assert.Equal(flyerHp, flyer.GetCurHp());

        // A plain pit has no switch, so pausing the fight is what has to stop it.
        if (element is null)
            game.Fight.Pause();
        element?.RevertEleState();
        // Time for hits already under way to be booked before the total is taken; after that it
        // must not grow.
        game.Run(3f);
        double stopped = game.DamageBy(source);
        game.Run(3f);
        Assert.Equal(stopped, game.DamageBy(source));
    }

    [Fact]
    public void The_flamethrower_sets_four_fires_a_turn_and_they_burn_out()
    {
        using var game = TestGame.WatchingHelpers();
        var thrower = game.Place("Prefabs/MapData/Pitfall/Office_flamethrower", 4f, 0f);
        // Counts only enabled fires, as burnt-out ones may still hang below the node.
        int Fires() => game.App.gBulletNode.GetAllInChildren<FlameThrowerBullet>().Count(fire => fire.Enabled);
        game.RunUntil(() => Fires() == 4, 9.5f);

        var spot = game.App.gBulletNode.GetAllInChildren<FlameThrowerBullet>()[^1].Node.Position;
        Assert.InRange(Vector3.Distance(spot, thrower.Position), 3f, 10f);
        // With the thrower gone no new fires can follow. The four seconds of AssertHitsFor thus
        // also serve as the time in which the last ones must burn out.
        thrower.Destroy();
        game.SpawnDummy(spot.X, spot.Y);
        AssertHitsFor(game, WeaponBulletId.Office_flamethrower, "Office_flamethrower", 4f);
        Assert.Equal(0, Fires());
    }

    [Fact]
    public void A_drum_hurts_monsters_and_lights_the_next_drum()
    {
        using var game = TestGame.WatchingHelpers();
        game.Place("Prefabs/MapData/Pitfall/Office__oilDrum", 0.8f, 0f);
        var next = game.Place("Prefabs/MapData/Pitfall/Office__oilDrum", 3.4f, 0f).Require<OilDrum>();
        // Stands 2.5 from the first drum but about 3.6 from the second, so only the first blast
        // may hurt it. The drums are 2.6 apart, near enough for the fire to pass on.
        game.SpawnDummy(0.8f, 2.5f);

        Assert.Equal(1, AssertHitsFor(game, WeaponBulletId.Office__oilDrum, "Office__oilDrum", 6f));
        Assert.True(next.IsBurning);
    }

    /// <summary>
    /// The shock pit costs a heart and halves the speed, while the drum only costs a heart. The
    /// fire pit does neither, so its row runs the full six seconds.
    /// </summary>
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
        game.TryRunUntil(() => health.GetHp() < hp, 6f);

        Assert.Equal(hp - hearts, health.GetHp());
        Assert.Equal(speed * speedShare, game.Hero.GetSpeed(), 3);
    }

    [Fact]
    public void Wire_scratches_a_flyer_too()
    {
        using var game = TestGame.WatchingHelpers();
        game.Place("Trap/Wire", 5f, 0f);
        game.SpawnDummy(5f, 0f, kind: 1004);
        game.Run(0.5f);
        // Wire books its damage under no weapon, and half a second must bring exactly 1.
        Assert.Equal(1, game.DamageBy(WeaponBulletId.None), 3);
    }
}
