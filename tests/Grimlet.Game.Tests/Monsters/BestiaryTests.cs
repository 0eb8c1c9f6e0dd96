/*
 * Puts each monster of the shipped table into a sparring ring with a hero and checks how it moves,
 * attacks, warns, dies and returns. The theories take their cases from the table, so a new row is
 * tested without a change here. Skills are found as AITriggerSkill components, switched off
 * together, and then switched on one at a time by Provoke, which creates the conditions for each.
 * Whether a blow has landed is read from the ring's Wounds, which must be set to 0 after the skill
 * has begun and before the wait.
 */
namespace Grimlet.Game.Tests;

/// <summary>Every kind of monster, in a real fight.</summary>
public sealed class BestiaryTests
{
    /// <summary>To see a blow coming and take the first step.</summary>
    private const float ReactionSeconds = 0.6f;

    public static TheoryData<int> Kinds =>
        [.. ContentLibrary.Shipped.Catalog<TableCatalog>().Get<Data.Monster>().items.Select(item => item.tag)];

    public static TheoryData<int> Bosses => [.. ContentLibrary.Shipped.Catalog<TableCatalog>().Get<Data.Monster>().items
        .Where(item => item.type == (int)Monster.MonsterType.Boss).Select(item => item.tag)];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_monster_moves_attacks_dies_and_comes_back_clean(int kind)
    {
        using var ring = new Sparring();
        var monster = ring.Game.Spawn(kind, 0f, 7f);
        // Taken before any frame runs, at the same moment of life as the later description, so
        // that the two can be compared.
        string fresh = Describe(monster);
        ring.Game.RunUntil(() => BaseScene.TimeScale > 0f, 8f);
        var skills = monster.Node.GetAllInChildren<AITriggerSkill>();

        // From here on only the skill that Provoke enables can act, so an effect can be put down
        // to it.
        skills.ForEach(skill => skill.Enabled = false);
        CheckMovement(ring, monster);
        foreach (var skill in skills)
            CheckSkill(ring, monster, skill);

        // Once for each skill: killed in the middle of it, frozen twice over, stunned and slowed.
        foreach (var skill in skills.DefaultIfEmpty())
        {
            // A monster without skills gives a single null here, so it too is killed and brought
            // back once.
            if (skill is not null)
            {
                Provoke(ring, monster, skill);
                // Lets the skill run for up to 1.15 seconds, so that death usually catches it half
                // done.
                ring.Game.TryRunUntil(() => !skill.IsActing, 1.15f);
            }

            // The effects last 30 seconds, far longer than the monster has left, so they are still
            // on it when it dies and must be cleared before its next life.
            foreach (var effect in new[] { AiBuffType.FrozenA, AiBuffType.FrozenC, AiBuffType.Dizzy, AiBuffType.MoveSpeed })
                monster.AddBuff(effect, 30f, effect == AiBuffType.MoveSpeed ? -0.5 : 10);
            KillAndSeeItDrop(ring, monster);

            // Spawning gives back the very same object, which is why anything left from its last
            // life would show in the next.
            Assert.Same(monster, ring.Game.Spawn(kind, 0f, 7f));
            Assert.Equal(fresh, Describe(monster));
            ring.Game.RunUntil(() => BaseScene.TimeScale > 0f, 8f);
            skills.ForEach(other => other.Enabled = false);
        }

        KillAndSeeItDrop(ring, monster);
        ring.Game.Run(4f);

        // Neither a shot nor its flight effect may outlive it by long.
        Assert.DoesNotContain(
            ring.Game.App.gBulletNode.Children,
            left => left.Tag != GameConstVal.PropTag && left.GetInChildren<Particles>() is not null && left.Get<EffectNode>() is null);
    }

