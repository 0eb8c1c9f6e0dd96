/*
 * Climbs each weapon, gem kind, camp buff and talent through its levels in one shared game and
 * lists the levels that leave a fight's numbers as they were. Each Raise method prepares its items
 * and hands Climb a way to set a level and a way to read the numbers; Climb compares each reading
 * with the one before. What one climb raises is not set back, so later climbs start from it.
 * RaiseWeapons must come before RaiseGems, because it ends by making the rifle that takes the gems
 * the main weapon.
 */
namespace Grimlet.Tools;

/// <summary>
/// Raises all that has levels, one level after another, and finds those that change no number of a fight: a player would pay for nothing.
/// </summary>
public sealed class LevelGains
{
    private const double FramesPerSecond = 60;
    /// <summary>
    /// A share of the earlier value, not an absolute amount: damage of 200 must move by more than
    /// 0.002 to count, while a value that was 0 counts with any change.
    /// </summary>
    private const double LeastChange = 1e-5;
    /// <summary>
    /// The gun that carries the gems, and so the one whose gem list TurretTimes reads.
    /// </summary>
    private const string Rifle = GameConstVal.WAK47;

    private readonly List<string> _blanks = [];
    private readonly GameDriver _game;
    private readonly WeaponMgr _weapons;

    private LevelGains(GameDriver game)
    {
        _game = game;
        _weapons = game.Data.GetWeaponMgr();
    }

    /// <summary>A line for each such level of a gun, gadget, pet, gem, camp buff or talent.</summary>
    public static List<string> Blanks()
    {
        using var game = new GameDriver();
        game.SkipLogoAndTutorial();
        var gains = new LevelGains(game);
        gains.RaiseWeapons();
        gains.RaiseGems();
        gains.RaiseCampBuffs();
        gains.RaiseTalents();
        return gains._blanks;
    }

    /// <summary>
    /// An empty slot adds no numbers. Climb pairs readings by position, so a gun must not appear or
    /// vanish within one climb, or the values after it would be compared with the wrong ones.
    /// </summary>
    private static double[] NumbersOf(Gun? gun) =>
        gun is null ? [] : [gun.GetDamage(), gun.GetDtTime(), gun.GetBulletCount(), gun.GetBulletCurves()];

    /// <summary>The cat hurts nobody, so a level gives it nothing.</summary>
    private static double[] BiteOf(string pet) => pet == GameConstVal.WLuckyCat ? [] : [PetDamage.Of(pet)];

    /// <summary>
    /// 0.500 s and 0.505 s are both 30 frames, so such a level counts as no change; 0.52 s gives
    /// 31.
    /// </summary>
    private static double Frames(float seconds) => Math.Round(seconds * FramesPerSecond);

    private void RaiseWeapons()
    {
        foreach (var item in _game.Tables.ItemData.items.Where(item => ItemTypeConstVal.isWeapon(item.showtype)))
        {
            _weapons.SetWeaponOpenState(item.name, WeaponStateConstVal.EXIST);
            bool isGun = item.showtype == ItemTypeConstVal.BASE_MAIN_WEAPON, isPet = item.showtype == ItemTypeConstVal.PET;
            // The weapon has to be in hand before the arena is entered, as Rearmed reads the
            // hero's guns. A pet goes into neither slot and is read through BiteOf.
            if (isGun)
                _weapons.SetCurMainWeapon(item.name);
            else if (!isPet)
                _weapons.SetCurSubWeapon(item.name);
            _game.EnterArena();
            // Guns climb to the cap of the last economy step, pets to their own morelv, and the
            // rest to one common top level.
            int top = isGun ? Economy.Steps[^1].Cap : isPet ? item.morelv : Economy.TopHelperLevel;
            Climb(item.gamename, top, level => _weapons.SetWeaponLevel(item.name, level), isPet ? () => BiteOf(item.name) : Rearmed);
        }

        _weapons.SetCurMainWeapon(Rifle);
    }

    private void RaiseGems()
    {
        _game.EnterArena();
        foreach (int kind in ItemTypeConstVal.GemType)
        {
            var gems = _game.Tables.ItemTypeMapData[kind];
            // Here a level is a place in the kind's list: level 1 inlays gems[0], level 2 gems[1],
            // so the list must run from the weakest gem up. The first gem's name stands for the
            // whole kind.
            Climb(gems[0].gamename, gems.Count, level => Inlay(gems[level - 1].id), Rearmed);
        }

        void Inlay(int gem)
        {
            // The former gem comes out first, so that each reading shows one level's gem alone.
            _weapons.UnInlaidWpn(0, Rifle);
            _game.Grant(gem, 1);
            _weapons.InlaidWpnGem(0, Rifle, gem);
        }
    }

