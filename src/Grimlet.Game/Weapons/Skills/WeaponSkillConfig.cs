/*
 * Picks a gun's numbers by its name and step: the two description methods gather them from that
 * gun's skill table, turn shares into whole percents, and pass them on to Fill in array order.
 * FireRate and SetsAlight draw on the same tables, so a changed table value reaches the texts and
 * the figures together. A step indexes the lists directly; they hold six entries, so 0 to 5 work
 * and any other step throws for a gun whose list is read. A name without an arm reads no table,
 * and yields the unchanged text, a rate of 1 / dtime, or false.
 */
namespace Grimlet.Game;

/// <summary>Fills the skill descriptions of the weapon screen with the numbers that the guns really use.</summary>
public static class WeaponSkillConfig
{
    /// <summary>
    /// The first number of the shotgun's top-step text, followed by 40, from the bonus share of
    /// 0.4. It is not worked out from IncDamageSqrDis, so changing that distance leaves this number
    /// as it is.
    /// </summary>
    private const int ShotgunCloseRangePercent = 50;

    /// <summary>The description of a gun's normal skill at a step; unchanged for an unknown gun.</summary>
    public static string GetNormalSkillStrShowVal(string oriStr, string wpnName, int quality) => Fill(oriStr, wpnName switch
    {
        GameConstVal.WAK47 => [WeaponAkGunSkillCfg.ExplodeBulletInterval[quality]],
        GameConstVal.WMG => [WeaponMGGunSkillCfg.BaseBulletCount[quality]],
        GameConstVal.WScatter => [WeaponScatterGunSkillCfg.BaseBulletCurve[quality]],
        GameConstVal.WLaser => [Percent(WeaponLaserGunSkillCfg.BulletWidth[quality])],
        GameConstVal.WFireGun => [Percent(WeaponFireGunSkillCfg.BulletScale[quality])],
        GameConstVal.WRPG => [WeaponRpgGunSkillCfg.FireBuffTime[quality]],
        GameConstVal.WLaserX => [WeaponLaserXGunSkillCfg.ExplodeBulletInterval[quality]],
        GameConstVal.WAwp => [WeaponAwpGunSkillCfg.ExpodeBulletInterval[quality], WeaponAwpGunSkillCfg.ExpodeBulletDamageParam],
        GameConstVal.WElecGun => [WeaponElecGunSkillCfg.LinkMonster[quality]],
        GameConstVal.WShotGun => [WeaponShotGunSkillCfg.CurveCount[quality]],
        GameConstVal.WCrossbowGun => [Percent(WeaponCrossbowGunSkillCfg.FireSpeedIncrease[quality])],
        GameConstVal.WBounceGun => [WeaponBounceGunSkillCfg.BounceTimes[quality]],
        GameConstVal.WTornadoGun =>
            [WeaponTornadoGunSkillCfg.InCreaseFireSpeedBuffTime, Percent(WeaponTornadoGunSkillCfg.FireSpeedIncrease[quality])],
        GameConstVal.WFirecrossbowGun => [Math.Abs(Percent(WeaponFirecrossbowGunSkillCfg.FireBuffDecreaseSpeed[quality]))],
        GameConstVal.WIcecrossbowGun =>
            [WeaponIcecrossGunSkillCfg.NewFrozenCrossBulletInterval[quality], WeaponIcecrossGunSkillCfg.FrozenTime],
        GameConstVal.WElecrossbowGun =>
            [PercentUp(WeaponElecrossbowGunSkillCfg.MaxHpDamageParam[quality]), WeaponElecrossbowGunSkillCfg.MaxDamageMultiple],
        GameConstVal.WWeaponBoomcrossbow => [WeaponBoomcrossbowGunSkillCfg.FireBuffTime[quality]],
        GameConstVal.WBubbleGun => [WeaponBubbleGunSkillCfg.BaseCount[quality]],
        GameConstVal.WPartriotGun => [WeaponPatriotGunSkillCfg.BaseCount[quality]],
        GameConstVal.WDeadbyfuture =>
        [
            PercentUp(WeaponDeadByFutureGunSkillCfg.NormalHeadShotPercent), PercentUp(WeaponDeadByFutureGunSkillCfg.DamageParam[quality]),
        ],
        GameConstVal.WWinterwyvern => [WeaponWinterwyvernGunSkillCfg.BaseCount[quality]],
        _ => [],
    });