    [Theory]
    [MemberData(nameof(Bosses))]
    public void A_boss_shows_what_it_is_about_to_do_before_it_hurts(int kind)
    {
        using var ring = new Sparring();
        var monster = ring.Spawn(kind);
        // Fury only makes the monster faster and hurts nobody, so there is no blow to wait for.
        var skills = monster.Node.GetAllInChildren<AITriggerSkill>().FindAll(skill => skill is not AIFurySkillAct);
        skills.ForEach(skill => skill.Enabled = false);

        // The worm's head belongs to its body: whoever walks into it needs no warning.
        monster.Node.GetAllInChildren<ChilopodHeadBullet>().ForEach(head => head.Node.Tag = "");
        foreach (var skill in skills)
        {
            CheckWarning(skill);

            // The last boss is at his broadest from the start of a charge, and hurts whoever walks into him then.
            if (skill is not AI4001CrazyPursueXAct)
                CheckWarning(skill, Key.W, Key.A);
        }

        void CheckWarning(AITriggerSkill skill, params Key[] walk)
        {
            // As near as the hero can stand when it begins.
            float nearest = Math.Max(skill.Node.Get<AIToRoleDis>()!.MinDis, monster.Collider.Radius + ring.Game.Hero.Node.Get<CircleCollider>()!.Radius) + 0.1f;
            // Without its tag the monster's touch does not hurt. The tag is kept for charges and
            // sprints, where the body is the weapon, but not when the hero walks, because then he
            // would run into it by himself.
            monster.Node.Tag = walk.Length == 0 && (skill is ChargeAct or SprintAct) ? GameConstVal.MonsterTag : "";
            Provoke(ring, monster, skill, nearest);
            // A puddle left from before could hurt and be blamed on this skill. The step lets the
            // removal take effect before the wounds are set to 0.
            ring.Loose<VenomBullet>().ForEach(puddle => puddle.Node.Destroy());
            ring.Game.Step();
            ring.Wounds = 0;
            // A long wait before the next use, so that the skill acts only once while it is
            // watched.
            skill.DtTime = 1000f;
            Array.ForEach(walk, Input.Feed.PressKey);
            Assert.False(ring.Game.TryRunUntil(() => ring.Wounds > 0, ReactionSeconds), $"{skill} of {kind} hurts at once");
            // The keys would otherwise stay down and carry the hero on into the next check.
            Array.ForEach(walk, Input.Feed.ReleaseKey);

            ring.Game.RunUntil(() => !skill.IsActing, 10f);
            skill.Enabled = false;
            ring.Loose<BaseBullet>().ForEach(bullet => bullet.Node.Destroy());
            ring.Game.Run(1f);
        }
    }

    /// <summary>
    /// The counterpart of the test above: each skill begins at the far end of its range, and must
    /// hurt within 4 seconds a hero who does not move. Otherwise the range promises more than the
    /// blow can reach.
    /// </summary>
    [Theory]
    [MemberData(nameof(Bosses))]
    public void A_boss_begins_no_blow_that_falls_short_of_a_hero_who_stands_still(int kind)
    {
        const float inView = 9f;
        using var ring = new Sparring();
        var monster = ring.Spawn(kind);
        var skills = monster.Node.GetAllInChildren<AITriggerSkill>().FindAll(skill => skill is not AIFurySkillAct);
        skills.ForEach(skill => skill.Enabled = false);

        // Rubble's slam also keeps the hero off.
        skills.RemoveAll(skill => monster is Monster3002 && skill is AIHitGroundAct);
        monster.Node.GetAllInChildren<ChilopodHeadBullet>().ForEach(head => head.Node.Tag = "");
        foreach (var skill in skills)
        {
            monster.Node.Tag = skill is ChargeAct or SprintAct or BurrowAct ? GameConstVal.MonsterTag : "";
            // Just inside the range but never beyond 9, what the screen shows: a maximum of 6
            // gives 5.9, and one of 12 gives 9.
            Provoke(ring, monster, skill, Math.Min(skill.Node.Get<AIToRoleDis>()!.MaxDis - 0.1f, inView));
            skill.DtTime = 1000f;
            ring.Wounds = 0;
            Assert.True(ring.Game.TryRunUntil(() => ring.Wounds > 0, 4f), $"{skill} of {kind} falls short");
            ring.Game.RunUntil(() => !skill.IsActing, 10f);
            skill.Enabled = false;
            ring.Loose<BaseBullet>().ForEach(bullet => bullet.Node.Destroy());
            ring.Game.Run(1f);
        }
    }

    [Theory]
    [MemberData(nameof(Bosses))]
    public void A_boss_goes_on_attacking_a_hero_who_stands_against_it(int kind)
    {
        using var ring = new Sparring();
        var monster = ring.Spawn(kind);
        var skills = monster.Node.GetAllInChildren<AITriggerSkill>().FindAll(skill => skill is not AIFurySkillAct);
        // Puts the hero back before every frame, one unit from the monster's edge, however it
        // moves. The skills stay enabled here, and one of them must begin by its own conditions
        // within 10 seconds; a minimum distance on all of them would leave the boss helpless at
        // close range.
        ring.Game.BeforeFrame += () => ring.HeroPosition = monster.Node.Position - new Vector3(0f, monster.Collider.Radius + 1f, 0f);
        ring.Game.RunUntil(() => skills.Exists(skill => skill.IsActing), 10f);
    }

