namespace Grimlet.Game;

/// <summary>What one hit of a pet is worth. It is worked out once, when the pet joins the fight.</summary>
public static class PetDamage
{
    public static ItemItem ItemOf(string itemName) =>
        Tables.GetItemDataByName(itemName) ?? throw new KeyNotFoundException($"The item table has no {itemName}.");

    /// <summary>An owned pet grows with the level and step of the main gun, its own level, the camp and the hero's talents.</summary>
    public static double Of(string itemName, double atkParam = 1)
    {
        string column = itemName == GameConstVal.WWingsOfSalvation ? nameof(GunsSecond_dataItem.WingsOfSalvation) : itemName;
        double basis = FightScene.Current.GetGunSecondPassDataItem().Column<double[]>(column)![0];
        double talents = FightScene.Current.GetMainPlayerComp().GetPlayerSkillMgr().GetSkillParamAddPlayerSkillAtk();
        int step = Weapons.GetWeaponStepMinZero(Weapons.GetCurMainWeapon());
        return basis * atkParam * OwnFactor(itemName) * talents * Tables.GunsStepUpConfig.items[step].atkParam;
    }

    /// <summary>The robot is found in a level, so it is as strong as that level asks.</summary>
    public static double OfRobot(double atkParam) =>
        FightScene.Current.GetGunPassDataItem().Robot[0] * atkParam * OwnFactor(GameConstVal.WRobot);

    private static double OwnFactor(string itemName)
    {
        var level = Tables.GunSubDataConfig[Weapons.GetWeaponLevel(itemName)];
        float camp = 1f + FightScene.Current.GetMainPlayerComp().GetBuffMgr().CampPetIncAtk;
        return level.Column<double[]>($"base_params_{ItemOf(itemName).qualevel}")![0] * camp;
    }
}
