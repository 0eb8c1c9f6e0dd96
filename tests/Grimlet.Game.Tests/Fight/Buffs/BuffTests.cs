/*
 * Covers the rules of buffs that a single measure of one effect cannot show: how repeated buffs
 * combine and expire, how many reward bags are drawn and paid out, the limits of chances, and help
 * that comes at the last heart. Simple cases read the hero's or the gun's getters directly in an
 * arena. Cases about chances or fire go through FightProbe, whose constructor also sets up the
 * fight, so it is created even where its measures are not used.
 */
using System.Text.RegularExpressions;

namespace Grimlet.Game.Tests;

public class BuffTests
{
    [Fact]
    public void A_plain_buff_keeps_its_strongest_value_an_X_buff_stacks_and_neither_is_cut_short()
    {
        using var game = TestGame.InArena();
        var buffs = WithoutCampBuffs(game);
        var gun = game.Hero.GetWeaponMgr().GetFirstGun();

        // Together they make 6. Only attack may gain as much; the others stop at 5, and speed at 1.
        (BuffType Plain, BuffType Stacking, Func<double> Read, Func<double, double> Expected)[] cases =
        [
            (BuffType.Atk, BuffType.AtkX, gun.GetDamage, normal => normal * 7),
            (BuffType.FireSpeed, BuffType.FireSpeedX, () => gun.GetDtTime(), normal => Math.Max(normal / 6, 0.034)),
            (BuffType.FireSpeed, BuffType.FireSpeedX, () => buffs.GetIncFireSpeed(), normal => normal + 5),
            (BuffType.FireCountTimes, BuffType.FireCountTimesX, () => gun.GetBulletCount(), normal => normal + 5),
            (BuffType.FireCurveInc, BuffType.FireCurveIncX, () => gun.GetBulletCurves(), normal => normal + 5),
            (BuffType.MoveSpeed, BuffType.MoveSpeedX, () => game.Hero.GetSpeed(), normal => normal * 2),
        ];
        foreach (var (plain, stacking, read, expected) in cases)
        {
            // Read anew for each row. The row before has run for 2.1 seconds by then, so its buffs
            // are gone and cannot raise this normal value.
            double normal = read();
            // The second argument is the time in seconds and the third the value. Of the three
            // plain buffs the value 2 and the time of 2 seconds must survive, though they come
            // from different calls. The two stacking ones add up to 4, which makes 6 in all, so
            // attack becomes 1 + 6 = 7 times the normal.
            buffs.AddBuff(plain, 1.5f, 2);
            buffs.AddBuff(plain, 2, 1);
            buffs.AddBuff(plain, 1, -0.5f);
            buffs.AddBuff(stacking, 2, 2);
            buffs.AddBuff(stacking, 1, 2);
            Assert.Equal(expected(normal), read(), 0.001);

            // Past the 1.5 seconds of the strongest plain buff and the 1 second of the later ones,
            // yet nothing may have dropped.
            game.Run(1.9f);
            Assert.Equal(expected(normal), read(), 0.001);

            game.Run(0.2f);
            Assert.Equal(normal, read(), 0.001);
        }
    }

    [Theory]
    [InlineData(BuffType.fightBuff_goldDrop)]
    [InlineData(BuffType.fightBuff_vexDrop)]
    public void As_many_bags_drop_as_the_buffs_card_promises(BuffType type)
    {
        using var game = TestGame.InArena();
        var card = game.Tables.FightBuff.items.Single(card => card.BuffType == (int)type);
        var buffs = game.Hero.GetBuffMgr();
        SortedSet<int> drawn = [];
        // The count is drawn at random, so many rounds are needed for both ends of the range to
        // turn up. The buff lasts only 0.01 seconds, and the steps at the end of a round let it
        // lapse before the next draw.
        for (int fight = 0; fight < 100; fight++)
        {
            buffs.AddBuff(type, 0.01f, card.fightBuffValue[0], card.fightBuffValue[1]);
            var bags = (BagDropBuff)buffs.GetBuff(type)!;
            bags.GmaeWin();
            drawn.Add(bags.DropCount());
            game.Step(2);
        }

        // Takes the first two whole numbers in the card's text as the fewest and the most bags.
        // The text must therefore name them in that order, before any other number.
        var promised = Regex.Matches(Tip.Text(card.fightBuffDesc), @"\d+").Select(number => int.Parse(number.Value)).Take(2);
        Assert.Equal(promised, [drawn.Min, drawn.Max]);
    }

    [Fact]
    public void An_instant_kill_may_have_a_chance_of_half_a_percent()
    {
        using var game = FightProbe.NewPlayer();
        var probe = new FightProbe(game);
        // The value is in percent, so about 5 of the 1000 walkers should die. The lower bound of
        // one kill fails if the half percent is cut down to zero.
        probe.Buffs.AddBuff(BuffType.AwpKillBRateInc, 1000, 0.5f);

        Assert.InRange(probe.InstantKillShare(), 0.001, 0.015);
    }

    [Fact]
    public void The_last_heart_dodges_better()
    {
        using var game = FightProbe.NewPlayer();
        var probe = new FightProbe(game);
        var health = game.Hero.GetPlayerData();
        probe.Buffs.AddBuff(BuffType.BounceIncDodge, 1000, 0.2f);
        int dodged = Enumerable.Range(0, FightProbe.Tries).Count(_ =>
        {
            // Health goes back to one heart before each try. FightProbe.Escapes would not do here,
            // because it refills the health after every attack. The protection is cleared too, or
            // it would count as a dodge.
            health.SetHp(1);
            health.SetProtectTime(0f);
            return !game.Hero.OnHitted(0);
        });

        // Centred on 0.3, which is 0.1 above the 0.2 that the buff gives.
        Assert.InRange(dodged / (double)FightProbe.Tries, 0.26, 0.34);
    }

