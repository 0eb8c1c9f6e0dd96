/*
 * Checks that buffs reach the values the fight reads, whether they come from a direct AddBuff, an
 * inlaid gem, a drop at the end of a win or the look of a special gun. Most tests read a value,
 * apply the buff and compare, and some also let it run out or release it. Camp bonuses are zeroed
 * where exact numbers matter. Gems go through TryGem, which places one in the gem manager and
 * makes the first gun's InlaidSkillMgr read it again.
 */
namespace Grimlet.Game.Tests;

public class BuffTests
{
    /// <summary>Each buff gem's kind, what reads its buff, and what turns the gem's first number into that value.</summary>
    private static readonly (int Kind, Func<BuffMgr, float> Read, float Factor)[] s_buffGems =
    [
        (901, buffs => buffs.GetIncFireCountTimes(), 1),
        (902, buffs => buffs.GetIncFireCurveInc(), 1),
        (903, buffs => buffs.GetIncFireAtk(), 0.01f),
        (904, buffs => buffs.GetIncFireSpeed(), 0.01f),
        (905, buffs => buffs.GetIncMoveSpeed(), 0.01f),
        (906, buffs => buffs.GetIncDodge(), 1),
        (907, buffs => buffs.GetIncCritVal(), 0.01f),
        (908, buffs => buffs.GetCritIncDamageVal(), 0.01f),
        (913, buffs => buffs.GetBuffAdTime() - 1, 0.01f),
        (914, buffs => buffs.GetKillBRate(), 1),
        (915, buffs => buffs.GetCritFrozenTime(), 1),
        (916, buffs => buffs.GetAtkReduceMoveSpeedBuffTime(), 1),
        (917, buffs => buffs.GetNormalFireBuffIncTime(), 0.01f),
        (918, buffs => buffs.GetNormalFireBuffIncDamage(), 0.01f),
        (919, buffs => buffs.GetBossDamageIncVal(), 0.01f),
    ];

    [Fact]
    public void A_plain_buff_keeps_its_strongest_value_an_X_buff_stacks_and_both_reach_the_gun()
    {
        using var game = TestGame.InArena();
        // The camp's attack bonus would otherwise add to the values compared below.
        var buffs = WithoutCampBuffs(game);
        var gun = game.Hero.GetWeaponMgr().GetFirstGun();
        (BuffType Plain, BuffType Stacking, Func<double> Read, Func<double, double> Expected)[] cases =
        [
            (BuffType.Atk, BuffType.AtkX, gun.GetDamage, normal => normal * 5),
            (BuffType.FireSpeed, BuffType.FireSpeedX, () => gun.GetDtTime(), normal => Math.Max(normal / 5, 0.034)),
            (BuffType.FireCountTimes, BuffType.FireCountTimesX, () => gun.GetBulletCount(), normal => normal + 4),
            (BuffType.FireCurveInc, BuffType.FireCurveIncX, () => gun.GetBulletCurves(), normal => normal + 4),
            (BuffType.MoveSpeed, BuffType.MoveSpeedX, () => game.Hero.GetSpeed(), normal => normal * 2),
        ];
        foreach (var (plain, stacking, read, expected) in cases)
        {
            double normal = read();
            // The weaker second plain buff leaves the value at 2 but shortens the time from 100
            // seconds to 1. The stacking buff adds 1 + 1 = 2. Together they give 4, so damage
            // becomes normal * (1 + 4). The fire interval stops at 0.034 and speed at double.
            buffs.AddBuff(plain, 100, 2);
            buffs.AddBuff(plain, 1, 1);
            buffs.AddBuff(stacking, 1, 1);
            buffs.AddBuff(stacking, 1, 1);
            Assert.Equal(expected(normal), read(), 0.001);

            // All the buffs have now run out, including the plain one first given for 100 seconds.
            game.Run(1.1f);
            Assert.Equal(normal, read(), 0.001);
        }
    }

    [Theory]
    [InlineData(BuffType.NaNoboostBuff, 0.1f, 0.2f, 0.3f, false)]
    [InlineData(BuffType.NaNoboostBuff4PlayerSkill, 0.2f, 0.3f, 0.1f, true)]
    public void The_two_boosts_read_their_values_in_different_orders(BuffType boost, float move, float fire, float attack, bool hurts)
    {
        using var game = TestGame.InArena();
        var buffs = WithoutCampBuffs(game);
        // The same three numbers go to both boosts. NaNoboostBuff takes them as move, fire and
        // attack, while the other takes them as attack, move and fire.
        buffs.AddBuff(boost, 5, 0.1f, 0.2f, 0.3f);
        Assert.Equal((move, fire, attack), (buffs.GetIncMoveSpeed(), buffs.GetIncFireSpeed(), buffs.GetIncFireAtk()));
        // OnHitted tells whether the hit hurt, so the first boost also shields the hero and the
        // second does not.
        Assert.Equal(hurts, game.Hero.OnHitted(1));
    }

    [Fact]
    public void Running_drains_energy_and_standing_refills_it()
    {
        using var game = TestGame.InArena();
        var buffs = game.Hero.GetBuffMgr();
        buffs.AddBuff(BuffType.PlayerEnergy, 1);
        // Running for 7.2 seconds leaves next to nothing, and two seconds of rest bring back about
        // 40, or some 20 a second.
        game.HoldKey(Key.W, 7.2f);
        Assert.InRange(buffs.GetBuff(BuffType.PlayerEnergy)!.GetVal(), 0, 2);
        game.Run(2);
        Assert.InRange(buffs.GetBuff(BuffType.PlayerEnergy)!.GetVal(), 38, 43);
    }