    private void RaiseCampBuffs()
    {
        foreach (var (name, buff) in _game.Data.GetNpcMgr().CampBuffMap)
        {
            // The buff must count as owned before its levels are read. Each level is read in a
            // newly entered arena.
            buff.state = WeaponStateConstVal.EXIST;
            Climb(name, _game.Tables.CampBuffDataConfig.items.Length, level => buff.level = level, Afresh);
        }
    }

    private void RaiseTalents()
    {
        foreach (var skill in _game.Tables.SkillData.items)
        {
            // Talents can only be raised by one upgrade at a time, so this first one makes level
            // 1, and Raise then skips level 1. With 5 filled rows and 3 further steps, the climb
            // has 8 levels and makes 8 upgrades in all.
            Talent.Of(skill).Upgrade();
            int steps = skill.id == GameConstVal.SExHp ? 0 : _game.Tables.SkillStepUpConfig.items.Length - 1;
            // Rows whose column for this talent is missing or empty are no levels of it.
            int levels = _game.Tables.SkillDataConfig.items.Count(row => row.Column<float[]>(skill.id) is { Length: > 0 });
            Climb(skill.id, levels + steps, level => Raise(skill, level), Afresh);
        }

        static void Raise(SkillItem skill, int level)
        {
            if (level > 1)
                Talent.Of(skill).Upgrade();
        }
    }

    /// <summary>
    /// Level 1 only sets the base for comparison, so a top of 1 can report nothing. A level is
    /// blank when no paired number moves. Two empty readings count as unchanged too, which is how
    /// the lucky cat has each level from 2 up reported.
    /// </summary>
    private void Climb(string name, int top, Action<int> raise, Func<double[]> numbers)
    {
        double[] before = [];
        for (int level = 1; level <= top; level++)
        {
            raise(level);
            double[] now = numbers();
            if (level > 1 && before.Zip(now).All(pair => Math.Abs(pair.Second - pair.First) <= LeastChange * Math.Abs(pair.First)))
                _blanks.Add($"{name} changes nothing in a fight with level {level}");
            before = now;
        }
    }

    /// <summary>
    /// For camp buffs and talents, which are read from the hero of a new fight rather than by
    /// rebuilding his guns.
    /// </summary>
    private double[] Afresh()
    {
        _game.EnterArena();
        return Numbers();
    }

    /// <summary>
    /// For guns, gadgets and gems: the guns are set up again after each change, without entering
    /// the arena anew.
    /// </summary>
    private double[] Rearmed()
    {
        _game.Hero.GetWeaponMgr().InitGun();
        return Numbers();
    }

    /// <summary>What this fight reckons with. A time counts in whole frames.</summary>
    private double[] Numbers()
    {
        var hero = _game.Hero;
        var buffs = hero.GetBuffMgr();
        var health = hero.GetPlayerData();
        // Starting from zero, GetGold reads what adding 1 comes to, not a sum left over from
        // earlier readings.
        health.SetGold(0);
        health.AddGold(1);
        return
        [
            .. NumbersOf(hero.GetWeaponMgr().GetFirstGun()), .. NumbersOf(hero.GetWeaponMgr().GetSecondWeapon()),
            hero.GetSpeed(), hero.GetDodgeVal(), hero.GetCritVal(), health.GetMaxHp(), health.GetGold(),
            buffs.GetKillBRate(), buffs.CampKillALine, buffs.CampCritExplodDamageParam, buffs.CampCritFiredBuffDamageParam,
            buffs.CampPetIncAtk, buffs.GetCritIncDamageVal(), buffs.GetBossDamageIncVal(), buffs.GetNormalFireBuffIncDamage(),
            buffs.GetNormalFireBuffIncTime(), buffs.GetBuffAdTime(), Frames(buffs.GetCritFrozenTime()),
            buffs.GetAtkReduceMoveSpeedBuffVal(), Frames(buffs.GetAtkReduceMoveSpeedBuffTime()),
            _game.Data.GetSkillMgr().CalSkillParam(GameConstVal.SExBossHarm), .. TurretTimes(),
        ];
    }

    /// <summary>
    /// Takes the gems now in the rifle whose showtype is 909 to 912, one number for each parameter.
    /// These stand last in Numbers because their count depends on the gem, and a change of length
    /// there shifts no other value.
    /// </summary>
    private IEnumerable<double> TurretTimes() =>
        from id in _weapons.GetInlaidGemList(Rifle)
        let gem = _game.Tables.ItemData[id]
        where gem.showtype is >= 909 and <= 912
        from seconds in gem.itemParam
        select Frames(seconds);
}
