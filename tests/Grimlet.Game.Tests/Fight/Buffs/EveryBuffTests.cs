/*
 * Runs one theory case for each value of BuffType, in a new fight whose camp buffs are at level 0.
 * TrialOf maps the value to a Trial, and the test calls it with the game and the buff. Most rows
 * use Timed, which gives the buff directly, or FromCamp, which raises a camp level and starts
 * another fight. Stamina and Reserved are trials themselves, for a buff that the pass brings and
 * for values that AddBuff does not take up.
 */
using static Grimlet.Game.Tests.BuffEffect;

namespace Grimlet.Game.Tests;

/// <summary>Each <see cref="BuffType"/> in a real fight. A new one fails here until it has a row.</summary>
public sealed class EveryBuffTests
{
    /// <summary>
    /// Seconds that outlast the measures taken under a buff, some of which play for ten seconds or
    /// spawn a thousand walkers.
    /// </summary>
    private const float Lasting = 1000f;

    private delegate void Trial(TestGame game, BuffType buff);

    public static TheoryData<BuffType> Buffs => [.. Enum.GetValues<BuffType>()];

    [Theory]
    [MemberData(nameof(Buffs))]
    public void A_buff_has_its_effect_until_it_ends(BuffType buff)
    {
        using var game = FightProbe.NewPlayer();
        TrialOf(buff)(game, buff);
    }

    /// <summary>
    /// Values go to AddBuff in the order that the buff itself reads them, which differs even
    /// between the two nano boosts: the first starts with running speed, the second with attack.
    /// Their three values differ so that a mix-up shows. Most gains are fractions, but
    /// AwpKillBRateInc takes percent, so 30 stands for a chance of 0.3. A bag range excludes its
    /// upper end, so 3 and 4 always give 3 bags.
    /// </summary>
    private static Trial TrialOf(BuffType buff) => buff switch
    {
        BuffType.ShieldBuff => Timed([], Absorbs(1)),
        BuffType.FireSpeed or BuffType.FireSpeedX or BuffType.FireSpeedTornado or BuffType.CrossbowFireSpeedInc =>
            Timed([0.5f], FireSpeed(0.5)),
        BuffType.FireCountTimes or BuffType.FireCountTimesX or BuffType.fightBuff_firePower or BuffType.MGFireCountTimes =>
            Timed([2], Bullets(2)),
        BuffType.FireCurveInc or BuffType.FireCurveIncX or BuffType.ScatteFireCurveInc => Timed([2], Lines(2)),
        BuffType.Atk or BuffType.AtkX or BuffType.fightBuff_atk or BuffType.LasserIncAtk => Timed([0.5f], Attack(0.5)),
        BuffType.MoveSpeed => Timed([-0.5f], RunSpeed(-0.5)),
        BuffType.MoveSpeedX or BuffType.MoveSpeedSkill or BuffType.WindLordMoveSpeed or BuffType.TornadoIncSpeed =>
            Timed([0.3f], RunSpeed(0.3)),
        BuffType.PlayerEnergy => Stamina,
        BuffType.NaNoboostBuff => Timed([0.2f, 0.4f, 0.6f], RunSpeed(0.2), FireSpeed(0.4), Attack(0.6), Absorbs(3)),
        BuffType.NaNoboostBuff4PlayerSkill => Timed([0.2f, 0.4f, 0.6f], Attack(0.2), RunSpeed(0.4), FireSpeed(0.6)),
        BuffType.CritBuff or BuffType.CritBuffX or BuffType.DodgeBuff or BuffType.DodgeBuffX
            or BuffType.OneKillBuff or BuffType.MaxHpBuff =>
            Reserved,

        // The factor is offered, but no payout takes it up.
        BuffType.LuckCatAddGold => Timed([0.5f], Added(probe => probe.Buffs.GetExtraGoldVal(), 0.5)),

        BuffType.buff_atkNpc or BuffType.buff_atk => FromCamp(factor => Attack(factor - 1)),
        BuffType.buff_fireSpeed => FromCamp(factor => FireSpeed(factor - 1)),
        BuffType.buff_Beheading => FromCamp(percent => Executes(FightProbe.Walker, percent / 100)),
        BuffType.buff_second => FromCamp(factor => Helper(WeaponBulletId.weapon_boomerang, ThrowBoomerang, factor - 1)),
        BuffType.buff_robot => FromCamp(factor => Helper(WeaponBulletId.UAV, game => game.Summon(GameConstVal.WUAV), factor - 1)),
        BuffType.buff_seckill => FromCamp(percent => InstantKill(percent / 100)),
        BuffType.buff_critBoom => FromCamp(percent => CritSplash(percent / 100)),
        BuffType.buff_critIgnition => FromCamp(percent => CritBurn(0.2 * percent / 100)),

        BuffType.fightBuff_boss => Timed([0.2f], Executes(FightProbe.Boss, 0.2)),
        BuffType.fightBuff_deceleration or BuffType.EleCrossbowReduceMoveSpeed => Timed([-0.5f, 2], Slows(0.5), SlowsFor(2)),
        BuffType.fightBuff_goldDrop => Timed([3, 4, 0.1f], Bags(GameProp.GoldBagProp, 3)),
        BuffType.fightBuff_vexDrop => Timed([2, 3], Bags(GameProp.VexBagProp, 2)),

        BuffType.RpgIncCrit => Timed([0.3f], CritChance(0.3)),
        BuffType.ShotIncCritDamage => Timed([0.5f], CritDamage(0.5)),
        BuffType.FireCrossbowIncFireBuffTime => Timed([0.5f], BurnTime(0.5)),
        BuffType.BoomCrossbowIncFireDamage => Timed([0.5f], BurnDamage(0.5)),
        BuffType.PatriotBossDamageInc => Timed([0.5f], BossDamage(0.5)),
        BuffType.AwpKillBRateInc => Timed([30], InstantKill(0.3)),
        BuffType.IceCrossbowCritFrozen => Timed([1.5f], CritFreeze(1.5)),
        BuffType.BounceIncDodge => Timed([0.3f], Dodge(0.3)),
        BuffType.BubbleIncPropBuffTime => Timed([0.5f], PickupTime(0.5)),
        _ => throw new InvalidOperationException($"{buff} has no row."),
    };

