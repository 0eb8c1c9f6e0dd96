namespace Grimlet.Game;

/// <summary>The gun of a turret. Its interval is its item's, and its damage is the level's value in the column of the same name.</summary>
public abstract class TurretGun(string itemName, WeaponBulletId bulletId) : SecondSupportGun
{
    protected BaseTurret m_FireTurret = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_BulletId = bulletId;
        FirePoint = Node.Find(GameConstVal.FirePoint);
        m_Scale = 1f / Muzzle.Scale.X;
        InitDamage();
        m_FireTurret = Node.GetInParents<BaseTurret>() ?? throw new InvalidOperationException($"{Node.Path} is on no turret.");
        m_FireTurret.SetAtkRange(AtkRange);
    }

    protected override void InitDamage()
    {
        m_DtTime = PetDamage.ItemOf(itemName).dtime;
        m_Damage = Global.gApp.CurScene.GetGunPassDataItem().Column<double[]>(itemName)![0];
        if (DamageCoefficient > 0f)
            m_Damage *= DamageCoefficient;
    }

    protected override void Fire()
    {
        PlayFireClip();
        InstanceNormalBullet();
        m_FireTurret.PlayTurretAnim(GameConstVal.Shoot);
    }

    protected void PlayFireClip() => base.Fire();
}

/// <summary>The sentry gun.</summary>
public sealed class S_FireTurretGun() : TurretGun(GameConstVal.WSFireTurret, WeaponBulletId.S_FireTurret);

/// <summary>The twin sentry's gun.</summary>
public sealed class S_FireTurret002Gun() : TurretGun(GameConstVal.WSFireTurret002, WeaponBulletId.S_Turret002);

/// <summary>The mortar sentry's gun.</summary>
public sealed class S_BoomTurretGun() : TurretGun(GameConstVal.WSFireBoomTurret, WeaponBulletId.S_BoomTurret);
