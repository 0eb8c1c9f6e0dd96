/*
 * Checks how talents and weapon cores turn saved levels into bonuses, and that these stay right
 * after a restart, a replaced record or a change of gun. The tests write levels through the
 * managers or edit a copy of the saved record. They then compare the computed effect, or the
 * hero's own values in the arena, with the rows of the config tables.
 */
using static Grimlet.Game.GameConstVal;
using static Grimlet.Game.Shortcuts;
using static Grimlet.Game.SpecialItemIdConstVal;

namespace Grimlet.Game.Tests;

public sealed class TalentAndCoreTests
{
    /// <summary>
    /// Asked for at each use instead of being kept, since a test may restart the game in between.
    /// </summary>
    private static SkillMgr Talents => Managers.GetSkillMgr();

    private static WeaponCoreMgr Cores => Managers.GetWeaponCoreMgr();

    [Fact]
    public void The_players_level_rations_talents_and_enough_of_them_add_health()
    {
        using var game = TestGame.AtPass(20);
        game.Grant(GOLD, 1e9);
        game.SetAmount(EXP, Tables.HeroDataConfig[6].expRequire);
        float health = Talents.CalSkillParam(SExHp);
        // Gold is plentiful, so the player's level is what should end the loop. SetTimes counts
        // each raise; the total of 6 and the step are checked after a restart, which shows that
        // they were saved.
        while (Talents.CanUpdateSkill())
        {
            Talents.LevelUp(SExAtk);
            Talents.SetTimes();
        }

        game.Restart();
        Assert.Equal((6, 1), (Talents.GetTimes(), Talents.GetSkillStep(SExAtk)));
        // Six raises reach step 1, whose bonus comes on top of the value for level 6.
        float stepBonus = Tables.SkillStepUpConfig.items[1].skill_exatk;
        Assert.Equal(Tables.SkillDataConfig[6].skill_exatk[0] + stepBonus, Talents.CalSkillParam(SExAtk));

        // Puts the count right at the setting's first number, where the reset is still refused.
        // One more SetTimes goes past it, and the reset then adds 1 health.
        Talents.GetData().times = GeneralSetting.Ints(GeneralConfigConstVal.HP_SKILL_SECURITY_AT_THE_END)[0];
        Assert.False(Talents.ResetHpLevel(Talents.GetSkillLevel(SExHp)));
        Talents.SetTimes();
        Assert.True(Talents.ResetHpLevel(Talents.GetSkillLevel(SExHp)));
        Assert.Equal(health + 1, Talents.CalSkillParam(SExHp));
    }

    [Fact]
    public void Talents_give_the_hero_health_speed_luck_and_longer_buffs()
    {
        using var game = TestGame.InArena();
        float speed = game.Hero.GetSpeed();
        Talents.SetSkillLevel(SExHp, 2);
        Array.ForEach([SExSpeed, SExBuffTime, SExCrit, SExDodge], game.Learn);
        // The arena is entered again so that the hero takes up the talents; the speed to compare
        // with was read before they were learnt.
        game.EnterArena();

        Assert.Equal(Tables.SkillDataConfig[2].skill_exhp[0], game.Hero.GetPlayerData().GetMaxHp());
        Assert.Equal(speed * game.TalentFactor(SExSpeed), game.Hero.GetSpeed(), 0.001);
        Assert.Equal(game.TalentFactor(SExBuffTime), game.Hero.GetBuffMgr().GetBuffAdTime(), 0.001);
        Assert.Equal(100 * game.TalentFactor(SExCrit), game.Hero.GetCritVal(), 1f);
        Assert.Equal(100 * game.TalentFactor(SExDodge), game.Hero.GetDodgeVal(), 1f);
    }

    [Fact]
    public void A_groups_bonus_and_its_cores_effects_add_up_also_in_a_replaced_record()
    {
        using var game = TestGame.AtPass(40);
        int growthCores = Cores.m_GrowCoreIdList.Count;
        // A copy made through JSON, so the change to level 4 reaches the manager only by SetData,
        // which has to work out the effects anew.
        var replaced = GameJson.ToObject<WeaponCoreDTO>(Cores.GetDataStr());
        replaced.m_AllCoreItems["1"].m_ItemMap["GrowCore"].level = 4;
        Cores.SetData(replaced);

        // The group's grade and the core's level each give a share, and both must end up summed in
        // a single entry.
        double expected = Tables.WeaponCoreTotalGrade[1].gradeParam[0] + WeaponCoreMgr.LevelRow(COREID_1, 4)!.gradeParam2[0];
        Assert.Equal([expected], Cores.m_CollecEffects[GameConstVal.PlayerSkillBuffTime]);
        Assert.True(Cores.IsCanEquipCore(0));

        // Clearing must empty the effects without listing the growth cores a second time. A single
        // COREID_1 is then enough for an update.
        Cores.ClearData();
        Assert.Equal(growthCores, Cores.m_GrowCoreIdList.Count);
        Assert.Empty(Cores.m_CollecEffects);
        Assert.False(Cores.CanUpdateCore());
        game.Grant(COREID_1, 1);
        Assert.True(Cores.CanUpdateCore());
    }

    [Fact]
    public void A_saved_core_stays_when_its_group_is_given_another_or_none()
    {
        const int unknownCore = 999_999;
        using var game = TestGame.AtPass(40);
        var saved = GameJson.ToObject<WeaponCoreDTO>(Cores.GetDataStr());
        var cores = saved.m_AllCoreItems["1"].m_ItemMap;
        cores["GrowCore"] = new CoreDTO(COREID_3, 4);
        cores["SkillCore"] = new CoreDTO(unknownCore, 3);
        saved.m_EquipCores["0"] = new CoreDTO(COREID_3, 4);
        Cores.SetData(saved);

        var slot = Cores.GetEquipCoreDTOByIndex(0);
        // The last id is read from the very map that was handed over, so a replacement made in
        // place would show.
        Assert.Equal((COREID_3, 4, unknownCore), (slot.id, slot.level, cores["SkillCore"].id));
    }

    [Fact]
    public void A_lesser_gun_drops_the_cores_and_the_slot_that_it_cannot_carry()
    {
        using var game = TestGame.Started();
        Weapons.SetCurMainWeapon(WPartriotGun);
        // Writes into the returned slot objects, giving slots 0 to 3 one core each at level 1. Of
        // these four, only two effects may remain with the lesser gun.
        foreach ((int slot, int core) in new[] { COREID_1, COREID_13, COREID_8, COREID_5 }.Index())
            (Cores.GetEquipCoreDTOByIndex(slot).id, Cores.GetEquipCoreDTOByIndex(slot).level) = (core, 1);

        Weapons.SetCurMainWeapon(WLaserX);
        Assert.Equal([GameConstVal.PlayerSkillGold, GameConstVal.PlayerSkillTank], Cores.m_EquipEffects.Keys);
    }
}
