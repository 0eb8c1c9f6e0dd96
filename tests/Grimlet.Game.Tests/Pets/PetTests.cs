/*
 * Sends the hero's helpers through a simulated game and checks their damage, movement,
 * transparency, budgets and clean-up. A test builds its own game, summons or equips pets, sets out
 * dummies or walls, and advances time by Step, Run or RunUntil before it reads positions, health
 * or booked damage. Damage in the table-driven test is measured in units of one hit, which
 * UnitDamage derives from the game's own tables, so expectations are factors and hit counts
 * instead of health points. The rescue tests share ReadDialogue, which taps an open dialogue away
 * so that the fight can go on.
 */
namespace Grimlet.Game.Tests;

public sealed class PetTests
{
    /// <summary>
    /// Each pet that hurts, with its source id, the factor of each of its kinds of hit, and how many hits its half a minute is worth.
    /// The dog's two barrels always fire together.
    /// </summary>
    public static TheoryData<string, WeaponBulletId, double[], double> Fighters => new()
    {
        { "UAV", WeaponBulletId.UAV, [1], 74 },
        { "UAV002", WeaponBulletId.UAV002, [1], 38 },
        { "Dog", WeaponBulletId.Dog, [2], 118 },
        { "Beetle", WeaponBulletId.Beetle, [1], 30 },
        { "Maniac", WeaponBulletId.Maniac, [1], 19 },
        { "DeathWalker", WeaponBulletId.DeathWalker, [1], 14 },
        { "Ninja", WeaponBulletId.NinJa, [1, 0.6], 59 },
        { "Robot", WeaponBulletId.Robot, [1, 0.4], 14 },
        { "Knapsack", WeaponBulletId.Knapsack, [1], 13 },
        { "ThunderLord", WeaponBulletId.ThunderLord, [1, 1.5], 45 },
        { "WindLord", WeaponBulletId.WindLord, [1, 0.4], 18 },
        { "HolyAngel", WeaponBulletId.HolyAngel, [0.4, 1.5], 52 },
        { "WingsofSalvation", WeaponBulletId.WingsOfSalvation, [1, 0.6], 22 },
        { "BattleFortress", WeaponBulletId.BattleFortress, [1, 0.15], 57 },
    };

    /// <summary>
    /// The cat deals no damage and the tank's damage hangs on its core, so neither has a row of
    /// factors above, yet both must follow, freeze and vanish like the rest.
    /// </summary>
    public static TheoryData<string> Everyone => [.. Fighters.Select(row => (string)row[0]), "LuckyCat", "PlayerSkillTank"];

    [Theory]
    [MemberData(nameof(Fighters))]
    public void A_pet_uses_all_its_skills_and_deals_what_the_tables_say(string name, WeaponBulletId source, double[] factors, double worth)
    {
        using var game = TestGame.AtPass(2);
        // UnitDamage reckons with a grown player, so his growth and the pet's level have to be in
        // place before the first hit lands.
        game.Grow();
        game.Data.GetWeaponMgr().SetWeaponLevel(name, GrownPlayer.OwnLevel);
        game.EnterArena();
        game.WatchHelpers();
        Monster[] dummies = [game.SpawnDummy(0f, 4f), game.SpawnDummy(2.5f, -4f)];
        double[] health = [.. dummies.Select(dummy => dummy.GetCurHp())];
        var pet = game.Summon(name);
        // Null is a legal entry: it stands for the frames in which no skill is current.
        var used = new HashSet<PetBaseAct?>();
        var hits = new List<double>();
        // Samples once a frame, so a hit is the health a dummy lost since the last sample. Hits
        // that land together on one dummy merge into one number, which is why the dog's row asks
        // for a factor of 2. Frames without a hit add zeros, which match no factor and leave the
        // sum alone.
        game.BeforeFrame += () =>
        {
            used.Add(pet.Node.Require<PetAtkState>().CurSkillAct);
            foreach (var (index, dummy) in dummies.Index())
            {
                hits.Add(health[index] - dummy.GetCurHp());
                health[index] = dummy.GetCurHp();
            }
        };

        game.Run(30f);

        // Passive acts are exempt from having to show up as the current skill; each other act on
        // the pet must have been seen at least once.
        Assert.All(pet.Node.GetAll<PetBaseAct>().Where(act => act is not PassiveAct), act => Assert.Contains(act, used));
        // The damage book may hold the pet's source alone, so a stray hit by the hero or under a
        // wrong id fails here.
        Assert.Equal([(int)source], game.Fight.GetWaveMgr().GetFightDamageDetails().Keys);
        double unit = UnitDamage(game, name);
        // With a unit of 100, the ninja's factors 1 and 0.6 need one sample near 100 and another
        // near 60.
        Assert.All(factors, factor => Assert.Contains(hits, hit => IsAbout(hit, unit * factor)));
        // Total damage over the unit gives the number of full hits. The tolerance is 30 percent
        // either way: a worth of 74 accepts 51.8 to 96.2.
        Assert.InRange(hits.Sum() / unit, worth * 0.7, worth * 1.3);
    }