    /// <summary>Given with these values, it has these effects. Given for a second, it is gone after that second.</summary>
    private static Trial Timed(float[] values, params BuffEffect[] effects) => (game, buff) =>
    {
        var probe = new FightProbe(game);
        double[] Measure() => Array.ConvertAll(effects, effect => effect.Measure(probe));
        // Values that a row leaves out are passed as 0.
        void Give(float seconds) =>
            probe.Buffs.AddBuff(buff, seconds, values.ElementAtOrDefault(0), values.ElementAtOrDefault(1), values.ElementAtOrDefault(2));

        // Measured before the buff is given, as the base for both the change and the return to
        // normal.
        double[] normal = Measure();
        Give(Lasting);
        double[] buffed = Measure();
        // The long buff has to go first, because a shorter one does not cut short a buff that is
        // still running.
        probe.Buffs.RemoveBuff(buff);
        Give(1f);
        // Checks both sides of the one second: still there at 0.9, gone at 1.1.
        game.Run(0.9f);
        Assert.True(probe.Buffs.CheckHasBuff(buff));
        game.Run(0.2f);
        Assert.False(probe.Buffs.CheckHasBuff(buff));
        // Whatever the buff hung on the hero to be seen must go with it.
        Assert.Empty(game.Hero.EffectNode.Children);
        // Measures again to catch a gain that stays behind although the buff itself has been
        // removed.
        double[] afterwards = Measure();

        foreach (var (i, effect) in effects.Index())
        {
            effect.AssertChange(normal[i], buffed[i]);
            Assert.Equal(normal[i], afterwards[i], effect.Tolerance);
        }
    };

    /// <summary>Bought to its top level, it holds for the fights that begin after that.</summary>
    private static Trial FromCamp(Func<double, BuffEffect> effectOf) => (game, buff) =>
    {
        // The last row holds the top level, and its column has the same name as the buff. The
        // first number there is a factor or a percentage, which the row in TrialOf turns into a
        // gain: a factor of 1.5 becomes 0.5.
        var top = game.Tables.CampBuffDataConfig.items[^1];
        var effect = effectOf(top.Column<float[]>(buff.ToString())![0]);
        double normal = effect.Measure(new FightProbe(game));

        var bought = game.Data.GetNpcMgr().CampBuffMap[buff.ToString()];
        (bought.level, bought.state) = (top.level, WeaponStateConstVal.EXIST);
        // A second probe is needed, because the fight of the first one began before the level was
        // raised.
        effect.AssertChange(normal, effect.Measure(new FightProbe(game)));
    };

    /// <summary>
    /// Passes only while AddBuff ignores the buff. Once such a value gets an effect, this fails and
    /// the value needs a row of its own.
    /// </summary>
    private static void Reserved(TestGame game, BuffType buff)
    {
        var probe = new FightProbe(game);
        probe.Buffs.AddBuff(buff, Lasting, 1f);
        Assert.False(probe.Buffs.CheckHasBuff(buff));
    }

    /// <summary>
    /// Never adds the buff, since it comes with a pass that has stamina enabled. Full speed must
    /// last for 6.8 seconds of running and be halved by 7.8, and turning round does not refill it.
    /// Two seconds of rest bring the speed back, with the value then at about 40.
    /// </summary>
    private static void Stamina(TestGame game, BuffType buff)
    {
        game.EnterFight(game.Tables.PassData.items.First(pass => pass.enableVIT == 1).id);
        game.WatchHelpers();
        game.Run(1f);
        float speed = game.Hero.GetSpeed();

        game.HoldKey(Key.W, 6.8f);
        Assert.Equal(speed, game.Hero.GetSpeed());
        game.HoldKey(Key.S, 1f);
        Assert.Equal(speed / 2, game.Hero.GetSpeed());

        game.Run(2f);
        Assert.Equal(speed, game.Hero.GetSpeed());
        Assert.InRange(game.Hero.GetBuffMgr().GetBuff(buff)!.GetVal(), 38, 43);
    }

    private static void ThrowBoomerang(TestGame game) => game.Hero.ChangeThirdWeapon(GameConstVal.WBoomerangeGun, Lasting, 1f);
}
