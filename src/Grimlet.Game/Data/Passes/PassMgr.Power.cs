namespace Grimlet.Game;

// The fight-power estimate, and what the player can look forward to.
public partial class PassMgr
{
    private const float PowerPerGem = 0.5f;
    private const float PowerPerCampBuffLevel = 0.005f;
    private const float PowerPerSecondWeaponLevel = 0.1f;
    private const float PowerPerPetLevel = 0.2f;
    private const float PowerPerTalent = 0.03f;

    /// <summary>How strong the player is, on the scale of a pass's health factor.</summary>
    public double GetPowerA()
    {
        string gun = Weapons.GetCurMainWeapon();
        double attack = Weapons.GetWpnShowAtk(gun) * Tables.HeroDataConfig[Managers.GetBaseAttrMgr().GetLevel()].atkParams;
        float talents = 1 + Managers.GetSkillMgr().GetTimes() * PowerPerTalent;
        float support = 1
            + Weapons.GetInlaidGemList(gun).Count * PowerPerGem
            + Survivors.CampBuffMap.Values.Sum(buff => buff.level) * PowerPerCampBuffLevel
            + SecondWeaponLevels() * PowerPerSecondWeaponLevel
            + Weapons.GetCurEquipPet().Sum(PetLevels) * PowerPerPetLevel;
        return support * (talents * attack) / 100;
    }

    /// <summary>Whether the pass is so far above the player's power that starting it deserves a warning.</summary>
    public bool PowerWarning(PassItem passItem) =>
        passItem.hpParam / GetPowerA() > GeneralSetting.Double(GeneralConfigConstVal.FIGHT_POWER_TIPS);

    /// <summary>The next weapon, second weapon or pet that a condition of this type will unlock.</summary>
    public ItemItem? GetNextGun(float openType) =>
        Tables.OpenOrderGun.GetValueOrDefault(openType)?.Values.FirstOrDefault(item => !Weapons.GetWeaponOpenState(item));

    /// <summary>A talent's gain over its unlearned value, to the whole percent.</summary>
    public string GetParamStr(SkillItem skill, float[] param) => GainText(skill, param[0], stepsPerPercent: 1);

    /// <summary>A talent's gain over its unlearned value, to a tenth of a percent.</summary>
    public string GetParamStr(SkillItem skill, float param) => GainText(skill, param, stepsPerPercent: 10);

    private static string GainText(SkillItem skill, float value, int stepsPerPercent)
    {
        float gain = value - skill.init;
        if (skill.percentage != 1)
            return Tip.Format("{0}", gain);

        return Tip.Format("{0}%", Math.Round(gain * (100 * stepsPerPercent)) / stepsPerPercent);
    }

    private static int QualityOf(string? name) => string.IsNullOrEmpty(name) ? 0 : Tables.GetItemDataByName(name)?.qualevel ?? 0;

    /// <summary>Levels beyond a pet's last, which could once be bought, count for nothing.</summary>
    private static int PetLevels(string name) =>
        Tables.GetItemDataByName(name) is { } pet ? Math.Min(Weapons.GetWeaponLevel(name), pet.morelv) * pet.qualevel : 0;

    private static int SecondWeaponLevels()
    {
        string name = Weapons.GetCurFightSubWeapon();
        if (string.IsNullOrEmpty(name))
            return 0;

        return Weapons.GetFightSecondWpnLv(name) * (Weapons.GetWeaponStepMinZero(name) + 1) * QualityOf(name);
    }
}