    [Theory]
    [MemberData(nameof(Everyone))]
    public void A_pet_follows_round_a_wall_freezes_in_a_pause_and_leaves_nothing_behind(string name)
    {
        using var game = TestGame.WatchingHelpers();
        var pet = game.Summon(name);
        // The wall is 7 wide and 1 deep at y = 3, across the straight way to the hero's next place
        // at y = 10, so the pet has to go round it.
        var wall = new Node("Wall", game.App.gMapNode) { Position = new Vector3(0f, 3f, 0f), Layer = GameConstVal.StaticMapLayer };
        wall.Add<BoxCollider>(box => box.Size = new Vector2(7f, 1f));
        game.Run(0.5f);
        game.Hero.Node.Position = new Vector3(0f, 10f, 0f);
        game.RunUntil(() => Vector3.Distance(pet.Node.Position, game.Hero.Node.Position) < 4.5f, 5f);

        Monster[] dummies = [game.SpawnDummy(0f, 14f), game.SpawnDummy(3f, 12f)];
        game.Run(7f);
        game.Fight.Pause();
        // The snapshot is taken three frames into the pause, so changes within those frames don't
        // count. After it, position and health must stay exactly equal for three seconds.
        game.Step(3);
        var paused = (pet.Node.Position, Health: dummies.Sum(dummy => dummy.GetCurHp()));
        game.Run(3f);
        Assert.Equal(paused, (pet.Node.Position, dummies.Sum(dummy => dummy.GetCurHp())));

        game.Fight.Resume();
        // The pets go while the dummies still stand, and five seconds let their last shots run
        // out. A disabled bullet may remain under the node; only an enabled one counts as left
        // behind.
        game.Hero.GetFightPetMgr().Destroy();
        game.Run(5f);
        Assert.False(pet.IsAlive());
        Assert.DoesNotContain(game.App.gBulletNode.GetAllInChildren<BaseBullet>(), bullet => bullet.Enabled);
        // Had a dummy died, the pet would have lacked targets for part of the run and the checks
        // above would prove less.
        Assert.All(dummies, dummy => Assert.False(dummy.InDeath));
    }

    [Fact]
    public void Gun_pets_catch_up_past_whatever_is_out_of_reach()
    {
        using var game = TestGame.AtPass(2);
        var weapons = game.Data.GetWeaponMgr();
        // The limit must be raised first, or the second EquipPet could not succeed. The equipping
        // itself happens inside the assertion on the next line, so that line can't be dropped.
        weapons.SetMaxEquipPetCount(2);
        Assert.All(["UAV", "Dog"], pet => Assert.True(weapons.EquipPet(pet)));
        game.EnterArena();
        game.WatchHelpers();
        game.Run(1f);

        // Moves the hero 27 units in one go, then sets dummies by his new place, so that the gun
        // pets have to catch up although there is something to shoot at.
        game.Hero.Node.Position += new Vector3(27f, 0f, 0f);
        game.SpawnDummy(27f, 5f);
        game.SpawnDummy(29f, -4f);
        game.Run(5f);

        Vector3[] places = [.. game.App.gRoleNode.GetAllInChildren<GunPet>().Select(pet => pet.Node.Position)];
        // The count comes first because Assert.All passes on an empty list.
        Assert.Equal(2, places.Length);
        Assert.All(places, place => Assert.InRange(Vector3.Distance(place, game.Hero.Node.Position), 0f, 4f));
    }

    [Theory]
    [InlineData("UAV")]
    [InlineData("Ninja")]
    [InlineData("HolyAngel")]
    public void A_pet_in_front_of_the_hero_is_see_through(string name)
    {
        using var game = TestGame.WatchingHelpers();
        var pet = game.Summon(name);
        var model = pet.Node.GetInChildren<ModelRenderer>()!;
        // The handler below captures this variable, so assigning 3 later moves the pet aside
        // without a second handler. It overrides the pet's own movement before each frame and
        // holds it one unit below the hero.
        float side = 0.1f;
        game.BeforeFrame += () => pet.Node.Position = game.Hero.Node.Position + new Vector3(side, -1f, 0f);
        game.Run(0.5f);
        Assert.InRange(model.Alpha, 0.2f, 0.6f);

        side = 3f;
        game.Run(0.5f);
        Assert.Equal(1f, model.Alpha);
    }

