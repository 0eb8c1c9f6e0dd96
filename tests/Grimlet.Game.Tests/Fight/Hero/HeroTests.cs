/*
 * Plays short scenes with the hero and checks how he moves, locks on, takes hits, dies, rides
 * vehicles and uses core skills. Each test owns a fresh TestGame that is disposed at its end, and
 * it sets the scene with key input or direct calls such as OnHitted and SetCarrier. Run, Step,
 * HoldKey and RunUntil then let game time pass, and the outcome is read from the hero, the
 * monsters or the open panels. Skill settings go in before EnterArena. Many waits sit just before
 * and just after a duration, so changing that duration in the game means moving both.
 */
namespace Grimlet.Game.Tests;

public class HeroTests
{
    /// <summary>
    /// Monster id handed to Spawn wherever a test needs an ordinary target.
    /// </summary>
    private const int Walker = 1001;

    [Theory]
    [InlineData(Key.W, 0, 1)]
    [InlineData(Key.Up, 0, 1)]
    [InlineData(Key.A, -1, 0)]
    [InlineData(Key.Right, 1, 0)]
    [InlineData(Key.S, 0, -1)]
    public void A_key_moves_the_hero_that_way_on_the_screen(Key key, float x, float y)
    {
        // Half a second of input followed by two idle seconds checks both the distance covered and
        // that he comes to rest. The accepted 3 to 4.2 units stand for a speed of roughly 6 to 8.4
        // units a second.
        using var game = TestGame.InArena();
        game.HoldKey(key, 0.5f);
        game.Run(2);

        var camera = game.Fight.GetCameraCmpt()!;
        // The direction is compared on the screen because the world axes are turned against it.
        // Subtracting the projected origin leaves only the movement, and a dot product above 0.99
        // allows about 8 degrees of error.
        var onScreen = (camera.WorldToScreen(game.Hero.Node.Position) - camera.WorldToScreen(Vector3.Zero)).XY();
        Assert.True(Vector2.Dot(onScreen.Normalized(), new Vector2(x, y)) > 0.99f, $"moved {onScreen}");
        Assert.InRange(game.Hero.Node.Position.Length(), 3f, 4.2f);
        Assert.True(game.Hero.Idle);
    }

    [Fact]
    public void The_stick_moves_the_hero()
    {
        using var game = TestGame.InArena();
        game.Run(1);
        // The drag goes straight up the screen, which is 60 degrees in the world: (0.5, 0.866) is
        // (cos 60, sin 60).
        game.Drag(new Vector2(300, 400), new Vector2(300, 600), frames: 15);
        Assert.True(Vector2.Dot(game.Hero.Node.Position.XY().Normalized(), new Vector2(0.5f, 0.866f)) > 0.99f);
    }

    [Fact]
    public void The_gun_is_on_only_while_the_nearest_monster_in_range_is_locked()
    {
        using var game = TestGame.InArena();
        var gun = game.Hero.GetWeaponMgr().GetFirstGun();
        // One unit outside the lock radius, so the gun has to stay off although a monster is
        // there.
        game.Spawn(Walker, game.Hero.GetFight().LockRadius + 1, 0);
        game.Step(3);
        Assert.False(gun.Enabled);

        // Two targets at distances 5 and 4: the lock must pick the second, though it was spawned
        // later.
        game.Spawn(Walker, 0, 5);
        var nearest = game.Spawn(Walker, -4, 0);
        game.Step(2);
        Assert.Same(nearest.Node, game.Hero.GetFight().GetLockEnemy());
        Assert.True(gun.Enabled);

        game.RunUntil(() => nearest.InDeath, 5);
        // The lock is worked out as frames pass, so it gets two more to let go of the dead
        // monster.
        game.Step(2);
        Assert.NotSame(nearest.Node, game.Hero.GetFight().GetLockEnemy());
    }

