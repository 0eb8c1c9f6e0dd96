namespace Grimlet.Game.Tests;

/// <summary>A player for whom no factor of damage is 1, with those factors as the tables give them.</summary>
internal static class GrownPlayer
{
    /// <summary>The level of the weapon or pet that is tried.</summary>
    public const int OwnLevel = 7;

    private const int RifleLevel = 14;
    private const int RifleStep = 2;
    private const int HeroLevel = 9;
    private const int TalentLevel = 8;
    private const int TalentStep = 1;
    private const int CampLevel = 4;

    /// <summary>What second weapons and pets owe to the level of the main gun, by column.</summary>
    public static double BasisOf(this TestGame game, string column) =>
        game.Tables.GunSecondPassDataConfig[RifleLevel].Column<double[]>(column)![0];

    public static double RifleStepFactor(this TestGame game) => game.Tables.GunsStepUpConfig.items[RifleStep].atkParam;

    public static double HeroFactor(this TestGame game) => game.Tables.HeroDataConfig[HeroLevel].atkParams;

    public static double TalentFactor(this TestGame game, string talent = GameConstVal.SExAtk) =>
        game.Tables.SkillDataConfig[TalentLevel].Column<float[]>(talent)![0]
        + game.Tables.SkillStepUpConfig.items[TalentStep].Column<float>(talent);

    /// <summary>The camp's factor for second weapons or for pets, by the buff's column.</summary>
    public static double CampFactor(this TestGame game, string buff) => game.Tables.CampBuffDataConfig[CampLevel].Column<float[]>(buff)![0];

    /// <summary>What a second weapon's or pet's own level is worth.</summary>
    public static double OwnFactor(this TestGame game, ItemItem item) =>
        game.Tables.GunSubDataConfig[OwnLevel].Column<double[]>($"base_params_{item.qualevel}")![0];

    public static void Learn(this TestGame game, string talent)
    {
        game.Data.GetSkillMgr().SetSkillLevel(talent, TalentLevel);
        game.Data.GetSkillMgr().SetSkillStep(talent, TalentStep);
    }

    /// <summary>Grows a player who carries the rifle. What he has learned shows in his next fight.</summary>
    public static void Grow(this TestGame game)
    {
        game.Data.GetBaseAttrMgr().ResetLevel(game.Tables.HeroDataConfig[HeroLevel - 1].expRequire);
        game.Data.GetWeaponMgr().SetWeaponLevel(GameConstVal.WAK47, RifleLevel);
        game.Data.GetWeaponMgr().SetWeaponStep(GameConstVal.WAK47, RifleStep);
        game.Learn(GameConstVal.SExAtk);
        foreach (string buff in (string[])["buff_second", "buff_robot"])
            game.Data.GetNpcMgr().CampBuffMap[buff] = new SkillItemDTO(buff, CampLevel, WeaponStateConstVal.EXIST);
    }
}