    [Fact]
    public void The_cat_pays_two_coins_a_touch_until_its_budget_is_spent()
    {
        using var game = TestGame.WatchingHelpers();
        var charm = game.Summon("LuckyCat").Node.Require<LuckCatSkill1Act>();
        charm.GoldCount = 5;
        game.SpawnDummy(1f, 2f);
        game.SpawnDummy(-2f, 1f);

        // Stops at the first payment. From 5 coins, two dummies at two coins each leave 1, so both
        // must have been paid for within the same frame.
        game.RunUntil(() => charm.GoldCount < 5);
        Assert.Equal(1, charm.GoldCount);

        // The single coin left is less than a full payment, and must still be spent before DecGold
        // refuses.
        game.RunUntil(() => charm.GoldCount < 1, 25f);
        Assert.False(charm.DecGold());
        Assert.Empty(game.Fight.GetWaveMgr().GetFightDamageDetails());
    }

    [Fact]
    public void Each_wind_lord_speeds_the_hero_up_for_good()
    {
        using var game = TestGame.WatchingHelpers();
        float speed = game.Hero.GetSpeed();
        game.Summon("WindLord");
        game.Summon("WindLord");
        game.Hero.GetFightPetMgr().Destroy();
        game.Run(1f);
        // Two pets add 0.2 each to the base speed and give 1.4; compounding would give 1.44 and
        // fail. The pets are destroyed beforehand to show that the gain outlives them.
        Assert.Equal(speed * 1.4f, game.Hero.GetSpeed(), 3);
    }

    [Fact]
    public void A_leap_that_is_broken_off_leaves_the_maniac_solid()
    {
        using var game = TestGame.WatchingHelpers();
        game.SpawnDummy(0f, 4f);
        var maniac = game.Summon("Maniac");
        var collider = maniac.Node.Require<CircleCollider>();
        // The collider is a trigger only during the leap, so this waits for the middle of one.
        // Changing state there skips the leap's normal end, and the collider must be solid again
        // at once.
        game.RunUntil(() => maniac.InCameraView && collider.IsTrigger);

        maniac.ChangeToPursueState();
        Assert.False(collider.IsTrigger);
    }

    [Fact]
    public void A_tank_without_a_post_follows_the_hero_and_deals_what_its_core_says()
    {
        const double strength = 1.5;
        const int gunLevel = 7;
        using var game = TestGame.AtPass(2);
        game.Data.GetWeaponMgr().SetWeaponLevel(GameConstVal.WAK47, gunLevel);
        game.Data.GetWeaponCoreMgr().AutoPlayerSkill = 0;
        // The first entry is the strength that multiplies the shell's damage in the expectation
        // below.
        game.Data.GetWeaponCoreMgr().m_EquipEffects[GameConstVal.PlayerSkillTank] = [strength, 10, 1];
        game.EnterArena();
        game.WatchHelpers();
        var tank = game.Summon("PlayerSkillTank");
        tank.Node.Require<PlayerSkillTankPursueState>().SetLockTsf(99);
        game.Hero.Node.Position = new Vector3(8f, 0f, 0f);
        game.Run(2f);
        Assert.InRange(Vector3.Distance(tank.Node.Position, game.Hero.Node.Position), 0f, 3f);

        game.SpawnDummy(8f, 5f);
        // Waiting for the first booked damage keeps the total at one shell: the skillTank value of
        // the level 7 row times 1.5.
        game.RunUntil(() => game.DamageBy(WeaponBulletId.PlayerSkillTank) > 0, 5f);
        double shell = game.Tables.WeaponLvParam_data[gunLevel].skillTank * strength;
        Assert.Equal(shell, game.DamageBy(WeaponBulletId.PlayerSkillTank), shell * 0.001);
    }