    [Fact]
    public void The_heros_gun_and_manned_tank_show_through_what_hides_them_and_through_a_crowd()
    {
        using var game = TestGame.InArena();
        Assert.True(game.Spawn(Walker, 0, 9).GetMeshRender().IsCover);
        Assert.All(game.Hero.GetWeaponMgr().GetFirstGun().Node.GetAllInChildren<ModelRenderer>(), part => Assert.True(part.ShowThrough.A > 0));

        game.Fight.GetPropMgr().AddAppointProp(game.Hero.Node.Position, nameof(GameProp.Car003Prop));
        game.RunUntil(() => game.Hero.RoleNode.Find("Carrier") is not null, 5);
        var tank = game.Hero.RoleNode.Find("Carrier")!.GetAllInChildren<ModelRenderer>();
        // The count is checked first because Assert.All also passes on an empty list.
        Assert.Equal(3, tank.Count);
        Assert.All(tank, part => Assert.True(part.ShowThrough.A > 0));
    }

    [Fact]
    public void A_hero_who_blinks_after_a_hit_stays_solid_and_shows_through_a_crowd()
    {
        using var game = TestGame.InArena();
        game.Hero.OnHitted(1);
        var list = new DrawList();
        var glow = new List<float>();
        // Twelve frames are sampled because the blink is a pulse: the flash has to come near 0 in
        // one frame and reach at least 0.6 in another, while the tint stays fully opaque
        // throughout. Max throws on an empty list, so a frame without any show-through part fails
        // as well.
        for (int frame = 0; frame < 12; frame++)
        {
            game.Step();
            game.World.Get<RenderSystem>().Draw(list);
            var parts = list.Passes[0].Meshes.FindAll(draw => draw.ShowThrough.A > 0);
            Assert.All(parts, part => Assert.Equal(1f, part.Tint.A));
            glow.Add(parts.Max(part => part.Flash.A));
        }

        Assert.InRange(glow.Min(), 0f, 0.1f);
        Assert.InRange(glow.Max(), 0.6f, 1f);
    }