    [Fact]
    public void Nobody_dodges_every_hit()
    {
        using var game = FightProbe.NewPlayer();
        game.Data.GetSkillMgr().SetSkillLevel(GameConstVal.SExDodge, 20);
        var probe = new FightProbe(game);
        probe.Buffs.AddBuff(BuffType.BounceIncDodge, 1000, 1);

        // Shows that skill and buff together really pass 100, so that the share below it is due to
        // a cap and not to a low dodge value.
        Assert.True(game.Hero.GetDodgeVal() > 100);
        Assert.InRange(probe.Escapes(FightProbe.Tries) / (double)FightProbe.Tries, 0.8, 0.9);
    }

    [Theory]
    [InlineData(AiBuffType.FireBuff)]
    [InlineData(AiBuffType.FireBuffB)]
    [InlineData(AiBuffType.FireBuffC)]
    [InlineData(AiBuffType.WinterFireBuff)]
    public void Gems_feed_every_fire_also_one_that_is_lit_again(AiBuffType fire)
    {
        using var game = FightProbe.NewPlayer();
        _ = new FightProbe(game);
        var monster = game.SpawnDummy(0f, 13f);
        game.Hero.GetBuffMgr().AddBuff(BuffType.BoomCrossbowIncFireDamage, 100, 0.5f);
        game.Hero.GetBuffMgr().AddBuff(BuffType.FireCrossbowIncFireBuffTime, 100, 1f);
        // Burns for 1 second and takes 100 every 0.5 seconds. The gains above make that 150 a tick
        // for 2 seconds, so ticks at 0.5, 1.0 and 1.5 give 450 by the first check. Lighting it
        // twice must neither double the ticks nor lose the gains.
        monster.AddBuff(fire, 1f, 100, 0.5f);
        monster.AddBuff(fire, 1f, 100, 0.5f);

        game.Run(1.6f);
        Assert.Equal(3 * 150, game.DamageBy(WeaponBulletId.FireBuff));
        game.Run(0.5f);
        Assert.Null(monster.GetBuff(fire));
    }

    [Fact]
    public void The_frenzy_skill_unlike_the_nano_boost_does_not_protect()
    {
        using var game = TestGame.InArena();
        game.Hero.GetBuffMgr().AddBuff(BuffType.NaNoboostBuff4PlayerSkill, 5, 0.1f, 0.2f, 0.3f);
        Assert.True(game.Hero.OnHitted(1));
    }

    [Fact]
    public void Every_planned_bag_is_given_by_the_end_of_a_win_and_each_only_once()
    {
        using var game = TestGame.InArena();
        var props = game.Fight.GetPropMgr();
        double before = game.Amount(SpecialItemIdConstVal.VEX);
        game.Hero.GetBuffMgr().AddBuff(BuffType.fightBuff_vexDrop, 1e8f, 4, 5);
        game.Hero.GetBuffMgr().AddBuff(BuffType.fightBuff_goldDrop, 1e8f, 3, 4, 0.1f);
        game.Hero.GmaeWinCheckBuffRewards();
        game.Step(5);
        props.WinAddResProps();
        // The range of 4 to 5 excludes its upper end, so four bags are certain and together they
        // add 8. The gold range likewise gives three bags of 0.1 each, hence the 0.3 below.
        Assert.Equal(before + 8, game.Amount(SpecialItemIdConstVal.VEX));
        Assert.Equal(0.3, FightResultManager.instance.GoldDropBuffAddition, 0.001);

        game.Fight.DelayWin();
        game.Run(2f);
        Assert.Equal(2, game.Panel<FightWin>().Node.GetAllInChildren<ResIcon>().Count);
    }

    [Theory]
    [InlineData(GameConstVal.WDeadbyfuture, BuffType.ShieldBuff, true)]
    [InlineData(GameConstVal.WWinterwyvern, BuffType.MoveSpeedSkill, false)]
    public void The_look_of_a_special_gun_helps_at_the_last_heart(string gun, BuffType help, bool outlastsHealing)
    {
        using var game = TestGame.Started();
        _ = new FiringRange(game, gun, 0);
        var buffs = game.Hero.GetBuffMgr();
        Assert.False(buffs.CheckHasBuff(help));

        game.Hero.GetPlayerData().SetHp(1);
        Assert.True(buffs.CheckHasBuff(help));

        game.Hero.GetPlayerData().AddFullHp();
        Assert.Equal(outlastsHealing, buffs.CheckHasBuff(help));

        // Takes away a help that outlasted the healing, so that the next check can tell whether it
        // is given again. The shield is not, while the speed returns each time the health falls to
        // one heart.
        buffs.RemoveBuff(help);
        game.Hero.GetPlayerData().SetHp(1);
        Assert.Equal(!outlastsHealing, buffs.CheckHasBuff(help));
    }

    private static BuffMgr WithoutCampBuffs(TestGame game)
    {
        var buffs = game.Hero.GetBuffMgr();
        // Leaves the normal damage free of the camp's gain, so that the rise to seven times is
        // owed to the tested buffs alone.
        buffs.CampIncAtkA = 0;
        return buffs;
    }
}