    /// <summary>The description of a gun's top-step skill; unchanged for a gun whose skill has no numbers.</summary>
    public static string GetSuperSkillStrShowVal(string oriStr, string wpnName, int quality = MainGun.TopStep) =>
        Fill(oriStr, wpnName switch
        {
            GameConstVal.WAK47 => [1 + WeaponAkGunSkillCfg.MaxDamageMultiple],
            GameConstVal.WScatter => [Percent(WeaponScatterGunSkillCfg.MaxHpDamageParam), WeaponScatterGunSkillCfg.MaxDamageMultiple],
            GameConstVal.WLaser => [WeaponLaserGunSkillCfg.DizzTime],
            GameConstVal.WFireGun => [WeaponFireGunSkillCfg.NewFireLiveTime],
            GameConstVal.WRPG => [WeaponRpgGunSkillCfg.BulletSplitCount],
            GameConstVal.WLaserX => [Percent(WeaponLaserXGunSkillCfg.SuperDamage)],
            GameConstVal.WAwp => [WeaponAwpGunSkillCfg.KillBRate],
            GameConstVal.WElecGun => [WeaponElecGunSkillCfg.InCreaseDamageCount, Percent(WeaponElecGunSkillCfg.InCreaseDamageParam)],
            GameConstVal.WShotGun => [ShotgunCloseRangePercent, Percent(WeaponShotGunSkillCfg.InCreaseDamageParam)],
            GameConstVal.WCrossbowGun => [WeaponCrossbowGunSkillCfg.CrossBowSplitCount + 1],
            GameConstVal.WBounceGun => [WeaponBounceGunSkillCfg.ContinueFireTimes],
            GameConstVal.WIcecrossbowGun => [WeaponIcecrossGunSkillCfg.FrozenBrokenDamageParam],
            GameConstVal.WPartriotGun => [Percent(WeaponPatriotGunSkillCfg.DamageVal), Percent(WeaponPatriotGunSkillCfg.MaxDamageVal)],
            GameConstVal.WDeadbyfuture => [PercentUp(WeaponDeadByFutureGunSkillCfg.SuperHeadShotPercent)],
            _ => [],
        });

    /// <summary>Shots a second at a step, before talents and buffs.</summary>
    public static float FireRate(ItemItem gun, int step) => gun.name switch
    {
        GameConstVal.WCrossbowGun => 1f + WeaponCrossbowGunSkillCfg.FireSpeedIncrease[step],
        GameConstVal.WBounceGun when step == MainGun.TopStep => WeaponBounceGunSkillCfg.ContinueFireTimes,
        _ => 1f,
    } / gun.dtime;

    /// <summary>Whether monsters burn after a hit of this weapon at this step.</summary>
    public static bool SetsAlight(string weapon, int step) => weapon switch
    {
        GameConstVal.WRPG => WeaponRpgGunSkillCfg.FireBuffTime[step] > 0,
        GameConstVal.WFirecrossbowGun or GameConstVal.WWeaponBoomcrossbow => true,
        GameConstVal.WFireGun or GameConstVal.WWinterwyvern => step == MainGun.TopStep,
        GameConstVal.WHowitzer => step > 0,
        _ => false,
    };

    /// <summary>
    /// An empty array, which the default arms give, returns the text before Tip.Format sees it.
    /// Otherwise the values go in as the arm lists them, so reordering an arm changes which number
    /// lands where.
    /// </summary>
    private static string Fill(string text, object[] values) =>
        values.Length == 0 ? text : Tip.Format(text, values);

    /// <summary>
    /// The cast cuts toward zero: 0.125 gives 12, and a scale of 2 gives 200. Negative shares keep
    /// their sign, so the fire crossbow's slow of -0.5 comes out as -50 and its arm takes the
    /// absolute value.
    /// </summary>
    private static int Percent(float share) => (int)(share * 100f);

    /// <summary>
    /// Takes the shares declared as double, such as the scatter gun's health cap, where 0.07 gives
    /// 7. The product is cut, not rounded, so one that falls just under a whole number loses a
    /// percent: 0.29 would give 28.
    /// </summary>
    private static int Percent(double share) => (int)(share * 100);

    /// <summary>
    /// Rounds any fraction up, so a small positive share never shows as 0: 0.125 gives 13 where
    /// Percent gives 12. Whole results stay as they are, as with the head-shot multiple of 3, shown
    /// as 300.
    /// </summary>
    private static int PercentUp(float share) => (int)MathF.Ceiling(share * 100f);
}
