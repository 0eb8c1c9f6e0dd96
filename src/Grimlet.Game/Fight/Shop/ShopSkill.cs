namespace Grimlet.Game;

/// <summary>
/// What the offers of the in-fight shop do, by their record's <c>SkillType</c>. Each also protects the hero for a moment.
/// </summary>
public static class ShopSkill
{
    public const int Heal = 1;
    public const int Buff = 2;
    public const int Turret = 3;
    public const int Pet = 4;
    public const int Vehicle = 5;
    public const int Weapon = 6;
    public const float ProtectOffset = 0.1f;

    private const int TipGunIsBound = 126900;
    private const int TipHeartsFull = 126911;
    private const int TipDriving = 126918;
    private const string TurretFolder = "Prefabs/Support/";
    private const string VehicleFolder = "Prefabs/Carrie/";
    private const string TankVehicle = "Car_003";
    private const string PickupSuffix = "Prop";

    /// <summary>No item of its own: the timer shows the rifle that it grew out of.</summary>
    private const string ShopOnlyGun = "weapon_ak48";

    /// <summary>The tip that tells why an offer would do nothing for this hero now; none if it would.</summary>
    public static int? WhyUseless(Shop_gaming_dataItem record, Player hero) => record.SkillType switch
    {
        Heal when !hero.GetPlayerData().CheckCanAddHp() => TipHeartsFull,
        Buff when hero.HasCarrier() && !ArmsVehicle(record, hero) => TipDriving,
        Weapon when hero.HasCarrier() => TipDriving,
        Weapon when hero.GetWeaponMgr().SpecialSkinMainGun() => TipGunIsBound,
        _ => null,
    };

    public static void AddShopSkill(Shop_gaming_dataItem record, Player hero)
    {
        var resources = Global.gApp.gResMgr;
        switch (record.SkillType)
        {
            case Heal:
                hero.GetPlayerData().AddHp(record.incVal[0]);
                break;
            case Buff:
                GiveBuff(record, hero);
                return;
            case Turret:
                var turret = resources.InstantiateObj(TurretFolder + record.skillId, Global.gApp.gBulletNode);
                turret.Position = hero.Node.Position;
                turret.GetInChildren<S_FireTurret>()?.StartBorn(record.keepTime);
                break;
            case Pet:
                hero.ChangePet(record.skillId, record.keepTime);
                CountDown(PetProp.Slot, record.skillId, record.keepTime);
                break;
            case Vehicle:
                hero.SetCarrier(
                    resources.InstantiateObj(VehicleFolder + record.skillId), record.keepTime, record.incVal[1], record.incVal[0]);
                CountDown(
                    CarProp.Slot, record.skillId == TankVehicle ? GameConstVal.WTank_carrier : GameConstVal.WCarrier, record.keepTime);
                break;
            case Weapon:
                LendWeapon(record, hero);
                CountDown(WeaponProp.MainSlot, record.skillId == ShopOnlyGun ? GameConstVal.WAK47 : record.skillId, record.keepTime);
                break;
        }
        hero.GetPlayerData().ResetProtectTime(ProtectOffset);
    }

    /// <summary>Shares the HUD's timer with the pickup that does the same. Turrets start their own.</summary>
    private static void CountDown(string slot, string itemName, float seconds) =>
        Events.Broadcast(MsgIds.AddFightUICountItem, slot, itemName, seconds);

    private static BuffType BuffOf(Shop_gaming_dataItem record) => Enum.Parse<BuffType>(record.skillId, ignoreCase: true);

    /// <summary>The gun of a tank takes the hero's buffs, too. A car has none, and no vehicle runs faster for them.</summary>
    private static bool ArmsVehicle(Shop_gaming_dataItem record, Player hero) =>
        BuffOf(record) is not (BuffType.MoveSpeed or BuffType.MoveSpeedX) && hero.RoleNode.GetInChildren<Gun>() is not null;

    /// <summary>A speed buff protects for as long as it lasts.</summary>
    private static void GiveBuff(Shop_gaming_dataItem record, Player hero)
    {
        var buff = BuffOf(record);
        float seconds = hero.GetBuffMgr().GetBuffTimeFactor() * record.keepTime;
        hero.GetBuffMgr().AddBuff(buff, seconds, record.incVal[0], record.incVal[1], record.incVal[2]);
        CountDown(record.skillId + PickupSuffix, record.skillId + PickupSuffix, seconds);
        if (buff is BuffType.MoveSpeed or BuffType.MoveSpeedX)
            hero.GetPlayerData().SetProtectTimeWithEffect(seconds);
        else
            hero.GetPlayerData().ResetProtectTime(ProtectOffset);
    }

    /// <summary>The gun is raised to the pass's elites, so that it is worth its price however little the player has levelled it.</summary>
    private static void LendWeapon(Shop_gaming_dataItem record, Player hero)
    {
        hero.ChangeWeapon(record.skillId + FightWeaponMgr.SuperSuffix, record.keepTime, record.incVal[0]);
        var gun = hero.GetWeaponMgr().GetFirstGun();
        gun.SetQuality(FightWeaponMgr.TrialQuality);
        double raise = hero.GetWaveMgr().GetHpParam((int)Monster.MonsterType.Elites) / gun.GetBaseDamage() * record.incVal[0];
        if (raise > 1)
            gun.SetDamageCoefficient(raise);
    }
}