    [Theory]
    [InlineData(PetName.Maniac)]
    [InlineData(PetName.Robot)]
    public void The_rescuer_leaps_in_between_two_dialogues_and_heals_the_hero_whichever_pet_is_named(PetName named)
    {
        using var game = TestGame.WatchingHelpers();
        game.Place("Level/Rescue", 0f, 0f).Require<ManiacTrigger>().PlotPetName = named;
        game.SpawnDummy(0f, 4f);
        game.Step(2);

        // Reports 1 of 3 health, which calls the rescuer. The listener is added only after his
        // hit, so it can't mistake this message for the healing.
        game.App.gMsgDispatcher.Broadcast(MsgIds.MainRoleHpChange, 1f, 3f);
        ReadDialogue(game);
        game.RunUntil(() => game.DamageBy(WeaponBulletId.Maniac) > 0, 2.5f);

        bool healed = false;
        game.App.gMsgDispatcher.AddListener(MsgIds.MainRoleHpChange, (hp, maxHp) => healed = hp == maxHp);
        ReadDialogue(game);
        Assert.True(healed);
        // Each dialogue holds one pause reference, and both must have been given back.
        Assert.Equal(0, game.Fight.GetPauseRef());
    }

    [Fact]
    public void The_rescuer_lets_the_boss_finish_its_entrance()
    {
        using var game = TestGame.WatchingHelpers();
        game.Place("Level/Rescue", 0f, 0f);
        game.Step(2);

        game.Spawn(3001, 0f, 5f);
        // While the boss title shows, the dialogue has to stay shut; it may open only once the
        // title is gone.
        game.RunUntil(() => game.IsShown("BossTitle/Name"), 3f);
        Assert.False(game.IsOpen(Wndid.DialogueUI));

        game.RunUntil(() => !game.IsShown("BossTitle/Name"), 5f);
        ReadDialogue(game);
    }

    [Fact]
    public void A_tank_runs_over_what_stands_in_its_way()
    {
        using var game = TestGame.WatchingHelpers();
        var tank = game.Summon("PlayerSkillTank");
        tank.Node.Position = Vector3.Zero;
        tank.Node.Require<PlayerSkillTankPursueState>().SetLockTsf(99);
        game.Hero.Node.Position = new Vector3(8f, 0f, 0f);
        // The dummy stands on the straight line between the tank at the origin and the hero at x =
        // 8. Damage by running over is booked under Car003, apart from the tank's shells.
        game.SpawnDummy(3.5f, 0f);

        game.RunUntil(() => game.DamageBy(WeaponBulletId.Car003) > 0, 3f);
    }

    [Theory]
    [InlineData(500001, 6)]
    [InlineData(300001, 9)]
    public void A_hard_pass_brings_the_six_best_pets_and_a_defence_all(int passId, int expected)
    {
        using var game = TestGame.AtPass(2);
        // Nine pets are owned in both cases, so a result of six shows the hard pass choosing and
        // nine shows the defence taking them all.
        foreach (var pet in game.Tables.ItemTypeMapData[ItemTypeConstVal.PET].Take(9))
            game.Data.GetWeaponMgr().SetWeaponOpenState(pet.name, WeaponStateConstVal.EXIST);

        game.EnterFight(passId);
        game.Step(12);

        Assert.Equal(expected, game.App.gRoleNode.GetAllInChildren<BasePet>().Count);
    }

    private static void ReadDialogue(TestGame game)
    {
        // The dialogue must hold exactly one pause reference while open. The cap of ten taps keeps
        // one that doesn't close from looping forever.
        game.WaitFor(Wndid.DialogueUI, 5f);
        Assert.Equal(1, game.Fight.GetPauseRef());
        for (int taps = 0; taps < 10 && game.IsOpen(Wndid.DialogueUI); taps++)
        {
            game.Run(0.6f);
            game.Tap(Screen.Size / 2);
        }
    }

    /// <summary>One hit of a grown player's pet. The robot, which is found in a level, is as strong as the level asks.</summary>
    private static double UnitDamage(TestGame game, string name)
    {
        double own = game.OwnFactor(game.Tables.GetItemDataByName(name)!) * game.CampFactor("buff_robot");
        // The robot's base comes from the pass, without the talent and rifle factors. For the rest
        // the name is the key, and Replace turns WingsofSalvation into WingsOfSalvation, the
        // spelling of its source id.
        return own * (name == "Robot"
            ? game.Fight.GetGunPassDataItem().Robot[0]
            : game.BasisOf(name.Replace("sof", "sOf")) * game.TalentFactor() * game.RifleStepFactor());
    }

    /// <summary>
    /// The tolerance is relative: for a wanted 200, the value must be less than 0.2 away.
    /// </summary>
    private static bool IsAbout(double value, double wanted) => Math.Abs(value - wanted) < wanted * 0.001;
}