    [Fact]
    public void Each_buff_gem_gives_its_number_while_its_gun_is_in_use()
    {
        using var game = TestGame.InArena();
        var buffs = WithoutCampBuffs(game);
        foreach (var (kind, read, factor) in s_buffGems)
        {
            var gem = TryGem(game, kind);
            // With a factor of 0.01 a gem number of 15 must read as 0.15. The buff time of gem 913
            // is a multiplier that rests at 1, so the table takes 1 off to let it start from 0
            // like the others.
            Assert.Equal(gem.itemParam[0] * factor, read(buffs), 0.001f);
            // Releasing the gems must take the value back to 0, which also clears the ground for
            // the next kind.
            Gems(game).Release();
            Assert.Equal(0, read(buffs), 0.001f);
        }
        var volley = TryGem(game, 901);
        // Gem 901 has a second number, a percentage that sets the strength of its shots.
        Assert.Equal(volley.itemParam[1] / 100, Gems(game).GetAtkWeakVal());
    }

    [Theory]
    [InlineData(909)]
    [InlineData(910)]
    [InlineData(911)]
    [InlineData(912)]
    public void A_turret_gem_drops_a_turret_that_fights(int kind)
    {
        using var game = TestGame.InArena();
        // With no radius the hero does not shoot, so the kill has to come from the turret.
        game.Hero.GetFight().SetRadius(0);
        var gem = TryGem(game, kind);
        // The gem's first number is the time between drops in seconds, and one more second is
        // allowed.
        game.RunUntil(() => game.App.gBulletNode.GetInChildren<S_FireTurret>() != null, gem.itemParam[0] + 1);
        game.Run(4);
        var monster = game.Spawn(1001, 0, 8);
        // There is no assert after this: the monster has to die within the three seconds given to
        // RunUntil.
        game.RunUntil(() => monster.InDeath, 3);
    }

    [Theory]
    [InlineData(123)]
    [InlineData(SpecialItemIdConstVal.GOLD)]
    public void A_trial_gem_that_is_no_gem_is_skipped(int itemId)
    {
        using var game = TestGame.AtPass(2);
        // The trial item is set before the arena opens, where the gun's gems are set up.
        game.Data.GetGemMgr().TryGem = itemId;
        game.EnterArena();
        // 1 is the plain strength of a shot, so the item has changed nothing.
        Assert.Equal(1, Gems(game).GetAtkWeakVal());
    }

    [Fact]
    public void Every_planned_bag_is_given_by_the_end_of_a_win_and_each_only_once()
    {
        using var game = TestGame.InArena();
        var props = game.Fight.GetPropMgr();
        double before = game.Amount(SpecialItemIdConstVal.VEX);
        // A duration of 1e8 seconds keeps both drop buffs from running out during the test.
        game.Hero.GetBuffMgr().AddBuff(BuffType.fightBuff_vexDrop, 1e8f, 4, 5);
        game.Hero.GetBuffMgr().AddBuff(BuffType.fightBuff_goldDrop, 1e8f, 3, 4, 0.1f);
        game.Hero.GmaeWinCheckBuffRewards();
        game.Step(5);
        props.WinAddResProps();
        // The exact sum matters: a bag paid both by the reward check and by WinAddResProps would
        // go beyond 8.
        Assert.Equal(before + 8, game.Amount(SpecialItemIdConstVal.VEX));
        // The gold buff's 3 and 0.1 multiply to 0.3.
        Assert.Equal(0.3, FightResultManager.instance.GoldDropBuffAddition, 0.001);

        game.Fight.DelayWin();
        game.Run(2f);
        // The win panel shows one icon for each of the two kinds of bag.
        Assert.Equal(2, game.Panel<FightWin>().Node.GetAllInChildren<ResIcon>().Count);
    }

    [Theory]
    [InlineData(GameConstVal.WDeadbyfuture, BuffType.ShieldBuff, true)]
    [InlineData(GameConstVal.WWinterwyvern, BuffType.MoveSpeedSkill, false)]
    public void The_look_of_a_special_gun_helps_at_the_last_heart(string gun, BuffType help, bool outlastsHealing)
    {
        using var game = TestGame.Started();
        // The range is built only for what it does to the game, which is to put the gun in the
        // hero's hands.
        _ = new FiringRange(game, gun, 0);
        var buffs = game.Hero.GetBuffMgr();
        Assert.False(buffs.CheckHasBuff(help));

        // Dropping to one heart must start the help, which was checked to be absent before.
        game.Hero.GetPlayerData().SetHp(1);
        Assert.True(buffs.CheckHasBuff(help));

        game.Hero.GetPlayerData().AddFullHp();
        // The shield remains after full healing, but the speed ends as soon as health is back.
        Assert.Equal(outlastsHealing, buffs.CheckHasBuff(help));
    }

    private static BuffMgr WithoutCampBuffs(TestGame game)
    {
        var buffs = game.Hero.GetBuffMgr();
        buffs.CampIncAtkA = 0;
        return buffs;
    }

    private static InlaidSkillMgr Gems(TestGame game) => game.Hero.GetWeaponMgr().GetFirstGun().Node.Require<InlaidSkillMgr>();

    /// <summary>
    /// Puts the third item of the given kind on the first gun and returns its record. TryGem has to
    /// be set before Init, because Init is what picks it up.
    /// </summary>
    private static ItemItem TryGem(TestGame game, int kind)
    {
        var gem = game.Tables.ItemTypeMapData[kind][2];
        game.Data.GetGemMgr().TryGem = gem.id;
        Gems(game).Init(GameConstVal.WAK47);
        return gem;
    }
}