    [Fact]
    public void A_shield_takes_one_hit_and_each_hit_protects_for_three_seconds()
    {
        using var game = TestGame.InArena();
        var data = game.Hero.GetPlayerData();
        float full = data.GetHp();
        // The hit that the shield swallows returns false and still starts the protection. At 2.8
        // seconds a second hit is refused, and at 3.1 seconds the third one lands and costs
        // exactly one point. Had the refused hit restarted the time, the third would fail too.
        game.Hero.GetBuffMgr().AddBuff(BuffType.ShieldBuff, 100);
        Assert.False(game.Hero.OnHitted(1));

        game.Run(2.8f);
        Assert.False(game.Hero.OnHitted(1));
        game.Run(0.3f);
        Assert.True(game.Hero.OnHitted(1));
        Assert.Equal(full - 1, data.GetHp());
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void A_hit_shakes_the_picture_for_a_moment_unless_vibration_is_off(int vibration, bool shakes)
    {
        using var game = TestGame.InArena();
        var picture = game.App.gShakeCompt.Node;
        game.App.gAudioSource.vibe = vibration;
        game.Hero.OnHitted(1);

        // TryRunUntil reports whether the picture moved within 0.2 seconds, so one line covers
        // both cases. Afterwards the offset must be exactly zero again, or the picture would stay
        // displaced.
        Assert.Equal(shakes, game.TryRunUntil(() => picture.LocalPosition != Vector3.Zero, 0.2f));
        game.Run(0.5f);
        Assert.Equal(Vector3.Zero, picture.LocalPosition);
    }

    [Fact]
    public void A_revive_brings_the_hero_back_whole_and_the_next_death_loses()
    {
        using var game = TestGame.InArena();
        var data = game.Hero.GetPlayerData();
        // He gets exactly the price of one revive. Paying it leaves 0, which is why the second
        // death has to end in the lose panel.
        game.SetAmount(SpecialItemIdConstVal.VEX, GeneralSetting.Int(GeneralConfigConstVal.REVIVE_VEX));
        game.Hero.OnHitted(100);
        // A key held while he lies dead must not move him, and the 2.5 seconds also give the death
        // animation time to start.
        game.HoldKey(Key.W, 2.5f);
        Assert.Equal(Vector3.Zero, game.Hero.Node.Position);
        Assert.Equal(GameConstVal.Death, game.Hero.Figure.Require<Animator>().StateOf());
        Assert.NotNull(game.Fight.GetPropMgr().GetLastProp());

        game.WaitFor(Wndid.FightRespawnPanel);
        game.Run(1);
        game.Tap("Btn1");
        game.Run(1);
        Assert.Equal((data.GetMaxHp(), 0), (data.GetHp(), game.Amount(SpecialItemIdConstVal.VEX)));
        // The pause count, the move lock and the touch mask must all be released by the revive;
        // any one left over would freeze the game or its input.
        Assert.Equal(0, game.Fight.GetPauseRef());
        Assert.False(data.CanBeHitted());
        Assert.False(game.Hero.IsMoveLocked);
        Assert.False(game.App.gGameCtrl.GetHasGlobalTouchMask());

        // He touches things again, and may have taken the vehicle that lay beside him.
        Assert.True(game.Hero.Node.Require<CircleCollider>().Enabled || game.Hero.HasCarrier());

        // The life is set directly because he is still protected here, so a hit would be refused.
        data.SetHp(0);
        // Waiting for either panel lets a wrong second offer of a revive show up in the assert
        // below instead of as a timeout.
        game.RunUntil(() => game.IsOpen(Wndid.FightLosePanel) || game.IsOpen(Wndid.FightRespawnPanel));
        Assert.True(game.IsOpen(Wndid.FightLosePanel));
    }

    [Fact]
    public void Releasing_a_long_lock_does_not_lengthen_the_next_one()
    {
        using var game = TestGame.InArena();
        // If the 1000 seconds outlived the release, the half-second lock that follows would still
        // hold him after 0.7 seconds.
        game.Hero.LockMove(1000);
        game.Hero.SetLockState(false);
        game.Hero.LockMove(0.5f);
        game.Run(0.7f);
        Assert.False(game.Hero.IsMoveLocked);
    }

    [Fact]
    public void A_knock_back_slides_the_hero_away_and_gives_control_back()
    {
        using var game = TestGame.InArena();
        // The source stands on his right, at x = 1, so being pushed away from it means a negative
        // x.
        var source = new Node { Position = new Vector3(1, 0, 0) };
        game.Hero.StartBackActOnPos(source);
        Assert.True(game.Hero.IsMoveLocked);

        game.Run(0.5f);
        Assert.True(game.Hero.Node.Position.X < -0.05f);
        Assert.False(game.Hero.IsMoveLocked);
    }

    [Fact]
    public void A_lent_gun_taken_again_keeps_the_longer_time_and_then_gives_way_to_the_own()
    {
        using var game = TestGame.InArena();
        var weapons = game.Hero.GetWeaponMgr();
        var own = weapons.GetFirstGun();
        // The second loan, of 1 second, starts at second 2 and is lifted to the longer time of 4,
        // counted anew from there. The gun therefore leaves at about second 6: it is still there
        // at 5.8 and gone at 6.2.
        game.Hero.ChangeWeapon(GameConstVal.WMG, 4, 1);
        game.Run(2);
        game.Hero.ChangeWeapon(GameConstVal.WMG, 1, 1);
        game.Run(3.8f);
        Assert.NotSame(own, weapons.GetFirstGun());

        game.Run(0.4f);
        Assert.Same(own, weapons.GetFirstGun());
        Assert.True(own.Node.Active);
    }

    [Theory]
    [InlineData("Car_002")]
    [InlineData("Car_003")]
    public void A_vehicle_runs_monsters_down_keeps_the_hero_safe_and_lets_him_off(string vehicle)
    {
        using var game = TestGame.InArena();
        var data = game.Hero.GetPlayerData();
        game.Hero.SetCarrier(game.App.gResMgr.InstantiateObj("Prefabs/Carrie/" + vehicle), 3, 8, 1);
        // (2.5, 4.3) is about 5 units away at 60 degrees, which is where W leads, so the vehicle
        // meets the monster head on.
        var monster = game.Spawn(Walker, 2.5f, 4.3f);
        game.HoldKey(Key.W, 1.5f);
        Assert.True(monster.InDeath);
        Assert.Equal(data.GetMaxHp(), data.GetHp());

        // 1.5 and 1.7 seconds add up to 3.2, just past the 3 seconds for which the vehicle was
        // given. He must then be on foot but still protected.
        game.Run(1.7f);
        Assert.False(game.Hero.HasCarrier());
        Assert.False(data.CanBeHitted());
        var stop = game.Hero.Node.Position;
        Assert.True(stop.Length() > 8);
        // Walking back towards the start proves that control has returned to him after the ride.
        game.HoldKey(Key.S, 0.5f);
        Assert.True(game.Hero.Node.Position.Length() < stop.Length() - 2);
    }

    /// <summary>Maps have no gaps that would catch the horde, and so none that would catch a vehicle as narrow.</summary>
    [Theory]
    [InlineData("Car_002")]
    [InlineData("Car_003")]
    public void A_vehicle_gets_through_every_gap_that_the_horde_gets_through(string vehicle)
    {
        const float up = 60, postRadius = 1;
        using var game = TestGame.InArena();
        // Distance of each post's centre from the path. The posts' own radius cancels out, so the
        // free gap is a walker's width plus 0.1.
        float aside = game.Spawn(Walker, 20, 0).Radius + postRadius + 0.05f;
        foreach (float side in (float[])[-aside, aside])
        {
            // Both posts stand 5 units along the path, one on either side. Getting more than 10
            // units away is possible only if the vehicle was not stopped there.
            var spot = Maths.Direction(up) * 5 + Maths.Direction(up + 90) * side;
            var post = new Node("Post") { Layer = GameConstVal.StaticMapLayer, Position = new(spot, 0) };
            post.Add<CircleCollider>(circle => circle.Radius = postRadius);
        }
        game.Hero.SetCarrier(game.App.gResMgr.InstantiateObj("Prefabs/Carrie/" + vehicle), 10, 8, 1);
        game.HoldKey(Key.W, 1.5f);
        Assert.True(game.Hero.Node.Position.Length() > 10);
    }

    /// <summary>Both levels lend the hero vehicles and tell him to run the totems over.</summary>
    [Theory]
    [InlineData(100029, "Car_002")]
    [InlineData(100029, "Car_003")]
    [InlineData(500014, "Car_002")]
    [InlineData(500014, "Car_003")]
    public void A_totem_falls_at_the_first_touch_of_a_vehicle(int passId, string name)
    {
        const int totemId = 1101;
        using var game = TestGame.InFight(passId);
        // Keeps him from being hurt while the level runs for 3 seconds to bring its totems out.
        game.Hero.GetPlayerData().SetProtectTime(60);
        game.Run(3);
        var totem = game.World.FindAll<MonsterElement>().First(monster => monster.GetMonsterId() == totemId);
        game.Hero.Node.Position = totem.Node.Position - new Vector3(0, 5, 0);
        var vehicle = game.App.gResMgr.InstantiateObj("Prefabs/Carrie/" + name);
        // With the vehicle's guns off, the damage has to come from the touch itself.
        vehicle.GetAllInChildren<Gun>().ForEach(gun => gun.Enabled = false);
        game.Hero.SetCarrier(vehicle, 10, 8, 1);
        // Drives in tiny steps and stops as soon as the totem has lost any life. It must be dead
        // at that point, so a touch that only wounds it fails. Sixty steps bound the loop if it is
        // never reached.
        for (int frame = 0; frame < 60 && totem.GetHpRate() == 1; frame++)
            game.HoldKey(Key.W, 0.01f);
        Assert.True(totem.InDeath);
    }

    [Fact]
    public void A_standing_car_harms_nobody()
    {
        using var game = TestGame.InArena();
        game.Hero.SetCarrier(game.App.gResMgr.InstantiateObj("Prefabs/Carrie/Car_002"), 10, 8, 1);
        var monster = game.Spawn(Walker, 2.5f, 4.3f);
        // No key is held, so the car stands while the walker has 3 seconds to come up to it.
        game.Run(3);
        Assert.Equal(1, monster.GetHpRate());
    }

    [Theory]
    [InlineData(GameConstVal.PlayerSkillTank, 1, 10, 2)]
    [InlineData(GameConstVal.PlayerSkillRepeatBomb, 1, 1, 0.3)]
    [InlineData(GameConstVal.PlayerSkillAOEBomb, 1, 2, 1)]
    public void A_core_skill_waits_for_its_button_and_then_hurts_monsters(string key, double first, double second, double third)
    {
        using var game = TestGame.AtPass(2);
        game.Data.GetWeaponCoreMgr().AutoPlayerSkill = 0;
        // The effects are set before EnterArena so that the fight starts with the skill in place.
        game.Data.GetWeaponCoreMgr().m_EquipEffects[key] = [first, second, third];
        game.EnterArena();
        // With no lock radius his gun finds no target, which leaves the skill as the source of
        // damage.
        game.Hero.GetFight().SetRadius(0);
        game.Hero.GetPlayerData().SetProtectTime(100);
        var monster = game.Spawn(Walker, 0, 6);
        var skill = PlayerSkillFactory.GetInstance().GetPlayerSkill(key)!;
        // Half a second with a monster near shows that the skill does not start by itself while
        // AutoPlayerSkill is 0.
        game.Run(0.5f);
        Assert.Equal(PlayerSkill.STATE_READY, skill.State);

        skill.TryStart();
        // The time limits are the check here: the monster must die within 9 seconds, and the skill
        // be ready again within 31.
        game.RunUntil(() => monster.InDeath, 9);
        game.RunUntil(() => skill.State == PlayerSkill.STATE_READY, 31);
    }

    /// <summary>He has about 40 seconds of a par player's fire, and late bosses, who are hard to reach, a quarter of that.</summary>
    [Fact]
    public void Both_bombs_together_cost_a_lone_boss_a_few_seconds_of_his_life()
    {
        const int nightStingtail = 3107;
        using var game = TestGame.AtPass(2);
        game.Data.GetWeaponCoreMgr().AutoPlayerSkill = 1;
        game.Data.GetWeaponCoreMgr().m_EquipEffects[GameConstVal.PlayerSkillRepeatBomb] = [1.3, 0.6, 0.38];
        game.Data.GetWeaponCoreMgr().m_EquipEffects[GameConstVal.PlayerSkillAOEBomb] = [1.3, 2, 1.3];
        game.EnterArena();
        game.Hero.GetFight().SetRadius(0);
        game.Hero.GetPlayerData().SetProtectTime(100);
        var boss = game.Spawn(nightStingtail, 0, 4);
        game.Run(10);
        // Measured against 40 seconds of fire, a loss of 1 to 20 percent is worth between 0.4 and
        // 8 seconds.
        Assert.InRange(boss.GetHpRate(), 0.8, 0.99);
    }

    [Fact]
    public void Leaving_with_everything_in_full_swing_leaves_nothing_behind()
    {
        using var game = TestGame.AtHub();
        game.Data.GetWeaponCoreMgr().AutoPlayerSkill = 1;
        string[] skills = [GameConstVal.PlayerSkillTank, GameConstVal.PlayerSkillRepeatBomb, GameConstVal.PlayerSkillAOEBomb];
        foreach (string skill in skills)
            game.Data.GetWeaponCoreMgr().m_EquipEffects[skill] = [1, 5, 1];
        game.EnterArena();
        game.App.gResMgr.Instantiate<CampRescueCtrl>(CampRescueCtrl.Path).Init(4);
        foreach (string name in (string[])["Camp_Npc_boy", "Garbage_Prop", "RobotProp", "Car003Prop"])
            game.Fight.GetPropMgr().AddAppointProp(Vector3.Zero, name);
        game.Run(3.5f);
        // The coins are added last, after the 3.5 seconds, so that they are still under way when
        // he leaves.
        game.Fight.GetPropMgr().AddGold(new Vector3(5, 0, 0), 20);
        Assert.True(game.Hero.HasCarrier());
        // The nodes are copied into an array before leaving, since the live child lists could no
        // longer name what had been there.
        Node[] nodes = [game.Hero.Node.Parent!, .. game.App.gBulletNode.Children, .. game.App.gRoleNode.Children];

        game.EnterQuietHub();
        game.Run(1);
        Assert.DoesNotContain(nodes, node => node.IsAlive());
    }
}
