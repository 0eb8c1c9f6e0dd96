/*
 * Sets the last gem listed for a kind into the rifle, measures its effects in a fight, then
 * measures again with a bare rifle and compares the two. EffectsOf turns the gem's own parameters
 * into the expected effects, so the numbers follow the item table. A separate check holds the
 * range of kinds against the skill classes in the game's assembly. The other tests cover trial
 * gems, which replace an inlaid gem of the same kind for a fight.
 */
using static Grimlet.Game.Tests.BuffEffect;

namespace Grimlet.Game.Tests;

/// <summary>Each kind of gem, set into the rifle and taken into a real fight.</summary>
public sealed class EveryGemTests
{
    private const string Rifle = GameConstVal.WAK47;
    private const int FirstKind = 901;
    private const int LastKind = 919;

    public static TheoryData<int> Kinds => [.. Enumerable.Range(FirstKind, LastKind - FirstKind + 1)];

    /// <summary>
    /// Finds the skill classes by reflection, so a new one outside the range fails here instead of
    /// going untested. Sorting by name gives the order of the numbers, as they all have three
    /// digits.
    /// </summary>
    [Fact]
    public void Every_gem_skill_is_among_the_kinds_tried() => Assert.Equal(
        Enumerable.Range(FirstKind, LastKind - FirstKind + 1).Select(kind => $"Gem{kind}"),
        typeof(BaseInlaidSkill).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(BaseInlaidSkill)) && !type.IsAbstract).Select(type => type.Name).Order());

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_gem_has_its_effect_until_its_gun_is_put_away(int kind)
    {
        using var game = FightProbe.NewPlayer();
        var gem = game.Tables.ItemTypeMapData[kind][^1];
        var effects = EffectsOf(kind, gem.itemParam);
        // Must come before the probe, whose fight takes the gem in with the gun.
        Inlay(game, gem);
        var probe = new FightProbe(game);
        double[] withGem = Array.ConvertAll(effects, effect => effect.Measure(probe));

        // The rifle that he is lent is the same but for the gem.
        game.Data.GetWeaponMgr().UnInlaidWpn(0, Rifle);
        // Lent without an end, so that the rifle with the gem does not come back during the second
        // round of measures.
        game.Hero.ChangeWeapon(Rifle, float.MaxValue, 1f);
        // Turrets that the gem called may still be standing, and their hits would count towards
        // the normal value.
        game.RunUntil(() => game.World.FindAll<S_FireTurret>().Count == 0);

        foreach (var (i, effect) in effects.Index())
            effect.AssertChange(effect.Measure(probe), withGem[i]);
    }

    [Fact]
    public void A_trial_gem_stands_in_for_the_one_of_its_kind_and_gems_come_back_with_their_gun()
    {
        using var game = FightProbe.NewPlayer();
        var rubies = game.Tables.ItemTypeMapData[903];
        Inlay(game, rubies[^1]);
        // The first ruby is on trial while the last one is inlaid, so the gain tells which of the
        // two is at work.
        game.Data.GetGemMgr().TryGem = rubies[0].id;
        var buffs = new FightProbe(game).Buffs;
        float? Gain() => buffs.GetBuff(BuffType.LasserIncAtk)?.GetVal();
        Assert.Equal(rubies[0].itemParam[0] / 100, Gain());

        game.Data.GetGemMgr().TryGem = 0;
        // The other gun is lent for one second. The ruby's gain goes with the rifle and is back at
        // 1.1 seconds, now from the inlaid ruby, as the trial has been cleared.
        game.Hero.ChangeWeapon(GameConstVal.WMG, 1f, 1f);
        Assert.Null(Gain());
        game.Run(1.1f);
        Assert.Equal(rubies[^1].itemParam[0] / 100, Gain());
    }

    [Theory]
    [InlineData(123)]
    [InlineData(SpecialItemIdConstVal.GOLD)]
    public void A_trial_gem_that_is_no_gem_is_skipped(int itemId)
    {
        using var game = FightProbe.NewPlayer();
        game.Data.GetGemMgr().TryGem = itemId;
        // Damage above zero shows that the fight still starts and the rifle still fires.
        Assert.True(new FightProbe(game).BulletDamage(FightProbe.Walker) > 0);
    }

    /// <summary>
    /// Shares and chances are stored in percent, while counts and seconds are used as they are. For
    /// kind 901, parameters of 1 and 60 would mean one more bullet, with each carrying 0.6 of the
    /// normal damage. Kind 916 holds the seconds first and the share second.
    /// </summary>
    private static BuffEffect[] EffectsOf(int kind, float[] p) => kind switch
    {
        901 => [Bullets(p[0]), ShotStrength(p[1] / 100)],
        902 => [Lines(p[0]), ShotStrength(p[1] / 100)],
        903 => [Attack(p[0] / 100)],
        904 => [FireSpeed(p[0] / 100)],
        905 => [RunSpeed(p[0] / 100)],
        906 => [Dodge(p[0] / 100)],
        907 => [CritChance(p[0] / 100)],
        908 => [CritDamage(p[0] / 100)],
        909 => [Turrets(WeaponBulletId.S_FireTurret, p[0], p[1])],
        910 => [Turrets(WeaponBulletId.S_Turret005, p[0], p[1])],
        911 => [Turrets(WeaponBulletId.S_Turret003, p[0], p[1])],
        912 => [Turrets(WeaponBulletId.S_Turret006, p[0], p[1])],
        913 => [PickupTime(p[0] / 100)],
        914 => [InstantKill(p[0] / 100)],
        915 => [CritFreeze(p[0])],
        916 => [Slows(p[1] / 100), SlowsFor(p[0])],
        917 => [BurnTime(p[0] / 100)],
        918 => [BurnDamage(p[0] / 100)],
        919 => [BossDamage(p[0] / 100)],
        _ => throw new InvalidOperationException($"Gems of kind {kind} have no row."),
    };

    private static void Inlay(TestGame game, ItemItem gem)
    {
        game.Grant(gem.id, 1);
        // Stops at once if the gem is not accepted, which would otherwise look like a gem without
        // effect.
        Assert.True(game.Data.GetWeaponMgr().InlaidWpnGem(0, Rifle, gem.id));
    }
}