    [Fact]
    public void Every_class_of_monster_act_and_condition_is_carried_by_some_template()
    {
        // Collects the component types of all templates that the table names, and compares them
        // with the concrete classes in the code. A class that no listed monster carries fails
        // here, as no other test would ever run it.
        var content = ContentLibrary.Shipped;
        var carried = content.Catalog<TableCatalog>().Get<Data.Monster>().items
            .SelectMany(item => content.Catalog<TemplateCatalog>().Find(item.path)!.Design.SelfAndDescendants())
            .SelectMany(node => node.Components.Select(component => component.Type));

        // The camp's prowlers are scenery, and have no row.
        var wanted = typeof(Monster).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type != typeof(SkillMonster) && type != typeof(CampsiteMonster)
            && (type.IsSubclassOf(typeof(Monster)) || type.IsSubclassOf(typeof(AiBase)) || type.IsSubclassOf(typeof(AIBaseCondition))));

        Assert.Empty(wanted.Except(carried));
    }

    private static void CheckMovement(Sparring ring, Monster monster)
    {
        var start = monster.Node.Position;
        // Those that roam at random need not come to the hero, so it is enough that they get 3
        // units away from their start.
        if (monster is RunnerMonster || monster.Node.Get<AIRandomPursueAct>() is not null)
        {
            ring.Game.RunUntil(() => Vector3.Distance(start, monster.Node.Position) > 3f, 10f);
            return;
        }

        // Those without a pursuit must not drift at all: the position has to be exactly the same
        // after 2 seconds.
        if (monster is Monster3008 || monster.Node.Get<AIPursueAct>() is null)
        {
            ring.Game.Run(2f);
            Assert.Equal(start, monster.Node.Position);
            return;
        }

        // Stands across the straight way from the spawn point at 7 to the hero, 5 wide and 1 deep,
        // so the monster has to walk round it.
        var wall = new Node("Wall") { Tag = GameConstVal.MapTag, Layer = GameConstVal.StaticMapLayer, Position = new(0f, 3.5f, 0f) };
        wall.Add<BoxCollider>(box => box.Size = new Vector2(5f, 1f));
        monster.Node.GetInChildren<AIPauseAct>()?.ResumeAi();
        // Asks for a wound and for closeness together, since a shot from behind the wall would
        // wound without any walking.
        ring.Game.RunUntil(() => ring.Wounds > 0 && ring.DistanceTo(monster) < monster.Collider.Radius + 1.5f, 25f);
        wall.Destroy();
    }

    private static void CheckSkill(Sparring ring, Monster monster, AITriggerSkill skill)
    {
        // A healer needs someone to heal, so a second monster is spawned beside it and hurt first.
        // It exists for this skill only, and only the matching case below reads it.
        var patient = skill is AIAddHpAct ? ring.Spawn(1101, 2.5f, 5f) : null;
        patient?.OnDamage(200, WeaponBulletId.FireBuff);

        // Only where the body is the weapon may its touch be what hurts.
        monster.Node.Tag = skill is ChargeAct or SprintAct ? GameConstVal.MonsterTag : "";
        Provoke(ring, monster, skill);
        ring.Wounds = 0;
        // Most skills are proved by a wound. The others are judged by what they do instead: speed,
        // healing, a shield, a body that no longer moves, or a puddle that hurts when stepped
        // into. The burrower must also be close, so that a wound from afar does not count.
        Func<bool> hasWorked = skill switch
        {
            AIStaticMoveAct => () => monster.Body.Type == BodyType.Static && monster.UsingSkill(),
            AIFurySkillAct or AIAddSpeedBuffAct => () => monster.SpeedFactor > 1f,
            AIAddHpAct => () => patient!.GetCurHp() > 100,
            AIShieldAct => () => monster.Node.GetInChildren<AIShieldEvent>() is not null,
            AISprayScorpionBulletAct => () => StepIntoPuddle(ring),
            AIChilopodDunDiAct => () => ring.Wounds > 0 && ring.DistanceTo(monster) < 2f,
            _ => () => ring.Wounds > 0,
        };
        Assert.True(ring.Game.TryRunUntil(hasWorked, 4f), $"{skill} had no effect");

        skill.DtTime = 1000f;
        // The static act is not expected to end, so it is the one exception.
        Assert.True(skill is AIStaticMoveAct || ring.Game.TryRunUntil(() => !skill.IsActing, 10f), $"{skill} did not end");
        skill.Enabled = false;
        monster.Node.Tag = GameConstVal.MonsterTag;
        ring.Loose<BaseBullet>().ForEach(bullet => bullet.Node.Destroy());
        ring.Game.Run(1f);
    }

    /// <summary>Brings about the skill's conditions, and waits for it to begin.</summary>
    private static void Provoke(Sparring ring, Monster monster, AITriggerSkill skill, float? at = null)
    {
        var range = skill.Node.Get<AIToRoleDis>();
        // A given distance wins; without one, 5 is used, or 4 for the ground slam, kept half a
        // unit inside the range. A range of 2 to 4 thus gives 3.5. Math.Clamp throws if the limits
        // cross, so a range must be at least 1 wide.
        float distance = at ?? (range is null ? 5f : Math.Clamp(skill is AIHitGroundAct ? 4f : 5f, range.MinDis + 0.5f, range.MaxDis - 0.5f));
        // Brings the monster down to 30 percent of its health, for skills that wait for it to be
        // weak: at 1000 of 1000 the damage is 700.
        monster.OnDamage(monster.GetCurHp() - 0.3 * monster.GetMaxHp(), WeaponBulletId.FireBuff);
        // Some skills follow only upon a certain other one, so that one is named as the last used;
        // -1 stands for none.
        monster.SetLastSkillId(skill.Node.Get<AIAfterSkill>()?.LastSkillId ?? -1);
        (skill.DtTime, skill.Enabled) = (0f, true);
        // Hero and monster are put back in place and face to face each frame until the skill
        // begins, or the monster could walk out of its range first.
        bool begun = ring.Game.TryRunUntil(
            () =>
            {
                if (skill.IsActing)
                    return true;

                ring.HeroPosition = Vector3.Zero;
                monster.Node.Position = new Vector3(0f, distance, 0f);
                monster.Face(-Vector2.UnitY);
                return false;
            },
            15f);
        Assert.True(begun, $"{skill} did not begin");
    }

    /// <summary>
    /// Used as a condition, so it runs again each frame: it moves the hero into the first puddle,
    /// if there is one, and tells whether he has been hurt yet.
    /// </summary>
    private static bool StepIntoPuddle(Sparring ring)
    {
        if (ring.Loose<VenomBullet>() is [var puddle, ..])
            ring.HeroPosition = puddle.Node.Position;
        return ring.Wounds > 0;
    }

    private static void KillAndSeeItDrop(Sparring ring, Monster monster)
    {
        double gold = ring.Game.Hero.GetPlayerData().GetGold();
        // The hero stands where the monster dies, so that he picks up its gold.
        ring.HeroPosition = monster.Node.Position.WithZ(0f);
        Sparring.Kill(monster);
        Assert.True(monster.InDeath);

        // A monster may leave others of its wave behind, which are ended here too. The copy is
        // needed because their deaths change the list.
        foreach (var child in monster.Wave!.GetMonsters().ToList())
            child.OnHittedDeathByEndBorder();
        ring.Game.Run(3f);
        // A dead monster is set aside at the parking spot for its next use. Gold must have grown
        // exactly when the table gives this monster any, so a missing and an unexpected drop both
        // fail.
        Assert.True(monster.Node.Position.X >= App.ParkingSpot.X);
        Assert.Equal(FissionCfg.GoldOf(monster.GetMonsterItem()) > 0, ring.Game.Hero.GetPlayerData().GetGold() > gold);
        ring.HeroPosition = Vector3.Zero;
    }

    /// <summary>All that one life could leave behind for the next. A held boulder is left out: it comes only with the entrance.</summary>
    private static string Describe(Monster monster) => string.Join('\n',
    [
        $"{monster.GetCurHp()} {monster.SpeedFactor} {monster.UsingSkill()} {monster.HasSkillBrokenBuff()} {monster.GetMeshRender().Flash}",
        $"{monster.Body.Type} {monster.Body.Enabled} {monster.Body.Mass} {monster.Body.Drag} {monster.Collider.IsTrigger}",
        $"{monster.SkinePlayerAnim?.Player?.AnimSpeed} {monster.SkinePlayerAnim?.Player?.OnceAnimSpeedSymbol} {monster.MAnimator?.Speed}",
        .. monster.Node.SelfAndDescendants().Where(node => node.GetInParents<StoneBullet>() is null)
            .Select(node => (node.Name, node.Active, node.LocalScale, node.Get<CircleCollider>()?.Radius, node.Get<AiBase>()?.Enabled))
            .Select(state => state.ToString()),
    ]);
}
