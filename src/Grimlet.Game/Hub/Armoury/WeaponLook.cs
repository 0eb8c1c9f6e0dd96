namespace Grimlet.Game;

/// <summary>The pictures, colours and numbers by which the screens present a weapon.</summary>
public static class WeaponLook
{
    /// <summary>An item as the player holds it: a gun changes its picture at the last step, a second weapon at its first, all else never.</summary>
    public static string Picture(ItemItem weapon) => Picture(weapon, weapon.showtype switch
    {
        ItemTypeConstVal.BASE_MAIN_WEAPON => Weapons.GetIsSuperGun(weapon),
        ItemTypeConstVal.SUB_WEAPON => Weapons.GetSecondWeaponStep(weapon) > 0,
        _ => false,
    });

    public static string Picture(ItemItem weapon, bool super) => super ? weapon.image_grow + FightWeaponMgr.SuperSuffix : weapon.image_grow;

    /// <summary>Somebody else's gun, of which only the level is known: it can only be above the other steps' caps at the last one.</summary>
    public static string PictureAt(ItemItem gun, int level) =>
        Picture(gun, super: Weapons.CalStep(gun, level) >= (int)WeaponMgr.WeaponQuality.Colours);

    public static string QualityName(int step) => Tip.Text(GameConstVal.QualityName[step]);

    public static void ShowName(Text label, ItemItem weapon, int quality)
    {
        label.Tip = weapon.sourceLanguage;
        label.Color = WeaponGrade.QualityColor(quality);
    }

    /// <summary>A gun's damage a second before or after its raise, without the factor of its step.</summary>
    public static double RaiseAttack(ItemItem gun, bool raised)
    {
        string column = raised ? gun.name + WeaponMgr.RaisedGunSuffix : gun.name;
        var level = Tables.GunDataConfig[Weapons.GetWeaponLevel(gun.name)];
        return gun.showParam / gun.dtime * (level.Column<double[]>(column) ?? []).FirstOrDefault();
    }

    /// <summary>The attack factor of a second weapon or a pet as a percentage; null for a level that it does not have.</summary>
    public static string? Percent(ItemItem companion, int level) =>
        Tables.GunSubDataConfig.Get(level)?.Column<double[]>($"base_params_{companion.qualevel}") is [var factor, ..]
            ? Tip.Format("{0}%", factor * 100)
            : null;

    /// <summary>Whether the weapon is still kept a secret at the player's pass.</summary>
    public static bool IsWithheld(ItemItem weapon) =>
        Tables.GeneralConfigData.Get(GeneralConfigConstVal.ASK_WEAPON_OPEN_PASS) is not null
        && GeneralSetting.Ints(GeneralConfigConstVal.ASK_WEAPON_OPEN_PASS) is [var itemId, var lastPass, ..]
        && itemId == weapon.id
        && Passes.GetPassSerial() <= lastPass;
}
