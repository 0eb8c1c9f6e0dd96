/*
 * Runs turrets and rescue soldiers against dummy monsters in a test game and checks their damage,
 * reach, switching, lifetime and transparency. Tests mostly start from a game that already watches
 * helpers, place a prefab, start or switch it, and let time run. Damage is looked up by source id,
 * and AssertHitsFor checks it against a data column and returns a count that one test also holds
 * against the firing pace. Positions and waiting times depend on one another, so changing one
 * usually means working out the others again.
 */
using static Grimlet.Game.Tests.Firing;

namespace Grimlet.Game.Tests;

/// <summary>Turrets and soldiers: what wakes them, whom they hit and when they go.</summary>
public sealed class TurretTests
{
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
        using var game = TestGame.WatchingHelpers();
        game.SpawnDummy(8f, -3f);
        var turret = game.Place("Prefabs/Support/" + name, 4f, 0f).Require<S_FireTurret>();
        game.Step(5);
        turret.StartBorn(4f);

        // The hits must fit a turret that fires at its column's dtime for at least 3 of the 5.2 s.
        // With a dtime of 0.5 that allows 6 to 10 hits.
        float pace = game.Tables.GetItemDataByName(column)!.dtime;
        Assert.InRange(AssertHitsFor(game, source, column, 5.2f), 3f / pace, 5.2f / pace);
        // By now 6.65 s have passed since the start. The stand's scale may lie anywhere from 0 to
        // 1 here, and after another second the turret must no longer be alive.
        game.Run(1.45f);
        Assert.InRange(turret.Node.Child("Stand").LocalScale.X, 0f, 1f);
        game.Run(1f);
        Assert.False(turret.IsAlive());
        Assert.DoesNotContain(game.App.gBulletNode.GetAllInChildren<BaseBullet>(), bullet => bullet.Enabled);
    }

    [Theory]
    [InlineData("S_FireTurret", 10.5f, 0f, false)]
    [InlineData("S_Turret003", 10.5f, 0f, true)]
    [InlineData("S_BoomTurret", 8.2f, 1.5f, true)]
    [InlineData("S_Turret006", 8.2f, 3f, true)]
    public void Beams_shells_and_arcs_reach_a_second_monster(string name, float x, float y, bool expected)
    {
        using var game = TestGame.WatchingHelpers();
        game.SpawnDummy(8f, 0f);
        // The turret is at x = 4, so a second monster at (10.5, 0) is in line behind the first,
        // and one at (8.2, 3) is beside it. Health below the maximum shows that it was reached.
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
        using var game = TestGame.WatchingHelpers();
        game.App.gResMgr.Instantiate<CampRescueCtrl>(CampRescueCtrl.Path).Init(4);
        game.Run(2.8f);
        var soldier = game.World.FindAll<CampSoldierGun>().Single(gun => gun.SourceId == source).Node.Position.XY();
        // Moves 3.5 outward from the soldier, away from the origin, to place the monster in front
        // of him. The soldiers must exist by then, hence the 2.8 s before the search.
        var spot = soldier + soldier.Normalized() * 3.5f;
        game.SpawnDummy(spot.X, spot.Y);

        AssertHitsFor(game, source, column, 3f);
    }

    [Fact]
    public void Closing_a_turret_while_it_unfolds_leaves_it_harmless()
    {
        using var game = TestGame.WatchingHelpers();
        game.SpawnDummy(8f, 0f);
        var element = game.Place("Level/SwitchedTurret", 4f, 0f).Require<CElement>();
        // Opens the turret and closes it again half a second later, before it can fire. The last
        // flip opens it once more and proves that it does hit from this spot.
        element.RevertEleState();
        game.Run(0.5f);
        element.RevertEleState();
        game.Run(3f);
        Assert.Equal(0, game.DamageBy(WeaponBulletId.S_FireTurret));

        element.RevertEleState();
        AssertHitsFor(game, WeaponBulletId.S_FireTurret, "S_FireTurret", 3f);
    }

    [Fact]
    public void A_locked_circle_waits_for_the_two_others()
    {
        using var game = TestGame.WatchingHelpers();
        var circles = game.Place("Level/TurretPosts", 0f, 0f).GetAllInChildren<ActivateTurret>();

        // Moves the hero, who then stays on the circle until the next call, so two calls in a row
        // for one circle add up their time.
        bool StandIn(int index, float seconds)
        {
            game.Hero.Node.Position = circles[index].Node.Position;
            game.Run(seconds);
            return circles[index].GetActive();
        }

        Assert.False(StandIn(2, 3f));
        Assert.False(StandIn(0, 1.5f));
        Assert.True(StandIn(1, 2.2f));
        // Circle 0 already had 1.5 s before the hero left for circle 1. If that time were kept,
        // this call would reach 3 s and activate it, so false shows that leaving starts the count
        // again.
        Assert.False(StandIn(0, 1.5f));
        Assert.True(StandIn(0, 0.7f));
        Assert.True(StandIn(2, 2.2f));
    }

    [Theory]
    [InlineData("Prefabs/Support/S_Turret003")]
    [InlineData("Prefabs/Bullet/RoleBullet/bullet_snowman")]
    public void A_turret_is_see_through_only_while_the_hero_is_behind_it(string name)
    {
        using var game = TestGame.WatchingHelpers();
        var place = game.Hero.Node.Position;
        // The model stands 1 below the hero, which puts him behind it. Moving him 3 down leaves
        // him 2 below the model, in front of it, and the alpha must be back at exactly 1. The 0.3
        // s give the fade time to finish.
        var model = game.Place(name, place.X, place.Y - 1f).GetInChildren<ModelRenderer>()!;
        game.Run(0.3f);
        Assert.InRange(model.Alpha, 0.2f, 0.6f);

        game.Hero.Node.Position = place - new Vector3(0f, 3f, 0f);
        game.Run(0.3f);
        Assert.Equal(1f, model.Alpha);
    }

    [Fact]
    public void The_radio_brings_turrets_when_the_countdown_is_over()
    {
        using var game = TestGame.InArena();
        game.EnterArena("Levels/Airdrop");
        game.WatchHelpers();
        game.SpawnDummy(0f, 9f);
        game.Hero.Node.Position = new Vector3(0f, 3f, 0f);
        // The boom turret must be silent for 19 s and then land its first hit within 15 s. The
        // monster is 6 from the hero.
        game.Run(19f);
        Assert.Equal(0, game.DamageBy(WeaponBulletId.S_BoomTurret));

        game.RunUntil(() => game.DamageBy(WeaponBulletId.S_BoomTurret) > 0, 15f);
        Assert.IsType<KillMonstersMode>(game.Fight.GetTaskMgr().GetCurTaskMode());
    }
}
